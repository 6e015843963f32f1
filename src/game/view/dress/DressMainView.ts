/*
 * Lets the player change a look in the mirror and then either save it or enter it for an occasion.
 * Taps, searches, suggestions and notifications that bring clothes all end in `wear`, which stores
 * the look as `DressProxy.tried`, dresses the room and calls `draw`. `Fitting` keeps what was
 * saved and tells whether something changed; `save`, `confirm` and `leave` go by it. Closing gives
 * up `tried`, so that `DressProxy.look` falls back to what others see.
 */
import { CmdCode } from '@gen/net';
import type { ClothingRef } from '@gen/refs';
import { DressMainViewUI } from '@gen/ui/dress/DressMainViewUI';
import { CGuideUid, eOpenRefId } from '@/data/constants';
import { Language } from '@/data/Language';
import { NotifyName } from '@/data/NotifyName';
import { ClothingStyleRefMgr } from '@/data/ref/ClothingStyleRefMgr';
import { bindView } from '@/game/view/common/bindView';
import { OpenMgr } from '@/game/view/common/OpenMgr';
import { showLock } from '@/game/view/common/showLock';
import { UIHelper } from '@/game/view/common/UIHelper';
import { ItemProxy } from '@/game/view/item/ItemProxy';
import { type ClickEvent, Stage } from '@/qj/engine';
import type { Notification } from '@/qj/facade/Notification';
import { RPMgr } from '@/qj/redpoint/RPMgr';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { DressCollocationTipsVIew } from './DressCollocationTipsVIew';
import { DressProxy } from './DressProxy';
import { DressSearchView } from './DressSearchView';
import { DressUtil } from './DressUtil';
import { DressWardrobeView } from './DressWardrobeView';
import { dressCtrl } from './dressCtrl';
import { bindEntries } from './dressEntries';
import { canTakeOff, isMaleLook, judgeLook, mainTypeOf, missingClothes, nextStarAt, putOn } from './dressRules';
import { type DressOccasion, Fitting } from './Fitting';
import { roomPicture } from './item/DressRoom';
import { modelPictures } from './modelLayers';
import { wornSuit } from './wornSuit';

const CLOTHES = 3;
const PLATE_PADDING = 40;
const ROOM_HEIGHT = 900;

/** The dressing room: the player puts a look together, for himself or for an occasion. */
export class DressMainView extends BaseMediator<DressMainViewUI, { occasion?: DressOccasion } | undefined> {
  static readonly NAME = 'DressMainView';
  static readonly fnId = eOpenRefId.leaf;

  /**
   * Made in `load`, since the pictures to fetch depend on its saved look; not to be read before.
   */
  private fitting!: Fitting;
  /**
   * The tab that is open: a main type, or `DressUtil.suitType` for the suits.
   */
  private mainType = CLOTHES;
  /**
   * True while an entry is on its way. Meanwhile a second `confirm` and any `leave` do nothing.
   */
  private isJudged = false;

  init() {
    this.setViewComponent(new DressMainViewUI());
  }

  /** Nobody likes an empty mirror. */
  override async load() {
    this.fitting = new Fitting(this.getArgs()?.occasion);
    // The room and the saved look are named before the base loads, so both belong to what the view
    // waits for.
    this._pictures = [roomPicture(DressProxy.re.backgroundId), ...(await modelPictures(this.fitting.saved))];
    await super.load();
  }

  override listNotificationInterests() {
    return [
      NotifyName.DRESS_MAIN_VIEW_CLICK_CLOTH_TYPE,
      NotifyName.DRESS_MAIN_VIEW_CLICK_CLOTH_SUIT,
      NotifyName.DRESS_PUT_ON_CLOTHES,
      NotifyName.DRESS_SUIT_ON_REFRESH,
      CmdCode.ItemBc,
      CmdCode.NewClothingBc,
      CmdCode.ClickNewClothing,
      CmdCode.ClothingSuitActiveBc,
      CmdCode.ClothingChangeBmg,
    ];
  }

  override handleNotification(notification: Notification) {
    const name = notification.getName();
    if (name === NotifyName.DRESS_MAIN_VIEW_CLICK_CLOTH_TYPE) this.showType(notification.getBody<[number]>()[0]);
    else if (name === NotifyName.DRESS_MAIN_VIEW_CLICK_CLOTH_SUIT) this.openSuits();
    else if (name === NotifyName.DRESS_PUT_ON_CLOTHES) this.putOnAll(notification.getBody<number[]>());
    else if (name === CmdCode.ClothingChangeBmg) this.ui.room.background = DressProxy.re.backgroundId;
    else {
      // The remaining notifications can change what is owned or new, but not what is worn: tabs
      // and pieces are drawn again, the model is left alone.
      this.ui.listType.refresh();
      this.ui.select.draw();
    }
  }

  override collectGuideNode() {
    const { select, btnCompetition, btnWorkshop } = this.ui;
    this.setGuideUI(CGuideUid.uid131, () => btnCompetition);
    this.setGuideUI(CGuideUid.uid133, () => btnWorkshop);
    this.setGuideUI(CGuideUid.uid112, () => select.btnAuto);
    // There is no node to point at until something differs from the saved look.
    this.setGuideUI(CGuideUid.uid113, () => (this.fitting.isChanged ? select.btnSave : undefined));
  }

  override onInitUI() {
    const { ui } = this;
    const { re } = DressProxy;
    const { boxTop, boxEntries, boxTypes, boxTask, imgSuit, boxSuit, select } = ui;
    this.fitItemsTopHeight = [boxTop, boxEntries, boxTypes, boxTask, imgSuit, boxSuit, select];
    // For an occasion the task plate covers the top, so the ceiling begins at its lower edge.
    if (this.occasion) ui.room.ceiling = boxTask.y + boxTask.height;
    ui.room.background = re.backgroundId;
    ui.listType.renderHandler = (cell, _, type) => {
      cell.setData(type, this.occasion?.styles);
      cell.selected = type.refId === this.mainType;
    };
    // Suits are no clothing type of their own; an entry with nothing but an id adds their tab at
    // the end.
    ui.listType.array = [...re.getTypeList(), { refId: DressUtil.suitType }];
    ui.select.onChoose = piece => this.tap(piece);
    this.bindButtons();
    // Comes last, because `wear` draws the tabs and the selection set up above. From here on the
    // mirror holds the saved look as `tried`.
    this.wear(this.fitting.saved, false);
  }

  /** The curtains hang from the phone's edge. */
  override settle() {
    // With a `topHeight` of 44 the room becomes 900 + 44 = 944 high.
    this.ui.room.height = ROOM_HEIGHT + Stage.it.topHeight;
  }

  private get occasion() {
    return this.fitting.occasion;
  }

  private bindButtons() {
    const { select, boxEntries, boxTask, titleName } = this.ui;
    bindView(select.btnSearch, DressSearchView, () => (refId: number) => this.putOnOwn(refId));
    bindView(select.btnWardrobe, DressWardrobeView);
    UIHelper.bindClick(select.btnSuits, () => this.openSuits());
    RPMgr.setNode(select.btnWardrobe, dressCtrl.getDressBoxPath());
    RPMgr.setNode(select.btnSuits, dressCtrl.getDressSuitBasePath());
    showLock(select.btnAuto, eOpenRefId.AutoClothes, 'btn-blue');
    select.btnAuto.onClick(event => this.suggest(event));
    // One button for two endings: an entry for the occasion, or a save of the outfit.
    select.btnSave.onClick(() => (this.occasion ? this.confirm() : this.save()));
    boxEntries.visible = !this.occasion;
    const { occasion } = this;
    // Without an occasion the entries are bound and the rest, which concerns the task, is skipped.
    if (!occasion) return bindEntries(this, this.fitting);
    titleName.text = occasion.title;
    select.btnSave.label = '完成搭配';
    boxTask.pressedScale = 0.94;
    bindView(boxTask, DressCollocationTipsVIew, () => occasion.styles);
  }

  private openSuits() {
    if (OpenMgr.it.checkTipsOpen(eOpenRefId.Dress_Suit)) DressUtil.openSuitList();
  }

  /**
   * Every change of clothes goes through here. The figure is compared before `tried` is replaced,
   * as afterwards the old look could no longer be read, and `turnFrom` needs it to remember what
   * that figure had on.
   */
  wear(look: readonly number[], lively = true) {
    const isOther = isMaleLook(look) !== isMaleLook(DressProxy.re.look);
    if (isOther) this.fitting.turnFrom(DressProxy.re.look);
    DressProxy.re.tried = look;
    this.ui.room.wear(look, lively);
    // The marks on the tabs speak of clothes for one figure.
    if (isOther) this.ui.listType.refresh();
    this.draw();
  }

  override draw() {
    const { select, boxSuit, lbSuit, imgStars, imgSuit, boxTask, lbTask, imgTask } = this.ui;
    const { look } = DressProxy.re;
    const suit = wornSuit(look);
    lbSuit.visible = imgStars.visible = imgSuit.visible = !!suit;
    lbSuit.text = suit?.name ?? '';
    DressUtil.setStarByCount(imgStars, suit?.star ?? 0);
    imgSuit.width = boxSuit.width + PLATE_PADDING;
    select.show(this.mainType, isMaleLook(look));
    // Grey is only a look: the button still takes taps, and `save` answers them with a hint.
    select.btnSave.skin = this.occasion || this.fitting.isChanged ? 'btn-yellow' : 'btn-grey';
    boxTask.visible = !!this.occasion;
    if (!this.occasion) return;
    const styles = this.occasion.styles.map(id => ClothingStyleRefMgr.it.getRef(id)!.name).join('、');
    const { total, star } = judgeLook(look, this.occasion);
    const next = nextStarAt(star, this.occasion);
    // Multiplies the points for display alone. A total of 80 with worth 10 and the second star at
    // 100 reads 800分，1000分得2星; when no further star is to be had, the last part is left out.
    const { worth = 1 } = this.occasion;
    lbTask.text = `要穿得${styles}  ${total * worth}分${next ? `，${next * worth}分得${star + 1}星` : ''}`;
    DressUtil.setStarByCount(imgTask, star);
  }

  private showType(mainType: number) {
    // `see` reads `mainType`, so it must run before the change to report the tab being left. A tap
    // on the open tab reports nothing.
    if (mainType !== this.mainType) this.see();
    this.mainType = mainType;
    this.ui.listType.refresh();
    this.draw();
  }

  /** What the player has had before his eyes is no longer new. */
  see() {
    const { re } = DressProxy;
    // Only new pieces of the open tab and of the figure in the mirror count as seen. With none of
    // them, no request is made.
    const seen = re.newFor(re.look).filter(ref => mainTypeOf(ref) === this.mainType);
    if (seen.length) re.requestSeen(seen.map(({ refId }) => refId));
  }

  /** A tap on what is worn takes it off. */
  private tap({ refId }: ClothingRef) {
    const { re } = DressProxy;
    if (!re.isDressClothes(refId)) return this.putOn(refId);
    if (!canTakeOff(refId)) return UIHelper.showTips('发型只能换，不能摘');
    // Makes a new array, since the look is shared with the proxy and must not be changed in place.
    this.wear(re.look.filter(other => other !== refId));
  }

  /** A piece for the other figure joins what that one has on. */
  private putOn(refId: number) {
    const { look } = DressProxy.re;
    // With a woman in the mirror, a man's coat is put on over `otherFigure`, and `wear` then turns
    // the mirror to him.
    const isOther = isMaleLook([refId]) !== isMaleLook(look);
    this.wear(putOn(isOther ? this.fitting.otherFigure : look, refId));
  }

  private putOnOwn(refId: number) {
    const isOwn = ItemProxy.re.hasItem(refId);
    if (isOwn) this.putOn(refId);
    // Tells the caller whether the piece went on; one that the player lacks changes nothing.
    return isOwn;
  }

  /** One piece joins what is worn; several are a look of their own. */
  private putOnAll(pieces: readonly number[]) {
    if (pieces.length === 1) this.putOn(pieces[0]!);
    else this.wear(pieces);
  }

  private suggest(event: ClickEvent) {
    if (!OpenMgr.it.checkTipsOpen(eOpenRefId.AutoClothes, event)) return;
    const { look, style } = this.fitting.suggest();
    this.wear(look);
    // For an occasion the styles are given, so the route is announced only without one.
    if (!this.occasion) UIHelper.showTips(`今天走${style}路线`);
  }

  /** False, with the reason for the player, when nobody would go out like this. */
  private isDressed() {
    const missing = missingClothes(DressProxy.re.look);
    if (missing) UIHelper.showTips(Language.languageDress[missing]);
    return !missing;
  }

  private async save() {
    if (!this.fitting.isChanged) return UIHelper.showTips(Language.languageDress.dressNoChange);
    if (!this.isDressed()) return;
    await this.fitting.save();
    UIHelper.showTips(Language.p326);
    // The view may have been closed during the request. Drawing again turns the button grey.
    if (this.isOpen) this.draw();
  }

  private async confirm() {
    // Whoever changes nothing keeps his entry, and what it has won.
    if (this.fitting.isSettled) return super.onBtnClose();
    if (this.isJudged || !this.isDressed()) return;
    this.isJudged = true;
    // `finally` frees the button after a failure too, so the player can try again; the view then
    // stays open, for the close below is not reached.
    await this.fitting.enter().finally(() => {
      this.isJudged = false;
    });
    // Goes to the base directly, as the override would pass through `leave` and could ask once
    // more.
    super.onBtnClose();
  }

  override onBtnClose(event?: ClickEvent) {
    this.leave(() => super.onBtnClose(event));
  }

  /** Another place takes the room's. */
  leaveFor(event: ClickEvent, go: () => void) {
    // The target opens only after the player agreed to leave, and after this view was told to
    // close.
    this.leave(() => {
      super.onBtnClose(event);
      go();
    });
  }

  /** Goes on once the player has said what becomes of his changes. */
  private leave(go: () => void) {
    // `isSettled` speaks of the look in hand, `isOtherTried` of the figure turned away from. Only
    // when neither has anything open does the player go unasked.
    const { isSettled, isOtherTried } = this.fitting;
    if (this.isJudged) return;
    if (isSettled && !isOtherTried) return go();
    if (this.occasion) return void UIHelper.showConfirmView(Language.p329, go);
    if (isSettled) return void UIHelper.showConfirmView('另一位的还没保存，直接走吗？', go);
    const saveAndGo = async () => {
      // If the look was incomplete, `save` stops, the change remains and the player stays. After a
      // save `leave` runs again, because the other figure may still have something unsaved and
      // deserves its own question.
      await this.save();
      if (!this.fitting.isChanged) this.leave(go);
    };
    UIHelper.showConfirmView(Language.p325, saveAndGo, go, null, null, Language.p327, Language.p328);
  }

  override onClose() {
    // Must come before `tried` is dropped: `see` takes the figure from `look`, which would
    // otherwise be that of the saved outfit.
    this.see();
    DressProxy.re.tried = undefined;
  }
}

import { CmdCode } from '@gen/net';
import type { ClothingRef } from '@gen/refs';
import { DressMainViewUI } from '@gen/ui/dress/DressMainViewUI';
import { CGuideUid, eGetWayType, eOpenRefId } from '@/data/constants';
import { Language } from '@/data/Language';
import { NotifyName } from '@/data/NotifyName';
import { ClothingStyleRefMgr } from '@/data/ref/ClothingStyleRefMgr';
import { GetAwayRefMgr } from '@/data/ref/GetAwayRefMgr';
import { bindView } from '@/game/view/common/bindView';
import { GetWayMgr } from '@/game/view/common/GetWayMgr';
import { OpenMgr } from '@/game/view/common/OpenMgr';
import { UIHelper } from '@/game/view/common/UIHelper';
import { ItemProxy } from '@/game/view/item/ItemProxy';
import type { ClickEvent, UIComponent } from '@/qj/engine';
import type { Notification } from '@/qj/facade/Notification';
import { RPMgr } from '@/qj/redpoint/RPMgr';
import { RPPathMgr } from '@/qj/redpoint/RPPathMgr';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { ViewMgr } from '@/qj/window/ViewMgr';
import { DressBackgroundView } from './DressBackgroundView';
import { DressCollocationPlanView } from './DressCollocationPlanView';
import { DressCollocationTipsVIew } from './DressCollocationTipsVIew';
import { DressProxy } from './DressProxy';
import { DressSearchView } from './DressSearchView';
import { DressShareDialog } from './DressShareDialog';
import { DressUtil } from './DressUtil';
import { DressWardrobeView } from './DressWardrobeView';
import { RPDressPath } from './dressCtrl';
import {
  bestLook,
  canTakeOff,
  isMaleLook,
  judgeLook,
  mainTypeOf,
  missingClothes,
  type Occasion,
  putOn,
  startLook,
} from './dressRules';
import { roomPicture } from './item/DressRoom';
import { modelPictures } from './modelLayers';
import { wornSuit } from './wornSuit';

/** Another feature asks for a look. */
export interface DressOccasion extends Occasion {
  title: string;
  /** What the player has entered already: he goes on from there. */
  entry?: readonly number[];
  /** Sends the look where it is judged. The room closes when that has succeeded. */
  confirm(look: readonly number[]): Promise<unknown>;
}

interface Args {
  opener?: string;
  occasion?: DressOccasion;
}

const CLOTHES = 3;
const PLATE_PADDING = 40;
const OCCASION = 1;

/** The dressing room: the player puts a look together, for himself or for an occasion. */
export class DressMainView extends BaseMediator<DressMainViewUI, Args | undefined> {
  static readonly NAME = 'DressMainView';
  static readonly fnId = eOpenRefId.leaf;

  /** The outfit that is being changed. */
  private index = 0;
  private saved: readonly number[] = [];
  private mainType = CLOTHES;
  /** Styles that the next suggestion follows. */
  private suggested = 0;

  init() {
    this.setViewComponent(new DressMainViewUI());
  }

  /** Nobody likes an empty mirror. */
  override async load() {
    this._pictures = [roomPicture(DressProxy.re.backgroundId), ...(await modelPictures(this.firstLook))];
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
      this.ui.listType.refresh();
      this.ui.select.draw();
    }
  }

  override collectGuideNode() {
    const { select, btnCompetition, btnWorkshop } = this.ui;
    this.setGuideUI(CGuideUid.uid131, () => btnCompetition);
    this.setGuideUI(CGuideUid.uid133, () => btnWorkshop);
    this.setGuideUI(CGuideUid.uid112, () => select.btnAuto);
    this.setGuideUI(CGuideUid.uid113, () => (this.isChanged ? select.btnSave : undefined));
  }

  override onInitUI() {
    const { ui } = this;
    const { re } = DressProxy;
    this.fitItemsTopHeight = [ui.boxTop, ui.boxEntries, ui.boxTypes, ui.boxTask];
    this.index = re.favorite;
    this.saved = this.firstLook;
    re.styles = this.occasion?.styles ?? [];
    ui.room.background = re.backgroundId;
    ui.listType.renderHandler = (cell, _, type) => {
      cell.setData(type, this.occasion && OCCASION);
      cell.selected = type.refId === this.mainType;
    };
    ui.listType.array = [...re.getTypeList(), { refId: DressUtil.suitType }];
    ui.select.onChoose = piece => this.tap(piece);
    this.bindButtons();
    this.wear(this.saved, false);
  }

  private get occasion() {
    return this.getArgs()?.occasion;
  }

  private get entry() {
    return this.occasion?.entry?.length ? this.occasion.entry : undefined;
  }

  private get firstLook() {
    return this.entry ?? DressProxy.re.shownLook;
  }

  private bindButtons() {
    const { ui } = this;
    const { select, btnPlans, btnShare, btnRoom, btnFigure } = ui;
    btnPlans.visible = btnRoom.visible = !this.occasion;
    btnShare.visible = !this.occasion && OpenMgr.it.checkOpenId(eOpenRefId.dressShare);
    UIHelper.bindClick(btnShare, () => this.share());
    btnFigure.visible = !this.occasion && OpenMgr.it.checkOpenId(eOpenRefId.change);
    bindView(btnPlans, DressCollocationPlanView, () => ({
      look: DressProxy.re.look,
      choose: (index, look) => this.take(index, look),
      keep: (index, look) => this.keep(index, look),
    }));
    bindView(btnRoom, DressBackgroundView);
    this.bindJump(ui.btnCompetition, eGetWayType.FashionCompetition);
    this.bindJump(ui.btnWorkshop, eGetWayType.DesignWorkshop);
    UIHelper.bindClick(btnFigure, () => this.changeFigure());
    bindView(select.btnSearch, DressSearchView, () => (refId: number) => this.putOnOwn(refId));
    bindView(select.btnWardrobe, DressWardrobeView);
    UIHelper.bindClick(select.btnSuits, () => this.openSuits());
    RPMgr.setNode(select.btnWardrobe, RPDressPath.box);
    RPMgr.setNode(select.btnSuits, RPDressPath.suits);
    select.btnAuto.onClick(event => this.suggest(event));
    select.btnSave.onClick(() => (this.occasion ? this.confirm() : this.save()));
    if (!this.occasion) return;
    ui.titleName.text = this.occasion.title;
    select.btnSave.label = '完成搭配';
    ui.boxTask.pressedScale = 0.94;
    bindView(ui.boxTask, DressCollocationTipsVIew);
  }

  /** A way on to another place for clothes, once it is open. It leads out of the room, for one may need it there. */
  private bindJump(button: UIComponent, way: eGetWayType) {
    const { jumpClass } = GetAwayRefMgr.it.getGetAwayRefById(way)!;
    button.visible = !this.occasion && GetWayMgr.it.isOpen(way);
    UIHelper.bindClick(button, event =>
      this.leave(() => {
        super.onBtnClose(event);
        GetWayMgr.it.pushMediatorOfIdWithoutArgs(way, event);
      }),
    );
    RPMgr.setNode(button, RPPathMgr.fnId2(eOpenRefId.leaf, jumpClass));
  }

  private get isChanged() {
    const { look } = DressProxy.re;
    return look.length !== this.saved.length || look.some(refId => !this.saved.includes(refId));
  }

  private wear(look: readonly number[], lively = true) {
    const isOther = isMaleLook(look) !== isMaleLook(DressProxy.re.look);
    DressProxy.re.look = look;
    this.ui.room.wear(look, lively);
    // The marks on the tabs speak of clothes for one figure.
    if (isOther) this.ui.listType.refresh();
    this.draw();
  }

  override draw() {
    const { select, boxSuit, lbSuit, imgStars, imgSuit, boxTask, lbTask } = this.ui;
    const { look } = DressProxy.re;
    const suit = wornSuit(look);
    lbSuit.visible = imgStars.visible = imgSuit.visible = !!suit;
    lbSuit.text = suit?.name ?? '';
    DressUtil.setStarByCount(imgStars, suit?.star ?? 0);
    imgSuit.width = boxSuit.width + PLATE_PADDING;
    select.show(this.mainType, isMaleLook(look));
    select.btnSave.skin = this.occasion || this.isChanged ? 'btn-yellow' : 'btn-grey';
    boxTask.visible = !!this.occasion;
    if (!this.occasion) return;
    const styles = this.occasion.styles.map(id => ClothingStyleRefMgr.it.getRef(id)!.name).join('、');
    const { total, star } = judgeLook(look, this.occasion);
    lbTask.text = `要穿得${styles}  ${total}/${this.occasion.target}  ${'★'.repeat(star)}${'☆'.repeat(3 - star)}`;
  }

  private showType(mainType: number) {
    if (mainType !== this.mainType) this.see();
    this.mainType = mainType;
    this.ui.listType.refresh();
    this.draw();
  }

  /** What the player has had before his eyes is no longer new. */
  private see() {
    const { re } = DressProxy;
    const seen = re.newFor(re.look).filter(ref => mainTypeOf(ref) === this.mainType);
    if (seen.length) re.requestSeen(seen.map(({ refId }) => refId));
  }

  /** A tap on what is worn takes it off. */
  private tap({ refId }: ClothingRef) {
    const { re } = DressProxy;
    if (!re.isDressClothes(refId)) return this.putOn(refId);
    if (!canTakeOff(refId)) return UIHelper.showTips('发型只能换，不能摘');
    this.wear(re.look.filter(other => other !== refId));
  }

  private putOn(refId: number) {
    this.wear(putOn(DressProxy.re.look, refId));
  }

  private putOnOwn(refId: number) {
    const isOwn = ItemProxy.re.hasItem(refId);
    if (isOwn) this.putOn(refId);
    return isOwn;
  }

  /** One piece joins what is worn; several are a look of their own. */
  private putOnAll(pieces: readonly number[]) {
    if (pieces.length === 1) this.putOn(pieces[0]!);
    else this.wear(pieces);
  }

  /** An outfit of the list goes on, and is the one that will be saved. */
  private take(index: number, look: readonly number[]) {
    if (this.isShut) return;
    this.keep(index, look);
    this.wear(look);
  }

  /** From now on changes belong to this outfit of the list. */
  private keep(index: number, look: readonly number[]) {
    this.index = index;
    this.saved = look;
    this.draw();
  }

  private changeFigure() {
    this.see();
    const male = !isMaleLook(DressProxy.re.look);
    const known = DressProxy.re.outfitList.map(({ look }) => look?.clothingRefId ?? []);
    this.wear(known.find(look => look.length && isMaleLook(look) === male) ?? startLook(male));
  }

  private openSuits() {
    DressUtil.openSuitList();
  }

  /** The best of the player's own clothes, in a different style each time unless the occasion wants one. */
  private suggest(event: ClickEvent) {
    if (!OpenMgr.it.checkTipsOpen(eOpenRefId.AutoClothes, event)) return;
    const all = ClothingStyleRefMgr.it.getRefs();
    const style = all[this.suggested++ % all.length]!;
    const male = isMaleLook(DressProxy.re.look) ? 1 : 0;
    const own = DressProxy.re.myClothes.filter(ref => ref.male === male);
    this.wear(bestLook(own, this.occasion ?? { styles: [style.refId] }));
    if (!this.occasion) UIHelper.showTips(`今天走${style.name}路线`);
  }

  /** False, with the reason for the player, when nobody would go out like this. */
  private isDressed() {
    const missing = missingClothes(DressProxy.re.look);
    if (missing) UIHelper.showTips(Language.languageDress[missing]);
    return !missing;
  }

  private share() {
    if (this.isChanged) return UIHelper.showTips(Language.p1005);
    ViewMgr.it.push(DressShareDialog, this.index);
  }

  private async save() {
    if (!this.isChanged) return UIHelper.showTips(Language.languageDress.dressNoChange);
    if (!this.isDressed()) return;
    const { look } = DressProxy.re;
    await DressProxy.re.requestSave(this.index, look);
    this.saved = look;
    UIHelper.showTips(Language.p326);
    if (this.isOpen) this.draw();
  }

  private async confirm() {
    // Whoever changes nothing keeps his entry, and what it has won.
    if (this.entry && !this.isChanged) return super.onBtnClose();
    if (!this.isDressed()) return;
    await this.occasion!.confirm(DressProxy.re.look);
    super.onBtnClose();
  }

  override onBtnClose(event?: ClickEvent) {
    this.leave(() => super.onBtnClose(event));
  }

  /** Goes on once the player has said what becomes of his changes. */
  private leave(go: () => void) {
    if (!this.isChanged && (this.entry || !this.occasion)) return go();
    if (this.occasion) return void UIHelper.showConfirmView(Language.p329, go);
    const saveAndGo = async () => {
      await this.save();
      if (!this.isChanged) go();
    };
    UIHelper.showConfirmView(Language.p325, saveAndGo, go, null, null, Language.p327, Language.p328);
  }

  override onClose() {
    this.see();
    DressProxy.re.look = DressProxy.re.shownLook;
    DressProxy.re.styles = [];
  }
}

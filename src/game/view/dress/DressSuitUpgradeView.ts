/*
 * Shows one suit on a figure and lets the player complete it, claim its reward, raise its stage or
 * wear it. The two lower buttons change their meaning with `isActive`: before that they try the
 * suit on and lead to a missing piece, afterwards they open the stage screen and put the suit on.
 * Server messages arrive in `handleNotification` and end in `draw`, which reads the current state
 * again and dresses the figure through `dress`.
 */
import { CmdCode } from '@gen/net';
import { DressSuitUpgradeViewUI } from '@gen/ui/dress/suit/DressSuitUpgradeViewUI';
import { eOpenRefId } from '@/data/constants';
import { Language } from '@/data/Language';
import { NotifyName } from '@/data/NotifyName';
import { ClothingSuitRefMgr } from '@/data/ref/ClothingSuitRefMgr';
import { Confetti } from '@/game/view/common/item/Confetti';
import { UIHelper } from '@/game/view/common/UIHelper';
import { ItemProxy } from '@/game/view/item/ItemProxy';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { ItemVO } from '@/game/view/item/ItemVO';
import { showReward } from '@/game/view/item/showReward';
import { EventCenter } from '@/qj/facade/EventCenter';
import type { Notification } from '@/qj/facade/Notification';
import { RPMgr } from '@/qj/redpoint/RPMgr';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { ViewMgr } from '@/qj/window/ViewMgr';
import { DressMainView } from './DressMainView';
import { DressProxy } from './DressProxy';
import { DressUtil } from './DressUtil';
import { RPDressPath } from './dressCtrl';
import { putOn, startLook } from './dressRules';
import { SuitProxy } from './SuitProxy';
import { SuitSubStage } from './sub/SuitSubStage';
import { suitBonusText } from './suitBonusText';
import { stageCost, suitBonuses } from './suitRules';

/** A suit: its pieces, its level, what it adds to the shops, and the reward for having it complete. */
export class DressSuitUpgradeView extends BaseMediator<DressSuitUpgradeViewUI, number | ItemVO> {
  static readonly NAME: string = 'DressSuitUpgradeView';
  static readonly fnId = eOpenRefId.Dress_Suit;

  /** The whole suit is tried on, pieces that the player lacks with it. */
  private triesAll = false;

  init() {
    this.setViewComponent(new DressSuitUpgradeViewUI());
  }

  override listNotificationInterests() {
    return [
      CmdCode.ItemBc,
      CmdCode.ClothingSuitActiveBc,
      CmdCode.ClothingSuitReward,
      CmdCode.ClothingSuitLevelUp,
      CmdCode.ClothingSuitStageUp,
    ];
  }

  override handleNotification(notification: Notification) {
    const name = notification.getName();
    // Only a gain in level or stage is drawn lively; other messages redraw quietly.
    this.draw(name === CmdCode.ClothingSuitLevelUp || name === CmdCode.ClothingSuitStageUp);
    if (name === CmdCode.ClothingSuitStageUp) this.celebrate();
  }

  override onInitUI() {
    const { ui, suit } = this;
    this.fitItemsTopHeight = [ui.boxTop, ui.boxStar, ui.boxParts, ui.listLeft, ui.listRight];
    ui.titleName.text = suit.name;
    ui.garden.suit = suit;
    ui.garden.ceiling = ui.boxStar.y + ui.boxStar.height;
    DressUtil.setStarByCount(ui.imgStar, suit.star);
    const pieces = ClothingSuitRefMgr.it.getPieces(suit);
    // With an odd number the left column gets the extra piece: seven pieces split into four and
    // three.
    const half = Math.ceil(pieces.length / 2);
    ui.listLeft.array = pieces.slice(0, half);
    ui.listRight.array = pieces.slice(half);
    ui.listReward.array = ItemUtils.design2itemList(suit.reward);
    ui.listBonus.renderHandler = (label, _, text: string) => {
      label.innerHTML = text;
    };
    ui.btnReward.onClick(() => this.takeReward());
    // `isActive` is asked at the tap, so the buttons follow the suit's state without being bound
    // again.
    ui.btnLeft.onClick(() => (this.isActive ? this.raiseStage() : this.tryAll()));
    ui.btnRight.onClick(() => (this.isActive ? this.wearSuit() : this.getMissing()));
    RPMgr.setNode(ui.btnReward, RPDressPath.suitReward(suit));
    // A player who owns no piece starts with the whole suit on show, as there would be nothing of
    // it to see otherwise.
    this.triesAll = !this.own.length;
  }

  private celebrate() {
    const { garden } = this.ui;
    const { width, height } = garden;
    garden.addChild(Object.assign(new Confetti(), { width, height })).burst();
  }

  /**
   * The argument is a suit id or an item; an item's `itemRefId` is then taken as the suit id.
   */
  protected get suit() {
    const args = this.getArgs();
    return ClothingSuitRefMgr.it.getClothingSuitRefById(typeof args === 'number' ? args : args.itemRefId)!;
  }

  private get isActive() {
    return !!DressProxy.re.getSuitInfo(this.suit.refId);
  }

  private get own() {
    return ClothingSuitRefMgr.it.getPieces(this.suit).filter(refId => ItemProxy.re.hasItem(refId));
  }

  private get missing() {
    return ClothingSuitRefMgr.it.getPieces(this.suit).filter(refId => !ItemProxy.re.hasItem(refId));
  }

  override draw(lively = false) {
    const { ui, suit, isActive, missing } = this;
    const pieces = ClothingSuitRefMgr.it.getPieces(suit);
    const progress = SuitProxy.re.getInfo(suit.refId);
    const info = DressProxy.re.getSuitInfo(suit.refId);
    ui.lbParts.text = `${Language.w204} ${pieces.length - missing.length}/${pieces.length}`;
    ui.listLeft.refresh();
    ui.listRight.refresh();
    this.dress(lively);
    ui.boxLevel.setData(suit, lively);
    ui.lbEffect.text = isActive ? '' : '集齐后生效';
    ui.listBonus.array = suitBonuses(suit, progress).map(bonus => suitBonusText(bonus, progress.stage));
    // Three cases: a reward waiting, a reward already taken, or the number of pieces still
    // missing. `info` is certain to exist in the first two, because `isActive` tests the same
    // entry.
    ui.lbReward.text = isActive ? (info!.canReward ? '已集齐，快来领取' : '已领取') : `还差${missing.length}件部件`;
    ui.imgReward.skin = info?.canReward ? 'card-hot' : 'card';
    ui.btnReward.skin = info?.canReward ? 'btn-green' : 'btn-grey';
    ui.btnLeft.label = isActive ? Language.w206 : this.triesAll ? '只穿我有的' : '试穿整套';
    // The 0 covers the case where no piece is missing but the suit has no entry yet; `getMissing`
    // does nothing then.
    ui.btnRight.label = isActive ? '穿上整套' : `获取${new ItemVO(missing[0] ?? 0).itemName}`;
    ui.btnRight.skin = isActive ? 'btn-white' : 'btn-yellow';
    // The node is set at each draw because the button changes its job: the stage's red point
    // belongs to it only while it raises the stage.
    RPMgr.setNode(ui.btnLeft, isActive ? RPDressPath.suitStage(suit) : 'None');
  }

  private dress(lively: boolean) {
    const { suit, own } = this;
    // A suit with no missing piece is worn whole, whatever `triesAll` says.
    const isWhole = this.triesAll || !this.missing.length;
    // The owned pieces go one by one over the starting look for the suit's figure, so a partial
    // suit still leaves the figure dressed.
    const look = isWhole ? ClothingSuitRefMgr.it.getPieces(suit) : own.reduce(putOn, startLook(!!suit.male));
    this.ui.garden.wear(look, lively);
  }

  private async takeReward() {
    const info = DressProxy.re.getSuitInfo(this.suit.refId);
    if (!info) return UIHelper.showTips(Language.w218);
    // With the reward already taken, a tap does nothing. Otherwise the reward is shown after the
    // server has answered, from the answer itself.
    if (info.canReward) showReward((await DressProxy.re.requestClothingSuitReward(this.suit.refId)).reward);
  }

  private tryAll() {
    this.triesAll = !this.triesAll;
    this.draw();
  }

  private getMissing() {
    const [first] = this.missing;
    if (first) UIHelper.showItemGetWay(new ItemVO(first));
  }

  private raiseStage() {
    const { suit } = this;
    // Two refusals with separate tips: the suit can't be staged at all, or there is no cost for a
    // step from its present stage. Past both, the stage screen opens.
    if (!ClothingSuitRefMgr.it.canStage(suit.refId)) return UIHelper.showTips(Language.p335);
    if (!stageCost(suit, SuitProxy.re.getInfo(suit.refId).stage)) return UIHelper.showTips(Language.p332);
    ViewMgr.it.push(SuitSubStage, suit.refId);
  }

  private async wearSuit() {
    // Read before anything closes, as the suit comes from this screen's arguments.
    const pieces = ClothingSuitRefMgr.it.getPieces(this.suit);
    const room = ViewMgr.it.getMediator(DressMainView.NAME);
    // A dressing room that is already open is uncovered rather than opened a second time.
    // Otherwise this screen closes and the room is awaited.
    if (room) ViewMgr.it.closeAbove(room);
    else {
      this.onBtnClose();
      await DressUtil.openDressMainView();
    }
    // Sent last, so that the room is already there when the pieces are announced.
    EventCenter.eventAll(NotifyName.DRESS_PUT_ON_CLOTHES, pieces);
  }
}

/*
 * Ties one counter of a title bar to an item. `setData` stores the view and the item with its
 * current amount, binds the tap and writes the number; it must have succeeded before the other
 * steps run, as they read both fields unchecked. A tap passes the lock check in `onClick` and
 * reaches `route`, which picks a screen by item id or falls back to composing, buying attempts or
 * showing where the item comes from.
 */
import type { TitleResInfoItemUI } from '@gen/ui/common/item/TitleResInfoItemUI';
import { eOpenRefId, eUSE_TYPE, eCURRENCY_INITIAL_TYPE as Item } from '@/data/constants';
import { GlobalData } from '@/data/GlobalData';
import { MathUtil } from '@/data/MathUtil';
import { NotifyName } from '@/data/NotifyName';
import { BuildingStarNewConfigRefMgr } from '@/data/ref/BuildingStarNewConfigRefMgr';
import { VipModuleChallengeCountRefMgr } from '@/data/ref/VipModuleChallengeCountRefMgr';
import { SdkUtils } from '@/data/SdkUtils';
import { ItemProxy } from '@/game/view/item/ItemProxy';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { ItemVO } from '@/game/view/item/ItemVO';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import { BeTransVO } from '@/qj/behaviour/BeTransVO';
import type { ClickEvent, UIComponent } from '@/qj/engine';
import { EventCenter } from '@/qj/facade/EventCenter';
import { ViewMgr } from '@/qj/window/ViewMgr';
import { CommonAlertPurLogic } from './CommonAlertPurLogic';
import { OpenMgr } from './OpenMgr';
import { openView } from './openView';
import { NumberRollScript } from './script/NumberRollScript';
import { UIHelper } from './UIHelper';

const BATTLE_DIALOG = 'TalentBattleInfoDialog';

/** What a counter of a title bar shows, and where a tap on it leads. */
export class TitleResInfoLogic {
  static readonly ITEM_WIDTH = 190;

  private _view: TitleResInfoItemUI | null = null;
  private _itemVO: ItemVO | null = null;

  /**
   * 0 until the first item is set; `setData` refuses that id, so it can't be mistaken for an item.
   */
  get refId() {
    return this._itemVO?.itemRefId ?? 0;
  }

  isNeedBrief(_refId: number) {
    return true;
  }

  setData(refId: number, view: TitleResInfoItemUI | null) {
    // Returns without touching anything, so an earlier view and item stay in use.
    if (!refId || !view?.lbCount || view.destroyed || view.lbCount.destroyed) return;
    // Must be read before `_itemVO` is replaced, since `refId` comes from it. Afterwards it would
    // be true for every item.
    const isSame = refId === this.refId;
    this._view = view;
    this._itemVO = new ItemVO(refId, ItemUtils.getResItemNum(refId));
    UIHelper.bindClick(view, event => this.onClick(event));
    view.imgItem.skin = this._itemVO.getItemIcon();
    view.visible = refId !== Item.DIAMONDS || !SdkUtils.hideRecharge;
    this.writeCount(isSame);
  }

  clear() {
    // The item is kept, so a later `setData` with the same id still counts as the same and rolls.
    this._view?.onClick(null);
    this._view = null;
  }

  private writeCount(isSame: boolean) {
    const roll = this._view!.lbCount.getComponent(NumberRollScript)!;
    const { count } = this._itemVO!;
    const limit = this.limit;
    // With a limit of 5, an amount of 3 reads "3/5"; without one, 88,888 reads "8.88万". A limit of
    // 0 is still written, as only undefined means none.
    roll.format = value => (limit === undefined ? MathUtil.brief(value) : `${value}/${limit}`);
    // A new amount of the same item rolls; another item jumps, so that the number does not run
    // between unrelated amounts.
    if (isSame) roll.rollTo(count);
    else roll.jumpTo(count);
  }

  /** Up to how many attempts come back by themselves. */
  private get limit() {
    if (this.refId === Item.BUILDING_STAR_TI_LI) return undefined;
    if (this.refId === Item.AUDITION_NUM) {
      return BuildingStarNewConfigRefMgr.it.getBuildingStarNewConfigRefDicttRefById(1)!.pkCount;
    }
    // Undefined when the table has no row for this item at the player's VIP level.
    return this.attempts?.restoreLimit;
  }

  /** For attempts that come back by themselves, and of which more are sold. */
  private get attempts() {
    // The level is read on each call, so a tap follows a new VIP level at once, while the written
    // limit waits for the next `setData`.
    const { vipLevel } = GlobalData.player;
    return VipModuleChallengeCountRefMgr.it.getVipModuleChallengeCountRefById(vipLevel, this.refId);
  }

  onClick(event: ClickEvent) {
    // Only items to be composed can be stopped here; a locked function shows its tip and nothing
    // else happens.
    if (this.isCompose && !OpenMgr.it.checkTipsOpen(eOpenRefId.bagFormationDecompose, event)) return;
    this.route(event);
    EventCenter.eventAll(NotifyName.BUILDING_DETAILS_CLEAR_SHAKE);
  }

  private get isCompose() {
    // The wish card's fragments have a counter of their own.
    return this.refId !== Item.WISH_CARD && this._itemVO!.getItemConfig()?.useType === eUSE_TYPE.compose;
  }

  private route(event: ClickEvent) {
    const { refId } = this;
    // The ids named here win over the general rules in the default branch.
    switch (refId) {
      case Item.DOLLAR:
        BeMgr.it.bindView('MakeMoneyView', BeTransVO.create(event.target));
        openView(async () => (await import('@/game/view/makeMoney/MakeMoneyView')).MakeMoneyView);
        break;
      case Item.BargainNum:
        // The counter comes first and the ticket that refills it second.
        UIHelper.commonBuySelectAdDialog(refId, Item.CUOSHANGMENGPIAO, event);
        break;
      case Item.SILK_ROAD_COIN2:
        UIHelper.commonBuySelectAdDialog(refId, Item.SILK_ROAD_COIN2_ICON, event);
        break;
      case Item.SOULMATE_HONEY_CLUB:
        UIHelper.commonBuySelectAdDialog(refId, Item.SoulmateHoney, event);
        break;
      case Item.INJECTION_NUM:
        UIHelper.commonBuySelectAdDialog(refId, Item.INJECTION_CARD, event);
        break;
      case Item.GUILD_TRIAL_CHALLENGE:
        UIHelper.commonBuySelectAdDialog(refId, Item.GUILD_TRIAL_CARD, event);
        break;
      case Item.DIAMONDS:
        // Bound here because the call below passes no event and so binds nothing itself.
        BeMgr.it.bindView('RechargeDiamondView', BeTransVO.create(event.target));
        UIHelper.showRechargeDiamondView();
        break;
      default:
        // The order matters: an item that can be composed goes there even if attempts of it are
        // sold.
        if (this.isCompose) this.compose();
        else if (this.attempts) CommonAlertPurLogic.onClickAdd(refId, event);
        else this.showWays(event);
    }
  }

  private compose() {
    const recipe = ItemProxy.re.getItemComposeRef(this._itemVO!.getItemConfig()!);
    // Without a recipe the tap opens nothing.
    if (recipe) openView(async () => (await import('@/game/view/item/ItemComposeDialog')).ItemComposeDialog, [recipe]);
  }

  private showWays(event: ClickEvent) {
    BeMgr.it.bindView('ItemInfoDialog', BeTransVO.create(event.target));
    // The battle dialog is named only when this counter sits inside it, so that it closes when the
    // player leaves for another screen.
    UIHelper.showItemGetWay(this._itemVO!, this.isInside(BATTLE_DIALOG) ? BATTLE_DIALOG : '');
  }

  private isInside(name: string) {
    const dialog = ViewMgr.it.getMediator(name)?.ui;
    let node: unknown = this._view;
    // Climbs from the counter to the root. If the dialog isn't there, the climb runs out of
    // parents and the answer is false.
    while (node && node !== dialog) node = (node as UIComponent).parent;
    return !!node;
  }
}

/*
 * Lists the talents whom the player has marked and can visit them all with one tap. The list is
 * filtered from the proxy at each draw, so a change of focus isn't missed. visitAll() turns the
 * visits left and the postcards owned into a queue and hands it to claimAll(), which gets the rest
 * of the queue from one callback and sends a visit with the other.
 */
import { CmdCode } from '@gen/net';
import { GlobalTalentFollowDialogUI } from '@gen/ui/globalTalent/GlobalTalentFollowDialogUI';
import { eCURRENCY_INITIAL_TYPE, eOpenRefId } from '@/data/constants';
import { fitDialog } from '@/game/view/common/fitDialog';
import { OpenMgr } from '@/game/view/common/OpenMgr';
import { UIHelper } from '@/game/view/common/UIHelper';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { claimAll } from '@/game/view/item/showReward';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import type { ClickEvent } from '@/qj/engine';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { GlobalTalentProxy } from './GlobalTalentProxy';
import { hasPostcard } from './visit';

/** Everybody whom the player follows, to be visited from one place. */
export class GlobalTalentFollowDialog extends BaseMediator<GlobalTalentFollowDialogUI> {
  static readonly NAME = 'GlobalTalentFollowDialog';
  static readonly fnId = eOpenRefId.globalTalent;

  init() {
    this.toDialog();
    this.setViewComponent(new GlobalTalentFollowDialogUI());
  }

  override listNotificationInterests() {
    return [
      CmdCode.GlobalTalentList,
      CmdCode.GlobalTalentGift,
      CmdCode.GlobalTalentBuyGiftStrength,
      CmdCode.GlobalTalentFocus,
      CmdCode.GlobalTalentLevelReward,
      CmdCode.GlobalTalentCityLevelUpBc,
    ];
  }

  override onInitUI() {
    const { btnAuto } = this.ui;
    UIHelper.bindClick(btnAuto, event => this.visitAll(event));
  }

  private get followed() {
    return GlobalTalentProxy.re.getTalentList().filter(({ focus }) => focus);
  }

  override draw() {
    const { list, boxEmpty, btnAuto } = this.ui;
    list.array = this.followed;
    boxEmpty.visible = !list.array.length;
    btnAuto.visible = !boxEmpty.visible;
    fitDialog(this.ui, list);
  }

  /** Goes from one to the next as long as they have time and postcards last. */
  private async visitAll(event: ClickEvent) {
    if (!OpenMgr.it.checkTipsOpen(eOpenRefId.GlobalTalentAuto, event) || !hasPostcard(event)) return;
    // One entry for each visit left: counts of 2 and 1 for talents 7 and 9 give [7, 7, 9].
    const free = this.followed.flatMap(({ refId, giftVO }) => Array<number>(giftVO!.giftCount).fill(refId));
    if (!free.length) return UIHelper.showTips('大家今天都忙，明天再来吧');
    BeMgr.it.bindCode(event.target, CmdCode.GlobalTalentGift);
    // The queue gets no longer than the number of postcards: with two of them it is cut to [7, 7].
    const visits = free.slice(0, ItemUtils.getResItemNum(eCURRENCY_INITIAL_TYPE.POSTCARD));
    // Both callbacks share one array: each send takes the front entry off, so the first callback
    // returns what is still to do.
    await claimAll(
      () => visits,
      () => GlobalTalentProxy.re.sendGlobalTalentGift(visits.shift()!),
    );
  }
}

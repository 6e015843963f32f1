/*
 * Draws the friends, their number and the state of the day's gifts, all from FriendProxy. The
 * buttons for sending and taking everything ask the proxy first whether there is something to do,
 * then send one request and tell its outcome. They leave the redrawing to the notices listed here.
 */
import { CmdCode } from '@gen/net';
import { FriendViewUI } from '@gen/ui/friend/FriendViewUI';
import { eOpenRefId } from '@/data/constants';
import { Language } from '@/data/Language';
import { bindView } from '@/game/view/common/bindView';
import { UIHelper } from '@/game/view/common/UIHelper';
import { showReward } from '@/game/view/item/showReward';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import type { ClickEvent } from '@/qj/engine';
import { RPMgr } from '@/qj/redpoint/RPMgr';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { FriendAddView } from './FriendAddView';
import { FriendProxy } from './FriendProxy';
import { FriendUtil } from './FriendUtil';
import type { FriendVO } from './FriendVO';
import { FRIENDS_AT_MOST, FriendClaim, GIFTS_A_DAY } from './friendRules';

/** Gifts to take first. */
const order = (a: FriendVO, b: FriendVO) => Number(b.canRewardGift) - Number(a.canRewardGift);

/** The player's friends and their little gifts. */
export class FriendView extends BaseMediator<FriendViewUI> {
  static readonly NAME = 'FriendView';
  static readonly fnId = eOpenRefId.friend;

  init() {
    this.setViewComponent(new FriendViewUI());
  }

  override listNotificationInterests() {
    // FriendList stands for more than the reply of that name: the proxy also sends it when a
    // friend is won or lost.
    return [CmdCode.FriendList, CmdCode.FriendRewardGiftBc, CmdCode.FriendSendGift, CmdCode.FriendRewardGift];
  }

  override onInitUI() {
    const { ui } = this;
    bindView(ui.btnAdd, FriendAddView);
    ui.btnSendAll.onClick(event => this.sendAll(event));
    ui.btnTakeAll.onClick(event => this.takeAll(event));
    RPMgr.setNode(ui.btnAdd, FriendUtil.rpAddViewPath());
    RPMgr.setNode(ui.btnSendAll, FriendUtil.rpPathGift());
    RPMgr.setNode(ui.btnTakeAll, FriendUtil.rpPathRecived());
  }

  /** Who is here changes all the time. */
  override askServer() {
    FriendProxy.re.requestFriendList();
  }

  override draw() {
    const { ui } = this;
    const { re } = FriendProxy;
    const friends = re.getFriendList();
    // The sort is stable, so within those with a gift and those without, the order of
    // getFriendList lives on: online first, then the latest to leave.
    ui.list.array = friends.toSorted(order);
    ui.boxEmpty.visible = !friends.length;
    ui.lbCount.text = `好友 ${friends.length}/${FRIENDS_AT_MOST}　在线 ${re.getOnlineFriendNum()}`;
    ui.lbGifts.text = `今日收礼 ${re.rewardGiftCount}/${GIFTS_A_DAY}`;
    // Grey is a matter of looks only. The button still takes clicks, and sendAll answers with a
    // tip; takeAll does likewise.
    ui.btnSendAll.skin = re.canSend() ? 'btn-green' : 'btn-grey';
    ui.btnTakeAll.skin = re.canGetGift() ? 'btn-green' : 'btn-grey';
  }

  private async sendAll({ target }: ClickEvent) {
    if (!FriendProxy.re.canSend()) return UIHelper.showTips(Language.p430);
    BeMgr.it.bindCode(target, CmdCode.FriendSendGift);
    // Without an id the request is meant for all friends. The tip counts those named in the reply.
    const { playerId } = await FriendProxy.re.sendFriendGift();
    UIHelper.showTips(`给${playerId.length}位好友捎去了小礼物`);
  }

  private async takeAll({ target }: ClickEvent) {
    // Has to come before canGetGift, which is false on a full day as well; the other way round the
    // player would read that gifts are still on their way.
    if (FriendProxy.re.isFull) return UIHelper.showTips(`今天收满${GIFTS_A_DAY}份啦，明天再来`);
    if (!FriendProxy.re.canGetGift()) return UIHelper.showTips('礼物还在路上，先送一份出去吧');
    BeMgr.it.bindCode(target, CmdCode.FriendRewardGift);
    // Waits for the reply, since only that tells the reward.
    showReward((await FriendProxy.re.sendFriendRewardGift(FriendClaim.all)).reward);
  }
}

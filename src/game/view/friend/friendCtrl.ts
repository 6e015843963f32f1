/*
 * Turns what FriendProxy knows about gifts, applications and flowers into badges. A check asks the
 * proxy three yes-or-no questions and toggles one path for each, then lets the controller handle
 * the flowers. The flower badge hangs under the path of the player and not under that of friends,
 * so its path is built once, in FLOWERS, and used both to set the badge and to read it back.
 */
import { CmdCode } from '@gen/net';
import { eOpenRefId, RPPath } from '@/data/constants';
import { eRpSkinType } from '@/qj/redpoint/badges';
import { RPBaseCtrl } from '@/qj/redpoint/RPBaseCtrl';
import { RPBaseFn } from '@/qj/redpoint/RPBaseFn';
import { RPMgr } from '@/qj/redpoint/RPMgr';
import { RPPathMgr } from '@/qj/redpoint/RPPathMgr';
import { FriendProxy } from './FriendProxy';
import { FriendUtil } from './FriendUtil';

const FLOWERS = RPPathMgr.p2(RPPathMgr.prePath(eOpenRefId.player), RPPath.Friend_Send_Flowers);

class FriendFn extends RPBaseFn {
  /** Friends write also to who can't write back yet. */
  override isUse() {
    return true;
  }

  protected onCheck() {
    const { re } = FriendProxy;
    this.toggle(re.canSend(), FriendUtil.rpPathGift());
    this.toggle(re.canGetGift(), FriendUtil.rpPathRecived());
    this.toggle(re.hasApplyFriend(), FriendUtil.rpAddViewPath());
    // friendCtrl is a const declared at the end of this module, so a check must not run before the
    // module has loaded.
    friendCtrl.checkSendFlowers();
    return true;
  }
}

/** Badges of friends: gifts to send and to take, applications, new flowers. */
class FriendCtrl extends RPBaseCtrl {
  protected readonly fn = new FriendFn(this, eOpenRefId.friend);
  protected readonly causes = [
    CmdCode.FriendList,
    CmdCode.FriendApplyList,
    CmdCode.FriendApplyBc,
    CmdCode.FriendRewardGiftBc,
    CmdCode.FriendApplyOpera,
    CmdCode.FriendSendGift,
    CmdCode.FriendRewardGift,
    CmdCode.FlowerRecord,
    CmdCode.FlowerSeen,
  ];

  checkSendFlowers() {
    // One new log is enough; without logs the answer is false and the badge goes out.
    const hasNew = FriendProxy.re
      .getFriendFlowerVO()
      .getFlowerLogs()
      .some(({ isNew }) => isNew);
    this.toggle(hasNew, RPPathMgr.p2(FLOWERS, RPPath.Friend_Send_Flowers_Select), { skinType: eRpSkinType.newType });
  }

  /** Whether the charm picture of the player's card shows its badge. */
  getCheckSendFShow() {
    return RPMgr.isShow(FLOWERS);
  }
}

export const friendCtrl = new FriendCtrl();

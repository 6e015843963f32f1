import { eOpenRefId, RPPath } from '@/data/constants';
import { openView } from '@/game/view/common/openView';
import { UIHelper } from '@/game/view/common/UIHelper';
import { AccountManager } from '@/login/AccountManager';
import { RPPathMgr } from '@/qj/redpoint/RPPathMgr';

const badge = (segment: string | number) => RPPathMgr.p2(RPPathMgr.prePath(eOpenRefId.friend), segment);

/** The way to other players, and the badges of friends. */
export class FriendUtil {
  /** Friends who can be given something. */
  static rpPathGift() {
    return badge(RPPath.FRIEND_LIST);
  }

  /** Gifts that wait to be taken. */
  static rpPathRecived() {
    return badge(RPPath.MAIN_CITY_BTN_FRIEND);
  }

  /** Somebody would like to be friends. */
  static rpAddViewPath() {
    return badge(RPPath.FRIEND_NEW_INVITE);
  }

  /** Opens the card of a player of this city. */
  static showPlayerDetailView(playerId: number) {
    return openView(async () => (await import('./OtherPlayerDescDialog')).OtherPlayerDescDialog, playerId);
  }

  /** The same for a row that tells the player's server. This client speaks with one server only. */
  static showPlayerDetail(playerId: number, serverId?: number) {
    const own = AccountManager.ins().getLoginServer()?.id;
    if (serverId && own && serverId !== own) return UIHelper.showTips('这位住在别的城，散了场就坐船回去了');
    return FriendUtil.showPlayerDetailView(playerId);
  }
}

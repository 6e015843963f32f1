/*
 * Draws one place in the row of friends, either taken or open. setData keeps the friend and
 * switches the nodes, and tap later decides by that same field between the friend's details and a
 * new invitation.
 */
import type { net } from '@gen/net';
import { WxFriendInviteeItemUI } from '@gen/ui/wxShare/item/WxFriendInviteeItemUI';
import { ColorConsts } from '@/data/constants';
import { Language } from '@/data/Language';
import { PlayerIdentityRefMgr } from '@/data/ref/PlayerIdentityRefMgr';
import { UIHelper } from '@/game/view/common/UIHelper';
import { FriendUtil } from '@/game/view/friend/FriendUtil';
import { StringUtil } from '@/qj/util/StringUtil';
import { WxShareProxy } from '../WxShareProxy';

/** A place for a friend: he who came, or the invitation to send. */
export class WxFriendInviteeItem extends WxFriendInviteeItemUI {
  private friend?: net.CmdInviteeVO;

  constructor() {
    super();
    // Bound once for the life of the cell; tap reads the friend at that moment, so setData need
    // not bind again.
    UIHelper.bindClick(this, () => this.tap());
  }

  setData(friend?: net.CmdInviteeVO) {
    this.friend = friend;
    for (const node of [this.lblIdentity, this.boxLevel, this.head]) node.visible = !!friend;
    this.imgAdd.visible = !friend;
    this.imgBg.skin = friend ? 'card' : 'card-off';
    this.lblName.color = friend ? ColorConsts.YELLOW7 : ColorConsts.RED11;
    this.lblName.text = friend ? `S${friend.serverId}.${friend.nickname}` : Language.c54;
    // An open place ends here, as the nodes filled below are hidden.
    if (!friend) return;
    this.head.setData(friend.playerPersonality, friend.vipLevel);
    this.lblIdentity.text = PlayerIdentityRefMgr.it.getPlayerIdentityRefById(friend.identityRefId)?.name ?? '';
    this.lblLevel.text = StringUtil.format(LEVEL, friend.level);
  }

  private tap() {
    if (!this.friend) return WxShareProxy.re.doFriendShare();
    FriendUtil.showPlayerDetail(this.friend.playerId, this.friend.serverId);
  }
}

/**
 * May stand below the class, because it is read only when setData runs.
 */
const LEVEL = '{0}级';

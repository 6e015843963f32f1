/*
 * Shows a member's base info and the name of his role; baseInfo must be set, as it is passed on
 * unchecked.
 */
import type { net } from '@gen/net';
import { GuildPersonItemUI } from '@gen/ui/guild/item/GuildPersonItemUI';
import { friendOf } from '@/game/view/friend/FriendVO';
import { ROLE_NAMES } from '../GuildHelper';

/** Somebody in a guild, as strangers see him. */
export class GuildPersonItem extends GuildPersonItemUI {
  setData({ baseInfo, type }: net.CmdGuildMemberInfo) {
    this.viewBase.setData(friendOf(baseInfo!));
    this.lbJob.text = ROLE_NAMES[type];
  }
}

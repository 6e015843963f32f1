/*
 * Binds a tap on the head to the detail view of playerId; the dialog's name is bound to the tapped
 * target before that view is opened.
 */
import type { IdentityHeadItem } from '@/game/view/common/IdentityHeadItem';
import { UIHelper } from '@/game/view/common/UIHelper';
import { FriendUtil } from '@/game/view/friend/FriendUtil';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import { BeTransVO } from '@/qj/behaviour/BeTransVO';

/** A tap on somebody's head opens his card. */
export const bindHead = (head: IdentityHeadItem, playerId: number) =>
  UIHelper.bindClick(head, ({ target }) => {
    BeMgr.it.bindView('OtherPlayerDescDialog', BeTransVO.create(target));
    FriendUtil.showPlayerDetailView(playerId);
  });

/*
 * Fills a card about who holds a point. The point must have a holder, as a free one has no player
 * to read from.
 */
import type { net } from '@gen/net';
import { InvestPlayerDetailsUI } from '@gen/ui/invest/InvestPlayerDetailsUI';
import { MathUtil } from '@/data/MathUtil';
import { UIHelper } from '@/game/view/common/UIHelper';
import { FriendUtil } from '@/game/view/friend/FriendUtil';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { lineOf, SHOUTS } from './investWords';

/** Who holds a point, with whom, and until when. */
export class InvestPlayerDetails extends InvestPlayerDetailsUI {
  setData({ pointId, holder, outputEndTime }: net.ICmdInvestPoint, members: readonly net.ICmdInvestMember[]) {
    const { playerId, playerName, guildName, playerPersonality, vipLevel } = holder!;
    this.head.setData(playerPersonality ?? [], vipLevel!);
    this.lbName.text = playerName!;
    this.lbGuild.text = `${guildName} ${TimerUtils.timeFormat(outputEndTime!, 'hh:mm')}收工`;
    // The members' power added up: 1200 and 800 make 2000, and an empty list gives 0.
    this.lbPower.text = `势力 ${MathUtil.brief(members.reduce((sum, { power }) => sum + power!, 0))}`;
    // The line goes by a number made of player and point, 1007 for player 1000 at point 7, where
    // the fight view leaves it to chance.
    this.lbShout.text = lineOf(SHOUTS.defend, playerId! + pointId!);
    this.listMember.array = members;
    UIHelper.bindClick(this.head, () => FriendUtil.showPlayerDetailView(playerId!));
  }
}

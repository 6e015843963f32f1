import type { net } from '@gen/net';
import { InvestPlayerDetailsUI } from '@gen/ui/invest/InvestPlayerDetailsUI';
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
    this.lbGuild.text = guildName!;
    this.lbEnd.text = `${TimerUtils.timeFormat(outputEndTime!, 'hh:mm')}收工`;
    this.lbShout.text = lineOf(SHOUTS.defend, playerId! + pointId!);
    this.listMember.array = members;
    UIHelper.bindClick(this.head, () => FriendUtil.showPlayerDetailView(playerId!));
  }
}

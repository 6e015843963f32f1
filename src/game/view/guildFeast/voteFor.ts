import { net } from '@gen/net';
import { Language } from '@/data/Language';
import { UIHelper } from '@/game/view/common/UIHelper';
import { StringUtil } from '@/qj/util/StringUtil';
import { GuildFeastProxy } from './GuildFeastProxy';
import { phaseText } from './phaseText';

const { Guild_Feast_Apply, Guild_Feast_Vote } = net.CmdGuildFeastStatus;

export const hasVoted = ({ baseInfo }: net.CmdGuildFeastVoteInfo) =>
  !!GuildFeastProxy.re.getPlayerInfo()?.votePlayerIds.includes(baseInfo!.playerId);

/** Why the player can't vote for somebody; nothing when he can. */
export function obstacle(info: net.CmdGuildFeastVoteInfo) {
  const status = GuildFeastProxy.re.getGuildFeastVO()?.status;
  if (status === Guild_Feast_Apply) return phaseText('feastVote', '投票');
  if (status !== Guild_Feast_Vote) return Language.m63;
  if (hasVoted(info)) return Language.m39;
  return GuildFeastProxy.re.votesLeft > 0 ? '' : Language.m38;
}

/** Votes for a candidate, once the player has said that he means him. */
export function voteFor(info: net.CmdGuildFeastVoteInfo) {
  const text = obstacle(info);
  if (text) return UIHelper.showTips(text);
  const { playerId, nickname } = info.baseInfo!;
  UIHelper.showConfirmView(StringUtil.format(Language.m45, nickname), () =>
    GuildFeastProxy.re.sendGuildFeastVoteReq(playerId),
  );
}

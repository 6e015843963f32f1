/*
 * Shows a candidate's head, name and one figure, with the hot card if the player has voted for
 * him.
 */
import { net } from '@gen/net';
import { GuildFeastVoteSimpleItemUI } from '@gen/ui/guildFeast/GuildFeastVoteSimpleItemUI';
import { Language } from '@/data/Language';
import { GuildFeastProxy } from '../GuildFeastProxy';
import { hasVoted } from '../voteFor';

/** A candidate in short. */
export class GuildFeastVoteSimpleItem extends GuildFeastVoteSimpleItemUI {
  setData(info: net.CmdGuildFeastVoteInfo) {
    const { playerPersonality, nickname, level } = info.baseInfo!;
    this.imgCard.skin = hasVoted(info) ? 'card-hot' : 'card';
    this.viewHead.setData(playerPersonality);
    this.lbName.text = nickname;
    // Nobody can have votes while candidates still apply, so the level stands in their place.
    const isApplying = GuildFeastProxy.re.getGuildFeastVO()?.status === net.CmdGuildFeastStatus.Guild_Feast_Apply;
    this.lbVotes.text = isApplying ? `Lv.${level}` : Language.m44 + info.votes;
  }
}

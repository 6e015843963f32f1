/*
 * Shows a candidate with his votes and a button to vote for him.
 */
import type { net } from '@gen/net';
import { GuildFeastVoteDetailedItemUI } from '@gen/ui/guildFeast/GuildFeastVoteDetailedItemUI';
import { Language } from '@/data/Language';
import { friendOf } from '@/game/view/friend/FriendVO';
import { hasVoted, obstacle, voteFor } from '../voteFor';

/** A candidate, who he is, and how many want him. */
export class GuildFeastVoteDetailedItem extends GuildFeastVoteDetailedItemUI {
  setData(info: net.CmdGuildFeastVoteInfo) {
    const isMine = hasVoted(info);
    this.imgCard.skin = isMine ? 'card-hot' : 'card';
    this.viewBase.setData(friendOf(info.baseInfo!));
    this.lbVotes.text = Language.m44 + info.votes;
    // Grey does not disable the button: a click still reaches voteFor, so the obstacle has to be
    // dealt with there.
    this.btnVote.skin = obstacle(info) ? 'btn-grey' : 'btn-green';
    this.btnVote.label = isMine ? Language.m36 : Language.m37;
    this.btnVote.onClick(() => voteFor(info));
  }
}

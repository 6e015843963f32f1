/*
 * Fills one row of the ranking with place, player and score, and marks the player's own row with
 * the hot card. The place is not in the data, so the caller passes it.
 */
import type { net } from '@gen/net';
import { GuildFeastRankItemUI } from '@gen/ui/guildFeast/GuildFeastRankItemUI';
import { GlobalData } from '@/data/GlobalData';
import { friendOf } from '@/game/view/friend/FriendVO';

/** Somebody's place on the feast's list. */
export class GuildFeastRankItem extends GuildFeastRankItemUI {
  setData({ baseInfo, score }: net.CmdGuildFeastRankInfo, place = 0) {
    this.imgCard.skin = baseInfo!.playerId === GlobalData.player.playerId ? 'card-hot' : 'card';
    this.lbRank.text = `${place}`;
    this.viewBase.setData(friendOf(baseInfo!));
    this.lbScore.text = `${score}`;
  }
}

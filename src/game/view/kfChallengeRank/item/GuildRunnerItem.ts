/*
 * Draws one row of a ranking, for a guild or for a member with what he has added. Both ways share
 * `show` for card, rank, name and score, and then each sets badge, head, tag and note, also those
 * it doesn't use, so that an item can change from one kind to the other.
 */
import type { net } from '@gen/net';
import { GuildRunnerItemUI } from '@gen/ui/kfChallengeRank/item/GuildRunnerItemUI';
import { GlobalData } from '@/data/GlobalData';
import { MathUtil } from '@/data/MathUtil';
import { serverName } from '@/game/view/common/serverName';
import { badgeSkin } from '@/game/view/guild/GuildMainShowVO';

/** A guild in a race, or what one of its people has added. */
export class GuildRunnerItem extends GuildRunnerItemUI {
  showGuild({ rank, score, name, badgeRefId, serverId, id }: net.CmdRaceRunner) {
    this.show(rank, name, MathUtil.brief(score), id === GlobalData.player.guildId);
    this.viewHead.visible = this.imgTag.visible = false;
    this.imgBadge.visible = true;
    this.imgBadge.skin = badgeSkin(badgeRefId);
    this.lbTag.text = '';
    this.lbNote.text = serverName(serverId);
  }

  showMember({ rank, score, name, id, playerPersonality }: net.CmdRaceRunner, isPresident: boolean) {
    // A runner's `id` is a player's here but a guild's in showGuild, hence the different
    // comparison.
    const isMe = id === GlobalData.player.playerId;
    this.show(rank, name, `添 ${MathUtil.brief(score)}`, isMe);
    this.imgBadge.visible = false;
    this.viewHead.visible = this.imgTag.visible = true;
    this.viewHead.setData(playerPersonality);
    this.imgTag.skin = isMe ? 'tag-gold' : 'tag-green';
    // The office goes before the player himself: a president who is the player reads 会长, but still
    // has the gold tag.
    this.lbTag.text = isPresident ? '会长' : isMe ? '我' : '会员';
    this.lbNote.text = '';
  }

  private show(rank: number, name: string, score: string, isMine: boolean) {
    this.imgCard.skin = isMine ? 'card-hot' : 'card';
    this.lbRank.text = String(rank);
    this.lbName.text = name;
    this.lbScore.text = score;
  }
}

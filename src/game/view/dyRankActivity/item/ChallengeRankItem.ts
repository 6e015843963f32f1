/*
 * Draws one row of a ranking, for a player or a guild, from a rank record and the title under
 * which the score is written. What both kinds share is set in `setData`; a private method for each
 * kind fills in the identity line and the picture, and the flag that chooses the method also
 * decides whether head or badge is seen.
 */
import { ChallengeRankItemUI } from '@gen/ui/activity/item/ChallengeRankItemUI';
import { GlobalData } from '@/data/GlobalData';
import { Language } from '@/data/Language';
import { PlayerIdentityRefMgr } from '@/data/ref/PlayerIdentityRefMgr';
import { UIHelper } from '@/game/view/common/UIHelper';
import { FriendUtil } from '@/game/view/friend/FriendUtil';
import { badgeSkin } from '@/game/view/guild/GuildMainShowVO';
import type { RankDataVO } from '@/game/view/rank/RankDataVO';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import { BeTransVO } from '@/qj/behaviour/BeTransVO';
import { raceScore } from '../raceScore';

const MEDALS = 3;

/** Somebody in a race of this city, or a guild. */
export class ChallengeRankItem extends ChallengeRankItemUI {
  setData(row: RankDataVO, title: string, isGuild = false) {
    const rank = row.getRank();
    // Rank 2 shows its medal and no number, rank 7 shows "7" in size 36, and rank 0 shows a fixed
    // text in size 24.
    const hasMedal = rank > 0 && rank <= MEDALS;
    this.imgCard.skin = row.getPlayerId() === GlobalData.player.playerId ? 'card-hot' : 'card';
    this.imgMedal.visible = hasMedal;
    if (hasMedal) this.imgMedal.skin = `ui/guild/sh_1_${rank}.png`;
    this.lblRank.text = hasMedal ? '' : rank > 0 ? String(rank) : Language.p174;
    this.lblRank.fontSize = rank > 0 ? 36 : 24;
    this.viewHead.visible = !isGuild;
    this.imgBadge.visible = isGuild;
    if (isGuild) this.drawGuild(row);
    else this.drawPlayer(row);
    this.lblName.text = row.getNickname();
    this.lblScore.text = raceScore(row.getType(), title, row.getValue());
  }

  private drawGuild({ data: { presidentName, badgeRefId } }: RankDataVO) {
    this.lblIdentity.text = `${Language.p52}:${presidentName}`;
    this.imgBadge.skin = badgeSkin(badgeRefId);
  }

  private drawPlayer(row: RankDataVO) {
    // An identity id without an entry leaves the line empty instead of failing.
    this.lblIdentity.text = PlayerIdentityRefMgr.it.getPlayerIdentityRefById(row.getIdentityRefId())?.name ?? '';
    this.viewHead.setData(row.data.playerPersonality, row.getVipLevel());
    UIHelper.bindClick(this.viewHead, ({ target }) => {
      BeMgr.it.bindView('OtherPlayerDescDialog', BeTransVO.create(target));
      FriendUtil.showPlayerDetail(row.getPlayerId(), row.getServerId());
    });
  }
}

/*
 * Draws a race as a row of the list: scene and button come from the race, while head or guild
 * badge, name and score come from the first entry of the ranking that `RankProxy` holds for its
 * type. While that ranking is empty there is no leader, and the head box is hidden.
 */
import { DyRankActivityItemUI } from '@gen/ui/dynamicActivity/dyRankActivity/item/DyRankActivityItemUI';
import { PathUtil } from '@/data/PathUtil';
import { badgeSkin } from '@/game/view/guild/GuildMainShowVO';
import { RankProxy } from '@/game/view/rank/RankProxy';
import type { DyRankActivityNewVO } from '../DyRankActivityNewVO';
import { drawRace } from '../drawRace';
import { raceScore } from '../raceScore';

/** A race of the list, with who leads it. */
export class DyRankActivityItem extends DyRankActivityItemUI {
  setData(race: DyRankActivityNewVO) {
    this.imgBG.skin = PathUtil.getChallengeRankBgUrl(`${race.activityRef.resources}-row`);
    const [leader] = RankProxy.re.getRanks(race.rankType);
    this.boxHead.visible = !!leader;
    this.imgGuild.visible = !!leader && race.isOfGuilds;
    this.imgHead.visible = !race.isOfGuilds;
    if (leader) {
      // A guild without a badge id, or with one that has no skin, keeps the picture already there.
      const { badgeRefId } = leader.data;
      if (!race.isOfGuilds) PathUtil.getHeadImgUrl(leader.getAvatarRefId(), this.imgHead);
      else if (badgeRefId) this.imgBadge.skin = badgeSkin(badgeRefId) || this.imgBadge.skin;
      this.lblName.text = leader.getNickname();
      this.lblScore.text = raceScore(race.rankType, race.activityRef.title, leader.getValue());
    }
    drawRace(this, race, { skin: 'btn-blue', label: '前往' });
  }
}

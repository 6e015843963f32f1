import { DyRankActivityItemUI } from '@gen/ui/dynamicActivity/dyRankActivity/item/DyRankActivityItemUI';
import { PathUtil } from '@/data/PathUtil';
import { GuildBadgeRefMgr } from '@/data/ref/GuildBadgeRefMgr';
import type { RankDataVO } from '@/game/view/rank/RankDataVO';
import { RankProxy } from '@/game/view/rank/RankProxy';
import { bbLog } from '@/qj/util/LogMgr';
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
      if (race.isOfGuilds) this.drawBadge(leader);
      else PathUtil.getHeadImgUrl(leader.getAvatarRefId(), this.imgHead);
      this.lblName.text = leader.getNickname();
      this.lblScore.text = raceScore(race.rankType, race.activityRef.title, leader.getValue());
    }
    drawRace(this, race, { skin: 'btn-blue', label: '前往' });
  }

  private drawBadge({ data: { badgeRefId } }: RankDataVO) {
    if (!badgeRefId) return;
    const badge = GuildBadgeRefMgr.it.getGuildBadgeRefById(badgeRefId);
    if (badge) this.imgBadge.skin = PathUtil.getGuildBadge(badge.resources);
    else bbLog.error(`GuildBadgeRef找不到配置3：badgeRefId=${badgeRefId}`);
  }
}

import { DyRankActivityItemUI } from '@gen/ui/dynamicActivity/dyRankActivity/item/DyRankActivityItemUI';
import { MathUtil } from '@/data/MathUtil';
import { PathUtil } from '@/data/PathUtil';
import { RankProxy } from '@/game/view/rank/RankProxy';
import type { DyRankActivityNewVO } from '../DyRankActivityNewVO';
import { drawRace } from '../drawRace';

/** A race of the list, with who leads it. */
export class DyRankActivityItem extends DyRankActivityItemUI {
  setData(race: DyRankActivityNewVO) {
    this.imgBG.skin = PathUtil.getChallengeRankBgUrl(`${race.activityRef.resources}-row`);
    const [leader] = RankProxy.re.getRanks(race.rankType);
    this.boxHead.visible = !!leader;
    if (leader) {
      PathUtil.getHeadImgUrl(leader.getAvatarRefId(), this.imgHead);
      this.lblName.text = `榜首 ${leader.getNickname()}`;
      this.lblScore.text = MathUtil.brief(leader.getValue());
    }
    drawRace(this, race, { skin: 'btn-blue', label: '前往' });
  }
}

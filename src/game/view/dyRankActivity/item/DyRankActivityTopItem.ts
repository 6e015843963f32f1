import { DyRankActivityTopItemUI } from '@gen/ui/dynamicActivity/dyRankActivity/item/DyRankActivityTopItemUI';
import { PathUtil } from '@/data/PathUtil';
import { RankProxy } from '@/game/view/rank/RankProxy';
import type { DyRankActivityNewVO } from '../DyRankActivityNewVO';
import { drawRace } from '../drawRace';

/** The first race of the list, with its three leaders. */
export class DyRankActivityTopItem extends DyRankActivityTopItemUI {
  setData(race: DyRankActivityNewVO) {
    this.imgBG.skin = PathUtil.getChallengeRankBgUrl(race.activityRef.resources);
    const leaders = RankProxy.re.getRanks(race.rankType);
    for (const [i, place] of [this.first, this.second, this.third].entries()) place.setData(i + 1, leaders[i]);
    drawRace(this, race, { skin: 'btn-yellow', label: '去冲榜' });
    this.imgCard.skin = 'card-hot';
  }
}

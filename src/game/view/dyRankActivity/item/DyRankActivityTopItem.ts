/*
 * Draws the large item at the head of the list, with a scene and a podium of three. Races of this
 * city and races between towns keep their standings in different proxies and shapes, so each kind
 * has its own entry method that reduces the leaders to id, name, score and avatar; `show` then
 * draws both alike.
 */
import { DyRankActivityTopItemUI } from '@gen/ui/dynamicActivity/dyRankActivity/item/DyRankActivityTopItemUI';
import { PathUtil } from '@/data/PathUtil';
import type { DynamicActivityVO } from '@/game/view/dynamicActivity/DynamicActivityVO';
import { drawTownRace } from '@/game/view/kfChallengeRank/drawTownRace';
import { headOf } from '@/game/view/race/headOf';
import { RaceProxy } from '@/game/view/race/RaceProxy';
import { RaceVO } from '@/game/view/race/RaceVO';
import { RankProxy } from '@/game/view/rank/RankProxy';
import type { DyRankActivityNewVO } from '../DyRankActivityNewVO';
import { drawRace } from '../drawRace';
import type { PodiumPlace } from './PodiumPlace';

/** The first race of the list, with its three leaders. */
export class DyRankActivityTopItem extends DyRankActivityTopItemUI {
  setData(race: DyRankActivityNewVO) {
    const leaders = RankProxy.re.getRanks(race.rankType).slice(0, 3);
    this.show(
      race.activityRef.resources,
      leaders.map(row => ({
        id: row.getPlayerId(),
        name: row.getNickname(),
        score: row.getValue(),
        avatar: row.getAvatarRefId(),
      })),
    );
    drawRace(this, race, { skin: 'btn-yellow', label: race.activityRef.action });
    this.imgCard.skin = 'card-hot';
  }

  /** One between towns; of a guild stands there who has added most. */
  setTownRace(info: DynamicActivityVO) {
    const race = new RaceVO(info);
    // Until standings have arrived both lists are empty, and the podium is drawn vacant.
    const { people = [], teams = [] } = RaceProxy.re.getStandings(info.activityId) ?? {};
    const leaders = (race.isOfGuilds ? teams : people).slice(0, 3);
    this.show(
      race.ref.resources,
      leaders.map(({ id, name, score, playerPersonality }) => ({ id, name, score, avatar: headOf(playerPersonality) })),
    );
    drawTownRace(this, info, 'btn-yellow');
    this.imgCard.skin = 'card-hot';
  }

  private show(scene: string, leaders: Parameters<PodiumPlace['setData']>[1][]) {
    this.imgBG.skin = PathUtil.getChallengeRankBgUrl(scene);
    // A race with two leaders gives the third place undefined, which `PodiumPlace` shows as
    // vacant. Places count from 1, the array from 0.
    for (const [i, place] of [this.first, this.second, this.third].entries()) place.setData(i + 1, leaders[i]);
  }
}

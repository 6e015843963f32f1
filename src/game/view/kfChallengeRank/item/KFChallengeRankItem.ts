/*
 * Draws one race of the list: the background, the box with whoever leads it, and the rest of the
 * card through drawTownRace. Without a leader the box is hidden and its old contents stay
 * untouched.
 */
import { KFChallengeRankItemUI } from '@gen/ui/kfChallengeRank/item/KFChallengeRankItemUI';
import { MathUtil } from '@/data/MathUtil';
import { PathUtil } from '@/data/PathUtil';
import type { DynamicActivityVO } from '@/game/view/dynamicActivity/DynamicActivityVO';
import { headOf } from '@/game/view/race/headOf';
import { RaceProxy } from '@/game/view/race/RaceProxy';
import { RaceVO } from '@/game/view/race/RaceVO';
import { drawTownRace } from '../drawTownRace';
import { KFChallengeGuildRankProxy } from '../KFChallengeGuildRankProxy';
import { KFChallengeRankProxy } from '../KFChallengeRankProxy';
import { topOf } from '../KfRankInfoVO';

/** A race between towns in the list, with who leads it. */
export class KFChallengeRankItem extends KFChallengeRankItemUI {
  static readonly NAME = 'KFChallengeRankItem';

  setData(info: DynamicActivityVO) {
    const race = new RaceVO(info);
    const { ref } = race;
    this.imgBG.skin = PathUtil.getChallengeRankBgUrl(`${ref.resources}-row`);
    const top = leaderOf(race);
    this.boxHead.visible = !!top;
    if (top) {
      this.lblName.text = top.playerName;
      PathUtil.getHeadImgUrl(headOf(top.playerPersonality), this.imgHead);
      this.lblScore.text = `${race.leaderCaption}:${MathUtil.brief(top.playerScore)}`;
    }
    // The item itself is passed as the nodes, so its UI has to have those that RaceNodes asks for.
    drawTownRace(this, info);
  }
}

/**
 * Guild races are asked for by activity id, the others first by their type. If that finds no race
 * or no runners, the standings are read by activity id, and an empty list there gives undefined.
 */
function leaderOf({ info: { activityId }, isOfGuilds, ref }: RaceVO) {
  if (isOfGuilds) return KFChallengeGuildRankProxy.re.getRankTop(activityId);
  // Races by what is spent are no kind of those between towns.
  return KFChallengeRankProxy.re.getRankTop(ref.type) ?? topOf(RaceProxy.re.getStandings(activityId)?.people ?? []);
}

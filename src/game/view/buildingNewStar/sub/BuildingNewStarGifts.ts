/*
 * Lays a gift over the score bar for each row of the reward table and marks its state: grey before
 * it is reached, a red point while it can be taken, a done mark afterwards. setData rebuilds them
 * all from the proxy.
 */
import { BuildingStarScoreRewardRefMgr } from '@/data/ref/BuildingStarScoreRewardRefMgr';
import { Box, Image } from '@/qj/engine';
import { BuildingStarNewProxy } from '../BuildingStarNewProxy';

const SIZE = 52;
const DOT = { skin: 'red-point', x: SIZE - 18, y: -6, width: 26, height: 26 };

/**
 * Takes the last row for the highest, so the rows must be sorted by score and not be empty.
 */
export const topScore = () => BuildingStarScoreRewardRefMgr.it.getRefs().at(-1)!.score;

/** The gifts over the bar of the total score, each where it is reached. */
export class BuildingNewStarGifts extends Box {
  setData() {
    const { re } = BuildingStarNewProxy;
    const taken = re.getBuildingNewStarMainVO()!.scoreRewards;
    this.removeChildren();
    for (const { refId, score } of BuildingStarScoreRewardRefMgr.it.getRefs()) {
      const isTaken = taken.includes(refId);
      const isReached = score <= re.totalScore;
      // Centres the gift on its score but keeps it inside the bar: on a width of 500, half the top
      // score gives 224, and the top score 448 instead of 474.
      const x = Math.min((score / topScore()) * this.width - SIZE / 2, this.width - SIZE);
      const skin = isTaken ? 'mark-done' : 'icon/wrapped-gift';
      const gift = this.addChild(Object.assign(new Image(), { skin, x, width: SIZE, height: SIZE, gray: !isReached }));
      if (isReached && !isTaken) gift.addChild(Object.assign(new Image(), DOT));
    }
  }
}

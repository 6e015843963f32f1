import { type Place, stageIdOf } from './mainlineRoad';
import { refMgr } from './RefMgr';

type Occasion =
  | 'step'
  | 'treasure'
  | 'answer1'
  | 'answer2'
  | 'dispatchWon'
  | 'dispatchLost'
  | 'clothing'
  | 'battle'
  | 'stage'
  | 'chapter';

/** What the mainline gives on the way. The rewards of an occasion come in turn. */
export const MainlineRewardRefMgr = refMgr('MainlineRewardRef', ({ rows }) => ({
  getReward(occasion: Occasion, place: Place) {
    const rewards = rows.filter(row => row.occasion === occasion);
    return rewards[(stageIdOf(place) + place.step) % rewards.length]!.reward;
  },
}));

import { Language } from '@/data/Language';
import { FightProxy } from '@/game/view/fight/FightProxy';
import { ResultType } from '@/game/view/fight/ResultType';
import { MainlineProxy } from './MainlineProxy';
import { wordsOf } from './mainlineRules';
import { showStageReward, tellScenes } from './tellScenes';

/** The battle at the end of a stage, and what follows when it is won. Answers whether it was. */
export async function fightRival() {
  const { after } = wordsOf(MainlineProxy.re.place);
  const { result, reward } = await MainlineProxy.re.sendBattle();
  const outcome = await FightProxy.re.play(result, { reward, headline: after || Language.p238 });
  if (outcome !== ResultType.win) return false;
  await tellScenes();
  await showStageReward();
  return true;
}

import { Language } from '@/data/Language';
import { FightProxy } from '@/game/view/fight/FightProxy';
import { ResultType } from '@/game/view/fight/ResultType';
import { Growth, nextGrowth } from '@/game/view/talent/growStronger';
import { substitute } from '@/game/view/talent/lineUpCtrl';
import { MainlineProxy } from './MainlineProxy';
import { wordsOf } from './mainlineRules';
import { showStageReward, tellScenes } from './tellScenes';

const ADVICE = {
  [Growth.levels]: '给伙伴升几级，再来会会他',
  [Growth.shops]: '伙伴练到头了，先扩建店铺，把自己的等级升上去',
  [Growth.skills]: '等级先练到这儿。让伙伴进修、研读，一样长本事',
};

/** What would help next time. */
function advice() {
  const better = substitute();
  if (better) return `${better.ref.name}能帮上忙，却在歇着。换人再来`;
  return ADVICE[nextGrowth()];
}

/** The battle at the end of a stage, and what follows when it is won. Answers whether it was. */
export async function fightRival() {
  const { re } = MainlineProxy;
  const { after } = wordsOf(re.place);
  const { result, reward } = await re.sendBattle();
  try {
    const outcome = await FightProxy.re.play(result, { reward, headline: after || Language.p238, comfort: advice() });
    if (outcome !== ResultType.win) return false;
    await tellScenes().finally(showStageReward);
    return true;
  } finally {
    re.stageReward = undefined;
  }
}

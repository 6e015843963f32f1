import { GlobalData } from '@/data/GlobalData';
import { Language } from '@/data/Language';
import { FightProxy } from '@/game/view/fight/FightProxy';
import { ResultType } from '@/game/view/fight/ResultType';
import { substitute } from '@/game/view/talent/lineUpCtrl';
import { TalentProxy } from '@/game/view/talent/TalentProxy';
import { topLevelOf } from '@/game/view/talent/talentGrowth';
import { MainlineProxy } from './MainlineProxy';
import { wordsOf } from './mainlineRules';
import { showStageReward, tellScenes } from './tellScenes';

/** What would help next time: partners grow with the player, and he with his shops. */
function advice() {
  const better = substitute();
  if (better) return `${better.ref.name}能帮上忙，却在歇着。换人再来`;
  const topLevel = topLevelOf(GlobalData.player.level);
  const canGrow = TalentProxy.re.getTypeTalentInfoVOs1(true).some(({ level }) => level < topLevel);
  return canGrow ? '给伙伴升几级，再来会会他' : '伙伴练到头了，先扩建店铺，把自己的等级升上去';
}

/** The battle at the end of a stage, and what follows when it is won. Answers whether it was. */
export async function fightRival() {
  const { after } = wordsOf(MainlineProxy.re.place);
  const { result, reward } = await MainlineProxy.re.sendBattle();
  const outcome = await FightProxy.re.play(result, { reward, headline: after || Language.p238, comfort: advice() });
  if (outcome !== ResultType.win) return false;
  await tellScenes();
  await showStageReward();
  return true;
}

import { showReward } from '@/game/view/item/showReward';
import { PlotUtil } from '@/game/view/plot/PlotUtil';
import { MainlineProxy } from './MainlineProxy';

const chapterOf = (groupId: number) => Math.floor(groupId / 100);

/** Tells what belongs to this place, up to the end of its chapter. False when the player has put it off. */
export async function tellScenes() {
  const { re } = MainlineProxy;
  const chapter = chapterOf(re.dialogGroupRefId);
  while (re.dialogGroupRefId && chapterOf(re.dialogGroupRefId) === chapter) {
    const groupId = re.dialogGroupRefId;
    if (!(await PlotUtil.play(groupId))) return false;
    await re.sendDialogCompleted(groupId);
  }
  return true;
}

/** What the last stage has brought, once. */
export async function showStageReward() {
  const { re } = MainlineProxy;
  const { reward = [] } = re.stageReward ?? {};
  re.stageReward = undefined;
  await showReward(reward);
}

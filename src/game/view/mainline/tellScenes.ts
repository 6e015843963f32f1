import type { Received } from '@/game/view/item/ItemUtils';
import { celebrate, showReward } from '@/game/view/item/showReward';
import { PlotUtil } from '@/game/view/plot/PlotUtil';
import { ViewMgr } from '@/qj/window/ViewMgr';
import { MainlineProxy } from './MainlineProxy';

const chapterOf = (groupId: number) => Math.floor(groupId / 100);

/** Tells what belongs to this place, up to the end of its chapter. False when the player has put it off. */
export async function tellScenes() {
  const { re } = MainlineProxy;
  const chapter = chapterOf(re.dialogGroupRefId);
  while (re.dialogGroupRefId && chapterOf(re.dialogGroupRefId) === chapter) {
    const groupId = re.dialogGroupRefId;
    if (!(await PlotUtil.play(groupId))) return false;
    // Whoever taps on before it is known where that leads would hear it again.
    await ViewMgr.it.views.at(-1)!.asking(() => re.sendDialogCompleted(groupId));
  }
  return true;
}

/** Whoever left during the last battle of a chapter has won it, and has yet to hear how the chapter ends. */
export const isEndWaiting = () => {
  const { dialogGroupRefId, chapterId } = MainlineProxy.re;
  return !!dialogGroupRefId && chapterOf(dialogGroupRefId) < chapterId;
};

/** What a stage has brought. Small change would fly across the name of the chapter that begins. */
export const showBrought = (reward: readonly Received[], chapterId: number) =>
  (MainlineProxy.re.chapterId > chapterId ? celebrate : showReward)(reward);

/** What the last stage has brought. */
export async function showStageReward() {
  const { stageReward } = MainlineProxy.re;
  if (stageReward) await showBrought(stageReward.reward, stageReward.chapterRefId);
}

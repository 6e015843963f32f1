import { MainlineChapterRefMgr } from '@/data/ref/MainlineChapterRefMgr';
import { levelOf } from '@/data/ref/mainlineRoad';
import { StageRefMgr } from '@/data/ref/StageRefMgr';

/** After the story the city is full of old acquaintances. */
export function chapterTitle(chapterId: number) {
  const name = MainlineChapterRefMgr.it.getChapterRefById(chapterId)?.name ?? '老友重逢';
  return `第${chapterId}章 ${name}`;
}

const LATER_STAGES = ['街口相遇', '并肩走走', '歇脚喝茶', '又见熟人', '再比一场'];

export const stageName = (stageId: number) =>
  StageRefMgr.it.getStageRefById(stageId)?.name ?? LATER_STAGES[levelOf(stageId) - 1]!;

/*
 * Gives chapters and stages their display names. The reference tables come first; the helpers of
 * laterChapters step in when a table has no entry or no name.
 */
import { MainlineChapterRefMgr } from '@/data/ref/MainlineChapterRefMgr';
import { StageRefMgr } from '@/data/ref/StageRefMgr';
import { laterStage, laterTitle } from './laterChapters';

export function chapterTitle(chapterId: number) {
  const name = MainlineChapterRefMgr.it.getChapterRefById(chapterId)?.name ?? laterTitle(chapterId);
  return `第${chapterId}章 ${name}`;
}

export const stageName = (stageId: number) => StageRefMgr.it.getStageRefById(stageId)?.name ?? laterStage(stageId);

/*
 * Finds out whether a chapter's epilogue can be played and is still new, and plays it. The ids of
 * those seen are kept as a JSON list in the player's append info, which `playEpilogue` extends.
 */
import { CommonName, eBackgroundMusic } from '@/data/constants';
import { PlayerAppendInfoProxy } from '@/data/PlayerAppendInfoProxy';
import { SoulmateChapterRefMgr } from '@/data/ref/SoulmateStageRefMgr';
import { PlotUtil } from '@/game/view/plot/PlotUtil';
import { SoulmateProxy } from '@/game/view/soulmate/SoulmateProxy';

const epilogueOf = (chapterRefId: number) => SoulmateChapterRefMgr.it.getChapterRefById(chapterRefId)!.epilogue;
const seenEpilogues = () => PlayerAppendInfoProxy.re.getJson<number[]>(CommonName.SoulmateEpilogue, []);

/** A chapter that has been passed still has something to tell. */
export const hasEpilogue = (chapterRefId: number) => !!SoulmateProxy.re.dates.getChapter(chapterRefId)?.pass;

export const isEpilogueNew = (chapterRefId: number) =>
  hasEpilogue(chapterRefId) && !seenEpilogues().includes(epilogueOf(chapterRefId));

export function playEpilogue(chapterRefId: number) {
  // Taken once at the start, so the plot's flag and the callback go by the same answer.
  const isNew = isEpilogueNew(chapterRefId);
  PlotUtil.openPlotDialogView1(epilogueOf(chapterRefId), eBackgroundMusic.Soulmate, !isNew, () => {
    if (!isNew) return;
    // The list is read again here, so an id added in the meantime is kept.
    const seen = JSON.stringify([...seenEpilogues(), epilogueOf(chapterRefId)]);
    PlayerAppendInfoProxy.re.sendPlayerAppendInfoSave(CommonName.SoulmateEpilogue, seen);
  });
}

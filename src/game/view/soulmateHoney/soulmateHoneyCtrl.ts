/*
 * Decides which red-point badges show in the honey club and under which path each one hangs.
 * RPHoneyPath builds those paths from the club down through a chapter to a stage, and HoneyFn
 * walks the soulmates, their chapters and their stages and switches each path on or off. The
 * controller at the end ties that check to the open id of the club and to a list of commands. The
 * check and whatever shows a badge have to build their paths the same way, or they won't meet.
 */
import { CmdCode } from '@gen/net';
import type { SoulmateChapterRef, SoulmateStageRef } from '@gen/refs';
import { CommonName, eOpenRefId, RPPath } from '@/data/constants';
import { PlayerAppendInfoProxy } from '@/data/PlayerAppendInfoProxy';
import { SoulmateChapterRefMgr, SoulmateStageRefMgr } from '@/data/ref/SoulmateStageRefMgr';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { SoulmateProxy } from '@/game/view/soulmate/SoulmateProxy';
import { RPBaseCtrl } from '@/qj/redpoint/RPBaseCtrl';
import { RPBaseFn } from '@/qj/redpoint/RPBaseFn';
import { RPPathMgr } from '@/qj/redpoint/RPPathMgr';
import { isEpilogueNew } from './epilogues';
import { DATE_COST, ENERGY } from './honeyRules';

const { p2, p3 } = RPPathMgr;
const club = (soulmateRefId: number) =>
  p3(RPPathMgr.prePath(eOpenRefId.mihui), RPPath.SOULMATE_PLAYER_MH, soulmateRefId);
const chapter = ({ soulmateRefId, refId }: SoulmateChapterRef) =>
  p3(club(soulmateRefId), RPPath.SOULMATE_CHAPTER, refId);

export const RPHoneyPath = {
  club,
  chapter,
  // A stage knows just the refId of its chapter, so the chapter is looked up to learn whose club
  // the path runs through.
  stage: ({ refId, chapterRefId }: SoulmateStageRef) =>
    p3(chapter(SoulmateChapterRefMgr.it.getChapterRefById(chapterRefId)!), RPPath.SOULMATE_CHECKPOINT, refId),
  /** He waits for a date, until the player has looked in on that day. */
  today: (soulmateRefId: number) => p2(club(soulmateRefId), RPPath.SOULMATE_MAIN_MH),
};

class HoneyFn extends RPBaseFn {
  protected onCheck() {
    const isOpen = this.isUse();
    const { re } = SoulmateProxy;
    // None of this depends on the soulmate, so it is worked out once, before the loop.
    const isTime =
      isOpen &&
      ItemUtils.getResItemNum(ENERGY) >= DATE_COST &&
      PlayerAppendInfoProxy.re.getIsDayFirst(CommonName.SoulmateMH);
    for (const { ref, info } of re.getSoulmateInfos()) {
      // The toggle is called when the condition is false too, so that a badge lit by an earlier
      // check can go out again.
      this.toggle(isTime && !!info, RPHoneyPath.today(ref.refId));
      for (const chapter of SoulmateChapterRefMgr.it.getChaptersOf(ref.refId)) this.checkChapter(isOpen, chapter);
    }
    return isOpen;
  }

  private checkChapter(isOpen: boolean, chapter: SoulmateChapterRef) {
    const { re } = SoulmateProxy;
    // A chapter lights up for either of two reasons: a reward that can be taken, or a new
    // epilogue. Its stages are judged apart, each on its own path.
    const isDue = re.dates.canTakeChapterReward(chapter.refId) || isEpilogueNew(chapter.refId);
    this.toggle(isOpen && isDue, RPHoneyPath.chapter(chapter));
    for (const stage of SoulmateStageRefMgr.it.getStagesOf(chapter.refId))
      this.toggle(isOpen && re.dates.canTakeStageReward(stage.refId), RPHoneyPath.stage(stage));
  }
}

/** Badges of the honey club: who waits for a date, and what its flowers have earned. */
class SoulmateHoneyCtrl extends RPBaseCtrl {
  protected readonly fn = new HoneyFn(this, eOpenRefId.mihui);
  protected readonly causes = [
    CmdCode.ItemBc,
    CmdCode.PlayerAppendInfoSave,
    CmdCode.SoulmateList,
    CmdCode.SoulmateUnlockBc,
    CmdCode.SoulmateChapterList,
    CmdCode.SoulmateStageList,
    CmdCode.SoulmateStageBattle,
    CmdCode.SoulmateStageReward,
    CmdCode.SoulmateChapterReward,
  ];
}

export const soulmateHoneyCtrl = new SoulmateHoneyCtrl();

/*
 * Keeps the client's copy of the chapters and stages, filled from server replies and pushes and
 * read by the honey club's views. List requests bring in whole entries; battles and rewards then
 * change those entries in place once the server has agreed. A battle or a claim therefore needs
 * its chapter or stage to have been listed before. Entries are shared objects, so a reader sees
 * later changes without asking again.
 */
import { CmdCode, type net } from '@gen/net';
import { SoulmateChapterRefMgr, SoulmateStageRefMgr } from '@/data/ref/SoulmateStageRefMgr';
import { BaseProxy } from '@/qj/facade/BaseProxy';
import { NetClient } from '@/qj/net/NetClient';
import { STARS } from './honeyRules';

/** The honey club: the chapters of each soulmate, and their dates. */
export class SoulmateDates extends BaseProxy {
  private readonly chapters = new Map<number, net.CmdSoulmateChapterInfo>();
  private readonly stages = new Map<number, net.CmdSoulmateInfoStageInfo>();

  override onRegister() {
    NetClient.it.on(CmdCode.SoulmateChapterUnlockBc, this, push => {
      // Stored before it is passed on, so that whoever draws on the notification finds the chapter
      // open.
      this.chapters.set(push.chapter!.chapterRefId, push.chapter!);
      this.sendNotification(CmdCode.SoulmateChapterUnlockBc, push);
    });
  }

  /** Nothing while it is closed. */
  getChapter(chapterRefId: number) {
    return this.chapters.get(chapterRefId);
  }

  getStage(stageRefId: number) {
    return this.stages.get(stageRefId);
  }

  sendChapterList(soulmateRefId: number) {
    return NetClient.it.ask(CmdCode.SoulmateChapterList, { soulmateRefId }, reply => {
      // Only this soulmate's chapters are dropped first, so one that the reply leaves out counts
      // as closed again, and those of others stay.
      for (const { refId } of SoulmateChapterRefMgr.it.getChaptersOf(soulmateRefId)) this.chapters.delete(refId);
      for (const chapter of reply.chapter) this.chapters.set(chapter.chapterRefId, chapter);
      for (const stage of reply.stage) this.stages.set(stage.stageRefId, stage);
    });
  }

  sendStageList(soulmateRefId: number, chapterRefId: number) {
    return NetClient.it.ask(CmdCode.SoulmateStageList, { soulmateRefId, chapterRefId }, reply => {
      for (const stage of reply.stage) this.stages.set(stage.stageRefId, stage);
    });
  }

  sendStageBattle(stageRefId: number, clothingRefId: readonly number[], quickBattle = false) {
    const request = { stageRefId, clothingRefId: [...clothingRefId], quickBattle };
    return NetClient.it.askOnce(CmdCode.SoulmateStageBattle, request, reply => {
      // The stage must be in the map already. The server's reply carries the stars, while the
      // day's count is raised here.
      const stage = this.stages.get(stageRefId)!;
      Object.assign(stage, { passed: true, starCount: reply.starCount, dailyPassedCount: stage.dailyPassedCount + 1 });
      this.countStars(stageRefId);
    });
  }

  private countStars(stageRefId: number) {
    const { chapterRefId } = SoulmateStageRefMgr.it.getStageRefById(stageRefId)!;
    // Adds up the whole chapter afresh, so repeating a date does not count its stars twice: 3, 2
    // and 0 make 5. It needs every stage of the chapter in the map, also those not yet passed.
    const stages = SoulmateStageRefMgr.it.getStagesOf(chapterRefId).map(({ refId }) => this.stages.get(refId)!);
    Object.assign(this.chapters.get(chapterRefId)!, {
      starCount: stages.reduce((sum, { starCount }) => sum + starCount, 0),
      pass: stages.every(({ passed }) => passed),
    });
  }

  sendStageReward(stageRefId: number) {
    return NetClient.it.askOnce(CmdCode.SoulmateStageReward, { stageRefId }, () => {
      // Set only when the reply is there; from then on canTakeStageReward says no.
      this.stages.get(stageRefId)!.stageReward = true;
    });
  }

  sendChapterReward(soulmateRefId: number, chapterRefId: number) {
    return NetClient.it.askOnce(CmdCode.SoulmateChapterReward, { soulmateRefId, chapterRefId }, () => {
      this.chapters.get(chapterRefId)!.chapterReward = true;
    });
  }

  sendStageScoreRank(stageRefId: number, completeRank: boolean) {
    // Nothing is kept here: the ranking belongs to whoever asked.
    return NetClient.it.ask(CmdCode.SoulmateStageScoreRank, { stageRefId, completeRank });
  }

  canTakeStageReward(stageRefId: number) {
    const stage = this.getStage(stageRefId);
    return !!stage && stage.starCount >= STARS && !stage.stageReward;
  }

  canTakeChapterReward(chapterRefId: number) {
    const chapter = this.getChapter(chapterRefId);
    // The stars needed come from the chapter's own design data, unlike the fixed STARS of a stage.
    // A closed chapter has nothing to claim.
    const { star } = SoulmateChapterRefMgr.it.getChapterRefById(chapterRefId)!;
    return !!chapter && chapter.starCount >= star && !chapter.chapterReward;
  }
}

import { CmdCode, type net } from '@gen/net';
import { SoulmateChapterRefMgr, SoulmateStageRefMgr } from '@/data/ref/SoulmateStageRefMgr';
import { BaseProxy } from '@/qj/facade/BaseProxy';
import { NetClient } from '@/qj/net/NetClient';
import { STARS } from './honeyRules';

/** The honey club: the chapters of each soulmate, and the dates of those that were looked at. */
export class SoulmateDates extends BaseProxy {
  private readonly chapters = new Map<number, net.CmdSoulmateChapterInfo>();
  private readonly stages = new Map<number, net.CmdSoulmateInfoStageInfo>();

  override onRegister() {
    NetClient.it.on(CmdCode.SoulmateChapterUnlockBc, this, push => {
      this.chapters.set(push.chapter!.chapterRefId, push.chapter!);
      this.sendNotification(CmdCode.SoulmateChapterUnlockBc, push);
    });
  }

  override clear() {
    this.chapters.clear();
    this.stages.clear();
  }

  /** Everywhere one may go again. */
  override dealOClock() {
    for (const stage of this.stages.values()) stage.dailyPassedCount = 0;
  }

  /** Nothing while it is closed. */
  getChapter(chapterRefId: number) {
    return this.chapters.get(chapterRefId);
  }

  getStage(stageRefId: number) {
    return this.stages.get(stageRefId);
  }

  async sendChapterList(soulmateRefId: number) {
    const reply = await NetClient.it.send(CmdCode.SoulmateChapterList, { soulmateRefId });
    for (const { refId } of SoulmateChapterRefMgr.it.getChaptersOf(soulmateRefId)) this.chapters.delete(refId);
    for (const chapter of reply.chapter) this.chapters.set(chapter.chapterRefId, chapter);
    this.sendNotification(CmdCode.SoulmateChapterList, reply);
    return reply;
  }

  async sendStageList(soulmateRefId: number, chapterRefId: number) {
    const reply = await NetClient.it.send(CmdCode.SoulmateStageList, { soulmateRefId, chapterRefId });
    for (const stage of reply.stage) this.stages.set(stage.stageRefId, stage);
    this.sendNotification(CmdCode.SoulmateStageList, reply);
    return reply;
  }

  async sendStageBattle(stageRefId: number, clothingRefId: readonly number[], quickBattle = false) {
    const request = { stageRefId, clothingRefId: [...clothingRefId], quickBattle };
    const reply = await NetClient.it.sendOnce(CmdCode.SoulmateStageBattle, request);
    const stage = this.stages.get(stageRefId)!;
    Object.assign(stage, { passed: true, starCount: reply.starCount, dailyPassedCount: stage.dailyPassedCount + 1 });
    this.countStars(stageRefId);
    this.sendNotification(CmdCode.SoulmateStageBattle, reply);
    return reply;
  }

  private countStars(stageRefId: number) {
    const { chapterRefId } = SoulmateStageRefMgr.it.getStageRefById(stageRefId)!;
    const stages = SoulmateStageRefMgr.it.getStagesOf(chapterRefId).map(({ refId }) => this.stages.get(refId)!);
    Object.assign(this.chapters.get(chapterRefId)!, {
      starCount: stages.reduce((sum, { starCount }) => sum + starCount, 0),
      pass: stages.every(({ passed }) => passed),
    });
  }

  async sendStageReward(stageRefId: number) {
    const reply = await NetClient.it.sendOnce(CmdCode.SoulmateStageReward, { stageRefId });
    this.stages.get(stageRefId)!.stageReward = true;
    this.sendNotification(CmdCode.SoulmateStageReward, reply);
    return reply;
  }

  async sendChapterReward(soulmateRefId: number, chapterRefId: number) {
    const reply = await NetClient.it.sendOnce(CmdCode.SoulmateChapterReward, { soulmateRefId, chapterRefId });
    this.chapters.get(chapterRefId)!.chapterReward = true;
    this.sendNotification(CmdCode.SoulmateChapterReward, reply);
    return reply;
  }

  async sendStageScoreRank(stageRefId: number, completeRank: boolean) {
    const reply = await NetClient.it.send(CmdCode.SoulmateStageScoreRank, { stageRefId, completeRank });
    this.sendNotification(CmdCode.SoulmateStageScoreRank, reply);
    return reply;
  }

  canTakeStageReward(stageRefId: number) {
    const stage = this.getStage(stageRefId);
    return !!stage && stage.starCount >= STARS && !stage.stageReward;
  }

  canTakeChapterReward(chapterRefId: number) {
    const chapter = this.getChapter(chapterRefId);
    const { star } = SoulmateChapterRefMgr.it.getChapterRefById(chapterRefId)!;
    return !!chapter && chapter.starCount >= star && !chapter.chapterReward;
  }
}

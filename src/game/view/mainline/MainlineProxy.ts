import { CmdCode, net } from '@gen/net';
import { GlobalData } from '@/data/GlobalData';
import { isTold, levelOf, type Place, StepEvent, stepKey } from '@/data/ref/mainlineRoad';
import { StepRefMgr } from '@/data/ref/StepRefMgr';
import { BaseProxy, InitReqFn, proxy } from '@/qj/facade/BaseProxy';
import { NetClient } from '@/qj/net/NetClient';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { FightUtil } from '../fight/FightUtil';
import { ActivityProxy } from '../monthCard/ActivityProxy';
import { forwardCost, rivalOf } from './mainlineRules';

/** How far the player has come in the mainline, and what waits for him there. */
export class MainlineProxy extends BaseProxy {
  static readonly NAME = 'MainlineProxy';
  static get re() {
    return proxy(MainlineProxy);
  }

  chapterId = 1;
  stageId = 101;
  step = 1;
  /** One of `StepEvent`, 0 when the way is free. */
  eventType = 0;
  eventId = 0;
  /** The scene that is told here, 0 for none. */
  dialogGroupRefId = 0;
  /** The player has seen to what waits here, and has yet to hear what came of it. */
  isSeenTo = false;
  /** When he came to this chapter; 0 while nobody has told. */
  private cameAt = 0;
  /** What the last won stage has brought, until the player has seen how it ended. */
  stageReward?: net.CmdMainStageRewardBC;

  override onRegister() {
    NetClient.it.on(CmdCode.MainStageRewardBc, this, push => {
      this.stageReward = push;
      this.sendNotification(CmdCode.MainStageRewardBc, push);
    });
  }

  override getInitReqFns() {
    return new InitReqFn(CmdCode.MainGetCurrentStage, reply => this.hold(reply));
  }

  get place(): Place {
    return { chapterId: this.chapterId, level: levelOf(this.stageId), step: this.step };
  }

  /** Who waits at the end of this stage. */
  get rival() {
    const waited = this.cameAt && TimerUtils.serverTime - this.cameAt;
    return rivalOf(this.place, waited / TimerUtils.oneDayMilliseconds);
  }

  /** Nothing before the chapter's steps are loaded, and in stages where people only talk. */
  get stepRef() {
    return StepRefMgr.it.geStepRefsByRefId(stepKey(this.place));
  }

  /** Coins that the next step costs, and how many of them a month card spares. */
  get cost() {
    return this.fare - this.spared;
  }
  get spared() {
    return ActivityProxy.re.getSparedFare(this.fare);
  }
  private get fare() {
    const { stepRef } = this;
    return stepRef ? forwardCost(stepRef, FightUtil.getTotalTalentPower()) : 0;
  }

  /** Whether a scene of the story has been told. */
  knows(groupId: number) {
    return isTold(groupId, this.place, this.dialogGroupRefId);
  }

  get autoForward() {
    return GlobalData.player.autoForward;
  }

  sendCurrentStage() {
    return NetClient.it.ask(CmdCode.MainGetCurrentStage, {}, reply => this.hold(reply));
  }

  sendForward() {
    return NetClient.it.askOnce(CmdCode.MainForward, {}, ({ step, eventType, eventRefId }) => {
      this.step = step;
      this.wait(eventType, eventRefId);
    });
  }

  sendAutoForward(status: boolean) {
    return NetClient.it.ask(CmdCode.MainAutoForward, { status }, reply => {
      GlobalData.player.autoForward = reply.status;
    });
  }

  /** Answers what the choice has brought. */
  async sendOptSelect(select: net.CmdOptEnum) {
    const reply = await this.seeTo(NetClient.it.askOnce(CmdCode.MainOptSelect, { select }, () => this.wait()));
    return itemsOf(reply.result);
  }

  sendTalentSelect(talentRefId: number[]) {
    return this.seeTo(NetClient.it.askOnce(CmdCode.MainTalentSelect, { talentRefId }, () => this.wait()));
  }

  /** Shows a look to whoever asked for it. */
  async sendClothingBattle(look: readonly number[]) {
    const reply = await this.seeTo(
      NetClient.it.askOnce(CmdCode.MainClothingBattle, { clothingRefId: [...look] }, () => this.wait()),
    );
    return reply.info!;
  }

  private seeTo<Reply>(coming: Promise<Reply>) {
    this.isSeenTo = true;
    return coming.finally(() => {
      this.isSeenTo = false;
    });
  }

  sendDialogCompleted(dialogGroupRefId: number) {
    return this.follow(NetClient.it.askOnce(CmdCode.MainDialogCompleted, { dialogGroupRefId }));
  }

  sendDialogStage(stageRefId: number) {
    return this.follow(NetClient.it.askOnce(CmdCode.MainDialogStage, { stageRefId }));
  }

  /** Fights whoever waits at the end of the stage. */
  sendBattle() {
    return this.follow(NetClient.it.askOnce(CmdCode.MainBattle, { stageId: this.stageId, step: this.step }));
  }

  /** Asks at once where it leads: between two answers he would still stand here, and could do the same again. */
  private async follow<Reply>(coming: Promise<Reply>) {
    const [reply] = await Promise.all([coming, this.sendCurrentStage()]);
    return reply;
  }

  private hold({ eventType, eventId, ...place }: net.ICmdMainGetCurrentStageRspMsg) {
    Object.assign(this, place);
    this.wait(eventType, eventId);
  }

  private wait(eventType?: number | null, eventId?: number | null) {
    this.eventType = eventType ?? 0;
    this.eventId = eventId ?? 0;
    this.dialogGroupRefId = eventType === StepEvent.dialogue ? this.eventId : 0;
  }
}

/** A choice brings item, count, item, count. */
const itemsOf = (result: readonly number[]) =>
  result.flatMap((itemRefId, i) =>
    i % 2 ? [] : [{ itemRefId, count: result[i + 1]!, itemType: net.CmdItemType.item }],
  );

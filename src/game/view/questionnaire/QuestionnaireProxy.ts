import { CmdCode, net } from '@gen/net';
import { eOpenRefId } from '@/data/constants';
import { NotifyName } from '@/data/NotifyName';
import { QuestionRefMgr } from '@/data/ref/QuestionRefMgr';
import { DynamicActivityProxy } from '@/game/view/dynamicActivity/DynamicActivityProxy';
import { MainlineProxy } from '@/game/view/mainline/MainlineProxy';
import { BaseProxy, DailyReqFn, proxy } from '@/qj/facade/BaseProxy';
import { EventCenter } from '@/qj/facade/EventCenter';
import { NetClient } from '@/qj/net/NetClient';

/** What neighbours would like to know, and what they were told. */
export class QuestionnaireProxy extends BaseProxy {
  static readonly NAME = 'QuestionnaireProxy';
  static get re() {
    return proxy(QuestionnaireProxy);
  }

  private waiting: number[] = [];
  private given: net.CmdQuestionAnswer[] = [];

  override onRegister() {
    NetClient.it.on(CmdCode.QuestionUnlockBc, this, push => {
      this.waiting.push(...push.questionRefIds);
      this.sendNotification(CmdCode.QuestionUnlockBc, push);
    });
    EventCenter.ED.on(CmdCode.FuncOpenBc, this, (fnIds: number[]) => {
      if (fnIds.includes(eOpenRefId.Questionnaire)) this.sendQuestionUnlockList();
    });
  }

  override getInitReqFns() {
    return new DailyReqFn(CmdCode.QuestionUnlockList, reply => this.hold(reply));
  }

  private hold({ questionRefIds, answers }: net.CmdQuestionUnlockListRspMsg) {
    this.waiting = questionRefIds;
    this.given = answers;
  }

  /** The questions that wait for an answer, by their ids. */
  get questions(): readonly number[] {
    return this.waiting;
  }

  get answers(): readonly net.CmdQuestionAnswer[] {
    return this.given;
  }

  /** Somebody stands at the door. */
  checkQuestionOpen() {
    const { questionnaire } = net.CmdEnumActivityType;
    return this.waiting.length > 0 && DynamicActivityProxy.re.activityIsOpenAndGoingByType(questionnaire);
  }

  /** Somebody has a question that the player knows enough for: he stands at the door, or comes tomorrow. */
  get isExpected() {
    const isAnswered = (id: number) => this.given.some(({ questionRefId }) => questionRefId === id);
    return QuestionRefMgr.it
      .getRefs()
      .some(({ refId, after }) => after < MainlineProxy.re.chapterId && !isAnswered(refId));
  }

  /** Lets the next one step up: this question waits a little longer. */
  putOff(questionRefId: number) {
    this.waiting = [...this.waiting.filter(id => id !== questionRefId), questionRefId];
  }

  sendQuestionUnlockList() {
    return NetClient.it.ask(CmdCode.QuestionUnlockList, {}, reply => this.hold(reply));
  }

  sendQuestionCommit(questionRefId: number, answer: number) {
    return NetClient.it.askOnce(CmdCode.QuestionCommit, { questionRefId, answer }, () => {
      this.waiting = this.waiting.filter(id => id !== questionRefId);
      this.given.push(new net.CmdQuestionAnswer({ questionRefId, answer }));
      if (!this.isExpected) this.sendNotification(NotifyName.MAIN_CITY_UPDATE_ICON);
    });
  }
}

/*
 * Puts the first waiting question to the player, commits the picked answer and then shows what
 * came of it. The queue and the given answers live in QuestionnaireProxy; the window itself keeps
 * the picks, the question in `told` and the pinning flag. A tap on btnSay commits, the reply takes
 * the id off the queue, the slip flies, and `told` then holds the asker until the next tap. Since
 * the proxy changes before the flight ends, draw() does nothing while isPinning is set.
 */
import { CmdCode, net } from '@gen/net';
import type { QuestionRef } from '@gen/refs';
import { QuestionnaireMainViewUI } from '@gen/ui/questionnaire/QuestionnaireMainViewUI';
import { eOpenRefId, eSystemType } from '@/data/constants';
import { QuestionAnswerRefMgr, QuestionRefMgr } from '@/data/ref/QuestionRefMgr';
import { CommonSystemTipScript } from '@/game/view/common/script/CommonSystemTipScript';
import { UIHelper } from '@/game/view/common/UIHelper';
import { playMoment } from '@/game/view/draw/moment';
import { BaseActivityMediator } from '@/game/view/dynamicActivity/BaseActivityMediator';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { showReward } from '@/game/view/item/showReward';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import { Ease, Tween, type UIComponent } from '@/qj/engine';
import { AnswerSlip } from './item/AnswerSlip';
import { QuestionnaireProxy } from './QuestionnaireProxy';

/** From one slip to the next. */
const STEP = 238;
/**
 * Shared by the tweens in pin() and the last step of the moment in answer(), so that the wall is
 * not rebuilt under a flying slip.
 */
const PIN_MS = 450;
const STEP_UP_MS = 600;
const ASIDE = 60;
/**
 * Must stay falsy: answer() tests `!chosen` to tell that nothing was picked.
 */
const NOTHING = 0;
/** The cat sleeps where no slips lie. */
const [ON_DESK, BELOW_SLIPS] = [884, 1150];

type Place = [x: number, y: number, width: number, height: number];
const PERSON: Place = [135, 270, 480, 800];
/** Who asks and is no person. */
const OTHERS: Record<string, Place> = {
  'questionnaire/camel': [203, 267, 343, 502],
  'questionnaire/cactus': [235, 470, 280, 280],
};

/** Somebody leans on the back door with a question. Whatever the player says, the town acts on it. */
export class QuestionnaireMainView extends BaseActivityMediator<QuestionnaireMainViewUI> {
  static readonly NAME = 'QuestionnaireMainView';
  static readonly fnId = eOpenRefId.Questionnaire;

  /** What he would say to each question: another one may step up meanwhile. */
  private readonly choices = new Map<number, number>();
  /** The question that was just answered: its asker stays until the player has read what comes of it. */
  private told?: QuestionRef;
  /** While his slip flies to the wall, nobody else has stepped up yet. */
  private isPinning = false;

  init() {
    this._atlasNames = ['questionnaire'];
    this.setViewComponent(new QuestionnaireMainViewUI());
  }

  getActivityType() {
    return net.CmdEnumActivityType.questionnaire;
  }

  override listNotificationInterests() {
    return [CmdCode.QuestionUnlockList, CmdCode.QuestionUnlockBc];
  }

  override onInitUI() {
    const { ui } = this;
    this.fitItemsTopHeight = [ui.boxTop];
    ui.btnTips.getComponent(CommonSystemTipScript)!.sysId = eSystemType.questionnaire;
    ui.listAnswer.renderHandler = (cell, _, answer) => cell.setData(answer, answer.answer === this.chosen);
    ui.listAnswer.onSelect = (_, { questionRefId, answer }) => {
      // What he has said is on its way.
      if (this.isPinning) return;
      // Kept by question id, so a pick survives putting the question off. It also stays after the
      // commit, because draw() finds the deed through it.
      this.choices.set(questionRefId, answer);
      this.draw();
    };
    ui.btnLater.onClick(() => this.putOff());
    // `told` has to be tested first, because `question` returns it too and an answered question
    // would be sent again.
    ui.btnSay.onClick(({ target }) => {
      if (this.told) this.next();
      else if (this.question) this.answer(target);
      else this.destroy();
    });
  }

  private get question() {
    return this.told ?? QuestionRefMgr.it.getQuestionRefById(QuestionnaireProxy.re.questions[0] ?? NOTHING);
  }

  private get chosen() {
    return this.choices.get(this.question?.refId ?? NOTHING) ?? NOTHING;
  }

  override draw() {
    // Between the reply and the end of the flight the queue has already moved on while `told` is
    // still unset; drawing now would show the next asker too early.
    if (this.isPinning) return;
    const { ui, question, told, chosen } = this;
    const { answers, questions } = QuestionnaireProxy.re;
    const isAsked = !!question && !told;
    const said = question && QuestionAnswerRefMgr.it.getAnswerRef(question.refId, chosen);
    ui.wall.setData(answers, answer => this.recall(answer));
    ui.lbCount.text = `${answers.length}/${QuestionRefMgr.it.getRefs().length}`;
    ui.imgAsker.visible = !!question;
    if (question) this.showAsker(question);
    for (const [i, node] of [ui.imgNext1, ui.imgNext2].entries()) {
      // While asked, questions[0] is the asker, so the people behind start at 1; once told, that
      // id has left the queue and they start at 0. With [1, 2, 23], 2 and 23 stand behind both
      // before and after question 1 is answered.
      const next = QuestionRefMgr.it.getQuestionRefById(questions[told ? i : i + 1] ?? NOTHING);
      node.visible = !!next && !OTHERS[next.figure];
      if (node.visible && next) node.skin = `ui/${next.figure.replace('/', '/small/')}.png`;
    }
    if (isAsked) this.speak(`${question.asker}在门口，有句话想问您`, question.question);
    else if (told) this.speak('记下了，笔迹都还湿着', said!.deed);
    else this.speak('没有新问题', '问题都答完了。\n大家正在照着办。');
    ui.boxAnswers.visible = ui.btnLater.visible = isAsked;
    ui.imgCat.y = isAsked ? BELOW_SLIPS : ON_DESK;
    ui.listAnswer.array = question ? QuestionAnswerRefMgr.it.getAnswers(question.refId) : [];
    ui.listReward.array = isAsked ? ItemUtils.design2itemList(question.reward) : [];
    ui.lbThanks.text = isAsked ? '答一句，拿走这些' : '答过的都在墙上';
    ui.lbNote.text = isAsked ? '没有答错的' : '点一张，看看后来怎么样了';
    ui.lbThanks.x = ui.lbNote.x = isAsked ? 246 : 36;
    ui.btnSay.skin = !isAsked || said ? 'btn-yellow' : 'btn-grey';
    if (isAsked) ui.btnSay.label = said ? `告诉${question.asker}：${said.text}` : '选一句';
    else ui.btnSay.label = !told ? '改天再来' : questions.length ? '下一位' : '慢走';
  }

  private showAsker({ figure }: QuestionRef) {
    const [x, y, width, height] = OTHERS[figure] ?? PERSON;
    // A figure 'questionnaire/camel' becomes 'ui/questionnaire/large/camel.png'. Position and size
    // are set anew on each call, which also undoes a shift left by stepUp().
    Object.assign(this.ui.imgAsker, { skin: `ui/${figure.replace('/', '/large/')}.png`, x, y, width, height });
  }

  private speak(who: string, text: string) {
    this.ui.lbWho.text = who;
    this.ui.lbQuestion.text = text;
    // The label's height is read after its text was set, so the bubble fits the new words.
    this.ui.imgBubble.height = this.ui.lbQuestion.y + this.ui.lbQuestion.height + 34;
  }

  private async answer(target: UIComponent) {
    // Taken before the await: once the reply has changed the queue, the getters would speak of the
    // next question.
    const { question, chosen, ui } = this;
    if (this.isPinning) return;
    if (!question || !chosen) return UIHelper.showTips('选一句');
    BeMgr.it.bindCode(target, CmdCode.QuestionCommit);
    this.isPinning = true;
    try {
      // If this rejects, `told` stays unset and the pick is kept, so the same question can be
      // answered again.
      const { reward } = await QuestionnaireProxy.re.sendQuestionCommit(question.refId, chosen);
      // A window closed during the request skips the flight, but the reward is still shown.
      if (this.isOpen)
        await playMoment(
          ui,
          [
            [0, () => this.pin(question.refId, chosen)],
            [PIN_MS, () => {}],
          ],
          () => {},
        );
      this.told = question;
      showReward(reward);
    } finally {
      // Cleared before draw(), which would otherwise return at once.
      this.isPinning = false;
      if (this.isOpen) this.draw();
    }
  }

  /** The slip flies to the wall. */
  private pin(questionRefId: number, answer: number) {
    const { wall, listAnswer, boxAnswers } = this.ui;
    // The proxy has already added this answer, so its place is the last index: with five answers,
    // index 4.
    const [x, y] = wall.placeOf(QuestionnaireProxy.re.answers.length - 1);
    const slip = wall.addChild(new AnswerSlip());
    slip.setData(QuestionAnswerRefMgr.it.getAnswerRef(questionRefId, answer)!, true);
    // List and wall have different origins, so the start goes through global coordinates into
    // those of the wall, where the slip is a child.
    const from = wall.toLocal(listAnswer.toGlobal({ x: 0, y: 0 }));
    // Answers count from 1: answer 3 starts 2 * 238 = 476 to the right of the list's edge.
    slip.position.set(from.x + (answer - 1) * STEP, from.y);
    boxAnswers.visible = false;
    Tween.to(slip, { x, y }, PIN_MS, Ease.quadInOut);
    Tween.to(slip.scale as { x: number; y: number }, { x: 0.26, y: 0.36 }, PIN_MS);
  }

  private next() {
    const isLast = !QuestionnaireProxy.re.questions.length;
    // With `told` gone, `question` falls back to the head of the queue, which the following draw()
    // shows.
    this.told = undefined;
    this.draw();
    if (!isLast) this.stepUp();
  }

  /**
   * Needs draw() to have placed the asker first, as it slides back to the x found here: a person
   * at 135 starts at 195.
   */
  private stepUp() {
    const { imgAsker } = this.ui;
    const { x } = imgAsker;
    Object.assign(imgAsker, { alpha: 0, x: x + ASIDE });
    Tween.to(imgAsker, { alpha: 1, x }, STEP_UP_MS);
  }

  private putOff() {
    const { re } = QuestionnaireProxy;
    UIHelper.showTips('不急。问题不会凉。');
    // With a single question there is nobody to step up, so the window closes and the queue stays
    // as it is. Otherwise [1, 2, 23] becomes [2, 23, 1].
    if (re.questions.length < 2) return this.destroy();
    re.putOff(re.questions[0]!);
    this.next();
  }

  /** What came of an answer that hangs on the wall. */
  private recall({ questionRefId, answer }: net.CmdQuestionAnswer) {
    const question = QuestionRefMgr.it.getQuestionRefById(questionRefId)!;
    const said = QuestionAnswerRefMgr.it.getAnswerRef(questionRefId, answer)!;
    UIHelper.showDescView(question.asker, `${question.question}<br><br>您说：“${said.text}”<br><br>${said.deed}`);
  }
}

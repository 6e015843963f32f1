/*
 * Lets the player choose a question, shake the tube and read the stick. Choosing only marks the
 * question; the tap on the tube sends the draw, and the result opens once both the reply and the
 * shaking are done. While that lasts isBusy blocks further choices, taps and redraws, and
 * afterwards the choice is cleared.
 */
import { CmdCode } from '@gen/net';
import { BlessLotteryViewUI } from '@gen/ui/blessLottery/BlessLotteryViewUI';
import { eOpenRefId, eSystemType } from '@/data/constants';
import { Language } from '@/data/Language';
import { CommonSystemTipScript } from '@/game/view/common/script/CommonSystemTipScript';
import { speak } from '@/game/view/talent/liveliness';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import { type ClickEvent, Tween, wantsStillness } from '@/qj/engine';
import { pick } from '@/qj/util/chance';
import { StringUtil } from '@/qj/util/StringUtil';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { ViewMgr } from '@/qj/window/ViewMgr';
import { BlessLotteryProxy } from './BlessLotteryProxy';
import { BlessLotteryResultView } from './BlessLotteryResultView';
import { QUESTIONS } from './blessQuestions';

const TALK = {
  welcome: ['上知天文\n下知地理', '签不算准\n糖保证甜', '棍子干净\n鸟让我吃了', '手先焐热\n签也怕冷'],
  unasked: [Language.c74, '你问哪样\n我好装懂', '财在左袖\n友在门口'],
  shaking: ['别用手挑\n我看见了', '哗啦哗啦\n像下小雨', '摇轻一点\n它们怕吵'],
  drawn: ['念慢一点\n我也想听', '这根不错\n上面有糖'],
  over: ['今天摇完了\n棍子要晾', '明天再来\n我换个帽子'],
};
const SHAKE = { angle: 7, times: 6, ms: 900 };
const RISE_MS = 300;
const REST_MS = 260;

/** A table under the ginkgo, and sixty-six sticks: each question is answered once a day. */
export class BlessLotteryView extends BaseMediator<BlessLotteryViewUI> {
  static readonly NAME = 'BlessLotteryView';
  static readonly fnId = eOpenRefId.blessLottery;

  /**
   * 0 means that no question is chosen; the real ones start at 1.
   */
  private chosen = 0;
  private isBusy = false;

  init() {
    this.setViewComponent(new BlessLotteryViewUI());
  }

  override listNotificationInterests() {
    return [CmdCode.BlessLotteryInfo, CmdCode.BlessLotteryDraw];
  }

  override onInitUI() {
    const { ui } = this;
    this.fitItemsTopHeight = [ui.boxTop];
    ui.btnTips.getComponent(CommonSystemTipScript)!.sysId = eSystemType.blessLottery;
    ui.imgLotteryTalkBg.scale.x = -1;
    // Moves the pivot to the middle of the bottom edge, so the tube swings from its foot. Position
    // moves by the same amount to keep it in place: at 200 by 300, the pivot is (100, 300), and x
    // and y grow by 100 and 300.
    ui.boxTube.pivot.set(ui.boxTube.width / 2, ui.boxTube.height);
    ui.boxTube.x += ui.boxTube.width / 2;
    ui.boxTube.y += ui.boxTube.height;
    ui.boxTube.onClick(event => this.drawStick(event));
    ui.list.renderHandler = (cell, _, one) => {
      cell.setData(one, one.question === this.chosen);
      cell.btnAsk.onClick(() => this.choose(one.question));
    };
    this.say(BlessLotteryProxy.re.left ? TALK.welcome : TALK.over);
  }

  override draw() {
    // The stick comes out first.
    if (this.isBusy) return;
    const { ui } = this;
    const { left } = BlessLotteryProxy.re;
    ui.lblAsk.text = Language.c69;
    ui.boxPrompt.visible = left > 0;
    ui.lblTimes.text = StringUtil.format(Language.c70, left);
    ui.lblTimes.color = left ? '#1EA009' : '#EE423F';
    ui.list.array = QUESTIONS;
  }

  private say(lines: string[]) {
    speak(this.ui.boxTalk, this.ui.lblLotteryTalk, pick(lines)!);
  }

  private choose(question: number) {
    if (this.isBusy) return;
    // An answered question leads to its stick and is never chosen for another draw.
    if (BlessLotteryProxy.re.getStick(question)) return ViewMgr.it.push(BlessLotteryResultView, question);
    this.chosen = question;
    // Draws the list anew, since a cell learns only through setData that it is chosen.
    this.draw();
  }

  private async drawStick({ target }: ClickEvent) {
    const { re } = BlessLotteryProxy;
    // Taken now, because chosen is set back to 0 at the end.
    const question = this.chosen;
    if (this.isBusy) return;
    if (!re.left) return this.say(TALK.over);
    if (!question) return this.say(TALK.unasked);
    this.isBusy = true;
    try {
      BeMgr.it.bindCode(target, CmdCode.BlessLotteryDraw);
      this.say(TALK.shaking);
      // Waits for the slower of the two: a quick reply doesn't cut the shaking short, and a slow
      // one holds the result back.
      await Promise.all([re.sendDraw(question), this.shake()]);
      this.say(TALK.drawn);
      // The view may have been closed during the wait, and then no result should pop up.
      if (this.isOpen) ViewMgr.it.push(BlessLotteryResultView, question);
    } finally {
      // Has to come before draw, which does nothing while isBusy is set. It runs after a failed
      // draw too, so the tube can be tapped again.
      this.isBusy = false;
      this.chosen = 0;
      if (this.isOpen) this.draw();
    }
  }

  /** The tube shakes until one of the sticks comes out. */
  private shake() {
    const { boxTube, imgTube, imgRisen } = this.ui;
    // Returns undefined, which Promise.all takes as already done, so only the reply is waited for.
    if (wantsStillness()) return;
    // The sine stands in for an easing: over 900 ms it makes six half swings, 7 degrees to
    // alternate sides. The first peak comes after 75 ms, and the last swing ends at 0.
    Tween.to(boxTube, { angle: SHAKE.angle }, SHAKE.ms, t => Math.sin(t * SHAKE.times * Math.PI));
    boxTube.timer.once(SHAKE.ms, () => {
      boxTube.angle = 0;
      imgTube.alpha = 0;
      Tween.to(imgRisen, { alpha: 1 }, RISE_MS);
    });
    return new Promise<void>(done => {
      // Runs after 900 + 300 + 260 = 1460 ms, which leaves the risen stick in sight for a moment
      // before the plain tube returns.
      boxTube.timer.once(SHAKE.ms + RISE_MS + REST_MS, () => {
        imgTube.alpha = 1;
        imgRisen.alpha = 0;
        done();
      });
    });
  }
}

/*
 * Shows the stick drawn for one question, with its blessing and the uses left today. The question
 * is the argument of the view, and everything else is read from BlessLotteryProxy on each draw, so
 * a push about a used blessing can bring the count up to date.
 */
import { CmdCode } from '@gen/net';
import { BlessLotteryResultViewUI } from '@gen/ui/blessLottery/BlessLotteryResultViewUI';
import { Language } from '@/data/Language';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { Ease, Tween, wantsStillness } from '@/qj/engine';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { BlessLotteryProxy } from './BlessLotteryProxy';
import { blessText, lunarDate, QUESTIONS } from './blessQuestions';

const UNROLL_MS = 420;
/**
 * Puts each character on a line of its own, so the text reads downwards. Spreading splits by code
 * point, which keeps rare characters whole.
 */
const upright = (text: string) => [...text].join('\n');

/** Today's stick for a question, on a scroll: what it says, and what it favours. */
export class BlessLotteryResultView extends BaseMediator<BlessLotteryResultViewUI, number> {
  static readonly NAME = 'BlessLotteryResultView';

  init() {
    this.toDialog();
    this.setViewComponent(new BlessLotteryResultViewUI());
  }

  override listNotificationInterests() {
    return [CmdCode.BlessLotteryBc];
  }

  override onInitUI() {
    // Leaves the scroll at full height for players who want no motion.
    if (wantsStillness()) return;
    const { boxScroll } = this.ui;
    boxScroll.scale.y = 0.1;
    Tween.to(boxScroll.scale, { y: 1 }, UNROLL_MS, Ease.quadInOut);
  }

  override draw() {
    const { ui } = this;
    const question = this.getArgs();
    const stick = BlessLotteryProxy.re.getStick(question);
    // What was drawn yesterday may be read to its end.
    if (!stick) return;
    const { ref, bless, left } = stick;
    ui.lblMin.text = `第${ref.refId}签`;
    ui.imgLabel.text = QUESTIONS.find(one => one.question === question)!.name;
    ui.imgQuestion.skin = `blessLottery/question-${question}`;
    ui.lblLeft.text = upright(lunarDate(TimerUtils.serverTime));
    ui.lblRight.text = upright(ref.title);
    // Breaks the line after each 。, ？ or ！ that has more text behind it: 甲。乙。 becomes two lines,
    // with no empty third one.
    ui.lblLotteryDesc.text = ref.desc.replace(/([。？！])(?=.)/, '$1\n');
    ui.lblBless.text = `【${bless.name}】`;
    ui.imgBless.skin = `ui/item/${bless.icon}.png`;
    ui.lblBuffName.text = Language.c73 + bless.favours;
    // At 0 uses left the text changes, instead of counting none.
    ui.lblLeftTimes.text = left ? `今天还有${left}次` : '今天的都用上了';
    ui.item.setData(ItemUtils.design2itemList(bless.reward)[0]!);
    ui.lblBuffDesc.text = blessText(bless);
  }
}

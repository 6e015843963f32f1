/*
 * Shows how a sale ended, whether it was played or passed at once, as both replies carry stars,
 * score and reward. Without a star there are no rays and no grade, and the title and words change
 * as well. A tap on the dialog closes it, and only then is the proxy asked to tell what was
 * unlocked.
 */
import type { net } from '@gen/net';
import { BargainFinishDialogUI } from '@gen/ui/bargain/BargainFinishDialogUI';
import { Language } from '@/data/Language';
import { BargainRefMgr } from '@/data/ref/BargainRefMgr';
import { turnRays } from '@/game/view/building/turnRays';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import type { ItemVO } from '@/game/view/item/ItemVO';
import { Ease, Tween } from '@/qj/engine';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { BargainProxy } from './BargainProxy';
import { GRADES } from './bargainRules';
import { gradeIcon } from './people';

const POP_MS = 420;
const EMPTY_BAND = 210;

type Result = net.CmdBargainFinishRspMsg | net.CmdBargainOneKeyPassRspMsg;

/** A sale is over: the grade, what was sold, and the reward. */
export class BargainFinishDialog extends BaseMediator<BargainFinishDialogUI, [result: Result]> {
  static readonly NAME = 'BargainFinishDialog';

  init() {
    this.toMoment();
    this.setViewComponent(new BargainFinishDialogUI());
  }

  override onInitUI() {
    const { ui } = this;
    const [result] = this.getArgs();
    // A reply without stars counts as 0, the same as a sale that reached no grade.
    const { star = 0, score, reward } = result;
    const items: ItemVO[] = [];
    ItemUtils.addItem(items, ItemUtils.server2itemList(reward));
    ui.imgRays.visible = ui.imgGrade.visible = star > 0;
    if (star) this.showGrade(star);
    ui.lbTitle.text = star ? Language.p240 : '今天收摊早';
    ui.lbScore.text = score.toLocaleString('en');
    ui.lbWords.text = wordsOf(result);
    ui.listReward.array = items;
    // With nothing to list the band gets a fixed height instead of its usual one.
    if (!items.length) ui.imgBand.height = EMPTY_BAND;
    ui.onClick(() => this.onBtnClose());
  }

  private showGrade(star: number) {
    const { imgRays, imgGrade } = this.ui;
    turnRays(imgRays);
    // Stars count from 1 and grades from 0: one star is GRADES[0].
    imgGrade.skin = gradeIcon(GRADES[star - 1]!);
    // With its origin in the middle the icon shrinks from double size on the spot instead of
    // towards a corner; backOut takes it a little below 1 before it settles.
    imgGrade.origin.set(imgGrade.width / 2, imgGrade.height / 2);
    imgGrade.scale.set(2);
    Tween.to(imgGrade.scale, { x: 1, y: 1 }, POP_MS, Ease.backOut);
  }

  override finalClose() {
    // Waits for the closing, so the news does not come while the result is still being read.
    BargainProxy.re.tellUnlocked();
  }
}

/** The rich guest has the last word, unless there is something to learn. */
function wordsOf(result: Result) {
  if (!result.star) return '客人想要什么，写在桌边。照着选，销量翻倍。';
  // Only one of the two replies has this field, and even there it may be empty. Without a battle
  // there was no guest to quote.
  const battle = 'result' in result ? result.result : undefined;
  if (!battle) return '货架空了，嗓子也哑了。';
  const guest = BargainRefMgr.it.getGuest(BargainRefMgr.it.getStage(result.stageRefId)!.guest)!;
  return `${guest.name}：${battle.isVictory ? guest.won : guest.left}`;
}

/*
 * Lets the rows of a sweep slide in one after the other, each starting the next when it has
 * arrived. The number of rows already shown is the only counter: it picks the next run and, after
 * the last, the sum. The panel takes no touches until the end.
 */
import type { net } from '@gen/net';
import { BargainFastRewardViewUI } from '@gen/ui/bargain/BargainFastRewardViewUI';
import { Language } from '@/data/Language';
import { Tween } from '@/qj/engine';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { BargainRewardItem } from './item/BargainRewardItem';

const SLIDE_MS = 400;
const PUSH_MS = 300;
const GAP = 10;

const sumOf = (runs: net.CmdBargainFastFinishReward[]) => ({
  reward: runs.flatMap(({ reward }) => reward),
  starReward: runs.flatMap(({ starReward }) => starReward),
});

/** What sweeping has brought, run by run, and in the end together; the newest comes in at the top. */
export class BargainFastRewardView extends BaseMediator<
  BargainFastRewardViewUI,
  [reply: net.CmdBargainFastFinishRspMsg]
> {
  static readonly NAME = 'BargainFastRewardView';

  /** The newest first. */
  private readonly rows: BargainRewardItem[] = [];

  init() {
    this.toDialog();
    this.setViewComponent(new BargainFastRewardViewUI());
  }

  override onInitUI() {
    this.setTitle(Language.p260);
    this.ui.panel.mouseEnabled = false;
    this.showNext();
  }

  /**
   * An arrow function, as it is handed to the tween as a callback and still needs its `this`.
   */
  private readonly showNext = () => {
    const { panel } = this.ui;
    const { reward } = this.getArgs()[0];
    const index = this.rows.length;
    // Three runs give rows 0 to 2, the sum as row 3, and nothing at 4, which ends it. A single run
    // gets no sum.
    const next = reward[index] ?? (index > 1 && index === reward.length ? sumOf(reward) : undefined);
    if (!next) {
      panel.mouseEnabled = true;
      return;
    }
    const row = panel.addChild(new BargainRewardItem());
    row.setData(next, index + 1);
    if (index === reward.length) row.lbTitle.text = `${Language.p236}:`;
    this.rows.unshift(row);
    row.x = -row.width;
    Tween.to(row, { x: 0 }, SLIDE_MS, undefined, this.showNext);
    let y = row.height + GAP;
    // The new row is already first in the list, so the older ones are stacked from below it, each
    // by the height of those above.
    for (const old of this.rows.slice(1)) {
      Tween.to(old, { y }, PUSH_MS);
      y += old.height + GAP;
    }
  };

  override onClose() {
    // A slide still under way would otherwise call showNext() after closing and add another row.
    for (const row of this.rows) Tween.clear(row);
  }
}

import { Box, Ease, Image, Label, Tween, wantsStillness } from '@/qj/engine';
import type { IndustryInfoVO } from '../IndustryInfoVO';

/** Where pennants stand along the eaves, in the order in which they are earned. */
const PENNANTS = [
  [0, 75],
  [182, 75],
  [46, 96],
  [136, 96],
] as const;
const PENNANT = 30;
/** Levels at which the picture of a shop changes: from there on the roof fills anew. */
const STAGES = [1, 10, 30, 100] as const;

const HOP = 16;
const HOP_MS = 150;
const NEWS_MS = 1800;
const RISE = 70;

/** What a shop on the city map tells of its growth: pennants for its levels, and news of what the player did inside. */
export class ShopRoof extends Box {
  private shown?: { level: number; workerNum: number };

  override mouseEnabled = false;

  setData({ level, workerNum }: IndustryInfoVO) {
    this.shown ??= { level, workerNum };
    const stage = STAGES.findLastIndex(from => level >= from);
    const [from, to] = [STAGES[stage]!, STAGES[stage + 1] ?? Number.POSITIVE_INFINITY];
    const count = Math.min(Math.ceil(((level - from) / (to - from)) * PENNANTS.length), PENNANTS.length);
    while (this.children.length > count) this.children.at(-1)!.destroy();
    for (const [x, y] of PENNANTS.slice(this.children.length, count)) {
      this.addChild(
        Object.assign(new Image(), { skin: 'icon/triangular-flag', x, y, width: PENNANT, height: PENNANT }),
      );
    }
  }

  /** The player looks at the city again: a shop that has grown meanwhile hops, and says by how much. */
  greet({ level, workerNum }: IndustryInfoVO) {
    const { shown } = this;
    this.shown = { level, workerNum };
    // The city has only just opened.
    if (!shown) return;
    const news = [
      level > shown.level && `扩建到${level}级！`,
      workerNum > shown.workerNum && `员工 +${workerNum - shown.workerNum}`,
    ].filter(Boolean);
    if (news.length) this.tell(news.join('\n'));
  }

  private tell(text: string) {
    const shop = this.parent as Box;
    if (!wantsStillness()) Tween.hop(shop, HOP, HOP_MS);
    const props = { style: 'btnMedium btn-green', fontSize: 30, text, width: 240, x: -20, y: 70, align: 'center' };
    const label = shop.addChild(Object.assign(new Label(), props, { wrap: true, mouseEnabled: false }));
    Tween.to(label, { y: props.y - RISE }, NEWS_MS, Ease.quadOut);
    Tween.to(label, { alpha: 0 }, NEWS_MS, Ease.quadIn, () => label.destroy());
  }
}

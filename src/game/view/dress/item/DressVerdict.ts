import type { net } from '@gen/net';
import { DressVerdictUI } from '@gen/ui/dress/item/DressVerdictUI';
import { ClothingRemarkRefMgr } from '@/data/ref/ClothingRemarkRefMgr';
import { Ease, Tween } from '@/qj/engine';
import { pick } from '@/qj/util/chance';
import { Sound } from '@/sound/Sound';

/** A word for each number of stars, and a sound. */
export const VERDICTS = ['再想想', '过得去', '真不错', '满堂彩'];
const SOUNDS = ['defeat', 'taskDone', 'reward', 'victory'] as const;
const STARS = [1, 2, 3];
const STEP_MS = 220;

/** How a look was judged: stars, the styles that counted, and what a judge has to say. */
export class DressVerdict extends DressVerdictUI {
  /** `target` is the score that makes a full success. */
  setData({ star, scoreInfo }: net.ICmdClothingStageBattleInfo, target: number) {
    const scores = scoreInfo ?? [];
    Sound.play(SOUNDS[star]!);
    this.listStar.renderHandler = (image, _, needed: number) => {
      image.gray = needed > star;
      image.scale.set(0);
      Tween.to(image.scale, { x: 1, y: 1 }, STEP_MS * needed, Ease.backOut);
    };
    this.listStar.array = STARS;
    this.list.renderHandler = (cell, _, score) => cell.setData(score, target / scores.length);
    this.list.array = scores;
    // The weakest style is the one to hear about.
    const [weakest] = [...scores].sort((a, b) => Number(a.score) - Number(b.score));
    const remarks = weakest ? ClothingRemarkRefMgr.it.getRemarks(weakest.styleRefId, star) : [];
    const remark = pick(remarks);
    this.lbRemark.text = remark ? `${remark.judge}：“${remark.text}”` : '';
  }
}

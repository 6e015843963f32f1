/*
 * Shows one style's score as a number and as a bar that fills from zero to the share of the wanted
 * score.
 */
import type { net } from '@gen/net';
import { DressResultScoreItemUI } from '@gen/ui/dress/item/DressResultScoreItemUI';
import { ClothingStyleRefMgr } from '@/data/ref/ClothingStyleRefMgr';
import { Tween } from '@/qj/engine';

const FILL_MS = 700;

/** The score of one style, against what was wanted. */
export class DressResultScoreItem extends DressResultScoreItemUI {
  setData({ styleRefId, score }: net.ICmdClothingScoreInfo, wanted: number) {
    this.lbStyle.text = ClothingStyleRefMgr.it.getRef(styleRefId)!.name;
    this.lbScore.text = `${score}`;
    // Reaching the wanted score exactly is enough for green. With 300 of 750 the bar stays yellow
    // and fills to 0.4.
    this.bar.fillSkin = score >= wanted ? 'bar-green' : 'bar-yellow';
    this.bar.value = 0;
    Tween.to(this.bar, { value: score / wanted }, FILL_MS);
  }
}

import { TalentStarItemUI } from '@gen/ui/talent/item/TalentStarItemUI';
import type { Image } from '@/qj/engine';
import { TalentUtil } from '../TalentUtil';

/** The stars of a talent in a row. */
export class TalentStarItem extends TalentStarItemUI {
  show(star: number) {
    const images = this.children as Image[];
    for (const [i, { skin }] of TalentUtil.getStarArrCommon1(star).entries()) images[i]!.skin = skin;
  }
}

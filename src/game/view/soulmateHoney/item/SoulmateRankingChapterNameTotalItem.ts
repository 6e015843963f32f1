/*
 * Marks the entry for all dates as chosen, with the same two cards as single dates.
 */
import { SoulmateRankingChapterNameTotalItemUI } from '@gen/ui/soulmate/item/SoulmateRankingChapterNameTotalItemUI';

/** The ranking of all dates. */
export class SoulmateRankingChapterNameTotalItem extends SoulmateRankingChapterNameTotalItemUI {
  set isChosen(isOn: boolean) {
    this.imgCard.skin = isOn ? 'card-hot' : 'card';
  }
}

/*
 * Draws one date's name in the ranking, looked up by its id, which must be in the stage table, and
 * marks the chosen one by its card.
 */
import { SoulmateRankingChapterNameItemUI } from '@gen/ui/soulmate/item/SoulmateRankingChapterNameItemUI';
import { SoulmateStageRefMgr } from '@/data/ref/SoulmateStageRefMgr';

/** The ranking of one date, to choose. */
export class SoulmateRankingChapterNameItem extends SoulmateRankingChapterNameItemUI {
  setData(stageRefId: number, isChosen: boolean) {
    this.imgCard.skin = isChosen ? 'card-hot' : 'card';
    this.lbName.text = SoulmateStageRefMgr.it.getStageRefById(stageRefId)!.name;
  }
}

import { SoulmateRankingChapterNameItemUI } from '@gen/ui/soulmate/item/SoulmateRankingChapterNameItemUI';
import { SoulmateStageRefMgr } from '@/data/ref/SoulmateStageRefMgr';

/** A ranking to choose: of one date, or of all. */
export class SoulmateRankingChapterNameItem extends SoulmateRankingChapterNameItemUI {
  setData(stageRefId: number, isChosen: boolean) {
    this.imgCard.skin = isChosen ? 'card-hot' : 'card';
    this.lbName.text = SoulmateStageRefMgr.it.getStageRefById(stageRefId)?.name ?? '总榜';
  }
}

import { SoulmateSubClothesUI } from '@gen/ui/soulmate/sub/SoulmateSubClothesUI';
import { SoulmateClothingRefMgr } from '@/data/ref/SoulmateClothingRefMgr';

/** What he has to wear, and what he will have. */
export class SoulmateSubClothes extends SoulmateSubClothesUI {
  setData(soulmateRefId: number) {
    this.list.array = SoulmateClothingRefMgr.it.getClothesOf(soulmateRefId);
  }
}

/*
 * Draws a head from the talent's table row and asks the proxy only whether the player has him.
 */
import { TalentHeadItemUI } from '@gen/ui/talent/item/TalentHeadItemUI';
import { PathUtil } from '@/data/PathUtil';
import { TalentRefMgr } from '@/data/ref/TalentRefMgr';
import { TalentProxy } from '../TalentProxy';

/** A small head; grey while the player does not have him. */
export class TalentHeadItem extends TalentHeadItemUI {
  setData(talentRefId: number) {
    const ref = TalentRefMgr.it.getTalentRefById(talentRefId)!;
    const isHere = !!TalentProxy.re.getTalentInfoVO(talentRefId);
    // Somebody missing gets the frame of quality 0, which gives away nothing of his true one.
    this.imgFrame.skin = PathUtil.getItemQualityBg(isHere ? ref.order : 0);
    PathUtil.getPaintingHeadBg(ref, this.imgHead);
    this.imgHead.gray = !isHere;
  }
}

/*
 * Draws one partner from a record that the guest sheet makes anew whenever its choice changes; the
 * item itself remembers nothing.
 */
import { BargainPartnerItemUI } from '@gen/ui/bargain/item/BargainPartnerItemUI';
import { PathUtil } from '@/data/PathUtil';
import { TalentRefMgr } from '@/data/ref/TalentRefMgr';

export interface Partner {
  talentRefId: number;
  isLiked: boolean;
  isSent: boolean;
}

/** Somebody who could receive the guest; a heart marks trades that he likes. */
export class BargainPartnerItem extends BargainPartnerItemUI {
  setData({ talentRefId, isLiked, isSent }: Partner) {
    const ref = TalentRefMgr.it.getTalentRefById(talentRefId)!;
    this.imgFrame.skin = PathUtil.getItemQualityBg(ref.order);
    PathUtil.getPaintingHeadBg(ref, this.imgHead);
    this.imgLiked.visible = isLiked;
    this.imgSent.visible = isSent;
    // Set in both cases, so that an item given new data does not keep the fading of the old.
    this.imgHead.alpha = isSent ? 1 : 0.55;
  }
}

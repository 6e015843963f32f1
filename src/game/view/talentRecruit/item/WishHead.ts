import { WishHeadUI } from '@gen/ui/talentRecruit/item/WishHeadUI';
import { PathUtil } from '@/data/PathUtil';
import { TalentRefMgr } from '@/data/ref/TalentRefMgr';

/** A place of the wish list: somebody's head, or a plus. */
export class WishHead extends WishHeadUI {
  setData(talentRefId: number) {
    this.show(talentRefId, TalentRefMgr.it.getTalentRefById(talentRefId)?.order);
  }

  /** Without a grade the place is free. */
  show(refId: number, order?: number) {
    this.imgFrame.skin = order ? PathUtil.getItemQualityBg(order) : 'item-empty';
    this.imgHead.skin = order ? PathUtil.getPaintingHeadBg({ refId }) : '';
    this.imgAdd.visible = !order;
  }
}

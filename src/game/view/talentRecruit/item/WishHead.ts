import { WishHeadUI } from '@gen/ui/talentRecruit/item/WishHeadUI';
import { PathUtil } from '@/boot/PathUtil';
import { TalentRefMgr } from '@/data/ref/TalentRefMgr';

/** A place of the wish list: somebody's head, or a plus. */
export class WishHead extends WishHeadUI {
  setData(talentRefId: number) {
    const ref = TalentRefMgr.it.getTalentRefById(talentRefId);
    this.imgFrame.skin = ref ? PathUtil.getItemQualityBg(ref.order) : 'item-empty';
    this.imgHead.skin = ref ? PathUtil.getPaintingHeadBg(ref) : '';
    this.imgAdd.visible = !ref;
  }
}

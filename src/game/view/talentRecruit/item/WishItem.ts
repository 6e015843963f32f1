/*
 * Fills a cell of the candidates' list with frame, head and name, and marks whether he is owned or
 * wished for. Both marks are read from the proxies when the data is set, so they are as fresh as
 * the last drawing of the list.
 */
import { WishItemUI } from '@gen/ui/talentRecruit/item/WishItemUI';
import { PathUtil } from '@/data/PathUtil';
import { TalentRefMgr } from '@/data/ref/TalentRefMgr';
import { UIHelper } from '@/game/view/common/UIHelper';
import { TalentProxy } from '@/game/view/talent/TalentProxy';
import { TalentRecruitProxy } from '../TalentRecruitProxy';
import { addWish } from '../wishes';

/** Somebody who may be wished for. */
export class WishItem extends WishItemUI {
  setData(talentRefId: number) {
    const ref = TalentRefMgr.it.getTalentRefById(talentRefId)!;
    const isWished = TalentRecruitProxy.re.wishIds.includes(talentRefId);
    this.imgFrame.skin = PathUtil.getItemQualityBg(ref.order);
    PathUtil.getPaintingHeadBg(ref, this.imgHead);
    this.lbName.text = ref.name;
    // Owned means that the player's talents have an entry for him.
    this.boxOwned.visible = !!TalentProxy.re.getTalentInfoVO(talentRefId);
    this.btnAdd.skin = isWished ? 'check-on' : 'icon-plus';
    UIHelper.bindClick(this.btnAdd, event => addWish(talentRefId, event));
  }
}

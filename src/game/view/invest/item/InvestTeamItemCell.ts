/*
 * Shows the frame and head of one talent, or hides both when the id has no ref, so a reused cell
 * doesn't keep an old picture in sight.
 */
import { InvestTeamItemCellUI } from '@gen/ui/invest/item/InvestTeamItemCellUI';
import { PathUtil } from '@/data/PathUtil';
import { TalentRefMgr } from '@/data/ref/TalentRefMgr';

/** A place in a team; 0 for an empty one. */
export class InvestTeamItemCell extends InvestTeamItemCellUI {
  setData(talentRefId: number) {
    const ref = TalentRefMgr.it.getTalentRefById(talentRefId);
    this.imgFrame.visible = this.imgHead.visible = !!ref;
    if (!ref) return;
    this.imgFrame.skin = PathUtil.getItemQualityBg(ref.order);
    PathUtil.getPaintingHeadBg(ref, this.imgHead);
  }
}

/*
 * Shows one cell either as a talent or as an empty place. Each of the two methods sets frame,
 * head, sign, stars and name, so a cell can go from one state to the other without leftovers.
 */
import { ItemTalentBoxUI } from '@gen/ui/talent/item/ItemTalentBoxUI';
import { PathUtil } from '@/data/PathUtil';
import { TalentRefMgr } from '@/data/ref/TalentRefMgr';

/** A talent's head in the frame of his grade, or a free or closed place for one. */
export class ItemTalentBox extends ItemTalentBoxUI {
  setTalent(talentRefId: number, star = 0) {
    const ref = TalentRefMgr.it.getTalentRefById(talentRefId)!;
    this.imgFrame.skin = PathUtil.getItemQualityBg(ref.order);
    PathUtil.getPaintingHeadBg(ref, this.imgHead);
    this.imgHead.visible = true;
    this.imgEmpty.visible = false;
    this.stars.visible = star > 0;
    this.stars.show(star);
    this.lbName.text = ref.name;
    this.lbName.color = '#5A3220';
  }

  /**
   * `isOpen` picks the plus or the lock, and the colour of the text with it.
   */
  setEmpty(isOpen: boolean, text: string) {
    this.imgFrame.skin = 'item-empty';
    this.imgHead.visible = false;
    this.stars.visible = false;
    this.imgEmpty.visible = true;
    this.imgEmpty.skin = isOpen ? 'icon-plus' : 'icon-lock';
    this.lbName.text = text;
    this.lbName.color = isOpen ? '#1EA009' : '#94674A';
  }
}

/*
 * Shows one skill in its frame; level 0 means not learned, which greys the icon, shows the lock
 * and leaves the level text empty.
 */
import type { SoulmateSkillRef } from '@gen/refs';
import { SoulmateSkillItemUI } from '@gen/ui/soulmate/item/SoulmateSkillItemUI';
import { PathUtil } from '@/data/PathUtil';

/** Something that he does for the shops. */
export class SoulmateSkillItem extends SoulmateSkillItemUI {
  setData({ icon }: SoulmateSkillRef, level: number, isChosen: boolean) {
    this.imgIcon.skin = PathUtil.getItem(icon);
    this.imgIcon.gray = !level;
    this.imgFrame.skin = isChosen ? 'item-q4' : 'item-q2';
    this.imgLock.visible = !level;
    this.lbLevel.text = level ? `${level}级` : '';
  }
}

/*
 * Draws one group of the book: its pets, the attribute it gives, and either a mark that it is open
 * or a button to open it. What PetProxy says is read once in setData, so the row must be set again
 * to show a change.
 */
import type { PetGroupRef } from '@gen/refs';
import { PetBookBoxItemUI } from '@gen/ui/pet/item/PetBookBoxItemUI';
import { Language } from '@/data/Language';
import { UIHelper } from '@/game/view/common/UIHelper';
import { ItemVO } from '@/game/view/item/ItemVO';
import { openEntry } from '../openEntry';
import { PetProxy } from '../PetProxy';
import { PetUtil } from '../PetUtil';
import { groupAttrs, petsOfGroup } from '../petRules';

/** Friends in the book, and what they give together. */
export class PetBookBoxItem extends PetBookBoxItemUI {
  setData({ refId, name, desc }: PetGroupRef) {
    const { re } = PetProxy;
    const isOpen = re.isBookOpen(refId);
    const canOpen = re.canOpenGroup(refId);
    this.lbName.text = name;
    this.lbDesc.text = desc;
    this.listPets.renderHandler = ({ box }, _, petRefId: number) => {
      box.setFragment(new ItemVO(petRefId));
      box.gray = !re.isKnown(petRefId);
    };
    this.listPets.array = petsOfGroup(refId);
    // Only the first attribute left by the filter is shown, so a group needs at least one that is
    // not empty.
    const [attr] = PetUtil.filterAttrMax(groupAttrs(refId).getNotEmptyAttributions());
    this.attr.setData([attr!, true]);
    this.imgDone.visible = isOpen;
    this.btnOpen.visible = !isOpen;
    this.btnOpen.skin = canOpen ? 'btn-green' : 'btn-grey';
    // The grey button still takes clicks, to tell why the group cannot be opened.
    UIHelper.bindClick(this.btnOpen, event =>
      canOpen ? openEntry(refId, event) : UIHelper.showTips(Language.languagePet.petBookNotGetAll),
    );
  }
}

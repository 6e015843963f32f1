/*
 * Celebrates a pet's new star in a dialog and compares its attributes before and after. The
 * argument is the pet's unique id, and the proxy is asked for the pet anew each time. The old
 * values are not handed in but worked out again from the present pet with one star less.
 */
import { PetBreakSucViewUI } from '@gen/ui/pet/PetBreakSucViewUI';
import { Language } from '@/data/Language';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { LivingPet } from './item/LivingPet';
import { PetProxy } from './PetProxy';
import { PetUtil } from './PetUtil';
import { attrIdsOf } from './petRules';
import { type Row, showRows } from './successRows';

/** A pet has won a star. */
export class PetBreakSucView extends BaseMediator<PetBreakSucViewUI, number> {
  static readonly NAME = 'PetBreakSucView';

  private get pet() {
    return PetProxy.re.getPetInfoByUniqueId(this.getArgs());
  }

  init() {
    this.toDialog();
    this._atlasNames = ['pet', 'talent'];
    if (this.pet) this._pictures = [LivingPet.pictureOf(this.pet.itemRefId, '-happy')];
    this.setViewComponent(new PetBreakSucViewUI());
  }

  override onInitUI() {
    const { pet, ui } = this;
    // Without a pet there is nothing to compare, so the dialog closes itself.
    if (!pet) return this.onBtnClose();
    const { itemRefId, level, injectionInfo, breakLevel } = pet;
    ui.pet.show(itemRefId);
    ui.pet.cheer('icon/glowing-star');
    ui.stars.show(breakLevel);
    // Only the stars differ between the two sets: at breakLevel 3 they are worked out for 2 and 3,
    // with level and injection unchanged.
    const [old, now] = [breakLevel - 1, breakLevel].map(stars =>
      PetUtil.getPetAttribution(itemRefId, {
        itemRefId,
        level,
        injectionInfo,
        breakLevel: stars,
      }).calculateSelfRatio(),
    );
    const rows = attrIdsOf(itemRefId).map(
      (attr): Row => [
        `${PetUtil.getPetAttrChineseName(attr)}:`,
        PetUtil.getPetAttrShowStr(old!.getAttrVOByType(attr)),
        PetUtil.getPetAttrShowStr(now!.getAttrVOByType(attr)),
      ],
    );
    showRows(ui, [[Language.languagePet.petBreakSucName, String(breakLevel - 1), String(breakLevel)], ...rows]);
  }
}

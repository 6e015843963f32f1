/*
 * Celebrates a pet's new injection level in a dialog that sets the old values beside the new. The
 * unique id in the argument leads to the pet, and soulOf() gives the table entries for its present
 * level and the one before. Both entries are turned into rows for showRows().
 */
import { PetInjectSucViewUI } from '@gen/ui/pet/PetInjectSucViewUI';
import { eOpenRefId } from '@/data/constants';
import { Language } from '@/data/Language';
import { MathUtil } from '@/data/MathUtil';
import { FightAttributionVO } from '@/game/view/fight/FightAttributionVO';
import { StringUtil } from '@/qj/util/StringUtil';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { LivingPet } from './item/LivingPet';
import { PetProxy } from './PetProxy';
import { PetUtil } from './PetUtil';
import { attrIdsOf, soulOf } from './petRules';
import { type Row, showRows } from './successRows';

/** A pet has reached the next stage of injection. */
export class PetInjectSucView extends BaseMediator<PetInjectSucViewUI, number> {
  static readonly NAME = 'PetInjectSucView';
  static readonly fnId = eOpenRefId.pet;

  private get pet() {
    return PetProxy.re.getPetInfoByUniqueId(this.getArgs());
  }

  init() {
    this.toDialog();
    this._atlasNames = ['pet'];
    if (this.pet) this._pictures = [LivingPet.pictureOf(this.pet.itemRefId, '-happy')];
    this.setViewComponent(new PetInjectSucViewUI());
  }

  override onInitUI() {
    const { pet, ui } = this;
    if (!pet) return this.onBtnClose();
    const { itemRefId, injectionInfo } = pet;
    ui.pet.show(itemRefId);
    ui.pet.cheer();
    // The pet already has its new level: at 4 the entries for 3 and 4 are compared.
    const [before, after] = [soulOf(itemRefId, injectionInfo.level - 1), soulOf(itemRefId, injectionInfo.level)];
    // If either entry is lacking, the dialog stays open with the cheering pet but without rows.
    if (!before || !after) return;
    const { petInjectSucName, petInjectSucMaxName } = Language.languagePet;
    const [old, now] = [before, after].map(({ effect }) => FightAttributionVO.parseByArr(effect));
    // Two rows for each attribute, what the level gives and the figure from its column in the
    // table. With the row of levels on top, three attributes make 1 + 3 × 2 = 7 rows.
    const rows = attrIdsOf(itemRefId).flatMap((attr): Row[] => {
      const name = PetUtil.getPetAttrChineseName(attr);
      const column = PetUtil.getInjectTableKey(attr);
      const shown = (set?: FightAttributionVO) => PetUtil.getPetAttrShowStr(set!.getAttrVOByType(attr));
      return [
        [`${name}:`, shown(old), shown(now)],
        [
          `${StringUtil.format(petInjectSucMaxName, name)}:`,
          MathUtil.brief(before[column]),
          MathUtil.brief(after[column]),
        ],
      ];
    });
    showRows(ui, [[petInjectSucName, before.level + Language.p908, after.level + Language.p908], ...rows]);
  }
}

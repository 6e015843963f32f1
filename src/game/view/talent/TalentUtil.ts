import type { ItemTalentBox } from './item/ItemTalentBox';
import type { TalentInfoVO } from './TalentInfoVO';

/** Draws talents in cells. */
export class TalentUtil {
  static setBase(view: ItemTalentBox, talent: TalentInfoVO, _star: number) {
    view.setTalent(talent.talentRefId);
  }

  static setDefaultBase(view: ItemTalentBox, talentRefId: number, _star: number) {
    view.setTalent(talentRefId);
  }

  static clearBase(view: ItemTalentBox) {
    view.setEmpty(true, '');
  }
}

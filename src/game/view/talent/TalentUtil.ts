import type { ItemTalentBox } from './item/ItemTalentBox';
import type { TalentInfoVO } from './TalentInfoVO';

const STARS = 5;

/** Draws talents in cells. */
export class TalentUtil {
  static setBase(view: ItemTalentBox, { talentRefId }: TalentInfoVO, star: number) {
    TalentUtil.setDefaultBase(view, talentRefId, star);
  }

  static setDefaultBase(view: ItemTalentBox, talentRefId: number, star: number) {
    view.setTalent(talentRefId, star);
  }

  static clearBase(view: ItemTalentBox) {
    view.setEmpty(true, '');
  }

  /** Five places: the sixth star is a finer one in the first place, and so on. */
  static getStarArrCommon1(star: number) {
    return Array.from({ length: STARS }, (_, i) => ({
      skin: `talent/${i < star - STARS ? 'star-high' : i < star ? 'star' : 'star-off'}`,
    }));
  }
}

import { ClothingSuitRefMgr } from '@/data/ref/ClothingSuitRefMgr';
import { ClothingSuitShowThemeFreeDialog } from './ClothingSuitShowThemeFreeDialog';

/** The same for the seat of honour: whatever fits the theme of the day stands first. */
export class ClothingSuitShowThemeDialog extends ClothingSuitShowThemeFreeDialog {
  static override readonly NAME = 'ClothingSuitShowThemeDialog';
  protected override readonly title = '主题展位';

  protected override getExhibits() {
    const types = this.bo.getCurClothingSuitShowSuitTypeRefIds();
    const fits = (suitRefId: number) =>
      types.includes(ClothingSuitRefMgr.it.getClothingSuitRefById(suitRefId)!.suitTypeRefId);
    const exhibits = super.getExhibits();
    return [true, false].flatMap(isFitting => exhibits.filter(({ suitRefId }) => fits(suitRefId) === isFitting));
  }
}

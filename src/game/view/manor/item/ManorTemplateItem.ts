/*
 * Fills the row of a ready arrangement. The layout string is parsed once, and the result serves
 * the count of lacking pieces, the button and the small map alike.
 */
import type { ManorTemplateRef } from '@gen/refs';
import { ManorTemplateItemUI } from '@gen/ui/manor/item/ManorTemplateItemUI';
import { ManorAreaRefMgr } from '@/data/ref/ManorAreaRefMgr';
import { ManorArea } from '../ManorArea';
import { ManorProxy } from '../ManorProxy';
import { layoutOf } from '../manorRules';
import { missing, useLayout } from '../useLayout';

const SCALE = 0.43;

/** A ready arrangement, as it will look. */
export class ManorTemplateItem extends ManorTemplateItemUI {
  setData({ name, areaId, layout }: ManorTemplateRef, done: () => void) {
    const area = ManorAreaRefMgr.it.getRef(areaId)!;
    const furniture = layoutOf(areaId, layout);
    const lacking = missing(areaId, furniture);
    this.lbName.text = `${area.name}·${name}`;
    const isOpen = ManorProxy.re.areaIds.includes(areaId);
    // A locked area is named first, even when pieces are lacking too.
    this.lbOwned.text = !isOpen ? '区域未解锁' : lacking ? `还缺${lacking}件家具` : '家具已齐';
    this.btnUse.skin = lacking || !isOpen ? 'btn-grey' : 'btn-yellow';
    // Bound also while the button is grey.
    this.btnUse.onClick(() => useLayout(areaId, furniture, done));
    // A row can be filled again; without this the old picture would stay beneath the new one.
    for (const old of this.preview.removeChildren()) old.destroy();
    const picture = this.preview.addChild(new ManorArea(area));
    picture.lock(false);
    picture.draw(furniture);
    picture.scale.set(SCALE);
    picture.position.set(this.preview.width / 2, 30);
  }
}

import { PetBreakAttrItemUI } from '@gen/ui/pet/item/PetBreakAttrItemUI';
import type { Image, UIComponent, VBox } from '@/qj/engine';
import { PetUtil } from './PetUtil';

export type Row = [name: string, before: string, after: string];

const EDGE = 16;
const BELOW = 36;

/** Fills the window that tells what a step has changed, and makes it as high as that needs. */
export function showRows(ui: UIComponent & { boxRows: VBox; imgInner: Image }, rows: Row[]) {
  for (const row of rows) PetUtil.setBox(ui.boxRows.addChild(new PetBreakAttrItemUI()), ...row);
  ui.imgInner.height = ui.boxRows.height + 2 * EDGE;
  ui.height = ui.imgInner.y + ui.imgInner.height + BELOW;
}

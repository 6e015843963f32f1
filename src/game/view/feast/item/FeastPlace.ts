/*
 * Draws one place to search, with icon and name from its row.
 */
import type { FeastPlaceRef } from '@gen/refs';
import { FeastPlaceUI } from '@gen/ui/feast/item/FeastPlaceUI';

/** Where something may lie about. */
export class FeastPlace extends FeastPlaceUI {
  show({ icon, name }: FeastPlaceRef) {
    this.imgIcon.skin = `ui/item/${icon}.png`;
    this.lbName.text = name;
  }
}

/*
 * Draws one place for a line, engraved or still empty, from a single flag.
 */
import { VehicleEpigraphHoleItemUI } from '@gen/ui/vehicle/item/VehicleEpigraphHoleItemUI';

/** A place for a line. */
export class VehicleEpigraphHoleItem extends VehicleEpigraphHoleItemUI {
  setData(isEngraved: boolean) {
    this.imgHole.skin = isEngraved ? 'item-q4' : 'item-empty';
    this.imgLine.visible = isEngraved;
  }
}

import { MainCityRollingCircleItemUI } from '@gen/ui/mainCity/item/MainCityRollingCircleItemUI';

/** A dot below the carousel for each activity. */
export class MainCityRollingCircleItem extends MainCityRollingCircleItemUI {
  set isOn(on: boolean) {
    this.imgCircle.skin = on ? 'plate' : 'plate-dark';
  }
}

import { StallStreetNameItemUI } from '@gen/ui/stall/item/StallStreetNameItemUI';

/** The name of a street; a tag says that a stall is free there. */
export class StallStreetNameItem extends StallStreetNameItemUI {
  setData({ name, isOn, isFree }: { refId: number; name: string; isOn: boolean; isFree: boolean }) {
    this.imgOn.visible = isOn;
    this.lbStreet.text = name;
    this.lbStreet.color = isOn ? '#FFFFFF' : '#7A4426';
    this.imgFree.visible = this.lbFree.visible = isFree;
  }
}

import { IndustryTypeTabItemUI } from '@gen/ui/industry/IndustryTypeTabItemUI';

/** A kind of furniture to choose from. */
export class IndustryTypeTabItem extends IndustryTypeTabItemUI {
  set selected(selected: boolean) {
    this.imgOn.visible = selected;
    this.lbName.color = selected ? '#FFFFFF' : '#7A4426';
  }
}

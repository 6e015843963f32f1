import { ManonParentTypeItemUI } from '@gen/ui/manor/item/ManonParentTypeItemUI';
import { ManorProxy } from '../ManorProxy';

const IN_USE = 0;
const NAME = 'ManorParentTypeItem';

/** The tab of a furniture type: how many of its pieces fit the managed area, and whether there are new ones. */
export class ManorParentTypeItem extends ManonParentTypeItemUI {
  override name = NAME;
  private type = IN_USE;

  setData(type: number) {
    this.type = type;
    this.name = NAME + type;
    this.lbTitle.text = ManorProxy.re.getFurnitureParentTypeName(type);
    const count = ManorProxy.re.getFurnitureForArea(type).length;
    this.imgCount.visible = count > 0;
    this.lbCount.text = String(count);
    this.drawNew();
  }

  set selected(selected: boolean) {
    this.imgSelect.visible = selected;
    this.lbTitle.color = selected ? '#ffffff' : '#a18e64';
    this.lbTitle.stroke = selected ? 4 : 0;
    this.lbTitle.strokeColor = '#ee685f';
    this.drawNew();
  }

  private drawNew() {
    this.imgNew.visible = this.type !== IN_USE && ManorProxy.re.checkTypeHasNewFurniture(this.type);
  }
}

import { Box } from './Box';
import { Button } from './Button';

/** The selected tab covers the upper edge of the page below, the others end at it. */
const PAGE_EDGE = 5;

/** Buttons of which one is selected: those of the layout, or one for each of its `labels`. */
export class Tab extends Box {
  /** Asked before a tap selects another one; `false` keeps the old one. */
  canSelect: ((index: number) => boolean) | null = null;
  onSelect: ((index: number) => void) | null = null;
  skin = 'tab-off';
  selectedSkin = 'tab-on';
  style = 'tabOff';
  selectedStyle = 'tabOn';
  itemWidth = 230;
  itemHeight = 88;
  space = 6;
  /** How much lower the labels stand, where a picture is above them. */
  labelDown = 0;
  private index = -1;

  get items() {
    return this.children.filter(child => child instanceof Button);
  }

  get labels() {
    return this.items.map(item => item.label).join(',');
  }
  /** Separated by commas. */
  set labels(value: string) {
    for (const item of this.items) item.destroy();
    for (const label of value ? value.split(',') : []) this.addItem(label);
    this.selectedIndex = this.index;
  }

  addItem(label: string) {
    const item = new Button();
    const { skin, selectedSkin, style, selectedStyle, itemWidth: width, itemHeight: height } = this;
    Object.assign(item, { skin, selectedSkin, style, selectedStyle, width, height, label, pressedScale: 1 });
    item.x = this.items.length * (width + this.space);
    this.addChild(item);
    return item;
  }

  get selectedIndex() {
    return this.index;
  }
  set selectedIndex(value: number) {
    const changed = value !== this.index;
    this.index = value;
    for (const [index, item] of this.items.entries()) {
      item.selected = index === value;
      item.labelY = this.labelDown + (item.selected ? 1 : 6);
      item.height = this.itemHeight - (item.selected ? 1 : PAGE_EDGE + 1);
      item.isFree = true;
      item.onClick(() => this.tap(index));
    }
    if (changed && value >= 0) this.onSelect?.(value);
  }

  private tap(index: number) {
    if (index !== this.index && (this.canSelect?.(index) ?? true)) this.selectedIndex = index;
  }
}

import { DyRankActivityTabUI } from '@gen/ui/dynamicActivity/dyRankActivity/item/DyRankActivityTabUI';

/** Picture and name on a tab of the hub. */
export class DyRankActivityTab extends DyRankActivityTabUI {
  setData(icon: string, name: string) {
    this.imgIcon.skin = icon;
    this.lbName.text = name;
    this.isSelect = false;
  }

  set isSelect(selected: boolean) {
    this.lbName.style = selected ? 'tabOn' : 'tabOff';
  }
}

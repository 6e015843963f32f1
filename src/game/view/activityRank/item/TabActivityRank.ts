import { TabActivityRankUI } from '@gen/ui/activityRank/TabActivityRankUI';

const SMALL = { x: 26, y: 36, width: 52, height: 52 };
const LARGE = { x: 21, y: 22, width: 62, height: 62 };

/** Picture and name of a page, in the bar at the bottom. */
export class TabActivityRank extends TabActivityRankUI {
  setData(icon: string, name: string) {
    this.imgIcon.skin = icon;
    this.lbName.text = name;
    this.isSelect = false;
  }

  set isSelect(selected: boolean) {
    Object.assign(this.imgIcon, selected ? LARGE : SMALL);
    this.lbName.style = selected ? 'btnSmall btn-red' : 'tabOff';
    this.lbName.fontSize = 22;
  }
}

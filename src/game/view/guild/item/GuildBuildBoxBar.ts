import { GuildBuildBoxBarUI } from '@gen/ui/guild/item/GuildBuildBoxBarUI';
import { GuildBoxRefMgr } from '@/data/ref/GuildBoxRefMgr';
import type { GuildBuildBoxShowVO } from '../GuildBuildBoxShowVO';

/** Behind the last box the bar goes on a little. */
const TO_LAST_BOX = 0.9;

/** The day's boxes on their way. */
export class GuildBuildBoxBar extends GuildBuildBoxBarUI {
  setData(boxes: GuildBuildBoxShowVO) {
    this.pbDaily.value = boxes.passed === 1 ? 1 : boxes.passed * TO_LAST_BOX;
    this.list.renderHandler = (cell, index, box) => cell.setData(box, boxes.getStateOfIndex(index));
    this.list.array = GuildBoxRefMgr.it.getRefs();
  }
}

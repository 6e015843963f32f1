/*
 * Draws one door of the trial by its refId, with its lock, its done mark and a frame for the
 * selected one.
 */
import { GuildDoorItemUI } from '@gen/ui/guild/item/GuildDoorItemUI';
import { GuildBossRefMgr } from '@/data/ref/GuildBossRefMgr';
import { isBeaten, isOpen } from '../trial';

/** A door of the trial, with whoever stands in it. */
export class GuildDoorItem extends GuildDoorItemUI {
  setData(refId: number, isSelected: boolean) {
    const { talents } = GuildBossRefMgr.it.getGuildBossRefById(refId)!;
    this.imgCard.skin = isSelected ? 'item-q4' : 'item-q0';
    // Only the first talent gives the head: “12|7” leads to ui/talent/head/12.png.
    this.imgHead.skin = `ui/talent/head/${talents.split('|')[0]}.png`;
    this.imgLock.visible = !isOpen(refId);
    this.imgDone.visible = isBeaten(refId);
    this.lbNumber.text = `${refId}`;
  }
}

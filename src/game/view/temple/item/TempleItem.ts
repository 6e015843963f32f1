/*
 * Shows one spirit's head and marks the chosen one twice, by the frame's skin and by an extra
 * picture.
 */
import type { TempleRef } from '@gen/refs';
import { TempleItemUI } from '@gen/ui/temple/item/TempleItemUI';

/** A spirit to choose. */
export class TempleItem extends TempleItemUI {
  show({ art }: TempleRef, isChosen: boolean) {
    this.imgFrame.skin = isChosen ? 'item-q4' : 'item-q2';
    this.imgChosen.visible = isChosen;
    this.imgHead.skin = `temple/${art}`;
  }
}

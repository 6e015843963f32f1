/*
 * Draws one place in the album from the static card row and the player's own card, if there is
 * one. An owned card shows its picture, a missing one its name and a lock.
 */
import type { SoulmateCardRef } from '@gen/refs';
import { SoulmateMeetCardItemUI } from '@gen/ui/soulmateMeet/item/SoulmateMeetCardItemUI';
import { SoulmateProxy } from '@/game/view/soulmate/SoulmateProxy';
import { RPMgr } from '@/qj/redpoint/RPMgr';
import { canGoOn } from '../soulmateMeetCtrl';

export const smallPicture = (cardRefId: number) => `ui/soulmateMeet/small/${cardRefId}.png`;

/** A card in the album, or the place that waits for one. */
export class SoulmateMeetCardItem extends SoulmateMeetCardItemUI {
  setData({ refId, name }: SoulmateCardRef, isChosen: boolean) {
    const card = SoulmateProxy.re.cards.get(refId);
    this.imgHot.visible = isChosen;
    this.imgOff.visible = this.imgLock.visible = !card;
    this.imgCard.skin = card ? smallPicture(refId) : '';
    this.lbName.text = card ? '' : name;
    // Hidden for a missing card and also at level 0, when a card is owned but no scene of it has
    // been read.
    this.imgLevel.visible = this.lbLevel.visible = !!card?.data.level;
    this.lbLevel.text = `${card?.data.level}幕`;
    RPMgr.setIcon(!!card && canGoOn(card), this);
  }
}

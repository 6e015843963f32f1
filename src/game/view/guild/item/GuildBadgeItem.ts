/*
 * Shows one badge and marks the chosen one by its frame; without a second argument the badge
 * counts as not chosen.
 */
import type { GuildBadgeRef } from '@gen/refs';
import { GuildBadgeItemUI } from '@gen/ui/guild/item/GuildBadgeItemUI';
import { badgeSkin } from '../GuildMainShowVO';

/** A badge to choose. */
export class GuildBadgeItem extends GuildBadgeItemUI {
  setData({ refId }: GuildBadgeRef, isChosen = false) {
    this.imgBadge.skin = badgeSkin(refId);
    this.imgFrame.skin = isChosen ? 'item-q4' : 'item-empty';
  }
}

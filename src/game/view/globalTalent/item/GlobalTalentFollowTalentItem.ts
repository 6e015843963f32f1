/*
 * Draws the common part of a row and adds the name of the city, since the people followed may live
 * in different ones.
 */
import type { net } from '@gen/net';
import { GlobalTalentFollowTalentItemUI } from '@gen/ui/globalTalent/item/GlobalTalentFollowTalentItemUI';
import { cityNameOf, drawFriend } from '../drawFriend';

/** Somebody whom the player follows, wherever he lives. */
export class GlobalTalentFollowTalentItem extends GlobalTalentFollowTalentItemUI {
  setData({ refId }: net.CmdGlobalTalentVO) {
    drawFriend(this, refId);
    this.lbCity.text = cityNameOf(refId);
  }
}

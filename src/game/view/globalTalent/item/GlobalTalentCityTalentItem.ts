import type { GlobalTalentRef } from '@gen/refs';
import { GlobalTalentCityTalentItemUI } from '@gen/ui/globalTalent/item/GlobalTalentCityTalentItemUI';
import { drawFriend } from '../drawFriend';

/** Somebody who lives in the city, and what he does there. */
export class GlobalTalentCityTalentItem extends GlobalTalentCityTalentItemUI {
  setData({ talentRefId, desc }: GlobalTalentRef) {
    drawFriend(this, talentRefId);
    this.lbDesc.text = desc;
  }
}

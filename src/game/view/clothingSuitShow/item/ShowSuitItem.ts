/*
 * Draws one suit as a card with its icon, profit and a single mark, either for a given seat or,
 * without a place, for lending. The BO tells where the suit stands already and which types fit the
 * theme.
 */
import { ShowSuitItemUI } from '@gen/ui/clothingSuitShow/item/ShowSuitItemUI';
import { GlobalData } from '@/data/GlobalData';
import { Language } from '@/data/Language';
import { PathUtil } from '@/data/PathUtil';
import { ClothingSuitRefMgr } from '@/data/ref/ClothingSuitRefMgr';
import { ClothingSuitShowRefMgr } from '@/data/ref/ClothingSuitShowRefMgr';
import type { Place } from '../ClothingSuitShowBO';
import { ClothingSuitShowProxy } from '../ClothingSuitShowProxy';
import { type Exhibit, profitOf } from '../suitShowRules';

/** A suit that could stand on a seat; without a seat, one to be lent. */
export class ShowSuitItem extends ShowSuitItemUI {
  setData(exhibit: Exhibit, place?: Place) {
    const bo = ClothingSuitShowProxy.re.getClothingSuitShowBO();
    const suit = ClothingSuitRefMgr.it.getClothingSuitRefById(exhibit.suitRefId)!;
    const types = bo.getCurClothingSuitShowSuitTypeRefIds();
    // Without a place there is no show to reckon with, so the profit is that of show 1.
    const show = ClothingSuitShowRefMgr.it.getClothingSuitShowRefById(place?.showRefId ?? 1)!;
    const taken = place && bo.placeOf(exhibit);
    const isHere = !!taken && taken.seatRefId === place.seatRefId;
    const isBorrowed = exhibit.playerId !== GlobalData.player.playerId;
    this.imgCard.skin = isHere ? 'card-hot' : 'card';
    PathUtil.getDressSuitIconPathByRef(suit, this.imgIcon);
    this.lbName.text = suit.name;
    this.lbProfit.text = `${profitOf(show, suit, types)}/${Language.p150}`;
    // One mark at most, the first that holds: on this very seat, on another seat, borrowed.
    // Fitting the theme shows just when none of these does; without a place the first two can't
    // occur.
    const mark = isHere ? Language.y14 : taken ? Language.p386 : isBorrowed ? Language.x13 : '';
    const isFitting = types.includes(suit.suitTypeRefId);
    this.imgMark.visible = !!mark || isFitting;
    this.imgMark.skin = mark ? 'tag-green' : 'tag-gold';
    this.lbMark.text = mark || '合主题';
  }
}

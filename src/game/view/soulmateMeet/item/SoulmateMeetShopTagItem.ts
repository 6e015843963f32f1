/*
 * Draws the tab of a shop with the name of the soulmate whose cards it sells. The tab keeps the
 * shop id and whether the player has that soulmate, so that `select` can redraw it without new
 * data.
 */
import { SoulmateMeetShopTagItemUI } from '@gen/ui/soulmateMeet/item/SoulmateMeetShopTagItemUI';
import { SoulmateRefMgr } from '@/data/ref/SoulmateRefMgr';
import { SoulmateProxy } from '@/game/view/soulmate/SoulmateProxy';
import { soulmateOfShop } from '../cardShops';

/** The tab of a card shop; pale until its owner is a soulmate. */
export class SoulmateMeetShopTagItem extends SoulmateMeetShopTagItemUI {
  shopId = 0;
  isFriend = false;

  setData(shopId: number, isFirst: boolean) {
    const soulmateRefId = soulmateOfShop(shopId);
    this.shopId = shopId;
    // Must be set before `select` runs, which takes the paleness of the title from it.
    this.isFriend = !!SoulmateProxy.re.getInfo(soulmateRefId);
    this.lbTitle.text = SoulmateRefMgr.it.getSoulmateRefById(soulmateRefId)!.name;
    this.select(isFirst);
  }

  select(isChosen: boolean) {
    this.imgTab.skin = isChosen ? 'tab-on' : 'tab-off';
    this.imgTab.height = isChosen ? 87 : 82;
    this.lbTitle.style = isChosen ? 'tabOn' : 'tabOff';
    this.lbTitle.alpha = this.isFriend ? 1 : 0.5;
  }
}

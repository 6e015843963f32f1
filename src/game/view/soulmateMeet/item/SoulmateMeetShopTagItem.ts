import { SoulmateMeetShopTagItemUI } from '@gen/ui/soulmateMeet/item/SoulmateMeetShopTagItemUI';

/** The tab of a card shop. */
export class SoulmateMeetShopTagItem extends SoulmateMeetShopTagItemUI {
  shopId = 0;
  isFriend = false;

  setData(shopId: number, name: string, isFriend: boolean) {
    this.shopId = shopId;
    this.isFriend = isFriend;
    this.lbTitle.text = name;
    this.select(false);
  }

  select(isChosen: boolean) {
    this.imgTab.skin = isChosen ? 'tab-on' : 'tab-off';
    this.imgTab.height = isChosen ? 87 : 82;
    this.lbTitle.style = isChosen ? 'tabOn' : 'tabOff';
    this.lbTitle.alpha = this.isFriend ? 1 : 0.5;
  }
}

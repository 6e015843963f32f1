/*
 * Draws one row for a shop in one of three states: bought, for sale or still closed. Level and
 * income appear only for a bought shop; otherwise the row tells what is needed to get it.
 */
import { BuildingMakeSpeedItemUI } from '@gen/ui/building/item/BuildingMakeSpeedItemUI';
import { MathUtil } from '@/data/MathUtil';
import { UIHelper } from '@/game/view/common/UIHelper';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { BuildingUtil } from '../BuildingUtil';
import type { IndustryInfoVO } from '../IndustryInfoVO';
import { openShop } from '../openShop';

/** A shop of the city and what it earns. */
export class BuildingMakeSpeedItem extends BuildingMakeSpeedItemUI {
  setData(shop: IndustryInfoVO) {
    this.imgBuilding.skin = `shop/${BuildingUtil.getLook(shop)}`;
    this.imgBuilding.gray = !shop.isBought;
    this.lbName.text = shop.isBought ? `${shop.ref.name} ${shop.level}级` : shop.ref.name;
    this.lbIncome.text = shop.isBought ? `${MathUtil.brief(BuildingUtil.getShopIncome(shop))}/分` : whatItTakes(shop);
    this.lbIncome.color = shop.isBought ? '#2E8B45' : '#94674A';
    // A shop for sale gets the buying look, but the click leads through `openShop` in every state.
    this.btnGo.skin = shop.isBuyable ? 'btn-yellow' : 'btn-blue';
    this.btnGo.label = shop.isBuyable ? '购买' : '前往';
    UIHelper.bindClick(this.btnGo, ({ target }) => openShop(shop.refId, target));
  }
}

/** Until somebody may buy a shop, his level counts, then its price. */
function whatItTakes({ ref, isBuyable }: IndustryInfoVO) {
  if (!isBuyable) return ref.taskDesc;
  // Only the first entry of the cost is shown, so a shop for sale needs at least one.
  const [price] = ItemUtils.design2itemList(ref.cost);
  return `${MathUtil.brief(price!.count)}铜钱就能开张`;
}

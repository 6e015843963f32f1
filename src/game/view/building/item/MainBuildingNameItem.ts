import { MainBuildingNameItemUI } from '@gen/ui/building/item/MainBuildingNameItemUI';
import { MathUtil } from '@/data/MathUtil';
import { shopBadge } from '@/game/view/common/badgePath';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import type { RPIcon } from '@/qj/redpoint/badges';
import { RPMgr } from '@/qj/redpoint/RPMgr';
import type { IndustryInfoVO } from '../IndustryInfoVO';

/** The plate below a shop on the city map: its name and level, or how it can be had. Free plots have a sign instead. */
export class MainBuildingNameItem extends MainBuildingNameItemUI {
  setData(shop: IndustryInfoVO, isFree: boolean) {
    const { ref, level, workerNum, isBought, isBuyable } = shop;
    this.boxName.visible = this.boxPeople.visible = isBought;
    this.btnBuy.visible = isBuyable;
    if (isBuyable) this.drawPrice(shop);
    this.boxLock.visible = !isBought && !isBuyable && !isFree;
    this.labName.text = ref.name;
    this.labLevel.text = `${level}级`;
    this.labPeopleNum.text = String(workerNum);
    this.labCondition.text = `角色${ref.playerLevel}级开放`;
    // Beside the level, not on it.
    const callback = (badge: RPIcon) => Object.assign(badge, { top: -18, right: -12 });
    RPMgr.setNode(this.boxName, shopBadge(ref.refId), null, { callback });
  }

  /** Who can't pay yet reads how much he saves for. */
  drawPrice({ ref }: IndustryInfoVO) {
    const [price] = ItemUtils.design2itemList(ref.cost);
    const canPay = ItemUtils.isCostEnough(ref.cost);
    this.btnBuy.skin = canPay ? 'btn-green' : 'btn-grey';
    this.btnBuy.label = canPay ? '可购买' : `需${MathUtil.brief(price!.count)}`;
  }
}

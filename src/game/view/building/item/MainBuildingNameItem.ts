import { MainBuildingNameItemUI } from '@gen/ui/building/item/MainBuildingNameItemUI';
import { shopBadge } from '@/game/view/common/badgePath';
import type { RPIcon } from '@/qj/redpoint/badges';
import { RPMgr } from '@/qj/redpoint/RPMgr';
import type { IndustryInfoVO } from '../IndustryInfoVO';

/** The plate below a shop on the city map: its name and level, or how it can be had. Free plots have a sign instead. */
export class MainBuildingNameItem extends MainBuildingNameItemUI {
  setData(shop: IndustryInfoVO, isFree: boolean) {
    const { ref, level, workerNum, isBought, isBuyable } = shop;
    this.boxName.visible = this.boxPeople.visible = isBought;
    this.btnBuy.visible = isBuyable;
    this.boxLock.visible = !isBought && !isBuyable && !isFree;
    this.labName.text = ref.name;
    this.labLevel.text = `${level}级`;
    this.labPeopleNum.text = String(workerNum);
    this.labCondition.text = `角色${ref.playerLevel}级开放`;
    // Beside the level, not on it.
    const callback = (badge: RPIcon) => Object.assign(badge, { top: -18, right: -12 });
    RPMgr.setNode(this.boxName, shopBadge(ref.refId), null, { callback });
  }
}

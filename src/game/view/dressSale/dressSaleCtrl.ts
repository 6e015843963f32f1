import { CmdCode, net } from '@gen/net';
import { eOpenRefId } from '@/data/constants';
import { PlayerAppendInfoProxy } from '@/data/PlayerAppendInfoProxy';
import { ACTIVITY_CAUSES } from '@/game/view/dynamicActivity/activityCtrl';
import { DynamicActivityProxy } from '@/game/view/dynamicActivity/DynamicActivityProxy';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { RPBaseCtrl } from '@/qj/redpoint/RPBaseCtrl';
import { RPBaseFn } from '@/qj/redpoint/RPBaseFn';
import { DressSaleProxy } from './DressSaleProxy';

const seenKey = (activityId: string) => `RPDressSale${activityId}`;

class DressSaleFn extends RPBaseFn {
  protected onCheck() {
    const { info } = DressSaleProxy.re;
    if (!info) return false;
    const isSeen = PlayerAppendInfoProxy.re.getJson(seenKey(info.activityId), false);
    this.toggle(!isSeen || canBuySomething(), this.prePath());
    return true;
  }
}

/** Something that the player can pay for, and has not bought yet. */
function canBuySomething() {
  const { re } = DressSaleProxy;
  return re
    .getTabRefs()
    .flatMap(({ refId }) => re.getShopRefs(refId))
    .some(({ refId, cost }) => cost && ItemUtils.isCostEnough(cost) && !re.getItem(refId)?.buyCount);
}

/** The badge of the sale: it is new, or something is within reach. */
class DressSaleCtrl extends RPBaseCtrl {
  protected readonly fn = new DressSaleFn(this, eOpenRefId.DressSale);
  protected readonly causes = [...ACTIVITY_CAUSES, CmdCode.ItemBc, CmdCode.PlayerAppendInfoSave];

  override throttle() {
    if (this.fn.isUse() && DynamicActivityProxy.re.activityIsOpen(net.CmdEnumActivityType.GarmentShop))
      super.throttle();
  }

  /** The player has looked at the sale. */
  see(activityId: string) {
    const { re } = PlayerAppendInfoProxy;
    if (!re.getJson(seenKey(activityId), false)) re.sendPlayerAppendInfoSave(seenKey(activityId), 'true');
  }
}

export const RPDressSaleCtrl = new DressSaleCtrl();

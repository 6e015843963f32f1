import { CmdCode, net } from '@gen/net';
import { eOpenRefId } from '@/data/constants';
import { PlayerAppendInfoProxy } from '@/data/PlayerAppendInfoProxy';
import { ACTIVITY_CAUSES, dueBadge } from '@/game/view/dynamicActivity/activityCtrl';
import { isInWardrobe } from '@/game/view/item/askForSecond';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { RPBadge } from '@/qj/redpoint/RPBadge';
import { DressSaleProxy } from './DressSaleProxy';
import { isClothes } from './saleRules';

const seenKey = (activityId: string) => `RPDressSale${activityId}`;

/** Something to wear that the player can pay for and lacks: nothing else is a reason to come. */
function canBuySomething() {
  const { re } = DressSaleProxy;
  return re
    .getTabRefs()
    .flatMap(({ refId }) => re.getShopRefs(refId))
    .filter(goods => !re.getItem(goods.refId)?.buyCount && isClothes(goods) && !isInWardrobe(goods.reward))
    .some(({ cost }) => cost && ItemUtils.isCostEnough(cost));
}

/** The badge of the sale: it is new, or something is within reach. */
class DressSaleCtrl extends RPBadge {
  constructor() {
    const isDue = () => {
      const { info } = DressSaleProxy.re;
      return !!info && (!PlayerAppendInfoProxy.re.getJson(seenKey(info.activityId), false) || canBuySomething());
    };
    const causes = [...ACTIVITY_CAUSES, CmdCode.ItemBc, CmdCode.PlayerAppendInfoSave];
    super(eOpenRefId.DressSale, causes, isDue, dueBadge(net.CmdEnumActivityType.GarmentShop));
  }

  /** The player has looked at the sale. */
  see(activityId: string) {
    const { re } = PlayerAppendInfoProxy;
    if (!re.getJson(seenKey(activityId), false)) re.sendPlayerAppendInfoSave(seenKey(activityId), 'true');
  }
}

export const RPDressSaleCtrl = new DressSaleCtrl();

/*
 * Lights a badge while a level the player has reached has a free package not yet taken; priced
 * ones don't count. The commands named are those behind its inputs: the set of taken packages and
 * the player's level.
 */
import { CmdCode } from '@gen/net';
import { eOpenRefId } from '@/data/constants';
import { GlobalData } from '@/data/GlobalData';
import { rechecks } from '@/game/view/redPoint/rechecks';
import { RPBadge } from '@/qj/redpoint/RPBadge';
import { VipProxy } from './VipProxy';
import { isFreePackage } from './vipRules';

/** A package that costs nothing waits for the player. */
export const vipCtrl = new RPBadge(eOpenRefId.vip, [CmdCode.VipInfo, CmdCode.VipBuyGift, CmdCode.PlayerBc], () =>
  VipProxy.re
    .getAllShowVipRefs()
    .some(
      ({ refId, price }) =>
        refId <= GlobalData.player.vipLevel && isFreePackage(price) && !VipProxy.re.isBuyVipPackage(refId),
    ),
);

rechecks.anyFlag.push(() => vipCtrl.throttle());

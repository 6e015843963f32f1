import { CmdCode, net } from '@gen/net';
import { eOpenRefId } from '@/data/constants';
import { GlobalData } from '@/data/GlobalData';
import { GetWayMgr } from '@/game/view/common/GetWayMgr';
import { ACTIVITY_CAUSES, activityBadge } from '@/game/view/dynamicActivity/activityCtrl';
import { DynamicActivityProxy } from '@/game/view/dynamicActivity/DynamicActivityProxy';
import type { DynamicActivityVO } from '@/game/view/dynamicActivity/DynamicActivityVO';
import { RPBaseCtrl } from '@/qj/redpoint/RPBaseCtrl';
import { RPBaseFn } from '@/qj/redpoint/RPBaseFn';
import type { ConsumeShopRef } from './consumeRules';
import { KfLimitRankProxy } from './KfLimitRankProxy';

const { kfLimitRank, limitRank } = net.CmdEnumActivityType;

/** The presents of a race by what is spent. */
export const giftBadge = (info: DynamicActivityVO) => activityBadge(info, 'gift');

function hasGift(info: DynamicActivityVO) {
  const state = KfLimitRankProxy.re.getDictionaryKfLimitInfoVO(info.activityId);
  const isDue = ({ refId, price, vipExp }: ConsumeShopRef) =>
    !price && vipExp <= (GlobalData.player.cumulativeChargeDaily ?? 0) && !state!.getShopBuyCount(refId);
  const { re } = DynamicActivityProxy;
  return (
    !!state &&
    re.activityIsOpenAndGoing(info.activityId) &&
    info.getRefs<ConsumeShopRef>(KfLimitRankProxy.kfLimitRankShopRef).some(isDue)
  );
}

class KfLimitRankFn extends RPBaseFn {
  protected onCheck() {
    const races = DynamicActivityProxy.re.shown.filter(({ activityType }) =>
      [kfLimitRank, limitRank].includes(activityType),
    );
    for (const info of races) this.toggle(GetWayMgr.it.isOpen(info.ref.way) && hasGift(info), giftBadge(info));
    return true;
  }
}

/** Presents wait in a race by what is spent. What its stages and places owe is lit as in any activity. */
class KfLimitRankCtrl extends RPBaseCtrl {
  protected readonly fn = new KfLimitRankFn(this, eOpenRefId.activityPump);
  protected readonly causes = [...ACTIVITY_CAUSES, CmdCode.PlayerBc, CmdCode.FuncOpenBc];
}

export const kfLimitRankCtrl = new KfLimitRankCtrl();

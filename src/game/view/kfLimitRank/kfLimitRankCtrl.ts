import { CmdCode, net } from '@gen/net';
import { eOpenRefId } from '@/data/constants';
import { GetWayMgr } from '@/game/view/common/GetWayMgr';
import { ACTIVITY_CAUSES, activityBadge } from '@/game/view/dynamicActivity/activityCtrl';
import { isReady } from '@/game/view/dynamicActivity/activityRewards';
import { DynamicActivityProxy } from '@/game/view/dynamicActivity/DynamicActivityProxy';
import type { DynamicActivityVO } from '@/game/view/dynamicActivity/DynamicActivityVO';
import { RPBaseCtrl } from '@/qj/redpoint/RPBaseCtrl';
import { RPBaseFn } from '@/qj/redpoint/RPBaseFn';
import { ConsumeRace } from './ConsumeRace';

const { kfLimitRank, limitRank } = net.CmdEnumActivityType;

/** The presents of a race by what is spent. */
export const giftBadge = (info: DynamicActivityVO) => activityBadge(info, 'gift');

class KfLimitRankFn extends RPBaseFn {
  protected onCheck() {
    const races = DynamicActivityProxy.re.shown.filter(({ activityType }) =>
      [kfLimitRank, limitRank].includes(activityType),
    );
    for (const info of races)
      this.toggle(GetWayMgr.it.isOpen(info.ref.way) && new ConsumeRace(info).presents.some(isReady), giftBadge(info));
    return true;
  }
}

/** Presents wait in a race by what is spent. What its stages and places owe is lit as in any activity. */
class KfLimitRankCtrl extends RPBaseCtrl {
  protected readonly fn = new KfLimitRankFn(this, eOpenRefId.activityPump);
  protected readonly causes = [...ACTIVITY_CAUSES, CmdCode.FuncOpenBc];
}

export const kfLimitRankCtrl = new KfLimitRankCtrl();

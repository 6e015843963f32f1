import { CmdCode } from '@gen/net';
import { eOpenRefId, RPPath } from '@/data/constants';
import { GlobalData } from '@/data/GlobalData';
import { PlayerAppendInfoProxy } from '@/data/PlayerAppendInfoProxy';
import { ZeroBuyRefMgr } from '@/data/ref/ZeroBuyRefMgr';
import { rechecks } from '@/game/view/redPoint/rechecks';
import { RPBaseCtrl } from '@/qj/redpoint/RPBaseCtrl';
import { RPBaseFn } from '@/qj/redpoint/RPBaseFn';
import { RPPathMgr } from '@/qj/redpoint/RPPathMgr';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { ZeroBuyProxy } from './ZeroBuyProxy';
import { dueDays, isReturnDue } from './zeroBuyRules';

const root = RPPathMgr.prePath(eOpenRefId.zeroBuy);

export const RPZeroBuyPath = {
  /** The button of the gift that is shown. */
  select: RPPathMgr.p2(root, RPPath.ZERO_BUY),
  tab: (refId: number) => RPPathMgr.p2(root, refId),
  /** Something has come back, or waits for today: the only thing that the city tells. */
  due: RPPathMgr.p2(root, RPPathMgr.Other),
};

/** The saved flag that says whether somebody has looked at a gift. */
export const flagOf = (refId: number) => `ZeroBuy${refId}`;

class ZeroBuyFn extends RPBaseFn {
  protected onCheck() {
    let isAnyDue = false;
    for (const gift of ZeroBuyRefMgr.it.zeroBuyRefDict.values()) {
      const info = ZeroBuyProxy.re.getZeroBuyInfo(gift.refId);
      const now = TimerUtils.serverTime;
      const isDue = !!info && (isReturnDue(gift, info, now) || dueDays(gift, info, now).length > 0);
      const isNew = !info && gift.vipLevel <= GlobalData.player.vipLevel;
      const isUnseen = isNew && PlayerAppendInfoProxy.re.getJson(flagOf(gift.refId), true);
      this.toggle(isDue || isUnseen, RPZeroBuyPath.tab(gift.refId));
      isAnyDue ||= isDue;
    }
    this.toggle(isAnyDue, RPZeroBuyPath.due);
    return true;
  }
}

class ZeroBuyCtrl extends RPBaseCtrl {
  protected readonly fn = new ZeroBuyFn(this, eOpenRefId.zeroBuy);
  protected readonly causes = [
    CmdCode.ZeroBuyInfo,
    CmdCode.ZeroBuy,
    CmdCode.ZeroBuyReturnReward,
    CmdCode.ZeroBuyDailyReward,
  ];

  /** The badge of the dialog's button, for the gift of that index. */
  checkSelectState(index: number) {
    const gift = [...ZeroBuyRefMgr.it.zeroBuyRefDict.values()][index]!;
    const info = ZeroBuyProxy.re.getZeroBuyInfo(gift.refId);
    this.toggle(!!info && isReturnDue(gift, info, TimerUtils.serverTime), RPZeroBuyPath.select);
  }

  checkTabState() {
    this.throttle();
  }
}

export const zeroBuyCtrl = new ZeroBuyCtrl();
rechecks.anyFlag.push(() => zeroBuyCtrl.checkTabState());

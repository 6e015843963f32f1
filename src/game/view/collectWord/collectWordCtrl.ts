/*
 * Decides which badges light up for each collect-word activity the player holds. Every check takes
 * an activity id, reads the state kept by the proxies and toggles one path under that activity's
 * base: the daily word, a sentence ready for exchange, or the tab of waiting requests. The
 * function class runs all three checks for the held activities, while the controller offers them
 * one by one. A check does nothing until the feature is in use and the activity's data is there.
 */
import { CmdCode, net } from '@gen/net';
import { CommonName, eOpenRefId } from '@/data/constants';
import { PlayerAppendInfoProxy } from '@/data/PlayerAppendInfoProxy';
import { ACTIVITY_CAUSES } from '@/game/view/dynamicActivity/activityCtrl';
import { DynamicActivityProxy } from '@/game/view/dynamicActivity/DynamicActivityProxy';
import { rechecks } from '@/game/view/redPoint/rechecks';
import { RPBaseCtrl } from '@/qj/redpoint/RPBaseCtrl';
import { RPBaseFn } from '@/qj/redpoint/RPBaseFn';
import { RPPathMgr } from '@/qj/redpoint/RPPathMgr';
import { CollectWordProxy } from './CollectWordProxy';

const { p2, p3 } = RPPathMgr;
const base = (activityId: string) => p2(RPPathMgr.prePath(eOpenRefId.CollectWord), activityId);

/** Badges of one activity: a word for each day, a sentence that is whole, and the tabs of the dialog. */
export const RPCollectWordPath = {
  everyDay: (activityId: string) => p2(base(activityId), 'EveryDay'),
  exchange: (activityId: string) => p2(base(activityId), 'Exchange'),
  tab: (activityId: string, index: number) => p3(base(activityId), 'boxExchange', index),
};
export const APPLY_TAB = 2;

export const dayKey = (activityId: string) => `${CommonName.CollectWord}#${activityId}`;

class CollectWordFn extends RPBaseFn {
  /**
   * Uses the controller and the held() helper, both defined further down, so it must not run
   * before the whole module has been evaluated.
   */
  protected onCheck() {
    for (const { activityId } of held()) {
      RPCollectWordCtrl.throttle(activityId);
      // Called separately because throttle with an id covers only the daily and exchange badges.
      RPCollectWordCtrl.throttleApply(activityId);
    }
    return true;
  }
}

const held = () => DynamicActivityProxy.re.getActivityVOs(net.CmdEnumActivityType.CollectWord);

class CollectWordCtrl extends RPBaseCtrl {
  protected readonly fn = new CollectWordFn(this, eOpenRefId.CollectWord);
  protected readonly causes = [
    ...ACTIVITY_CAUSES,
    CmdCode.ItemBc,
    CmdCode.CollectWordApplyInfo,
    CmdCode.CollectWordApplyBc,
    CmdCode.CollectWordApplyRefuse,
    CmdCode.CollectWordGive,
  ];

  /** What came while the player was away. */
  override init() {
    this.throttle();
    if (!this.fn.isUse()) return;
    for (const { activityId } of held()) CollectWordProxy.re.sendCollectWordApplyInfo(activityId);
  }

  override throttle(activityId?: string) {
    // Anything that is not a string, a missing id included, goes to the general check of the base
    // class.
    if (typeof activityId !== 'string') return super.throttle();
    this.throttleEveryDay(activityId);
    this.throttleExchange(activityId);
  }

  /**
   * When this is false the callers return without toggling, so a badge keeps its last state
   * instead of being switched off. It also backs the non-null assertion in throttleExchange.
   */
  private canCheck(activityId: string) {
    return this.fn.isUse() && !!CollectWordProxy.re.getCollectWordVO(activityId);
  }

  throttleEveryDay(activityId: string) {
    if (!this.canCheck(activityId)) return;
    const isNew =
      DynamicActivityProxy.re.activityIsOpenAndGoing(activityId) &&
      PlayerAppendInfoProxy.re.getIsDayFirst(dayKey(activityId));
    this.toggle(isNew, RPCollectWordPath.everyDay(activityId));
  }

  throttleExchange(activityId: string) {
    if (!this.canCheck(activityId)) return;
    const { re } = CollectWordProxy;
    const rows = re.getRefMgr(activityId).getExchangeRefs();
    // A sentence without exchange info counts as not silenced, so it can still light the badge.
    const isSilent = (refId: number) => re.getCollectWordVO(activityId)!.getExchangeInfo(refId)?.notTips;
    // One sentence that is exchangeable and not silenced is enough; the badge stands for the whole
    // activity, not for a row.
    const isDue = rows.some(row => !isSilent(row.refId) && re.canExchange(activityId, row));
    this.toggle(isDue, RPCollectWordPath.exchange(activityId));
  }

  throttleExchangeAll() {
    for (const { activityId } of held()) this.throttleExchange(activityId);
  }

  throttleApply(activityId: string) {
    if (!this.canCheck(activityId)) return;
    const isDue = CollectWordProxy.re.getWaiting(activityId).length > 0;
    this.toggle(isDue, RPCollectWordPath.tab(activityId, APPLY_TAB));
  }
}

export const RPCollectWordCtrl = new CollectWordCtrl();
// Redoes only the daily badge, under the same name that starts the keys made by dayKey.
rechecks.flags[CommonName.CollectWord] = activityId => RPCollectWordCtrl.throttleEveryDay(activityId!);

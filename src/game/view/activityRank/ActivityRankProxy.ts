import { CmdCode, net } from '@gen/net';
import { eGetWayType } from '@/data/constants';
import { getGoals } from '@/game/view/dynamicActivity/activityRewards';
import { DynamicActivityProxy } from '@/game/view/dynamicActivity/DynamicActivityProxy';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { RaceVO } from '@/game/view/race/RaceVO';
import { BaseProxy, proxy } from '@/qj/facade/BaseProxy';
import { NetClient } from '@/qj/net/NetClient';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { type ContestRefs, contestDay, TURNS, turnPool } from './contestRules';

type Page = net.CmdActivityRankPage;
const { activityRank, kfRankActivity } = net.CmdEnumActivityType;

const LAST_HOUR = 3600_000;

/** A week in which two people compare something else every day, and everybody joins in. */
export class ActivityRankProxy extends BaseProxy {
  static readonly NAME = 'ActivityRankProxy';
  static get re() {
    return proxy(ActivityRankProxy);
  }

  /** Only for who asks while there is a contest. */
  get info() {
    return DynamicActivityProxy.re.getActivityVO(activityRank)!;
  }

  get isGoing() {
    return DynamicActivityProxy.re.activityIsOpenAndGoingByType(activityRank);
  }

  /** The race of today; nothing between two of them. */
  get race() {
    const { re } = DynamicActivityProxy;
    const ours = re.getActivityVOs(kfRankActivity).filter(({ ref }) => ref.way === eGetWayType.ActivityRank);
    const today = ours.find(({ activityId }) => re.activityIsOpenAndGoing(activityId));
    return today && new RaceVO(today);
  }

  /** Today's contest is nearly over. */
  get isLate() {
    const { race } = this;
    return !!race && race.info.endTime - TimerUtils.serverTime < LAST_HOUR;
  }

  getRefs<Table extends keyof ContestRefs>(table: Table) {
    return this.info.getRefs<ContestRefs[Table][number]>(`${table}`);
  }

  /** The player's own in it. */
  get score() {
    const { race } = this;
    return (race && DynamicActivityProxy.re.getProgress(race.info.activityId).done[race.ref.stat]) ?? 0;
  }

  /** From 1 on. */
  get day() {
    return contestDay(this.info.startTime, TimerUtils.serverTime);
  }

  /** What is compared on a day, and after the last one what comes then. */
  getDay(day: number) {
    return this.getRefs('activityRankDayRef').find(({ refId }) => refId === day);
  }

  get pool() {
    const { activityId, closeTime } = this.info;
    return turnPool(activityId, this.getRefs('activityRankDishRef'), closeTime);
  }

  private get progress() {
    return DynamicActivityProxy.re.getProgress(this.info.activityId);
  }

  get turns() {
    return this.progress.done[TURNS] ?? 0;
  }

  get spentToday() {
    return this.progress.today.diamondsSpent ?? 0;
  }

  /** What the letter of tomorrow brings back, and whether it could be more. */
  get change() {
    const steps = getGoals(this.info, 'activityRankConsumeRef');
    const reached = steps.filter(({ state }) => state === net.TaskState.Achieved);
    const sum = reached.reduce((all, { ref }) => all + ItemUtils.design2itemList(ref.reward)[0]!.count, 0);
    return { sum, isFull: reached.length === steps.length };
  }

  sendTurn(costType: net.WishTreeCostType) {
    return NetClient.it.askOnce(CmdCode.ActivityRankTurn, { activityId: this.info.activityId, costType });
  }

  sendTake(page: Page, refId: number) {
    return NetClient.it.askOnce(CmdCode.ActivityRankTake, { activityId: this.info.activityId, page, refId });
  }

  sendBuy(page: Page, refId: number, count: number) {
    const { activityId } = this.info;
    return NetClient.it.askOnce(CmdCode.ActivityRankBuy, { activityId, page, refId, count });
  }
}

/*
 * Answers what the views and the badge ask about the pass, and sends its requests. It keeps no
 * copy of the state: level comes from the count of the experience item, stops and goods from the
 * running activity, and each getter works them out anew. What the player has seen of the exchange
 * lies in UserLocalStore. Between seasons info can be missing; the checks for rewards then say no,
 * but config and stops need a running activity.
 */
import { CmdCode, net } from '@gen/net';
import { GlobalData } from '@/data/GlobalData';
import { UserLocalStore } from '@/data/UserLocalStore';
import { getGoals, getLeft, hasReward, isRoadBought } from '@/game/view/dynamicActivity/activityRewards';
import { A_DAY, A_WEEK, type TaskRef } from '@/game/view/dynamicActivity/activityRules';
import { DynamicActivityProxy } from '@/game/view/dynamicActivity/DynamicActivityProxy';
import { ItemProxy } from '@/game/view/item/ItemProxy';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { showReward } from '@/game/view/item/showReward';
import { getStops, isOwed } from '@/game/view/road/stops';
import { BaseProxy, proxy } from '@/qj/facade/BaseProxy';
import { NetClient } from '@/qj/net/NetClient';
import { type EasyPassRefs, levelOf, PASS_EXP, PASS_ROAD } from './easyPassRules';

const { dynamicEasyPassDaily } = net.CmdTaskType;
const [BASE, ADVANCED] = PASS_ROAD;

/** The pass of these weeks: its level, and what it brings. */
export class EasyPassProxy extends BaseProxy {
  static readonly NAME = 'EasyPassProxy';
  static get re() {
    return proxy(EasyPassProxy);
  }

  override onRegister() {
    NetClient.it.on(CmdCode.EasyPassExpChangeBc, this, push =>
      this.sendNotification(CmdCode.EasyPassExpChangeBc, push),
    );
    NetClient.it.on(CmdCode.EasyPassBuyBc, this, push => {
      // The reward is shown here and not in a view, so it appears whichever view is open.
      showReward(push.reward);
      this.sendNotification(CmdCode.EasyPassBuyBc, push);
    });
  }

  get info() {
    return DynamicActivityProxy.re.getActivityVO(net.CmdEnumActivityType.EasyPassActivity);
  }

  get exp() {
    return ItemProxy.re.getCount(PASS_EXP);
  }

  /**
   * With 13,620 experience this is floor(13.62) + 1 = 14. From 49,000 on it stays at 50.
   */
  get level() {
    return levelOf(this.exp);
  }

  get config() {
    return this.refsOf('easyPassConfigRef')[0]!;
  }

  /** The suit at the end, for the player's own figure. */
  get ownSuitId() {
    // The woman's suit comes first in the table, so a man takes index 1 and anyone else index 0.
    return this.config.suitIds[GlobalData.player.gender === net.CmdGenderEnum.MALE ? 1 : 0];
  }

  get isAdvanced() {
    return !!this.info && isRoadBought(this.info);
  }

  get stops() {
    return getStops(this.info!, BASE!, ADVANCED);
  }

  /** What the player gets at once if he buys the pass now. */
  get owed() {
    return this.stops.filter(isOwed).map(({ paid }) => paid!.reward);
  }

  /**
   * Gives an empty list when there is no activity, which lets callers filter or search without a
   * check of their own.
   */
  refsOf<Table extends keyof EasyPassRefs>(table: Table) {
    return this.info?.getRefs<EasyPassRefs[Table][number]>(table) ?? [];
  }

  hasRewardToTake() {
    const { info } = this;
    return !!info && PASS_ROAD.some(table => hasReward(info, table));
  }

  /** Tasks of the day or the week; without a type those of the season, too. */
  hasTaskRewardToTake(type?: net.CmdTaskType) {
    // The daily type stands for tasks that reset each day, any other type for weekly ones. Without
    // a type the filter below is skipped.
    const resetType = type && (type === dynamicEasyPassDaily ? A_DAY : A_WEEK);
    const tasks = this.info ? getGoals<TaskRef>(this.info, 'easyPassTaskRef') : [];
    return tasks.some(({ ref, state }) => state === net.TaskState.Achieved && (!type || ref.resetType === resetType));
  }

  /** Something can be had that the player could not pay for when he last looked. */
  checkShowExchangeRP() {
    const { info } = this;
    const seen = UserLocalStore.get(UserLocalStore.Check_Easy_Pass_Exchange);
    // Marks look like "7:3", activity 7 and row 3. The activity id keeps marks of one season from
    // counting in another, and comparing whole entries keeps "7:1" from being found in "7:12".
    return !!info && this.affordable.some(id => !seen.split(',').includes(`${info.activityId}:${id}`));
  }

  noteExchange() {
    const { info } = this;
    const ids = this.affordable.map(id => `${info!.activityId}:${id}`);
    // The new list replaces the old one. Goods that are no longer affordable lose their mark, so
    // they count as new once the player can pay for them again.
    UserLocalStore.set(UserLocalStore.Check_Easy_Pass_Exchange, ids.join(','));
  }

  private get affordable() {
    const goods = this.refsOf('easyPassExchangeRef');
    // Goods that are used up drop out even if the player could pay.
    return goods
      .filter(row => getLeft(this.info!, 'easyPassExchangeRef', row) && ItemUtils.isCostEnough(row.cost))
      .map(({ refId }) => refId);
  }

  /** Without a level: all that waits. */
  requestTakeLevelReward(level?: number) {
    return NetClient.it.askOnce(CmdCode.EasyPassTakeLevelReward, { level });
  }

  requestTakeTaskReward(refId?: number) {
    return NetClient.it.askOnce(CmdCode.EasyPassTakeTaskReward, { refId });
  }

  requestExchange(refId: number, count: number) {
    return NetClient.it.askOnce(CmdCode.EasyPassExchange, { refId: `${refId}`, count });
  }

  requestBuyLevel(count: number) {
    return NetClient.it.askOnce(CmdCode.EasyPassBuyLevel, { count });
  }
}

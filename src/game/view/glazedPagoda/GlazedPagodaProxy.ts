/*
 * Answers what the pagoda views ask about the running activity and sends what the player does
 * there. Nothing is stored here: the activity, the player's floor and the goals are read from
 * DynamicActivityProxy at each access, so a getter read again after a change gives the new state.
 * The requests carry the id of the activity that runs at that moment. The automatic hanging is
 * kept on the server as temporary player data, apart from the activity.
 */
import { CmdCode, net } from '@gen/net';
import { eCURRENCY_INITIAL_TYPE, TEMP_DATA_KEY } from '@/data/constants';
import { GlobalData } from '@/data/GlobalData';
import type { TokenSources } from '@/game/view/dynamicActivity/ActivityTokensDialog';
import { getGoals } from '@/game/view/dynamicActivity/activityRewards';
import type { GoalRef, TaskRef } from '@/game/view/dynamicActivity/activityRules';
import { DynamicActivityProxy } from '@/game/view/dynamicActivity/DynamicActivityProxy';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { BaseProxy, proxy } from '@/qj/facade/BaseProxy';
import { NetClient } from '@/qj/net/NetClient';
import { freshPagoda, type PagodaRefs, pagodaPool } from './pagodaRules';

const { GLAZED_PAGODA_AUTO } = TEMP_DATA_KEY;

/** The pagoda of these days: its floors, and the sachets that hang there. */
export class GlazedPagodaProxy extends BaseProxy {
  static readonly NAME = 'GlazedPagodaProxy';
  static readonly itemId = eCURRENCY_INITIAL_TYPE.XiangNang;
  /**
   * As readonly literals these names keep their exact type, and from it getRef knows which rows a
   * table holds.
   */
  static readonly glazedPagodaRewardRef = 'glazedPagodaRewardRef';
  static readonly glazedPagodaCostRef = 'glazedPagodaCostRef';
  static readonly glazedPagodaFloorRef = 'glazedPagodaFloorRef';
  static readonly glazedPagodaTaskRef = 'glazedPagodaTaskRef';
  static readonly glazedPagodaGiftRef = 'glazedPagodaGiftRef';
  static get re() {
    return proxy(GlazedPagodaProxy);
  }

  /** Only for who asks while there is a pagoda. */
  get info() {
    // The exclamation mark hides an undefined: without a running pagoda, nearly every other member
    // here throws.
    return DynamicActivityProxy.re.getActivityVO(net.CmdEnumActivityType.GlazedPagoda)!;
  }

  /** His floor, from 1 on, and how many sachets hang there. */
  get state() {
    // A player of whom the server has told nothing yet starts from freshPagoda. That object is
    // shared, so what comes from here is for reading.
    return DynamicActivityProxy.re.getPlayerInfo<typeof freshPagoda>(this.info.activityId) ?? freshPagoda;
  }

  getRef<Table extends keyof PagodaRefs>(table: Table) {
    // A new array for each call, so a caller may sort or cut it without touching the table; the
    // rows in it are not copied.
    return [...this.info.getRefs<PagodaRefs[Table][number]>(table)];
  }

  /** The floor on which sachets are hung now; nothing when all shine. */
  get floor() {
    // Once state.floor has passed the last row, find gives undefined, and this is how the view
    // knows that the pagoda is finished.
    return this.getRef(GlazedPagodaProxy.glazedPagodaCostRef).find(({ refId }) => refId === this.state.floor);
  }

  get pool() {
    const tables = {
      glazedPagodaCostRef: this.getRef(GlazedPagodaProxy.glazedPagodaCostRef),
      glazedPagodaRewardRef: this.getRef(GlazedPagodaProxy.glazedPagodaRewardRef),
    };
    // Besides the tables and the state, the pool depends on the bag, which it asks through
    // getResItemNum. It is therefore to be read again after sachets were won or hung, not kept.
    return pagodaPool(this.info, tables, this.state, ItemUtils.getResItemNum);
  }

  /** What waits on the floors. */
  get prizes() {
    // Goals carry their progress for this player, so they too have to be fetched again after a
    // change.
    return getGoals<GoalRef>(this.info, GlazedPagodaProxy.glazedPagodaFloorRef);
  }

  private taskOf(refId: number) {
    // The refId must be one from the task table; for another, the getters that use this throw.
    return getGoals<TaskRef>(this.info, GlazedPagodaProxy.glazedPagodaTaskRef).find(({ ref }) => ref.refId === refId)!;
  }

  getTaskGuage(refId: number) {
    return this.taskOf(refId).progress;
  }

  getTaskState(refId: number) {
    return this.taskOf(refId).state;
  }

  isTakeTaskReward(refId: number) {
    // Finished means done but not yet taken, so this is true while a reward is waiting.
    return this.getTaskState(refId) === net.TaskState.Finished;
  }

  sendTakeTask(refId: number) {
    return NetClient.it.askOnce(CmdCode.GlazedPagodaTakeTaskReward, { activityId: this.info.activityId, refId });
  }

  sendBuyGift(refId: number, count: number) {
    const { activityId } = this.info;
    return NetClient.it.askOnce(CmdCode.GlazedPagodaBuyGift, { activityId, refId, count });
  }

  /** One sachet, or all that the floor needs and the player has. */
  sendHang(all: boolean) {
    // No number is sent, just whether it is all; how many sachets were hung is seen from the
    // reply.
    return NetClient.it.askOnce(CmdCode.GlazedPagodaHang, { activityId: this.info.activityId, all });
  }

  sendTakeFloor(refId: number) {
    return NetClient.it.askOnce(CmdCode.GlazedPagodaTakeFloorReward, { activityId: this.info.activityId, refId });
  }

  /** Sachets hang themselves, on whichever phone he plays. */
  async loadAuto() {
    const { playerId } = GlobalData.player;
    const { data } = await NetClient.it.send(CmdCode.PlayerGetTempData, { playerId, dataName: GLAZED_PAGODA_AUTO });
    // The value is stored as text. When nothing was saved yet, the comparison gives false and the
    // sachets wait for a tap.
    return data?.data === 'true';
  }

  saveAuto(isAuto: boolean) {
    const { playerId } = GlobalData.player;
    // String turns the flag into 'true' or 'false', the form that loadAuto compares with.
    const data = { playerId, dataName: GLAZED_PAGODA_AUTO, data: String(isAuto) };
    return NetClient.it.send(CmdCode.PlayerSaveTempData, { data });
  }

  sources(page?: number): TokenSources {
    const { glazedPagodaTaskRef, glazedPagodaGiftRef, itemId } = GlazedPagodaProxy;
    // An arrow function, so that the dialog can call it later without losing this proxy.
    const claim = (refId: number) => this.sendTakeTask(refId);
    const tasks = { table: glazedPagodaTaskRef, code: CmdCode.GlazedPagodaTakeTaskReward, claim };
    // Without a page, the choice of the first one is left to the dialog.
    return { info: this.info, itemId, tasks, gifts: glazedPagodaGiftRef, page };
  }
}

/*
 * Keeps what the client knows of the treasure island and turns the activity's tables into a pool,
 * goals and badge conditions. `sendInfo` fills the three public fields; later replies and pushes
 * replace them one at a time. Whatever goes through `info` needs the activity to be there, which
 * is why `isFree` and `hasReward` ask for its state first.
 */
import { CmdCode, net } from '@gen/net';
import { eCURRENCY_INITIAL_TYPE } from '@/data/constants';
import { DrawProxy } from '@/game/view/draw/DrawProxy';
import type { TokenSources } from '@/game/view/dynamicActivity/ActivityTokensDialog';
import { getGoals, hasReward } from '@/game/view/dynamicActivity/activityRewards';
import { DynamicActivityProxy } from '@/game/view/dynamicActivity/DynamicActivityProxy';
import { BaseProxy, proxy } from '@/qj/facade/BaseProxy';
import { NetClient } from '@/qj/net/NetClient';
import { LOGGED, TREASURES, type TreasureRefs, treasurePool } from './treasureRules';

/** The treasure island of these days. */
export class DynamicTreasureProxy extends BaseProxy {
  static readonly NAME = 'DynamicTreasureProxy';
  static readonly itemId = eCURRENCY_INITIAL_TYPE.TREASURE;
  static get re() {
    return proxy(DynamicTreasureProxy);
  }

  /** What others have found, the latest first. */
  showInfo: net.CmdTreasureShowInfo[] = [];
  animateOpen = true;
  /** How many of its prize lie on each field. */
  indexInfo: net.CmdTreasureIndexInfo[] = [];

  override onRegister() {
    NetClient.it.on(CmdCode.TreasureShowBc, this, push => {
      // The push goes in front to keep the latest first, and the oldest beyond LOGGED drop out.
      this.showInfo = [...push.showInfo, ...this.showInfo].slice(0, LOGGED);
      this.sendNotification(CmdCode.TreasureShowBc, push);
    });
  }

  /** Only for who asks while it is there. */
  get info() {
    return DynamicActivityProxy.re.getActivityVO(net.CmdEnumActivityType.Treasure)!;
  }

  /**
   * This can still hold when `isGoing` no longer does: digging has ended, but rewards may be
   * collected.
   */
  get isShown() {
    return DynamicActivityProxy.re.activityIsOpen(net.CmdEnumActivityType.Treasure);
  }

  get isGoing() {
    return DynamicActivityProxy.re.activityIsOpenAndGoingByType(net.CmdEnumActivityType.Treasure);
  }

  /**
   * The table's name picks the row type, so callers get typed rows without a cast.
   */
  getRef<Table extends keyof TreasureRefs>(table: Table) {
    return this.info.getRefs<TreasureRefs[Table][number]>(table);
  }

  get config() {
    return this.getRef('treasureConfigRef')[0]!;
  }

  get pool() {
    return treasurePool(this.info, this.config, this.getRef('treasureRef'));
  }

  /**
   * The order matters: `pool` reads `info`, so the activity is checked first, and nothing counts
   * as free until DrawProxy knows its state.
   */
  isFree() {
    return this.isGoing && DrawProxy.re.isKnown && DrawProxy.re.isFree(this.pool);
  }

  hasReward() {
    // It asks `isShown`, not `isGoing`, so the badge stays for rewards left after the digging. The
    // inner `hasReward` is the imported function, not this method.
    return this.isShown && ['treasureDailyRef', 'treasureTaskRef'].some(table => hasReward(this.info, table));
  }

  /** Draws of today. */
  get countDaily() {
    // A day without draws has no entry, which counts as 0.
    return DynamicActivityProxy.re.getProgress(this.info.activityId).today[TREASURES] ?? 0;
  }

  get dailyRewards() {
    return getGoals(this.info, 'treasureDailyRef');
  }

  sendInfo() {
    // The answer replaces the whole list, including finds pushed before it came.
    return NetClient.it.ask(CmdCode.TreasureInfo, {}, ({ showInfo, animateOpen, indexInfo }) =>
      Object.assign(this, { showInfo, animateOpen, indexInfo }),
    );
  }

  sendTreasure(costType: net.TreasureCostType) {
    return NetClient.it.askOnce(CmdCode.Treasure, { costType }, reply => {
      this.indexInfo = reply.indexInfo;
    });
  }

  sendBuy(count: number) {
    return NetClient.it.askOnce(CmdCode.TreasureBuy, { count });
  }

  sendDailyReward(refId: number) {
    return NetClient.it.askOnce(CmdCode.TreasureDailyReward, { refId });
  }

  /**
   * The field follows the reply, so the old setting holds until the server has answered.
   */
  sendAnimate(open: boolean) {
    return NetClient.it.ask(CmdCode.TreasureAnimateButton, { open }, reply => {
      this.animateOpen = reply.open;
    });
  }

  /** Only who is there hears of what others find. */
  sendEnter() {
    // Pairs with `sendExit`: the view sends one when it is set up and the other when it closes.
    return NetClient.it.ask(CmdCode.TreasureEnter);
  }

  sendExit() {
    return NetClient.it.ask(CmdCode.TreasureExit);
  }

  get sources(): TokenSources {
    return {
      info: this.info,
      itemId: DynamicTreasureProxy.itemId,
      note: '带一张图上岛，就能挖一铲',
      tasks: {
        table: 'treasureTaskRef',
        code: CmdCode.TreasureTakeTaskReward,
        claim: refId => NetClient.it.askOnce(CmdCode.TreasureTakeTaskReward, { refId }),
      },
    };
  }
}

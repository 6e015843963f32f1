/*
 * Keeps the state of the egg machine in info and moves it along with replies and broadcasts.
 * sendRechargeEggInfo has to fill info before a draw, a take or a change, while broadcasts that
 * arrive earlier are just passed on. A draw moves a ball from curBallIds to curBallId, and a take
 * clears it again.
 */
import { CmdCode, net } from '@gen/net';
import { DynamicActivityProxy } from '@/game/view/dynamicActivity/DynamicActivityProxy';
import { BaseProxy, proxy } from '@/qj/facade/BaseProxy';
import { NetClient } from '@/qj/net/NetClient';
import { type EggBallRef, type EggConfigRef, type EggProgress, eggPool, LOGGED } from './eggRules';

const { rechargeEgg } = net.CmdEnumActivityType;

/** The machine from which everybody draws balls for some days. */
export class DyRechargeEggProxy extends BaseProxy {
  static readonly NAME = 'DyRechargeEggProxy';
  static get re() {
    return proxy(DyRechargeEggProxy);
  }

  /** Nothing before somebody has looked at the machine. */
  info?: net.CmdRechargeEggInfoRspMsg;

  override onRegister() {
    NetClient.it.on(CmdCode.RechargeEggLotteryBc, this, push => {
      // The newest entry goes first, and the oldest fall off beyond LOGGED.
      if (this.info) this.info.lotteryLog = [push.log!, ...this.info.lotteryLog].slice(0, LOGGED);
      this.sendNotification(CmdCode.RechargeEggLotteryBc, push);
    });
    NetClient.it.on(CmdCode.RechargeEggRechargeBc, this, push => {
      if (this.info) {
        // The push carries a total, so only the difference is added: from 3 to 5 gives two more
        // draws, and the same total again gives none. The old total must be read before it is
        // overwritten.
        this.info.lotteryCount += push.rewardNum - this.info.rewardNum;
        this.info.rewardNum = push.rewardNum;
      }
      this.sendNotification(CmdCode.RechargeEggRechargeBc, push);
    });
    NetClient.it.on(CmdCode.RechargeEggEndBc, this, push => {
      // Without info, later pushes leave no trace here until it is asked for again.
      this.info = undefined;
      this.sendNotification(CmdCode.RechargeEggEndBc, push);
    });
  }

  get activity() {
    return DynamicActivityProxy.re.getActivityVO(rechargeEgg);
  }

  get config() {
    return this.activity!.getRefs<EggConfigRef>('eggConfigRef')[0]!;
  }

  getBall(refId: number) {
    return this.activity!.getRefs<EggBallRef>('eggBallRef').find(ball => ball.refId === refId)!;
  }

  get pool() {
    return eggPool(this.info!.curBallIds.map(id => this.getBall(id)));
  }

  /** Draws of today that cost nothing, and what was paid in all. */
  get progress() {
    // A player without a record yet has all free draws left and has paid 0.
    const { re } = DynamicActivityProxy;
    const { day, done } = re.getPlayerInfo<EggProgress>(this.activity!.activityId) ?? {};
    return { freeLeft: this.config.free - (day?.free ?? 0), yuanPaid: done?.yuanPaid ?? 0 };
  }

  sendRechargeEggInfo() {
    return NetClient.it.ask(CmdCode.RechargeEggInfo, {}, reply => {
      this.info = reply;
    });
  }

  async sendRechargeEggLottery() {
    await NetClient.it.askOnce(CmdCode.RechargeEggLottery, {}, ({ ballIndex }) => {
      const info = this.info!;
      // The index refers to the balls as they stand before the removal, so their order here must
      // match the server's. With [7, 9, 4] and index 1, ball 9 is held and [7, 4] remain.
      [info.curBallId] = info.curBallIds.splice(ballIndex, 1) as [number];
      info.state = 1;
      info.lotteryCount--;
    });
    return this.info!.curBallId;
  }

  sendRechargeEggTake() {
    return NetClient.it.askOnce(CmdCode.RechargeEggTake, {}, reply =>
      Object.assign(this.info!, { curBallIds: reply.curBallIds, curBallId: 0, state: 0 }),
    );
  }

  sendRechargeEggChange() {
    const info = this.info!;
    // Settled before asking, because the reply refills curBallIds. Changing an emptied machine
    // uses up no change, but the round advances either way.
    const isFree = !info.curBallIds.length;
    return NetClient.it.askOnce(CmdCode.RechargeEggChange, {}, reply => {
      info.curBallIds = reply.curBallIds;
      info.lotteryRound++;
      if (!isFree) info.changeCount--;
    });
  }
}

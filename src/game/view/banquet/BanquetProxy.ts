import { CmdCode, type net } from '@gen/net';
import { BaseProxy, DailyReqFn, proxy } from '@/qj/facade/BaseProxy';
import { NetClient } from '@/qj/net/NetClient';

/** The winners of the races, who dine together and give advice. */
export class BanquetProxy extends BaseProxy {
  static readonly NAME = 'BanquetProxy';
  static get re() {
    return proxy(BanquetProxy);
  }

  winners: readonly net.CmdBanquetInfo[] = [];
  /** The title of the winner whom the player has asked this week; 0 for none. */
  index = 0;
  news: readonly net.CmdBanquetNews[] = [];

  override getInitReqFns() {
    return new DailyReqFn(CmdCode.BanquetInfo, this.hold);
  }

  /** Nobody has won anything yet. */
  isBanquetDisappear() {
    return !this.winners.length;
  }

  getWinner(index: number) {
    return this.winners.find(winner => winner.index === index);
  }

  sendBanquetInfo() {
    return NetClient.it.ask(CmdCode.BanquetInfo, {}, this.hold);
  }

  sendBanquetNews() {
    return NetClient.it.ask(CmdCode.BanquetNews, {}, reply => {
      this.news = reply.news;
    });
  }

  sendTakeReward(index: number) {
    return NetClient.it.askOnce(CmdCode.BanquetTakeReward, { index }, reply => {
      this.index = reply.index;
    });
  }

  private readonly hold = ({ info, index }: net.CmdBanquetInfoRspMsg) => {
    this.winners = info;
    this.index = index;
  };
}

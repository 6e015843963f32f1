/*
 * Knows which single-item ads were watched today and plays them. An ad runs first, then the server
 * counts it and answers with the watched ones, and hasAD goes by that answer.
 */
import { CmdCode, type net } from '@gen/net';
import { ADRewardRefMgr } from '@/data/ref/ADRewardRefMgr';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import type { ClickEvent } from '@/qj/engine';
import { BaseProxy, DailyReqFn, proxy } from '@/qj/facade/BaseProxy';
import { NetClient } from '@/qj/net/NetClient';
import { playAd } from './playAd';

/** Ads that give an item, each once a day. */
export class ADProxy extends BaseProxy {
  static readonly NAME = 'ADProxy';
  static get re() {
    return proxy(ADProxy);
  }

  static readonly ADInvestmentCount = 2;
  static readonly CUOSHANGMENGPIAO = 7;

  private watched = new Set<number>();

  override getInitReqFns() {
    return new DailyReqFn(CmdCode.AdKindInfo, this.hold);
  }

  hasAD(refId: number) {
    // An id without a row in the reward table has no ad, whatever was watched.
    return !!ADRewardRefMgr.it.getADRewardRefById(refId) && !this.watched.has(refId);
  }

  /** `done` runs when the server has counted the ad. */
  async watchAD(refId: number, done?: () => void, event?: ClickEvent, _flag?: boolean) {
    // An ad that was broken off ends here: the server is not asked and `done` does not run.
    if (!(await playAd())) return;
    if (event) BeMgr.it.bindCode(event.target, CmdCode.AdKindWatch);
    await NetClient.it.ask(CmdCode.AdKindWatch, { refId }, this.hold);
    done?.();
  }

  private readonly hold = ({ watched }: Pick<net.CmdAdKindInfoRspMsg, 'watched'>) => {
    // The set is replaced, not added to, so what the reply leaves out can be watched again.
    this.watched = new Set(watched);
  };
}

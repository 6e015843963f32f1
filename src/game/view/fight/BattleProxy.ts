/*
 * Fetches the report of a past battle by its id and has FightProxy play it like a fresh one,
 * resolving with its outcome.
 */
import { CmdCode } from '@gen/net';
import { BaseProxy, proxy } from '@/qj/facade/BaseProxy';
import { NetClient } from '@/qj/net/NetClient';
import { FightProxy } from './FightProxy';

/** Battles of the past. */
export class BattleProxy extends BaseProxy {
  static readonly NAME = 'BattleProxy';
  static get re() {
    return proxy(BattleProxy);
  }

  /** Shows one again. */
  async sendBattleReport(battleId: number) {
    const reply = await NetClient.it.ask(CmdCode.BattleReport, { battleId });
    // No reward is passed, so a replayed victory lists no items.
    return FightProxy.re.play(reply.result, { headline: '精彩回放', comfort: '输赢都是故事，记下就好' });
  }
}

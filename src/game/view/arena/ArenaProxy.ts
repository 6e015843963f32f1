/*
 * Keeps the player's standing, the opponents, the war report and the last challenge, and sends
 * what the arena asks of the server. Most replies are stored here and the dialogs read them. A
 * challenge first stores only the division; its result waits for the fight to begin. The division
 * follows from the rank and decides which opponents are asked for.
 */
import { CmdCode, type net } from '@gen/net';
import { openView } from '@/game/view/common/openView';
import { FightProxy } from '@/game/view/fight/FightProxy';
import { BaseProxy, proxy } from '@/qj/facade/BaseProxy';
import { NetClient } from '@/qj/net/NetClient';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { coinsAnHour, divisionOf } from './arenaRanks';

const HOUR = 3600_000;

/** The ladder of the arena as its player sees it. */
export class ArenaProxy extends BaseProxy {
  static readonly NAME = 'ArenaProxy';
  static get re() {
    return proxy(ArenaProxy);
  }

  vo?: net.CmdArenaPlayerVO;
  /** The last challenge, and how ranks stood after it. */
  rsp?: net.CmdArenaChallengeRspMsg;
  rank?: net.CmdArenaRankVO & { enemyRank: number };
  /** The division for which opponents are asked. */
  curRefId = 1;
  opponents: net.CmdArenaPlayerVO[] = [];
  history: net.CmdArenaChallengeHistoryVO[] = [];

  override onRegister() {
    NetClient.it.on(CmdCode.ArenaRankBc, this, async push => {
      // Both are awaited before the push is passed on, so whoever listens finds the new ranks
      // here. The opponents come after them because send2101 may change the division.
      await Promise.all([this.send2101(), this.sendChallengeList()]);
      // Without opponents nobody has asked for any yet, and none are fetched.
      if (this.opponents.length) await this.send2105(this.curRefId, false);
      this.sendNotification(CmdCode.ArenaRankBc, push);
    });
  }

  /** When the newest battle of the war report was fought. */
  get lastHistory() {
    // The 0 answers for an empty report, where the maximum would be -Infinity.
    return Math.max(...this.history.map(({ battleTime }) => battleTime), 0);
  }

  /** What the player could collect now. */
  get income() {
    if (!this.vo) return 0;
    const { currRank, autoRewards, autoRewardTime } = this.vo;
    const since = Math.max(TimerUtils.serverTime - autoRewardTime!, 0);
    // What is already banked plus what has grown since: 100 banked, 60 coins an hour and 90
    // minutes give 100 + 90 = 190. Parts of a coin are dropped.
    return (autoRewards[0]?.count ?? 0) + Math.floor((since * coinsAnHour(currRank!)) / HOUR);
  }

  send2101() {
    return NetClient.it.ask(CmdCode.ArenaInfo, {}, reply => this.hold(reply.vo));
  }

  /** Those to challenge next; others than before when refreshed. */
  send2105(refId: number, refresh: boolean) {
    return NetClient.it.ask(CmdCode.ArenaMatch, { refId, refresh }, reply => {
      this.opponents = reply.items;
    });
  }

  async send2106(playerId: number) {
    // Taken before the request, while the opponent is still in the list; 0 when he is not in it.
    const enemyRank = this.opponents.find(one => one.playerId === playerId)?.currRank ?? 0;
    const reply = await NetClient.it.askOnce(CmdCode.ArenaChallenge, { playerId }, ({ refId }) => {
      this.curRefId = refId;
    });
    // Handed to the fight, which calls it, so the result dialogs find this challenge and not the
    // one before.
    const begin = () => {
      this.rsp = reply;
      // The rival's rank is written onto the rank object of the reply itself.
      this.rank = Object.assign(reply.rank, { enemyRank });
    };
    FightProxy.re.play(reply.result, { reward: reply.reward, isArena: true, begin });
    this.send2101();
    this.sendChallengeList();
  }

  async send2108(playerId: number, count: number) {
    const reply = await NetClient.it.askOnce(CmdCode.ArenaFastChallenge, { playerId, count });
    return openView(async () => (await import('./ArenaFastRewardDialog')).ArenaFastRewardDialog, reply);
  }

  sendTakeReward() {
    return NetClient.it.askOnce(CmdCode.ArenaTakeReward, {}, reply => {
      // A reply without the player leaves the standing as it was.
      if (reply.playerVO) this.hold(reply.playerVO);
    });
  }

  sendChallengeList() {
    return NetClient.it.ask(CmdCode.ArenaChallengeList, {}, reply => {
      this.history = reply.items;
    });
  }

  /** The settlement of last week, once. */
  sendWeek() {
    return NetClient.it.sendOnce(CmdCode.ArenaWeek);
  }

  private hold(vo: net.CmdArenaPlayerVO) {
    this.vo = vo;
    // Without a division for the rank, opponents are asked of division 1.
    this.curRefId = divisionOf(vo.currRank!)?.refId ?? 1;
  }
}

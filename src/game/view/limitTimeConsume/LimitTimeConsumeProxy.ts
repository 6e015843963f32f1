/*
 * Keeps purchases and rankings for each kind of race and turns them into KfLimitInfoVO and
 * KfRankInfoVO. sendInfo and sendScoreRank fill the two maps, and until they are answered the
 * getters give undefined. sendBuy and sendExchange write into what sendInfo has stored, so
 * sendInfo has to come first for the same type.
 */
import { CmdCode, type net } from '@gen/net';
import { GlobalData } from '@/data/GlobalData';
import { DynamicActivityProxy } from '@/game/view/dynamicActivity/DynamicActivityProxy';
import { KfRankInfoVO } from '@/game/view/kfChallengeRank/KfRankInfoVO';
import { KfLimitInfoVO } from '@/game/view/kfLimitRank/KfLimitInfoVO';
import { AccountManager } from '@/login/AccountManager';
import { BaseProxy, proxy } from '@/qj/facade/BaseProxy';
import { NetClient } from '@/qj/net/NetClient';

interface Purchases {
  bought: Record<number, number>;
  exchanged: Record<string, number>;
}

/** Races of this city by what is spent. Each kind has a number. */
export class LimitTimeConsumeProxy extends BaseProxy {
  static readonly NAME = 'LimitTimeConsumeProxy';
  static get re() {
    return proxy(LimitTimeConsumeProxy);
  }

  private readonly purchases = new Map<number, Purchases>();
  private readonly ranks = new Map<number, net.CmdLimitScoreRankRspMsg>();

  /** Nothing before it was asked for. */
  getInfo(type: number, activityId: string) {
    const purchases = this.purchases.get(type);
    // The player's own info comes from another proxy, and both have to be there.
    const isKnown = purchases && DynamicActivityProxy.re.getPlayerInfo(activityId);
    return isKnown && new KfLimitInfoVO(activityId, purchases);
  }

  getRankInfo(type: number) {
    const list = this.ranks.get(type);
    if (!list) return;
    // The rows carry no server, so each gets the one the player is logged in to, or 1 if there is
    // none.
    const serverId = AccountManager.ins().getLoginServer()?.id ?? 1;
    // The place in the list is the rank, the first row being 1, so the list must arrive in order.
    const people = list.rank.map((row, i) => ({
      ...{ rank: i + 1, serverId, id: row.playerId, name: row.playerName, score: row.playerScore },
      playerPersonality: row.playerPersonality,
    }));
    // A player without a place gets rank -1 and score 0.
    const { myRank: rank = -1, myScore: score = 0 } = list.myRank ?? {};
    const { playerId: id, nickname: name, playerPersonality } = GlobalData.player;
    const me = { rank, serverId, id, name, score, playerPersonality };
    // The cast switches off the type check: if KfRankInfoVO comes to read another field, it has to
    // be added here by hand.
    return new KfRankInfoVO({ people, teams: [], crew: [], me } as unknown as net.CmdRaceInfoRspMsg);
  }

  sendInfo(type: number) {
    // Replaces all that was known of this type. A row with shopRefId 7 and buyCount 2 becomes
    // bought[7] = 2; an id without a row is undefined, not 0.
    return NetClient.it.ask(CmdCode.LimitRankInfo, { type }, reply =>
      this.purchases.set(type, {
        bought: Object.fromEntries(reply.shopInfo.map(({ shopRefId, buyCount }) => [shopRefId, buyCount])),
        exchanged: Object.fromEntries(reply.exchangeInfo.map(({ refId, exchangeCount }) => [refId, exchangeCount])),
      }),
    );
  }

  sendScoreRank(type: number) {
    return NetClient.it.ask(CmdCode.LimitScoreRank, { type }, reply => this.ranks.set(type, reply));
  }

  sendBuy(type: number, shopRefId: number, count: number) {
    return NetClient.it.askOnce(CmdCode.LimitRankBuy, { shopRefId, count }, reply => {
      // Throws in the reply if sendInfo was never answered for this type. The type itself is not
      // sent.
      const { bought } = this.purchases.get(type)!;
      // Takes the server's total instead of adding count, so the two cannot drift apart.
      bought[shopRefId] = reply.shopInfo!.buyCount;
    });
  }

  /** Opens what was bought. */
  sendUse(shopRefId: number, count: number) {
    // The reply is not read, so the stored purchases stay as they are.
    return NetClient.it.askOnce(CmdCode.LimitRankUse, { shopRefId, count });
  }

  sendExchange(type: number, refId: string, count: number) {
    return NetClient.it.askOnce(CmdCode.LimitRankExchange, { refId, count }, reply => {
      // Needs the stored purchases just as sendBuy does, and takes over the server's total.
      this.purchases.get(type)!.exchanged[refId] = reply.exchangeInfo!.exchangeCount;
    });
  }

  sendReward(type: number) {
    return NetClient.it.askOnce(CmdCode.LimitRankReward, { type });
  }
}

/*
 * Holds the peddlers' current visits and the start times of those where the player has cut the
 * price or bought. A visit is known by its startTime throughout. The list reply fills everything
 * through hold, which also sets a timer for the next change; broadcasts then replace single
 * visits, and the replies to a cut or a purchase add to the player's own times.
 */
import { CmdCode, type net } from '@gen/net';
import { eOpenRefId } from '@/data/constants';
import { GlobalData } from '@/data/GlobalData';
import { FuncOpenProxy } from '@/game/view/common/FuncOpenProxy';
import { nextChange } from '@/game/view/guild/guildEvenings';
import { onGuildChange } from '@/game/view/guild/onGuildChange';
import { BaseProxy, InitReqFn, proxy } from '@/qj/facade/BaseProxy';
import { EventCenter } from '@/qj/facade/EventCenter';
import { ExpireTimerProxy } from '@/qj/facade/ExpireTimerProxy';
import { NetClient } from '@/qj/net/NetClient';
import { limitOf, PEDDLERS, visitsAt } from './guildBargainRules';

/**
 * hold names its timer so, and onRegister listens for the same name; the two must agree, or the
 * list isn't requested when a peddler comes or goes.
 */
const PEDDLER = 'GuildPeddler';

/** The peddlers who visit the player's guild, and what its members made of their prices. */
export class GuildBargainProxy extends BaseProxy {
  static readonly NAME = 'GuildBargainProxy';
  static get re() {
    return proxy(GuildBargainProxy);
  }

  /** The visit of each of the two peddlers, while he is there. */
  activity: readonly (net.CmdGuildBargainActivity | undefined)[] = [];
  /** Who has bought at the visit that was looked at last, by id. */
  activityinfo = new Map<number, net.CmdGuildBargainBuyer>();
  private cutTimes: readonly number[] = [];
  private boughtTimes: readonly number[] = [];

  override onRegister() {
    NetClient.it.on(CmdCode.GuildBargainBc, this, push => {
      const news = push.activity!;
      // News replaces the visit with the same start and leaves the places as they are. News of a
      // visit that isn't held changes nothing.
      this.activity = this.activity.map(visit => (visit?.startTime === news.startTime ? news : visit));
      this.sendNotification(CmdCode.GuildBargainBc, push);
    });
    EventCenter.ED.on(PEDDLER, this, this.sendGuildBargainList);
    onGuildChange(this, this.sendGuildBargainList);
  }

  override getInitReqFns() {
    return new InitReqFn(CmdCode.GuildBargainList, this.hold);
  }

  set activitInfo({ players }: net.CmdGuildBargainInfo) {
    this.activityinfo = new Map(players.map(buyer => [buyer.playerId, buyer]));
  }

  /** Whether the player has bought at the visit that began then. */
  getActivityBuy(startTime: number) {
    return this.boughtTimes.includes(startTime);
  }

  hasCut(startTime: number) {
    return this.cutTimes.includes(startTime);
  }

  canBuy(visit?: net.CmdGuildBargainActivity) {
    if (!visit || !FuncOpenProxy.re.isOpen(eOpenRefId.guildBargain)) return false;
    // Asking has a side effect: activityinfo now holds the buyers of this visit. It must happen
    // before the size and the player's id are looked up below, or they would be checked against
    // another visit.
    if (visit.info) this.activitInfo = visit.info;
    const { activityinfo } = this;
    const isFull = activityinfo.size >= limitOf();
    return !this.getActivityBuy(visit.startTime) && !activityinfo.has(GlobalData.player.playerId) && !isFull;
  }

  sendGuildBargainList() {
    return NetClient.it.ask(CmdCode.GuildBargainList, {}, this.hold);
  }

  /** The new price has come before the reply. */
  sendGuildBargainCut(startTime: number) {
    return NetClient.it.askOnce(CmdCode.GuildBargainCut, { startTime }, reply => {
      // The time is added only when the reply comes, so a refused cut doesn't count as made.
      this.cutTimes = [...this.cutTimes, reply.startTime];
    });
  }

  sendGuildBargainBuy(startTime: number) {
    return NetClient.it.askOnce(CmdCode.GuildBargainBuy, { startTime }, reply => {
      this.boughtTimes = [...this.boughtTimes, reply.startTime];
    });
  }

  /**
   * An arrow function, because it is handed over as a bare callback and still needs this.
   */
  private readonly hold = ({ activity, cutTimes, boughtTimes }: net.CmdGuildBargainListRspMsg) => {
    Object.assign(this, { cutTimes, boughtTimes });
    // visitsAt gives the order of the places. If the reply holds only the second peddler's visit,
    // the result is [undefined, visit], and the first counts as away.
    this.activity = visitsAt().map(visit => activity.find(({ startTime }) => startTime === visit.startTime));
    ExpireTimerProxy.re.add(nextChange(PEDDLERS), { name: PEDDLER });
  };
}

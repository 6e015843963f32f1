/*
 * Holds the client's copy of points, teams, stays and battles, and sends the player's orders. A
 * full InvestInfo reply replaces all of them; other replies and pushes change single parts, mostly
 * through holdPoint and holdStay. What ends by the clock alone is caught by two timers, one that
 * asks for everything again and one that frees a single point. Views read the getters and redraw
 * when a command is announced.
 */
import { CmdCode, net } from '@gen/net';
import { onGuildChange } from '@/game/view/guild/onGuildChange';
import { BaseProxy, DailyReqFn, proxy } from '@/qj/facade/BaseProxy';
import { EventCenter } from '@/qj/facade/EventCenter';
import { ExpireTimerProxy } from '@/qj/facade/ExpireTimerProxy';
import { NetClient } from '@/qj/net/NetClient';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { addDuty } from '../talent/talentDuty';
import { InvestPointInfoVO } from './InvestPointInfoVO';
import { InvestRankMgr } from './InvestRankMgr';
import { InvestSupplies } from './InvestSupplies';
import { FIGHTS, TEAMS } from './investRules';

/**
 * Names of timer events: awaitNext and holdPoint hand them to ExpireTimerProxy, and onRegister
 * listens for them.
 */
const NEXT = 'InvestNext';
const LEFT = 'InvestPointLeft';

/**
 * If two rows share a key, the later one stays.
 */
const byId = <Row, Key extends keyof Row>(rows: readonly Row[], key: Key) => new Map(rows.map(row => [row[key], row]));

/** The islands in which guilds invest: who holds which point, and what the player's teams do there. */
export class InvestProxy extends BaseProxy {
  static readonly NAME = 'InvestProxy';
  static get re() {
    return proxy(InvestProxy);
  }

  /**
   * The callback looks up info when it is called, so the scores go into the latest reply and not
   * into the message that was there at the start.
   */
  readonly supplies = new InvestSupplies(({ score, guildScore }) => Object.assign(this.info, { score, guildScore }));
  /**
   * An empty message until the first reply, so that views can read it without a check.
   */
  private info = new net.CmdInvestInfoRspMsg();
  private readonly points = new Map<number, net.ICmdInvestPoint>();
  private teams = new Map<number, net.ICmdInvestTeam>();
  /**
   * Goes by team and not by point, so a team has one stay at most.
   */
  private stays = new Map<number, InvestPointInfoVO>();
  private fights = new Map<number, number>();
  log?: net.CmdInvestLogRspMsg;

  override onRegister() {
    this.supplies.onRegister();
    NetClient.it.on(CmdCode.InvestPointBc, this, push => {
      // Held first and announced after, so that a view which redraws on the notification already
      // reads the new point.
      this.holdPoint(push.point);
      this.sendNotification(CmdCode.InvestPointBc, push);
    });
    NetClient.it.on(CmdCode.InvestRaidBc, this, push => {
      // Not every raid push carries a stay; without one the player's teams remain as they were.
      if (push.stay) this.holdStay(push.stay);
      this.info.hasNews = true;
      this.sendNotification(CmdCode.InvestRaidBc, push);
    });
    EventCenter.ED.on(NEXT, this, this.sendInvestInfo);
    EventCenter.ED.on(LEFT, this, this.clearPoint);
    onGuildChange(this, this.sendInvestInfo);
    // Given as a function, because who is out changes with the clock.
    addDuty('投资中', () => this.talentsOut);
  }

  override getInitReqFns() {
    return new DailyReqFn(CmdCode.InvestInfo, reply => this.hold(reply));
  }

  override clear() {
    InvestRankMgr.it.clear();
  }

  /** The season's phase and when it ends, and how player and guild stand in it. */
  getInvestInfoVO() {
    return this.info;
  }

  /** Where a team works, or has worked until it is unloaded; nothing while it is at home. */
  getPointInfoVOById(teamId: number) {
    return this.stays.get(teamId);
  }

  get pointInfoVOs() {
    return [...this.stays.values()];
  }

  /** A team is back, and has something to unload. */
  get hasHarvest() {
    // A finished stay remains in the map until sendInvestCollect removes it, so one that no longer
    // works is still waiting to be unloaded.
    return this.pointInfoVOs.some(point => !point.isWorking);
  }

  get freePoints() {
    return [...this.points.values()].filter(({ holder }) => !holder);
  }

  /** Every place for a team; nothing where there is none. */
  get teamSlots() {
    // Slots count from 1. If only team 2 is known, slot 1 becomes a message with nothing but its
    // id, so callers can show and tap it like the others.
    return Array.from({ length: TEAMS }, (_, i) => this.teams.get(i + 1) ?? new net.CmdInvestTeam({ id: i + 1 }));
  }

  getTeam(id: number) {
    return this.teams.get(id)?.talents?.map(({ talentId }) => talentId!) ?? [];
  }

  /** The team to which a talent belongs; 0 for none. */
  teamOfTalent(talentRefId: number) {
    return [...this.teams.keys()].find(id => this.getTeam(id).includes(talentRefId)) ?? 0;
  }

  private get talentsOut() {
    // A team that is back but not unloaded still has a stay, so isWorking decides here and not
    // whether there is one.
    return [...this.teams.keys()].flatMap(id => (this.stays.get(id)?.isWorking ? this.getTeam(id) : []));
  }

  getPoint(pointId: number) {
    return this.points.get(pointId);
  }

  /** The battles that a talent still has today. */
  fightsLeft(talentRefId: number) {
    // If FIGHTS were 5, with 2 bought and 4 fought, 5 + 2 - 4 = 3 would be left. Bought battles
    // count for each talent alike, and one that isn't in the map has fought none.
    return FIGHTS + this.info.boughtFights - (this.fights.get(talentRefId) ?? 0);
  }

  sendInvestInfo() {
    return NetClient.it.ask(CmdCode.InvestInfo, {}, reply => this.hold(reply));
  }

  sendInvestSetTeam(id: number, talentIds: number[]) {
    return NetClient.it.askOnce(CmdCode.InvestSetTeam, { id, talentIds }, reply => {
      // The map is replaced whole, so the reply has to list all teams and not just the changed
      // one.
      this.teams = byId(reply.teams, 'id');
    });
  }

  sendInvestBreakupTeam(id: number) {
    return NetClient.it.askOnce(CmdCode.InvestBreakupTeam, { id }, reply => this.teams.delete(reply.id));
  }

  /** Without a stay in the reply somebody else has the point. */
  sendInvestStation(teamId: number, pointId: number, hours: number) {
    return NetClient.it.askOnce(CmdCode.InvestStation, { teamId, pointId, hours }, reply => {
      // Held in either case: if somebody else was faster, this brings in the new holder.
      this.holdPoint(reply.point);
      if (reply.stay) this.holdStay(reply.stay);
    });
  }

  sendInvestStationAll() {
    return NetClient.it.askOnce(CmdCode.InvestStationAll, {}, reply => {
      for (const point of reply.points) this.holdPoint(point);
      for (const stay of reply.stays) this.holdStay(stay);
    });
  }

  /** Who holds a point, with whom. */
  sendInvestSpy(pointId: number) {
    return NetClient.it.ask(CmdCode.InvestSpy, { pointId }, reply => this.holdPoint(reply.point));
  }

  async sendInvestClear(teamId: number, pointId: number, holderId: number, hours: number) {
    const reply = await NetClient.it.askOnce(CmdCode.InvestClear, { teamId, pointId, holderId, hours }, reply => {
      this.holdPoint(reply.point);
      if (reply.stay) this.holdStay(reply.stay);
      // Without a result the reply's counts are ignored and the old ones stay.
      if (reply.result) this.holdFights(reply.fights);
    });
    // Player and guild have scored.
    if (reply.result?.isVictory) this.sendInvestInfo();
    return reply;
  }

  async sendInvestEnd(teamId: number) {
    const reply = await NetClient.it.askOnce(CmdCode.InvestEnd, { teamId }, reply => {
      this.holdPoint(reply.point);
      this.holdStay(reply.stay);
    });
    // Not awaited: point and stay are already in place, and the caller gets its reply without
    // waiting for the full one.
    this.sendInvestInfo();
    return reply;
  }

  sendInvestCollect() {
    return NetClient.it.askOnce(CmdCode.InvestCollect, {}, reply => {
      // Only teams that the reply names lose their stay; one that it leaves out can still be
      // unloaded later.
      for (const id of reply.teamIds) this.stays.delete(id);
    });
  }

  sendInvestBuyFights() {
    return NetClient.it.askOnce(CmdCode.InvestBuyFights, {}, reply => {
      this.info.boughtFights = reply.boughtFights;
    });
  }

  sendInvestLog(keepsNews = false) {
    return NetClient.it.ask(CmdCode.InvestLog, { keepsNews }, reply => {
      this.log = reply;
      // Cleared with the reply and not on sending, so the badge lasts until the log is here.
      if (!keepsNews) this.info.hasNews = false;
    });
  }

  sendInvestRank() {
    return NetClient.it.ask(CmdCode.InvestRank, {}, reply => InvestRankMgr.it.hold(reply));
  }

  private hold(reply: net.CmdInvestInfoRspMsg) {
    this.info = reply;
    this.supplies.hold(reply);
    // Emptied first, or a point that the reply no longer lists would linger.
    this.points.clear();
    for (const point of reply.points) this.holdPoint(point);
    this.teams = byId(reply.teams, 'id');
    // Filled directly and not through holdStay, which would plan the next look once for each stay.
    this.stays = new Map(reply.stays.map(stay => [stay.teamId, new InvestPointInfoVO(stay)]));
    this.holdFights(reply.fights);
    // Comes last, as it needs the points, the stays and the season's end from this same reply.
    this.awaitNext();
  }

  private holdPoint(point: net.CmdInvestPoint) {
    const { pointId, outputEndTime } = point;
    this.points.set(pointId, point);
    // A point whose end has passed, or that has none, gets no timer. So the free point that
    // clearPoint puts in starts no new round.
    if (outputEndTime > TimerUtils.serverTime) ExpireTimerProxy.re.add(outputEndTime, { name: LEFT, body: pointId });
  }

  /** The server only tells of teams that leave before their time. */
  private clearPoint(pointId: number) {
    const known = this.points.get(pointId);
    // The point may have changed hands since the timer was set. If it was set for 1000 and the new
    // holder stays until 4000, nothing is cleared at 1000.
    if (!known?.holder || known.outputEndTime! > TimerUtils.serverTime) return;
    const point = new net.CmdInvestPoint({ pointId });
    this.holdPoint(point);
    // Announced in the shape of the server's push, so views needn't tell the two apart.
    this.sendNotification(CmdCode.InvestPointBc, { point });
  }

  private holdStay(stay: net.CmdInvestStay) {
    this.stays.set(stay.teamId, new InvestPointInfoVO(stay));
    this.awaitNext();
  }

  /** Looks again when a team's work ends, or the season's phase. */
  private awaitNext() {
    if (!this.points.size) return;
    const ends = this.pointInfoVOs.filter(point => point.isWorking).map(point => point.outputEndTime());
    // The season's end always takes part, so the minimum is never taken of nothing. With teams
    // done at 500 and 800 and the season at 700, the next look is at 500, and its reply plans the
    // one at 700.
    const next = Math.min(this.info.endTime, ...ends);
    // A moment already past plans nothing; otherwise reply and timer could set each other off
    // without a pause.
    if (next > TimerUtils.serverTime) ExpireTimerProxy.re.add(next, { name: NEXT });
  }

  private holdFights(fights: readonly net.CmdInvestFights[]) {
    this.fights = new Map(fights.map(({ talentId, count }) => [talentId, count]));
  }
}

import { CmdCode, type net } from '@gen/net';
import { UserLocalStore } from '@/data/UserLocalStore';
import { BaseProxy, DailyReqFn, proxy } from '@/qj/facade/BaseProxy';
import { ExpireTimerProxy } from '@/qj/facade/ExpireTimerProxy';
import { NetClient } from '@/qj/net/NetClient';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { drawsToSure, LOGGED, type Pool } from './drawRules';

/**
 * What the player has drawn, from each pool of the game. `DrawBc` tells of a draw, once the player has seen its moment,
 * and of a free one that is due.
 */
export class DrawProxy extends BaseProxy {
  static readonly NAME = 'DrawProxy';
  static get re() {
    return proxy(DrawProxy);
  }

  isKnown = false;
  /** What came while a draw is shown: nobody is told before its moment is over. */
  private held?: net.CmdDrawBC[];
  private readonly states = new Map<string, net.CmdDrawState>();

  override onRegister() {
    NetClient.it.on(CmdCode.DrawBc, this, push => {
      const state = push.state!;
      state.drawn = [...state.drawn, ...this.getDrawn(state.key)].slice(0, LOGGED);
      this.hold(state);
      if (this.held) this.held.push(push);
      else this.sendNotification(CmdCode.DrawBc, push);
    });
  }

  override getInitReqFns() {
    return new DailyReqFn(CmdCode.DrawInfo, ({ states }) => {
      this.states.clear();
      for (const state of states) this.hold(state);
      this.isKnown = true;
    });
  }

  private hold(state: net.CmdDrawState) {
    const { key, freeTime } = state;
    this.states.set(key, state);
    if (freeTime > TimerUtils.serverTime) ExpireTimerProxy.re.add(freeTime, { name: CmdCode.DrawBc });
  }

  /** The latest first. */
  getDrawn(key: string): readonly net.CmdDrawn[] {
    return this.states.get(key)?.drawn ?? [];
  }

  getCount(key: string) {
    return this.states.get(key)?.count ?? 0;
  }

  /** The moment from which on a free draw is to be had. */
  getFreeTime({ key, freeHours }: Pool) {
    return freeHours ? (this.states.get(key)?.freeTime ?? 0) : Number.POSITIVE_INFINITY;
  }

  isFree(pool: Pool) {
    return this.getFreeTime(pool) <= TimerUtils.serverTime;
  }

  /** Tickets for which the price may still stand today. */
  getTicketsLeft({ key, paidADay = Number.POSITIVE_INFINITY }: Pool) {
    return paidADay - (this.states.get(key)?.ticketsPaid ?? 0);
  }

  /** Draws until the promised prize comes at the latest. */
  getDrawsToSure(pool: Pool) {
    return drawsToSure(pool, this.states.get(pool.key)?.misses);
  }

  /** Great prizes that others have drawn, the latest first. */
  async sendNews(key: string) {
    return (await NetClient.it.send(CmdCode.DrawNews, { key })).news;
  }

  /** Until `endDraw`, the player has not seen what he gets. */
  beginDraw(key: string) {
    this.held = [];
    UserLocalStore.set(UserLocalStore.Draw_Begun, JSON.stringify({ key, count: this.getCount(key) }));
  }

  /** A screen that shows what is promised waits as long, or it gives away what came. */
  get isDrawing() {
    return !!this.held;
  }

  /** The moment is over. */
  tell() {
    const held = this.held ?? [];
    this.held = undefined;
    for (const push of held) this.sendNotification(CmdCode.DrawBc, push);
  }

  endDraw() {
    UserLocalStore.set(UserLocalStore.Draw_Begun, '');
  }

  /** What came while the game was closed, or the line was gone. */
  get missed() {
    const begun = UserLocalStore.get(UserLocalStore.Draw_Begun);
    if (!begun) return [];
    const { key, count } = JSON.parse(begun) as { key: string; count: number };
    return this.getDrawn(key).slice(0, Math.max(this.getCount(key) - count, 0));
  }
}

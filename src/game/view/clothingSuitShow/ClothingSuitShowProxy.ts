import { CmdCode, type net } from '@gen/net';
import { BaseProxy, proxy } from '@/qj/facade/BaseProxy';
import { ExpireTimerProxy } from '@/qj/facade/ExpireTimerProxy';
import { NetClient } from '@/qj/net/NetClient';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { ClothingSuitShowBO, type Place } from './ClothingSuitShowBO';
import { type Exhibit, NOBODY } from './suitShowRules';

const toEntry = ({ showRefId, seatRefId }: Place, exhibit?: Exhibit): net.IFashionShowBattleInfo => ({
  showRefId,
  seatRefId,
  suitInfo: { suitRefId: exhibit?.suitRefId ?? 0, suitPlayerId: exhibit?.playerId ?? NOBODY },
});

/** The player's suit shows, the suits that friends lend each other for them, and visits to others. */
export class ClothingSuitShowProxy extends BaseProxy {
  static readonly NAME = 'ClothingSuitShowProxy';
  static get re() {
    return proxy(ClothingSuitShowProxy);
  }

  /** A show has come to its end. */
  static readonly OVER = 'SuitShowOver';

  private bo = new ClothingSuitShowBO();

  override onRegister() {
    NetClient.it.on(CmdCode.FashionShowBc, this, async push => {
      await this.requestInfo();
      this.sendNotification(CmdCode.FashionShowBc, push);
    });
  }

  override getInitReqFns() {
    return { cmdCode: CmdCode.FashionShowInfo, fn: this.hold, daily: true };
  }

  override clear() {
    this.bo = new ClothingSuitShowBO();
  }

  getClothingSuitShowBO() {
    return this.bo;
  }

  async requestInfo() {
    const reply = await NetClient.it.send(CmdCode.FashionShowInfo);
    this.hold(reply);
    this.sendNotification(CmdCode.FashionShowInfo, reply);
  }

  /** Puts a suit on a seat. One that stands elsewhere changes places with what is there. */
  takeSuit(place: Place, exhibit: Exhibit) {
    const old = this.bo.placeOf(exhibit);
    const seat = this.bo.shows.get(place.showRefId)?.seatInfos.find(one => one.seatRefId === place.seatRefId);
    return this.requestTakeSuit([toEntry(place, exhibit), ...(old ? [toEntry(old, seat)] : [])]);
  }

  clearSeat(place: Place) {
    return this.requestTakeSuit([toEntry(place)]);
  }

  /** Fills the empty seats of a show with the best of what stands nowhere. */
  fillSeats(showRefId: number) {
    const exhibits = this.bo.getIdleExhibits();
    const seats = this.bo.getEmptySeats(showRefId).slice(0, exhibits.length);
    return this.requestTakeSuit(seats.map(({ seatRefId }, i) => toEntry({ showRefId, seatRefId }, exhibits[i])));
  }

  private async requestTakeSuit(battleInfos: net.IFashionShowBattleInfo[]) {
    const reply = await NetClient.it.sendOnce(CmdCode.FashionShowTakeSuit, { battleInfos });
    for (const show of reply.infos) this.bo.shows.set(show.showRefId, show);
    const taken = new Set(reply.battleInfos.map(({ seatRefId }) => seatRefId));
    this.bo.newSeats = this.bo.newSeats.filter(({ seatRefId }) => !taken.has(seatRefId));
    this.sendNotification(CmdCode.FashionShowTakeSuit, reply);
    return reply;
  }

  async requestStart(showRefId: number) {
    const reply = await NetClient.it.sendOnce(CmdCode.FashionShowStart, { showRefId });
    this.bo.shows.set(showRefId, reply.showInfo!);
    this.awaitEnds();
    this.sendNotification(CmdCode.FashionShowStart, reply);
  }

  async requestFinish(showRefId: number) {
    const reply = await NetClient.it.sendOnce(CmdCode.FashionShowFinish, { showRefId });
    this.bo.shows.set(showRefId, reply.showInfo!);
    this.sendNotification(CmdCode.FashionShowFinish, reply);
    return reply;
  }

  async requestInvite(showRefId: number) {
    const reply = await NetClient.it.sendOnce(CmdCode.FashionShowInvite, { showRefId });
    this.bo.shows.get(reply.showRefId)!.invite = true;
    this.sendNotification(CmdCode.FashionShowInvite, reply);
  }

  /** Finds somebody whose show can be seen; nothing when there is none. */
  async requestNext() {
    const reply = await NetClient.it.sendOnce(CmdCode.FashionShowNext);
    this.bo.watchCount = reply.watchCount;
    this.sendNotification(CmdCode.FashionShowNext, reply);
    return reply.fashionShowWatch;
  }

  async requestWatch(playerId: number, showRefId: number) {
    const reply = await NetClient.it.sendOnce(CmdCode.FashionShowWatch, { playerId, showRefId });
    this.bo.watchCount = reply.watchCount;
    this.bo.visit = reply.fashionShowWatch;
    this.sendNotification(CmdCode.FashionShowWatch, reply);
    return reply;
  }

  async requestLike({ playerId, showRefId }: net.CmdFashionShowWatch) {
    const reply = await NetClient.it.sendOnce(CmdCode.FashionShowLike, { playerId, showRefId });
    const { visit } = this.bo;
    this.bo.likeCount = reply.likeCount;
    if (visit?.playerId === playerId) Object.assign(visit, { liked: true, likes: visit.likes + 1 });
    this.sendNotification(CmdCode.FashionShowLike, reply);
    return reply;
  }

  async requestSetMyHelpSuit(suitRefId: number) {
    const reply = await NetClient.it.sendOnce(CmdCode.FashionShowSetMyHelpSuit, { suitRefId });
    await this.requestInfo();
    this.sendNotification(CmdCode.FashionShowSetMyHelpSuit, reply);
    return reply;
  }

  /** What friends lend. */
  async requestHelpSuits() {
    return (await NetClient.it.send(CmdCode.FashionShowSetOtherHelpSuitList)).suitInfo;
  }

  async requestBorrow(suitInfo: net.FashionShowSuitInfo) {
    const reply = await NetClient.it.sendOnce(CmdCode.FashionShowSetOtherHelpSuit, { suitInfo });
    this.bo.otherHelpSuit = reply.suitInfo;
    this.sendNotification(CmdCode.FashionShowSetOtherHelpSuit, reply);
  }

  async requestAsk(playerId: number) {
    const reply = await NetClient.it.sendOnce(CmdCode.FashionShowAskSuit, { playerId });
    this.bo.asked.push(reply.playerId);
    this.sendNotification(CmdCode.FashionShowAskSuit, reply);
  }

  async requestAnswer(playerId: number, accept: boolean) {
    const reply = await NetClient.it.sendOnce(CmdCode.FashionShowAnswer, { playerId, accept });
    this.bo.askers = this.bo.askers.filter(asker => asker.playerId !== playerId);
    this.sendNotification(CmdCode.FashionShowAnswer, reply);
  }

  /** Who has helped whom, and who has liked the player's shows. */
  requestRecords() {
    return NetClient.it.send(CmdCode.FashionShowRecord);
  }

  private readonly hold = (reply: net.CmdFashionShowInfoRspMsg) => {
    const { infos, myHelpSuit, otherHelpSuit, unlockSeat: newSeats, asked, askers, likeCount, watchCount } = reply;
    const shows = new Map(infos.map(info => [info.showRefId, info]));
    Object.assign(this.bo, { shows, myHelpSuit, otherHelpSuit, newSeats, asked, askers, likeCount, watchCount });
    this.awaitEnds();
  };

  private awaitEnds() {
    for (const { finish, endTime } of this.bo.shows.values()) {
      if (!finish && endTime > TimerUtils.serverTime) {
        ExpireTimerProxy.re.add(endTime, { name: ClothingSuitShowProxy.OVER });
      }
    }
  }
}

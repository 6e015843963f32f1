/*
 * Sends the requests of the suit shows and writes the replies into one shared state object, which
 * the views read when they draw. A full info reply replaces the main fields of that state, while
 * the other replies patch just what they touch. Pushes from the server first cause a fresh info
 * request and are then passed on, so listeners draw from current data.
 */
import { CmdCode, type net } from '@gen/net';
import { BaseProxy, DailyReqFn, proxy } from '@/qj/facade/BaseProxy';
import { NetClient } from '@/qj/net/NetClient';
import { ClothingSuitShowBO, type Place } from './ClothingSuitShowBO';
import { type Exhibit, NOBODY } from './suitShowRules';

/**
 * Without an exhibit the entry carries suit 0 and NOBODY, which is how a seat is emptied.
 */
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

  private bo = new ClothingSuitShowBO();

  override onRegister() {
    NetClient.it.on(CmdCode.FashionShowBc, this, async push => {
      // The push is passed on after the new state has arrived; the other way round, views would
      // redraw the old one.
      await this.requestInfo();
      this.sendNotification(CmdCode.FashionShowBc, push);
    });
  }

  override getInitReqFns() {
    return new DailyReqFn(CmdCode.FashionShowInfo, this.hold);
  }

  getClothingSuitShowBO() {
    return this.bo;
  }

  requestInfo() {
    return NetClient.it.ask(CmdCode.FashionShowInfo, {}, this.hold);
  }

  /** Puts a suit on a seat. One that stands elsewhere changes places with what is there. */
  takeSuit(place: Place, exhibit: Exhibit) {
    // Both places are read before the request, since its reply overwrites the shows. With suit A
    // on seat 101 and B on 102, putting B on 101 sends 101 with B and 102 with A. If 101 was
    // empty, 102 is sent as empty, and a suit that stood nowhere gives a single entry.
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
    // Cutting the seats to the number of suits gives each entry a suit: four empty seats and three
    // idle suits make three entries, and the fourth seat is not mentioned.
    const seats = this.bo.getEmptySeats(showRefId).slice(0, exhibits.length);
    return this.requestTakeSuit(seats.map(({ seatRefId }, i) => toEntry({ showRefId, seatRefId }, exhibits[i])));
  }

  private requestTakeSuit(battleInfos: net.IFashionShowBattleInfo[]) {
    return NetClient.it.askOnce(CmdCode.FashionShowTakeSuit, { battleInfos }, reply => {
      for (const show of reply.infos) this.bo.shows.set(show.showRefId, show);
      // A seat stops counting as new once something has been put on it or cleared from it.
      const taken = new Set(reply.battleInfos.map(({ seatRefId }) => seatRefId));
      this.bo.newSeats = this.bo.newSeats.filter(({ seatRefId }) => !taken.has(seatRefId));
    });
  }

  requestStart(showRefId: number) {
    return NetClient.it.askOnce(CmdCode.FashionShowStart, { showRefId }, reply =>
      this.bo.shows.set(showRefId, reply.showInfo!),
    );
  }

  requestFinish(showRefId: number) {
    return NetClient.it.askOnce(CmdCode.FashionShowFinish, { showRefId }, reply =>
      this.bo.shows.set(showRefId, reply.showInfo!),
    );
  }

  requestInvite(showRefId: number) {
    return NetClient.it.askOnce(CmdCode.FashionShowInvite, { showRefId }, reply => {
      // The reply brings no whole show to store, so the flag is set on the one already held, which
      // must be in the map.
      this.bo.shows.get(reply.showRefId)!.invite = true;
    });
  }

  /** Finds somebody whose show can be seen; nothing when there is none. */
  async requestNext() {
    const reply = await NetClient.it.askOnce(CmdCode.FashionShowNext, {}, reply => {
      this.bo.watchCount = reply.watchCount;
    });
    return reply.fashionShowWatch;
  }

  requestWatch(playerId: number, showRefId: number) {
    return NetClient.it.askOnce(CmdCode.FashionShowWatch, { playerId, showRefId }, reply => {
      this.bo.watchCount = reply.watchCount;
      this.bo.visit = reply.fashionShowWatch;
    });
  }

  requestLike({ playerId, showRefId }: net.CmdFashionShowWatch) {
    return NetClient.it.askOnce(CmdCode.FashionShowLike, { playerId, showRefId }, reply => {
      const { visit } = this.bo;
      this.bo.likeCount = reply.likeCount;
      // The visit is changed in place, so whoever holds the same object sees the like. A like for
      // another player's show leaves it alone.
      if (visit?.playerId === playerId) Object.assign(visit, { liked: true, likes: visit.likes + 1 });
    });
  }

  requestSetMyHelpSuit(suitRefId: number) {
    // The reply is not used to patch the state; the whole info is asked for again, and that brings
    // the new myHelpSuit.
    return NetClient.it.askOnce(CmdCode.FashionShowSetMyHelpSuit, { suitRefId }, () => this.requestInfo());
  }

  /** What friends lend. */
  async requestHelpSuits() {
    return (await NetClient.it.send(CmdCode.FashionShowSetOtherHelpSuitList)).suitInfo;
  }

  requestBorrow(suitInfo: net.FashionShowSuitInfo) {
    return NetClient.it.askOnce(CmdCode.FashionShowSetOtherHelpSuit, { suitInfo }, reply => {
      this.bo.otherHelpSuit = reply.suitInfo;
    });
  }

  requestAsk(playerId: number) {
    return NetClient.it.askOnce(CmdCode.FashionShowAskSuit, { playerId }, reply => this.bo.asked.push(reply.playerId));
  }

  requestAnswer(playerId: number, accept: boolean) {
    return NetClient.it.askOnce(CmdCode.FashionShowAnswer, { playerId, accept }, () => {
      // The asker leaves the list whether he was accepted or refused.
      this.bo.askers = this.bo.askers.filter(asker => asker.playerId !== playerId);
    });
  }

  /** Who has helped whom, and who has liked the player's shows. */
  requestRecords() {
    return NetClient.it.send(CmdCode.FashionShowRecord);
  }

  /**
   * An arrow function, because it is handed over as a bare callback and still needs its own this.
   * Assigning into the existing object keeps references to it valid.
   */
  private readonly hold = (reply: net.CmdFashionShowInfoRspMsg) => {
    const { infos, myHelpSuit, otherHelpSuit, unlockSeat: newSeats, asked, askers, likeCount, watchCount } = reply;
    const shows = new Map(infos.map(info => [info.showRefId, info]));
    Object.assign(this.bo, { shows, myHelpSuit, otherHelpSuit, newSeats, asked, askers, likeCount, watchCount });
  };
}

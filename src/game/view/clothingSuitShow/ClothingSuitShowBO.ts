import type { net } from '@gen/net';
import { GlobalData } from '@/data/GlobalData';
import { ClothingSuitShowRefMgr } from '@/data/ref/ClothingSuitShowRefMgr';
import { DressProxy } from '@/game/view/dress/DressProxy';
import { TimerUtils } from '@/qj/util/TimerUtils';
import {
  byProfit,
  type Exhibit,
  earnedOf,
  NOBODY,
  passedOf,
  profitOfSeats,
  themeOf,
  themeTypesOf,
} from './suitShowRules';

export interface Place {
  showRefId: number;
  seatRefId: number;
}

const rowOf = (showRefId: number) => ClothingSuitShowRefMgr.it.getClothingSuitShowRefById(showRefId)!;

/** The player's shows, as the server told last, and what follows from them. */
export class ClothingSuitShowBO {
  shows = new Map<number, net.FashionShowInfo>();
  /** The suit that friends may borrow, and the one that the player has borrowed. */
  myHelpSuit?: net.FashionShowSuitInfo | null;
  otherHelpSuit?: net.FashionShowSuitInfo | null;
  /** Seats on which nothing has stood yet. */
  newSeats: net.FashionNewSeatInfo[] = [];
  /** Friends whom the player has asked for a suit, and who ask him. */
  asked: number[] = [];
  askers: net.CmdFriendBaseVO[] = [];
  /** The show that was visited last. */
  visit?: net.CmdFashionShowWatch | null;
  watchCount = 0;
  likeCount = 0;

  get theme() {
    return themeOf(TimerUtils.serverTime);
  }

  getCurClothingSuitShowSuitTypeRefIds() {
    return themeTypesOf(TimerUtils.serverTime);
  }

  isRunning(showRefId: number) {
    const show = this.shows.get(showRefId);
    return !!show && !show.finish && show.endTime > TimerUtils.serverTime;
  }

  /** It is over, and what it earned waits. */
  isOver(showRefId: number) {
    return this.shows.get(showRefId)?.finish === false && !this.isRunning(showRefId);
  }

  getProfit(showRefId: number) {
    const seats = this.shows.get(showRefId)?.seatInfos ?? [];
    return profitOfSeats(rowOf(showRefId), seats, this.getCurClothingSuitShowSuitTypeRefIds());
  }

  getEarned(showRefId: number) {
    const show = this.shows.get(showRefId);
    if (!show || show.finish) return 0;
    return Math.floor(earnedOf(rowOf(showRefId), show, this.getProfit(showRefId), TimerUtils.serverTime));
  }

  getPassed(showRefId: number) {
    const show = this.shows.get(showRefId);
    return show && !show.finish ? passedOf(rowOf(showRefId), show, TimerUtils.serverTime) : 0;
  }

  /** Where a suit stands, if it does. */
  placeOf({ suitRefId, playerId }: Exhibit): Place | undefined {
    for (const { showRefId, seatInfos } of this.shows.values()) {
      const seat = seatInfos.find(one => one.suitRefId === suitRefId && one.playerId === playerId);
      if (seat) return { showRefId, seatRefId: seat.seatRefId };
    }
    return undefined;
  }

  /** All that can be shown, best first. */
  getExhibits() {
    const { playerId } = GlobalData.player;
    const own: Exhibit[] = DressProxy.re.getMySuit().map(({ refId }) => ({ suitRefId: refId, playerId }));
    const { otherHelpSuit: lent } = this;
    if (lent) own.push({ suitRefId: lent.suitRefId, playerId: lent.suitPlayerId });
    return byProfit(own, TimerUtils.serverTime);
  }

  getIdleExhibits() {
    return this.getExhibits().filter(one => !this.placeOf(one));
  }

  getEmptySeats(showRefId: number) {
    return (this.shows.get(showRefId)?.seatInfos ?? []).filter(({ playerId }) => playerId === NOBODY);
  }
}

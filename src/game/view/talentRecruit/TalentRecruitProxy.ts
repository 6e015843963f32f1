/*
 * Keeps the server's state of the fair and answers what the views and red points ask of it. The
 * first request, a draw and a wish all end in hold, which replaces the state as a whole; nothing
 * is changed here ahead of the answer. Until a state has come, the getters fall back to values
 * that offer nothing: no free draw, no tickets and no wishes.
 */
import { CmdCode, type net } from '@gen/net';
import { eCURRENCY_INITIAL_TYPE, eOpenRefId } from '@/data/constants';
import { drawsToSure, TEN } from '@/game/view/draw/drawRules';
import { ItemProxy } from '@/game/view/item/ItemProxy';
import { BaseProxy, DailyReqFn, proxy } from '@/qj/facade/BaseProxy';
import { NetClient } from '@/qj/net/NetClient';
import { RPPathMgr } from '@/qj/redpoint/RPPathMgr';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { recruitPool, recruitRef, WISHES } from './recruitRules';

/**
 * The parts hang below the node of the fair's own opening id.
 */
const path = (part: string) => RPPathMgr.p2(RPPathMgr.prePath(eOpenRefId.talentRecruit), part);

/** The job fair, where new partners are found. */
export class TalentRecruitProxy extends BaseProxy {
  static readonly NAME = 'TalentRecruitProxy';
  static readonly TypeTicket = 0;
  static readonly TypePoint = 1;
  static readonly TicketId = eCURRENCY_INITIAL_TYPE.ZhaoMuQuan;
  static readonly PointId = eCURRENCY_INITIAL_TYPE.FriendNum;
  /** By kind. */
  static readonly lotteryIds = [5, 6];
  static readonly lotteryPoolId = 506;
  static readonly taskPointId = eCURRENCY_INITIAL_TYPE.TaskActivityNum;
  static get re() {
    return proxy(TalentRecruitProxy);
  }

  private state?: net.CmdTalentRecruitState;

  override getInitReqFns() {
    return new DailyReqFn(CmdCode.TalentRecruitInfo, this.hold);
  }

  /**
   * Handed over as a bare callback, so it has to be an arrow function to keep its object.
   */
  private readonly hold = ({ state }: { state: net.CmdTalentRecruitState }) => {
    this.state = state;
  };

  /** The moment from which on a free draw is to be had. */
  get freeTime() {
    // Infinity is never reached by the server's time, so without a state hasFreeLottery is false.
    return this.state?.freeTime ?? Infinity;
  }

  /** Tickets that diamonds may still make up for today. */
  get ticketsLeft() {
    return this.state?.ticketsLeft ?? 0;
  }

  get wishIds(): readonly number[] {
    return this.state?.wishIds ?? [];
  }

  /** Draws until somebody of the promised grade comes at the latest. */
  getDrawsToSure(type: number) {
    // The misses are counted apart for each kind, with the kind as index; a missing count is taken
    // as 0.
    return drawsToSure(recruitPool(type), this.state?.misses[type] ?? 0);
  }

  /** He was wished for and came today. */
  isRecruitedToday(talentRefId: number) {
    return !!this.state?.recruitedIds.includes(talentRefId);
  }

  hasFreeLottery() {
    return this.freeTime <= TimerUtils.serverTime;
  }

  isSetAllWishList() {
    return this.wishIds.length >= WISHES;
  }

  hasTenTicket() {
    return hasTen(TalentRecruitProxy.TypeTicket, TalentRecruitProxy.TicketId);
  }

  hasTenPoint() {
    return hasTen(TalentRecruitProxy.TypePoint, TalentRecruitProxy.PointId);
  }

  getTalentRecruitFreePath() {
    return path('free');
  }

  getTalentRecruitWishPath() {
    return path('wish');
  }

  getTalentRecruitTenTicketPath() {
    return path('tenTicket');
  }

  getTalentRecruitTenPointPath() {
    return path('tenPoint');
  }

  sendTalentRecruit(type: number, costType: net.WishTreeCostType) {
    return NetClient.it.askOnce(CmdCode.TalentRecruit, { type, costType }, this.hold);
  }

  /**
   * One command both adds and removes, by the flag. The views are told by the command's notice and
   * then read wishIds anew.
   */
  sendWish(refId: number, wished: boolean) {
    return NetClient.it.askOnce(CmdCode.TalentRecruitWish, { refId, wished }, this.hold);
  }
}

/**
 * Looks only at the vouchers held, not at diamonds that might make up for them. At 2 vouchers a
 * draw, 20 have to be there.
 */
const hasTen = (type: number, voucher: number) => ItemProxy.re.getCount(voucher) >= recruitRef(type).vouchers * TEN;

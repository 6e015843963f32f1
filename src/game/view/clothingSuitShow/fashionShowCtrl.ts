/*
 * Works out the badges of the suit show from the state that ClothingSuitShowProxy holds.
 * FashionShowCtrl joins a list of server commands to one FashionShowFn, whose onCheck reads the
 * proxy's BO afresh and switches four paths: reward, seats, watch and help. It sends no request
 * and stores nothing itself.
 */
import { CmdCode } from '@gen/net';
import { eOpenRefId, RPPath } from '@/data/constants';
import { RPBaseCtrl } from '@/qj/redpoint/RPBaseCtrl';
import { RPBaseFn } from '@/qj/redpoint/RPBaseFn';
import { RPPathMgr } from '@/qj/redpoint/RPPathMgr';
import { ClothingSuitShowProxy } from './ClothingSuitShowProxy';
import { VISITS_A_DAY } from './suitShowRules';

/**
 * Gives back a function, so the path is put together when it is asked for and not while the module
 * loads.
 */
const path = (segment: string) => () => RPPathMgr.p2(RPPathMgr.prePath(eOpenRefId.fashionShow), segment);

export const RPFashionShowPath = {
  watch: path(RPPath.Fashion_Show_Watch),
  help: path(RPPath.Fashion_Show_Help),
  reward: path(RPPath.Clothing_Suit_Reward),
  seats: path(RPPath.Clothing_Suit_Battle),
};

class FashionShowFn extends RPBaseFn {
  protected onCheck() {
    if (!this.isUse()) return false;
    const bo = ClothingSuitShowProxy.re.getClothingSuitShowBO();
    const shows = [...bo.shows.values()];
    const hasSuits = bo.getExhibits().length > 0;
    const canBegin = shows.some(({ showRefId, finish }) => finish && bo.getProfit(showRefId) > 0);
    const ends = shows.filter(({ finish }) => !finish).map(({ endTime }) => endTime);
    // A finished show that would earn something gives true at once; otherwise the earliest end of
    // the running shows is passed on. Ends at 5000 and 8000 give 5000; with no running show
    // Math.min() gives Infinity.
    this.toggle(canBegin || Math.min(...ends), RPFashionShowPath.reward());
    this.toggle(bo.newSeats.length > 0 && bo.getIdleExhibits().length > 0, RPFashionShowPath.seats());
    this.toggle(bo.watchCount < VISITS_A_DAY, RPFashionShowPath.watch());
    // With no suit put up for lending the badge is on even without askers; with one put up it
    // takes an asker, and once that suit is lent the badge is off.
    this.toggle(
      hasSuits && (!bo.myHelpSuit || (!bo.myHelpSuit.lent && bo.askers.length > 0)),
      RPFashionShowPath.help(),
    );
    return true;
  }
}

/** Badges of the suit show: one that is over or waits to begin, new seats, visits that still bring something, friends to help. */
class FashionShowCtrl extends RPBaseCtrl {
  protected readonly fn = new FashionShowFn(this, eOpenRefId.fashionShow);
  protected readonly causes = [
    CmdCode.FashionShowInfo,
    CmdCode.FashionShowTakeSuit,
    CmdCode.FashionShowStart,
    CmdCode.FashionShowFinish,
    CmdCode.FashionShowWatch,
    CmdCode.FashionShowAnswer,
    CmdCode.ClothingSuitActiveBc,
  ];
}

export const fashionShowCtrl = new FashionShowCtrl();

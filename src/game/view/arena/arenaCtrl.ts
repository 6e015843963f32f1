/*
 * Keeps three badges in step with the arena: the ticket count against a threshold, the time from
 * which income is worth collecting, and the newest battle against a saved mark. On start it asks
 * for the arena's data if the feature is in use, and checks without waiting for the replies. The
 * report check stands apart from the other two, so that a change of the saved mark can run it
 * alone.
 */
import { CmdCode } from '@gen/net';
import { CommonName, EnumRp, eCURRENCY_INITIAL_TYPE, eOpenRefId } from '@/data/constants';
import { PlayerAppendInfoProxy } from '@/data/PlayerAppendInfoProxy';
import { RpRefMgr } from '@/data/ref/RpRefMgr';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { rechecks } from '@/game/view/redPoint/rechecks';
import { eRpSkinType } from '@/qj/redpoint/badges';
import { RPBaseCtrl } from '@/qj/redpoint/RPBaseCtrl';
import { RPBaseFn } from '@/qj/redpoint/RPBaseFn';
import { RPPathMgr } from '@/qj/redpoint/RPPathMgr';
import { ArenaProxy } from './ArenaProxy';

const MINUTE = 60_000;
const arena = () => RPPathMgr.prePath(eOpenRefId.arena);

export const RPArenaPath = {
  tickets: () => RPPathMgr.p2(arena(), 'imgCost'),
  reward: () => RPPathMgr.p2(arena(), 'reward'),
  report: () => RPPathMgr.p2(arena(), 'report'),
};

class ArenaFn extends RPBaseFn {
  protected onCheck() {
    if (!this.isUse()) return false;
    const tickets = ItemUtils.getResItemNum(eCURRENCY_INITIAL_TYPE.HOUSE_CONTRACT);
    this.toggle(RpRefMgr.it.greaterEqual(tickets, EnumRp.Arena), RPArenaPath.tickets());
    const { vo } = ArenaProxy.re;
    const worthy = RpRefMgr.it.threshold(EnumRp.ArenaReward) * MINUTE;
    // Before the arena's data is there this is plain false; afterwards it is a moment in time, not
    // a yes or no. A threshold of 480 minutes, for example, puts it 28,800,000 ms, or eight hours,
    // after the last reward.
    this.toggle(!!vo && vo.lastRewardTime! + worthy, RPArenaPath.reward());
    return true;
  }

  checkReport() {
    if (!this.isUse()) return;
    // The saved mark may be a number or a string, so it goes through a string either way. With
    // nothing saved it is 0, and a battle of any later time counts as new.
    const seen = Number.parseInt(String(PlayerAppendInfoProxy.re.getJson(CommonName.ArenaReport, '0')), 10);
    const isNew = ArenaProxy.re.lastHistory > seen;
    this.toggle(isNew, RPArenaPath.report(), { skinType: eRpSkinType.newType });
  }
}

/** Badges of the arena: tickets that wait, income to collect, battles to read of. */
class ArenaCtrl extends RPBaseCtrl {
  protected readonly fn = new ArenaFn(this, eOpenRefId.arena);
  protected readonly causes = [CmdCode.ItemBc, CmdCode.ArenaInfo, CmdCode.ArenaTakeReward, CmdCode.ArenaChallengeList];

  override init() {
    if (this.fn.isUse()) this.ask();
    this.throttle();
  }

  override throttle() {
    super.throttle();
    this.checkReport();
  }

  checkReport() {
    this.fn.checkReport();
  }

  /** The badges follow the replies. */
  private ask() {
    ArenaProxy.re.send2101();
    ArenaProxy.re.sendChallengeList();
  }
}

export const arenaCtrl = new ArenaCtrl();

// Registered on import, so a recheck of this flag reaches the arena only once this module has been
// loaded.
rechecks.flags[CommonName.ArenaReport] = () => arenaCtrl.checkReport();

/*
 * Switches the badges for harvest, idle teams, news in the log and the guild's buildings on or
 * off. InvestFn keeps no state of its own: each check reads InvestProxy and the player's stock of
 * goods again and toggles every badge to match, so a badge goes out the same way it came on.
 * InvestCtrl joins these checks to the server commands that concern them, and its one exported
 * instance lets other code refresh the building badge alone.
 */
import { CmdCode, net } from '@gen/net';
import { eOpenRefId } from '@/data/constants';
import { InvestBuildingRefMgr } from '@/data/ref/InvestRefMgr';
import { GuildConst } from '@/game/view/guild/GuildConst';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { RPBaseCtrl } from '@/qj/redpoint/RPBaseCtrl';
import { RPBaseFn } from '@/qj/redpoint/RPBaseFn';
import { RPPathMgr } from '@/qj/redpoint/RPPathMgr';
import { InvestProxy } from './InvestProxy';
import { isReady } from './investReady';

const { GuildInvestPath } = GuildConst;
/** So many goods are worth the way to the building site. */
const WORTH_GIVING = 10;

/** Badges of the player's teams. */
export const RPInvestPath = {
  /** Everything that concerns them: a harvest, or somebody who could go. */
  teams: RPPathMgr.p2(GuildInvestPath, 'teams'),
  harvest: RPPathMgr.p3(GuildInvestPath, 'teams', 'harvest'),
  idle: RPPathMgr.p3(GuildInvestPath, 'teams', 'idle'),
  log: RPPathMgr.p2(GuildInvestPath, 'log'),
};

/** Badges of what the guild builds. */
export const RPInvestGuild = {
  building: RPPathMgr.p2(GuildInvestPath, 'building'),
};

class InvestFn extends RPBaseFn {
  protected onCheck() {
    const { re } = InvestProxy;
    const { state, hasNews } = re.getInvestInfoVO();
    // True only while no slot has a single member, whether its list is missing or empty. One
    // member in one team is enough to make it false.
    const isNew = re.teamSlots.every(({ talents }) => !talents?.length);
    // A player who has set up nothing yet is invited as soon as a point is free. After that a team
    // must be able to leave: three members, none of them with another duty, and no point held
    // already. Two members in one team and none elsewhere therefore light nothing.
    const canSend = state === net.InvestState.run && re.freePoints.length > 0 && (isNew || re.teamSlots.some(isReady));
    this.toggle(re.hasHarvest, RPInvestPath.harvest);
    this.toggle(canSend, RPInvestPath.idle);
    this.toggle(hasNews, RPInvestPath.log);
    this.checkBuilding();
    return true;
  }

  checkBuilding() {
    const { points } = InvestProxy.re.getInvestInfoVO();
    const goods = InvestBuildingRefMgr.it.getRefs().map(row => ItemUtils.getResItemNum(row.goods));
    // The largest single stock counts, not the sum: stocks of 6 and 7 stay below 10, while 2 and
    // 12 light the badge. Without any building rows the maximum is -Infinity, so the badge stays
    // off.
    this.toggle(points.length > 0 && Math.max(...goods) >= WORTH_GIVING, RPInvestGuild.building);
  }
}

class InvestCtrl extends RPBaseCtrl {
  protected readonly fn = new InvestFn(this, eOpenRefId.Invest);
  protected readonly causes = [
    CmdCode.InvestInfo,
    CmdCode.InvestPointBc,
    CmdCode.InvestRaidBc,
    CmdCode.InvestSetTeam,
    CmdCode.InvestBreakupTeam,
    CmdCode.InvestStation,
    CmdCode.InvestStationAll,
    CmdCode.InvestClear,
    CmdCode.InvestEnd,
    CmdCode.InvestCollect,
    CmdCode.InvestDonate,
    CmdCode.InvestLog,
    CmdCode.ItemBc,
  ];

  /** After the goods for the guild's buildings have changed. */
  checkBuilding() {
    this.fn.checkBuilding();
  }
}

export const investCtrlFn = new InvestCtrl();

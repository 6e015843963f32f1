/*
 * Sets up the fight windows with made-up battles, to look at them in the workbench or to start
 * tests from. battle() lets the server's own code fight it out and cuts the report so that it
 * begins at a wanted kind of entry. The samples put that report into FightProxy before they open a
 * window. blow and skill then wait a little less than the entrance lasts.
 */
import { net } from '@gen/net';
import { type Fighter, fight, type Team } from '@server/battle/fight';
import { TalentRefMgr } from '@/data/ref/TalentRefMgr';
import { ViewMgr } from '@/qj/window/ViewMgr';
import type { Samples } from '@/workbench/play';
import { FightLoadingView } from './FightLoadingView';
import { FightLoseView } from './FightLoseView';
import { FightProxy } from './FightProxy';
import { FightView } from './FightView';
import { FightWinView } from './FightWinView';
import { ENTRANCE } from './fightPace';

const { atk, effect } = net.ReportType;
const wait = (ms: number) => new Promise(resolve => setTimeout(resolve, ms));

function team(nickname: string, figure: string, talentRefIds: number[], level: number): Team {
  const power = level * 1_830_000;
  return {
    player: { playerId: 0, serverId: 1, nickname, power, identityRefId: 4, figure, level },
    fighters: talentRefIds.map((talentRefId, i): Fighter => {
      // Each talent must be in the tables, which therefore have to be loaded before.
      const { name } = TalentRefMgr.it.getTalentRefById(talentRefId)!;
      const [attack, life] = [30_000 * level, 350_000 * level];
      // Stars go 3, 5, 7, 9 and then 3 again, which shows both kinds of star on the plates. At
      // level 70 the attack lies between 1,680,000 and 2,520,000.
      return {
        ...{ talentRefId, name, level: level + i, star: 3 + 2 * (i % 4), skillLevel: 1 },
        ...{ attack: [0.8 * attack, 1.2 * attack], life: [0.8 * life, 1.2 * life] },
        ...{ crit: 500, calm: 0, damageAdd: 0, damageDel: 0 },
      };
    }),
  };
}

/** A battle whose first entry is of that kind, after so many others have been fought. */
function battle(first = atk, seed = 5) {
  const own = team('柳若初', '1', [300011, 300003, 300006, 300001, 300013], 70);
  const rival = team('半糖少爷', '4', [300012, 300005, 300018, 300019, 300017], 68);
  // Written to bytes and read back, so the views get a decoded message, not the object that
  // fight() made.
  const report = net.CmdBattleResultInfo.decode(net.CmdBattleResultInfo.encode(fight(own, rival, seed)).finish());
  // The first nine entries are passed over, so the cut comes when the battle is well under way.
  const from = report.reportInfo.findIndex(({ reportType }, i) => i > 8 && reportType === first);
  report.reportInfo = report.reportInfo.slice(from);
  return report;
}

async function show(report: net.CmdBattleResultInfo) {
  FightProxy.re.fightReport = report;
  await ViewMgr.it.push(FightView);
}

export const samples: Samples = {
  async loading() {
    FightProxy.re.fightReport = battle();
    await ViewMgr.it.push(FightLoadingView);
    // It would go on to the battle.
    const { timer } = ViewMgr.it.getMediator<FightLoadingView>(FightLoadingView.NAME)!.ui;
    // Clearing stops what is already waiting, and the empty once() swallows what would be set
    // later; both are needed to hold the window still.
    timer.clearAll();
    timer.once = () => {};
  },
  async blow() {
    await show(battle());
    await wait(ENTRANCE - 250);
  },
  async skill() {
    await show(battle(effect));
    await wait(ENTRANCE - 300);
  },
  async win() {
    const { fightReport } = FightProxy.re;
    FightProxy.re.fightReward = [100001, 100002, 200069].map(itemRefId => ({ itemRefId, count: 120, itemType: 1 }));
    // A report already there is kept, so a battle just fought isn't replaced by the made-up one.
    FightProxy.re.fightReport = fightReport ?? battle();
    return ViewMgr.it.push(FightWinView);
  },
  lose: () => ViewMgr.it.push(FightLoseView),
};

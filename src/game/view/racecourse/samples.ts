/*
 * Puts the racecourse screens into states worth looking at, using gm commands and real requests
 * where a state has to be built up. `course` buys the buildings and lines up team 1, on which
 * `race` and the own pictures in `result` rely.
 */
import { net } from '@gen/net';
import { eCURRENCY_INITIAL_TYPE as Item } from '@/data/constants';
import { VehicleProxy } from '@/game/view/vehicle/VehicleProxy';
import { ViewMgr } from '@/qj/window/ViewMgr';
import type { Samples } from '@/workbench/play';
import { RacecourseBuildDialog } from './RacecourseBuildDialog';
import { RacecourseProxy } from './RacecourseProxy';
import { RacecourseResultDialog } from './RacecourseResultDialog';
import { RacecourseShopView } from './RacecourseShopView';
import { RacecourseTeamDialog } from './RacecourseTeamDialog';
import { RacecourseView } from './RacecourseView';
import { describeTeam } from './raceTeams';

const { stable, horseRacing, trainingGrounds } = net.RacecourseBuildType;
const VEHICLES = [400019, 400009, 400024, 400013, 400001, 400006];

export const samples: Samples = {
  async beginning(gm) {
    await gm('level', 116);
    return ViewMgr.it.push(RacecourseView);
  },
  async course(gm) {
    for (const id of VEHICLES) await gm('item', id, 1);
    await gm('item', Item.HORSE_MONEY, 5000);
    await gm('item', Item.HORSE_SHOP_MONEY, 64);
    const { re } = RacecourseProxy;
    // The centre goes first, to level 7, because no building may be higher; the stable then
    // reaches level 6, which has room for the four vehicles lined up below.
    for (let i = 0; i < 6; i++) await re.sendLevelUp(horseRacing);
    for (let i = 0; i < 5; i++) await re.sendLevelUp(stable);
    await re.sendLineUp(
      1,
      VehicleProxy.re.all.slice(0, 4).map(({ uniqueId }) => uniqueId),
    );
    return ViewMgr.it.push(RacecourseView);
  },
  team: () => ViewMgr.it.push(RacecourseTeamDialog, 1),
  centre: () => ViewMgr.it.push(RacecourseBuildDialog, horseRacing),
  training: () => ViewMgr.it.push(RacecourseBuildDialog, trainingGrounds),
  shop: () => ViewMgr.it.push(RacecourseShopView),
  async race() {
    await ViewMgr.it.push(RacecourseView);
    // The view must be pushed before its mediator can be fetched; the start button is then pressed
    // by calling its handler.
    const { btnStart } = ViewMgr.it.getMediator<RacecourseView>(RacecourseView.NAME)!.ui;
    btnStart.clickHandler?.({ target: btnStart, x: 0, y: 0 });
  },
  result: () => {
    // The empty entry has no rival's id, so `describeTeam` takes it for the player's own team; it
    // comes second with speed 124 - 3 = 121.
    const entrants = [{ aiRefId: 3 }, {}, { aiRefId: 9 }, { aiRefId: 11 }, { aiRefId: 12 }];
    const teams = entrants.map(
      (one, i) => new net.RacecourseHorseInfo({ teamRefId: 1, rank: i + 1, speed: 124 - i * 3, ...one }),
    );
    const said = '快嘴刘：早饭前队！早饭前队！早饭前队！……我喊完了，你们接着喊！';
    return ViewMgr.it.push(RacecourseResultDialog, {
      teams: teams.map(describeTeam),
      said,
      reward: RacecourseProxy.re.reward,
    });
  },
};

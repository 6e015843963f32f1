/*
 * Checks where the recruitment route leads, using the real tables, a player of level 24 and two
 * invented shops. The routes register themselves when their module is imported; the test then
 * triggers one by its id and looks at what openShop was asked for.
 */
import { expect, test, vi } from 'vitest';
import { eGetWayType } from '@/data/constants';
import { GlobalData, Player } from '@/data/GlobalData';
import { loadTablesFromDisk } from '@/data/ref/disk';
import { PlayerLevelRefMgr } from '@/data/ref/PlayerLevelRefMgr';
import { FuncOpenProxy } from '@/game/view/common/FuncOpenProxy';
import { GetWayMgr } from '@/game/view/common/GetWayMgr';
import { IndustryPart } from '@/game/view/industry/IndustryPart';
import { AppFacade } from '@/qj/facade/AppFacade';
import { BuildingProxy } from './BuildingProxy';
import { openShop } from './openShop';
import './routes';

vi.mock('./openShop', () => ({ openShop: vi.fn() }));

test('whoever wants to hire is led to the emptiest shop, and while all are full to the one that should grow', async () => {
  await loadTablesFromDisk();
  GlobalData.player = Object.assign(new Player(), { level: 24 });
  AppFacade.it.registerProxy(FuncOpenProxy).isOpen = () => true;
  const { maxWorkerNum } = PlayerLevelRefMgr.it.getPlayerLevelRefById(24)!;
  // Each shop wins by one measure only: the first has fewer workers, the second the lower level
  // and so the lesser renown to reach.
  const shops = [
    { refId: 1, level: 23, workerNum: maxWorkerNum - 1 },
    { refId: 2, level: 2, workerNum: maxWorkerNum },
  ];
  Object.defineProperty(AppFacade.it.registerProxy(BuildingProxy), 'boughtShops', { value: shops });
  GetWayMgr.it.pushMediatorOfId(eGetWayType.BUILDING_RECRUIT);
  expect(openShop).toHaveBeenLastCalledWith(1, undefined);
  // The proxy hands out this same array, so filling the last place here is enough to send the
  // second call to the extension.
  shops[0]!.workerNum = maxWorkerNum;
  GetWayMgr.it.pushMediatorOfId(eGetWayType.BUILDING_RECRUIT);
  expect(openShop).toHaveBeenLastCalledWith(2, undefined, IndustryPart.extension);
});

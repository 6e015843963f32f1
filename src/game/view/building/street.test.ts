/*
 * Tests the houses of the street and the panel that holds them, without a server or real pictures.
 * One test takes a house from closed through newly open to settled; the other scrolls, resizes and
 * leaves the street and checks which houses hold a picture. Both spy on shared objects and restore
 * them at the end.
 */
import { beforeAll, expect, test, vi } from 'vitest';
import { eOpenRefId } from '@/data/constants';
import { loadTablesFromDisk } from '@/data/ref/disk';
import { FunctionOpenRefMgr } from '@/data/ref/FunctionOpenRefMgr';
import { PlaceItem } from '@/game/view/common/item/PlaceItem';
import { OpenMgr } from '@/game/view/common/OpenMgr';
import { UIHelper } from '@/game/view/common/UIHelper';
import { Box, Res, Tween } from '@/qj/engine';
import { StreetPanel } from './item/StreetPanel';
import { HOUSE_PLACES } from './streetPlaces';

beforeAll(loadTablesFromDisk);

test('a closed house says from when on it is open, and unlocks before the eyes of who comes back', () => {
  // Stands in for the opening conditions, so the test can switch the house from closed to open
  // without changing a player.
  const isOpen = vi.spyOn(OpenMgr.it, 'checkOpenId').mockReturnValue(false);
  const tip = vi.spyOn(UIHelper, 'showTips').mockReturnValue(undefined);
  const open = vi.fn();
  const house = new PlaceItem();
  house.lead(eOpenRefId.arena, open);
  house.draw();
  const { level, desc } = FunctionOpenRefMgr.it.getFunctionOpenRefById(eOpenRefId.arena)!;
  // Calls the handler directly, so no stage or pointer is needed; lead must have run before.
  const tap = () => house.clickHandler!({ target: house, x: 0, y: 0 });
  tap();
  // The tap on the closed house showed its description once and did not call open.
  expect([house.lbLevel.text, tip.mock.calls, open.mock.calls]).toEqual([`${level}级`, [[desc]], []]);

  isOpen.mockReturnValue(true);
  // However often it is drawn meanwhile.
  for (let times = 0; times < 2; times++) house.draw();
  // Drawing twice must not use up the news: the lock stays visible for the unlocking, though the
  // level is already gone.
  expect([house.isNew, house.imgLock.visible, house.lbLevel.visible]).toEqual([true, true, false]);
  tap();
  expect(open).toHaveBeenCalledOnce();
  // With dawn at 1 the next draw ends the unlocking: the house is no longer new and its lock is
  // hidden.
  house.dawn = 1;
  house.draw();
  expect([house.isNew, house.imgLock.visible]).toEqual([false, false]);
  // Stops whatever tween still runs on the house, so that it does not go on into the next test.
  Tween.clear(house);
  vi.restoreAllMocks();
});

test('the street holds only the pictures that are near, and none while nobody is there', () => {
  vi.spyOn(Res, 'loadSkin').mockResolvedValue(undefined);
  // At scroll position 0 this height makes a house near while its top is above 1196 + 700 = 1896.
  const panel = Object.assign(new StreetPanel(), { width: 1000, height: 1196 });
  // Must be the panel's first child, because the panel measures every sight from there.
  const street = panel.addChild(Object.assign(new Box(), { width: 750, height: 4400 }));
  const houses = Object.entries(HOUSE_PLACES).map(([file, { x, y }]) => {
    const house = street.addChild(Object.assign(new PlaceItem(), { file }));
    house.stand(x, y);
    return house;
  });
  panel.furnish(street.addChild(new Box()), houses);
  const held = () => houses.filter(({ imgPicture }) => imgPicture.skin).map(({ file }) => file);
  // Nobody watches yet, so even the houses within reach hold nothing after furnishing.
  expect(held()).toEqual([]);
  panel.isWatched = true;
  expect(held()).toContain('silkWay');
  expect(held()).not.toContain('talentShop');
  panel.scrollPosition = 4400;
  expect(held()).toContain('talentShop');
  expect(held()).not.toContain('silkWay');
  // On a taller screen there is nothing below its beginning, either.
  panel.height = 1600;
  // The farthest position is the street less the panel: 4400 - 1600 = 2800.
  expect(panel.scrollPosition).toBe(2800);
  panel.isWatched = false;
  expect(held()).toEqual([]);
  vi.restoreAllMocks();
});

/*
 * Checks the rules of isPossible against the real tables, but with made-up shops, items and
 * partners. Each test registers the proxies, replaces what the rules read from them, and then
 * changes one local variable after another between the expectations. The replacements read those
 * variables anew at each call, so a change takes effect without registering anything again.
 */
import { beforeAll, expect, test } from 'vitest';
import { eCURRENCY_INITIAL_TYPE } from '@/data/constants';
import { GlobalData, Player } from '@/data/GlobalData';
import { BuildingLevelRefMgr } from '@/data/ref/BuildingLevelRefMgr';
import { loadTablesFromDisk } from '@/data/ref/disk';
import { PlayerLevelRefMgr } from '@/data/ref/PlayerLevelRefMgr';
import { BuildingProxy } from '@/game/view/building/BuildingProxy';
import { ItemProxy } from '@/game/view/item/ItemProxy';
import { TalentProxy } from '@/game/view/talent/TalentProxy';
import { AppFacade } from '@/qj/facade/AppFacade';
import { isPossible } from './isPossible';

// The worker limit and the top shop level come from these tables, so they have to be there before
// the first test.
beforeAll(loadTablesFromDisk);

test('nobody is asked to hire into full shops, or to extend what is finished or has to wait', () => {
  const level = 60;
  GlobalData.player = Object.assign(new Player(), { level });
  const { maxWorkerNum } = PlayerLevelRefMgr.it.getPlayerLevelRefById(level)!;
  const items = AppFacade.it.registerProxy(ItemProxy);
  const shops = AppFacade.it.registerProxy(BuildingProxy);
  let renown = 0;
  // Ten workers below the limit leaves room for just the ten that are asked for below.
  let shop = { refId: 1, level: 1, workerNum: maxWorkerNum - 10 };
  items.getCount = id => (id === eCURRENCY_INITIAL_TYPE.RENOWN ? renown : 0);
  // A getter and not a value, since shop is replaced by new objects later and the rules have to
  // see the latest.
  Object.defineProperty(shops, 'boughtShops', { get: () => [shop] });
  const answers = () => [isPossible('workersHired', 10), isPossible('shopExtensions', 1)];

  expect(answers()).toEqual([true, true]);
  // Two things change at once: no worker fits in any more, and at level 60 an extension asks for
  // renown, of which there is none.
  shop = { ...shop, level: 60, workerNum: maxWorkerNum };
  expect(answers()).toEqual([false, false]);
  renown = Number.MAX_SAFE_INTEGER;
  expect(answers()).toEqual([false, true]);
  // At the top level even boundless renown doesn't help. The third answer is true all the same:
  // with nothing missing, no rule is asked.
  shop = { ...shop, level: BuildingLevelRefMgr.it.topLevel };
  expect([...answers(), isPossible('shopExtensions', 0)]).toEqual([false, false, true]);
});

test('nobody is asked to station partners where no place is free, or when all of them work', () => {
  const shops = AppFacade.it.registerProxy(BuildingProxy);
  const partners = AppFacade.it.registerProxy(TalentProxy);
  // A place with refId -1 is free, and partner 2 is not stationed yet, so one can still be sent.
  let shop = {
    stationed: [1],
    talentInfo: [
      { unlock: true, refId: 1 },
      { unlock: true, refId: -1 },
    ],
  };
  Object.defineProperty(shops, 'boughtShops', { get: () => [shop] });
  partners.getTalentRefIds = () => [1, 2];
  const answer = () => isPossible('talentsStationed', 1);

  expect(answer()).toBe(true);
  shop = {
    ...shop,
    talentInfo: [
      { unlock: true, refId: 1 },
      { unlock: false, refId: -1 },
    ],
  };
  expect(answer()).toBe(false);
  // Now a place is free, but both partners, 1 and 2, are stationed already.
  shop = { stationed: [1, 2], talentInfo: [{ unlock: true, refId: -1 }] };
  expect(answer()).toBe(false);
});

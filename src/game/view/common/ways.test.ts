/*
 * Checks that ways, functions and the targets named in tables fit together, using the real tables
 * and routes, which are loaded once before the tests. Each test collects the ids that fail and
 * compares the whole list with the expected one, so a failure names the ids, and an exception that
 * is no longer needed fails too.
 */
import { beforeAll, expect, test } from 'vitest';
import { eOpenRefId, eGetWayType as Way } from '@/data/constants';
import { loadTablesFromDisk } from '@/data/ref/disk';
import { FunctionOpenRefMgr } from '@/data/ref/FunctionOpenRefMgr';
import { GetAwayRefMgr } from '@/data/ref/GetAwayRefMgr';
import { RefTableMgr } from '@/data/ref/RefTableMgr';
import { GetWayMgr } from './GetWayMgr';

/** Only a host could lead there, and browsers have none of it. */
const HOSTED_WAYS = [Way.WxAddDesktop, Way.WxAddApplets, Way.WxBindPhone];
/**
 * `toEqual` minds the order, so these have to stand in the order in which the table of functions
 * lists them.
 */
const HOSTED = [
  ...[eOpenRefId.line, eOpenRefId.bindingGift, eOpenRefId.WeiBoPush],
  ...[eOpenRefId.WxAddDesktop, eOpenRefId.WxAddApplets, eOpenRefId.WxBindPhone],
];
/** Opened from the screens of others. */
const WITHOUT_WAY = [
  ...[eOpenRefId.foreshow, eOpenRefId.shop, eOpenRefId.limitGift, eOpenRefId.skipBattle, eOpenRefId.Redpacket],
  ...[
    eOpenRefId.activityPump,
    eOpenRefId.EquipPlayer,
    eOpenRefId.limitTimeConsume,
    eOpenRefId.exchangeCode,
    eOpenRefId.itemRewardDialog,
  ],
];

/**
 * A numeric enum also holds its member names as values; only the numbers are ids.
 */
const ways = Object.values(Way).filter(way => typeof way === 'number');

beforeAll(() => {
  loadTablesFromDisk();
  // Imported only for what the modules do when they run, hence `eager`: a lazy glob would merely
  // return loaders.
  import.meta.glob('/src/game/view/*/routes.ts', { eager: true });
});

test('every way leads somewhere', () => {
  expect(ways.filter(way => !GetAwayRefMgr.it.getGetAwayRefById(way))).toEqual([]);
  expect(ways.filter(way => !GetWayMgr.it.has(way))).toEqual(HOSTED_WAYS);
});

test('every function has a way, or belongs to one that has', () => {
  // Climbs from parent to parent until one has a way or is listed in `WITHOUT_WAY`; a parent of 0
  // ends the climb as not reached. This relies on parents never forming a loop.
  const isReached = (refId: number): boolean => {
    const way = GetAwayRefMgr.it.getWayToFunction(refId);
    if (way && GetWayMgr.it.has(way.id)) return true;
    const parent = FunctionOpenRefMgr.it.getParFnId(refId);
    return WITHOUT_WAY.includes(refId) || (parent > 0 && isReached(parent));
  };
  const lost = FunctionOpenRefMgr.it.getFunctionOpenRefList().filter(({ refId }) => !isReached(refId));
  expect(lost.map(({ refId }) => refId)).toEqual(HOSTED);
});

test('tables send nobody where nothing is', () => {
  const offered = [
    ...(RefTableMgr.it.gain('ItemRef') ?? []).flatMap(({ obtain }) => obtain.split(',')),
    ...(['DailyTaskRef', 'AchievementTaskRef', 'MainTaskRef', 'BuildingRef'] as const).flatMap(table =>
      (RefTableMgr.it.gain(table) ?? []).map(({ targetLocation }) => `${targetLocation}`),
    ),
  ];
  // Splitting an empty `obtain` yields one empty string, which is dropped here. `parseInt` reads
  // only the leading digits of an entry, and the set removes repeated ids.
  const ids = new Set(offered.filter(Boolean).map(way => Number.parseInt(way, 10)));
  // A table that isn't there counts as empty above, so without this line the next check could pass
  // with nothing to look at.
  expect(ids.size).toBeGreaterThan(30);
  expect([...ids].filter(id => !GetWayMgr.it.has(id))).toEqual([]);
});

/*
 * Takes one activity per case through the server's conversion and back through the client's, so
 * both directions of the column renaming are checked on tables loaded from disk. The listed
 * columns are those the first row must carry on the way; afterwards the client must hold the rows
 * the server started with.
 */
import { net } from '@gen/net';
import { lastRun, plansOf, describe as toInfo } from '@server/activities';
import { beforeAll, expect, test } from 'vitest';
import { loadTablesFromDisk } from '@/data/ref/disk';
import { DynamicActivityVO } from './DynamicActivityVO';

const { FurnitureLottery, GlazedPagoda, GrowFundActivity, sevenDayActivity } = net.CmdEnumActivityType;

beforeAll(loadTablesFromDisk);

test.each([
  [FurnitureLottery, 'furnitureLotteryShopRef', { count: 3 }],
  [GlazedPagoda, 'glazedPagodaTaskRef', { finishCondition: '{"stat":"loginDays","target":1}' }],
  [GrowFundActivity, 'growFundTaskRef', { count: 20, stat: 'playerLevel' }],
  [sevenDayActivity, 'sevenDayActiveRef', { refId: 1, needActive: '1_100054_40' }],
  [sevenDayActivity, 'sevenDayGoalShopRef', { sevenDayGoalShopRefId: 1, realPrice: '1_100002_30', canPayCount: 1 }],
  [sevenDayActivity, 'sevenDayGoalTaskRef', { sevenDayGoalTaskRefId: 1, finishCondition: expect.any(String) }],
])('activity %s sends %s with its own columns, and the client has the common ones', (type, table, columns) => {
  const run = lastRun(plansOf(type)[0]!, Date.now());
  const info = toInfo(run, 0);
  expect(JSON.parse(info.extJsons!)[table][0]).toMatchObject(columns);
  // The server's rows pass through JSON as well, so both sides are compared in the form that
  // sending leaves them.
  expect(new DynamicActivityVO(info).refs[table]).toEqual(JSON.parse(JSON.stringify(run.tables[table])));
});

/*
 * Checks a race of the city against a test server, and the wording of scores without one. The
 * first test draws the same row three times and moves the clock by commands in between, so that it
 * passes through running, claiming and ended. The proxies are registered as the module loads and
 * the tables are read before the first test, since both tests need the tables.
 */
import { net } from '@gen/net';
import { useTestServer } from '@server/testing';
import { beforeAll, expect, test, vi } from 'vitest';
import { NotifyName } from '@/data/NotifyName';
import { loadTablesFromDisk } from '@/data/ref/disk';
import { StageRefMgr } from '@/data/ref/StageRefMgr';
import { DynamicActivityProxy } from '@/game/view/dynamicActivity/DynamicActivityProxy';
import { RankProxy } from '@/game/view/rank/RankProxy';
import { AppFacade } from '@/qj/facade/AppFacade';
import type { ProxyClass } from '@/qj/facade/BaseProxy';
import { EventCenter } from '@/qj/facade/EventCenter';
import { ExpireTimerProxy } from '@/qj/facade/ExpireTimerProxy';
import { DyRankActivityProxy } from './DyRankActivityProxy';
import { DyRankActivityItem } from './item/DyRankActivityItem';
import { raceScore } from './raceScore';

const MODELS: ProxyClass[] = [ExpireTimerProxy, DynamicActivityProxy, RankProxy, DyRankActivityProxy];
const city = useTestServer();
const { gm } = city;
for (const model of MODELS) AppFacade.it.registerProxy(model);
beforeAll(loadTablesFromDisk);

test('a race in the list says how the player stands, in which phase it is, and when that changes', async () => {
  await city.newPlayer();
  await gm('activity', 'race-money');
  await DynamicActivityProxy.re.sendGetDynamicActivityInfo();
  // The activities must have arrived by now: sendRanks asks for the races in activityMap, which is
  // derived from them, and with an empty map it would ask for nothing.
  await DyRankActivityProxy.re.sendRanks();
  const race = [...DyRankActivityProxy.re.races.values()].find(
    ({ activityRef }) => activityRef.stat === 'makeMoneySpeed',
  )!;
  // The spy is in place before the row is first drawn, so no event of the row is missed.
  const changed = vi.spyOn(EventCenter, 'eventAll');
  const row = new DyRankActivityItem();
  const show = () => {
    row.setData(race);
    const { lblTag, lblNow, imgConduct, imgReward } = row.phase;
    return [lblTag.text, lblNow.text, imgConduct.visible, imgReward.visible];
  };
  // Some moments may pass between the start and the drawing, so both sides of the full hour are
  // accepted: just under four days, or exactly four.
  expect(show()).toEqual(['进行中', expect.stringMatching(/^(3天23时|4天00时)$/), true, false]);
  expect([row.lblRank.text, row.lblValue.text]).toEqual(['我的排名:未上榜', '赚速提升:0']);
  // After four days the race is over and the time for claiming has begun, with about one day left.
  await gm('days', 4);
  expect(show()).toEqual(['领奖', expect.stringMatching(/^(23:5|1天00时)/), false, true]);
  // One more day ends the claiming as well; the time stands at zero and the two pictures change
  // back.
  await gm('days', 1);
  expect(show()).toEqual(['已结束', '00:00:00', true, false]);
  // Exactly one event for each of the two changes of phase; the first drawing sends none.
  expect(changed.mock.calls).toEqual([[NotifyName.ChallengeRank], [NotifyName.ChallengeRank]]);
  row.destroy();
});

test('races of the mainline are told by their stages, those of charm have a name of their own', () => {
  const { activityStage, activityCharmRank, activityPower } = net.CmdRankType;
  const { refId, chapterRefId, levelId } = StageRefMgr.it.getRefsOfChapter(2)[0]!;
  expect(raceScore(activityStage, '关卡', refId)).toBe(`关卡:${chapterRefId}-${levelId}`);
  // A score of 0 has no stage to name, so it stays a plain number instead of chapter and level.
  expect(raceScore(activityStage, '关卡', 0)).toBe('关卡:0');
  // 万 is ten thousand, so 12,000 is written as 1.2万.
  expect(raceScore(activityCharmRank, '魅力', 12_000)).toBe('送出魅力:1.2万');
  expect(raceScore(activityPower, '势力', 300)).toBe('势力:300');
});

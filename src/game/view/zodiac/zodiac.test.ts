/*
 * Plays steps on stars against a test server and compares what the client has worked out with what
 * the server saved. stargazer makes a player of a given level with given flarestars, then fetches
 * the talents and after them the star levels. The proxies and ZodiacMgr are shared between tests,
 * so each test that takes steps begins with a new player.
 */
import { CmdCode } from '@gen/net';
import { talentTeam } from '@server/talents';
import { tips, useTestServer } from '@server/testing';
import { beforeAll, expect, test } from 'vitest';
import { eCURRENCY_INITIAL_TYPE } from '@/data/constants';
import { NotifyName } from '@/data/NotifyName';
import { loadTablesFromDisk } from '@/data/ref/disk';
import { ZodiacPointRefMgr, ZodiacRefMgr } from '@/data/ref/ZodiacRefMgr';
import { FightUtil } from '@/game/view/fight/FightUtil';
import { ItemProxy } from '@/game/view/item/ItemProxy';
import { TalentProxy } from '@/game/view/talent/TalentProxy';
import { AppFacade } from '@/qj/facade/AppFacade';
import { EventCenter } from '@/qj/facade/EventCenter';
import { starGain } from './starKinds';
import { ZodiacMgr } from './ZodiacMgr';
import { ZodiacProxy } from './ZodiacProxy';
import { isAwake, litStars, STARS, STARS_TO_WAKE } from './zodiacRules';

const { FLARESTAR } = eCURRENCY_INITIAL_TYPE;
const { newPlayer } = useTestServer();
AppFacade.it.registerProxy(ItemProxy);
AppFacade.it.registerProxy(TalentProxy);
let re = AppFacade.it.registerProxy(ZodiacProxy);
const { it } = ZodiacMgr;

beforeAll(loadTablesFromDisk);

async function stargazer(stars: number, level = 112) {
  const player = await newPlayer();
  const { gm } = player;
  await gm('level', level);
  if (stars) await gm('item', FLARESTAR, stars);
  await TalentProxy.re.sendTalentList();
  re = AppFacade.it.registerProxy(ZodiacProxy);
  await re.sendZodiacInfo();
  return player;
}

test('there are twelve guards, each with a tale of eight stars', () => {
  const tales = ZodiacRefMgr.it.getRefs().map(({ refId }) => ZodiacPointRefMgr.it.getPoints(refId).length);
  expect(tales).toEqual(Array.from({ length: 12 }, () => STARS));
});

test('stars strengthen everybody by what was told before, and wake the next guard', async () => {
  const player = await stargazer(1000);
  const [talent] = TalentProxy.re.getTalentRefIds() as [number];
  // The gain named for level 2 is the whole gain of the star, so the attribute is measured before
  // the first step, not between the two.
  const told = starGain(1, 1, 2).value;
  const before = FightUtil.getTalentAttrs(talent).getAttrVOByType(3).attrNum;
  await re.sendZodiacPointLevelUp(1, 1);
  await re.sendZodiacPointLevelUp(1, 1);
  // The first step is free, the second costs 3.
  expect([player.count(FLARESTAR), it.getLevel(1, 1)]).toEqual([1000 - 3, 2]);
  expect(`+${FightUtil.getTalentAttrs(talent).getAttrVOByType(3).attrNum - before}`).toBe(told);
  for (let star = 2; star <= STARS_TO_WAKE; star++) {
    // Checked before each step, the last time with five stars lit; the sixth wakes guard 2.
    expect(isAwake(it.levels, 2)).toBe(false);
    await re.sendZodiacPointLevelUp(1, star);
  }
  await re.sendZodiacPointLevelUp(2, 1);
  const server = talentTeam(player.saved);
  for (const id of TalentProxy.re.getTalentRefIds()) expect(server.powerOf(id)).toBe(FightUtil.getTalentPower(id));
  // A copy, because updatePointLevel changes this object in place and it would otherwise be
  // compared with itself.
  const levels = structuredClone(it.levels);
  re = AppFacade.it.registerProxy(ZodiacProxy);
  await re.sendZodiacInfo();
  expect([it.levels, litStars(it.levels, 1)]).toEqual([levels, STARS_TO_WAKE]);
});

test('a refused step costs and changes nothing', async () => {
  const player = await stargazer(80);
  // Three reasons to refuse: star 1 isn't lit, guard 2 sleeps, and there is no star 9.
  await expect(re.sendZodiacPointLevelUp(1, 2)).rejects.toThrow();
  await expect(re.sendZodiacPointLevelUp(2, 1)).rejects.toThrow();
  await expect(re.sendZodiacPointLevelUp(1, 9)).rejects.toThrow();
  // One free step and nine that cost 3 to 11 make 63.
  for (let i = 0; i < 10; i++) await re.sendZodiacPointLevelUp(1, 1);
  await expect(re.sendZodiacPointLevelUp(1, 1)).rejects.toThrow();
  for (let i = 0; i < 4; i++) await re.sendZodiacPointLevelUp(1, 2);
  // 80 - 63 - 14 leaves 3, and the fifth step of this star costs 2 + 4 = 6.
  await expect(re.sendZodiacPointLevelUp(1, 2)).rejects.toThrow();
  expect([player.count(FLARESTAR), it.getLevel(1, 1), it.getLevel(1, 2)]).toEqual([80 - 63 - 14, 10, 4]);
  expect(tips.slice(0, 2)).toEqual(['需先激活前置天赋', '需先激活前置天赋']);
});

test('who is too young lights none', async () => {
  await stargazer(10, 111);
  await expect(re.sendZodiacPointLevelUp(1, 1)).rejects.toThrow();
});

test('strength is announced after a step, not when the stars arrive', async () => {
  await stargazer(10);
  const heard: unknown[] = [];
  const owner = {};
  for (const name of [CmdCode.ZodiacInfo, CmdCode.ZodiacPointLevelUp, NotifyName.FIGHT_ATTR_CHANGE])
    EventCenter.ED.on(name, owner, () => heard.push(name));
  await re.sendZodiacInfo();
  // Lets queued callbacks run, so that an announcement made a moment later would be heard and fail
  // the test.
  await Promise.resolve();
  expect(heard).toEqual([CmdCode.ZodiacInfo]);
  await re.sendZodiacPointLevelUp(1, 1);
  await Promise.resolve();
  // The first entry came from fetching the list. The step must be announced before the strength.
  expect(heard.slice(1)).toEqual([CmdCode.ZodiacPointLevelUp, NotifyName.FIGHT_ATTR_CHANGE]);
});

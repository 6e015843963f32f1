/*
 * Plays the star building through the shared client: saving a scheme, duels, the performance, and
 * the change to the next season. Tests put a new actor among thirty residents, who serve as
 * rivals, and move time on with gm commands. Refused requests are sent without waiting, and a
 * later awaited request makes sure that their tips have arrived.
 */
import { CmdCode } from '@gen/net';
import { expect, test } from 'vitest';
import { eOpenRefId, eCURRENCY_INITIAL_TYPE as Item } from '@/data/constants';
import { DramaRefMgr } from '@/data/ref/DramaRefMgr';
import { startLook } from '@/game/view/dress/dressRules';
import { NetClient } from '@/qj/net/NetClient';
import { settle } from '../residents';
import { tips, useTestServer } from '../testing';

/** Rows of BuildingStarRecordRef. */
const [THREE_ROLES, FIVE_DRAMAS, BEFORE_DAWN] = [6, 11, 14];

const city = useTestServer();
const { gm } = city;
const client = NetClient.it;
const main = async () => (await client.send(CmdCode.BuildingStarNewMain)).main;

/**
 * Each duel costs one AUDITION_NUM, so 40 are plenty for the longest series here, which has 13.
 * The gm command opens the building for the player.
 */
async function newActor() {
  settle(city.server.world, 30);
  const me = await city.newPlayer({ [Item.AUDITION_NUM]: 40, [Item.BUILDING_STAR_TI_LI]: 400 });
  await gm('reach', `${eOpenRefId.BuildingStar}`);
  return me;
}

/**
 * A scheme has to be saved before the first duel, which is refused without one.
 */
async function dressUp() {
  const { talentInfo } = await client.send(CmdCode.TalentList);
  const talentRefId = talentInfo.slice(0, 5).map(one => one.talentRefId);
  return client.send(CmdCode.BuildingStarNewSaveScheme, { clothingRefId: startLook(false), talentRefId });
}

/**
 * Asks for rivals each time, because the choice changes with every duel.
 */
async function duelOnce() {
  const { rival } = await client.send(CmdCode.BuildingStarNewRivals);
  return client.send(CmdCode.BuildingStarNewPK, { playerId: rival[0]!.playerId });
}

test('a season goes from the audition over the drama to the next one, and nothing earned is lost', async () => {
  const me = await newActor();
  const first = await main();
  // Both requests come too early: no scheme is saved yet, and the drama has not begun. They
  // account for the two tips below.
  client.send(CmdCode.BuildingStarNewPK, { playerId: 900_001 });
  client.send(CmdCode.BuildingStarNewPlay, { actRefId: 11 });
  await dressUp();
  for (let i = 0; i < 12; i++) await duelOnce();
  const { main: cast, originHeat, changeHeat } = await duelOnce();
  // The heat in the wallet must agree with what the answer to the last duel says.
  expect([cast.rank > 0, me.count(Item.AUDITION_HEAT)]).toEqual([true, originHeat + changeHeat]);
  expect(tips).toEqual(['请先保存海选方案', '戏还没开演，先去海选吧']);

  // The first call leads from the audition to the drama. The two further down lead past it into
  // the next season.
  await gm('theatre');
  const shown = await main();
  expect(shown.canTakeRankReward).toBe(shown.rank > 0);
  const [act] = DramaRefMgr.it.getActs(shown.dramaRefId);
  const { star, main: played } = await client.send(CmdCode.BuildingStarNewPlay, { actRefId: act!.refId });
  expect([star > 0, played.act.length]).toEqual([true, 1]);

  await gm('theatre');
  await gm('theatre');
  const next = await main();
  // The new season has the next number and another drama, and the player starts without a role,
  // which is -1.
  expect([next.season, next.dramaRefId === first.dramaRefId, next.rank]).toEqual([first.season + 1, false, -1]);
  expect(me.count(Item.AUDITION_HEAT)).toBe(0);
  const { emails } = me.saved as unknown as { emails: { attachment: string }[] };
  expect(emails.at(-1)!.attachment).toContain('1_100093_');
  const { rank, myRank } = await client.send(CmdCode.BuildingStarNewRank, { last: true });
  // Last season's roles can still be seen, and the player's place is the one he had when the
  // curtain rose.
  expect([rank.length, myRank]).toEqual([30, shown.rank]);
  expect((await client.send(CmdCode.BuildingStarNewPast)).drama[0]!.dramaRefId).toBe(first.dramaRefId);
});

test('who has lost his role hears of it until he has looked at the roles', async () => {
  await newActor();
  await dressUp();
  await duelOnce();
  const look = () => client.send(CmdCode.BuildingStarNewRank, { last: false });
  // Looking at the present roles also marks this place as seen, which is what the later loss is
  // measured against.
  expect((await look()).myRank).toBeGreaterThan(0);
  await gm('clock', '720');
  // Asked twice, since opening the main view must not count as having looked at the roles.
  const news = [await main(), await main()].map(({ isExceeded }) => isExceeded);
  // The new day of the neighbours may change the roles, too.
  city.server.world.runErrands();
  await look();
  // The list is opened just before, so the last answer is false.
  expect([...news, (await main()).isExceeded]).toEqual([true, true, false]);
});

test('an actor can look back on three roles in a season, a show before dawn, and five dramas', async () => {
  await newActor();
  await dressUp();
  for (let i = 0; i < 12; i++) await duelOnce();
  await gm('theatre');
  await gm('clock', '420');
  await client.send(CmdCode.BuildingStarNewPlay, {
    actRefId: DramaRefMgr.it.getActs((await main()).dramaRefId)[0]!.refId,
  });
  const { records } = await main();
  await gm('days', '15');
  // This request is needed: the five dramas are noted while the player looks back, not when a
  // season ends.
  await client.send(CmdCode.BuildingStarNewPast);
  expect([records, (await main()).records]).toEqual([
    expect.arrayContaining([THREE_ROLES, BEFORE_DAWN]),
    expect.arrayContaining([FIVE_DRAMAS]),
  ]);
});

test('fame makes a star, level by level, and each level rewards once', async () => {
  const me = await newActor();
  // One level is bought from these 15 and 5 are left, which is not enough for the second.
  await gm('item', `${Item.ZI_MING}`, '15');
  expect((await client.send(CmdCode.BuildingStarNewLevelUp)).main.popularityLevel).toBe(1);
  client.send(CmdCode.BuildingStarNewLevelUp);
  await client.send(CmdCode.BuildingStarNewLevelReward, { level: 1 });
  client.send(CmdCode.BuildingStarNewLevelReward, { level: 1 });
  client.send(CmdCode.BuildingStarNewLevelReward, { level: 2 });
  expect((await main()).levelRewardRefIds).toEqual([1]);
  // Three refusals: the second level, the reward of level 1 taken again, and the reward of level
  // 2, which was not reached.
  expect([tips.length, me.count(Item.ZI_MING)]).toEqual([3, 5]);
});

test('nobody performs in clothes or with people that are not his', async () => {
  await newActor();
  // One piece that he does not own spoils the whole scheme. Nothing of it is saved, so the
  // clothing stays empty.
  client.send(CmdCode.BuildingStarNewSaveScheme, { clothingRefId: [...startLook(false), 507087], talentRefId: [] });
  client.send(CmdCode.BuildingStarNewSaveScheme, { clothingRefId: startLook(false), talentRefId: [999_999] });
  expect((await main()).scheme.clothingRefId).toEqual([]);
  expect(tips).toHaveLength(2);
});

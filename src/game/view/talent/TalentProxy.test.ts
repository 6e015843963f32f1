/*
 * Runs the client's TalentProxy against the test server and compares the two. Each test begins
 * with enter, which makes a new player and reloads the talents, since the proxies are registered
 * once and shared by the tests. The tests then grow, rebuild, refuse, recruit and swap talents,
 * and look at the client's copy, the server's record or the tips shown.
 */
import { CmdCode, net } from '@gen/net';
import type { Stats } from '@server/stats';
import { talentTeam } from '@server/talents';
import { tips, useTestServer } from '@server/testing';
import { beforeAll, expect, onTestFinished, test, vi } from 'vitest';
import { eCURRENCY_INITIAL_TYPE } from '@/data/constants';
import { GlobalData, Player } from '@/data/GlobalData';
import { NotifyName } from '@/data/NotifyName';
import { ItemProxy } from '@/game/view/item/ItemProxy';
import { AppFacade } from '@/qj/facade/AppFacade';
import { EventCenter } from '@/qj/facade/EventCenter';
import { NetClient } from '@/qj/net/NetClient';
import { FightUtil } from '../fight/FightUtil';
import { substitute } from './lineUpCtrl';
import { TalentProxy } from './TalentProxy';
import { fragmentOf, fragmentsToJoin, StudyType } from './talentGrowth';

const { DOLLAR, EXPERIENCE, INFOMATION } = eCURRENCY_INITIAL_TYPE;
const PEN = 200069;
const STARDUST = 200073;
const COINS = 200011;
const COINS_TO_BAG = 2;
const COOK = 300001;
const BAKER = 300002;
const STRANGER = 300021;
/**
 * Still below Number.MAX_SAFE_INTEGER, about 9e15, so whole amounts stay exact when costs are
 * taken off and given back.
 */
const MANY = 1e15;

const city = useTestServer();
let re: TalentProxy;

beforeAll(() => {
  AppFacade.it.registerProxy(ItemProxy);
  AppFacade.it.registerProxy(TalentProxy);
  re = TalentProxy.re;
});

/** A level 40 player with twenty people and much to give them. */
async function enter() {
  const fragments = [COOK, BAKER, STRANGER].map(id => [fragmentOf(id), 400]);
  const goods = { [DOLLAR]: MANY, [EXPERIENCE]: MANY, [INFOMATION]: MANY, [PEN]: 500, [STARDUST]: 500 };
  const me = await city.newPlayer({ ...goods, ...Object.fromEntries(fragments) });
  // The level is set twice, here for the client and by the gm command for the server, because both
  // sides work out limits from it.
  GlobalData.player = Object.assign(new Player(), { playerId: me.id, level: 40 });
  await city.gm('level', 40);
  // Replaces the talents left over from the test before with those of the new player.
  await re.sendTalentList();
  return me;
}

const train = (count: number, talentRefId = COOK) => ItemProxy.re.sendItemUse(PEN, count, String(talentRefId));
/**
 * One step after another, as each builds on the state that the previous one left.
 */
const times = async (count: number, step: () => Promise<unknown>) => {
  for (let i = 0; i < count; i++) await step();
};

test('whatever raises a talent is told, and client and server agree on what he is worth', async () => {
  const me = await enter();
  const powers: number[] = [];
  const heard = vi.fn();
  EventCenter.ED.on(NotifyName.FIGHT_ATTR_CHANGE, heard, heard);
  // Registered at once, so the listener goes away even if an expectation fails.
  onTestFinished(() => EventCenter.ED.off(NotifyName.FIGHT_ATTR_CHANGE, heard, heard));
  const check = async (step: () => Promise<unknown>) => {
    // Without this a notice from the previous step would satisfy the expectation below.
    heard.mockClear();
    await step();
    expect(heard).toHaveBeenCalled();
    const team = talentTeam(me.saved);
    // BAKER is compared too, although most steps raise COOK, so that effects on others have to
    // agree as well.
    for (const id of [COOK, BAKER]) expect(re.getTalentInfoVO(id)!.power).toBe(team.powerOf(id));
    expect(FightUtil.getTotalTalentPower()).toBe(team.power);
    powers.push(team.powerOf(COOK));
  };
  await check(() => re.sendTalentList());
  // The list holds many talents and each is stored singly, yet the listeners are to hear of it
  // once.
  expect(heard).toHaveBeenCalledTimes(1);
  await check(() => re.sendTalentLevelUp(COOK, 200));
  await check(() => train(20));
  await check(() => times(25, () => re.sendTalentStarUp(COOK)));
  await check(() => times(5, () => re.sendTalentStudy(COOK, StudyType.tutor)));
  await check(() => times(12, () => re.sendTalentPotentialUp(COOK)));
  await check(() => re.sendTalentAureoleUp(COOK, 2));
  await check(() => re.sendTalentSkillLevelUp(net.CmdTalentSkillType.passiveSkill, COOK));
  await check(() => re.sendTalentProficiencyLevelUp(COOK));
  await check(() => re.sendTalentBookLevelUp(BAKER));
  await check(() => re.sendTalentBookLevelUpAll());
  // Nobody may be left whose page could still rise: with 5 stars, a bookLevel of 5 would be listed
  // here and 6 would not.
  expect(re.talentInfoVOs.filter(({ bookLevel, star }) => bookLevel <= star)).toEqual([]);
  // Demands that COOK's power rises strictly at each step. The set drops repeats, so [10, 10, 12]
  // would be compared with [10, 12] and fail; even the page of BAKER has to add something to COOK.
  expect(powers).toEqual([...new Set(powers)].sort((a, b) => a - b));
  expect(re.getTalentInfoVO(COOK)).toMatchObject({ level: 200, star: 5, qualification: 105, potentialStep: 12 });
});

test('a rebuild gives back to the item what level, training and potential took, and leaves the rest', async () => {
  const me = await enter();
  const held = () => [DOLLAR, PEN, STARDUST].map(me.count);
  const before = held();
  // Asked before and after he leaves the line-up, and refused both times because nothing was
  // spent; the two equal tips at the end are these.
  re.sendTalentReset(COOK);
  await re.sendTalentOnBattle(COOK, false);
  re.sendTalentReset(COOK);
  await re.sendTalentStarUp(COOK);
  // Level and training are both raised in two portions, so what was spent has to add up over
  // several requests.
  await re.sendTalentLevelUp(COOK, 7);
  await re.sendTalentLevelUp(COOK, 177);
  await train(3);
  await train(30);
  await times(11, () => re.sendTalentPotentialUp(COOK));
  // Makes sure that something was paid, or the comparison after the rebuild would prove nothing.
  expect(held()).not.toEqual(before);
  // Taken before the rebuild, whose reply puts an object with an empty spent in the place of this
  // one.
  const { spent } = re.getTalentInfoVO(COOK)!;
  const { reward } = await re.sendTalentReset(COOK);
  expect(reward).toEqual(spent);
  expect(held()).toEqual(before);
  expect(re.getTalentInfoVO(COOK)).toMatchObject({
    level: 1,
    starRefId: 1,
    potentialStep: 0,
    trainingInfo: [],
    spent: [],
  });
  expect(tips).toEqual(['该伙伴未经过任何培养,无法进行重修', '该伙伴未经过任何培养,无法进行重修']);
});

test('what a rebuild gave back has counted already, and coins count when they are opened', async () => {
  const me = await enter();
  // Read once and looked at again after later steps, so the server has to go on counting in this
  // same object.
  const { stats } = me.saved as unknown as { stats: Partial<Stats> };
  await re.sendTalentLevelUp(COOK, 200);
  await re.sendTalentOnBattle(COOK, false);
  await train(20);
  await re.sendTalentReset(COOK);
  await re.sendTalentLevelUp(BAKER, 200);
  await train(20, BAKER);
  // Forty pens were used, but twenty of them had come back from the rebuild and do not count
  // twice: 20, not 40. The one after that is no longer covered and makes it 21.
  expect([stats.talentTrainings, stats.itemsUsed]).toEqual([20, 20]);
  await train(1, BAKER);
  expect([stats.talentTrainings, stats.itemsUsed]).toEqual([21, 21]);

  await me.client.send(CmdCode.UnlockIndustry, { buildingRefId: 1 });
  await me.gm('item', COINS, 7);
  await me.client.send(CmdCode.ItemCompound, { refId: COINS_TO_BAG, count: 1 });
  await ItemProxy.re.sendItemUse(COINS, 1);
  // Putting coins into a bag adds nothing here; the one use of an item does.
  expect(stats.coinsOpened).toBe(1);
});

test('nobody grows past his limits, on credit or backwards', async () => {
  const me = await enter();
  // The refused requests are not awaited; their tips are expected in the order of sending. Level
  // 200 is the limit for a player of level 40, so 201 is one too many.
  re.sendTalentLevelUp(COOK, 201);
  re.sendTalentLevelUp(COOK, 1);
  re.sendTalentLevelUp(STRANGER, 2);
  re.sendTalentAureoleUp(COOK, 1);
  re.sendTalentProficiencyLevelUp(COOK);
  re.sendTalentStudy(COOK, StudyType.lesson);
  train(11);
  train(-1);
  train(1, STRANGER);
  // The first page is granted and leaves no tip. The next would need a star, and this refusal is
  // the last of the ten.
  await re.sendTalentBookLevelUp(COOK);
  re.sendTalentBookLevelUp(COOK);
  // A request that succeeds, sent last, so that the answers to the earlier ones are in before the
  // tips are compared.
  await NetClient.it.send(CmdCode.HeartBeat);
  expect(tips).toEqual([
    '已达到当前伙伴等级上限，提升角色等级可提高上限',
    '操作无效，请重试',
    '还没有这位伙伴',
    '伙伴达到1星开启',
    '伙伴达到5星开启',
    '伙伴等级达到20可研读',
    '已达到培养上限值',
    '操作无效，请重试',
    '还没有这位伙伴',
    '伙伴达到1星开启',
  ]);
  // Refused training must not use up the item.
  expect(me.count(PEN)).toBe(500);
});

test('complete fragments bring somebody; the line-up has as many places as the level gives, and is never empty', async () => {
  const me = await enter();
  await re.sendTalentActive(STRANGER);
  expect(re.getTalentInfoVO(STRANGER)).toMatchObject({ level: 1, onBattle: false });
  expect(me.count(fragmentOf(STRANGER))).toBe(400 - fragmentsToJoin(STRANGER));
  expect(re.getTypeTalentInfoVOs1(true)).toHaveLength(11);
  // Refused, as the eleven places are taken.
  re.sendTalentOnBattle(STRANGER, true);
  // Runs over a list made beforehand, so the changes do not disturb the loop. Ten of the eleven
  // leave, and the last is kept back.
  for (const { talentRefId } of re.getTypeTalentInfoVOs1(true)) re.sendTalentOnBattle(talentRefId, false);
  await re.sendTalentList();
  expect(re.getTypeTalentInfoVOs1(true)).toHaveLength(1);
  expect(tips).toEqual(['上阵伙伴已满', '编队中需保留至少1位伙伴']);
});

test('where only the stars are told, a partner stands at their first step', async () => {
  await enter();
  const { starRefId: _, ...told } = re.getTalentInfoVO(COOK)!;
  const { CmdTalentListRspMsg: Reply } = net;
  // Encoded and decoded again, so the missing starRefId reaches the proxy as it would from a real
  // reply.
  const reply = Reply.encode({ talentInfo: [{ ...told, star: 3 }] }).finish();
  re.getInitReqFns().fn(Reply.decode(reply));
  expect(re.getTalentInfoVO(COOK)).toMatchObject({ star: 3, starRefId: 15 });
});

test('who would strengthen the line-up is called, until nobody in it is weaker than those who rest', async () => {
  await enter();
  for (let called = substitute(); called; called = substitute()) {
    const lineUp = re.getTypeTalentInfoVOs1(true).sort((a, b) => a.power - b.power);
    // A stronger partner comes in with each swap, so the line-up keeps gaining and the loop has to
    // end.
    expect(called.power).toBeGreaterThan(lineUp[0]!.power);
    // The weakest leaves first, because a full line-up takes nobody in.
    await re.sendTalentOnBattle(lineUp[0]!.talentRefId, false);
    await re.sendTalentOnBattle(called.talentRefId, true);
  }
  const weakest = Math.min(...re.getTypeTalentInfoVOs1(true).map(({ power }) => power));
  expect(Math.max(...re.getTypeTalentInfoVOs1(false).map(({ power }) => power))).toBeLessThanOrEqual(weakest);
  await re.sendTalentOnBattle(re.getTypeTalentInfoVOs1(true)[0]!.talentRefId, false);
  // A free place is reason enough to call somebody, even one weaker than the rest of the line-up.
  expect(substitute()).toBeDefined();
});

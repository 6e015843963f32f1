/*
 * Plays two members of one guild against a test server and follows what a lesson paid by one does
 * for the other. The friend learns through a client of his own, while the proxies show the figures
 * of the player who only profits. Income and talent power are taken before the lessons, after them
 * and after leaving the guild, and each time the client's own sums have to agree with the
 * server's.
 */
import { CmdCode } from '@gen/net';
import { enter } from '@server/guild/membership';
import { makeGuild } from '@server/guilds';
import { talentTeam } from '@server/talents';
import { useTestServer } from '@server/testing';
import { beforeAll, expect, test } from 'vitest';
import { eCURRENCY_INITIAL_TYPE as Item } from '@/data/constants';
import { GlobalData } from '@/data/GlobalData';
import { PlayerProxy } from '@/data/PlayerProxy';
import { BuildingProxy } from '@/game/view/building/BuildingProxy';
import { BuildingUtil } from '@/game/view/building/BuildingUtil';
import { FuncOpenProxy } from '@/game/view/common/FuncOpenProxy';
import { DressProxy } from '@/game/view/dress/DressProxy';
import { SuitProxy } from '@/game/view/dress/SuitProxy';
import { FightUtil } from '@/game/view/fight/FightUtil';
import { IndustryProxy } from '@/game/view/industry/IndustryProxy';
import { ItemProxy } from '@/game/view/item/ItemProxy';
import { LuckyCatProxy } from '@/game/view/luckyCat/LuckyCatProxy';
import { ManorProxy } from '@/game/view/manor/ManorProxy';
import { ActivityProxy } from '@/game/view/monthCard/ActivityProxy';
import { SoulmateProxy } from '@/game/view/soulmate/SoulmateProxy';
import { TalentProxy } from '@/game/view/talent/TalentProxy';
import { TempleProxy } from '@/game/view/temple/TempleProxy';
import { AppFacade } from '@/qj/facade/AppFacade';
import type { ProxyClass } from '@/qj/facade/BaseProxy';
import { NetClient } from '@/qj/net/NetClient';
import { GuildProxy } from './GuildProxy';

const MODELS: ProxyClass[] = [
  ItemProxy,
  TalentProxy,
  BuildingProxy,
  FuncOpenProxy,
  PlayerProxy,
  ManorProxy,
  DressProxy,
  SuitProxy,
  SoulmateProxy,
  TempleProxy,
  LuckyCatProxy,
  ActivityProxy,
  IndustryProxy,
  GuildProxy,
];
/**
 * Ids of the three skills used here; learn sends them as refId.
 */
const [BUSINESS, STRENGTH, HOT] = [1, 2, 5];
const city = useTestServer();

beforeAll(() => {
  for (const type of MODELS) AppFacade.it.registerProxy(type);
});

test('one pays for a lesson, and the shops and talents of all members are better at once, also in their own figures', async () => {
  // The friend gets a separate client, so that his requests do not run through the one the proxies
  // use.
  const friend = await city.newPlayer({ [Item.GUILD_CONTRIBUTION]: 120 }, new NetClient());
  const me = await city.newPlayer({ [Item.DOLLAR]: 1_000_000 });
  for (const { gm } of [friend, me]) await gm('level', 20);
  city.server.world.change(undefined, () => {
    const guild = makeGuild(me.saved, { name: '读书会' });
    for (const { saved, id } of [friend, me]) enter(saved.other(id)!, guild);
  });
  // Level and guild were changed on the server after the players were made, so the proxies ask
  // again before anything is computed from them.
  for (const proxy of AppFacade.it.proxies()) await proxy.askAgain(() => true);
  GlobalData.player.playerId = me.id;
  await BuildingProxy.re.sendUnlockIndustry(1);
  await BuildingProxy.re.sendIndustryRecruitment(1, 10);

  // Takes both figures and compares them on the way: the shop's income as answered by the server
  // with the client's formula, the talent power with the server's talentTeam.
  const figures = async () => {
    const { value } = await BuildingProxy.re.sendBuildingMakeMoneySpeed(1);
    // Gives callbacks that are already queued a turn before the local state is read.
    await Promise.resolve();
    const power = FightUtil.getTotalTalentPower();
    expect(BuildingUtil.getShopIncome(BuildingProxy.re.getIndustryInfoVO(1)!)).toBe(value);
    expect(talentTeam(me.saved).power).toBe(power);
    return [value, power] as const;
  };
  // Without a level the next lesson is simply asked for; a level is given only to repeat a request
  // that is out of date.
  const learn = (refId: number, level?: number) => friend.client.send(CmdCode.GuildSkillLevelUp, { refId, level });

  const [income, power] = await figures();
  await learn(BUSINESS);
  await learn(STRENGTH);
  // Both lessons together cost 80 of the 120, and the friend alone pays.
  expect(friend.count(Item.GUILD_CONTRIBUTION)).toBe(40);
  const [better, stronger] = await figures();
  expect(better).toBeGreaterThan(income);
  expect(stronger).toBeGreaterThan(power);

  // Taken already, too dear, too early: nobody pays.
  await expect(learn(STRENGTH, 0)).rejects.toThrow();
  // The 40 that are left do not pay for a second lesson in this skill.
  await expect(learn(BUSINESS)).rejects.toThrow();
  await expect(learn(HOT)).rejects.toThrow();
  expect(friend.count(Item.GUILD_CONTRIBUTION)).toBe(40);

  await GuildProxy.re.sendGuildExitReqMsg();
  // Exact equality, not merely less: nothing of the guild's skills may stay with somebody who has
  // left.
  expect(await figures()).toEqual([income, power]);
});

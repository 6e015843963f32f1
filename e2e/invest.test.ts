/*
 * Takes a player from the guild's bank to a won or lost fight over a point on the invest map.
 * Level, money, partners, guild and residents are prepared on the server, and the rest is tapped.
 * Which pin belongs to a rival is not known beforehand, so the test tries them until the view for
 * driving somebody out opens.
 */
import { joinTalent } from '@server/features/talent';
import { enter } from '@server/guild/membership';
import { makeGuild } from '@server/guilds';
import { settle } from '@server/residents';
import { expect, test } from 'vitest';
import { eOpenRefId, eCURRENCY_INITIAL_TYPE as Item } from '@/data/constants';
import { FunctionOpenRefMgr } from '@/data/ref/FunctionOpenRefMgr';
import { useGame } from './useGame';

const game = useGame();

/**
 * The ids run from 300001 to 300009.
 */
const PARTNERS = Array.from({ length: 9 }, (_, i) => 300001 + i);

test('somebody puts a team together, sends it out, clears a rival from his point and sees it on the map', async () => {
  const { phone, world, player: me } = await game.newPlayer();
  world.change(me, () => {
    // The level comes from the game's own table, so the test follows when the opening level is
    // changed there.
    const { level } = FunctionOpenRefMgr.it.getFunctionOpenRefById(eOpenRefId.Invest)!;
    Object.assign(me, { level, vipLevel: 1 });
    me.grant(Item.DOLLAR, 1e9);
    // Partners whom the new player already has are passed over.
    for (const id of PARTNERS) if (!(me as never as { talents: object[] }).talents[id]) joinTalent(me, id);
    enter(me, makeGuild(me, { name: '出海的会' }));
  });
  settle(world, 30);
  await phone.comeBack();
  await phone.tap('MainCityView', 'tab.1');
  await phone.tap('MainCityView', 'boxGuild');
  await phone.tap('GuildMainView', 'bank.boxPlate');
  await phone.tap('InvestMain', 'btnCollect');
  await phone.tap('InvestSelectTalent', 'btnOk');
  await phone.sees('InvestMain');
  // The button is needed twice: the first tap leads to the choice of partners, the second comes
  // after they are chosen, and then one team of four is counted.
  await phone.tap('InvestMain', 'btnCollect');
  await expect.poll(() => phone.reads('InvestMain', 'invest.lbTeams')).toContain('1/4');

  await phone.tap('InvestMain', 'btnSail');
  await phone.tap('InvestCityMain', 'listTeam.1');
  await phone.tap('InvestSelectTalent', 'btnOk');
  await phone.sees('InvestCityMain');
  // Each town has three pins and its name.
  for (const pin of [0, 1, 2, 4, 5, 6, 8, 9, 10, 12, 13, 14]) {
    await phone.tap('InvestCityMain', `boxPins.${pin}`);
    // The last view is the topmost one, so this waits until the pin has opened something over the
    // map.
    await expect.poll(async () => (await phone.views()).at(-1)).not.toBe('InvestCityMain');
    const view = (await phone.views()).at(-1)!;
    // The rival's view stays open for the steps below; any other is closed before the next pin is
    // tapped.
    if (view === 'InvestRepel') break;
    await phone.dismiss(view, 'btnClose');
  }
  await phone.tap('InvestRepel', 'btnClear');
  await phone.tap('FightView', 'btnSkip');
  // Victory and defeat both count as the end of the fight.
  const isOver = async () => /Fight(Win|Lose)View/.test((await phone.views()).at(-1)!);
  await expect.poll(isOver, { timeout: 20_000 }).toBe(true);
  await phone.tapAside();
  await phone.enterAgain();
  await phone.sees('MainCityView');
  const { investStays } = me as never as { investStays: object };
  // Object.keys gives strings, hence '1' and not the number.
  expect(Object.keys(investStays)).toContain('1');
  expect(phone.faults).toEqual([]);
}, 180_000);

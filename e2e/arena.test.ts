/*
 * Fights one arena challenge through the page of a new player and then replays it from the report.
 * The 20 neighbours are settled in the world beforehand, so there is somebody to challenge. The
 * rank on the screen is held against the number of players in the world, before and after the
 * fight.
 */
import { settle } from '@server/residents';
import { expect, test } from 'vitest';
import { eCURRENCY_INITIAL_TYPE as Item } from '@/data/constants';
import { useGame } from './useGame';

const NEIGHBOURS = 20;
const ARENA = 'ArenaMainDialog';

const game = useGame(({ server }) => settle(server.world, NEIGHBOURS));

test('a challenge is fought before the player, who climbs, reads of it and sees it again', async () => {
  const { phone, world, player: me } = await game.newPlayer();
  world.change(me, () => {
    Object.assign(me, { level: 45 });
    me.grant(Item.HOUSE_CONTRACT, 5);
  });
  await phone.comeBack();
  await phone.tap('MainCityView', 'tab.1');
  await phone.tap('MainCityView', 'boxArena');
  // A newcomer stands last, so his rank equals the number of players, himself included.
  expect(await phone.reads(ARENA, 'lbRank')).toBe(`第${world.players.size}名`);

  await phone.tap(ARENA, 'list.2.btnChallenge');
  await phone.sees('FightView');
  await phone.tap('FightView', 'btnSpeed3');
  await phone.sees('ArenaSucDialog');
  await phone.tapAside();
  await phone.sees(ARENA);
  // Any other rank will do, as how far he climbs depends on whom he met.
  expect(await phone.reads(ARENA, 'lbRank')).not.toBe(`第${world.players.size}名`);

  await phone.tap(ARENA, 'btnReport');
  await phone.tap('ArenaReportDialog', 'list.0.btnReplay');
  await phone.sees('FightView');
  await phone.tap('FightView', 'btnSkip');
  await phone.sees('FightWinView');
  await phone.tapAside();
  await phone.sees('ArenaReportDialog');
  expect(phone.faults).toEqual([]);
});

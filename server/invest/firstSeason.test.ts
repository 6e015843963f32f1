/*
 * Puts a new player and the residents into one guild, opens the invest view and checks that no
 * letter about an earlier season comes.
 */
import { CmdCode } from '@gen/net';
import { expect, test } from 'vitest';
import { enter } from '../guild/membership';
import { makeGuild } from '../guilds';
import { residentsOf, settle } from '../residents';
import { useTestServer } from '../testing';

const city = useTestServer();

test('nobody reads of a season that ended before the first player came', async () => {
  const me = await city.newPlayer();
  await me.gm('level', 120);
  const { world } = city.server;
  settle(world, 5);
  world.change(undefined, () => {
    const player = me.saved.other(me.id)!;
    const guild = makeGuild(player, { name: '投资会' });
    for (const one of [player, ...residentsOf(player)]) enter(player.other(one.playerId)!, guild);
  });
  // Awaited before the mail is listed, so that a letter caused by this call would already be
  // there.
  await me.client.send(CmdCode.InvestInfo);
  const { email } = await me.client.send(CmdCode.EmailList);
  // Other letters may be present; only those with this text count.
  expect(email.filter(({ content }) => content.includes('商会码头'))).toEqual([]);
});

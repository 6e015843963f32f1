/*
 * Checks that a function a player had at its former opening level stays open once its level has
 * been raised. The player stands at level 11, first with an empty list of kept functions, then
 * with none at all before a login.
 */
import { CmdCode } from '@gen/net';
import { expect, test } from 'vitest';
import { eOpenRefId } from '@/data/constants';
import { NetClient } from '@/qj/net/NetClient';
import { useTestServer } from '../testing';

const city = useTestServer();
const { arena, globalTalent } = eOpenRefId;
const BEFORE = 11;

test('whoever had a function keeps it when it begins to open later', async () => {
  const me = await city.newPlayer();
  const open = async () => {
    const { refIds } = await NetClient.it.send(CmdCode.FuncOpenList);
    return [arena, globalTalent].map(id => refIds.includes(id));
  };
  const grow = (kept?: number[]) =>
    city.server.world.change(me.saved, () => Object.assign(me.saved, { level: BEFORE, kept }));
  grow([]);
  expect(await open()).toEqual([false, false]);
  // Without an argument kept becomes undefined, so the login fills it: the arena formerly opened
  // at 10 and is kept at level 11, globalTalent at 12 and is not.
  grow();
  await NetClient.it.send(CmdCode.PlayerLogin, { clientVO: me.clientVO });
  expect(await open()).toEqual([true, false]);
});

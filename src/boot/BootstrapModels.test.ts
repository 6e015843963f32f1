import { tips, useTestServer } from '@server/testing';
import { expect, test } from 'vitest';
import { NetClient } from '@/qj/net/NetClient';
import { BootstrapModels } from './BootstrapModels';

const city = useTestServer();

test('every model is found by its file name and starts in its place', () => {
  const names = new BootstrapModels().iProxyCtorList().map(type => type.NAME);
  expect(names.slice(0, 2)).toEqual(['ItemProxy', 'BagProxy']);
  expect(new Set(names).size).toBe(names.length);
  expect(names.length).toBeGreaterThanOrEqual(25);
});

test('a newcomer, for whom hardly anything is open, has an answer to all that models ask at the login', async () => {
  const { id: playerId } = await city.newPlayer();
  const asked = new BootstrapModels().iProxyCtorList().flatMap(type => new type().getInitReqFns());
  for (const { cmdCode } of asked) await NetClient.it.send(cmdCode as never, { playerId } as never).catch(() => {});
  expect(tips).toEqual([]);
});

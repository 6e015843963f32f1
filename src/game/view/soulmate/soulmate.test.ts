import { CmdCode } from '@gen/net';
import { tips, useTestServer } from '@server/testing';
import { beforeAll, expect, test, vi } from 'vitest';
import { eOpenRefId } from '@/data/constants';
import { loadTablesFromDisk } from '@/data/ref/disk';
import { AppFacade } from '@/qj/facade/AppFacade';
import { NetClient } from '@/qj/net/NetClient';
import { SoulmateProxy } from './SoulmateProxy';

const openView = vi.hoisted(() => vi.fn());
vi.mock('@/game/view/common/openView', () => ({ openView, openInCity: openView }));

const { newPlayer } = useTestServer();
const re = AppFacade.it.registerProxy(SoulmateProxy);

beforeAll(loadTablesFromDisk);

const gm = (command: string, ...arg: (string | number)[]) =>
  NetClient.it.send(CmdCode.GMCommand, { command, arg: arg.map(String) });

async function lover() {
  re.clear();
  const player = await newPlayer();
  await gm('reach', eOpenRefId.soulmate);
  return player;
}

test('soulmates come one after the other; the favourite is one of them', async () => {
  await lover();
  expect(re.getSoulmateInfos().map(({ info }) => !!info)).toEqual([false, false, false, false]);
  await gm('soulmate', 2, 125);
  expect(re.getInfo(2)!.intimacy).toMatchObject({ intimacy: 125, level: 3, oldLevel: 1 });
  expect(re.getInfo(2)!.intimacy!.reward).toHaveLength(2);
  await expect(re.sendChooseFavorite(1)).rejects.toThrow();
  await re.sendChooseFavorite(2);
  expect([re.favoriteRefId, tips]).toEqual([2, ['还未解锁该知己']]);
});

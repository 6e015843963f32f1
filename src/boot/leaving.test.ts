/*
 * Lets a young and a rich account visit the same client in turn, and compares which badges are lit
 * for the young one before and after the rich one. Everything runs in one process, so state that
 * survives leaving would show up as a difference. Each visit logs in, waits until the badges are
 * quiet, notes the lit ones and clears the client again.
 */
import { setTimeout } from 'node:timers/promises';
import { settle } from '@server/residents';
import { useTestServer } from '@server/testing';
import { beforeAll, expect, test, vi } from 'vitest';
import { GlobalData, Player } from '@/data/GlobalData';
import { ItemRefMgr } from '@/data/ref/ItemRefMgr';
import { OpenMgr } from '@/game/view/common/OpenMgr';
import { RPMediator } from '@/game/view/redPoint/RPMediator';
import { LoginGameProxy } from '@/login/LoginGameProxy';
import { AppFacade } from '@/qj/facade/AppFacade';
import { NetClient } from '@/qj/net/NetClient';
import { RPBaseCtrl } from '@/qj/redpoint/RPBaseCtrl';
import { RPMgr } from '@/qj/redpoint/RPMgr';
import { LoginLog } from '@/qj/util/LogMgr';
import { BootstrapCommands } from './BootstrapCommands';
import { BootstrapModels } from './BootstrapModels';

const DAY = 86_400_000;
const city = useTestServer();
type Account = Awaited<ReturnType<typeof city.newPlayer>>;

const toggle = vi.spyOn(RPMgr, 'toggle');

beforeAll(() => {
  new BootstrapCommands().bootstrap();
  new BootstrapModels().bootstrap();
  AppFacade.it.registerProxy(LoginGameProxy);
  // joinFramework does not run here, so the badges get their check for open features from this
  // spy.
  vi.spyOn(RPBaseCtrl, 'isOpen').mockImplementation(fnId => OpenMgr.it.checkOpenId(fnId));
});

/** Comes into the game, and leaves when he has seen his badges. */
async function visit({ clientVO }: Account) {
  const faults = vi.spyOn(LoginLog, 'error');
  await NetClient.it.connect(city.url);
  await LoginGameProxy.re.login(clientVO, { isKnown: true });
  AppFacade.it.registerMediator(new RPMediator());
  // They are checked in a few turns, as some wait for others.
  for (let calls = -1; calls !== toggle.mock.calls.length; await setTimeout(300)) calls = toggle.mock.calls.length;
  // The spy is not cleared between visits, so this also holds paths that were switched for
  // somebody earlier. A badge of his that stayed lit is therefore found.
  const seen = new Set(toggle.mock.calls.map(([, path]) => path));
  const due = [...seen].filter(path => RPMgr.isShow(path)).sort();
  AppFacade.it.removeMediator(RPMediator.NAME);
  NetClient.it.close();
  // The player's data and the models are replaced by hand, after the line is closed. Whatever
  // still differs for the next visitor is kept elsewhere.
  GlobalData.player = new Player();
  AppFacade.it.renewProxies();
  expect(faults).not.toHaveBeenCalled();
  return due;
}

test('whoever comes after somebody else finds the game as if he were the first', async () => {
  settle(city.server.world, 40);
  const grow = (player: Account, fields: object) =>
    city.server.world.change(player.saved, () =>
      Object.assign(player.saved, { registerTime: city.clock.now - 40 * DAY, guideRefId: 99999, ...fields }),
    );
  const [young, old] = [await city.newPlayer(), await city.newPlayer()];
  const items = ItemRefMgr.it.getItemRefs().filter(({ refId }) => refId > 100);
  grow(young, { level: 20 });
  grow(old, { level: 200, vipLevel: 8, items: Object.fromEntries(items.map(({ refId }) => [refId, 700])) });
  // Registered 40 days before the old time, both have been in the city for 49 days when they
  // visit.
  city.clock.now += 9 * DAY;
  // This result is dropped. The two visits that are compared are both returns of somebody who has
  // been here before.
  await visit(young);
  const alone = await visit(young);
  const rich = await visit(old);
  // The rich one must light more badges than the young one, or there would be little that he could
  // leave behind.
  expect(rich.length).toBeGreaterThan(alone.length);
  expect(await visit(young)).toEqual(alone);
});

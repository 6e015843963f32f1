/*
 * Compares two states of the client as text: the one it reaches by itself after a cut of 40 days,
 * and the one a new login gives to the same account. The player first gets items and wears a title
 * that runs out, so that there is something to lose meanwhile. The order matters: the first state
 * has to be taken before the models are renewed.
 */
import { inspect } from 'node:util';
import { net } from '@gen/net';
import { useTestServer } from '@server/testing';
import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import { GlobalData, Player } from '@/data/GlobalData';
import { PlayerProxy } from '@/data/PlayerProxy';
import { ItemRefMgr } from '@/data/ref/ItemRefMgr';
import { ItemProxy } from '@/game/view/item/ItemProxy';
import { LoginGameProxy } from '@/login/LoginGameProxy';
import { AppFacade } from '@/qj/facade/AppFacade';
import { EventCenter } from '@/qj/facade/EventCenter';
import { QJNotifyName } from '@/qj/facade/QJNotifyName';
import { NetClient } from '@/qj/net/NetClient';
import { BootstrapCommands } from './BootstrapCommands';
import { BootstrapModels } from './BootstrapModels';

const DAY = 86_400_000;
const city = useTestServer();

/** They hold timers, the login itself, or what is asked for when the chat opens. */
const OTHERS = ['BuildingProxy', 'ExpireTimerProxy', 'LoginGameProxy', 'ChatProxy'];

beforeAll(() => {
  new BootstrapCommands().bootstrap();
  new BootstrapModels().bootstrap();
  AppFacade.it.registerProxy(LoginGameProxy);
});

afterAll(() => {
  // The player's data is global, so a blank one is put back at the end.
  GlobalData.player = new Player();
});

/** What the client believes, model by model. */
async function beliefs() {
  // The attributes are asked for afresh, so both snapshots begin with the server's answer.
  await PlayerProxy.re.sendPlayerGetAttrs();
  const models = AppFacade.it.proxies().map(model => [model.constructor.name, model] as const);
  // The field prank is blanked in a copy and so left out of the comparison; the real player keeps
  // it.
  const all = [['player', { ...GlobalData.player, prank: undefined }] as const, ...models];
  const wanted = all.filter(([name]) => !OTHERS.includes(name));
  // Keys are sorted and arrays are written out in full, so neither the order of insertion nor a
  // cut list can hide or feign a difference.
  const tell = (model: object) => inspect(model, { depth: 9, sorted: true, maxArrayLength: null });
  return Object.fromEntries(wanted.map(([name, model]) => [name, tell(model)]));
}

test('whose line was cut for days knows afterwards what a new login would tell him', async () => {
  const me = await city.newPlayer();
  const { world } = city.server;
  const items = ItemRefMgr.it.getItemRefs().filter(({ refId }) => refId > 100);
  const all = Object.fromEntries(items.map(({ refId }) => [refId, 1]));
  world.change(me.saved, () => Object.assign(me.saved, { level: 110, guideRefId: 99999, items: all }));
  await NetClient.it.connect(city.url);
  await LoginGameProxy.re.login(me.clientVO);
  // Takes a designation with a number of days, since one without would not show that time has
  // passed.
  const title = me.saved.designations.find(({ days }) => days)!.refId;
  await PlayerProxy.re.requestActiveDesignation(title);
  await PlayerProxy.re.requestChangePlayerPersonality(net.CmdPlayerPersonalityType.designation, title);
  // Makes sure that the title is worn before the cut; otherwise the 0 expected later would prove
  // nothing.
  expect(GlobalData.player.titleId).toBe(title);

  const renewed = vi.fn();
  EventCenter.ED.on(QJNotifyName.RENEW, null, renewed);
  const { session } = me.saved;
  session!.socket!.terminate();
  session!.socket = undefined;
  world.strike();
  // The strikes before and after this let the world see him first without a line, then 40 days
  // later.
  city.clock.now += 40 * DAY;
  world.strike();
  // Somebody else has to do with him meanwhile.
  world.change(undefined, () => me.saved.other(me.id));
  await vi.waitFor(() => expect(renewed).toHaveBeenCalled(), 20_000);
  // The title has run out: it is no longer worn, and its item is gone.
  expect([GlobalData.player.titleId, ItemProxy.re.hasItem(title)]).toEqual([0, false]);

  const after = await beliefs();
  NetClient.it.close();
  GlobalData.player = new Player();
  // Models and player start blank, so the second snapshot owes nothing to the first.
  AppFacade.it.renewProxies();
  await NetClient.it.connect(city.url);
  await LoginGameProxy.re.login(me.clientVO);
  expect(after).toEqual(await beliefs());
}, 60_000);

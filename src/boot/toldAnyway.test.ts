/*
 * Checks that a player learns of the same rewards and windows whether he watches a scene to its
 * end or leaves it early. For each scene a newcomer is led to a button, and one patient run gives
 * the list to match. Three more newcomers then leave at once, after the answer, or while answers
 * are held back. What they are told gathers in one list, fed by the spies on windows and on flying
 * items. Timers are hastened and luck is fixed, so that the runs can be compared.
 */
import { setTimeout as wait } from 'node:timers/promises';
import { CmdCode } from '@gen/net';
import { settle } from '@server/residents';
import { useTestServer } from '@server/testing';
import { beforeAll, expect, test, vi } from 'vitest';
import { GameConfig } from '@/data/GameConfig';
import { OpenMgr } from '@/game/view/common/OpenMgr';
import { DynamicActivityProxy } from '@/game/view/dynamicActivity/DynamicActivityProxy';
import { GuideNewProxy } from '@/game/view/guide/GuideNewProxy';
import { ItemRewardDialog } from '@/game/view/item/ItemRewardDialog';
import type { ItemVO } from '@/game/view/item/ItemVO';
import { LoginGameProxy } from '@/login/LoginGameProxy';
import { Res, Stage, type UIComponent, View } from '@/qj/engine';
import { AppFacade } from '@/qj/facade/AppFacade';
import { NetClient } from '@/qj/net/NetClient';
import { RPBaseCtrl } from '@/qj/redpoint/RPBaseCtrl';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { type ViewClass, ViewMgr } from '@/qj/window/ViewMgr';
import { loadSamples } from '@/workbench/play';
import { numbersOf } from '../../tools/numbersOf';
import { BootstrapCommands } from './BootstrapCommands';
import { BootstrapModels } from './BootstrapModels';

/**
 * Vitest moves vi.mock above the imports, so the function that its factory uses has to be hoisted
 * as well.
 */
const flights = vi.hoisted(() => vi.fn());
vi.mock('@/game/view/common/flyItems', () => ({ showGain: flights, flyToCounters() {}, flyItem() {}, counterOf() {} }));
import.meta.glob('/src/game/view/*/routes.ts', { eager: true });

/** Buttons with something to be seen before the reward, and the samples that lead there. */
const SCENES = [
  ['activityRank/rank activityRank/discount', '.btnBuy'],
  ['buildingNewStar/main buildingNewStar/rivals buildingNewStar/stage', '.btnPlay'],
  ['feast/trouble', '.btnFight'],
  ['growFund/level', '.btnTake'],
  ['guildPublicity/alone', '.btnAlone'],
  ['mainline/map', '.btnForward'],
  ['welfare/egg-offer welfare/egg welfare/egg-laid', '.btnDraw'],
] as const;
/** What moves, and what waits, is over so many times sooner. */
const HASTE = 6;
const LOOK_MS = 9000;
/**
 * Keeps goHome from closing windows for ever when new ones keep opening.
 */
const MOST_STEPS = 30;
/** Whoever reads them says yes. */
const QUESTION = /^Common(Alert|Buy)/;

const city = useTestServer();
const { it: windows } = ViewMgr;
const { it: client } = NetClient;
/**
 * A new list is begun with each tap. The spies look the variable up when they run, so they write
 * to the current one.
 */
let told: string[] = [];

class Home extends BaseMediator {
  static readonly NAME = 'Home';
  init() {
    this.setViewComponent(new View());
  }
}

beforeAll(() => {
  new BootstrapCommands().bootstrap();
  new BootstrapModels().bootstrap();
  AppFacade.it.registerProxy(LoginGameProxy);
  vi.spyOn(RPBaseCtrl, 'isOpen').mockImplementation(fnId => OpenMgr.it.checkOpenId(fnId));
  vi.spyOn(Res, 'loadAtlases').mockResolvedValue();
  vi.spyOn(Res, 'loadSkin').mockResolvedValue(undefined);
  vi.stubGlobal('location', new URL('http://localhost'));
  // The real timer is kept under the same name; without it the stub would call itself.
  const { setTimeout } = globalThis;
  // Waits above 30 ms are divided by 6, so 600 becomes 100. Shorter ones stay as they are.
  vi.stubGlobal('setTimeout', (done: () => void, ms = 0) => setTimeout(done, ms > 30 ? ms / HASTE : ms));
  let time = 0;
  vi.stubGlobal('requestAnimationFrame', (tick: (now: number) => void) => {
    // A frame still takes about 16 real milliseconds, but the game is told that 96 have passed.
    time += 16 * HASTE;
    setTimeout(() => tick(time), 16);
  });
  const note = (items: readonly ItemVO[]) => told.push(...items.map(({ itemRefId, count }) => `${itemRefId} ${count}`));
  flights.mockImplementation(note);
  const { push } = windows;
  vi.spyOn(windows, 'push').mockImplementation((type: ViewClass, ...[args]: unknown[]) => {
    // Items in the reward window are noted just like flying ones, so it makes no difference which
    // of the two shows them. Other windows are noted by name, except Home and the questions.
    if (type === ItemRewardDialog) note((args as [ItemVO[]])[0]);
    else if (type !== Home && !QUESTION.test(type.NAME)) told.push(type.NAME);
    return push.call(windows, type, args as never);
  });
  windows.home = Home.NAME;
  const { popAll } = windows;
  // Home goes back to the bottom after everything is closed, so one view is left for goHome to
  // stop at.
  vi.spyOn(windows, 'popAll').mockImplementation(() => {
    popAll.call(windows);
    windows.push(Home);
  });
  Stage.it.enableRenderGroup();
  settle(city.server.world, 20);
  // Everybody has the same luck.
  const { world } = city.server;
  const { change } = world;
  vi.spyOn(world, 'change').mockImplementation((asker, task) => {
    const { random } = Math;
    // Each change starts the same row of numbers again, so the same tap draws the same prize for
    // each newcomer. The real function comes back even when the task throws.
    Math.random = numbersOf('luck');
    try {
      change.call(world, asker, task);
    } finally {
      Math.random = random;
    }
  });
});

/** Until nothing is asked or loaded any more. */
async function quiet() {
  // Waits before it looks for the first time, so that a tap has time to send its request.
  do await wait(30);
  while (windows.sign.isWaiting || client.answersSince(0));
}

/** Somebody new comes to the last of the samples. */
async function come(samples: string) {
  const { world } = city.server;
  windows.popAll();
  AppFacade.it.renewProxies();
  // Moves the world by the difference between the two clocks, so that it stands at the city's time
  // before the newcomer is made.
  world.moveClock(city.clock.now - world.now);
  const { clientVO, gm } = await city.newPlayer();
  await client.connect(city.url);
  await LoginGameProxy.re.login(clientVO, { isKnown: true });
  GameConfig.enableGuide = false;
  GuideNewProxy.re.end();
  // The samples build on each other and run in order for the same player. For 'feast/trouble' the
  // folder is feast, and the whole text is the key.
  for (const sample of samples.split(' ')) {
    windows.popAll();
    await (await loadSamples(sample.split('/')[0]!))[sample]!(async (...command) => {
      await gm(...command);
      // The activities are asked for after each command, so the sample goes on with what the
      // command has changed.
      await DynamicActivityProxy.re.sendGetDynamicActivityInfo();
    });
    await quiet();
  }
}

function find(node: UIComponent, path: string, own = ''): UIComponent | undefined {
  // A hidden node takes its whole branch out of the search, as nobody could tap there.
  if (!node.visible) return;
  // The path begins with a dot, so '.btnBuy' fits '.box.btnBuy' but not '.box.bigbtnBuy'. A node
  // of that name that does not react to taps is passed over.
  if (own.endsWith(path) && (node.clickHandler || node.onTap)) return node;
  for (const child of node.children as UIComponent[]) {
    const found = find(child, path, child.name ? `${own}.${child.name}` : own);
    if (found) return found;
  }
}

function tap(target: UIComponent) {
  target.clickHandler?.({ target, x: 0, y: 0 });
  target.onTap?.();
}

async function goHome() {
  // Ends when only one view is left, when back() refuses, or after 30 steps.
  for (let steps = 0; steps < MOST_STEPS && windows.views.length > 1 && windows.back(); steps++) await wait(1);
}

/** He is told though nothing comes any more, and hears the rest later. */
async function goHomeUnanswered() {
  const held: Uint8Array[] = [];
  const hearing = client as unknown as { receive(bytes: Uint8Array): void };
  const receive = vi.spyOn(hearing, 'receive').mockImplementation(bytes => void held.push(bytes));
  // The answer to this is held back like the others, so at least one request is open while he
  // leaves.
  client.send(CmdCode.HeartBeat);
  await goHome();
  // He has to be told something before a single held byte is handed on.
  await expect.poll(() => told).not.toEqual([]);
  // Comes before the loop: with the mock still in place, each byte would be put back at the end of
  // the list that is being walked, and the loop would not end.
  receive.mockRestore();
  for (const bytes of held) hearing.receive(bytes);
}

async function play(button: string, leaves?: 'at once' | 'when answered' | 'on a late line') {
  // Read before the tap, so that the wait for answers below also covers what the tap sends.
  const { asked } = client;
  told = [];
  tap(find(windows.views.at(-1)!.ui, button)!);
  // A window may be loaded only on the tap, and has to be there before the front one is looked at.
  await vi.dynamicImportSettled();
  const front = windows.views.at(-1)!;
  // A question is answered with yes, so that the tap has its effect before he leaves.
  if (QUESTION.test(front.getMediatorName())) tap((front.ui as View & { btnConfirm: UIComponent }).btnConfirm);
  if (leaves && leaves !== 'at once') await client.answersSince(asked);
  if (leaves === 'on a late line') await goHomeUnanswered();
  else if (leaves) await goHome();
  await quiet();
}

/** All that he was told since his tap, also by what opens when he closes something. */
async function hear() {
  await goHome();
  await quiet();
  // Sorted, because somebody who leaves early may hear the same things in another order. The copy
  // leaves the list itself alone.
  return [...told].sort();
}

test.each(SCENES)('%s: whoever leaves after a tap on %s is told the same', async (samples, button) => {
  await come(samples);
  await play(button);
  // This wait comes from Node and is not hastened by the stub, so it is divided here: 9000 / 6
  // gives 1500 ms.
  await wait(LOOK_MS / HASTE);
  const all = await hear();
  // An empty list would make the comparisons below pass without showing anything.
  expect(all).not.toEqual([]);
  for (const leaves of ['at once', 'when answered', 'on a late line'] as const) {
    await come(samples);
    await play(button, leaves);
    // Asks again until the lists agree, as some news comes late. Each try also closes what has
    // opened since.
    await expect.poll(hear, { message: leaves }).toEqual(all);
  }
});

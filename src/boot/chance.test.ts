/*
 * Plays the real client against a test server at random and collects whatever goes wrong. For each
 * level a prepared player logs in; then every step does one thing, waits until nothing is pending
 * and reads the screens in front. Errors that are logged, thrown or left unhandled, nonsense in
 * texts and screens that change when redrawn all end up in `faults`, together with the last steps
 * that led there. A level passes when that set is empty. The counts of what was tried are shared
 * by all levels, so later ones turn to what earlier ones did least.
 */
import { setTimeout as wait } from 'node:timers/promises';
import { enter } from '@server/guild/membership';
import { allGuilds, findGuild } from '@server/guilds';
import { settle } from '@server/residents';
import { useTestServer } from '@server/testing';
import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import { eGetWayType } from '@/data/constants';
import { GuideRefMgr } from '@/data/ref/GuideRefMgr';
import { ItemRefMgr } from '@/data/ref/ItemRefMgr';
import { ChatDialogView } from '@/game/view/chat/ChatDialogView';
import { GetWayMgr } from '@/game/view/common/GetWayMgr';
import { OpenMgr } from '@/game/view/common/OpenMgr';
import { ItemRewardDialog } from '@/game/view/item/ItemRewardDialog';
import { MainCityView } from '@/game/view/mainCity/MainCityView';
import { RPMediator } from '@/game/view/redPoint/RPMediator';
import { LoginGameProxy } from '@/login/LoginGameProxy';
import { SdkPlatform } from '@/login/SdkPlatform';
import { HtmlLabel, Label, Res, Stage, TextInput, type UIComponent } from '@/qj/engine';
import { Http } from '@/qj/engine/Http';
import { AppFacade } from '@/qj/facade/AppFacade';
import { EventCenter } from '@/qj/facade/EventCenter';
import { QJNotifyName } from '@/qj/facade/QJNotifyName';
import { NetClient } from '@/qj/net/NetClient';
import { Refusal } from '@/qj/net/Refusal';
import { RPBaseCtrl } from '@/qj/redpoint/RPBaseCtrl';
import { RPFactory } from '@/qj/redpoint/RPFactory';
import { RPMgr } from '@/qj/redpoint/RPMgr';
import { SysLog } from '@/qj/util/LogMgr';
import { TimerUtils } from '@/qj/util/TimerUtils';
import type { BaseMediator } from '@/qj/window/BaseMediator';
import { BaseTabMediator } from '@/qj/window/BaseTabMediator';
import { ViewMgr } from '@/qj/window/ViewMgr';
import { BootstrapCommands } from './BootstrapCommands';
import { BootstrapModels } from './BootstrapModels';
import { signLateReplies } from './signLateReplies';

// The result is unused: the route files are loaded for their side effects, which `ways` below
// needs when it asks GetWayMgr what it has.
import.meta.glob('/src/game/view/*/routes.ts', { eager: true });

/** On each level. With another `SEED` he does other things. */
const STEPS = Number(process.env.STEPS ?? 300);
const HOUR = 3_600_000;
/** Buttons that end the visit. */
const LEAVES = /btn(Quit|Account|Consent|Cache)$/;
/** What no player should read. */
const NONSENSE = /undefined|null|NaN|Infinity|\[object|\{\d\}/;
/** What is new on them comes piece by piece, or somebody chats there. */
const CHANGING = [ChatDialogView, ItemRewardDialog];
/**
 * Texts that are awkward to handle: empty, negative, too large for an exact number, with markup,
 * with characters of two code units, and very long.
 */
const WORDS = ['', '你好', '0', '-1', '99999999999999999999', '<b>x', '😀'.repeat(20), '长'.repeat(80)];

const city = useTestServer();
const { it: windows } = ViewMgr;
const { touch } = Stage.it;
const ways = Object.values(eGetWayType).filter((way): way is eGetWayType => GetWayMgr.it.has(way as eGetWayType));
const steps: string[] = [];
/** How often he has gone a way or tapped something. */
const times = new Map<string | number, number>();
/**
 * Emptied at the start of each level, unlike `steps` and `times`, which run on.
 */
const faults = new Set<string>();

/**
 * From 0 up to but without `end`: `below(3)` is 0, 1 or 2.
 */
const below = (end: number) => Math.floor(Math.random() * end);
const oneOf = <T>(all: readonly T[]) => all[below(all.length)]!;
const front = () => windows.views.at(-1)!.getMediatorName();

/**
 * Has to be called before the step is done, because it records the screen that is in front at that
 * moment.
 */
function note(step: string) {
  steps.push(`${front()}: ${step}`);
}

/** One of those that he has tried least often. */
function newOf<T extends string | number>(all: readonly T[]) {
  // What was never tried counts as 0, so a button that has just appeared comes before all that are
  // known. With counts of 2, 0 and 0 one of the last two is chosen and then stands at 1.
  const timesOf = (one: T) => times.get(one) ?? 0;
  const least = Math.min(...all.map(timesOf));
  const chosen = oneOf(all.filter(one => timesOf(one) === least));
  times.set(chosen, least + 1);
  return chosen;
}

function hear(fault: unknown) {
  // A refusal is a proper answer to somebody who tries everything, and no fault.
  if (fault instanceof Refusal) return;
  faults.add([fault instanceof Error ? fault.stack : fault, 'after', ...steps.slice(-10)].join('\n'));
}

beforeAll(() => {
  new BootstrapCommands().bootstrap();
  new BootstrapModels().bootstrap();
  AppFacade.it.registerProxy(LoginGameProxy);
  signLateReplies();
  // The red points of the library know nothing of the game, so they are told here what is open and
  // how an icon is made.
  RPBaseCtrl.isOpen = fnId => OpenMgr.it.checkOpenId(fnId);
  RPMgr.createIcon = () => RPFactory.createIcon();
  vi.spyOn(Res, 'loadAtlases').mockResolvedValue();
  vi.spyOn(Res, 'loadSkin').mockResolvedValue(undefined);
  vi.spyOn(SdkPlatform.instance, 'copy').mockResolvedValue(true);
  vi.spyOn(SdkPlatform.instance, 'share').mockResolvedValue(true);
  // There is no keyboard.
  vi.spyOn(TextInput.prototype, 'focus').mockReturnValue();
  vi.spyOn(Http, 'post').mockResolvedValue({});
  // Errors that the client catches and merely logs would otherwise go unnoticed.
  vi.spyOn(SysLog, 'error').mockImplementation(hear);
  // It stands, so that nothing is different only because time passes. A spy would remember each of a million looks.
  Object.defineProperty(TimerUtils, 'serverTime', { get: () => city.server.world.now, set: () => {} });
  vi.stubGlobal('location', new URL('http://localhost'));
  windows.home = MainCityView.NAME;
  EventCenter.ED.on(QJNotifyName.RENEW, windows, windows.renew);
  Stage.it.enableRenderGroup();
  settle(city.server.world, 20);
  // Faults in promises and timers that nobody awaits arrive here. Both listeners are taken off
  // again in `afterAll`, as they belong to the whole process.
  process.on('uncaughtException', hear).on('unhandledRejection', hear);
});
afterAll(() => {
  RPMgr.createIcon = null;
  process.off('uncaughtException', hear).off('unhandledRejection', hear);
});

async function enterGame(level: number) {
  const { world } = city.server;
  const { clientVO, saved: me } = await city.newPlayer();
  // The player is made ready on the server before the client logs in, so the client meets him as
  // he is to be. About half of the items with an id above 100 are granted, 300 of each.
  world.change(me, () => {
    Object.assign(me, { level, vipLevel: below(13), guideRefId: GuideRefMgr.it.lastStep });
    for (const { refId } of ItemRefMgr.it.getItemRefs()) if (refId > 100 && below(2)) me.grant(refId, 300);
    const [guild] = allGuilds(me);
    if (guild && level > 50) enter(me, findGuild(me, guild.id)!);
  });
  // Levels bring lessons along.
  world.change(me, () => Object.assign(me, { waitingLessons: [] }));
  await NetClient.it.connect(city.url);
  await LoginGameProxy.re.login(clientVO, { isKnown: true });
  AppFacade.it.registerMediator(new RPMediator());
  await windows.replaceAll(MainCityView);
}

/**
 * Windows, connection and proxies outlive a single level, so they are cleared here before the next
 * player enters.
 */
function leaveGame() {
  windows.popAll();
  AppFacade.it.removeMediator(RPMediator.NAME);
  NetClient.it.close();
  AppFacade.it.renewProxies();
}

const middleOf = (node: UIComponent) => node.toGlobal({ x: node.width / 2, y: node.height / 2 });

/** All that a finger reaches now, by names: rows of a list are alike. */
function targets() {
  const found = new Map<string, UIComponent[]>();
  const visit = (node: UIComponent, path: string) => {
    // A hidden node hides its children too, so the whole branch is skipped.
    if (!node.visible) return;
    // Nodes without a name add nothing to the path; thus nodes of the same name under them share
    // one entry.
    const own = node.name ? `${path}.${node.name}` : path;
    const { x, y } = middleOf(node);
    // Counts only when a touch at its middle would reach it: a button covered by another window is
    // left out.
    if ((node.clickHandler || node.onTap) && !LEAVES.test(own) && touch.under(x, y).includes(node))
      found.set(own, [...(found.get(own) ?? []), node]);
    for (const child of node.children) visit(child as UIComponent, own);
  };
  touch.look();
  visit(Stage.it, `${front()}: tap `);
  return found;
}

/**
 * A `way` of 0 makes this a tap; otherwise the finger moves straight up or down by that much.
 */
function drag(x: number, y: number, way: number) {
  touch.down(1, x, y);
  if (way) touch.move(1, x, y + way);
  touch.up(1, x, y + way);
}

function tap() {
  const all = targets();
  // Stories and fights go on wherever one taps.
  if (!all.size) return drag(Stage.it.width / 2, Stage.it.height / 2, 0);
  // The path is chosen first and a node of it afterwards, so a list of fifty rows weighs no more
  // than a single button.
  const path = newOf([...all.keys()]);
  const node = oneOf(all.get(path)!);
  // Not by `note`, as the path already begins with the screen's name.
  steps.push(path);
  if (node instanceof TextInput) {
    node.text = oneOf(WORDS);
    // Setting the text in code is not typing, so the handlers are called by hand.
    node.onInput?.(node.text);
    node.onChange?.(node.text);
  } else {
    const { x, y } = middleOf(node);
    drag(x, y, 0);
  }
}

async function act() {
  // Of a hundred steps about 75 are taps, 5 drags, 10 go back, 8 go some way and 2 let hours pass.
  const die = below(100);
  if (die < 75) tap();
  else if (die < 80) drag(below(Stage.it.width), below(Stage.it.height), below(1000) - 500);
  else if (die < 90) {
    note('back');
    windows.back();
  } else if (die < 98) {
    const way = newOf(ways);
    note(`way ${way}`);
    GetWayMgr.it.pushMediatorOfId(way);
  } else {
    const hours = oneOf([1, 7, 24]);
    note(`${hours} hours`);
    // One millisecond more, so that what ends exactly on the hour is over.
    city.clock.now += hours * HOUR + 1;
    city.server.world.strike();
    // Answers have to be in before the windows are renewed.
    await quiet();
    windows.renew();
  }
}

/** Until nothing is asked or loaded any more. */
async function quiet() {
  // Waits once before it looks, which gives a request that is only about to start the time to be
  // seen.
  do await wait(15);
  while (windows.sign.isWaiting);
}

function wordsOf(node: UIComponent): string[] {
  // What stands in an input was put there by this test, and may look like nonsense.
  if (!node.visible || node instanceof TextInput) return [];
  const text = node instanceof Label ? node.text : node instanceof HtmlLabel ? node.innerHTML : '';
  return [text, ...node.children.flatMap(child => wordsOf(child as UIComponent))].filter(Boolean);
}

/** Drawn again a screen says the same, or it had not heard of something. */
function read(view: BaseMediator) {
  const name = view.getMediatorName();
  const words = wordsOf(view.ui);
  for (const text of words) if (NONSENSE.test(text)) hear(`${name} says ${text}`);
  // These are searched for nonsense like the others, but not compared with a second drawing.
  if (CHANGING.some(type => view instanceof type)) return;
  view.redraw();
  const now = wordsOf(view.ui);
  // The first text that differs; three from there on are enough to find the place.
  const at = now.findIndex((text, i) => text !== words[i]);
  if (`${now}` !== `${words}`) hear(`${name} says ${words.slice(at, at + 3)} in place of ${now.slice(at, at + 3)}`);
}

/** The screen in front, with its page when it has tabs: those behind it draw themselves when the player is back. */
function seen() {
  const front = windows.views.at(-1)!;
  const page = front instanceof BaseTabMediator && front.getSubMediator(front.tab.selectedIndex);
  return [front, ...(page ? [page] : [])].filter(({ isOpen }) => isOpen);
}

// The time allowed grows with the steps: 300 of them get 60 + 600 seconds.
test.each([30, 60, 120, 200])(
  'whoever is on level %i and does whatever he can breaks nothing',
  async level => {
    faults.clear();
    await enterGame(level);
    for (let step = 0; step < STEPS; step++) {
      await act();
      await quiet();
      for (const view of seen()) read(view);
    }
    leaveGame();
    // Looked at only after leaving, so faults while the windows close count as well.
    expect([...faults]).toEqual([]);
  },
  60_000 + STEPS * 2000,
);

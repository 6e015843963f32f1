/*
 * Plays the mainline through its real windows against a test server, on a line that can be made
 * slow. While held is a list, messages to the server wait in it until takeHeld lets them go; while
 * it is undefined they pass at once. A test puts a new player somewhere with comeTo, taps and
 * leaves with messages held, then releases them and looks at which windows are open. An empty tips
 * list shows that no complaint reached the player.
 */
import type { MainlineDispatchPersonViewUI } from '@gen/ui/mainline/MainlineDispatchPersonViewUI';
import { tips, useTestServer } from '@server/testing';
import { afterEach, beforeAll, expect, test, vi } from 'vitest';
import { BootstrapModels } from '@/boot/BootstrapModels';
import { CGuideUid, eCURRENCY_INITIAL_TYPE } from '@/data/constants';
import { GlobalData, Player } from '@/data/GlobalData';
import { eventAt, type Place, STEPS, StepEvent } from '@/data/ref/mainlineRoad';
import { UserLocalStore } from '@/data/UserLocalStore';
import { FightProxy } from '@/game/view/fight/FightProxy';
import { ResultType } from '@/game/view/fight/ResultType';
import { Res, Stage, type UIComponent } from '@/qj/engine';
import { AppFacade } from '@/qj/facade/AppFacade';
import { Line } from '@/qj/net/Line';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { ViewMgr } from '@/qj/window/ViewMgr';
import { fightRival } from './fightRival';
import { MainlineChapterView } from './MainlineChapterView';
import type { MainlineMapView } from './MainlineMapView';
import { MainlineMemoryView } from './MainlineMemoryView';
import type { MainlineNegotiateView } from './MainlineNegotiateView';
import { MainlineProxy } from './MainlineProxy';

const CHAPTER = 'MainlineChapterView';
const CARD = 'MainlineChapterEffectView';
const MAP = 'MainlineMapView';
const RIVAL = 'MainlineNegotiateView';
const REWARD = 'ItemRewardDialog';
const PLOT = 'NewPlotDialog';
const city = useTestServer();
const { it: windows } = ViewMgr;
/** What the line has not taken yet, while it is slow. */
let held: (() => void)[] | undefined;

/**
 * Names of the open windows from the lowest to the topmost; sees, lesson and tap deal with the
 * last one.
 */
const open = () => windows.views.map(view => view.getMediatorName());
/**
 * Windows open late, after imports and answers, so this asks again for up to 20 seconds.
 */
const sees = (screen: string) => vi.waitFor(() => expect(open().at(-1)).toBe(screen), 20_000);
const lesson = () => windows.views.at(-1)!.getGuideUI(CGuideUid.uid151);

async function tap(screen: string, name: string) {
  await sees(screen);
  // No finger is faster than what follows by itself.
  await new Promise(resolve => setTimeout(resolve));
  Stage.it.touch.tapOn((windows.views.at(-1)!.ui as unknown as Record<string, UIComponent>)[name]!);
}

function takeHeld() {
  // The list is emptied before anything is sent, so a message that is held meanwhile waits for the
  // next call. Needs held to be a list.
  for (const send of held!.splice(0)) send();
}

/** Somebody who stands there, and beats everybody. */
async function comeTo(place: Place, scenes: number[] = []) {
  const { id, saved } = await city.newPlayer({ [eCURRENCY_INITIAL_TYPE.DOLLAR]: 10_000 });
  city.server.world.change(saved, () => {
    Object.assign(saved.mainline, { place, scenes });
    for (const talent of Object.values(saved.talents)) talent.level = 10 ** 6;
  });
  // A new Player replaces the one of the test before, and every proxy asks the server again before
  // the first window opens.
  GlobalData.player = Object.assign(new Player(), { playerId: id, level: 1 });
  for (const proxy of AppFacade.it.proxies()) await proxy.askAgain(() => true);
  UserLocalStore.set(UserLocalStore.FirstGoto_Chapter, place.chapterId);
  await windows.push(MainlineChapterView);
}

beforeAll(() => {
  new BootstrapModels().bootstrap();
  vi.spyOn(Res, 'loadAtlases').mockResolvedValue();
  vi.spyOn(Res, 'loadSkin').mockResolvedValue(undefined);
  Stage.it.enableRenderGroup();
  // Taken before the spy is set; otherwise the replacement would call itself.
  const { send } = Line.prototype;
  // A plain function, not an arrow, because the line on which send was called is needed as this.
  vi.spyOn(Line.prototype, 'send').mockImplementation(function (this: Line, data) {
    if (held) held.push(() => send.call(this, data));
    else send.call(this, data);
  });
});
afterEach(() => {
  // Cleared first, so that nothing sent while the windows close is held back.
  held = undefined;
  windows.popAll();
});

test('who taps on where a scene has ended does not hear it again', async () => {
  await comeTo({ chapterId: 1, level: 1, step: 1 }, [101]);
  await tap(CHAPTER, 'btnGo');
  await sees(PLOT);
  // From here on the word that the scene has ended does not reach the server, and he taps on all
  // the same.
  held = [];
  await tap(PLOT, 'btnSkip');
  await tap(CHAPTER, 'btnGo');
  await vi.waitFor(() => {
    // Released anew at each try, since an answer can lead to further messages, which are held as
    // well.
    takeHeld();
    expect(MainlineProxy.re.stageId).toBe(102);
  }, 20_000);
  await sees(REWARD);
  expect([open(), tips]).toEqual([[CHAPTER, REWARD], []]);
});

test('who thinks for days whether to fight sees how careless his rival has grown', async () => {
  await comeTo({ chapterId: 1, level: 5, step: 7 });
  await tap(CHAPTER, 'btnGo');
  await tap(MAP, 'btnForward');
  await sees(RIVAL);
  const { lbRival } = windows.getMediator<MainlineNegotiateView>(RIVAL)!.ui;
  const { text } = lbRival;
  // Only the clock moves. The label is the one taken before, so the open window has to change its
  // text by itself.
  TimerUtils.serverTime += 2 * TimerUtils.oneDayMilliseconds;
  windows.renew();
  await vi.waitFor(() => expect(lbRival.text).not.toBe(text));
});

test('who leaves his way during a step, and is back, sees where it has led him', async () => {
  await comeTo({ chapterId: 2, level: 4, step: 1 });
  await tap(CHAPTER, 'btnGo');
  await sees(MAP);
  held = [];
  await tap(MAP, 'btnForward');
  windows.back();
  await tap(CHAPTER, 'btnGo');
  await sees(MAP);
  // The step is answered only now, when the map on which it was tapped has been left and a map is
  // open again.
  takeHeld();
  const { lbStep } = windows.getMediator<MainlineMapView>(MAP)!.ui;
  await vi.waitFor(() => expect(lbStep.text).toBe('第2/7步'), 20_000);
});

test('who looks at something on his way is as far as before when he is back', async () => {
  await comeTo({ chapterId: 2, level: 4, step: 1 });
  await tap(CHAPTER, 'btnGo');
  await sees(MAP);
  const { lbStep, road } = windows.getMediator<MainlineMapView>(MAP)!.ui;
  let arrive = () => {};
  const way = new Promise<void>(done => {
    // The promise runs this function at once, so arrive is the real one before anybody can call
    // it.
    arrive = done;
  });
  // The walk lasts until arrive is called, which keeps the player between two stones for as long
  // as the test likes.
  const walk = vi.spyOn(road, 'walk').mockReturnValue(way);
  await tap(MAP, 'btnForward');
  await vi.waitFor(() => expect(walk).toHaveBeenCalled());
  await tap(MAP, 'btnSpeed');
  await windows.push(MainlineMemoryView);
  windows.back();
  // Gives what is already due after coming back a chance to run; the label must still show the
  // step he is leaving.
  await Promise.resolve();
  expect(lbStep.text).toBe('第1/7步');
  arrive();
  await vi.waitFor(() => expect(lbStep.text).toBe('第2/7步'));
});

test.each([
  ['MainlineDecisionView', StepEvent.decision],
  ['MainlineDispatchPersonView', StepEvent.dispatch],
])('who leaves before the answer is there is not asked again: %s', async (question, type) => {
  // The first four stages of chapter 2, step by step: with 7 steps, i = 9 is level 2, step 3.
  const road = Array.from({ length: 4 * STEPS }, (_, i) => ({
    chapterId: 2,
    level: 1 + Math.floor(i / STEPS),
    step: 1 + (i % STEPS),
  }));
  await comeTo(road.find(place => eventAt(place)?.type === type)!);
  await tap(CHAPTER, 'btnGo');
  await tap(MAP, 'btnForward');
  await sees(question);
  held = [];
  // The type fits only one of the two windows: where btnDispatch is missing, the question is a
  // decision and is answered through its list.
  const { list, btnDispatch } = windows.views.at(-1)!.ui as MainlineDispatchPersonViewUI;
  if (btnDispatch) await tap(question, 'btnDispatch');
  else list.onSelect!(0, 0);
  windows.back();
  await tap(MAP, 'btnForward');
  // A question that was wrongly opened again would come by a late import, so those are awaited
  // before looking.
  await vi.dynamicImportSettled();
  expect(open()).toEqual([CHAPTER, MAP]);
  // The answer goes out after its window has closed, and the result must appear nevertheless.
  takeHeld();
  held = undefined;
  await sees('MainlineDecisionResultView');
  expect(tips).toEqual([]);
});

async function challenge() {
  await tap(CHAPTER, 'btnGo');
  await tap(MAP, 'btnForward');
  // A second challenge keeps the list with the first one's message; a new list would lose it.
  held ??= [];
  await tap(RIVAL, 'btnFight');
}

// With again, he challenges a second time while the first message is still held; without it, he
// walks back into the chapter during the battle. The last row has no scenes after the victory.
test.each([
  { chapterId: 1, scenes: 2 },
  { chapterId: 1, scenes: 2, again: challenge },
  { chapterId: 156, scenes: 0 },
])(
  'who leaves before his battle comes sees all that follows it, in its order: %o',
  async ({ chapterId, scenes, again }) => {
    vi.spyOn(FightProxy.re, 'play').mockImplementation(async () => {
      // Nothing is to be seen yet, so he challenges his rival once more, and reads that there is none.
      await fightRival().catch(() => tips.pop());
      // He has left the chapter, too, and taps on there before the battle opens.
      if (!again) {
        await windows.push(MainlineChapterView);
        await tap(CHAPTER, 'btnGo');
      }
      return ResultType.win;
    });
    await comeTo({ chapterId, level: 5, step: 7 });
    await challenge();
    windows.back();
    await again?.();
    // Everything held goes out together, with two challenges in the second row.
    takeHeld();
    held = undefined;
    for (let told = 0; told < scenes; told++) {
      // The tap waits for the dialogue to be on top, so this also proves that each scene comes;
      // between them no lesson may point at anything.
      await tap(PLOT, 'btnSkip');
      expect(lesson()).toBeFalsy();
    }
    await sees(REWARD);
    // Map and rival are gone, and the reward lies directly on the chapter.
    expect(open()).toEqual([CHAPTER, REWARD]);
    windows.back();
    await sees(CARD);
    windows.back();
    expect([open(), tips]).toEqual([[CHAPTER], []]);
    // The lesson has waited until scenes, reward and card were over.
    expect(lesson()).toBeTruthy();
  },
);

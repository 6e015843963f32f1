/*
 * Checks that a battle comes to its result, and its promise to the right outcome, however it is
 * disturbed: by another window, by a second battle, by code that fails to load, or by the back
 * key. The tests run the real proxy and window stack and read the names of the open windows; only
 * pictures, tables and a few calls are replaced. The stack is shared, so battles() clears it and
 * puts Home at the bottom before each case.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { loadTablesFromDisk } from '@/data/ref/disk';
import { FuncOpenProxy } from '@/game/view/common/FuncOpenProxy';
import { OpenMgr } from '@/game/view/common/OpenMgr';
import { DressProxy } from '@/game/view/dress/DressProxy';
import { Res, Stage, View } from '@/qj/engine';
import { AppFacade } from '@/qj/facade/AppFacade';
import type { ProxyClass } from '@/qj/facade/BaseProxy';
import { SysLog } from '@/qj/util/LogMgr';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { ViewMgr } from '@/qj/window/ViewMgr';
import { FightLoadingView } from './FightLoadingView';
import { FightLoseView } from './FightLoseView';
import { FightProxy } from './FightProxy';
import type { FightView } from './FightView';
import { ENTRANCE } from './fightPace';
import { ResultType } from './ResultType';
import { samples } from './samples';

const { it: windows } = ViewMgr;
/**
 * Only watched, not replaced: the real loading runs unless a test says otherwise.
 */
const load = vi.spyOn(FightLoadingView.prototype, 'load');
const open = () => windows.views.map(view => view.getMediatorName());

class Home extends BaseMediator {
  static readonly NAME = 'Home';
  init() {
    this.setViewComponent(new View());
  }
}

/** A battle that is won, and one that is lost. */
async function battles() {
  // Borrowed for the report and reward it puts into the proxy; the window it opens is closed again
  // below.
  await samples.win!(async () => {});
  const { fightReport } = FightProxy.re;
  windows.popAll();
  await windows.push(Home);
  // The same fight twice, different in isVictory alone, so the result window can depend on nothing
  // else.
  return [true, false].map(isVictory => ({ ...fightReport!, isVictory }));
}

beforeEach(() => {
  loadTablesFromDisk();
  const models: ProxyClass[] = [DressProxy, FightProxy, FuncOpenProxy];
  for (const model of models) AppFacade.it.registerProxy(model);
  // It would ask all models how to grow stronger.
  vi.spyOn(FightLoseView.prototype, 'onInitUI').mockReturnValue();
  // No pictures are fetched; both promises are fulfilled at once, so loading can go on.
  vi.spyOn(Res, 'loadAtlases').mockResolvedValue();
  vi.spyOn(Res, 'loadSkin').mockResolvedValue(undefined);
  Stage.it.enableRenderGroup();
});

// Each row names a moment and gives the check that waitFor repeats until it holds, which brings
// the test to that very moment.
test.each([
  ['while it still loads', () => expect(load).toHaveBeenCalled()],
  ['while he sees whom he meets', () => expect(open()).toEqual(['Home', 'FightLoadingView'])],
  ['while it is fought', () => expect(open()).toEqual(['Home', 'FightView'])],
])('whoever is led away from a battle %s reads how it ended', async (when, isThen) => {
  const [won] = await battles();
  // A promise that never settles holds this one battle in its loading; later calls load as usual.
  if (when === 'while it still loads') load.mockReturnValueOnce(new Promise(() => {}));
  const outcome = FightProxy.re.play(won!);
  await vi.waitFor(isThen);
  // This is what leads him away: the next window has to be the result, with neither loading nor
  // fight left below it.
  windows.push(Home);
  await vi.waitFor(() => expect(open()).toEqual(['Home', 'FightWinView']));
  windows.back();
  expect(await outcome).toBe(ResultType.win);
});

test('two battles that come at once are seen one after the other, each with its own end', async () => {
  let shown: number | undefined;
  const begin = (i: number) => () => {
    shown = i;
  };
  // Both are started without waiting for the first, so the second has to queue.
  const outcomes = (await battles()).map((report, i) => FightProxy.re.play(report, { begin: begin(i) }));
  for (const [i, [result, outcome]] of [
    ['FightWinView', ResultType.win],
    ['FightLoseView', ResultType.lose],
  ].entries()) {
    await vi.waitFor(() => expect(open()).toEqual(['Home', 'FightLoadingView']));
    windows.push(Home);
    await vi.waitFor(() => expect(open()).toEqual(['Home', result]));
    // The second battle must not have begun while the first one's result is still open.
    expect(shown).toBe(i);
    windows.back();
    expect(await outcomes[i]).toBe(outcome);
  }
});

test('a battle whose code cannot be had ends all the same, and keeps no other one waiting', async () => {
  const [won, lost] = await battles();
  vi.spyOn(SysLog, 'error').mockImplementation(() => {});
  // Unlike vi.mock, doMock is not moved to the top of the file, so it touches only imports made
  // from now on.
  vi.doMock('./FightLoadingView', () => {
    throw new Error('The line is bad');
  });
  const outcomes = [won!, lost!].map(report => FightProxy.re.play(report));
  // Both outcomes are asked for, since a failure in the first could otherwise block the second
  // unnoticed.
  expect(await Promise.all(outcomes)).toEqual([ResultType.win, ResultType.lose]);
  // The next test needs the real window again.
  vi.doUnmock('./FightLoadingView');
});

test("who presses the phone's back key twice as a battle begins reads how it ended, and nobody fights on", async () => {
  const [won] = await battles();
  const outcome = FightProxy.re.play(won!);
  await vi.waitFor(() => expect(open()).toEqual(['Home', 'FightView']));
  // Watched from the moment the view is open, before the entrance is over and a first entry could
  // be played.
  const fight = vi.spyOn((windows.views.at(-1)!.ui as FightView['ui']).square, 'play');
  vi.spyOn(OpenMgr.it, 'checkTipsOpen').mockReturnValue(true);
  windows.back();
  windows.back();
  await vi.waitFor(() => expect(open()).toEqual(['Home', 'FightView', 'FightWinView']));
  // Waits in real time for as long as the entrance lasts, because an entry played too late would
  // otherwise escape the check below.
  await new Promise(done => setTimeout(done, ENTRANCE));
  expect(fight).not.toHaveBeenCalled();
  windows.back();
  expect(await outcome).toBe(ResultType.win);
});

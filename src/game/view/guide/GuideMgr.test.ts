/*
 * Drives the guide with fake timers over a small city window whose two targets the tests put up
 * and remove at will. The proxy's lesson is replaced by a made one and its messages by mocks, so a
 * test sees only what GuideMgr decides: what is said, and whether a lesson is finished or left.
 * Time has to be advanced for anything to be noticed, because the guide looks at the screen at
 * intervals.
 */
import { afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { GameConfig } from '@/data/GameConfig';
import { NotifyName } from '@/data/NotifyName';
import type { GuideLesson } from '@/data/ref/GuideRefMgr';
import { Box, Stage, type UIComponent, View } from '@/qj/engine';
import { AppFacade } from '@/qj/facade/AppFacade';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { EQJWinType } from '@/qj/window/EQJWinType';
import { ViewMgr } from '@/qj/window/ViewMgr';
import { GuideMgr } from './GuideMgr';
import { GuideNewProxy } from './GuideNewProxy';

const { it: windows } = ViewMgr;
const targets: Record<number, UIComponent | undefined> = {};

class City extends BaseMediator<View> {
  static readonly NAME: string = 'City';
  init() {
    this.setViewComponent(new View());
  }
  override collectGuideNode() {
    // Passed as a function, so a target put up after the window opened is still found.
    for (const uid of [1, 2]) this.setGuideUI(uid, () => targets[uid]);
  }
}

class Letter extends City {
  static override readonly NAME = 'Letter';
  override init() {
    this.toDialog();
    super.init();
  }
  /**
   * Registers no targets, so while this dialog is in front the guide finds nothing to point at.
   */
  override collectGuideNode() {}
}

const lesson = (phaseId: number, stat = ''): GuideLesson => ({
  phaseId,
  fnId: 0,
  stat,
  count: 1,
  steps: [1, 2].map(uid => ({ refId: phaseId * 100 + uid, phaseId, uid, text: `${phaseId}-${uid}` })),
});

let current: GuideLesson | undefined;
const finish = vi.fn();
const leave = vi.fn();

beforeAll(() => {
  Stage.it.enableRenderGroup();
  AppFacade.it.registerProxy(GuideNewProxy);
});
beforeEach(async () => {
  vi.useFakeTimers();
  windows.home = City.NAME;
  await windows.push(City);
  // A fresh object each time, since GuideMgr tells lessons apart by identity.
  current = lesson(1);
  const { re } = GuideNewProxy;
  vi.spyOn(re, 'lesson', 'get').mockImplementation(() => current);
  vi.spyOn(re, 'sendGuideEnterStage').mockResolvedValue(undefined as never);
  vi.spyOn(re, 'finishLesson').mockImplementation(finish);
  vi.spyOn(re, 'leaveLesson').mockImplementation(leave);
  GuideMgr.it.start();
  // Passes the pause before the guide begins to look.
  await wait(1000);
});
afterEach(() => {
  GuideMgr.it.stop();
  windows.popAll();
  vi.useRealTimers();
  vi.restoreAllMocks();
  // Both are shared by all tests, so their calls must not carry over.
  for (const fn of [finish, leave]) fn.mockClear();
  for (const uid in targets) delete targets[uid];
});

const put = (uid: number) => {
  targets[uid] = windows.getMediator(City.NAME)!.ui.addChild(Object.assign(new Box(), { width: 90, height: 90 }));
  return targets[uid];
};
const wait = (ms: number) => vi.advanceTimersByTimeAsync(ms);
/** What the host says; nothing while the guide rests. */
const said = () => {
  const guide = windows.layer(EQJWinType.guide).children.at(-1) as UIComponent;
  return guide?.visible ? (guide.find('lbTalk') as unknown as { text: string }).text : '';
};

test('the guide points at the furthest step that is in sight, and taps on the last one end the lesson', async () => {
  const near = put(1);
  await wait(500);
  expect(said()).toBe('1-1');
  Stage.it.emit('tapped', near);
  expect(finish).not.toHaveBeenCalled();
  const last = put(2);
  // Several looks long: a target is shown only after two looks find it in the same place.
  await wait(500);
  expect(said()).toBe('1-2');
  Stage.it.emit('tapped', last);
  expect(finish).toHaveBeenCalledWith(current);
});

test('who taps elsewhere before the guide points there has yet to take the step', async () => {
  const near = put(1);
  put(2);
  // Time for one look: step 2 is chosen but not yet shown, so a tap on the first target must not
  // count as the last step.
  await wait(130);
  Stage.it.emit('tapped', near);
  expect(finish).not.toHaveBeenCalled();
  await wait(500);
  expect(said()).toBe('1-2');
});

test('whose finger is on the last target before the guide points there has learned it', async () => {
  put(1);
  await wait(500);
  // No look happens between putting up the target and the tap, so it counts only because the node
  // is the last step's target.
  Stage.it.emit('tapped', put(2));
  expect(finish).toHaveBeenCalledWith(current);
});

test('a target that is gone holds nobody up, but a player elsewhere is left in peace', async () => {
  put(1);
  await windows.push(Letter);
  // Far beyond the guide's patience, which runs only while the home window is in front.
  await wait(10_000);
  expect([said(), leave.mock.calls]).toEqual(['', []]);
  windows.popByName(Letter.NAME);
  targets[1] = undefined;
  // At 120 ms a look, the 21st brings the absence to 2520 ms, past the limit of 2500.
  await wait(4000);
  expect(leave).toHaveBeenCalledWith(current, false);
});

test('who was led where there is nothing to learn any more, and comes back, is not sent there again', async () => {
  const near = put(1);
  await wait(500);
  const lookAround = async () => {
    await windows.push(Letter);
    await wait(4000);
    windows.popByName(Letter.NAME);
    await wait(500);
  };
  await lookAround();
  // The step was never tapped, so the time spent elsewhere is not held against it and it is shown
  // again.
  expect([said(), leave.mock.calls]).toEqual(['1-1', []]);
  Stage.it.emit('tapped', near);
  // The same absence now follows a tap on that step, so on return the lesson is passed over.
  await lookAround();
  expect(leave).toHaveBeenCalledWith(current, false);
});

test('with the tutorial switched off nothing begins', () => {
  // The real lesson getter has to be back, because it is the one that reads the switch.
  vi.restoreAllMocks();
  const told = vi.spyOn(AppFacade.it, 'sendNotification');
  vi.spyOn(GameConfig, 'enableGuide', 'get').mockReturnValue(false);
  GuideNewProxy.re.start();
  expect(told).not.toHaveBeenCalledWith(NotifyName.GuideInit);
});

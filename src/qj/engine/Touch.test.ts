/*
 * Builds small scenes of boxes, buttons, labels and panels under one root, feeds finger events in
 * stage coordinates straight into `Touch`, and counts which click mocks ran. `Touch` judges a tap
 * by the one before it, so root and `Touch` are made anew before each test. Where milliseconds
 * decide, only `performance` is faked, the clock that `Touch` reads by default: the test moves it
 * by hand while real timers and promises go on. Distances between taps matter as well, since the
 * rules about repeated taps hold only within 40 pixels of the last one.
 */
import { beforeEach, expect, onTestFinished, test, vi } from 'vitest';
import { expectAnswers } from './answers';
import { Box } from './Box';
import { Button } from './Button';
import { Label } from './Label';
import { Panel } from './Panel';
import { Touch } from './Touch';
import type { UIComponent } from './UIComponent';
import { View } from './View';

let root: Box;
let touch: Touch;

beforeEach(() => {
  root = new Box();
  root.isRenderGroup = true;
  touch = new Touch(root);
});

function put<T extends UIComponent>(parent: UIComponent, node: T, x: number, y: number, width: number, height: number) {
  Object.assign(node, { x, y, width, height });
  parent.addChild(node);
  return node;
}

/**
 * The returned mock is both the counter and, through `node`, the handle of the box. The box keeps
 * this same mock as its handler, so a test can still give it an implementation later.
 */
function button(parent: UIComponent, x: number, y: number, width: number, height: number) {
  const node = put(parent, new Box(), x, y, width, height);
  const clicked = vi.fn();
  node.onClick(clicked);
  return Object.assign(clicked, { node });
}

function tap(x: number, y: number, id = 1) {
  touch.down(id, x, y);
  touch.up(id, x, y);
}

// The small box has its middle at 110, so 72 pixels reach from 74 to 146. 80 lies inside and 60
// outside; 132 lies inside too, but also on the neighbour, which begins at 130 and wins.
test('small controls answer within 72 pixels, but never take a tap from another control', () => {
  const small = button(root, 100, 100, 20, 20);
  const neighbour = button(root, 130, 100, 100, 100);
  tap(80, 110);
  expect(small).toHaveBeenCalledTimes(1);
  tap(132, 110);
  expect(neighbour).toHaveBeenCalledTimes(1);
  tap(60, 110);
  expect(small).toHaveBeenCalledTimes(1);
});

test('a small control wins over the row, the window and the map it stands on, but not over what covers it', () => {
  const map = button(root, 0, 400, 600, 400);
  const pin = button(root, 500, 650, 20, 20);
  put(root, new Box(), 0, 0, 600, 400).mouseEnabled = true;
  const pencil = button(root, 500, 250, 20, 20);
  const row = button(root, 0, 0, 600, 120);
  const check = button(row.node, 500, 50, 20, 20);
  // Each tap is 20 pixels left of a small control: 60 meets `check`, 260 `pencil` and 660 `pin`.
  // `row` stays at 0 although it holds `check`.
  for (const y of [60, 260, 660]) tap(480, y);
  const taps = () => [map, pin, pencil, row, check].map(each => each.mock.calls.length);
  expect(taps()).toEqual([0, 1, 1, 0, 1]);
  // Added last, the panel lies over everything, so unchanged counts mean that none of the three
  // taps came through.
  put(root, new Panel(), 0, 0, 600, 800);
  for (const y of [60, 260, 660]) tap(480, y);
  expect(taps()).toEqual([0, 1, 1, 0, 1]);
});

test('a finger that leaves the button does not press it; one that comes back does', () => {
  const clicked = button(root, 0, 0, 100, 100);
  touch.down(1, 50, 50);
  // There is no move before this `up`; `up` makes one itself when the place differs, and that
  // releases the button, 200 pixels past its edge where 24 are allowed.
  touch.up(1, 300, 50);
  expect(clicked).not.toHaveBeenCalled();
  touch.down(1, 50, 50);
  touch.move(1, 300, 50);
  touch.move(1, 60, 60);
  touch.up(1, 60, 60);
  expect(clicked).toHaveBeenCalledTimes(1);
});

test('two fingers press two buttons, or one button once; quick taps all count', () => {
  const [one, two] = [button(root, 0, 0, 100, 100), button(root, 200, 0, 100, 100)];
  touch.down(1, 50, 50);
  touch.down(2, 250, 50);
  // Finger 3 lands on the button that finger 1 still holds and therefore gets no button of its
  // own; its `up` adds nothing.
  touch.down(3, 60, 50);
  for (const [id, x] of [
    [1, 50],
    [2, 250],
    [3, 60],
  ] as const)
    touch.up(id, x, 50);
  expect([one, two].map(each => each.mock.calls.length)).toEqual([1, 1]);
  for (let count = 0; count < 5; count++) tap(50, 50);
  expect(one).toHaveBeenCalledTimes(6);
});

test('taps end on what is solid, disabled or hidden', () => {
  const behind = button(root, 0, 0, 300, 300);
  const wall = put(behind.node, new Box(), 0, 0, 100, 100);
  wall.mouseEnabled = true;
  const off = button(behind.node, 200, 0, 100, 100);
  off.node.disabled = true;
  tap(50, 50);
  tap(250, 50);
  expect(behind).not.toHaveBeenCalled();
  expect(off).not.toHaveBeenCalled();
  // The two refused taps never became the last tap, so this one is not judged as a repeat of them.
  wall.visible = false;
  tap(50, 50);
  expect(behind).toHaveBeenCalledTimes(1);
});

test('the second of two quick taps reaches neither a window that the first one has opened nor what it has closed', () => {
  const buy = vi.fn();
  const confirm = vi.fn();
  const shelf = put(root, new View(), 0, 0, 500, 500);
  const dialog = put(root, new View(), 0, 0, 500, 500);
  dialog.visible = false;
  const show = (visible: boolean) => Object.assign(dialog, { visible });
  shelf.onClick(() => [buy(), show(true)]);
  dialog.onClick(() => [confirm(), show(false)]);
  const calls = () => [buy, confirm].map(each => each.mock.calls.length);
  // Of each pair the second tap is 2 pixels from the first and meets another screen, so it is
  // dropped. The next pair starts 250 pixels away, beyond the 40 of a double tap, and counts at
  // once although hardly any time has passed.
  for (const [x, expected] of [
    [50, [1, 0]],
    [300, [1, 1]],
    [50, [2, 1]],
  ] as const) {
    tap(x, 50);
    tap(x + 2, 50);
    expect(calls()).toEqual(expected);
  }
});

test('a tap belongs to the picture that was there when the finger came down, however late a slow phone hears of it', () => {
  vi.useFakeTimers({ toFake: ['performance'] });
  onTestFinished(() => void vi.useRealTimers());
  const start = performance.now();
  // The time of the touch is passed in separately from the clock, which may already be far ahead
  // of it.
  const tapAt = (ms: number, x: number) => {
    touch.down(1, x, 50, start + ms);
    touch.up(1, x, 50, start + ms + 50);
  };
  const dialog = put(root, new View(), 0, 0, 500, 500);
  dialog.visible = false;
  const confirm = vi.fn();
  dialog.onClick(confirm);
  const open = button(root, 0, 0, 500, 500);
  open.mockImplementation(() => {
    open.node.visible = false;
    dialog.visible = true;
    touch.expect(dialog);
    // The handler itself takes 400 ms, so the clock stands at 400 when the tap made at 200 is
    // heard.
    vi.advanceTimersByTime(400);
  });
  tapAt(0, 50);
  tapAt(200, 300);
  vi.advanceTimersByTime(100);
  // The dialog counts as seen from 500 on. The tap made at 450 is refused though it is heard
  // later, the one at 520 passes. Both are 250 pixels from the first tap, so the double tap rule
  // plays no part.
  touch.look();
  tapAt(450, 300);
  expect(confirm).not.toHaveBeenCalled();
  tapAt(520, 300);
  expect(confirm).toHaveBeenCalledTimes(1);
});

test('whoever goes on tapping does not tap through to what comes to light, nor is he kept out for long', () => {
  vi.useFakeTimers({ toFake: ['performance'] });
  onTestFinished(() => void vi.useRealTimers());
  const behind = button(root, 0, 0, 500, 500);
  const dialog = put(root, new View(), 0, 0, 500, 500);
  dialog.onClick(() => Object.assign(dialog, { visible: false }));
  // Taps come at 0, 200, 400 and so on. The first closes the dialog; each dropped one renews the
  // 300 ms window, so those up to 800 are dropped as well. At 1000 the burst limit of 900 ms since
  // the first tap is over, and the button behind is reached.
  const reached = Array.from({ length: 6 }, () => {
    tap(50, 50);
    vi.advanceTimersByTime(200);
    return behind.mock.calls.length;
  });
  expect(reached).toEqual([0, 0, 0, 0, 0, 1]);
});

test('a tap that is meant for what a button said a moment ago does nothing', () => {
  vi.useFakeTimers({ toFake: ['performance'] });
  onTestFinished(() => void vi.useRealTimers());
  const says = (before: string, after: string, pause: number) => {
    // Longer than the 3000 ms for which the last tap is remembered, so that one case cannot spoil
    // the next.
    vi.advanceTimersByTime(5000);
    const draw = put(root, new Button(), 0, 100, 200, 80);
    // The price stands above the button and is not its child, yet its text counts as part of what
    // the button says.
    const price = put(root, new Label(), 50, 60, 100, 30);
    const clicked = vi.fn(() => Object.assign(price, { text: after }));
    price.text = before;
    draw.label = '再来';
    draw.onClick(clicked);
    tap(100, 140);
    vi.advanceTimersByTime(pause);
    tap(100, 140);
    draw.destroy();
    price.destroy();
    return clicked.mock.calls.length;
  };
  expect(says('免费', '1张', 150)).toBe(1);
  expect(says('20', '50', 150)).toBe(1);
  // Small steps of a number keep the meaning: 100 to 110 passes, while 20 to 50 above does not.
  expect(says('100', '110', 150)).toBe(2);
  expect(says('1.2万', '1.25万', 150)).toBe(2);
  expect(says('990', '1,010', 150)).toBe(2);
  // From here the text stays the same and only the coming screen holds taps back: at 1000 ms
  // still, at 4000 ms no longer, since 3000 ms have passed.
  touch.isScreenComing = () => true;
  expect(says('免费', '免费', 1000)).toBe(1);
  expect(says('免费', '免费', 4000)).toBe(2);
});

test('a button that is drawn smaller and touches a text is pressed like others', () => {
  const node = put(root, new Button(), 12, 12, 128, 128);
  // Unscaled, the button would reach 12 + 128 = 140 and overlap the label at 138; at 0.9 it is
  // only 115.2 wide. Its words are read at `down` and again at `up`, and the tap counts only if
  // they still mean the same.
  node.scale.set(0.9);
  put(root, new Label(), 138, 14, 100, 40).text = '掌柜';
  const clicked = vi.fn();
  node.onClick(clicked);
  tap(60, 60);
  expect(clicked).toHaveBeenCalledTimes(1);
});

test('a button that changes while a finger rests on it is not pressed; one that was seen to change is', () => {
  vi.useFakeTimers({ toFake: ['performance'] });
  onTestFinished(() => void vi.useRealTimers());
  const node = put(root, new Button(), 0, 0, 200, 80);
  const clicked = vi.fn();
  node.onClick(clicked);
  node.label = '领取';
  touch.down(1, 50, 50);
  node.label = '购买';
  touch.up(1, 50, 50);
  expect(clicked).not.toHaveBeenCalled();
  tap(50, 50);
  node.label = '再买一次';
  // Records when the new label was first seen. Without it the change would be noticed only at the
  // next tap, which would then be refused; 500 ms later the 400 ms of notice are over.
  touch.look();
  vi.advanceTimersByTime(500);
  tap(50, 50);
  expect(clicked).toHaveBeenCalledTimes(2);
});

test('whoever taps a button again while the answer comes has tapped once; another one in its place is pressed', () => {
  vi.useFakeTimers({ toFake: ['performance'] });
  onTestFinished(() => void vi.useRealTimers());
  const clicked = button(root, 0, 0, 100, 100);
  tap(50, 50);
  touch.down(1, 50, 50);
  // Set between `down` and `up`, because the repeat is judged when the finger leaves.
  touch.isAnswerComing = () => true;
  touch.up(1, 50, 50);
  tap(50, 50);
  expect(clicked).toHaveBeenCalledTimes(1);
  // Still within the 3000 ms in which the same button would be refused. The new one passes because
  // the rule compares the button, not the place.
  vi.advanceTimersByTime(1000);
  const other = button(root, 0, 0, 100, 100);
  tap(50, 50);
  expect(other).toHaveBeenCalledTimes(1);
});

test('dragging a panel scrolls it and presses nothing; what is cut off cannot be touched', () => {
  const panel = put(root, new Panel(), 0, 0, 200, 300);
  const inside = button(panel, 0, 0, 200, 100);
  const hidden = button(panel, 0, 400, 200, 500);
  touch.down(1, 50, 90);
  for (let y = 80; y >= 30; y -= 10) touch.move(1, 50, y);
  touch.up(1, 50, 30);
  expect(panel.scrollPosition).toBeGreaterThan(30);
  expect(inside).not.toHaveBeenCalled();
  // Below the panel's edge at 300, but within the stage area of the scrolled `hidden`, which only
  // the clipping keeps from the finger.
  tap(50, 450);
  expect(hidden).not.toHaveBeenCalled();
  // The content ends at 400 + 500 = 900, so a height of 880 leaves 20 to scroll and the position
  // is drawn back to that.
  panel.height = 880;
  expect(panel.scrollPosition).toBe(20);
});

test('a pressed button shrinks around its middle and comes back to its own size and place', async () => {
  const { node } = button(root, 100, 100, 100, 100);
  node.scale.set(0.8);
  node.pressedScale = 0.5;
  const area = () => [node.toGlobal({ x: 0, y: 0 }).x, node.toGlobal({ x: 100, y: 0 }).x].map(Math.round);
  touch.down(1, 140, 140);
  // At scale 0.8 the button covers 100 to 180, with its middle at 140. Pressed to 0.5 it is 40
  // wide, hence 120 to 160. The change takes time, so the test polls.
  await vi.waitFor(() => expect(area()).toEqual([120, 160]));
  touch.up(1, 140, 140);
  await vi.waitFor(() => expect([...area(), node.x, node.scale.x]).toEqual([100, 180, 100, 0.8]));

  // Scaling now goes around x 150: 40 pixels to either side give 110 to 190, and 20 when pressed.
  // Position and origin are both checked afterwards, since a press must leave neither altered.
  node.origin.set(50, 100);
  expect(area()).toEqual([110, 190]);
  touch.down(1, 150, 140);
  await vi.waitFor(() => expect(area()).toEqual([130, 170]));
  touch.up(1, 150, 140);
  await vi.waitFor(() => expect([...area(), node.x, node.origin.y]).toEqual([110, 190, 100, 100]));
});

test('a tap waits for the answers of its screen, and is given up when they change what it meant', async () => {
  const screen = put(root, new View(), 0, 0, 600, 600);
  const row = put(screen, new View(), 0, 0, 600, 120);
  const name = put(row, new Label(), 0, 0, 100, 30);
  const [visit, close] = [button(row, 400, 20, 150, 80), button(screen, 0, 500, 80, 80)];
  name.text = '阿禾';
  close.node.isFree = true;
  // Taps while an answer is pending, makes a change, lets the answer come, and returns the visits
  // counted before and after. The timeout lets the waiting promise callbacks run first.
  const during = async (change: () => void) => {
    let come = () => {};
    expectAnswers(
      screen,
      new Promise<void>(answered => {
        come = answered;
      }),
    );
    tap(450, 60);
    const early = visit.mock.calls.length;
    change();
    come();
    await new Promise(done => setTimeout(done));
    return [early, visit.mock.calls.length];
  };
  expect(await during(() => {})).toEqual([0, 1]);
  expect(await during(() => Object.assign(name, { text: '林间' }))).toEqual([1, 1]);
  // `close` is free, so it answers without waiting; being the latest tap, it also makes the
  // waiting visit lapse.
  expect(await during(() => tap(40, 540))).toEqual([1, 1]);
  expect(close).toHaveBeenCalledTimes(1);
  tap(450, 60);
  expect(visit).toHaveBeenCalledTimes(2);
});

test('a key taps its button, also where a tip lies over it', () => {
  const search = button(root, 0, 0, 100, 100);
  const tip = button(root, 0, 0, 100, 100);
  // `tapOn` takes the path to the given button instead of searching at the point, so the tip above
  // is passed over.
  touch.tapOn(search.node);
  expect([search, tip].map(each => each.mock.calls.length)).toEqual([1, 0]);
});

/*
 * Drives the window manager through pushes, pops, queues and replacements of small test screens,
 * and checks which of them are open, which are on the stage and what happened to them in what
 * order. The screens write to one shared log, `life`, and the helpers `open` and `drawn` read the
 * manager's stack. Tests hold a screen back by a mocked promise where the outcome depends on what
 * happens during loading. Manager and log outlive a single test, so both are emptied after it.
 */
import { CmdCode } from '@gen/net';
import { afterEach, beforeEach, describe, expect, expectTypeOf, test, vi } from 'vitest';
import { type Box, beginSeen, Res, Stage, Tab, View } from '@/qj/engine';
import { AppFacade } from '@/qj/facade/AppFacade';
import type { Notification } from '@/qj/facade/Notification';
import { NetClient } from '@/qj/net/NetClient';
import { Refusal } from '@/qj/net/Refusal';
import { SysLog } from '@/qj/util/LogMgr';
import { wish } from '@/qj/util/wish';
import { BaseMediator } from './BaseMediator';
import { BaseSubMediator } from './BaseSubMediator';
import { BaseTabMediator } from './BaseTabMediator';
import { type Pushed, ViewMgr } from './ViewMgr';

const { it: windows } = ViewMgr;
/**
 * Entries read "name event", in the order in which they happened. Tests may put a new array here
 * midway, as `note` looks the variable up at each call.
 */
let life: string[] = [];

/** A screen that notes what happens to it. */
abstract class Noted extends BaseMediator<View> {
  /**
   * `load` reads the class of `ui` right after `init`, so the view has to be set here.
   */
  init() {
    this.setViewComponent(Object.assign(new View(), { width: 600, height: 400 }));
  }
  protected note(what: string) {
    life.push(`${this.getMediatorName()} ${what}`);
  }
  override listNotificationInterests() {
    return ['News'];
  }
  /**
   * Takes the place of the inherited redraw, so a notification leaves an entry and no call of
   * `draw`.
   */
  override handleNotification(news: Notification) {
    this.note(`hears ${news.getBody()}`);
  }
  /**
   * With 1 as argument the entry is "Gift opens 1"; without one, `trim` takes off the space that
   * would be left at the end.
   */
  override onInitUI() {
    this.note(`opens ${this.getArgs() ?? ''}`.trim());
  }
  /**
   * Having its own `onClose` makes `isBuiltAhead` false for these screens: `onInitUI` runs in
   * `open`, not while they load. `shut` calls this only for a screen that had been opened.
   */
  override onClose() {
    this.note('closes');
  }
  /**
   * Noted also for a screen that did not get as far as opening, so "is gone" can stand in the log
   * without "closes" before it.
   */
  override finalClose() {
    this.note('is gone');
  }
}

/** A screen that takes what comes later itself. */
class City extends Noted {
  static readonly NAME = 'City';
  /**
   * Having this method is what lets the open City go on when it is pushed again; `_args` already
   * hold the new value here.
   */
  override onReopen() {
    this.note(`also gets ${this.getArgs()}`);
  }
}
class Bag extends Noted {
  static readonly NAME = 'Bag';
}
class Shop extends Noted {
  static readonly NAME = 'Shop';
}
class Gift extends Noted {
  /**
   * Typed as `string`, because with the literal type 'Gift' a subclass could not give itself
   * another name.
   */
  static readonly NAME: string = 'Gift';
  override init() {
    this.toDialog();
    super.init();
  }
}
class Help extends Gift {
  static override readonly NAME = 'Help';
}

/**
 * Names from back to front. Screens that are covered count as open, too.
 */
const open = () => windows.views.map(view => view.getMediatorName());
const drawn = () => open().filter(name => isDrawn(windows.getMediator(name)!.ui));
/**
 * Climbs the parents up to the stage. A screen taken off the stage fails here although it is still
 * open; `visible` plays no part.
 */
const isDrawn = (node: Box) => {
  for (let at: Box['parent'] = node; at; at = at.parent) if (at === Stage.it) return true;
  return false;
};

// Must be set before a screen is made, since the initial value of `isBuiltAhead` compares the
// screen's name with it.
beforeEach(() => {
  windows.home = 'City';
});
// Closing what is left writes entries of its own, so the log is emptied after `popAll`, not
// before.
afterEach(() => {
  windows.popAll();
  life = [];
  vi.restoreAllMocks();
});

test('a full screen hides what was there before, and gives it back as it was', async () => {
  await windows.push(City);
  await windows.push(Gift);
  expect(drawn()).toEqual(['City', 'Gift']);
  // Bag is no dialog: City and the Gift over it leave the stage together, but keep their places in
  // the stack.
  await windows.push(Bag);
  expect(drawn()).toEqual(['Bag']);
  windows.popByName('Bag');
  expect(drawn()).toEqual(['City', 'Gift']);
});

test('a screen to which the player comes back shows what he has changed meanwhile, unless it goes, too', async () => {
  const draw = vi.spyOn(Bag.prototype, 'draw');
  await windows.push(City);
  await windows.push(Bag);
  await windows.push(Gift);
  await windows.push(Help);
  // Forgets the draws from opening, so that the counts below are only of coming back.
  draw.mockClear();
  windows.popByName('Help');
  // Gives a redraw that waits for a microtask the time to happen. None is due: Gift still lies
  // over Bag.
  await Promise.resolve();
  expect(draw).not.toHaveBeenCalled();
  windows.popByName('Gift');
  await Promise.resolve();
  expect(draw).toHaveBeenCalledTimes(1);
  await windows.push(Gift);
  // Takes Gift along with Bag. Bag is uncovered for no one, so its count stays at the 1 from
  // before.
  windows.leave(windows.getMediator('Bag')!);
  await Promise.resolve();
  expect([open(), draw.mock.calls.length]).toEqual([['City'], 1]);
});

test('a screen that is pushed again is opened anew, in front; a full one closes what stood over it', async () => {
  await windows.push(City);
  await windows.push(Gift, 1);
  await windows.push(Help);
  const old = windows.getMediator('Gift');
  // Not awaited on purpose: the next line sees the old Gift still in its place between City and
  // Help while the new one loads.
  const pushed = windows.push(Gift, 2);
  expect(drawn()).toEqual(['City', 'Gift', 'Help']);
  await pushed;
  expect([drawn(), windows.getMediator('Gift') === old]).toEqual([['City', 'Help', 'Gift'], false]);
  await windows.push(Bag, 1);
  await windows.push(Shop);
  // Shop stands over the old Bag and closes with it; Help and Gift lie below and stay.
  await windows.push(Bag, 2);
  expect(open()).toEqual(['City', 'Help', 'Gift', 'Bag']);
  await windows.push(City, 3);
  expect(open()).toEqual(['City']);
  // Keeps only openings with a number and what City took over, so Help, Shop and all closings drop
  // out.
  expect(life.filter(entry => /opens \d|also/.test(entry))).toEqual([
    'Gift opens 1',
    'Gift opens 2',
    'Bag opens 1',
    'Bag opens 2',
    'City also gets 3',
  ]);
});

test('of pushes that overlap while a screen loads the last one counts, or all where the screen takes them', async () => {
  // The first Gift is overtaken while it loads: it is gone without having opened, and only the
  // arguments of the second push are seen.
  await Promise.all([windows.push(Gift, 1), windows.push(Gift, 2)]);
  expect([open(), life]).toEqual([['Gift'], ['Gift is gone', 'Gift opens 2']]);
  life = [];
  // City has `onReopen`, so the two later pushes wait for the first and are handed to it in their
  // order.
  await Promise.all([windows.push(City, 1), windows.push(City, 2), windows.push(City, 3)]);
  expect(life).toEqual(['City opens 1', 'City also gets 2', 'City also gets 3']);
});

test('a window that cannot be opened anew leaves the old one; closing it closes both', async () => {
  vi.spyOn(SysLog, 'error').mockReturnValue();
  await windows.push(Gift, 1);
  // Only the next load fails. The third push below loads as usual, and is closed on its way
  // together with the old window.
  vi.spyOn(Gift.prototype, 'load').mockRejectedValueOnce('no network');
  await windows.push(Gift, 2);
  expect([open(), windows.getMediator('Gift')!.getArgs()]).toEqual([['Gift'], 1]);
  const pushed = windows.push(Gift, 3);
  windows.popByName('Gift');
  await pushed;
  expect(open()).toEqual([]);
});

test('a screen hears notifications only while it is open, and ends once', async () => {
  const pushed = windows.push(Gift);
  // Gift registers for notifications in `open`, and as it is not built ahead nothing collects them
  // for it earlier: this one passes it by.
  AppFacade.it.sendNotification('News', 'early');
  await pushed;
  AppFacade.it.sendNotification('News', 'in time');
  const gift = windows.getMediator('Gift')!;
  gift.destroy();
  // The second call finds the screen closed already, and must not add another "closes" or "is
  // gone".
  gift.destroy();
  AppFacade.it.sendNotification('News', 'late');
  expect(life).toEqual(['Gift opens', 'Gift hears in time', 'Gift closes', 'Gift is gone']);
  expect(windows.getMediator('Gift')).toBeUndefined();
});

test('a screen closed while it loads, or by itself while it opens, never shows', async () => {
  const pushed = windows.push(Bag);
  windows.popByName('Bag');
  await pushed;
  // `onInitUI` runs when the state is already "open", so closing from within it does call
  // `onClose`. Bag above was shut while it loaded and has no such entry.
  vi.spyOn(Gift.prototype, 'onInitUI').mockImplementation(function (this: Gift) {
    this.destroy();
  });
  await windows.push(Gift);
  expect(open()).toEqual([]);
  expect(life).toEqual(['Bag is gone', 'Gift closes', 'Gift is gone']);
});

test('a screen closed while it waits for what it can not open without does not begin to load', async () => {
  let answer = () => {};
  vi.spyOn(Bag.prototype, 'prepare').mockReturnValue(
    new Promise<void>(resolve => {
      answer = resolve;
    }),
  );
  const load = vi.spyOn(Bag.prototype, 'load');
  const pushed = windows.push(Bag);
  // Closed first and answered afterwards, so `prepare` succeeds for a screen that nobody wants any
  // more.
  windows.popByName('Bag');
  answer();
  await pushed;
  expect(load).not.toHaveBeenCalled();
});

test('a screen is drawn while its pictures come; what it sets going, tells and opens waits until it is seen', async () => {
  let come = () => {};
  // Holds up the first load of atlases only, which keeps Fair between built and open until `come`
  // is called.
  vi.spyOn(Res, 'loadAtlases').mockReturnValueOnce(
    new Promise(resolve => {
      come = resolve;
    }),
  );
  // Extends `BaseMediator` directly: without an `onClose` of its own, and not being home, it is
  // built ahead, which the noted screens are not.
  class Fair extends BaseMediator<View> {
    static readonly NAME = 'Fair';
    init() {
      this.setViewComponent(new View());
    }
    override listNotificationInterests() {
      return ['News'];
    }
    /**
     * Three effects that have to be held back while the screen is only built: a timer, a
     * notification and another window.
     */
    override onInitUI() {
      this.ui.timer.once(0, () => life.push('speaks'));
      this.sendNotification('Told');
      windows.push(Gift);
    }
    override draw() {
      life.push('draws');
    }
  }
  const hear = () => life.push('is heard');
  AppFacade.it.dsp.on('Told', hear, hear);
  const pushed = windows.push(Fair);
  // Far longer than the timer of 0 ms, so "speaks" would be in the log by now if the timer were
  // running.
  await new Promise(resolve => setTimeout(resolve, 20));
  expect([open(), life]).toEqual([[], ['draws']]);
  // Comes while Fair is drawn but not open. `Missed` keeps it, and `open` hands it on, which makes
  // the second "draws" below.
  AppFacade.it.sendNotification('News');
  come();
  await pushed;
  // Sorted, because the order in which the timer, the listener and Gift get their turn is not what
  // is tested.
  await vi.waitFor(() =>
    expect([open(), life.toSorted()]).toEqual([
      ['Fair', 'Gift'],
      ['Gift opens', 'draws', 'draws', 'is heard', 'speaks'],
    ]),
  );
  AppFacade.it.dsp.off('Told', hear, hear);
  windows.popAll();
  life = [];
  // Nothing is missed this time, so the picture built ahead stands and `draw` runs once. The check
  // comes before the timer and Gift add their entries.
  await windows.push(Fair);
  expect(life).toEqual(['draws']);
});

test('a screen opens with what it has got, and a refusal keeps it closed or closes it', async () => {
  const fault = vi.spyOn(SysLog, 'error').mockReturnValue();
  // One answer for each call of `prepare`: the push that is refused, the push that succeeds, the
  // renewal that brings "new", and the renewal that is refused and closes the screen.
  const answers = [
    Promise.reject(new Refusal()),
    Promise.resolve('open'),
    Promise.resolve('new'),
    Promise.reject(new Refusal()),
  ];
  class Neighbour extends Noted {
    static readonly NAME = 'Neighbour';
    private door = '';
    override async prepare() {
      // On a refusal the assignment is not reached, so `door` keeps its last value.
      this.door = await answers.shift()!;
    }
    override draw() {
      this.note(this.door);
    }
  }
  await windows.push(Neighbour);
  // The empty list of calls says that a refusal is not logged as an error.
  expect([open(), life, fault.mock.calls]).toEqual([[], ['Neighbour is gone'], []]);
  life = [];
  await windows.push(Neighbour);
  for (const left of [1, 0]) {
    windows.renew();
    await vi.waitFor(() => expect(open()).toHaveLength(left));
    // For `left` 1 the wait above is met at once, as the screen was open before; this turn gives
    // the renewal time to draw.
    await Promise.resolve();
  }
  expect(life).toEqual(['opens', 'open', 'new', 'closes', 'is gone'].map(what => `Neighbour ${what}`));
});

test('a screen gives back each picture that it has loaded, whatever it names later, and no other', async () => {
  const held: string[] = [];
  // `held` stands for the pictures in memory: loading adds a name, releasing takes one entry of it
  // away.
  vi.spyOn(Res, 'loadSkin').mockImplementation(async picture => void held.push(picture));
  vi.spyOn(Res, 'releaseSkin').mockImplementation(picture => void held.splice(held.indexOf(picture), 1));
  class Mirror extends Noted {
    static readonly NAME = 'Mirror';
    override _laterPictures = ['shoes'];
    private looks = ['red', 'blue'];
    /**
     * Names "red" for the opening and "blue" for the renewal. Blue is not loaded, so a release
     * that went by `_pictures` would give back the wrong one; `heldPictures` keeps what was really
     * loaded.
     */
    override async prepare() {
      this._pictures = [this.looks.shift()!];
    }
  }
  const pushed = windows.push(Mirror);
  windows.popByName('Mirror');
  await pushed;
  expect(held).toEqual([]);
  await windows.push(Mirror);
  await windows.getMediator('Mirror')!.renew();
  expect(held).toEqual(['red', 'shoes']);
  windows.popByName('Mirror');
  expect(held).toEqual([]);
});

test('what is answered after its screen was left finds the screen whole, and ends with it', async () => {
  class Letter extends Noted {
    static readonly NAME = 'Letter';
    override onInitUI() {
      super.onInitUI();
      // Would fire 5 ms after opening. The screen is left before that, and `halt` has to stop
      // timers of child nodes as well.
      this.ui.addChild(new View()).timer.once(5, () => this.note('goes on'));
    }
    /**
     * The second request goes out only when the first is answered, by which time the screen has
     * long been left. Its nodes must still be there to be written to.
     */
    override async askServer() {
      for (const line of ['first', 'last']) {
        await NetClient.it.send(CmdCode.HeartBeat).catch(() => {});
        this.ui.x++;
        this.note(line);
      }
      this.ui.timer.once(5, () => this.note('goes on'));
    }
  }
  await windows.push(Letter);
  const { ui } = windows.getMediator('Letter')!;
  // The number of the latest request, which is Letter's first.
  const { asked } = NetClient.it;
  windows.popByName('Letter');
  // What is asked from now on has nothing to do with it.
  NetClient.it.send(CmdCode.HeartBeat).catch(() => {});
  await new Promise(done => setTimeout(done, 20));
  // With `asked` at 5, Letter's first request is 5, the unrelated one 6 and Letter's second 7.
  // Number 6 stays unanswered, yet the screen is destroyed after 7.
  for (const [line, index] of Object.entries({ first: asked, last: asked + 2 })) {
    expect(ui.destroyed).toBe(false);
    (NetClient.it as unknown as { settle(index: number): void }).settle(index);
    await vi.waitFor(() => expect(life.at(-1)).toBe(`Letter ${line}`));
  }
  await new Promise(done => setTimeout(done, 20));
  // The five entries are opens, closes, is gone, first and last; a timer that had gone on would
  // make a sixth.
  expect([ui.destroyed, life.length]).toEqual([true, 5]);
  NetClient.it.close();
});

test('dialogs go with the screen from which they were opened, but not where the player has gone on to', async () => {
  for (const type of [City, Bag, Gift, Help]) await windows.push(type);
  windows.closeDialogs(windows.getMediator('Bag')!);
  expect(open()).toEqual(['City', 'Bag']);
  // Shop is a full screen over Gift. Closing the dialogs of Bag takes Gift, but ends at Shop, so
  // Help stays with it.
  for (const type of [Gift, Shop, Help]) await windows.push(type);
  windows.closeDialogs(windows.getMediator('Bag')!);
  expect(open()).toEqual(['City', 'Bag', 'Shop', 'Help']);
});

test('a screen that fails tells the player, and the rest stays usable', async () => {
  await windows.push(City);
  vi.spyOn(SysLog, 'error').mockImplementation(() => {});
  const told = vi.spyOn(windows, 'onFault');
  vi.spyOn(Bag.prototype, 'load').mockRejectedValueOnce(new Error('no network'));
  await windows.push(Bag);
  expect([told.mock.calls.length, drawn()]).toEqual([1, ['City']]);
  vi.spyOn(Help.prototype, 'onInitUI').mockImplementationOnce(() => {
    throw new Error('nothing to show');
  });
  vi.spyOn(Shop.prototype, 'isThere').mockImplementationOnce(() => {
    throw new Error('nobody knows');
  });
  // Shop fails when it is asked whether it is there, Help while it opens. The queue must get past
  // both to Gift.
  windows.updateBackMainCityOpen([{ view: Shop }, { view: Help }, { view: Gift }]);
  await vi.waitFor(() => expect(drawn()).toEqual(['City', 'Gift']));
  // One call is for Bag; the two failures in the queue add only one more.
  expect(told).toHaveBeenCalledTimes(2);
  await windows.push(Bag);
  expect(drawn()).toEqual(['Bag']);
});

test('queued screens open one after another while nothing else is open at home', async () => {
  await windows.push(City);
  await windows.push(Bag);
  windows.updateBackMainCityOpen([{ view: Gift, args: 7 }, { view: Help }]);
  expect(open()).toEqual(['City', 'Bag']);
  windows.popByName('Bag');
  // Only the first of the queue opens. Help waits until Gift is closed and City is alone again.
  await vi.waitFor(() => expect(open()).toEqual(['City', 'Gift']));
  windows.popByName('Gift');
  await vi.waitFor(() => expect(open()).toEqual(['City', 'Help']));
  expect(life).toContain('Gift opens 7');
});

test('news and rewards are not lost on who taps on at once; he sees them when he is back', async () => {
  const slowly = () => new Promise<void>(done => setTimeout(done, 20));
  vi.spyOn(Help.prototype, 'prepare').mockImplementation(slowly);
  await windows.push(City);
  await windows.push(Bag);
  windows.updateBackMainCityOpen([{ view: Help }]);
  await slowly();
  windows.back();
  await wish(() => windows.push(Shop));
  // Two pauses make 40 ms, twice what `prepare` of Help takes, so Help would have shown itself by
  // now if it were not kept for home.
  await slowly();
  await slowly();
  expect(open()).toEqual(['City', 'Shop']);
  windows.back();
  // He goes home, where he is, by another way.
  windows.push(City, 2);
  await vi.waitFor(() => expect(open()).toEqual(['City', 'Help']));
  // The reward is pushed at the moment Help goes, just before the player taps on to Bag. It must
  // be found once he is back from there.
  vi.spyOn(Help.prototype, 'finalClose').mockImplementation(() => windows.push(Gift, 'reward'));
  windows.back();
  await wish(() => windows.push(Bag));
  windows.back();
  expect(open()).toEqual(['City', 'Gift']);
});

test('what belongs to another screen opens there, before what waits for home', async () => {
  await windows.push(City);
  await windows.push(Shop);
  await windows.push(Bag);
  // Gift comes second but names Shop, so it opens as soon as Shop is in front again, while Help
  // waits for City.
  windows.updateBackMainCityOpen([{ view: Help }, { view: Gift, over: 'Shop' }]);
  windows.popByName('Bag');
  await vi.waitFor(() => expect(open()).toEqual(['City', 'Shop', 'Gift']));
  windows.popByName('Gift');
  expect(open()).toEqual(['City', 'Shop']);
  windows.popByName('Shop');
  await vi.waitFor(() => expect(open()).toEqual(['City', 'Help']));
});

test('the back key closes what is in front, but neither home nor what closes itself', async () => {
  await windows.push(City);
  await windows.push(Shop);
  await windows.push(Gift);
  expect([windows.back(), open()]).toEqual([true, ['City', 'Shop']]);
  expect([windows.back(), open()]).toEqual([true, ['City']]);
  // False says that the key did nothing here.
  expect([windows.back(), open()]).toEqual([false, ['City']]);
  vi.spyOn(Help.prototype, 'init').mockImplementation(function (this: Help) {
    this.toDialog(true, false);
    this.setViewComponent(new View());
  });
  await windows.push(Help);
  // `toDialog(true, false)` clears `closesByKey`. The key still counts as used, so the result is
  // true although Help stays.
  expect([windows.back(), open()]).toEqual([true, ['City', 'Help']]);
});

test('whoever goes back is not followed by what he tapped before', async () => {
  await windows.push(City);
  await windows.push(Bag);
  // `wish` marks the push as something the player tapped for. `back` gives it up, and the push
  // ends without opening Shop.
  const coming = wish(() => windows.push(Shop));
  windows.back();
  await coming;
  expect(open()).toEqual(['City']);
});

test('nobody waits for a screen that he has given up', async () => {
  await windows.push(City);
  // This load does not end by itself, so `coming` can settle only because closing the screen
  // resolves `givenUp`.
  vi.spyOn(Bag.prototype, 'load').mockReturnValueOnce(new Promise(() => {}));
  const coming = windows.push(Bag);
  expect(windows.sign.isLoading).toBe(true);
  windows.popByName(Bag.NAME);
  await coming;
  expect([windows.sign.isLoading, open()]).toEqual([false, ['City']]);
});

test('the old screens stay in sight until the one that takes their place is there', async () => {
  await windows.push(Shop);
  await windows.push(Gift);
  const broken = vi.spyOn(City.prototype, 'load').mockRejectedValueOnce('no network');
  vi.spyOn(SysLog, 'error').mockReturnValue();
  expect([await windows.replaceAll(City), open()]).toEqual([false, ['Shop', 'Gift']]);
  broken.mockRestore();
  // Whatever the player has opened meanwhile closes, too.
  const leaving = windows.replaceAll(Shop);
  // Opened while the new Shop is still loading, and so closed together with the old screens when
  // Shop takes over.
  await windows.push(Bag);
  await leaving;
  expect(open()).toEqual(['Shop']);
  // What the new screen asks for follows it.
  vi.spyOn(City.prototype, 'onInitUI').mockImplementation(() => windows.updateBackMainCityOpen([{ view: Help }]));
  // What City queues while it opens is not in sight yet when `replaceAll` is done; Help follows
  // afterwards.
  expect([await windows.replaceAll(City), drawn()]).toEqual([true, ['City']]);
  await vi.waitFor(() => expect(open()).toEqual(['City', 'Help']));
});

test('word of a lost line stays above whatever comes later, until it is taken back', async () => {
  class Word extends Gift {
    static override readonly NAME = 'Word';
    override staysInFront = true;
  }
  await windows.push(City);
  // Word is pushed while the replacement is under way and outlives it, unlike Bag in the test
  // before, which does not stay in front.
  await Promise.all([windows.replaceAll(Shop), windows.push(Word)]);
  expect(open()).toEqual(['Shop', 'Word']);
  await windows.push(City);
  await windows.push(Help);
  expect(drawn()).toEqual(['City', 'Help', 'Word']);
  await windows.push(City, 2);
  expect(drawn()).toEqual(['City', 'Word']);
  // Here Word was open before the replacement began, and goes with the others.
  await windows.replaceAll(City);
  expect(open()).toEqual(['City']);
});

describe('tabs', () => {
  class Page extends BaseSubMediator {
    static readonly NAME: string = 'Page';
    init() {
      this.setViewComponent(new View());
    }
    /** A request that would wait for the screen, which waits for its page, would never be answered. */
    override prepare() {
      return new Promise<void>(beginSeen);
    }
    /**
     * The arguments are those that the container's `getSubArgs` returns, here the `subArgs` of the
     * push.
     */
    override byTabChanged() {
      life.push(`${this.getMediatorName()} ${this.getArgs()}`);
    }
  }
  class Other extends Page {
    static override readonly NAME = 'Other';
  }

  class Tabs extends BaseTabMediator {
    static readonly NAME: string = 'Tabs';
    init() {
      this.setViewComponent(Object.assign(new View(), { tab: new Tab() }));
      this.tab.labels = '甲,乙,丙';
    }
    /**
     * Page stands at 0 and at 2: pages are kept by index, not by class.
     */
    override getSubNameList() {
      return [Page, Other, Page];
    }
    override isTabOpen(index: number) {
      return index !== 2;
    }
    override showLockTip(index: number) {
      life.push(`locked ${index}`);
    }
  }

  test('the first page comes along, others are made when they are selected; each is told every time', async () => {
    await windows.push(Tabs, { tabIndex: 1, subArgs: 'x' });
    const tabs = windows.getMediator<Tabs>('Tabs')!;
    expect(life).toEqual(['Other x']);
    expect(tabs.getSubMediator(0)).toBeUndefined();
    // The page has to be made and loaded first, hence the wait. Going back to tab 1 below finds
    // its page open and tells it at once.
    tabs.tab.selectedIndex = 0;
    await vi.waitFor(() => expect(life).toHaveLength(2));
    tabs.tab.selectedIndex = 1;
    expect(life).toEqual(['Other x', 'Page x', 'Other x']);
    expect([0, 1].map(index => tabs.getSubMediator(index)!.ui.visible)).toEqual([false, true]);
    await windows.push(Tabs, { tabIndex: 0, subArgs: 'y' });
    await vi.waitFor(() => expect(life.at(-1)).toBe('Page y'));
    // A page passes `destroy` on to its container, so the whole screen closes.
    windows.getMediator<Tabs>('Tabs')!.getSubMediator(0)!.destroy();
    expect(open()).toEqual([]);
  });

  test('when tabs come and go, pages that stay go on', async () => {
    // `getSubNameList` reads this variable anew, so `change` has to set it before `renewTabs`
    // compares the pages with it.
    let types = [Page, Other];
    class Hub extends Tabs {
      static override readonly NAME: string = 'Hub';
      override getSubNameList() {
        return types;
      }
      override addTabItems() {
        for (const { name } of types) this.tab.addItem(name);
      }
      change(next: typeof types) {
        types = next;
        this.renewTabs();
      }
    }
    await windows.push(Hub, { tabIndex: 1, subArgs: '' });
    const hub = windows.getMediator<Hub>('Hub')!;
    await vi.waitFor(() => expect(hub.getSubMediator(1)?.isOpen).toBe(true));
    const other = hub.getSubMediator(1);
    await windows.push(Gift);
    // Other moves from index 1 to 0 as the same object. The page that was seen is still there, so
    // Gift stays open, too.
    hub.change([Other]);
    expect([hub.tab.items.length, hub.tab.selectedIndex, hub.getSubMediator(0) === other]).toEqual([1, 0, true]);
    expect(open()).toEqual(['Hub', 'Gift']);
    // While this request is unanswered, `takeApart` only halts the nodes of a closed page: Other
    // is shut at once but destroyed after `close`.
    NetClient.it.send(CmdCode.HeartBeat).catch(() => {});
    hub.change([Page]);
    expect([open(), other!.isShut, other!.ui.destroyed]).toEqual([['Hub'], true, false]);
    NetClient.it.close();
    await vi.waitFor(() => expect(other!.ui.destroyed).toBe(true));
    await vi.waitFor(() => expect(hub.getSubMediator(0)?.isOpen).toBe(true));
  });

  test('a page whose tab goes while its screen opens does not come into sight', async () => {
    let types = [Page];
    class Hub extends Tabs {
      static override readonly NAME: string = 'Hub';
      override getSubNameList() {
        return types;
      }
      /**
       * Runs within `open`, after Page has come along but before `showFirst` shows it. By then
       * Page is shut, and its `show` returns without adding it.
       */
      override askServer() {
        types = [Other];
        this.renewTabs();
      }
    }
    await windows.push(Hub, { subArgs: 'x' });
    const hub = windows.getMediator<Hub>('Hub')!;
    await vi.waitFor(() => expect(life).toEqual(['Other x']));
    // The tab is only a property of the view, not a child, so the one child is the page Other.
    expect(hub.ui.children).toHaveLength(1);
  });

  test('a locked tab says why it does not open', async () => {
    await windows.push(Tabs, { tabIndex: 2 });
    const { tab } = windows.getMediator<Tabs>('Tabs')!;
    // Tab 2 is locked, so `wantedTab` gives nothing and the first open tab is taken.
    expect(tab.selectedIndex).toBe(0);
    // Goes through `canSelect`, which calls `showLockTip` and refuses, so the index stays 0.
    tab.items[2]!.clickHandler!({ target: tab, x: 0, y: 0 });
    expect([tab.selectedIndex, life.at(-1)]).toEqual([0, 'locked 2']);
  });
});

// Checked by the compiler: `Args` of `number` makes the argument of `push` required, while the
// default `any` leaves it optional.
test('a screen is not opened without what it needs', () => {
  class Priced extends BaseMediator<View, number> {
    static readonly NAME = 'Priced';
    init() {}
  }
  expectTypeOf<Pushed<typeof Priced>>().toEqualTypeOf<[args: number]>();
  expectTypeOf<Pushed<typeof Bag>>().toExtend<[args?: unknown]>();
});

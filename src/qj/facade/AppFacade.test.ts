/*
 * Runs the one shared facade through its paths: proxies by class, notifications to commands,
 * mediators and event centre handlers, and events raised by time. What is heard goes into one
 * list, emptied before each test, and mediators are taken away after it. Commands and proxies stay
 * registered from one test to the next, so the tests are not independent of their order.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { AppFacade } from './AppFacade';
import { BaseCommand } from './BaseCommand';
import { BaseProxy, proxy } from './BaseProxy';
import { EventCenter } from './EventCenter';
import { ExpireTimerProxy } from './ExpireTimerProxy';
import { Mediator } from './Mediator';
import type { Notification } from './Notification';

const facade = AppFacade.it;
let heard: string[] = [];

class Hearer extends Mediator {
  static readonly NAME = 'Hearer';
  constructor(
    private readonly label: string,
    private readonly act: () => void = () => {},
  ) {
    super();
  }
  override listNotificationInterests() {
    return ['News', 7];
  }
  override handleNotification(news: Notification) {
    heard.push(`${this.label} ${news.getName()} ${news.getBody()} ${news.getType()}`);
    this.act();
  }
}

beforeEach(() => {
  heard = [];
});
afterEach(() => {
  // Takes away every mediator of that NAME, however many a test has registered.
  facade.removeMediator('Hearer');
  vi.useRealTimers();
});

test('proxies are made in order; a later one finds an earlier one while it registers', () => {
  class First extends BaseProxy {
    static readonly NAME = 'First';
  }
  class Second extends BaseProxy {
    static readonly NAME = 'Second';
    found?: First;
    override onRegister() {
      this.found = proxy(First);
    }
  }
  expect(() => proxy(First)).toThrow('First is not registered');
  const [first, second] = [facade.registerProxy(First), facade.registerProxy(Second)];
  expect(second.found).toBe(first);
  expect(facade.proxies().slice(-2)).toEqual([first, second]);
});

test('a notification reaches its command, then the mediators that list it and are still there', () => {
  class Command extends BaseCommand {
    execute(news: Notification) {
      heard.push(`command ${news.getBody()}`);
    }
  }
  facade.registerCommand('News', Command);
  const second = new Hearer('second');
  // The first hearer removes the second while `News` is still going round. The facade walks a copy
  // of its hearers but asks again before each call, so the second hears nothing.
  facade.registerMediator(new Hearer('first', () => facade.removeMediator(second)));
  facade.registerMediator(second);
  facade.sendNotification('News', 1, 'type');
  facade.sendNotification(7);
  facade.sendNotification('Other');
  expect(heard).toEqual(['command 1', 'first News 1 type', 'first 7 undefined undefined']);
});

test('a notification also reaches the handlers of the event centre, each once until it goes', () => {
  const caller = { seen: [] as unknown[] };
  function handler(this: typeof caller, ...args: unknown[]) {
    this.seen.push(args);
  }
  facade.registerMediator(new Hearer('screen'));
  EventCenter.ED.on('News', caller, handler);
  EventCenter.ED.on('News', caller, handler);
  facade.sendNotification('News', [5, 6]);
  EventCenter.eventAll('News', 7);
  EventCenter.ED.off('News', caller, handler);
  EventCenter.eventAll('News');
  // A body that is a list arrives as one argument: `[5, 6]` is seen as `[[5, 6]]`, not as two
  // arguments.
  expect(caller.seen).toEqual([[[5, 6]], [7]]);
  // The command of the test before still answers `News` and writes into the same list, so only the
  // screen's entries are counted.
  expect(heard.filter(entry => entry.startsWith('screen'))).toHaveLength(3);
});

test('timed events are raised when the server clock reaches them, also after it was set', () => {
  vi.useFakeTimers();
  const timer = facade.registerProxy(ExpireTimerProxy);
  const now = TimerUtils.serverTime;
  const raised = vi.fn();
  EventCenter.ED.on('Over', null, raised);
  timer.add(now + 3_600_000, { name: 'Over', body: 'late' });
  timer.add(now + 400, { name: 'Over', body: 'soon' });
  // Already past, so its wait is 0 and it is the one call counted after 399 ms.
  timer.add(now - 1, { name: 'Over' });
  vi.advanceTimersByTime(399);
  expect(raised).toHaveBeenCalledTimes(1);
  vi.advanceTimersByTime(1);
  expect(raised).toHaveBeenLastCalledWith('soon');
  // The pending timer knows nothing of the new time, but it waits 1000 ms at most and then finds
  // the hour gone.
  TimerUtils.serverTime = now + 3_600_000;
  vi.advanceTimersByTime(1000);
  expect(raised).toHaveBeenLastCalledWith('late');
  timer.add(now, { name: 'Over' });
  // The entry is due at once, yet it is dropped before its timer can run: the count stays at 3.
  timer.clear();
  vi.advanceTimersByTime(5000);
  expect(raised).toHaveBeenCalledTimes(3);
});

/*
 * Tests the way from a notification to a badge check, with one controller that only notes its
 * checks and a test server behind the proxies. What happens is written into the shared list seen,
 * which the tests compare and empty. The tests share one player and one controller, while the
 * mediator is registered anew for each and removed afterwards.
 */
import { CmdCode, net } from '@gen/net';
import { useTestServer } from '@server/testing';
import { afterEach, beforeAll, expect, test, vi } from 'vitest';
import { NotifyName } from '@/data/NotifyName';
import { PlayerAppendInfoProxy } from '@/data/PlayerAppendInfoProxy';
import { AppFacade } from '@/qj/facade/AppFacade';
import type { ProxyClass } from '@/qj/facade/BaseProxy';
import { ExpireTimerProxy } from '@/qj/facade/ExpireTimerProxy';
import { QJNotifyName } from '@/qj/facade/QJNotifyName';
import { RPBaseCtrl } from '@/qj/redpoint/RPBaseCtrl';
import { RPBaseFn } from '@/qj/redpoint/RPBaseFn';
import { RPMgr } from '@/qj/redpoint/RPMgr';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { RPMediator } from './RPMediator';
import { RPProxy } from './RPProxy';
import { rechecks } from './rechecks';

const { gm, newPlayer } = useTestServer();
const FN = 7;
let seen: string[] = [];
const note = (what: string) => () => void seen.push(what);

class NotingFn extends RPBaseFn {
  protected onCheck(flag?: boolean) {
    // A check without a flag is noted as "check", one by a screen as "check true" or "check
    // false".
    seen.push(`check ${flag ?? ''}`.trim());
    return true;
  }
}

class NotingCtrl extends RPBaseCtrl {
  protected readonly causes = ['News'];
  protected readonly fn = new NotingFn(this, FN);
}

beforeAll(async () => {
  const models: ProxyClass[] = [ExpireTimerProxy, RPProxy, PlayerAppendInfoProxy];
  for (const model of models) AppFacade.it.registerProxy(model);
  // The real controllers are tested with their features.
  RPBaseCtrl.all.splice(0);
  // Making it is enough to have it in RPBaseCtrl.all, where the mediator finds it; the list was
  // emptied first so that it is the only one.
  new NotingCtrl();
  await newPlayer();
});
afterEach(() => {
  AppFacade.it.removeMediator(RPMediator.NAME);
  // The mediator reads this same object, so its fields are replaced and handlers of one test do
  // not run in the next.
  Object.assign(rechecks, { anyFlag: [], flags: {}, shops: [], server: {} });
  seen = [];
});

/**
 * Each try empties the list, whether it matches or not. Two checks noted together therefore do not
 * pass as one, which is how the tests see that causes were gathered.
 */
const checked = () => vi.waitFor(() => expect(seen.splice(0)).toEqual(['check']));

function start() {
  AppFacade.it.registerMediator(new RPMediator());
  return checked();
}

test('badges are checked once a frame: at the start, after a cause, when their function opens', async () => {
  await start();
  // Nine causes in a row must end in a single check.
  for (let i = 0; i < 9; i++) AppFacade.it.sendNotification('News');
  await checked();
  // Nothing is kept for function 1, so only the second id leads to a check.
  AppFacade.it.sendNotification(CmdCode.FuncOpenBc, [1, FN]);
  await checked();
  AppFacade.it.removeMediator(RPMediator.NAME);
  AppFacade.it.sendNotification('News');
  // Long enough for a check that was still put off to show up.
  await new Promise(resolve => setTimeout(resolve, 40));
  expect(seen).toEqual([]);
});

test('a badge that is due later lights by itself, unless it was settled before', async () => {
  await start();
  const ctrl = RPBaseCtrl.all[0]!;
  const paths = ['fn7/never', 'fn7/soon', 'fn7/now'];
  // The first argument is the time when the badge is due: Infinity never comes, 60 later is still
  // dark, and the present time lights at once.
  for (const [i, due] of [Infinity, TimerUtils.serverTime + 60, TimerUtils.serverTime].entries())
    ctrl.toggle(due, paths[i]!);
  expect(paths.map(path => RPMgr.isShow(path))).toEqual([false, false, true]);
  // Only the badge due soon brings a check; one for Infinity would add a second note.
  await checked();
  ctrl.toggle(TimerUtils.serverTime, paths[1]!);
  expect(RPMgr.isShow(paths[1]!)).toBe(true);
});

test('badges are checked at once when a screen of their function opens or closes', async () => {
  await start();
  for (const isOpen of [true, false]) AppFacade.it.sendNotification(QJNotifyName.SEND_BE_OPEN_CMD, { isOpen, ext: FN });
  // Belongs to another function and must leave no note.
  AppFacade.it.sendNotification(QJNotifyName.SEND_BE_OPEN_CMD, { isOpen: true, ext: 1 });
  expect(seen).toEqual(['check true', 'check false']);
});

test('a saved flag leads to the badges that read it, with what follows its name', async () => {
  await start();
  rechecks.anyFlag = [note('first'), note('second')];
  rechecks.flags = { words: suffix => seen.push(`words ${suffix}`) };
  // For "words#7" the two general checks run first and then the one for words, with "7"; "other"
  // has no check of its own.
  for (const key of ['words#7', 'other']) await PlayerAppendInfoProxy.re.sendPlayerAppendInfoSave(key, '1');
  expect(seen).toEqual(['first', 'second', 'words 7', 'first', 'second']);
});

test("the server's badges reach their feature, now and at the next start; then every screen is told once", async () => {
  const { PuckyRed, GuildBargainRed } = net.CmdRedPointType;
  const switchOn = (kind: string) => gm('redPoint', kind, 1);
  await start();
  rechecks.server = { [PuckyRed]: ({ show }) => seen.push(`pucky ${show}`) };
  // Set after the start, so the refresh that the start itself sent is not counted.
  const told = vi.spyOn(AppFacade.it, 'sendNotification');
  const refreshes = () => told.mock.calls.filter(([name]) => name === NotifyName.REDPOINT_REFRESH).length;
  await switchOn('PuckyRed');
  // One push brings one refresh, and a kind without a handler, as below, brings one as well.
  expect([seen, refreshes()]).toEqual([['pucky true'], 1]);
  await switchOn('GuildBargainRed');
  expect([seen, refreshes()]).toEqual([['pucky true'], 2]);
  await RPProxy.re.sendRedPointListByType(GuildBargainRed);
  AppFacade.it.removeMediator(RPMediator.NAME);
  AppFacade.it.registerMediator(new RPMediator());
  // The answer to the question is the third refresh and the new start the fourth. The start also
  // hands the held badge to its handler again, hence the second note.
  expect([seen, refreshes()]).toEqual([['pucky true', 'pucky true'], 4]);
});

/*
 * Drives the arena against a test server: one test follows the three badges through tickets,
 * income and battle reports, the other asks which button the guide points at. The server is
 * settled and the proxies are registered once before both, while each test makes its own player
 * and has the proxies ask again. Time is moved by writing to the server's clock, not by waiting.
 */
import { CmdCode } from '@gen/net';
import { settle } from '@server/residents';
import { useTestServer } from '@server/testing';
import { beforeAll, expect, test, vi } from 'vitest';
import { CGuideUid, CommonName, eCURRENCY_INITIAL_TYPE } from '@/data/constants';
import { PlayerAppendInfoProxy } from '@/data/PlayerAppendInfoProxy';
import { FuncOpenProxy } from '@/game/view/common/FuncOpenProxy';
import { DressProxy } from '@/game/view/dress/DressProxy';
import { GuideNewProxy } from '@/game/view/guide/GuideNewProxy';
import { ItemProxy } from '@/game/view/item/ItemProxy';
import { TalentProxy } from '@/game/view/talent/TalentProxy';
import { VipProxy } from '@/game/view/vip/VipProxy';
import { Res, type UIComponent } from '@/qj/engine';
import { AppFacade } from '@/qj/facade/AppFacade';
import type { ProxyClass } from '@/qj/facade/BaseProxy';
import { ExpireTimerProxy } from '@/qj/facade/ExpireTimerProxy';
import { RPMgr } from '@/qj/redpoint/RPMgr';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { ViewMgr } from '@/qj/window/ViewMgr';
import { ArenaMainDialog } from './ArenaMainDialog';
import { ArenaProxy } from './ArenaProxy';
import { arenaCtrl, RPArenaPath } from './arenaCtrl';

const HOUR = 3600_000;
const MODELS: ProxyClass[] = [
  ...[ExpireTimerProxy, ItemProxy, FuncOpenProxy, PlayerAppendInfoProxy, VipProxy],
  ...[DressProxy, TalentProxy, GuideNewProxy, ArenaProxy],
];
const city = useTestServer();

/**
 * Starts a check, gives it 50 ms to take effect, then reads the badges in a fixed order: tickets,
 * reward, report. The expectations below pick them by index, so the order must stay.
 */
const badges = async () => {
  arenaCtrl.throttle();
  await new Promise(resolve => setTimeout(resolve, 50));
  return [RPArenaPath.tickets(), RPArenaPath.reward(), RPArenaPath.report()].map(path => RPMgr.isShow(path));
};

beforeAll(() => {
  settle(city.server.world, 10);
  for (const type of MODELS) AppFacade.it.registerProxy(type);
});

test('badges tell of tickets, of income that waits, and of battles that were not read of', async () => {
  await city.newPlayer({ [eCURRENCY_INITIAL_TYPE.HOUSE_CONTRACT]: 5 });
  await city.gm('level', 30);
  for (const proxy of AppFacade.it.proxies()) await proxy.askAgain(() => true);
  expect(await badges()).toEqual([true, false, false]);

  const { re } = ArenaProxy;
  await re.send2101();
  const start = city.clock.now;
  // The getter looks at the clock on each read, so the assignments that follow move the client's
  // time along with the server's.
  vi.spyOn(TimerUtils, 'serverTime', 'get').mockImplementation(() => city.clock.now);
  // One millisecond short of eight hours the reward badge must be dark; on the full eight hours it
  // must be lit.
  city.clock.now = start + 8 * HOUR - 1;
  expect((await badges())[1]).toBe(false);
  city.clock.now = start + 8 * HOUR;
  expect((await badges())[1]).toBe(true);
  const shown = re.income;
  expect((await re.sendTakeReward()).reward[0]!.count).toBe(shown);
  expect((await badges())[1]).toBe(false);

  // A battle of time 7 is newer than the mark of a new player. Once '7' is saved, 7 > 7 fails and
  // the badge goes out.
  re.history = [{ battleTime: 7 }] as typeof re.history;
  expect((await badges())[2]).toBe(true);
  await PlayerAppendInfoProxy.re.sendPlayerAppendInfoSave(CommonName.ArenaReport, '7');
  expect((await badges())[2]).toBe(false);
});

test('the lesson leads to somebody who can be beaten, however far down he stands, or to nobody', async () => {
  vi.spyOn(Res, 'loadAtlases').mockResolvedValue();
  vi.spyOn(Res, 'loadSkin').mockResolvedValue(undefined);
  vi.spyOn(GuideNewProxy.re, 'isToTeach').mockReturnValue(true);
  await city.newPlayer();
  await city.gm('level', 30);
  for (const proxy of AppFacade.it.proxies()) await proxy.askAgain(() => true);
  await ViewMgr.it.push(ArenaMainDialog);
  const dialog = ViewMgr.it.getMediator<ArenaMainDialog>('ArenaMainDialog')!;
  const { re } = ArenaProxy;
  await vi.waitFor(() => expect(re.opponents).toHaveLength(6));
  // Gives the opponents the listed powers by index, sends the match notification so that the
  // dialog takes note, and returns what it offers the guide as target.
  const targetAmong = (powers: number[]) => {
    re.opponents = re.opponents.map((one, i) => Object.assign(one, { power: powers[i] }));
    re.sendNotification(CmdCode.ArenaMatch);
    return dialog.getGuideUI(CGuideUid.uid103);
  };
  const strong = 1e12;
  const { list } = dialog.ui;
  // Bottom edges are compared in global coordinates, since a node's own y counts from its parent.
  // The button of the sixth opponent must end above the bottom of the list, not beyond it.
  const bottomOf = (node: UIComponent) => node.toGlobal({ x: 0, y: node.height }).y;
  const target = targetAmong([strong, strong, strong, strong, strong, 1])!;
  expect(target).toBe(list.getCell(5)!.btnChallenge);
  expect(bottomOf(target)).toBeLessThan(bottomOf(list));
  expect(targetAmong(Array(6).fill(strong))).toBeUndefined();
});

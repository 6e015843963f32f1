/*
 * Plays frames, designations, level announcements, promotions, the card's line and guild titles
 * through the client's own proxies against a test server. Every test gets its player from
 * `newPlayer`, some by way of `comeHome`, so proxies and player data start anew. `gm` changes the
 * server's side, `listen` lets the messages arrive, and the tests then compare client state,
 * server state and the tips shown.
 */
import { CmdCode, net } from '@gen/net';
import { joinTalent } from '@server/features/talent';
import { tips, useTestServer } from '@server/testing';
import { beforeAll, expect, onTestFinished, test, vi } from 'vitest';
import { GlobalData, Player } from '@/data/GlobalData';
import { PlayerProxy } from '@/data/PlayerProxy';
import { PlayerIdentityRefMgr } from '@/data/ref/PlayerIdentityRefMgr';
import { TalentRefMgr } from '@/data/ref/TalentRefMgr';
import { FuncOpenProxy } from '@/game/view/common/FuncOpenProxy';
import { DressProxy } from '@/game/view/dress/DressProxy';
import { ItemProxy } from '@/game/view/item/ItemProxy';
import { fragmentOf } from '@/game/view/talent/talentGrowth';
import { TaskProxy } from '@/game/view/task/TaskProxy';
import { OffLineUtils } from '@/login/OffLineUtils';
import { Res, View } from '@/qj/engine';
import { AppFacade } from '@/qj/facade/AppFacade';
import type { ProxyClass } from '@/qj/facade/BaseProxy';
import { NetClient } from '@/qj/net/NetClient';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { wish, wished } from '@/qj/util/wish';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { ViewMgr } from '@/qj/window/ViewMgr';
import type { IdentityPromoteDialog } from './IdentityPromoteDialog';
import { IdentityProxy } from './IdentityProxy';
import { IdentitySeeDialog } from './IdentitySeeDialog';
import { identityCtrlFn } from './identityCtrlFn';
import './routes';
import { stateOf, TitleState } from './titles';

const { avatarFrame, designation } = net.CmdPlayerPersonalityType;
const { identityTask } = net.CmdTaskType;
const RICH = 1900005;
const CHARM = 1900021;
const GOLDEN = 1700009;
const PRESIDENT = 1900037;
const EARLY_BIRD = 1900036;

/**
 * A bare window that stands beneath the others, so that dialogs have something to return to.
 */
class Home extends BaseMediator {
  static readonly NAME = 'Home';
  init() {
    this.setViewComponent(new View());
  }
}

const city = useTestServer();
const { gm } = city;

// The proxies must be registered before `newPlayer` can renew them.
beforeAll(() => {
  const models: ProxyClass[] = [ItemProxy, PlayerProxy, FuncOpenProxy, TaskProxy, DressProxy, IdentityProxy];
  for (const model of models) AppFacade.it.registerProxy(model);
});

/**
 * A round trip to the server, so that replies and broadcasts to what was sent before can arrive
 * first. Needed after requests that are not awaited.
 */
const listen = () => NetClient.it.send(CmdCode.HeartBeat);

/**
 * Proxies are renewed before the player is made, or what they hold of the last one would leak into
 * this test. Identity 1 is set by hand, and the tasks are loaded for it.
 */
async function newPlayer() {
  AppFacade.it.renewProxies();
  GlobalData.player = new Player();
  const me = await city.newPlayer();
  GlobalData.player.playerId = me.id;
  GlobalData.player.identityRefId = 1;
  await TaskProxy.re.sendTaskInfoList();
  return me;
}

test('a frame is earned, new until it was looked at, and worn only by who holds it', async () => {
  const me = await newPlayer();
  const { re } = PlayerProxy;
  // Not awaited, because it is refused: the frame is not held yet, and the tip is what tells.
  re.requestChangePlayerPersonality(avatarFrame, GOLDEN);
  await listen();
  expect([tips, re.isNewPersonalityByType(avatarFrame)]).toEqual([['道具不足'], false]);
  await gm('level', 60);
  expect([me.count(GOLDEN), re.isNewPersonalityByType(avatarFrame)]).toEqual([1, true]);
  await re.requestClickNewPlayerPersonality(avatarFrame);
  await re.requestChangePlayerPersonality(avatarFrame, GOLDEN);
  expect([re.isNewPersonalityByType(avatarFrame), re.getMyPersonalityId(avatarFrame)]).toEqual([false, GOLDEN]);
});

test('a designation is activated, then worn; one for some days ends and comes off by itself', async () => {
  await newPlayer();
  const { re } = PlayerProxy;
  expect(stateOf(CHARM)).toBe(TitleState.missing);
  await gm('item', CHARM, 1);
  expect([stateOf(CHARM), re.isNewTitle()]).toEqual([TitleState.held, true]);
  // Held is not enough to wear it. The request must fail with one tip until the designation is
  // activated.
  re.requestChangePlayerPersonality(designation, CHARM);
  await listen();
  expect(tips).toHaveLength(1);
  await re.requestActiveDesignation(CHARM);
  expect(stateOf(CHARM)).toBe(TitleState.active);
  await re.requestChangePlayerPersonality(designation, CHARM);
  expect(stateOf(CHARM)).toBe(TitleState.worn);
  // Eight days outlast the week of this designation. It must then be gone from the list and from
  // the player, whose title falls back to 0.
  await gm('days', 8);
  await re.sendPlayerGetAttrs();
  await listen();
  expect([stateOf(CHARM), GlobalData.player.titleId, stateOf(RICH)]).toEqual([
    TitleState.missing,
    0,
    TitleState.missing,
  ]);
});

test('whoever wins a designation again while he bears it keeps it for another week', async () => {
  await newPlayer();
  const { re } = PlayerProxy;
  await gm('item', CHARM, 1);
  await re.requestActiveDesignation(CHARM);
  await gm('days', 6);
  await gm('item', CHARM, 1);
  // Day 12 by now: the first week alone would have ended on day 7, so still being active proves
  // that the second win counted. Two more days bring day 14, when it is over.
  await gm('days', 6);
  await re.sendPlayerGetAttrs();
  await listen();
  expect(stateOf(CHARM)).toBe(TitleState.active);
  await gm('days', 2);
  await re.sendPlayerGetAttrs();
  await listen();
  expect(stateOf(CHARM)).toBe(TitleState.missing);
});

test('a new level tells who has come, and what those brought who were here already', async () => {
  const me = await newPlayer();
  // Those with a join level above 1 are not yet with a new player, so both can still come by a
  // rise.
  const [old, fresh] = TalentRefMgr.it.getAllRefs().filter(({ joinLevel }) => joinLevel > 1);
  // The first one joins ahead of time on the server, so his level later brings fragments and not
  // himself.
  city.server.world.change(me.saved, () => joinTalent(me.saved, old!.refId));
  // The higher of the two join levels, so that one rise passes both.
  await gm('level', Math.max(old!.joinLevel, fresh!.joinLevel));
  await listen();
  const joined = IdentityProxy.re.rise!.joined.map(({ itemRefId }) => itemRefId);
  expect(joined).toEqual(expect.arrayContaining([fragmentOf(old!.refId), fresh!.refId]));
  expect(joined).not.toContain(old!.refId);
});

const { it: windows } = ViewMgr;
const open = () => windows.views.map(view => view.getMediatorName());

/** What loads its pictures. */
async function comeHome() {
  windows.home = Home.NAME;
  // Registered at once, so the windows are cleared even if the test fails halfway.
  onTestFinished(() => {
    windows.popAll();
    windows.home = '';
  });
  // No skins or atlases are really loaded. The atlas spy is returned, so that a test can hold a
  // load back.
  vi.spyOn(Res, 'loadSkin').mockResolvedValue(undefined);
  const load = vi.spyOn(Res, 'loadAtlases').mockResolvedValue();
  await newPlayer();
  await windows.push(Home);
  return load;
}

function readLevels() {
  const { lbOldLevel, lbNewLevel } = windows.getMediator<IdentityPromoteDialog>('IdentityPromoteDialog')!.ui;
  return [lbOldLevel.text, lbNewLevel.text];
}

test('whoever taps on while a new level is announced reads of it when he is back, and of the next one', async () => {
  const load = await comeHome();
  let arrive = () => {};
  // Forgets the loads of the home window, then makes just the next one hang until `arrive` is
  // called.
  load.mockClear().mockReturnValueOnce(
    new Promise(done => {
      arrive = done;
    }),
  );
  await gm('level', 5);
  // Waits until the announcement has begun to load; only then does the other window come in
  // between.
  await vi.waitFor(() => expect(load).toHaveBeenCalled());
  await windows.push(IdentitySeeDialog);
  arrive();
  await gm('level', 6);
  // Neither the finished load nor the second rise may put the announcement over the window that
  // the player opened.
  expect(open()).toEqual(['Home', 'IdentitySeeDialog']);
  windows.back();
  await vi.waitFor(() => expect(open()).toEqual(['Home', 'IdentityPromoteDialog']));
  // The rises 1 to 5 and 5 to 6 are read as one.
  expect(readLevels()).toEqual(['1级', '6级']);
  windows.back();
  // Gives a window that might open once more the time to do so, or the check below would prove
  // nothing.
  await vi.dynamicImportSettled();
  expect(open()).toEqual(['Home']);
});

test('whoever leaves the game before he is back in the city reads of his new level when he comes again, once', async () => {
  await comeHome();
  // Another window on top keeps the announcement waiting, so the rise is still stored when the
  // game is left.
  await windows.push(IdentitySeeDialog);
  await gm('level', 5);
  GlobalData.player.level = 5;
  // Stands for a restart: windows and proxies are made anew, while the stored rise remains.
  const comeAgain = async () => {
    windows.popAll();
    AppFacade.it.renewProxies();
    await FuncOpenProxy.re.askAgain(() => true);
    await windows.push(Home);
    await OffLineUtils.start(wish(wished));
  };
  await comeAgain();
  expect(readLevels()).toEqual(['1级', '5级']);
  windows.back();
  // Closing the dialog wiped the record, so the second return finds nothing to announce.
  await comeAgain();
  expect(open()).toEqual(['Home']);
});

test('a promotion wants all its tasks done and their rewards taken', async () => {
  const me = await newPlayer();
  identityCtrlFn.start();
  const badge = async () => {
    // The badge follows its events with a delay, so it is read after 40 ms.
    await new Promise(resolve => setTimeout(resolve, 40));
    return identityCtrlFn.getChangeIdentityShow();
  };
  await gm('level', 3);
  expect(await badge()).toBe(true);
  const tasks = () => TaskProxy.re.getTaskInfoList(identityTask);
  await TaskProxy.re.taskReward(identityTask, tasks()[0]!.taskRefId);
  await listen();
  // Today's salary waits.
  expect(await badge()).toBe(true);
  await IdentityProxy.re.sendIdentityDailyReward();
  expect(await badge()).toBe(false);
  // Refused, as the other tasks are still open; the tip below shows it.
  IdentityProxy.re.sendIdentityUp();
  await listen();
  expect(tips).toEqual(['未达到领取条件']);
  // Marks all tasks as rewarded straight in the server's save, instead of playing through them.
  Object.assign(me.saved, { identityTasks: tasks().map(({ taskRefId }) => taskRefId) });
  const { reward } = await IdentityProxy.re.sendIdentityUp();
  expect([reward.length > 0, GlobalData.player.identityRefId, me.saved.identityRefId]).toEqual([true, 2, 2]);
  // Dropping the last digit shows which set a task belongs to: 31 gives 3. The old set must be
  // gone entirely.
  expect(tasks().every(({ taskRefId }) => Math.floor(taskRefId / 10) === 3)).toBe(true);

  // A second salary on the same day is refused and adds its own tip to the first.
  IdentityProxy.re.sendIdentityDailyReward();
  await listen();
  expect(tips).toEqual(['未达到领取条件', '已领取奖励']);

  // Identity 10 is the last, so there is nothing left to be promoted to.
  GlobalData.player.identityRefId = 10;
  expect(PlayerIdentityRefMgr.it.getPlayerIdentityRefById(11)).toBeUndefined();
  // Setting the field sends no message, so the check has to be asked for by hand.
  identityCtrlFn.throttle();
  expect(await badge()).toBe(false);
  identityCtrlFn.stop();
});

test('the line on the card is trimmed, short, and clean', async () => {
  await newPlayer();
  const { re } = IdentityProxy;
  // The outer spaces go and the line break becomes a space, while `<b>` stays as plain text.
  await re.sendModifyDeclaration('  汤要\n趁热 <b>');
  expect(GlobalData.player.declaration).toBe('汤要 趁热 <b>');
  // One letter more than `DECLARATION_LENGTH` allows.
  re.sendModifyDeclaration('长'.repeat(31));
  await listen();
  expect(tips).toEqual(['最长不能超出30个字符']);
});

test('who leads a guild wears its title until he leaves, or hands it on', async () => {
  // The friend has a connection of his own, so both players can act side by side.
  const friend = await city.newPlayer({}, new NetClient());
  const me = await newPlayer();
  await friend.gm('level', 20);
  await gm('level', 20);
  await gm('item', 100002, 5000);
  city.server.world.change(undefined, () => {
    me.saved.other(me.id)!.vipLevel = 1;
  });
  await NetClient.it.send(CmdCode.GuildCreate, { badgeRefId: 1, name: '早茶会', declaration: '来坐', autoApply: true });
  await listen();
  expect([GlobalData.player.titleId, stateOf(PRESIDENT)]).toEqual([PRESIDENT, TitleState.worn]);
  const { PRESIDENT: type } = net.CmdMemberType;
  await friend.client.send(CmdCode.GuildApply, { guildId: me.saved.guildId });
  await NetClient.it.send(CmdCode.GuildNominate, { targetId: friend.id, type });
  // Handing on the office takes the title off at once, without leaving the guild.
  expect([GlobalData.player.titleId, stateOf(PRESIDENT)]).toEqual([0, TitleState.missing]);
  await friend.client.send(CmdCode.GuildNominate, { targetId: me.id, type });
  // The friend's client sent this nomination, so the player learns of it by broadcast only.
  await listen();
  expect(GlobalData.player.titleId).toBe(PRESIDENT);
  await NetClient.it.send(CmdCode.GuildExit);
  await listen();
  expect([GlobalData.player.titleId, stateOf(PRESIDENT)]).toEqual([0, TitleState.missing]);
});

test('who is up early for a week earns a designation', async () => {
  const me = await newPlayer();
  // Seven in the morning: 7 × 3,600,000 ms after midnight.
  city.clock.now = TimerUtils.zeroPoint(city.clock.now) + 7 * 3600_000;
  for (let day = 1; day <= 7; day++) {
    // Checked before each morning's request, so after six mornings it must still be missing; the
    // seventh brings it.
    expect(me.count(EARLY_BIRD)).toBe(0);
    city.clock.now += TimerUtils.oneDayMilliseconds;
    await PlayerProxy.re.sendPlayerGetAttrs();
  }
  expect(me.count(EARLY_BIRD)).toBe(1);
});

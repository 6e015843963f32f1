/*
 * Runs the player proxies against a test server and checks both what the client holds and what the
 * server saved. `login` sets up a fresh player for most cases; the proxies are registered once and
 * renewed at each login. The cases cover saved flags, day marks, renaming, worn items,
 * designations, changes pushed by the server, and switches kept on the device.
 */
import { CmdCode, net } from '@gen/net';
import { tips, useTestServer } from '@server/testing';
import { beforeAll, expect, test } from 'vitest';
import { AppFacade } from '@/qj/facade/AppFacade';
import { BaseCommand } from '@/qj/facade/BaseCommand';
import type { Notification } from '@/qj/facade/Notification';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { CommonName, PlayerAttrType } from './constants';
import { GlobalData, Player } from './GlobalData';
import { PlayerAppendInfoProxy } from './PlayerAppendInfoProxy';
import { PlayerProxy } from './PlayerProxy';
import { UserLocalStore } from './UserLocalStore';

const { gm, newPlayer, clock } = useTestServer();
const { avatar, designation } = net.CmdPlayerPersonalityType;

beforeAll(() => {
  AppFacade.it.registerProxy(PlayerProxy);
  AppFacade.it.registerProxy(PlayerAppendInfoProxy);
});

/**
 * Sets the player record before the proxies are renewed, then has each ask the server in turn, so
 * a test starts with loaded data. `items` maps item ids to the counts that the new player holds.
 */
async function login(items = {}) {
  const me = await newPlayer(items);
  GlobalData.player = new Player({ playerId: me.id, nickname: me.saved.nickname });
  AppFacade.it.renewProxies();
  for (const proxy of [PlayerProxy.re, PlayerAppendInfoProxy.re]) await proxy.askAgain(() => true);
  return me;
}

test('a saved flag is there before its badge is checked again, and after the next login', async () => {
  await login();
  const flags = PlayerAppendInfoProxy.re;
  const heard: unknown[] = [];
  class Hear extends BaseCommand {
    execute(notification: Notification) {
      // Reads the flag inside the command, so the entry shows what a listener sees at the moment
      // of the notification, not after the save has returned.
      heard.push([notification.getBody(), flags.getJson('SilkRoadEvent', [])]);
    }
  }
  AppFacade.it.registerCommand(CmdCode.PlayerAppendInfoSave, Hear);
  expect(flags.getJson('BargainOneKey', false)).toBe(false);
  await flags.sendPlayerAppendInfoSave('SilkRoadEvent', '[3,4]');
  expect(heard).toEqual([['SilkRoadEvent', [3, 4]]]);

  // Stands in for a second login: the value must now come from the server.
  AppFacade.it.renewProxies();
  await PlayerAppendInfoProxy.re.askAgain(() => true);
  expect(PlayerAppendInfoProxy.re.getJson('SilkRoadEvent', [])).toEqual([3, 4]);
});

test('a mark of the day holds until midnight in Beijing, for its own suffix only', async () => {
  const flags = PlayerAppendInfoProxy.re;
  await login();
  TimerUtils.serverTime = clock.now;
  // The part after `#` separates marks of one name, so marking 1201 leaves 1202 unmarked.
  const key = `${CommonName.CollectWord}#1201`;
  expect(flags.getIsDayFirst(key)).toBe(true);
  await flags.sendDayFirst(key);
  expect([flags.getIsDayFirst(key), flags.getIsDayFirst(`${CommonName.CollectWord}#1202`)]).toEqual([false, true]);
  // Moves the clock to the first instant of the next day, the day's zero point plus 24 hours,
  // where the mark has just lapsed.
  TimerUtils.serverTime = TimerUtils.getNowZeroPoint() + TimerUtils.oneDayMilliseconds;
  expect(flags.getIsDayFirst(key)).toBe(true);
});

test('renames are counted, and the record bears the new name', async () => {
  const me = await login();
  const player = PlayerProxy.re;
  // Before the first rename the count is NaN, not 0, so a caller must handle that before
  // calculating with it.
  expect(player.getAttr(PlayerAttrType.CHANGE_NAME_COUNT)).toBeNaN();
  await player.playerRename(GlobalData.player.nickname, '天天开张');
  // The attributes are fetched again before the count is read.
  await player.sendPlayerGetAttrs();
  expect(player.getAttr(PlayerAttrType.CHANGE_NAME_COUNT)).toBe(1);
  expect([GlobalData.player.nickname, me.saved.nickname]).toEqual(['天天开张', '天天开张']);
});

test('one wears what one holds, one thing of a kind', async () => {
  await login({ 3: 1, 4: 1 });
  const player = PlayerProxy.re;
  await player.requestChangePlayerPersonality(avatar, 3);
  await player.requestChangePlayerPersonality(avatar, 4);
  expect([player.isWearPersonality(avatar, 3), player.getMyPersonalityId(avatar)]).toEqual([false, 4]);
  // Not awaited; the test polls for the message instead. The refused change must leave avatar 4 in
  // place.
  void player.requestChangePlayerPersonality(avatar, 5);
  await expect.poll(() => tips).toEqual(['道具不足']);
  expect(player.getMyPersonalityId(avatar)).toBe(4);
});

test('a designation is activated, worn and taken off; looking at new ones clears their mark', async () => {
  const me = await login({ 1900021: 1 });
  const player = PlayerProxy.re;
  await player.askAgain(() => true);
  // Holding the item is enough for an entry to exist, but it stays inactive until it is activated.
  expect([player.isNewTitle(), player.getDesignationInfo(1900021)?.active]).toEqual([true, false]);

  await player.requestActiveDesignation(1900021);
  await player.requestChangePlayerPersonality(designation, 1900021);
  await player.requestClickNewPlayerPersonality(designation);
  // The term is counted from the server's clock and ends seven days later.
  expect(player.getDesignationInfo(1900021)).toMatchObject({
    active: true,
    overTime: me.saved.now + 7 * TimerUtils.oneDayMilliseconds,
  });
  expect([GlobalData.player.titleId, player.isNewTitle()]).toEqual([1900021, false]);
  // Id 0 takes the designation off.
  await player.requestChangePlayerPersonality(designation, 0);
  expect(GlobalData.player.titleId).toBe(0);
});

test('what the server changes in the record arrives in it', async () => {
  await login();
  await gm('level', 20);
  // The client does not ask for the level here, so the test polls until the server's change
  // arrives.
  await expect.poll(() => GlobalData.player.level).toBe(20);
});

test('two players of one device do not share their switches', () => {
  GlobalData.player = new Player({ playerId: 1 });
  UserLocalStore.setPetSelect(true);
  UserLocalStore.set(UserLocalStore.AgreeStatementFlag, true);
  expect(UserLocalStore.getPetSelect()).toBe(true);
  GlobalData.player = new Player({ playerId: 2 });
  expect(UserLocalStore.getPetSelect()).toBe(false);
  // Unlike the pet switch, this flag belongs to the device and survives a change of player.
  expect(UserLocalStore.isOn(UserLocalStore.AgreeStatementFlag)).toBe(true);
});

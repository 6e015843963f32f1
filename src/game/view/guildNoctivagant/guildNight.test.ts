import { CmdCode } from '@gen/net';
import { enter } from '@server/guild/membership';
import { makeGuild } from '@server/guilds';
import { settle } from '@server/residents';
import { tips, useTestServer } from '@server/testing';
import { beforeAll, expect, test } from 'vitest';
import { eCURRENCY_INITIAL_TYPE as Item } from '@/data/constants';
import { GlobalData } from '@/data/GlobalData';
import { ClothingSuitRefMgr } from '@/data/ref/ClothingSuitRefMgr';
import { startLook } from '@/game/view/dress/dressRules';
import { AppFacade } from '@/qj/facade/AppFacade';
import { ExpireTimerProxy } from '@/qj/facade/ExpireTimerProxy';
import { NetClient } from '@/qj/net/NetClient';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { GuildNoctivagantProxy } from './GuildNoctivagantProxy';

const city = useTestServer({ level: 8 });
const SPLENDID = 508085;

beforeAll(() => {
  AppFacade.it.registerProxy(ExpireTimerProxy);
  AppFacade.it.registerProxy(GuildNoctivagantProxy);
});

test('members dress up and are judged, each star is paid once, and the places come by mail', async () => {
  const rival = await city.newPlayer({ [SPLENDID]: 1 }, new NetClient());
  const me = await city.newPlayer({ [SPLENDID]: 1 });
  const { re } = GuildNoctivagantProxy;
  GlobalData.player.playerId = me.id;
  const gm = async (command: string, ...arg: string[]) => {
    await me.client.send(CmdCode.GMCommand, { command, arg });
    TimerUtils.serverTime = me.saved.now;
  };
  settle(city.server.world, 3);
  city.server.world.change(undefined, () => {
    const guild = makeGuild(me.saved, { name: '灯笼会' });
    const ids = new Set([me.id, ...me.saved.everybody.map(({ playerId }) => playerId)]);
    for (const id of ids) enter(me.saved.other(id)!, guild);
  });
  const plain = startLook(false);
  const fine = ClothingSuitRefMgr.it.getPieces({ refId: SPLENDID });
  await expect(re.sendGuildNoctivagantDress(plain)).rejects.toThrow();
  expect(tips.at(-1)).toBe('灯笼都收了，明晚再来');

  await gm('evening', 'noctivagant');
  await re.sendGuildNoctivagantInfo();
  expect([re.isOpening(), re.isJoinActivity()]).toEqual([true, false]);
  const first = await re.sendGuildNoctivagantDress(plain);
  expect(first.reward.length).toBeGreaterThan(0);
  expect((await re.sendGuildNoctivagantDress(plain)).reward).toEqual([]);
  expect(re.isJoinActivity()).toBe(true);
  const better = await re.sendGuildNoctivagantDress(fine);
  expect(better.score).toBeGreaterThan(first.score);
  await re.sendGuildNoctivagantDress(plain);
  expect(re.own!.score).toBe(better.score);

  const sleeper = re.members.find(({ look, playerId }) => !look && playerId !== rival.id)!;
  await re.sendGuildNoctivagantTips(sleeper.playerId);
  await expect(re.sendGuildNoctivagantTips(sleeper.playerId)).rejects.toThrow();
  city.clock.now += 20_000;
  city.server.world.runErrands();
  await me.client.send(CmdCode.HeartBeat);
  expect(re.members.find(({ playerId }) => playerId === sleeper.playerId)!.look).toBeTruthy();

  // Who leaves the guild keeps his stars and has no place.
  await rival.client.send(CmdCode.GuildNoctivagantDress, { clothingRefId: fine });
  await rival.client.send(CmdCode.GuildExit);
  await gm('clock', '60');
  const letters = async ({ client }: typeof me) =>
    (await client.send(CmdCode.EmailList)).email.filter(({ content }) => content.includes('灯笼会'));
  const [letter, ...others] = await letters(me);
  expect([letter!.attachment.includes(`${Item.DIAMONDS}`), others]).toEqual([true, []]);
  expect(await letters(rival)).toEqual([]);
  await gm('days', '1');
  expect(await letters(me)).toHaveLength(1);
  const { logInfos } = await me.client.send(CmdCode.GuildLogInfoList);
  expect(logInfos.some(({ content }) => content.includes('霓裳夜'))).toBe(true);
});

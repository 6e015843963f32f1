/*
 * Checks over the test server that changing the figure needs level 3 and swaps the head unless it
 * was earned.
 */
import { CmdCode, net } from '@gen/net';
import { expect, test } from 'vitest';
import { tips, useTestServer } from '../testing';

const { newPlayer } = useTestServer();
const { avatar } = net.CmdPlayerPersonalityType;
const { FEMALE, MALE } = net.CmdGenderEnum;

test('the first head follows the figure, an earned one stays', async () => {
  const { client, gm, saved } = await newPlayer();
  const change = (gender: net.CmdGenderEnum) => client.send(CmdCode.ChangeFigure, { gender });
  await expect(change(MALE)).rejects.toThrow();
  expect(tips).toEqual(['角色等级达到3级开启']);
  await gm('level', 3);
  expect((await change(MALE)).avatar).toEqual({ type: avatar, refId: 2 });
  expect((await change(FEMALE)).avatar.refId).toBe(1);
  // 77 is neither figure's first head (those are 1 and 2), so it counts as earned and must survive
  // the change.
  saved.playerPersonality = [{ type: avatar, refId: 77 }];
  expect((await change(MALE)).avatar.refId).toBe(77);
  expect(saved.gender).toBe(MALE);
});

/*
 * Checks through the client's own connection that reading the channel of all towns fills it with
 * lines that differ, stand in order of time and name their town.
 */
import { CmdCode, net } from '@gen/net';
import { expect, test } from 'vitest';
import { NetClient } from '@/qj/net/NetClient';
import { useTestServer } from '../testing';

const city = useTestServer();

test('other towns have said something when somebody reads what all towns read, each time something else', async () => {
  await city.newPlayer();
  const read = async () => (await NetClient.it.send(CmdCode.GetChat, { channel: net.ChatChannel.kuaFu })).chats;
  const first = await read();
  expect(first.length).toBeGreaterThan(0);
  // Reading again at once adds nothing, because new lines need a full hour since the last.
  expect(await read()).toHaveLength(first.length);
  // A day later there is room for new lines.
  city.server.world.moveClock(24 * 3600_000);
  const all = await read();
  expect(all.length).toBeGreaterThan(first.length);
  expect(new Set(all.map(({ msg }) => msg)).size).toBe(all.length);
  const times = all.map(({ sendTime }) => sendTime);
  expect(times).toEqual(times.toSorted((a, b) => a - b));
  for (const { sender } of all) expect(sender!.serverName).toBeTruthy();
});

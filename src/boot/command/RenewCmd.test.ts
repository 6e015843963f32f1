import { CmdCode } from '@gen/net';
import { useTestServer } from '@server/testing';
import { beforeAll, expect, test, vi } from 'vitest';
import { FriendProxy } from '@/game/view/friend/FriendProxy';
import { RedPacketProxy } from '@/game/view/redpacket/RedPacketProxy';
import { AppFacade } from '@/qj/facade/AppFacade';
import { EventCenter } from '@/qj/facade/EventCenter';
import { QJNotifyName } from '@/qj/facade/QJNotifyName';
import { NetClient } from '@/qj/net/NetClient';
import { RenewCmd } from './RenewCmd';

const { newPlayer } = useTestServer();
const renewed = vi.fn();

beforeAll(() => {
  for (const name of RenewCmd.names) AppFacade.it.registerCommand(name, RenewCmd);
  for (const type of [FriendProxy, RedPacketProxy]) AppFacade.it.registerProxy<FriendProxy>(type as typeof FriendProxy);
  EventCenter.ED.on(QJNotifyName.RENEW, null, renewed);
});

test('what was refused was not so: its feature asks once for what is, then the screens draw themselves', async () => {
  await newPlayer();
  const sent = vi.spyOn(NetClient.it, 'send');
  const take = () => NetClient.it.send(CmdCode.FriendApply, { playerId: 1 }).catch(() => {});
  for (let tap = 0; tap < 3; tap++) await take();
  await vi.waitFor(() => expect(renewed).toHaveBeenCalledTimes(1));
  const asked = sent.mock.calls.map(([code]) => CmdCode[code]).filter(name => name !== 'FriendApply');
  expect(asked).toEqual(['FriendList', 'FriendApplyList', 'FlowerRecord']);
});

/*
 * Holds the generated message classes to their wire format: exact bytes, values that come back
 * whole, defaults, and input that must be refused.
 */
import { CmdCode, net } from '@gen/net';
import { expect, test } from 'vitest';
import { told } from './Message';

const bytes = (data: { finish(): Uint8Array }) => [...data.finish()];

test('lists are written item by item, negative numbers take ten bytes', () => {
  const { CmdFriendApplyOneKeyReqMsg } = net;
  // Tag 8 is field 1 as a varint, repeated before each item; 300 takes two bytes, 0xac and 2.
  expect(bytes(CmdFriendApplyOneKeyReqMsg.encode({ playerIds: [5, 300] }))).toEqual([8, 5, 8, 0xac, 2]);
  expect(bytes(CmdFriendApplyOneKeyReqMsg.encode({}))).toEqual([]);
  // One byte for the tag and ten for -1, which is written as 64 bits.
  expect(bytes(CmdFriendApplyOneKeyReqMsg.encode({ playerIds: [-1] }))).toHaveLength(11);
  // Tag 10 is field 1 with a length: three packed bytes holding 7 and 300, added to the single 5
  // before them.
  expect(CmdFriendApplyOneKeyReqMsg.decode(Uint8Array.of(8, 5, 10, 3, 7, 0xac, 2)).playerIds).toEqual([5, 7, 300]);
});

test('enums know the number of a name and the name of a number', () => {
  expect([net.CmdRankType.charmRank, net.CmdRankType[84]]).toEqual([84, 'charmRank']);
  expect([net.CmdKfRankType.skfLimitRank1, net.CmdKfRankType.kfStallServerRank]).toEqual([3001, 6001]);
  expect([net.CmdPayType.furnitureLotteryDirectBuy, net.CmdPayType.normalClothingType]).toEqual([44, 38]);
  expect([net.CmdItemType[999], net.CmdItemType.playerAttr]).toEqual(['playerAttr', 999]);
  expect([CmdCode.InvestmentBegin, CmdCode[90001]]).toEqual([1653, 'ChatBc']);
});

test('what is written comes back, large and negative numbers whole', () => {
  const attr = {
    key: 'k',
    type: 'all',
    int64Value: -(2 ** 53) + 1,
    stringValue: '城市🌃',
    floatValue: 1.5,
    doubleValue: 0.1,
  };
  const item = { itemRefId: -7, count: 2 ** 53 - 1, lock: true, itemType: net.CmdItemType.furniture, attr: [attr] };
  const back = net.CmdItemVO.decode(net.CmdItemVO.encode(item).finish());
  expect(back).toMatchObject(item);
  expect(back.attr[0]!.boolValue).toBe(false);
});

test('fields that are absent have defaults, unless they are required', () => {
  // Null and undefined are not taken over, so the row has no values of its own and nothing is
  // written.
  const row = new net.CmdRankDataInfo({ playerName: undefined, level: null });
  expect(bytes(net.CmdRankDataInfo.encode(row))).toEqual([]);
  expect(row).toMatchObject({ playerId: 0, playerName: '', playerPersonality: [] });
  // Each message gets lists of its own; a shared one would carry items from one message into
  // another.
  expect(row.playerPersonality).not.toBe(new net.CmdRankDataInfo().playerPersonality);
  expect(new net.CmdPlayerLoginRspMsg().player).toBeNull();
  // These bytes hold field 1 alone, with the value 1.
  expect(() => net.CmdItemVO.decode(Uint8Array.of(8, 1))).toThrow('CmdItemVO: count is missing');
  expect(() => net.CmdInt32.encode({} as net.CmdInt32)).toThrow('CmdInt32: value is missing');
});

test('what was left out is told from what is 0', () => {
  const { CmdSuperFactoryInfoRspMsg: Reply } = net;
  const heard = (message: net.ICmdSuperFactoryInfoRspMsg) =>
    told(Reply.decode(Reply.encode(message).finish()), 'hurriesLeft');
  // A given 0 is written although it equals the default, so it comes back as the message's own.
  expect([heard({}), heard({ hurriesLeft: 0 }), heard({ hurriesLeft: 3 })]).toEqual([undefined, 0, 3]);
});

test('fields that nobody knows are passed over; whatever is cut off is refused', () => {
  const whole = net.CmdString.encode({ value: 'abc' }).finish();
  // Field 10 as a varint 5, then field 11 with two bytes.
  const newer = Uint8Array.of(...whole, 0x50, 5, 0x5a, 2, 1, 2);
  expect(net.CmdString.decode(newer).value).toBe('abc');
  // At 0 nothing is cut midway, but the required value is missing.
  for (let end = 0; end < whole.length; end++) expect(() => net.CmdString.decode(whole.subarray(0, end))).toThrow();
});

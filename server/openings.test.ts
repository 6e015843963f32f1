/*
 * Drives feature handlers as a player who has just joined and checks what the server answers
 * before a function is open. Refusals are read by calling a handler directly inside a world
 * change, while answers that should succeed in an activity go through the client. The tests share
 * one server, and the gm commands change its state, so within a test the order of the steps
 * matters.
 */
import { CmdCode } from '@gen/net';
import { expect, test } from 'vitest';
import { eCURRENCY_INITIAL_TYPE, eOpenRefId } from '@/data/constants';
import { NetClient } from '@/qj/net/NetClient';
import { activitiesOf } from './activities';
import type { Feature } from './feature';
import { features } from './features';
import type { Player } from './Player';
import { Refusal, ResultCode } from './refuse';
import { useTestServer } from './testing';

const city = useTestServer();
const { gm } = city;
const { it: client } = NetClient;

/** Why the server refuses to answer. */
function refusalOf(player: Player, request: string, message: object) {
  // The cast hides a miss: a request that no feature handles makes this line throw. It stands
  // outside the try, so a misspelt name fails the test instead of passing for a refusal.
  const { handlers } = features.find(one => request in one.handlers) as Feature;
  const answer = (handlers as Record<string, (player: Player, message: object) => void>)[request]!;
  try {
    city.server.world.change(player, () => answer(player, message));
  } catch (fault) {
    // A fault that is no Refusal is handed back as it is, so a comparison with a code fails and
    // shows it. An accepted request falls through to undefined.
    return fault instanceof Refusal ? fault.code : fault;
  }
}

test.each([
  ['TalentAureoleUp', { talentRefId: 300001, refId: 1 }],
  ['TalentBookLevelUpAll', {}],
  ['ItemUse', { itemRefId: 200069, useCount: 1, extParams: '300001' }],
  ['SpokesmanWorship', {}],
  ['GlobalTalentSignFor', { refId: 1 }],
  ['PetHatchReward', { refId: 1 }],
  ['ZeroBuy', { refId: 1 }],
  ['SuperFactoryPlunderBuyCount', { talentRefId: 300001 }],
  ['GuildFeastDonateCount', { refId: 1 }],
])('a newcomer is refused %s', async (request, message) => {
  // Holding one 200069 keeps the ItemUse row from being refused merely for lack of the item.
  const me = await city.newPlayer({ 200069: 1 });
  expect(refusalOf(me.saved, request, message)).toBe(ResultCode.notOpen);
});

test('a newcomer learns a skill, for his first partner offers it at once', async () => {
  const me = await city.newPlayer({ [eCURRENCY_INITIAL_TYPE.EXPERIENCE]: 10 });
  expect(refusalOf(me.saved, 'TalentSkillLevelUp', { talentRefId: 300001, skillType: 1 })).toBeUndefined();
});

test('who cannot enter an activity yet takes and buys nothing there, and looks at it all the same', async () => {
  const me = await city.newPlayer();
  for (const key of ['flop-vase', 'magpie', 'spring', 'limit-buy']) {
    await gm('activity', key);
    const { activityId } = activitiesOf(me.saved).find(one => one.key === key)!;
    const row = { activityId, refId: 1, count: 1 };
    const asks = ['FlopBuyGift', 'SevenHappyBuyShopItem', 'NormalClothingDirectBuy', 'DyLimitBuyGiftBuy'];
    // All four requests carry the id of one activity. Those that answer activityOver drop out, and
    // exactly one notOpen must remain; an accepted request would leave undefined in the list and
    // fail.
    const reasons = asks.map(ask => refusalOf(me.saved, ask, row)).filter(reason => reason !== ResultCode.activityOver);
    expect(reasons, key).toEqual([ResultCode.notOpen]);
    const { playerExtInfo } = await client.send(CmdCode.GetPlayerDynamicActivityInfo, { activityId });
    expect(playerExtInfo).toBeTruthy();
  }
  await gm('reach', eOpenRefId.Flop);
  await gm('activity', 'flop-vase');
  const { activityId } = activitiesOf(me.saved).find(({ key }) => key === 'flop-vase')!;
  expect((await client.send(CmdCode.FlopBuyGift, { activityId, refId: 1, count: 1 })).reward).toHaveLength(1);
});

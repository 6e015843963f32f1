/*
 * Plays friendship through between real clients and a test server, with a clock that the tests
 * move by hand. The proxy under test belongs to me, while the friend acts through a client of his
 * own. What he does reaches the proxy as a push, so most steps are followed by listen before
 * anything is expected. twoPlayers gives each test new proxies and players.
 */
import { CmdCode } from '@gen/net';
import { isResident, settle } from '@server/residents';
import { tips, useTestServer } from '@server/testing';
import { beforeAll, expect, test, vi } from 'vitest';
import { AppFacade } from '@/qj/facade/AppFacade';
import { NetClient } from '@/qj/net/NetClient';
import { FriendListType, FriendProxy } from './FriendProxy';
import { FriendAnswer, FriendClaim, FriendOpera, GIFTS_A_DAY } from './friendRules';

const FLOWER = 200127;
const city = useTestServer({ level: 6 });

beforeAll(() => AppFacade.it.registerProxy(FriendProxy));

/** All that the server has told me by now is applied. */
const listen = () => NetClient.it.send(CmdCode.HeartBeat);
const namesOf = (type: FriendListType) => FriendProxy.re.getList(type).map(({ nickname }) => nickname);

async function twoPlayers(items = {}) {
  // Lists and counts of the test before would otherwise still be held by the proxy.
  AppFacade.it.renewProxies();
  // He needs his own client, because FriendProxy listens on NetClient.it and must hear only what
  // is meant for me.
  const friend = await city.newPlayer({}, new NetClient());
  const me = await city.newPlayer(items);
  return { me, friend, re: FriendProxy.re };
}

test('two become friends, give each other something once a day, and part', async () => {
  const { me, friend, re } = await twoPlayers();
  await friend.client.send(CmdCode.FriendApply, { playerId: me.id });
  await listen();
  expect(namesOf(FriendListType.Apply)).toEqual([friend.saved.nickname]);

  await re.sendFriendApplyOpera(FriendAnswer.accept, friend.id);
  await listen();
  // In this order: the application is gone, the friend is online, he can be given something, and
  // he has sent nothing yet.
  expect([re.hasApplyFriend(), re.getOnlineFriendNum(), re.canSend(), re.canGetGift()]).toEqual([
    false,
    1,
    true,
    false,
  ]);

  await friend.client.send(CmdCode.FriendSendGift, {});
  await listen();
  expect(re.canGetGift()).toBe(true);
  // Who has taken all that he may take today is not called for more.
  re.rewardGiftCount = GIFTS_A_DAY;
  expect(re.canGetGift()).toBe(false);
  // The request goes out although the count set by hand says that the day is full. The reply then
  // brings the true count, which is why 1 is expected below.
  await re.sendFriendRewardGift(FriendClaim.one, friend.id);
  await re.sendFriendGift();
  expect([re.canGetGift(), re.canSend(), re.rewardGiftCount]).toEqual([false, false, 1]);
  // A copy, because replies change the friend in place and the comparison further down would
  // follow along.
  const known = { ...re.getFriendInfo(friend.id)! };
  // Two gifts have been counted, his through the push and mine through the reply.
  expect(known.friendValue).toBe(2);
  // Neither this nor the next can succeed, as today's gift is given and none waits. They are not
  // awaited; listen lets both refusals arrive, one tip each.
  re.sendFriendGift(friend.id);
  re.sendFriendRewardGift(FriendClaim.all);
  await listen();
  expect(tips).toHaveLength(2);

  // What the replies told is what the whole list says, also when a moment passes while it is written.
  const running = vi.spyOn(city.server.world, 'now', 'get').mockImplementation(() => city.clock.now++);
  await re.requestFriendList();
  running.mockRestore();
  // Every field has to match but offlineTime, which moves with the clock and is only checked to be
  // a number.
  expect(re.getFriendInfo(friend.id)).toEqual({ ...known, offlineTime: expect.any(Number) });
  await friend.client.send(CmdCode.FriendOpera, { type: FriendOpera.remove, playerId: [me.id] });
  // He ended it, so my list can learn of it only from the push.
  await listen();
  expect(re.getFriendList()).toEqual([]);
});

test('who is known, asked, or oneself is not asked again; two who ask each other are friends', async () => {
  const { me, friend, re } = await twoPlayers();
  await re.requestFriendFind(friend.saved.nickname);
  const [found] = re.getList(FriendListType.Search);
  // Only who was asked is marked: the server knows whom one can't ask.
  found!.playerId = me.id;
  await re.sendFriendApplyOneKey([me.id]);
  expect(found!.hadApplied).toBe(false);
  found!.playerId = friend.id;
  // Naming the friend twice and myself as well must not spoil the one request that is valid.
  await re.sendFriendApplyOneKey([friend.id, friend.id, me.id]);
  expect(re.getList(FriendListType.Search)).toMatchObject([{ playerId: friend.id, hadApplied: true }]);
  // Three refusals in a row: already asked, oneself, and an id that nobody has. Waiting after each
  // keeps the tips in this order.
  for (const id of [friend.id, me.id, 77]) {
    re.sendFriendApply(id);
    await listen();
  }
  expect(tips).toEqual(['你已向该玩家发出好友请求', '不能添加自己为好友', '操作无效，请重试']);

  // My own request to him is still open, so his makes both friends without anybody accepting.
  await friend.client.send(CmdCode.FriendApply, { playerId: me.id });
  await listen();
  expect(re.getFriendInfo(friend.id)).toBeDefined();
  // The list still held the friend, so this shows that a search without a hit clears it.
  await re.requestFriendFind(' ');
  expect(re.getList(FriendListType.Search)).toEqual([]);
});

test('only so many gifts are taken a day; the others wait', async () => {
  const { me, re } = await twoPlayers();
  // Two more than a day allows, so that something must be left over.
  const ids = Array.from({ length: GIFTS_A_DAY + 2 }, (_, i) => 90_000 + i);
  // Written straight into the saved state, since it would take as many friends to send them. The
  // proxy knows none of these ids and gets its count from the reply.
  Object.assign(me.saved, { friendGifts: ids });
  await re.sendFriendRewardGift(FriendClaim.all);
  re.sendFriendRewardGift(FriendClaim.all);
  await listen();
  expect([re.rewardGiftCount, tips]).toEqual([GIFTS_A_DAY, ['今日可领取奖励已达上限']]);
  // Gifts are taken from the front, so the last two ids are those that wait.
  expect(me.saved).toMatchObject({ friendGifts: ids.slice(-2) });
});

test('flowers are on record for both, and new for who received them until he has looked', async () => {
  const { me, friend, re } = await twoPlayers({ [FLOWER]: 5 });
  await re.requestFlowerRecord();
  // Sends through the giver's own client, so the same helper serves both directions.
  const give = (from: typeof me, to: typeof me) =>
    from.client.send(CmdCode.ItemUse, { itemRefId: FLOWER, useCount: 2, extParams: `${to.id}` });
  await give(me, friend);
  // He starts without flowers and needs just the two that he gives back.
  await friend.gm('item', FLOWER, 2);
  await give(friend, me);
  await re.requestFlowerRecord();
  const flowers = re.getFriendFlowerVO();
  expect(flowers.getFlowerLogs().map(({ received, isNew }) => [received, isNew])).toEqual([
    [true, true],
    [false, false],
  ]);
  const [mutual] = flowers.getMutualRecords();
  // Each gave two of the same flower, so both directions have to show the same.
  expect(mutual!.getSendCountInfo()).toEqual(mutual!.getGetCountInfo());
  await re.sendFlowerSeen();
  // Fetched once more because the proxy clears its own marks on the reply; only a new record
  // proves that the server remembers too. The variable stays good, since take fills the same
  // object.
  await re.requestFlowerRecord();
  expect(flowers.getFlowerLogs().some(({ isNew }) => isNew)).toBe(false);
});

test('residents say yes after a while, and send something back', async () => {
  const { re } = await twoPlayers();
  const { world } = city.server;
  settle(world, 8);
  await re.sendFriendApplyOneKey([...world.players.values()].filter(isResident).map(({ playerId }) => playerId));
  const wait = async () => {
    // Long enough for the shyest, who has just gone out.
    city.clock.now += 2 * 3600_000;
    // Moving the clock alone does nothing; the errands that have come due are run here, and listen
    // then brings their pushes in.
    world.runErrands();
    await listen();
  };
  await wait();
  expect(re.getFriendList()).toHaveLength(8);
  // Each has written in his own words, but for one who is a friend no more.
  await re.sendFriendOpera(FriendOpera.remove, [re.getFriendList()[0]!.playerId!]);
  await wait();
  const ask = async () => {
    const { email } = await NetClient.it.send(CmdCode.EmailList);
    // Keeps only the letters that have a sender.
    return email.filter(({ senderId }) => senderId);
  };
  const letters = await ask();
  // Seven letters for the seven who are still friends, and seven different titles, so no two wrote
  // the same.
  expect([letters.length, new Set(letters.map(({ title }) => title)).size]).toEqual([7, 7]);
  // Whoever becomes a friend again has greeted already.
  const ids = re.getFriendList().map(({ playerId }) => playerId!);
  await re.sendFriendOpera(FriendOpera.remove, ids);
  await re.sendFriendApplyOneKey(ids);
  // The first wait is for their yes, as before, and the second gives a letter time to come if one
  // were written. The count of letters still has to be seven.
  await wait();
  await wait();
  expect([re.getFriendList().length, (await ask()).length]).toEqual([7, 7]);
  await re.sendFriendGift();
  await wait();
  // The flag is set by the push of each gift, so this holds only if every one of the seven has
  // sent something back.
  expect(re.getFriendList().every(({ canRewardGift }) => canRewardGift)).toBe(true);
});

/*
 * Prepares scenes of the word activity for the workbench: gm commands and proxy calls bring the
 * player into a state, then a window is pushed. The main scene does the groundwork, with the
 * activity, friend requests and words in the bag. The other scenes build on what the proxies hold
 * by then; favour, for one, takes the first swap log that is already there.
 */
import { net } from '@gen/net';
import { ECollectWordGiveOrAsk, eOpenRefId } from '@/data/constants';
import { DynamicActivityProxy } from '@/game/view/dynamicActivity/DynamicActivityProxy';
import { FriendListType, FriendProxy } from '@/game/view/friend/FriendProxy';
import { ViewMgr } from '@/qj/window/ViewMgr';
import type { Samples } from '@/workbench/play';
import { CollectWordExchange, ExchangeTab } from './CollectWordExchange';
import { CollectWordGiveOrAsk } from './CollectWordGiveOrAsk';
import { CollectWordMain } from './CollectWordMain';
import { CollectWordProxy } from './CollectWordProxy';
import { CollectWordRecordOperate } from './CollectWordRecordOperate';
import { wordsOf } from './collectWordRules';

const { Type_Direct_Give } = net.CmdCollectWordGiveType;
const activityId = () => DynamicActivityProxy.re.getActivityVO(net.CmdEnumActivityType.CollectWord)!.activityId;
const rows = () => CollectWordProxy.re.getRefMgr(activityId()).getExchangeRefs();
const open = (tabIndex: ExchangeTab) => ViewMgr.it.push(CollectWordExchange, { subArgs: activityId(), tabIndex });
const soon = (ms: number) => new Promise(resolve => setTimeout(resolve, ms));

async function openList(mode: ECollectWordGiveOrAsk) {
  await open(mode === ECollectWordGiveOrAsk.Give ? ExchangeTab.give : ExchangeTab.ask);
  // The list window gets no word in its arguments, so the choice is put into the proxy before the
  // push.
  CollectWordProxy.re.curSelectWordId = wordsOf(rows()[0]!)[0]!;
  await ViewMgr.it.push(CollectWordGiveOrAsk, [activityId(), mode]);
}

export const samples: Samples = {
  async main(gm) {
    await gm('reach', eOpenRefId.CollectWord);
    await gm('activity', 'words-snow');
    await gm('clock', 60 * 20);
    await FriendProxy.re.requestRecommendList();
    const neighbours = FriendProxy.re.getList(FriendListType.Recommend);
    await FriendProxy.re.sendFriendApplyOneKey(neighbours.map(({ playerId }) => playerId));
    // Two of each word fill the first row, so giving one away still leaves it whole. The second
    // row gets at most four words, one of each.
    for (const word of wordsOf(rows()[0]!)) await gm('item', word, 2);
    for (const word of wordsOf(rows()[1]!).slice(0, 4)) await gm('item', word, 1);
    await ViewMgr.it.push(CollectWordMain);
  },
  give: () => open(ExchangeTab.give),
  ask: () => open(ExchangeTab.ask),
  async apply(gm) {
    // Days go by until a neighbour has become a friend and lacks a word.
    while (!CollectWordProxy.re.getApplyInfos(activityId()).length) {
      await gm('days', 1);
      // Gives messages from the server a second to reach the proxy before the loop reads the
      // requests again.
      await soon(1000);
    }
    await open(ExchangeTab.apply);
  },
  async record() {
    const [word] = wordsOf(rows()[0]!);
    const friends = await CollectWordProxy.re.sendCollectWordOtherPlayerGiveTimesInfo(activityId(), false);
    // The gifts go out one after another, to two friends at most. With no friends the loop does
    // nothing and the page still opens.
    for (const { targetId } of friends.slice(0, 2))
      await CollectWordProxy.re.sendCollectWordGive(activityId(), targetId, word!, Type_Direct_Give);
    await open(ExchangeTab.record);
  },
  async favour() {
    const [swap] = CollectWordProxy.re.getSwapLogs(activityId());
    await ViewMgr.it.push(CollectWordRecordOperate, [activityId(), ECollectWordGiveOrAsk.Ask, swap!]);
  },
  'give-to': () => openList(ECollectWordGiveOrAsk.Give),
  'ask-whom': () => openList(ECollectWordGiveOrAsk.Ask),
};

/*
 * Builds two plans of a card game with seven decks, which differ in texts and suits only. tablesOf
 * turns the suits into the best card of the last deck and fills each deck with the same common
 * cards in growing amounts. Tokens come from tasks and gifts, and each deck states a cost of one.
 */
import { net } from '@gen/net';
import { eCURRENCY_INITIAL_TYPE, eGetWayType, eOpenRefId } from '@/data/constants';
import { A_DAY, IN_ALL } from '@/game/view/dynamicActivity/activityRules';
import type { FlopRefs } from '@/game/view/flop/flopRules';
import type { Plan } from '../activities';
import { diamonds, item } from '../activities/rewardCells';
import { tokenTasks } from '../activities/tokenTasks';
import { weekOf } from '../activities/weeks';

const { DIAMONDS, FlopCost } = eCURRENCY_INITIAL_TYPE;
const tokens = (count: number) => item(FlopCost, count);

/** What is painted on each deck, and the best of its cards. The suits are the best of the last one. */
const DECKS: [name: string, desc: string, best: string][] = [
  ['洗碗的牌', '牌是湿的。翻的时候，甩甩水。', item(200118, 1)],
  ['晾衣裳的牌', '风替你掀起一个角。装作没看见。', diamonds(60)],
  ['赶集的牌', '轻拿，轻翻。有一张在孵小鸡。', item(200044, 1)],
  ['过桥的牌', '另外半座，在哪张背后？', item(200073, 15)],
  ['看戏的牌', '翻早了，演员还在系扣子。', item(200114, 2)],
  ['写信的牌', '这几张折过，里头的话有点害羞。', item(200118, 3)],
  ['掌灯的牌', '别怕黑。翻过来，都是亮的。', ''],
];

/** The other cards: later decks have more of each. */
const COMMON: [refId: number, count: number, grade: number][] = [
  [200011, 1, 1],
  [208001, 10, 1],
  [200115, 15, 1],
  [200067, 6, 1],
  [200009, 6, 2],
  [208002, 6, 2],
  [200059, 1, 2],
  [200068, 2, 3],
  [200045, 1, 3],
  [200110, 1, 3],
  [DIAMONDS, 5, 2],
];
/**
 * One above the highest grade in COMMON, so the best card stands apart by grade; its rate is 1
 * like that of the rest.
 */
const BEST = 5;

/**
 * Two of the gifts name a product, 531 and 532; for the other three productId stays undefined.
 */
const GIFTS: [name: string, reward: string, cost: string, resetType: number, limit: number, productId?: number][] = [
  ['柜台上的六张', tokens(6), '', A_DAY, 1],
  ['一小叠', tokens(5), diamonds(150), A_DAY, 2],
  ['一整盒', `${tokens(20)},${item(200059, 2)}`, diamonds(560), IN_ALL, 3],
  ['袖子里的十张', `${tokens(10)},${diamonds(600)}`, '', IN_ALL, 2, 531],
  ['连桌带牌', `${tokens(40)},${diamonds(3000)}`, '', IN_ALL, 1, 532],
];

/**
 * Makes the tables for one pair of suits, woman's first.
 */
function tablesOf(suitIds: [woman: number, man: number]): FlopRefs {
  // Both suits form one reward of two cells, so a single card brings the pair.
  const suits = suitIds.map(id => `${net.CmdItemType.clothingSuit}_${id}_1`).join(',');
  // The fallback puts the suits into a deck that names no best card of its own.
  const decks = DECKS.map(([name, desc, best], i) => ({ refId: i + 1, name, desc, best: best || suits }));
  // Card numbers start with the deck: in deck 3 the best is 300 and the common ones 301 to 311, so
  // a deck has room for 99 of them. Amounts grow by a quarter of the base per deck, rounded up: 10
  // stays 10 in deck 1 and becomes 25 in deck 7, while 1 becomes 2 in deck 2 and 3 in deck 7.
  return {
    flopStageRef: decks.map(({ best: _, ...deck }) => ({ ...deck, cost: tokens(1) })),
    flopRewardRef: decks.flatMap(({ refId: stageRefId, best }) => [
      { refId: stageRefId * 100, stageRefId, reward: best, rate: 1, grade: BEST, ...insteadOf(best, suits) },
      ...COMMON.map(([refId, count, grade], i) => ({
        refId: stageRefId * 100 + i + 1,
        stageRefId,
        reward: item(refId, Math.ceil((count * (stageRefId + 3)) / 4)),
        rate: 1,
        grade,
      })),
    ]),
    flopTaskRef: tokenTasks(FlopCost, 2, 8),
    flopGiftRef: GIFTS.map(([name, reward, cost, resetType, limit, productId], i) => ({
      ...{ refId: i + 1, name, reward, cost, resetType, limit, productId },
    })),
  };
}

/**
 * Tells the suits by comparing the text, which holds because decks reuses the very string. Other
 * cards get no instead field at all. Being a const, it must be set before plans below calls
 * tablesOf.
 */
const insteadOf = (best: string, suits: string) => (best === suits ? { instead: diamonds(1300) } : {});

/**
 * The key is also passed to weekOf, so both places must know it. suitIds is taken off before the
 * rest is spread into the plan.
 */
const FEASTS: (Pick<Plan, 'key' | 'name' | 'description' | 'farewell' | 'feast'> & {
  suitIds: [woman: number, man: number];
})[] = [
  {
    key: 'flop-vase',
    name: '空花瓶',
    description: '门口摆只空瓶子，旁边摆副牌。翻到花，就插一枝。',
    farewell: '水换过了。瓶子先别收，说不定还有人晚到。',
    feast: 'rose',
    suitIds: [508019, 508065],
  },
  {
    key: 'flop-aprons',
    name: '掌柜端盘子',
    description: '掌柜和伙计换一天。翻到哪张牌，就干哪份活。',
    farewell: '换回来了。掌柜知道哪张桌子晃了。',
    feast: 'lantern',
    suitIds: [508030, 508067],
  },
];

/** Seven decks of cards to turn. */
export const plans = FEASTS.map(
  ({ suitIds, ...plan }): Plan<FlopRefs> => ({
    ...plan,
    type: net.CmdEnumActivityType.Flop,
    icon: 'icon/flower-playing-cards',
    way: eGetWayType.FLOP,
    fnId: eOpenRefId.Flop,
    isMain: true,
    points: FlopCost,
    late: { gold: 40, from: 'endTime' },
    ...weekOf(plan.key),
    tables: tablesOf(suitIds),
  }),
);

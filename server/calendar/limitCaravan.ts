/*
 * Makes one caravan plan out of six packs, each with a camel, its words and its keeper. The packs
 * differ in what they say and hold, while limit and reset are the same for the six, and the
 * product follows from the place in the list.
 */
import { net } from '@gen/net';
import { eGetWayType, eOpenRefId } from '@/data/constants';
import { IN_ALL } from '@/game/view/dynamicActivity/activityRules';
import type { CaravanRef } from '@/game/view/limitCaravan/caravanRules';
import type { Plan } from '../activities';
import { diamonds } from '../activities/rewardCells';
import { turn } from './paidOffers';

const LIMIT = 2;
/**
 * The packs take the products from here on in their order: sand has 501, nobody has 506. Moving a
 * pack in the list ties it to another product, so new ones belong at the end.
 */
const FIRST_PRODUCT = 501;

/** Who leads each camel is somebody of the talent table. */
const PACKS: [camel: string, name: string, words: string, keeper: number, reward: string][] = [
  [
    ...(['sand', '沙里滚过的', '箱子缝里有沙，不算分量。我五十二，从不骗人。', 300055] as const),
    `${diamonds(1800)},1_200152_5,1_100066_300`,
  ],
  [
    ...(['blue', '十一天的蓝', '这种蓝走了十一天。到你这儿，它想歇歇。', 300044] as const),
    `${diamonds(3000)},1_200068_20,1_200067_40`,
  ],
  [
    ...(['rug', '阿达', '（拍拍旁边的毯子，把箱子推给了你。）', 310042] as const),
    `${diamonds(1800)},1_200072_12,1_200023_3`,
  ],
  [
    ...(['dayAfter', '后天驮的', '路上发了芽，我就边走边给它浇水。', 300007] as const),
    `${diamonds(1200)},1_200056_30,1_200057_4`,
  ],
  [
    ...(['pancake', '劫来的饼', '不是劫来的！我儿子招牌写错了。趁热。', 300051] as const),
    `${diamonds(600)},1_200012_2,1_200011_6`,
  ],
  [
    ...(['nobody', '没人认领的箱子', '搁了三年，主人来信说，谁喜欢谁拿走。', 310038] as const),
    `${diamonds(1200)},1_200012_10,1_100005_300`,
  ],
];

/**
 * The cost stays empty because a pack is paid through its product. Its limit counts for the whole
 * time, not by the day.
 */
const limitCaravanRef: CaravanRef[] = PACKS.map(([camel, name, words, keeper, reward], i) => ({
  ...{ refId: i + 1, camel, name, words, keeper, reward },
  ...{ cost: '', limit: LIMIT, resetType: IN_ALL, productId: FIRST_PRODUCT + i },
}));

/** Six camels with a pack each, for three days. */
export const plans: Plan[] = [
  {
    ...turn('caravan'),
    type: net.CmdEnumActivityType.limitCaravan,
    name: '限时商队',
    icon: 'icon/two-hump-camel',
    description: '集市开在后天。今天来的，先坐下喝茶。',
    way: eGetWayType.LIMIT_CARAVAN,
    fnId: eOpenRefId.limitCaravan,
    feast: 'caravan',
    tables: { limitCaravanRef },
  },
];

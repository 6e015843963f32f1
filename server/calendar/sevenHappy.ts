/*
 * Describes a festival built around one currency, the magpies. Tasks, one charge row and the gifts
 * pay it out, and the exchange takes it back for suits and goods. The table builder turns plain
 * counts into cells of that currency, so the lists hold bare numbers. Dates come from `weekOf`.
 */
import { net } from '@gen/net';
import { eCURRENCY_INITIAL_TYPE, eGetWayType, eOpenRefId } from '@/data/constants';
import { A_DAY, IN_ALL } from '@/game/view/dynamicActivity/activityRules';
import type { SevenHappyRefs } from '@/game/view/sevenHappy/sevenHappyRules';
import type { Plan } from '../activities';
import { diamonds, gold, item, suit, tickets } from '../activities/rewardCells';
import { weekOf } from '../activities/weeks';
import type { Stats } from '../stats';

const { SEVEN_HAPPY_ITEM } = eCURRENCY_INITIAL_TYPE;
const magpies = (count: number) => item(SEVEN_HAPPY_ITEM, count);

/**
 * Used twice, in the config row and in the exchange, so that the suits shown are the suits sold.
 */
const [WOMAN, MAN] = [508026, 508069];

/**
 * The five daily tasks bring 100 magpies a day and the seven long ones 420 in all. Three full days
 * with every long task make 720, exactly the price of both suits. The numbers in `desc` are
 * written by hand and must follow `targetValue`.
 */
const TASKS: [desc: string, stat: keyof Stats, targetValue: number, resetType: number, count: number, way: number][] = [
  ['今天登录，喜鹊在数你的脚印', 'loginDays', 1, A_DAY, 20, 0],
  ['举办3场庆典，给喜鹊留个座', 'celebrations', 3, A_DAY, 20, 15],
  ['培养伙伴10次，夸一句再练', 'talentTrainings', 10, A_DAY, 20, 1],
  ['接受1次赐福，顺手添根柴', 'blessings', 1, A_DAY, 20, 222],
  ['送出花篮1个，对门也算', 'basketsGiven', 1, A_DAY, 20, 2],
  ['招募伙伴10次，搭桥正缺人手', 'talentRecruits', 10, IN_ALL, 60, 165],
  ['送知己10份礼，纸要叠好', 'soulmateGifts', 10, IN_ALL, 60, 63],
  ['许愿10次，喜鹊负责捎上去', 'wishes', 10, IN_ALL, 60, 73],
  ['送花10朵，有一朵留给送信的', 'flowersGiven', 10, IN_ALL, 60, 45],
  ['蜜会累计20星，鞋穿舒服的', 'honeyClubStars', 20, IN_ALL, 60, 295],
  ['替商会砍价3回，零头归喜鹊', 'bargains', 3, IN_ALL, 60, 59],
  ['竞技场输3场。对，输也给', 'arenaLosses', 3, IN_ALL, 60, 36],
];

/**
 * The reset type comes before the reward here, the other way round from the charges in
 * `paidOffers.ts`. It also picks the wording: 6 yuan is asked for today, 30 as a total.
 */
const CHARGES: [yuan: number, resetType: number, reward: string][] = [
  [6, A_DAY, magpies(40)],
  [30, IN_ALL, diamonds(500)],
  [98, IN_ALL, item(200044, 5)],
  [198, IN_ALL, diamonds(2000)],
];

/**
 * 半座桥 bought three times costs 840 diamonds and brings 600 magpies, 120 short of both suits.
 */
const GIFTS: [name: string, reward: string, cost: string, resetType: number, limit: number][] = [
  ['鹊儿早', magpies(20), '', A_DAY, 1],
  ['一对枕头', `${magpies(40)},${gold(60)}`, diamonds(60), A_DAY, 2],
  ['半座桥', `${magpies(200)},${tickets(1)}`, diamonds(280), IN_ALL, 3],
];

/**
 * Costs are bare counts of magpies. Buying everything up to its limit takes 2920, of which the
 * suits are 720.
 */
const GOODS: [reward: string, cost: number, limit: number][] = [
  [suit(WOMAN), 400, 1],
  [suit(MAN), 320, 1],
  [tickets(1), 40, 10],
  [item(200044, 1), 60, 5],
  [item(200183, 1), 30, 10],
  [diamonds(50), 60, 5],
  [item(200011, 5), 20, 20],
  [item(200073, 5), 30, 10],
  [gold(80), 20, 10],
];

/**
 * Each list is numbered on its own from 1, so a refId means something only within its table. A
 * `way` of 0 leaves the task without a place to go to.
 */
const tables: SevenHappyRefs = {
  sevenHappyConfigRef: [{ refId: 1, suitIds: [WOMAN, MAN] }],
  sevenHappyTaskRef: TASKS.map(([desc, stat, targetValue, resetType, count, way], i) => ({
    ...{ refId: i + 1, desc, stat, targetValue, resetType, reward: magpies(count) },
    targetLocation: way ? `${way}` : '',
  })),
  sevenHappyChargeRef: CHARGES.map(([targetValue, resetType, reward], i) => ({
    ...{ refId: i + 1, stat: 'yuanPaid', targetValue, resetType, reward },
    desc: `${resetType === A_DAY ? '今天' : '累计'}充值满${targetValue}元`,
    targetLocation: `${eGetWayType.RECHARGE_DIAMOND}`,
  })),
  sevenHappyShopRef: GIFTS.map(([name, reward, cost, resetType, limit], i) => ({
    ...{ refId: i + 1, name, reward, cost, resetType, limit },
  })),
  sevenHappyExchangeRef: GOODS.map(([reward, cost, limit], i) => ({
    ...{ refId: i + 1, reward, cost: magpies(cost), limit },
  })),
};

export const plans: Plan<SevenHappyRefs>[] = [
  {
    ...weekOf('magpie'),
    key: 'magpie',
    type: net.CmdEnumActivityType.SevenHappy,
    name: '喜鹊搭桥',
    description: '天上缺一座桥。喜鹊来问，地上有没有人手。',
    farewell: '桥拆了，喜鹊都回了家。有一只飞得很慢，它在回头看。',
    icon: 'icon/dove',
    way: eGetWayType.DOUBLE_SEVENTH_FESTIVAL,
    fnId: eOpenRefId.DOUBLE_SEVENTH_FESTIVAL,
    feast: 'magpie',
    isMain: true,
    points: SEVEN_HAPPY_ITEM,
    late: { gold: 3, from: 'closeTime' },
    tables,
  },
];

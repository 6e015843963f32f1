/*
 * Turns a short list of stalls into the table of a three-day market where each koi offers one
 * parcel a day or more. It returns every 20 days, the same rhythm as the capsules of
 * `rechargeEgg.ts`, but with 7 in place of 17 as the second number.
 */
import { net } from '@gen/net';
import { eGetWayType, eOpenRefId } from '@/data/constants';
import { A_DAY } from '@/game/view/dynamicActivity/activityRules';
import type { PuckyRef } from '@/game/view/pucky/puckyRules';
import type { Plan } from '../activities';
import { diamonds, hours } from '../activities/rewardCells';
import { every } from '../activities/turns';

/** The first one sells nothing: it gives. */
const STALLS: [koi: string, name: string, words: string, reward: string, price: number, limit: number][] = [
  ['redBack', '红背', '它在这池子里最红。它不知道，水里没有镜子。', `${diamonds(20)},1_200011_2`, 0, 1],
  ['moustache', '八字胡', '像个掌柜。别的鱼有事，都游来问它。', hours(5), 100, 2],
  ['moon', '月牙', '背上有块白的，初三那么大，从来没圆过。', '1_200045_7', 80, 2],
  ['slow', '慢吞', '鱼食下去，它最后到。大家给它留着。', '1_200127_12', 80, 2],
  ['ink', '墨点', '让书生的笔甩了一下，从此认得几个字。', '1_200071_3,1_200070_3', 100, 1],
  ['onward', '不回头', '一直绕着圈往前游。它觉得，自己走了很远。', '1_200152_4', 70, 2],
];

/**
 * A price of 0 must not become a cell of zero diamonds, hence the check before `diamonds`. Limits
 * start over daily: 八字胡 costs 100 and sells twice a day, so six times in a run.
 */
const puckyRef: PuckyRef[] = STALLS.map(([koi, name, words, reward, price, limit], i) => ({
  ...{ refId: i + 1, koi, name, words, reward, cost: price ? diamonds(price) : '', limit, resetType: A_DAY },
}));

/** Six koi sell things, in days when no clothes are on sale. */
export const plans: Plan[] = [
  {
    key: 'koi',
    type: net.CmdEnumActivityType.pucky,
    name: '锦鲤集市',
    icon: 'icon/tropical-fish',
    description: '锦鲤集市开张。鱼不卖，鱼看着你买。',
    way: eGetWayType.PUCKY,
    fnId: eOpenRefId.Pucky,
    feast: 'lotus',
    begins: every(20, 7),
    runs: 3,
    claims: 0,
    tables: { puckyRef },
  },
];

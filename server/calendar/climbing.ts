/*
 * Describes a climb past ten keepers as one activity plan, with a reward for each keeper and
 * chests for the number of ledges passed. The lists are turned into numbered rows when the module
 * loads, and the plan carries them along with its texts and its week. Progress rests on a single
 * stat, LEDGES_PASSED, which the plan declares as its own and the chests measure.
 */
import { net } from '@gen/net';
import { eGetWayType, eOpenRefId } from '@/data/constants';
import { type ClimbingRefs, type ClimbingStageRef, LEDGES_PASSED } from '@/game/view/climbing/climbingRules';
import type { Plan } from '../activities';
import { diamonds } from '../activities/rewardCells';
import { weekOf } from '../activities/weeks';

/**
 * From the foot of the mountain to the top; the position becomes the refId, so a keeper added in
 * between renumbers all who follow. The share rises at every step, from 60 to 102, and passes 100
 * only for the last three. A look is either a number or the path of an icon.
 */
const KEEPERS: Omit<ClimbingStageRef, 'refId'>[] = [
  {
    name: '山脚茶棚',
    keeper: '卖茶的老汉',
    look: 300047,
    text: '上山的，先坐。下山的，也先坐。',
    beaten: '行，腿比嘴硬。上去吧，茶壶也带上。',
    share: 60,
    reward: '1_200011_3',
  },
  {
    name: '一百级',
    keeper: '数台阶的小孩',
    look: 310009,
    text: '九十八、九十九……你踩了没有？你别动！',
    beaten: '有一级是你新踩出来的。一百零一！',
    share: 70,
    reward: '1_200070_2',
  },
  {
    name: '歪脖子松',
    keeper: '陶松年',
    look: 300033,
    text: '它往左想，你就往右走。别催它。',
    beaten: '它给你抬了抬胳膊。一年也没几回。',
    share: 80,
    reward: '1_200071_2',
  },
  {
    name: '风口',
    keeper: '放风筝的姑娘',
    look: 300107,
    text: '借你站一下，线要断了。……站稳！',
    beaten: '你比石头管用。石头不会说闲话。',
    share: 88,
    reward: '1_200059_2',
  },
  {
    name: '半山亭',
    keeper: '两个下棋的',
    look: 310005,
    text: '谁赢了谁守门。我们下到第三年了。',
    beaten: '你替我们下完吧。……和了？那都下山吃面。',
    share: 94,
    reward: '1_200072_3',
  },
  {
    name: '回声崖',
    keeper: '回声',
    look: 'icon/speech-balloon',
    text: '你先说。你先说。',
    beaten: '走好。……走好。……有空来。',
    share: 98,
    reward: '1_200069_4',
  },
  {
    name: '雾里',
    keeper: '一头看不见的牛',
    look: 'icon/cow-face',
    text: '哞。（意思是：别急着迈那只脚。）',
    beaten: '雾开了。原来它一直站在路当中，替你挡着坑。',
    share: 100,
    reward: '1_200110_1',
  },
  {
    name: '晒袜石',
    keeper: '守着一排袜子的老伯',
    look: 310077,
    text: '石头暖和。别的事，山下的人想得多。',
    beaten: '送你一只，干的。另一只风借走了。',
    share: 100.5,
    reward: '1_200068_3',
  },
  {
    name: '倒长的瀑布',
    keeper: '接水的姑娘',
    look: 300122,
    text: '不是往上流，是风大。帽子给我拿着。',
    beaten: '接满了。你也喝一口，它刚想往下走。',
    share: 101,
    reward: '1_200023_1',
  },
  {
    name: '山顶',
    keeper: '一条空凳子',
    look: 'icon/chair',
    text: '（没人守。它看着你，一级一级上来的。）',
    beaten: '看得见你家屋顶。晾着的被子，该收了。',
    share: 102,
    reward: '1_200073_10',
  },
];

/**
 * One chest for every second ledge. The last asks for 10, exactly as many as there are keepers, so
 * with fewer keepers it would be out of reach. Each reward is a list of cells joined by a comma.
 */
const CHESTS: [after: number, reward: string][] = [
  [2, `${diamonds(30)},1_200011_3`],
  [4, `${diamonds(40)},1_200012_1`],
  [6, `${diamonds(60)},1_200073_8`],
  [8, `${diamonds(80)},1_200118_1`],
  [10, `${diamonds(120)},1_200118_3`],
];

/**
 * Keepers have no refId of their own by type, so the spread after it can't replace the number
 * given here.
 */
const tables: ClimbingRefs = {
  climbingStageRef: KEEPERS.map((keeper, i) => ({ refId: i + 1, ...keeper })),
  climbingChestRef: CHESTS.map(([targetValue, reward], i) => ({
    ...{ refId: i + 1, stat: LEDGES_PASSED, targetValue, reward },
  })),
};

/**
 * ownStats has to contain the stat that the chest rows name, so the two must be changed together.
 */
export const plans: Plan<ClimbingRefs>[] = [
  {
    key: 'climbing',
    type: net.CmdEnumActivityType.Climbing,
    name: '青蛙开嗓',
    description: '池塘里唱了一夜。往上走几层，听得更全。',
    farewell: '散场了。有一只还在唱，它没有下一场。',
    feast: 'lotus',
    icon: 'icon/mountain',
    way: eGetWayType.Climbing,
    fnId: eOpenRefId.Climbing,
    isMain: true,
    ...weekOf('climbing'),
    ownStats: [LEDGES_PASSED],
    tables,
  },
];

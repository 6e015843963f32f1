/*
 * Describes a three-day capsule machine: one row of settings and one row for each ball that can
 * come out. The settings tie it to yuanPaid with a step of 6 yuan, one free twist, and three
 * changes at 50 diamonds. It returns every 20 days.
 */
import { net } from '@gen/net';
import { eGetWayType } from '@/data/constants';
import type { EggRefs } from '@/game/view/welfare/eggRules';
import type { Plan } from '../activities';
import { diamonds, gold, item } from '../activities/rewardCells';
import { every } from '../activities/turns';

/**
 * There are 23 balls: eight of grade 1, six of grade 2, five of grade 3 and four of grade 4.
 * Position becomes refId, so new balls belong at the end. The plan gives each the same rate of 1,
 * so a rarer grade is not marked by its rate. Diamonds rise from 10 in grade 1 to between 280 and
 * 450 in grade 4.
 */
const BALLS: [name: string, words: string, reward: string, grade: number][] = [
  ['打嗝', '拧开，它打了个嗝，里头是汤味。', diamonds(10), 1],
  ['左脚袜', '只有左脚。右脚那颗，谁抽着了？', item(200011, 1), 1],
  ['回音', '你喂一声，它过一会儿才答应。', item(200070, 2), 1],
  ['橡皮屑', '搓成了一个小人，还有鼻子。', item(200067, 5), 1],
  ['四点半', '里头装着一小块下午。', gold(20), 1],
  ['打烊', '敲敲它，它说，明天请早。', item(200069, 10), 1],
  ['偷懒', '滚到一半，不滚了。', diamonds(10), 1],
  ['半句诗', '后半句在另一颗里，也不押韵。', item(200011, 2), 1],
  ['雨靴', '一晃，里头有水声。', diamonds(30), 2],
  ['糖纸', '空的。但是你听，沙沙的。', item(200073, 5), 2],
  ['咯咯', '里头有只鸡，或者一个很像鸡的人。', gold(60), 2],
  ['隔壁饭香', '隔着壳都闻得到，隔壁今天炖肉。', item(200012, 1), 2],
  ['没电了', '本来会发光。攥一会儿，又亮了。', item(200071, 2), 2],
  ['慢吞吞', '开了三刻钟。它不好意思，多给了点。', item(200068, 3), 2],
  ['双黄', '拧开是两颗小的。它们认识。', diamonds(100), 3],
  ['借过', '插队出来的。后头那颗还在嚷嚷。', diamonds(80), 3],
  ['枕头底下', '又软又沉，像藏过心事。', gold(200), 3],
  ['海那边', '贴着耳朵，有船在叫。', gold(200), 3],
  ['不许摇', '写着不许摇。你摇了。它笑了。', gold(250), 3],
  ['三分钟', '比别的球，早出来三分钟。', diamonds(450), 4],
  ['小太阳', '夜里放床头，猫会让出枕头来。', diamonds(300), 4],
  ['头等大事', '里头装着一顶很小的帽子，和一件大事。', diamonds(280), 4],
  ['鹅的蛋', '先别拧。门口那位，一直盯着你。', gold(500), 4],
];

/** In the days between two weeks of clothes a hen lays capsules. */
export const plans: Plan<EggRefs>[] = [
  {
    key: 'recharge-egg',
    type: net.CmdEnumActivityType.rechargeEgg,
    name: '充值扭蛋',
    icon: 'icon/chicken',
    description: '每天白扭一次，扭到什么算什么。',
    way: eGetWayType.RECHARGE_EGG,
    feast: 'spring',
    begins: every(20, 17),
    runs: 3,
    claims: 0,
    tables: {
      eggConfigRef: [{ refId: 1, stat: 'yuanPaid', yuan: 6, free: 1, changes: 3, changeCost: diamonds(50) }],
      eggBallRef: BALLS.map(([name, words, reward, grade], i) => ({
        refId: i + 1,
        name,
        words,
        reward,
        grade,
        rate: 1,
      })),
    } satisfies EggRefs,
  },
];

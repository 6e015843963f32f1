/*
 * Builds the plans for two runs of the same treasure activity. Each entry of `FEASTS` brings its
 * texts and a pair of suits, and the map at the end adds the shared settings, the result of
 * `weekOf` for its key and the tables from `tablesOf`. Those tables combine constants that both
 * runs share, so a change to a field, place or daily step affects both.
 */
import { net } from '@gen/net';
import { eCURRENCY_INITIAL_TYPE, eGetWayType, eOpenRefId } from '@/data/constants';
import { A_DAY } from '@/game/view/dynamicActivity/activityRules';
import { TREASURES, type TreasureRefs } from '@/game/view/treasure/treasureRules';
import type { Plan } from '../activities';
import { diamonds, item } from '../activities/rewardCells';
import { tokenTasks } from '../activities/tokenTasks';
import { weekOf } from '../activities/weeks';

/**
 * `TREASURE` is the ticket in the config table, the currency given to `tokenTasks` and the plan's
 * `points`; the three have to stay the same. The rates in `FIELDS` add up to 1000, so raising one
 * means lowering another.
 */
const { GOLD, TREASURE } = eCURRENCY_INITIAL_TYPE;

/** Around the island, in thousandths. The suits lie on the field without a reward. */
const FIELDS: [reward: string, rate: number, grade: number][] = [
  [diamonds(60), 60, 3],
  ['', 8, 5],
  [item(200115, 40), 120, 1],
  [item(200118, 2), 40, 4],
  [item(200099, 3), 30, 4],
  [item(200045, 3), 80, 3],
  [item(209001, 4), 80, 3],
  [item(200044, 1), 60, 3],
  [item(200012, 1), 80, 2],
  [item(200067, 25), 120, 1],
  [item(208002, 50), 100, 1],
  [item(200059, 2), 80, 2],
  [item(208003, 8), 100, 2],
  [item(GOLD, 100), 42, 3],
];

/** Where the fields are, and what is told of them. */
const PLACES: [place: string, tale: string][] = [
  ['外婆的针线筐', '摸到一枚顶针，和底下压着的东西。'],
  ['钟楼第九十级', '喘口气。宝贝在喘气的那一级。'],
  ['胖婶的油锅后头', '烫手，可是值得。'],
  ['桥墩的耳朵', '石头上有个洞，河水在里头存过东西。'],
  ['老周的零件盒', '分了三十六格。你要的在“不知道”那格。'],
  ['井台边', '桶提上来，半桶水，半桶惊喜。'],
  ['戏台的地板下', '谢临风跺了三脚，它自己弹出来了。'],
  ['菜窖最里头', '白菜抱着它睡了一冬天。'],
  ['邮筒底', '垫底的那件，收信人写着：谁来谁拿。'],
  ['鹅窝', '它挪了挪屁股。别道谢，快走。'],
  ['船底的压舱石', '有一块是空心的，顾南风不知道。'],
  ['你自己的鞋里', '走了一圈，原来硌脚的是它。'],
  ['灯塔的楼梯下', '垫了六年桌脚，守灯的说今天归你。'],
  ['风筝线那头', '收了一下午线，拴着的不是风筝。'],
];

/**
 * Keep the rows ascending: `tablesOf` takes `paidADay` from the last one, now 30. The position
 * also gives the `refId`, so 5 draws is row 1 and 30 draws row 4.
 */
const DAILY: [draws: number, reward: string][] = [
  [5, item(200011, 3)],
  [10, item(200068, 5)],
  [20, item(200118, 1)],
  [30, item(200044, 1)],
];

/**
 * Fields and places are matched by position: the first field has `refId` 1 and the first place. A
 * field without a place would throw here, since the `!` checks nothing at run time. An empty
 * reward, now only field 2, becomes both suits joined by a comma, and only such a field gets
 * `instead`, 1200 diamonds.
 */
function tablesOf(suitIds: [woman: number, man: number]): TreasureRefs {
  const suits = suitIds.map(id => `${net.CmdItemType.clothingSuit}_${id}_1`).join(',');
  return {
    treasureConfigRef: [{ price: diamonds(120), ticket: TREASURE, within: 30, paidADay: DAILY.at(-1)![0] }],
    treasureRef: FIELDS.map(([reward, rate, grade], i) => ({
      ...{ refId: i + 1, reward: reward || suits, rate, grade, place: PLACES[i]![0], tale: PLACES[i]![1] },
      ...(reward ? {} : { instead: diamonds(1200) }),
    })),
    treasureDailyRef: DAILY.map(([targetValue, reward], i) => ({
      ...{ refId: i + 1, stat: TREASURES, targetValue, resetType: A_DAY, reward },
    })),
    treasureTaskRef: tokenTasks(TREASURE, 1, 2),
  };
}

/**
 * The key also goes to `weekOf`, so it can't be renamed here alone. `suitIds` is taken out before
 * the rest is spread, and reaches the plan only through its tables.
 */
const FEASTS: (Pick<Plan, 'key' | 'name' | 'description' | 'farewell' | 'feast'> & {
  suitIds: [woman: number, man: number];
})[] = [
  {
    key: 'treasure-boats',
    name: '漏船大赛',
    description: '不漏的船不许报名。边舀水，边捞河里的宝贝。',
    farewell: '冠军沉了。他站在水里领的奖，水到膝盖。',
    feast: 'regatta',
    suitIds: [508035, 508063],
  },
  {
    key: 'treasure-beach',
    name: '海送回来的',
    description: '潮水退了，丢过的东西都躺在沙滩上，等人认。',
    farewell: '认走了九成。剩下的，大海说它再保管一年。',
    feast: 'harbour',
    suitIds: [508023, 508059],
  },
];

/** An island full of treasures, twice a year. */
export const plans = FEASTS.map(
  ({ suitIds, ...plan }): Plan<TreasureRefs> => ({
    ...plan,
    type: net.CmdEnumActivityType.Treasure,
    icon: 'icon/world-map',
    way: eGetWayType.DynamicTreasure,
    fnId: eOpenRefId.DynamicTreasure,
    isMain: true,
    points: TREASURE,
    late: { gold: 60, from: 'endTime' },
    ...weekOf(plan.key),
    tables: tablesOf(suitIds),
  }),
);

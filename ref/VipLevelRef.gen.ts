import { attemptsSold } from './VipModuleChallengeCountRef.gen.ts';

/** The name of each level, the experience that it takes, its package and what goes with it. */
const LEVELS: [name: string, vipScore: number, gift: string, words: string][] = [
  ['推门进来的', 0, '一杯白水', '坐，水不要钱。要不要买东西，喝完再说。'],
  ['叫得出名的', 60, '一碟瓜子', '名字记住了。姓什么，再来一回准记住。'],
  ['有位子的', 300, '靠窗的凳子', '靠窗那张，太阳走到哪儿，你挪到哪儿。'],
  ['不用看菜单的', 980, '老三样', '你刚坐下，小满已经盛好了。'],
  ['伞放柜上的', 2000, '一把不漏的伞', '谢临风试过。他难得说了句：还行。'],
  ['有后门钥匙的', 3500, '后门的钥匙', '后门没什么特别。就是离灶近，冬天暖和。'],
  ['猫不躲的', 6000, '一包猫口粮', '它看了你一眼，又睡了。这是最高的礼节。'],
  ['替人结过账的', 10000, '一张没写名的汤票', '上回你替人付的那碗，他后来又替别人付了。'],
  ['能进厨房的', 16000, '一条围裙', '进来可以。裴惊鸿说，手先别闲着。'],
  ['凳子认得的', 24000, '一只坐垫', '凳子让你坐出个坑。别人坐上去，都说合适。'],
  ['伙计肯顶嘴的', 36000, '一壶没记账的茶', '你要三碗，阿七只端两碗。他说你吃不下。'],
  ['帮着关过门的', 52000, '半截门闩', '门板有八块，第五块要提一下。你会了。'],
  ['外婆问起过的', 75000, '一封一行字的信', '信上写着：那个人，吃了没有？'],
  ['账本有一页的', 105000, '一页裱好的账', '整页都是你。最大的一笔，是下雨天送的姜。'],
  ['钟也认得的', 145000, '一根旧指针', '你一过桥，守钟人就说：快了，快了。'],
  ['不算客人的', 200000, '一块抹布', '自己盛，自己洗。抹布在老地方。'],
];

/** What only a VIP level opens, for good, the latest first. */
const OPENED: [level: number, text: string][] = [
  [9, '庆典有机会评上“举世无双”'],
  [6, '庆典有机会评上“万人空巷”'],
  [3, '庆典有机会评上“名动四方”'],
];

const garageOf = (level: number) => 40 + 4 * level;
const visitsSold = (level: number) => 2 + Math.ceil(level / 2);

/** What a level allows, in words, with what the one before did not have in front. The other tables say the same. */
function privilegesOf(level: number) {
  const visits = `每位名士，每天可多买${visitsSold(level)}次拜访`;
  const attempts = `各项次数用完后，每天可再买${attemptsSold(level)}次`;
  const garage = `车马行可停${garageOf(level)}辆座驾`;
  if (!level) return ['带货、竞技场等的次数会自动恢复', attempts, visits, garage];
  return [
    ...OPENED.filter(([at]) => at === level).map(([, text]) => text),
    `商店每天可多刷新${level}次`,
    visits,
    garage,
    attempts,
    ...OPENED.filter(([at]) => at < level).map(([, text]) => text),
  ];
}

/** Packages that cost diamonds, half of what is in them. All others are presents. */
const PRICED = [4, 8, 13];
const diamonds = (count: number) => `1_100002_${count}`;
const gold = (count: number) => `1_100005_${count}`;

const packageOf = (level: number) =>
  PRICED.includes(level)
    ? { price: diamonds(60 * level), reward: gold(400 * level) }
    : {
        price: '',
        reward: diamonds(150 + 100 * level),
      };

export default {
  columns: [
    'refId',
    'name',
    'vipScore',
    'price',
    'reward',
    'gift',
    'words',
    'new',
    'dec',
    'globalTalentBuyLimit',
    'garage',
  ],
  rows: LEVELS.map(([name, vipScore, gift, words], level) => {
    const { price, reward } = packageOf(level);
    const known = level ? privilegesOf(level - 1) : [];
    const [old, fresh] = [true, false].map(isOld => privilegesOf(level).filter(text => known.includes(text) === isOld));
    return [
      level,
      name,
      vipScore,
      price,
      reward,
      gift,
      words,
      fresh!.length,
      [...fresh!, ...old!].join('<br>'),
      visitsSold(level),
      garageOf(level),
    ];
  }),
};

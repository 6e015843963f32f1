/*
 * Builds the season passes: levels with a free and a paid reward, tasks that feed them, and a
 * shop. Two items run through it. PASS_EXP comes from tasks and raises the level; badges come from
 * levels and are spent in the shop. Tasks are the same in every season, while milestones, suits,
 * texts and product come from the Season entry. TURNS decides which season fills which stretch of
 * 28 days.
 */
import { net } from '@gen/net';
import { eCURRENCY_INITIAL_TYPE, eGetWayType, eOpenRefId } from '@/data/constants';
import { A_DAY, A_WEEK, IN_ALL } from '@/game/view/dynamicActivity/activityRules';
import { type EasyPassRefs, expOf, PASS_EXP, TOP_LEVEL } from '@/game/view/easyPass/easyPassRules';
import { PIECES } from '../../ref/clothes/wardrobe';
import { worthOfPiece } from '../../ref/ItemWorthRef.gen';
import type { Plan } from '../activities';
import { diamonds, gold, hours, item, stardust, suit, tickets, wishes } from '../activities/rewardCells';
import { every, takeTurns } from '../activities/turns';
import type { Stats } from '../stats';
import { PASS_TALES } from '../words/passTales';

const { EASY_PASS_EXCHANGE, NORMAL_CLOTHING_COIN } = eCURRENCY_INITIAL_TYPE;
const badges = (count: number) => item(EASY_PASS_EXCHANGE, count);

/**
 * A way of 0 stands for a task without a place to go to.
 */
type Work = [desc: string, stat: keyof Stats, targetValue: number, exp: number, way: number];

/**
 * All six together bring 1200 exp a day.
 */
const DAILY: Work[] = [
  ['今天登录，进门就算', 'loginDays', 1, 200, 0],
  ['拜访名士3次，空着手也让进', 'farVisits', 3, 200, 71],
  ['上街带货1场，嗓子留半句', 'livesSold', 1, 200, 27],
  ['举办庆典3次，散席记得关灯', 'celebrations', 3, 200, 15],
  ['培养伙伴10次', 'talentTrainings', 10, 200, 1],
  ['使用道具3次，口袋轻一点', 'itemsUsed', 3, 200, 28],
];
/**
 * Worth 3600 exp a week when all are done.
 */
const WEEKLY: Work[] = [
  ['处理店铺事件15件，先听完再说', 'shopEvents', 15, 600, 120],
  ['招募伙伴10次，聊聊也算认识', 'talentRecruits', 10, 600, 165],
  ['竞技场赢10场', 'arenaWins', 10, 600, 36],
  ['许愿10次，重样的也行', 'wishes', 10, 600, 73],
  ['研发新品15次，谁先尝？', 'productsDeveloped', 15, 600, 17],
  ['逛商城，买5样用得上的', 'goodsBought', 5, 600, 23],
];
/**
 * Counted over the whole season and worth 12000 exp in total.
 */
const SEASON: Work[] = [
  ['登录20天，这一季没白来', 'loginDays', 20, 2000, 0],
  ['走过主线30关', 'stages', 30, 1500, 3],
  ['商会建设15次，自带手套', 'guildBuilds', 15, 1500, 145],
  ['庄园里做出30件家具', 'manorFurnitureMade', 30, 1500, 272],
  ['给知己送礼20次，他会装作不急', 'soulmateGifts', 20, 1500, 63],
  ['缘由天定100次', 'soulmateMeetings', 100, 1500, eGetWayType.Yuan_You_Tian_Ding],
  ['给好友送花30朵', 'flowersGiven', 30, 1500, 45],
  ['在聊天里说20句话', 'messages', 20, 1000, eGetWayType.Chat],
];

/**
 * Numbers run on through the three lists, so a task added to DAILY shifts the refIds of all weekly
 * and season tasks.
 */
const tasks = [...DAILY, ...WEEKLY, ...SEASON].map((work, i) => {
  const [desc, stat, targetValue, exp, way] = work;
  // includes compares by identity, which works because the spread above keeps the very same
  // tuples. Copying them on the way would turn each task into IN_ALL.
  const resetType = DAILY.includes(work) ? A_DAY : WEEKLY.includes(work) ? A_WEEK : IN_ALL;
  const targetLocation = way ? `${way}` : '';
  return { refId: i + 1, desc, stat, targetValue, resetType, reward: item(PASS_EXP, exp), targetLocation };
});

/**
 * Costs are in badges. The season's suits are put before these rows, so with two suits the tickets
 * have refId 3.
 */
const EXCHANGE: [reward: string, cost: number, limit: number][] = [
  [tickets(1), 40, 10],
  [stardust(10), 40, 10],
  [wishes(1), 60, 5],
  [hours(2), 30, 10],
  [item(NORMAL_CLOTHING_COIN, 40), 30, 10],
  [item(200110, 2), 20, 20],
  [item(200071, 2), 20, 20],
];

/** A badge buys about as much of a suit as of anything else: a season brings enough for both. */
const WORTH_A_BADGE = 2;

/**
 * Prices a suit in badges, rounded to tens. If its pieces are worth 1230 in sum, half is 615, a
 * tenth of that 61.5, which rounds to 62 and gives 620. The row has the shape of EXCHANGE, with a
 * limit of one.
 */
function suitFor(suitId: number): (typeof EXCHANGE)[number] {
  // The sum starts at 0, so an id that matches no piece gives a price of 0 badges instead of an
  // error.
  const worth = PIECES.filter(piece => piece.suit === suitId).reduce((sum, { stars }) => sum + worthOfPiece(stars), 0);
  return [suit(suitId), 10 * Math.round(worth / WORTH_A_BADGE / 10), 1];
}

/** What every fifth level brings, from the first one on: to everybody, and to who has bought the pass. */
const milestonesOf = ({ frameId, suitIds }: Season): [base: string, advanced: string, instead?: string][] => [
  [item(200011, 6), item(200059, 2)],
  [gold(100), diamonds(400)],
  [item(200023, 2), diamonds(800)],
  [item(200068, 10), wishes(2)],
  [tickets(2), diamonds(900)],
  [item(200067, 20), item(NORMAL_CLOTHING_COIN, 100)],
  // Seasons come round again: whoever has the frame or the suits from an earlier one needs no second.
  [diamonds(100), item(frameId, 1), diamonds(300)],
  [item(200110, 5), diamonds(600)],
  [gold(200), diamonds(1000)],
  [wishes(1), item(NORMAL_CLOTHING_COIN, 200)],
  [diamonds(200), suitIds.map(suit).join(','), diamonds(800)],
];
/**
 * Picked by the level modulo 4. Badges stand at 0 and 2, so each even level between milestones
 * brings 40; moving rows changes which levels do.
 */
const ON_THE_WAY: [base: string, advanced: string, instead?: string][] = [
  [badges(40), gold(60)],
  [item(200011, 3), diamonds(150)],
  [badges(40), item(NORMAL_CLOTHING_COIN, 20)],
  [item(200069, 10), hours(1)],
];

const EVERY = 5;

/**
 * Combines plan texts with the config row. The frame is for milestonesOf and is not copied into
 * the config.
 */
type Season = Pick<Plan, 'name' | 'description' | 'feast' | 'farewell'> &
  Omit<EasyPassRefs['easyPassConfigRef'][number], 'refId'> & { frameId: number };

function tablesOf(tale: string[], season: Season): EasyPassRefs {
  const { productId, road, suitIds } = season;
  const milestones = milestonesOf(season);
  // Free and paid rows are both cut from this list, which keeps their numbers and targets level
  // with each other.
  const levels = Array.from({ length: TOP_LEVEL }, (_, i) => {
    const refId = i + 1;
    // Level 1 is stop 0, level 5 stop 1, level 30 stop 6 with the frame, level 50 stop 10 with the
    // suits. In between the result is a fraction, such as 0.6 for level 3.
    const stop = refId === 1 ? 0 : refId / EVERY;
    // No array has an entry at 0.6, so such a level falls through to ON_THE_WAY, as does a stop
    // past the last milestone. Level 3 takes entry 3 there, level 4 entry 0.
    const [base, advanced, instead] = milestones[stop] ?? ON_THE_WAY[refId % ON_THE_WAY.length]!;
    // The tale is read by the same stop, so only milestones have a text, and a tale needs eleven
    // of them.
    return { refId, stat: `${PASS_EXP}`, targetValue: expOf(refId), text: tale[stop], base, advanced, instead };
  });
  // Base rows lose the paid fields and rename base to reward. Advanced rows are put together by
  // hand, without the text, and marked isPaid.
  return {
    easyPassConfigRef: [{ refId: 1, productId, road, suitIds }],
    easyPassBaseRef: levels.map(({ base: reward, advanced: _, instead: __, ...level }) => ({ ...level, reward })),
    easyPassAdvancedRef: levels.map(({ refId, stat, targetValue, advanced: reward, instead }) => ({
      ...{ refId, stat, targetValue, reward, instead, isPaid: true },
    })),
    easyPassTaskRef: tasks,
    easyPassExchangeRef: [...suitIds.map(suitFor), ...EXCHANGE].map(([reward, cost, limit], i) => ({
      refId: i + 1,
      reward,
      cost: badges(cost),
      limit,
    })),
  };
}

/**
 * The keys must agree with PASS_TALES, which the compiler checks, and with TURNS, which it does
 * not.
 */
const SEASONS: Record<keyof typeof PASS_TALES, Season> = {
  garden: {
    name: '屋顶上的菜园',
    description: '八家铺子把土背上了屋顶。先种葱，看房梁答不答应。',
    farewell: '屋顶收完了。最高的那棵白菜，看见了海。',
    feast: 'spring',
    road: 'spring',
    suitIds: [508003, 508056],
    productId: 401,
    frameId: 1700022,
  },
  boat: {
    name: '借来的船',
    description: '顾南风借来条旧船，漏三处。全街修船，修好下河。',
    farewell: '船还了。船主说，比借走时多了个厨房。',
    feast: 'regatta',
    road: 'harvest',
    suitIds: [508013, 508063],
    productId: 402,
    frameId: 1700023,
  },
  scarf: {
    name: '最长的围巾',
    description: '罗绒绒起了个头，一家织一段，要从街头织到街尾。',
    farewell: '围巾拆成了八十条。每条都认得隔壁那条。',
    feast: 'snow',
    road: 'lanterns',
    suitIds: [508034, 508061],
    productId: 403,
    frameId: 1700024,
  },
};

/** Four weeks, the last day of which is for claims. */
const DAYS = 28;
/** Thirteen of them make a year, which begins in late October: knitting is for the cold, the garden for the warm months. */
const TURNS = {
  '1970-01-01': [
    ...['scarf', 'boat', 'scarf', 'boat', 'scarf'],
    ...['garden', 'boat', 'garden', 'boat', 'garden', 'boat', 'garden', 'boat'],
  ],
};
/**
 * One turn lasts 28 days, which the 27 days of runs and the one of claims fill exactly. Thirteen
 * turns come to 364 days.
 */
const turnOf = takeTurns(TURNS, every(DAYS));

/**
 * turnOf gets the bare key, as TURNS has it; the prefix pass- is only for the plan's own key.
 */
export const plans = Object.entries(SEASONS).map(([key, season]): Plan<EasyPassRefs> => {
  const { name, description, farewell, feast } = season;
  return {
    ...{ name, description, farewell, feast },
    key: `pass-${key}`,
    type: net.CmdEnumActivityType.EasyPassActivity,
    icon: 'icon/four-leaf-clover',
    way: eGetWayType.Easy_Pass,
    fnId: eOpenRefId.easyPass,
    begins: turnOf(key),
    runs: DAYS - 1,
    claims: 1,
    points: PASS_EXP,
    tables: tablesOf(PASS_TALES[key as keyof typeof PASS_TALES], season),
  };
});

/*
 * Makes two plans for each of six observatory editions: the event itself and a race for its stars,
 * both in the same week. The index of an edition, from zero, picks its row in EDITIONS and in the
 * maps; counted from one it picks its stages, its tales and its turn in the calendar. The texts
 * are read when the module loads, and tablesOf joins them with lists that are the same for each
 * edition. Star goals and dialogues meet through numbers counted from TALES.
 */
import { net } from '@gen/net';
import { ERankActivityType, eCURRENCY_INITIAL_TYPE, eGetWayType, eOpenRefId } from '@/data/constants';
import type { DialogueRef } from '@/data/ref/DialogueRefMgr';
import { A_DAY, IN_ALL } from '@/game/view/dynamicActivity/activityRules';
import type {
  ObservatoryBuffRef,
  ObservatoryConfigRef,
  ObservatoryGoalRef,
  ObservatoryGoodsRef,
  ObservatoryRefs,
  ObservatoryStageRef,
} from '@/game/view/observatory/observatoryRules';
import { STAR_SUITS } from '../../ref/clothes/feastSuits';
import { PIECES } from '../../ref/clothes/wardrobe';
import { worthOfPiece } from '../../ref/ItemWorthRef.gen';
import { dialogueTable } from '../../ref/story/dialogueTable';
import type { Plan } from '../activities';
import { diamonds, gold, item } from '../activities/rewardCells';
import { takeTurns } from '../activities/turns';
import { weekOf } from '../activities/weeks';
import { deeds, race } from '../race/plans';
import { readWords } from '../words';

const { ObservatoryTicket, StarCurrency } = eCURRENCY_INITIAL_TYPE;
const tickets = (count: number) => item(ObservatoryTicket, count);
const glints = (count: number) => item(StarCurrency, count);

/** What each edition is called in the tables, how it is drawn, and its suits. */
const EDITIONS: [fnId: eOpenRefId, way: eGetWayType, skin: number][] = [
  [eOpenRefId.Observatory1, eGetWayType.Observatory1, 4],
  [eOpenRefId.Observatory2, eGetWayType.Observatory2, 5],
  [eOpenRefId.Observatory3, eGetWayType.Observatory3, 3],
  [eOpenRefId.Observatory4, eGetWayType.Observatory4, 7],
  [eOpenRefId.Observatory5, eGetWayType.Observatory5, 8],
  [eOpenRefId.Observatory6, eGetWayType.Observatory6, 9],
];

/** Pairs of styles, a stage each. Each edition begins with another pair. */
const STYLES = [
  [5, 3],
  [1, 5],
  [2, 3],
  [6, 1],
  [4, 2],
  [3, 6],
  [6, 4],
];
/** What three stars take, of a full wardrobe. At the end clothes alone do it for few: the others ask the stars first. */
const SHARES = [0.6, 0.7, 0.8, 0.85, 0.9, 0.95, 1];

/**
 * value is a percentage for drop and score but a plain number of stars for star, as the texts say.
 * The chances add up to 85, not to a hundred.
 */
const BUFFS: [name: string, desc: string, kind: ObservatoryBuffRef['kind'], value: number, chance: number][] = [
  ['暖阳照路', '星芒掉落+20%', 'drop', 20, 40],
  ['月色正好', '服装得分+8%', 'score', 8, 30],
  ['三星同辉', '通关多得1星', 'star', 1, 15],
];

/**
 * The stat is a plain string here, so the compiler does not check it. readings, runs and presents
 * also stand in the plan's ownStats; the others do not.
 */
const TASKS: [name: string, stat: string, targetValue: number, reward: string, way?: eGetWayType][] = [
  ['今天也来看星星', 'loginDays', 1, tickets(3)],
  ['占星3次', 'readings', 3, tickets(2)],
  ['闯关3次', 'runs', 3, glints(15)],
  ['吃一顿别人的庆功宴', 'presents', 1, tickets(1)],
  ['举办庆典2次', 'celebrations', 2, tickets(2), eGetWayType.MARKETING_VIEW],
  ['处理店铺里的事件3次', 'shopEvents', 3, tickets(2), eGetWayType.LeafEvent],
  ['拜访名士3次', 'farVisits', 3, tickets(2), eGetWayType.Global_Talent],
];

/**
 * One for each night, by position: the third needs three login days. A seventh line would add a
 * seventh night.
 */
const SIGN_IN = [
  `${tickets(5)},${glints(20)}`,
  `${tickets(3)},${gold(60)}`,
  `${tickets(4)},${diamonds(30)}`,
  `${tickets(4)},1_200011_5`,
  `${tickets(5)},${diamonds(50)}`,
  `${tickets(6)},${glints(60)}`,
];

/**
 * Prices are bare numbers of glints, turned into a cost in tablesOf.
 */
const SHOP: [reward: string, price: number, resetType: number, limit: number][] = [
  [tickets(1), 12, A_DAY, 3],
  [gold(60), 20, A_DAY, 3],
  [diamonds(40), 40, IN_ALL, 5],
  ['1_200011_5', 25, IN_ALL, 6],
  ['1_209001_5', 50, IN_ALL, 6],
  ['1_200118_1', 60, IN_ALL, 4],
];

const GIFTS: [name: string, reward: string, cost: string, resetType: number, limit: number, productId?: number][] = [
  ['糖豆三颗', tickets(2), '', A_DAY, 1],
  ['夜宵一份', `${tickets(3)},${glints(10)}`, diamonds(60), A_DAY, 2],
  ['毯子和热茶', `${tickets(12)},${glints(60)}`, diamonds(220), IN_ALL, 3],
  ['糖豆一包', `${diamonds(600)},${tickets(8)}`, '', IN_ALL, 2, 321],
  ['望远镜一架', `${diamonds(3000)},${tickets(30)},${glints(200)}`, '', IN_ALL, 1, 322],
];

const goal = (name: string, stat: string, targetValue: number, reward: string) => ({ name, stat, targetValue, reward });
/**
 * The row is spread after the number, so a refId of its own would win over the counted one. Each
 * list counts from one again.
 */
const numbered = <Row extends object>(rows: Row[]) => rows.map((row, i) => ({ refId: i + 1, ...row }));

/**
 * The maps have to stand in the order of EDITIONS, because they are found by index and not by a
 * number of their own.
 */
const maps = readWords<'name' | 'text'>('observatory-maps');
/**
 * map is text here, counted from one. That is why it is compared with '1' or put through Number
 * first.
 */
const stages = readWords<'map' | 'name' | 'text' | 'done'>('observatory-stages');
const signs = readWords<'name' | 'text'>('observatory-signs');
const tales = readWords<'map' | 'begins' | 'ends'>('observatory-tale');
const feasts = readWords<'name' | 'door' | 'host' | 'guest' | 'last'>('observatory-feasts');

/** Each piece of some suits has a part of a tale. */
const TALES = 9_900_000;
/**
 * A tale is told by the narrator alone, in one even mood, so only the text changes.
 */
const told = (text: string) => ({ speaker: '旁白', mood: '平', sound: '', thing: '', lamps: '', text });

/**
 * Gives each tale of an edition two lines, its beginning and its end. The ids start again at TALES
 * + 1 for each edition, so they are unique only within an edition's own table.
 */
function dialoguesOf(edition: number) {
  const parts = tales.filter(({ map }) => Number(map) === edition + 1);
  const place = { place: '花园', hour: '晚上', music: 'storyCalm' };
  const { columns, rows } = dialogueTable(
    parts.map(({ begins, ends }, i) => ({ id: TALES + i + 1, ...place, lines: [told(begins), told(ends)] })),
    'ref0',
  );
  // dialogueTable gives rows as bare arrays, so each value is paired with its column name again.
  // The cast skips the type check: a renamed column would go unnoticed by the compiler.
  return rows.map(row => Object.fromEntries(columns.map((column, i) => [column, row[i]])) as unknown as DialogueRef);
}

/** Every third star brings a piece of the suit, and who has it all gets something to spend. */
function starGoals(suitId: number, male: boolean): Omit<ObservatoryGoalRef, 'refId'>[] {
  // The order of the pieces in the wardrobe is the order in which they are won.
  const pieces = PIECES.filter(({ suit }) => suit === suitId);
  // Only the stages of the first map are counted, and just for how many there are: each edition
  // has as many goals as the first has stages. A suit with more pieces than that would not be won
  // whole.
  return stages
    .filter(({ map }) => map === '1')
    .map((_, i) => {
      // Once the pieces run out this is undefined, and the goal brings 100 diamonds without an
      // instead.
      const piece = pieces[i];
      const reward = piece ? `${net.CmdItemType.clothing}_${piece.id}_1` : diamonds(100);
      const instead = piece && diamonds(worthOfPiece(piece.stars));
      // The second goal asks 3 * 2 = 6 stars. Its tale is TALES + 2, the id that dialoguesOf gives
      // to the second part, so both have to keep counting alike.
      return { ...goal('', 'stars', 3 * (i + 1), reward), instead, male, tale: TALES + i + 1 };
    });
}

/**
 * edition counts from zero, while the texts count maps from one; hence the + 1 when the stages are
 * picked.
 */
function tablesOf(edition: number): ObservatoryRefs {
  const [fnId, way, skin] = EDITIONS[edition]!;
  // Looked up by way, with the woman's suit first, as the star goals below take them.
  const suitIds = STAR_SUITS[way]!;
  const config: ObservatoryConfigRef = {
    fnId,
    skin,
    suitIds,
    feedback: 0,
    desc: maps[edition]!.text,
    cost: tickets(1),
    readings: 5,
    readingReward: glints(3),
    giftCount: 30,
    hostReward: `${diamonds(100)},${glints(60)}`,
    guestReward: `${glints(10)},${gold(20)}`,
    guestLimit: 3,
  };
  // The pairs of styles go round by remainder: the sixth edition, index 5, begins with the sixth
  // pair, and its third stage has (2 + 5) % 7 = 0, the first pair again. SHARES does not go round,
  // so an edition may have seven stages at most. Glints rise from 4 by one with each stage.
  const stage = ({ name, text, done }: (typeof stages)[number], i: number): Omit<ObservatoryStageRef, 'refId'> => ({
    ...{ name, desc: text, done, styles: STYLES[(i + edition) % STYLES.length]! },
    ...{ share: SHARES[i]!, drop: glints(4 + i) },
  });
  return {
    observatoryConfigRef: [config],
    observatoryStageRef: numbered(stages.filter(({ map }) => Number(map) === edition + 1).map(stage)),
    observatoryBuffRef: numbered(
      BUFFS.map(([name, desc, kind, value, chance]) => ({ name, desc, kind, value, chance })),
    ),
    observatorySignRef: numbered(signs.map(({ name, text: desc }) => ({ name, desc }))),
    observatoryTaskRef: numbered(
      TASKS.map(([name, stat, target, reward, way]) => ({
        ...goal(name, stat, target, reward),
        way,
        resetType: A_DAY,
      })),
    ),
    observatorySignInRef: numbered(SIGN_IN.map((reward, i) => goal(`第${i + 1}晚`, 'loginDays', i + 1, reward))),
    observatoryStarRef: numbered([...starGoals(suitIds[0], false), ...starGoals(suitIds[1], true)]),
    observatoryShopRef: numbered(
      SHOP.map(([reward, price, resetType, limit]) => ({ reward, cost: glints(price), resetType, limit })),
    ),
    observatoryGiftRef: numbered(
      GIFTS.map(([name, reward, cost, resetType, limit, productId]): Omit<ObservatoryGoodsRef, 'refId'> => {
        return { name, reward, cost, resetType, limit, productId };
      }),
    ),
    observatoryFeastRef: numbered(feasts),
    observatoryDialogueRef: dialoguesOf(edition),
  };
}

/** Several weeks of the calendar are under the stars: the editions have them in turn. A new one has a line of its own. */
const TURNS = {
  '1970-01-01': ['1', '2', '3', '4', '5', '6'],
};
/**
 * The common week. An edition takes over all of it but its beginning.
 */
const stars = weekOf('stars');
/**
 * Asked with the edition's number as text, so a new edition has to be named in TURNS as well as in
 * EDITIONS.
 */
const turnOf = takeTurns(TURNS, stars.begins);
const weekOfEdition = (i: number) => ({
  ...stars,
  begins: turnOf(`${i + 1}`),
});

/** Who picks the most stars. The list hangs at the observatory, not among the town's races. */
const starRace = (i: number, way: eGetWayType): Plan => ({
  ...race({
    ...{ key: `race-observatory-${i + 1}`, name: '摘星榜', icon: 'icon/telescope', feast: 'starry' },
    ...{ type: ERankActivityType.type24, title: '摘到的星', contest: '谁摘的星最多', stat: 'observatoryStars' },
    ...{ among: 'city', stages: deeds(5, 15, 30, 50, 75), goal: way },
  }),
  ...weekOfEdition(i),
  way,
  isOffer: true,
});

/**
 * The index has to be the same for event and race, since both get their beginning from it. Within
 * an edition the event comes first, then its race, which makes twelve plans in all.
 */
export const plans = EDITIONS.flatMap(([, way], i): (Plan<ObservatoryRefs> | Plan)[] => [
  {
    key: `observatory-${i + 1}`,
    type: net.CmdEnumActivityType.observatory,
    name: maps[i]!.name,
    icon: 'icon/telescope',
    description: '换身衣裳上山，一关一关，把星星点亮。',
    way,
    feast: 'starry',
    isMain: true,
    ...weekOfEdition(i),
    points: StarCurrency,
    late: { gold: 1, from: 'closeTime' },
    ownStats: ['readings', 'runs', 'presents', 'stars'],
    tables: tablesOf(i),
  },
  starRace(i, way),
]);

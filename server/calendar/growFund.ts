/*
 * Turns each line of FUNDS into a plan of its own that lasts for good. A Kind says what is counted
 * and how it is worded, and a Fund adds goals, rewards and a way to pay. Funds of the same kind
 * become pages 1 and 2 by their order in the list, and the page then decides the key, the
 * background and whether there are free rewards. Names and rewards are worked out at loading, but
 * the value of a fund only when somebody reads it.
 */
import { net } from '@gen/net';
import { eGetWayType } from '@/data/constants';
import {
  ALSO_FREE,
  FOR_ITEMS,
  FOR_MONEY,
  type FundTaskRef,
  type FundTypeRef,
  type GrowFundRefs,
} from '@/game/view/growFund/growFundRules';
import { worthOf } from '@/game/view/item/worth';
import identities from '../../ref/PlayerIdentityRef.json' with { type: 'json' };
import type { Plan } from '../activities';
import { coins, diamonds, gold, item, tickets } from '../activities/rewardCells';
import { every } from '../activities/turns';
import type { Stats } from '../stats';

const cloth = (count: number) => item(200068, count);
const saleTickets = (count: number) => item(200151, count);

/**
 * What a group of funds has in common. Its type also sorts funds into pages and goes into the plan
 * key, so no two kinds may share one.
 */
interface Kind {
  type: number;
  stat: keyof Stats;
  /** What is to be reached, with the count in place of "{0}". */
  desc: string;
  way: eGetWayType;
  /**
   * Gets the index of the goal, counted from zero; the six kinds below pay the same whatever it
   * is.
   */
  free: (nth: number) => string;
}

const LEVEL: Kind = { type: 1, stat: 'playerLevel', desc: '角色等级达到{0}级', way: 142, free: () => coins(3) };
const CLOTHES: Kind = { type: 3, stat: 'clothes', desc: '收集服装{0}件', way: 41, free: () => cloth(5) };
const STORY: Kind = { type: 4, stat: 'stages', desc: '通关剧情第{0}关', way: 3, free: () => coins(3) };
const PARTNERS: Kind = { type: 5, stat: 'talentsJoined', desc: '收集伙伴{0}位', way: 165, free: () => tickets(1) };
const SALES: Kind = { type: 6, stat: 'saleStages', desc: '通关带货第{0}关', way: 27, free: () => saleTickets(1) };
const IDENTITY: Kind = { type: 8, stat: 'identity', desc: '身份提升到{0}', way: 140, free: () => gold(50) };

/** So many goals, from the first one on, so far apart. */
const goals = (first: number, step: number, count: number) => Array.from({ length: count }, (_, i) => first + i * step);

/**
 * The second fund of a kind takes up after the first: levels run from 20 to 100, then from 104 to
 * 140.
 */
type Fund = [
  kind: Kind,
  imgTitle: string,
  name: string,
  fundDesc: string,
  goals: number[],
  /** In turn. */
  rewards: string[],
  productId: number,
];

/** Products from 411 on; the one without is paid with diamonds. */
const FUNDS: Fund[] = [
  [LEVEL, 'door', '门框上的线', '外婆量过一街的孩子，如今轮到掌柜了。', goals(20, 10, 9), [diamonds(400)], 411],
  [LEVEL, 'chair', '椅子上的线', '门框不够高了。站到椅子上量。', goals(104, 4, 10), [diamonds(700)], 412],
  [CLOTHES, 'dress', '柜门关得上', '头几件，还能一件一件挂。', goals(20, 20, 10), [cloth(60), diamonds(550)], 413],
  [
    CLOTHES,
    'coat',
    '柜门关不上',
    '顾长安来看过，说该换柜子的不是你。',
    goals(240, 30, 12),
    [cloth(120), diamonds(1000)],
    414,
  ],
  [
    STORY,
    'teapot',
    '说书的茶钱',
    '听到要紧的地方，他就端茶。这是那杯茶钱。',
    goals(30, 30, 10),
    [gold(300), diamonds(550)],
    415,
  ],
  [STORY, 'scroll', '且听下回', '茶喝完了。书才说到一半。', goals(340, 40, 11), [gold(500), diamonds(1200)], 416],
  [
    PARTNERS,
    'chopsticks',
    '多摆一双筷子',
    '来一位，添一双。筷子筒先满了。',
    goals(8, 2, 10),
    [gold(300), diamonds(520)],
    417,
  ],
  [
    PARTNERS,
    'cooked-rice',
    '拼桌费',
    '桌子不够，拼。拼到第四张，猫坐了主位。',
    goals(28, 2, 12),
    [gold(600), diamonds(1000)],
    418,
  ],
  [
    SALES,
    'megaphone',
    '吆喝本钱',
    '开口头一句最贵。我们先垫上。',
    goals(2, 2, 10),
    [saleTickets(2), diamonds(600)],
    419,
  ],
  [
    SALES,
    'honey-pot',
    '润嗓子钱',
    '快嘴刘推荐蜜糖水。这回他只推荐了一遍。',
    goals(22, 2, 10),
    [saleTickets(4), diamonds(1300)],
    420,
  ],
  [IDENTITY, 'identification-card', '新名片', '头衔改了，住址没改。找你的人还走老路。', goals(2, 1, 4), [gold(400)], 0],
  [IDENTITY, 'card-index', '名片的背面', '正面印头衔。背面印的是，饭点别来。', goals(6, 1, 5), [diamonds(1400)], 421],
];

/**
 * In diamonds, asked when productId is 0.
 */
const DEPOSIT = 300;
/**
 * By page: the first fund of a kind gets spring, the second harvest. A third fund of one kind
 * would need a third entry, or its bg is undefined.
 */
const ROADS = ['spring', 'harvest'] as const;
/** Longer than anybody will play. */
const ALWAYS = 100_000;

/**
 * An identity is shown by its name in the table, anything else by the bare number. The comparison
 * is strict and a missing row throws at loading, so each identity goal needs a row there.
 */
const nameOf = ({ type }: Kind, count: number) =>
  type === IDENTITY.type ? `${identities.rows.find(([refId]) => refId === count)![1]}` : `${count}`;

function tablesOf([kind, imgTitle, name, fundDesc, counts, rewards, productId]: Fund, page: number): GrowFundRefs {
  // The part that free and paid rows share. Both rows of one goal thus have the same refId, stat
  // and target.
  const stone = (count: number, i: number) => ({
    refId: i + 1,
    stat: kind.stat,
    targetValue: count,
    name: nameOf(kind, count),
  });
  // For level 20, "角色等级达到{0}级" becomes "角色等级达到20级". Only the first "{0}" is filled in.
  const task = (count: number, i: number): Omit<FundTaskRef, 'reward'> => ({
    ...stone(count, i),
    desc: kind.desc.replace('{0}', nameOf(kind, count)),
    targetLocation: `${kind.way}`,
  });
  // The rewards go round by remainder: in the first clothes fund 20 pieces bring cloth, 40 bring
  // diamonds, and 60 bring cloth again.
  const paid = counts.map((count, i) => ({ ...task(count, i), reward: rewards[i % rewards.length]!, isPaid: true }));
  const type: FundTypeRef = {
    refId: 1,
    type: kind.type,
    page,
    name,
    fundDesc,
    bg: ROADS[page - 1]!,
    imgTitle,
    /** The list of what things are worth is read later than the plans. */
    get value() {
      // Summed up anew at each read. Spreading or copying this row while the plans are built would
      // read it at once, before the list of worths is there.
      return Math.floor(worthOf(paid.map(({ reward }) => reward).join(',')));
    },
    priceType: productId ? FOR_MONEY : FOR_ITEMS,
    rewardType: page === 1 ? ALSO_FREE : 1,
    productId: productId || undefined,
    cost: productId ? '' : diamonds(DEPOSIT),
  };
  return {
    growFundTypeRef: [type],
    growFundFreeRef: page === 1 ? counts.map((count, i) => ({ ...stone(count, i), reward: kind.free(i) })) : [],
    growFundTaskRef: paid,
  };
}

/** Whoever reaches something in the city gets something for it, as long as the city stands. */
export const plans = FUNDS.map((fund, i): Plan<GrowFundRefs> => {
  const [{ type }, , name, description] = fund;
  // Counts the funds of this kind up to and including this one. The coat is fourth in the list and
  // second of type 3, so it is page 2 with the key fund-3-2. Another clothes fund put before it
  // would change both.
  const page = FUNDS.slice(0, i + 1).filter(([kind]) => kind.type === type).length;
  return {
    ...{ name, description },
    key: `fund-${type}-${page}`,
    type: net.CmdEnumActivityType.GrowFundActivity,
    icon: 'icon/potted-plant',
    way: eGetWayType.Cheng_Zhang_Ji_Jing,
    feast: 'harvest',
    isOffer: true,
    isForLife: true,
    begins: every(ALWAYS),
    runs: ALWAYS,
    claims: 0,
    tables: tablesOf(fund, page),
  };
});

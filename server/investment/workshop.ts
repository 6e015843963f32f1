/*
 * Leads a player's projects from offer to finished product and builds the messages that describe
 * them. A project starts as notAccepted, begin turns it to developing, inject raises its progress
 * up to WHOLE, and finish makes it endOfProject. They all share the one list in
 * player.atelier.projects and sort it out by state, so a change of state is what moves a project
 * along. begin, inject and finish check their conditions before they touch the project.
 */
import { CmdCode, net } from '@gen/net';
import type { InvestmentRef } from '@gen/refs';
import { eOpenRefId, eCURRENCY_INITIAL_TYPE as Item } from '@/data/constants';
import { ConstantRefMgr } from '@/data/ref/ConstantRefMgr';
import { InvestmentRefMgr } from '@/data/ref/InvestmentRefMgr';
import { elistType, eState, isUnlocked, ORDERS, partOf, WHOLE } from '@/game/view/investment/investmentRules';
import { draw, pick } from '@/qj/util/chance';
import { refillAttempts } from '../features/vip';
import { listOf, recordOf } from '../grow';
import { toItems } from '../items';
import type { Player } from '../Player';
import { ResultCode, refuse } from '../refuse';
import { tally } from '../stats';

/**
 * fillOffers tops the list up to this many projects that are not accepted yet.
 */
const OFFERS = 4;
/** Of a hundred injections so many bring an idea that does more than a whole step. */
const IDEAS = 10;
/**
 * More than the best ordinary gain in WORK, which ends at 100.
 */
const IDEA = 160;
const SLIP = [10, 20] as const;
const WORK = [60, 100] as const;

/**
 * The pattern that fillOffers clones for a new project. Its values are the starting values, and
 * its shape is the type.
 */
const project = {
  id: 0,
  refId: 0,
  identityRefId: 1,
  state: eState.notAccepted,
  progress: 0,
  isSlip: false,
  times: 0,
  isAuto: false,
  /** Until when it can't be offered to the city, or the guild, again; 0 before the first time. And when friends were. */
  worldTime: 0,
  guildTime: 0,
  friendTime: 0,
  /** Who was asked, and until when he can answer. */
  invited: {} as Record<number, number>,
  /** Once it is listed: what waits to be collected. */
  outcome: {
    partnerId: 0,
    partnerRefId: 0,
    sales: 0,
    reward: '',
    special: '',
    targetReward: [] as net.ICmdItemVO[],
  },
};
export type Project = typeof project;

export const state = {
  atelier: {
    lastId: 0,
    projects: listOf(project),
    /** By kind: how many were finished, and how many were sold. */
    history: recordOf({ count: 0, sold: 0 }),
    partners: {} as Record<number, number>,
    /** Who asks for a listing together, with what, and until when. */
    invitations: listOf({ playerId: 0, uniqueId: 0, refId: 0, until: 0 }),
    /** The hour of which a resident has given his piece away. */
    givenAt: 0,
    config: {
      autoChooseOrder: 1,
      autoRefresh: false,
      autoNotFit: true,
      coopType: [elistType.Friend, elistType.World] as number[],
      publishOrder: 5,
      publishType: [] as number[],
    },
  },
};

type Kept = typeof state;
/**
 * Merges the fields of state into Player for the type checker, so a setting added above is known
 * on player.atelier without a second declaration.
 */
declare module '../Player' {
  interface Player extends Kept {}
}

/**
 * An unknown refId is refused here, so callers use the row without a check of their own.
 */
export const refOf = (refId: number) => InvestmentRefMgr.it.getRef(refId) ?? refuse(ResultCode.badRequest);
export const rewardRefOf = ({ level }: Player) => InvestmentRefMgr.it.getRewardRef(level);

/**
 * A whole number with both ends included: for [10, 20] the random part runs from 0 to 10, which
 * gives 10 to 20.
 */
const between = ([from, to]: readonly [number, number]) => from + Math.floor(Math.random() * (to - from + 1));

/**
 * The array is new but the projects in it are the player's own, so changing one of them changes
 * his state.
 */
export const projectsIn = ({ atelier }: Player, ...states: eState[]) =>
  atelier.projects.filter(({ state }) => states.includes(state));

/**
 * begin refuses a second project while one is developing, so the first is the one; undefined if
 * there is none.
 */
export const currentOf = (player: Player) => projectsIn(player, eState.developing)[0];

/** His project of that number, if it is in that state. */
export const find = (player: Player, id: number, state: eState) =>
  projectsIn(player, state).find(one => one.id === id) ?? refuse(ResultCode.productGone);

export const remove = ({ atelier }: Player, gone: Project) => {
  // Compares by identity: pass the object from the list, for a copy would remove nothing.
  atelier.projects = atelier.projects.filter(one => one !== gone);
};

function isKnown({ atelier }: Player, ref: InvestmentRef) {
  // A kind he never finished has no record and counts as 0.
  const countOf = (refId: number) => atelier.history[refId]?.count ?? 0;
  const total = Object.values(atelier.history).reduce((sum, { count }) => sum + count, 0);
  return isUnlocked(ref, countOf, total);
}

const isLocked = (player: Player) => (ref: InvestmentRef) => !isKnown(player, ref);

/** Any of these products, the good ones rarely. */
export function drawRef(refs = InvestmentRefMgr.it.getRefs(), random = Math.random) {
  // Orders without a product among refs are left out, so the order drawn below has something to
  // pick from. refs must not be empty.
  const orders = ORDERS.filter(order => refs.some(ref => ref.order === order));
  // The order is drawn first and the product within it afterwards, so ten products in one order
  // don't make that order more frequent than its weight says.
  const chosen = draw(orders, order => InvestmentRefMgr.it.getOrderRef(order)!.weight, random);
  return pick(
    refs.filter(({ order }) => order === chosen),
    random,
  )!;
}

/** Puts new projects into the free places of the list. */
export function fillOffers(player: Player) {
  const { atelier } = player;
  // Worked out once, since filling the list does not change the history that unlocks products.
  const locked = new Set(InvestmentRefMgr.it.getRefs().filter(isLocked(player)));
  for (let missing = OFFERS - projectsIn(player, eState.notAccepted).length; missing > 0; missing--) {
    // Built anew in each round, so it contains the offer just added and no kind is offered twice
    // at once. A product under development does not count and may be offered again.
    const shown = new Set(projectsIn(player, eState.notAccepted).map(({ refId }) => refId));
    const free = InvestmentRefMgr.it.getRefs().filter(ref => !locked.has(ref) && !shown.has(ref.refId));
    const { refId } = drawRef(free);
    const { identityRefId } = player;
    // A deep clone gives each project its own invited and outcome; a shallow one would share them
    // among all projects. lastId is raised first, so ids begin at 1 and are not used again after a
    // project is gone.
    atelier.projects.push({ ...structuredClone(project), id: ++atelier.lastId, refId, identityRefId });
  }
}

/**
 * Drops the offers and draws a full set; projects in other states stay. A kind just dropped may
 * come back.
 */
export function newOffers(player: Player) {
  player.atelier.projects = player.atelier.projects.filter(({ state }) => state !== eState.notAccepted);
  fillOffers(player);
}

const capacity = () => Number(ConstantRefMgr.it.getConstantRefById('investmentCapacity')!.value);
/**
 * Finished and listed products take up the room, the one being developed does not. With a capacity
 * of 10, seven finished and three listed fill it.
 */
export const isFull = (player: Player) => projectsIn(player, eState.endOfProject, eState.listing).length >= capacity();

export function begin(player: Player, id: number) {
  const next = find(player, id, eState.notAccepted);
  if (isFull(player)) refuse(ResultCode.productsFull);
  if (currentOf(player)) refuse(ResultCode.workshopBusy);
  if (!injectionsOf(player)) refuse(ResultCode.injectionShort);
  next.state = eState.developing;
  // Must come after the change of state: only then is one offer missing, and it gets replaced.
  fillOffers(player);
  return next;
}

/**
 * Refills before it counts, so the number includes what the refill adds. Asking may therefore
 * change the player.
 */
export function injectionsOf(player: Player) {
  refillAttempts(player, Item.INJECTION_NUM);
  return player.count(Item.INJECTION_NUM);
}

/** What a cell of the tables is worth to him now: seconds of income are coins. */
export const worth = ({ makeMoneySpeed }: Player, cell: string) =>
  toItems([cell]).map(item =>
    item.itemRefId === Item.SECOND_MAKE_MONEY
      ? { ...item, itemRefId: Item.DOLLAR, count: Math.min(item.count * makeMoneySpeed, Number.MAX_SAFE_INTEGER) }
      : item,
  );

/**
 * The price follows his level and income, then the product: 30 seconds of income at a speed of 5
 * are 150 coins, and for a product with times 2 it is 300.
 */
export function injectionCost(player: Player, refId: number) {
  const { onceCost } = rewardRefOf(player);
  return worth(player, onceCost).map(item => ({ ...item, count: item.count * refOf(refId).times }));
}

/** Some work on the current project. Whoever has just slipped takes care. */
export function inject(player: Player, current: Project) {
  const { order } = refOf(current.refId);
  if (current.progress >= WHOLE) refuse(ResultCode.productFinished);
  if (!injectionsOf(player)) refuse(ResultCode.injectionShort);
  const cost = injectionCost(player, current.refId);
  player.pay(Item.INJECTION_NUM, 1);
  for (const { itemRefId, count } of cost) player.pay(itemRefId, count);
  const chance = Math.random() * 100;
  // The right side still reads the outcome of the last injection, so two slips never follow each
  // other.
  current.isSlip = !current.isSlip && chance < InvestmentRefMgr.it.getOrderRef(order)!.risk;
  // One roll decides everything: its low end is a slip, its top an idea. With a risk of 15, a roll
  // of 8 slips and gains 10 to 20, a roll of 95 gains 160, and the rest gain 60 to 100. A roll of
  // 8 right after a slip counts as ordinary work.
  const gain = current.isSlip ? between(SLIP) : chance >= 100 - IDEAS ? IDEA : between(WORK);
  // What goes beyond WHOLE is lost, so progress never passes it.
  current.progress = Math.min(current.progress + gain, WHOLE);
  current.times++;
  // The reward depends on level and order, not on the gain, so a slip earns it too.
  return { cost, reward: player.grant(partOf(rewardRefOf(player).onceReward, order)) };
}

/** What became of the projects of one kind. */
export function recordOfKind({ atelier: { history } }: Player, refId: number) {
  // Made on first use. The record returned is the live one, which finish counts up.
  history[refId] ??= { count: 0, sold: 0 };
  return history[refId];
}

export function finish(player: Player, current: Project) {
  if (current.progress < WHOLE) refuse(ResultCode.productUnfinished);
  current.state = eState.endOfProject;
  // Counted before the push below, so the history sent has the new number and whatever it unlocks.
  recordOfKind(player, current.refId).count++;
  tally(player, 'productsDeveloped');
  player.push(CmdCode.InvestmentHistoryBc, { info: historyOf(player) });
}

export const describeBase = ({ id, refId, identityRefId, state, outcome }: Project): net.ICmdInvestmentBaseInfo => ({
  uniqueId: id,
  identityRefId,
  investmentRefId: refId,
  investmentOrder: refOf(refId).order,
  state,
  reward: outcome.reward,
});

/**
 * A time of 0 means never sent. The flags stay true after the waiting time is over, so compare the
 * times to know whether sending is possible again.
 */
export const describeEnding = ({ worldTime, guildTime, invited }: Project): net.ICmdInvestmentEndingInfo => ({
  worldFlag: worldTime > 0,
  nextSendToWorldTime: worldTime,
  guildFlag: guildTime > 0,
  nextSendToGuildTime: guildTime,
  Infos: Object.entries(invited).map(([id, until]) => ({ playerId: Number(id), nextSendToPlayerTime: until })),
});

export function describe(one: Project): net.ICmdInvestmentInfo {
  const { state, progress, isAuto, times, isSlip } = one;
  // count carries the progress of the project here, not how many injections the player holds.
  const injectionProcess = {
    itemRefId: Item.INJECTION_NUM,
    count: progress,
    lock: false,
    itemType: net.CmdItemType.item,
  };
  return {
    baseInfo: describeBase(one),
    injectionInfo:
      state === eState.developing ? { injectionProcess, autoFlag: isAuto, injectionTimes: times, isSlip } : undefined,
    endingInfo: state === eState.endOfProject ? describeEnding(one) : undefined,
    isReciveReward: state === eState.listing ? false : undefined,
  };
}

/**
 * Lists all kinds in the tables, also those he never finished, with a count of 0.
 */
export const historyOf = (player: Player): net.ICmdInvestmentHistoryInfo[] =>
  InvestmentRefMgr.it.getRefs().map(ref => ({
    investmentRefId: ref.refId,
    unlocked: isKnown(player, ref),
    count: player.atelier.history[ref.refId]?.count ?? 0,
  }));

export const FN = eOpenRefId.investor;

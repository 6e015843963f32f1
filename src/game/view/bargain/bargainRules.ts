import type { net } from '@gen/net';
import type { BargainEffectRef, BargainStageRef, BargainTrickRef } from '@gen/refs';
import { BargainRefMgr } from '@/data/ref/BargainRefMgr';
import { TalentRefMgr } from '@/data/ref/TalentRefMgr';

/** The sales that earn each grade, c to ss. */
export const GRADE_SALES = [2000, 8400, 8900, 9400, 11_200];
export const GRADES = ['c', 'b', 'a', 's', 'ss'];
export const A = 3;
/** This grade opens the way to the next stage. */
export const S = 4;
export const SS = 5;
/** Who sends his customers home gets no better grade. */
export const EARLY_GRADE = 1;
/** So many effects last at a time. */
export const EFFECT_SLOTS = 3;
export const GUEST_TALENTS = 5;
/** The most attempts that one sweep uses. */
export const SWEEPS = 99;

const LONGEST_RUN = 8;
const SHORTEST_RUN = 4;
/** What the rich guest buys, as a share of all that was sold before. */
const GUEST_SALES = 0.25;
const GUEST_POWER = 0.8;
/** Each partner whose trade he likes adds to the team's 势力. */
const LIKED = 0.05;

export const gradeOf = (sales: number) => GRADE_SALES.filter(needed => sales >= needed).length;

/** A team that is too weak for a stage is tired sooner. */
export const runLength = (power: number, recommended: number) =>
  Math.min(Math.max(Math.round(LONGEST_RUN * Math.sqrt(power / recommended)), SHORTEST_RUN), LONGEST_RUN);

type Kind =
  | 'sales'
  | 'fitting'
  | 'free'
  | 'choices'
  | 'safe'
  | 'guest'
  | 'power'
  | 'more'
  | 'insight'
  | 'costly'
  | 'gift'
  | 'reward'
  | 'slow'
  | 'count';
type Held = readonly Pick<net.ICmdEffect, 'effectRefId'>[];

const refOf = ({ effectRefId }: Held[number]) => BargainRefMgr.it.getEffect(effectRefId)!;
const isKind = ({ kind }: BargainEffectRef, wanted: Kind) => kind === wanted;

/** What the effects of one kind come to together. */
export const effectSum = (effects: Held, kind: Kind) =>
  effects.map(refOf).reduce((sum, ref) => sum + (isKind(ref, kind) ? ref.value : 0), 0);

/** The others do what they do at once. */
export const lasts = (kind: string) => kind !== 'count' && kind !== 'choices';

/** Event 7 has the choices 71 and 72. */
const CHOICE = 10;
export const choiceIds = (eventRefId: number) => [1, 2].map(i => eventRefId * CHOICE + i);

export function eventOf(choiceRefId: number) {
  const ref = BargainRefMgr.it.getEvent(Math.floor(choiceRefId / CHOICE))!;
  const isFirst = choiceRefId % CHOICE === 1;
  const { choice1, choice2, result1, result2 } = ref;
  return { ref, choice: isFirst ? choice1 : choice2, result: isFirst ? result1 : result2 };
}

/** How many attempts a trick takes now. */
export function costOf(trick: BargainTrickRef, effects: Held, left: number) {
  if (effectSum(effects, 'free')) return 0;
  return Math.min(trick.cost + (effectSum(effects, 'slow') ? 1 : 0), Math.max(left, trick.cost));
}

const FITS = 1.3;
const PUTS_OFF = -0.9;

/** Whether a customer likes to be sold to like this: 1 yes, -1 it drives him away. */
export function tasteFor({ suits, putsOff }: BargainTrickRef, customer: number) {
  if (suits.split('|').includes(`${customer}`)) return 1;
  return putsOff === customer ? -1 : 0;
}

/** What a trick sells to the customers of a stage. */
export function salesOf(trick: BargainTrickRef, customer: number, effects: Held) {
  const taste = tasteFor(trick, customer);
  const sum = (kind: Kind) => effectSum(effects, kind) / 100;
  let rate = 1 + sum('sales') + sum('slow');
  if (trick.cost > 1) rate += sum('costly');
  if (taste > 0) rate += FITS + sum('fitting');
  if (taste < 0 && !sum('safe')) rate += PUTS_OFF;
  return Math.round(trick.share * Math.max(rate, 0)) + effectSum(effects, 'more');
}

/** As hard to please as the stage, for a team that is up to it. */
export const guestPower = ({ recommendPower }: BargainStageRef) => Math.round(recommendPower * GUEST_POWER);

export const guestSales = (score: number, effects: Held) =>
  Math.round(score * GUEST_SALES * (1 + effectSum(effects, 'guest') / 100));

export const likes = (guestRefId: number, talentRefId: number) =>
  BargainRefMgr.it
    .getGuest(guestRefId)!
    .trades.split('|')
    .includes(`${TalentRefMgr.it.getTalentRefById(talentRefId)!.trade}`);

/** How much stronger a team is before the guest of a stage, for who was sent and what happened before. */
export const guestFavour = (guestRefId: number, talentRefIds: readonly number[], effects: Held) =>
  1 + effectSum(effects, 'power') / 100 + LIKED * talentRefIds.filter(id => likes(guestRefId, id)).length;

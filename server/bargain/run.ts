import type { net } from '@gen/net';
import type { BargainTrickRef } from '@gen/refs';
import { BargainRefMgr } from '@/data/ref/BargainRefMgr';
import { choiceIds, costOf, EFFECT_SLOTS, salesOf, tasteFor } from '@/game/view/bargain/bargainRules';
import { pick } from '@/qj/util/chance';
import { listOf } from '../grow';
import { ResultCode, refuse } from '../refuse';

const CHOICES = 3;
/** Something unexpected happens after every so many tricks. */
const EVENT_EVERY = 2;
/** So many tricks in a row that customers liked bring an effect, by the trick's kind. */
const STREAK = 2;
const STREAK_EFFECTS: Record<string, number> = {
  'bargain-tasting': 1,
  'bargain-story': 3,
  'bargain-pair': 10,
  'bargain-countdown': 13,
};

/** A sale that a player is in the middle of. */
export const freshRun = {
  /** 0 while there is none. */
  stageRefId: 0,
  leftCount: 0,
  score: 0,
  /** `uses` counts the tricks for which an effect still lasts, 0 for all of them. */
  effects: listOf({ effectRefId: 0, uses: 0 }),
  /** An effect for which there is no slot; it may take the place of another until the next choice. */
  waiting: 0,
  eventRefId: 0,
  trickRefId: [] as number[],
  /** More or fewer tricks to choose from, the next time. */
  choices: 0,
  tricks: 0,
  streak: 0,
};
export type Run = typeof freshRun;

const customerOf = (run: Run) => BargainRefMgr.it.getStage(run.stageRefId)!.customer;

export const describeEffects = ({ effects }: Run) => effects.map(({ effectRefId }, index) => ({ index, effectRefId }));

export function describeRun(run: Run): net.ICmdStageInfo {
  const { stageRefId, leftCount, score, trickRefId, eventRefId } = run;
  const event = BargainRefMgr.it.getEvent(eventRefId);
  const choices = choiceIds(eventRefId);
  return {
    ...{ stageRefId, leftCount, score, trickRefId },
    effects: describeEffects(run),
    event: event ? [event.effect1, event.effect2].map((buffRefId, i) => ({ eventRefId: choices[i]!, buffRefId })) : [],
  };
}

/** Among the tricks there is always one that the customers like, and one that drives them away. */
function offerTricks(run: Run) {
  const stage = BargainRefMgr.it.getStage(run.stageRefId)!;
  const known = new Set(run.trickRefId);
  const fitsGoods = ({ goods }: BargainTrickRef) => !goods || goods === stage.goodsKind;
  const isAffordable = (trick: BargainTrickRef) => costOf(trick, run.effects, run.leftCount) <= run.leftCount;
  const rest = BargainRefMgr.it.tricks.filter(one => fitsGoods(one) && isAffordable(one) && !known.has(one.refId));
  const offered: BargainTrickRef[] = [];
  const offer = (tastes: number[]) => {
    const fitting = rest.filter(one => tastes.includes(tasteFor(one, stage.customer)) && !offered.includes(one));
    const trick = pick(fitting);
    if (trick) offered.push(trick);
  };
  const count = CHOICES + run.choices;
  for (const tastes of [[1], [-1], [0, -1], [0, 1]].slice(0, count)) offer(tastes);
  run.trickRefId = offered.map(({ refId }) => refId).sort(() => Math.random() - 0.5);
  run.choices = 0;
}

/** What happens once happens now; the rest lasts, if there is a slot for it. */
function gain(run: Run, effectRefId: number) {
  const { kind, value, uses } = BargainRefMgr.it.getEffect(effectRefId)!;
  const held = run.effects.find(one => one.effectRefId === effectRefId);
  if (kind === 'count') run.leftCount = Math.max(run.leftCount + value, 0);
  else if (kind === 'choices') run.choices = value;
  else if (held) held.uses = uses;
  else if (run.effects.length < EFFECT_SLOTS) run.effects.push({ effectRefId, uses });
  else run.waiting = effectRefId;
}

export function replaceEffect(run: Run, index: number) {
  const { waiting } = run;
  if (!waiting || !run.effects[index]) refuse(ResultCode.badRequest);
  run.effects[index] = { effectRefId: waiting, uses: BargainRefMgr.it.getEffect(waiting)!.uses };
  run.waiting = 0;
}

function wear(run: Run) {
  run.effects = run.effects.flatMap(one => {
    if (one.uses === 1) return [];
    return [{ ...one, uses: Math.max(one.uses - 1, 0) }];
  });
}

export function startRun(run: Run, stageRefId: number, leftCount: number) {
  Object.assign(run, structuredClone(freshRun), { stageRefId, leftCount });
  offerTricks(run);
}

/** Who has nothing left to offer has seen all of his customers. */
export const isSoldOut = ({ trickRefId }: Run) => !trickRefId.length;

/** Sells by a trick; tells whether the customers liked it, and which effect it brought. */
export function sell(run: Run, trickRefId: number) {
  if (run.eventRefId || !run.trickRefId.includes(trickRefId)) refuse(ResultCode.badRequest);
  const trick = BargainRefMgr.it.getRandom(trickRefId)!;
  const customer = customerOf(run);
  const cost = costOf(trick, run.effects, run.leftCount);
  if (cost > run.leftCount) refuse(ResultCode.bargainCount);
  run.waiting = 0;
  run.leftCount -= cost;
  run.score += salesOf(trick, customer, run.effects);
  run.tricks++;
  const isLiked = tasteFor(trick, customer) > 0;
  run.streak = isLiked ? run.streak + 1 : 0;
  const newEffectRefId = run.streak && run.streak % STREAK === 0 ? STREAK_EFFECTS[trick.bigIcon]! : 0;
  wear(run);
  if (newEffectRefId) gain(run, newEffectRefId);
  offerTricks(run);
  if (run.leftCount && run.tricks % EVENT_EVERY === 0) run.eventRefId = pick(BargainRefMgr.it.events)!.refId;
  return { isLiked, newEffectRefId };
}

/** Takes one of the choices of what happens; tells its effect. */
export function answerEvent(run: Run, choiceRefId: number) {
  const event = BargainRefMgr.it.getEvent(run.eventRefId);
  const effects = event && [event.effect1, event.effect2];
  const newEffectRefId = effects?.[choiceIds(run.eventRefId).indexOf(choiceRefId)] ?? refuse(ResultCode.badRequest);
  run.eventRefId = run.waiting = 0;
  gain(run, newEffectRefId);
  // Who has lost an attempt may no longer be able to pay for what was on offer.
  offerTricks(run);
  return newEffectRefId;
}

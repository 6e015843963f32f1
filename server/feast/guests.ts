import { net } from '@gen/net';
import { eOpenRefId } from '@/data/constants';
import { FeastWordRefMgr } from '@/data/ref/FeastGardenRefMgr';
import { type FeastState, freshFeast } from '@/game/view/feast/feastRules';
import { pick } from '@/qj/util/chance';
import { activitiesOf, isRunning } from '../activities';
import { keeps } from '../activities/state';
import { ofToday, onDay } from '../days';
import { hasFunction } from '../features/funcOpen';
import type { Player } from '../Player';
import { hesitation, isResident, residentsOf } from '../residents';
import { talentTeam } from '../talents';

const { feastActivity: FEAST } = net.CmdEnumActivityType;

const REMEMBERED = 5;
/** When a resident comes for his dish, in seconds. */
const COMES = [40, 200] as const;
/** Among how many of about the same strength somebody is met. */
const MATCHES = 12;

export const stateOf = keeps<FeastState>(FEAST, { ...freshFeast, day: ofToday(freshFeast.day) });

/** Something that does not stand on the table already. */
export function wordFor(kind: string, said: readonly number[] = []) {
  const words = FeastWordRefMgr.it.getWords(kind);
  return pick(words.filter(({ refId }) => !said.includes(refId))) ?? pick(words)!;
}

/** Somebody has taken a dish from a table. */
function rob(victim: Player, { playerId, nickname: name }: Player) {
  const [activity] = activitiesOf(victim, FEAST);
  if (!activity || !isRunning(victim, activity) || !hasFunction(victim, eOpenRefId.Feast)) return;
  const state = stateOf(victim, activity);
  const others = state.robbed.filter(one => one.playerId !== playerId);
  const { refId } = wordFor(
    'took',
    others.map(({ word }) => word),
  );
  state.robbed = [...others, { playerId, name, word: refId }].slice(-REMEMBERED);
}

/** While nobody watched the table, a neighbour was there. */
onDay('feast', player => {
  const neighbour = pick(residentsOf(player));
  if (neighbour && !isResident(player)) rob(player, neighbour);
});

/** A dish is gone. A player finds that out himself; a resident comes and takes one in return. */
export function isMissed(player: Player, victim: Player) {
  if (!isResident(victim)) return rob(victim, player);
  const { playerId } = player;
  const { playerId: victimId } = victim;
  player.later(hesitation(victim, ...COMES), () => {
    const robber = player.other(victimId);
    const robbed = player.other(playerId);
    if (robber && robbed) rob(robbed, robber);
  });
}

/** Somebody about as strong as the player. */
export function neighbourOf(player: Player) {
  const { power } = talentTeam(player);
  const gap = ({ historyMaxPower }: Player) => Math.abs(Math.log(Math.max(historyMaxPower, 1) / Math.max(power, 1)));
  const guests = player.everybody.filter(
    one => one.playerId !== player.playerId && (isResident(one) || hasFunction(one, eOpenRefId.Feast)),
  );
  return pick(guests.sort((a, b) => gap(a) - gap(b)).slice(0, MATCHES));
}

export const describeGuest = ({ playerId, nickname: name, historyMaxPower: power, playerPersonality }: Player) => ({
  ...{ playerId, name, power, playerPersonality },
});

import type { net } from '@gen/net';
import { type FeastState, troubleAt } from '@/game/view/feast/feastRules';
import type { Activity } from '../activities';
import { chance } from '../battle/chance';
import type { Player } from '../Player';
import { nameOf } from '../people';
import { shared } from '../records';
import { residentsOf } from '../residents';
import { talentTeam } from '../talents';

/** So many of the town help each time, and so often at most. */
const HELPERS = 40;
const TURNS = 4;
/** By this part of its time they have managed it on their own. */
const DONE_BY = 0.92;
const LATEST = 6;
/** Nobody finishes it alone in a day, however small the town: it takes so many times his strength. */
const LEAST = 12;

interface Blow {
  id: number;
  damage: number;
  at: number;
}

const troubles = shared('feastTrouble', {
  /** Which one it is: that of this moment of the calendar. */
  endsAt: 0,
  hp: 0,
  /** What the residents do in the course of it; it counts as soon as its time has come. */
  plan: [] as Blow[],
  /** What players did. */
  blows: [] as Blow[],
});
type Trouble = ReturnType<typeof troubles.of>;

/** Some of the town lend a hand, each at moments of his own. */
function planFor(player: Player, from: number, lasts: number): Blow[] {
  const random = chance(Math.floor(from / 1000));
  return residentsOf(player)
    .map(one => ({ one, lot: random() }))
    .sort((a, b) => a.lot - b.lot)
    .slice(0, HELPERS)
    .flatMap(({ one: { playerId: id, historyMaxPower } }) =>
      Array.from({ length: 1 + Math.floor(random() * TURNS) }, () => ({
        id,
        damage: Math.ceil(Math.max(historyMaxPower, 1) * (0.8 + random() * 0.4)),
        at: Math.floor(from + random() * lasts * DONE_BY),
      })),
    )
    .sort((a, b) => a.at - b.at);
}

/** What troubles the feast now; the town begins anew with each. */
export function troubleOf(player: Player, lasts: number, endsAt: number) {
  const trouble = troubles.of(player);
  if (trouble.endsAt !== endsAt) {
    const plan = planFor(player, endsAt - lasts, lasts);
    const hp = plan.reduce((sum, { damage }) => sum + damage, 0);
    Object.assign(trouble, { endsAt, plan, blows: [], hp: Math.max(hp, talentTeam(player).power * LEAST) });
  }
  return trouble;
}

export const seeTrouble = (player: Player) => troubles.see(player, 0);

const blowsUntil = ({ plan, blows }: Trouble, now: number) =>
  [...plan.filter(({ at }) => at <= now), ...blows].sort((a, b) => b.at - a.at);

export const leftOf = (trouble: Trouble, now: number) =>
  Math.max(trouble.hp - blowsUntil(trouble, now).reduce((sum, { damage }) => sum + damage, 0), 0);

/** Who has done how much, the best first. */
export function helpersOf(player: Player, trouble: Trouble) {
  const sums = new Map<number, number>();
  for (const { id, damage } of blowsUntil(trouble, player.now)) sums.set(id, (sums.get(id) ?? 0) + damage);
  return [...sums]
    .sort((a, b) => b[1] - a[1])
    .flatMap(([id, value]) => {
      const one = player.world.players.get(id);
      return one ? [{ one, value }] : [];
    });
}

export function describeTrouble(
  player: Player,
  activity: Activity,
  trouble: Trouble,
  { fought }: FeastState,
): net.ICmdFeastTrouble {
  const { now, playerId } = player;
  const number = troubleAt(activity, now);
  const helpers = helpersOf(player, trouble);
  const latest = blowsUntil(trouble, now).filter(({ id }) => id !== playerId);
  return {
    number,
    hp: trouble.hp,
    left: leftOf(trouble, now),
    helpers: helpers.length,
    latest: latest.slice(0, LATEST).map(({ id, damage, at }) => ({
      name: nameOf(player, id),
      damage,
      at,
    })),
    damage: fought[number] ?? 0,
    rank: helpers.findIndex(({ one }) => one.playerId === playerId) + 1,
  };
}

import { net } from '@gen/net';
import type { ObservatoryRefs } from '@/game/view/observatory/observatoryRules';
import type { Activity } from '../activities';
import type { Player } from '../Player';
import { inShort } from '../people';
import { shared } from '../records';
import { residentsOf } from '../residents';

const HOUR = 3600_000;
const LENGTH = 2 * HOUR;
/** At any time so many residents have laid the table. */
const HOSTS = 2;
/** A neighbour comes every so often, but leaves most of the presents. */
const PACE = 4 * 60_000;
const NEIGHBOURS = 14;

/** Feasts under the stars. Two hours later they are over, and a day later forgotten. */
const feasts = shared('observatoryFeasts', {
  activityId: '',
  hostId: 0,
  words: 0,
  startTime: 0,
  guests: [] as number[],
});
type StarFeast = NonNullable<ReturnType<typeof feasts.find>>;

const endOf = ({ startTime }: StarFeast) => startTime + LENGTH;
export const configOf = (activity: Activity<ObservatoryRefs>) => activity.tables.observatoryConfigRef[0]!;

/** The next one after the host: everybody goes about it in his own order. */
function neighbourAt(player: Player, { id, hostId }: StarFeast, nth: number) {
  const residents = residentsOf(player).filter(({ playerId }) => playerId !== hostId);
  return residents[(id * 31 + nth * 7) % residents.length];
}

/** Whoever of the town would have come by now has. */
function letTownCome(player: Player, feast: StarFeast) {
  const due = Math.min(Math.floor((Math.min(player.now, endOf(feast)) - feast.startTime) / PACE), NEIGHBOURS);
  for (let nth = 0; nth < due; nth++) {
    const guest = neighbourAt(player, feast, nth)?.playerId;
    if (guest && !feast.guests.includes(guest)) feast.guests.push(guest);
  }
}

export function layTable(host: Player, { activityId, tables }: Activity<ObservatoryRefs>, startTime = host.now) {
  const feast = feasts.of(host, host.newId());
  const words = 1 + (feast.id % tables.observatoryFeastRef.length);
  return Object.assign(feast, { activityId, startTime, hostId: host.playerId, words });
}

/** All that are open, the player's own first. Some residents always have one. */
export function openFeasts(player: Player, activity: Activity<ObservatoryRefs>) {
  for (const feast of feasts.all(player)) {
    if (player.now > feast.startTime + 12 * LENGTH) feasts.remove(player, feast.id);
  }
  const isOpen = (feast: StarFeast) => feast.activityId === activity.activityId && player.now < endOf(feast);
  const ids = () => feasts.all(player).filter(isOpen);
  const residents = residentsOf(player);
  const isTheirs = ({ hostId }: StarFeast) => residents.some(({ playerId }) => playerId === hostId);
  for (let missing = HOSTS - ids().filter(isTheirs).length; missing > 0 && residents.length; missing--) {
    const slot = Math.floor(player.now / LENGTH);
    const host = residents[(slot * 13 + missing * 29) % residents.length]!;
    layTable(player.other(host.playerId)!, activity, player.now - missing * PACE * 3);
  }
  const open = ids().map(({ id }) => feasts.find(player, id)!);
  for (const feast of open) letTownCome(player, feast);
  return open.sort((a, b) => Number(b.hostId === player.playerId) - Number(a.hostId === player.playerId));
}

export const canTake = (
  player: Player,
  activity: Activity<ObservatoryRefs>,
  feast: StarFeast,
  taken: readonly number[],
) =>
  feast.hostId !== player.playerId && !taken.includes(feast.id) && feast.guests.length < configOf(activity).giftCount;

export function describeFeast(player: Player, feast: StarFeast, canReward: boolean): net.ICmdObservatoryFeast {
  const { id: feastId, activityId, hostId, words: wordsRefId, guests } = feast;
  const people = player.world.players;
  const host = people.get(hostId)!;
  return {
    feastId,
    activityId,
    host: inShort(host),
    wordsRefId,
    male: host.gender === net.CmdGenderEnum.MALE,
    endTime: endOf(feast),
    giftCount: guests.length,
    canReward,
    guest: guests.flatMap(id => people.get(id) ?? []).map(inShort),
  };
}

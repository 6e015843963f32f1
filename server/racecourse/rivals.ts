import type { net } from '@gen/net';
import { eOpenRefId } from '@/data/constants';
import { RacecourseRivalRefMgr } from '@/data/ref/RacecourseRefMgr';
import { VehicleRefMgr } from '@/data/ref/VehicleRefMgr';
import { ENTRANTS, type Levels, rivalSpeed } from '@/game/view/racecourse/racecourseRules';
import { pick } from '@/qj/util/chance';
import { hasFunction } from '../features/funcOpen';
import { shownVehicle } from '../features/vehicle';
import type { Player } from '../Player';
import { characterOf, isResident, residentsOf, type Temper } from '../residents';

export type Entrant = Omit<net.IRacecourseHorseInfo, 'teamRefId'>;
interface Runner extends Pick<Entrant, 'aiRefId' | 'driver'> {
  pace: number;
}

/** How much luck makes of a speed, up and down. */
const LUCK = 0.1;
const NEIGHBOURS = 2;
/** So many of the residents are known for their driving. */
const DRIVERS = 40;
/** A level of the player opens a finer kind of vehicle to whoever has none of his own to show. */
const LEVELS_A_KIND = 40;

/** How each of them drives, and what he says before. */
const MANNERS: Record<Temper, { pace: number; motto: string }> = {
  warm: { pace: 1, motto: '谁慢了，我等谁' },
  joker: { pace: 1, motto: '终点在哪头来着' },
  foodie: { pace: 0.97, motto: '跑完吃面，加蛋' },
  dandy: { pace: 1.01, motto: '风，别吹乱头发' },
  counter: { pace: 1, motto: '第二名最省油' },
  owl: { pace: 0.98, motto: '晚上那场我更快' },
  rival: { pace: 1.03, motto: '第一给我留着' },
  shy: { pace: 0.99, motto: '别看我，看路' },
};
const STRANGER = { pace: 1, motto: '借过，借过' };

/** Somebody of the town, in what he drives. */
function neighbour(one: Player): Runner {
  const { pace, motto } = MANNERS[characterOf(one)?.temper as Temper] ?? STRANGER;
  const kinds = VehicleRefMgr.it.getRefs();
  const finest = Math.max(...kinds.map(row => row.order));
  const order = Math.min(1 + Math.floor(one.level / LEVELS_A_KIND), finest);
  const likely = kinds.filter(row => row.order === order);
  const vehicle = shownVehicle(one) ?? { itemRefId: likely[one.playerId % likely.length]!.id, paint: 0 };
  const { playerId, nickname: name } = one;
  return { pace, driver: { playerId, name, vehicleRefId: vehicle.itemRefId, paint: vehicle.paint, motto } };
}

function drawSome<One>(list: readonly One[], count: number) {
  const rest = [...list];
  return Array.from({ length: Math.min(count, rest.length) }, () => {
    const one = pick(rest)!;
    rest.splice(rest.indexOf(one), 1);
    return one;
  });
}

/** Who runs against the player's team, and how all of them arrive. */
export function race(player: Player, speed: number, levels: Levels): Entrant[] {
  const residents = residentsOf(player).sort((a, b) => b.level - a.level);
  const others = player.everybody.filter(
    one => one !== player && !isResident(one) && hasFunction(one, eOpenRefId.vehicle),
  );
  const neighbours = drawSome([...residents.slice(0, DRIVERS), ...others], NEIGHBOURS).map(neighbour);
  const rivals = drawSome(RacecourseRivalRefMgr.it.getRefs(), ENTRANTS - 1 - neighbours.length);
  const guests: Runner[] = [...neighbours, ...rivals.map(({ refId }) => ({ pace: 1, aiRefId: refId }))];
  const all = [{ pace: speed }, ...guests.map(({ pace, ...guest }) => ({ ...guest, pace: pace * rivalSpeed(levels) }))];
  return all
    .map(({ pace, ...entrant }) => ({ ...entrant, pace: pace * (1 + LUCK * (Math.random() + Math.random() - 1)) }))
    .sort((a, b) => b.pace - a.pace)
    .map(({ pace, ...entrant }, i) => ({ ...entrant, rank: i + 1, speed: Math.round(pace) }));
}

import { CREW } from '@/game/view/superFactory/factoryRules';
import { draw } from '@/qj/util/chance';
import { fight, type Team } from '../battle/fight';
import { squadOf, teamOf } from '../battle/teams';
import type { Player } from '../Player';
import { characterOf, residentsOf, type Temper } from '../residents';
import { neighboursOf } from '../towns';

/** Somebody of this city or a neighbouring one who trades and plunders like the players. */
export interface Rival {
  playerId: number;
  name: string;
  temper: Temper;
  power: number;
  level: number;
  makeMoneySpeed: number;
  team: () => Team;
}

/** How readily somebody lies in wait for others. */
const DARING: Record<Temper, number> = {
  rival: 5,
  joker: 3,
  counter: 2,
  owl: 2,
  dandy: 1,
  foodie: 1,
  warm: 0.5,
  shy: 0,
};
/** Whom one can take on, as shares of the own strength. */
const MATCH = [0.6, 1.6] as const;

const asRival = (resident: Player): Rival => ({
  playerId: resident.playerId,
  name: resident.nickname,
  temper: characterOf(resident)!.temper,
  power: resident.historyMaxPower,
  level: resident.level,
  makeMoneySpeed: resident.makeMoneySpeed,
  team: () => teamOf(resident),
});

export const rivalsOf = (player: Player): Rival[] => [
  ...residentsOf(player).map(asRival),
  ...neighboursOf(player).map(one => ({
    playerId: one.playerId,
    name: one.playerName,
    temper: one.temper,
    power: one.power,
    level: one.level,
    makeMoneySpeed: one.makeMoneySpeed,
    team: () => one.team({ talentRefIds: one.talentRefIds.slice(0, CREW) }),
  })),
];

export const rivalOf = (player: Player, playerId: number) => rivalsOf(player).find(one => one.playerId === playerId);

/**
 * Somebody of the town lies in wait for these people, as his temper is. Nothing when nobody dares, or when they got
 * through. Whom they have met already on this trip doesn't come again.
 */
export function sufferAmbush(player: Player, crew: readonly number[], met: readonly number[]) {
  const squad = squadOf(player, crew);
  const match = squad.player.power;
  const rivals = rivalsOf(player).filter(
    ({ playerId, power, temper }) =>
      DARING[temper] && !met.includes(playerId) && power > match * MATCH[0] && power < match * MATCH[1],
  );
  if (!rivals.length) return undefined;
  const rival = draw(rivals, ({ temper }) => DARING[temper]);
  return fight(rival.team(), squad, Math.floor(Math.random() * 2 ** 31)).isVictory ? rival : undefined;
}

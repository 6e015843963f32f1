import { net } from '@gen/net';
import { ClothingSuitRefMgr } from '@/data/ref/ClothingSuitRefMgr';
import type { Player } from '../Player';
import { onRank } from '../ranks';
import { onLife } from '../residents';

/** What a player has become on stage, season after season. */
export const fameState = {
  stardom: {
    level: 0,
    levelRewards: [] as number[],
    records: [] as number[],
    /** Dramas in which he has been on stage. */
    dramas: [] as number[],
    bestScore: 0,
    /** Who has beaten him last. */
    lostTo: 0,
    /** The act that went wrong last. */
    failed: 0,
  },
};

type Kept = typeof fameState;
declare module '../Player' {
  interface Player extends Kept {}
}

/** Rows of BuildingStarRecordRef. */
export const Records = {
  debut: 1,
  secondTry: 2,
  borrowed: 3,
  draw: 4,
  secondRole: 5,
  threeRoles: 6,
  leap: 7,
  crew: 8,
  finery: 9,
  rematch: 10,
  regular: 11,
  ovation: 12,
  allDramas: 13,
  lateShow: 14,
};

export function note({ stardom }: Player, record: number, isDone = true) {
  if (isDone && !stardom.records.includes(record)) stardom.records.push(record);
}

const FINE = 4;

/** Whether he wears all of a suit that is worth looking at. */
export const isFine = (look: readonly number[]) =>
  ClothingSuitRefMgr.it
    .getRefs()
    .some(suit => suit.star >= FINE && ClothingSuitRefMgr.it.getPieces(suit).every(piece => look.includes(piece)));

const { popularity, buildingStarFinishCount, buildingStarScore } = net.CmdRankType;
onRank(popularity, player => player.stardom.level);
onRank(buildingStarFinishCount, player => player.stardom.dramas.length);
onRank(buildingStarScore, player => player.stardom.bestScore);

const FIRST_LEVEL = 20;
const LEVELS_A_RISE = 5;
const DRAMAS = 14;
const SCORE = 9000;

/** Residents make their way on stage, too. */
onLife((resident, draw) => {
  const { stardom } = resident;
  const rise = Math.floor((resident.level - FIRST_LEVEL) / LEVELS_A_RISE);
  if (rise < 1) return;
  stardom.level = Math.max(stardom.level, rise - draw(0, 2));
  stardom.bestScore = Math.max(stardom.bestScore, SCORE * draw(1, 2) + rise * draw(500, 2000));
  const next = stardom.dramas.length + 1;
  if (next <= Math.min(rise, DRAMAS) && draw(1, 3) === 1) stardom.dramas.push(next);
});

import { DramaRefMgr } from '@/data/ref/DramaRefMgr';
import { TimerUtils } from '@/qj/util/TimerUtils';
import type { Player } from '../Player';

const HOUR = 3600_000;
/** From midnight: the audition ends on the second evening, the drama on the third; the next day is another one's. */
const AUDITION = 44 * HOUR;
const SHOW = 70 * HOUR;
const LENGTH = 72 * HOUR;

/** A season by its number; dramas come round in their order. */
export function seasonOf({ world }: Player, id: number) {
  const start = TimerUtils.zeroPoint(world.opened) + (id - 1) * LENGTH;
  const { dramas } = DramaRefMgr.it;
  return {
    id,
    start,
    drama: dramas[(id - 1) % dramas.length]!,
    auditionEnd: start + AUDITION,
    showEnd: start + SHOW,
    end: start + LENGTH,
  };
}

export type Season = ReturnType<typeof seasonOf>;

export function currentSeason(player: Player) {
  const passed = player.now - TimerUtils.zeroPoint(player.world.opened);
  return seasonOf(player, 1 + Math.max(Math.floor(passed / LENGTH), 0));
}

export const isAudition = ({ now }: Player, { auditionEnd }: Season) => now < auditionEnd;
export const isShow = (player: Player, season: Season) => !isAudition(player, season) && player.now < season.showEnd;

/** When something begins or ends next. */
export function nextTurn(player: Player) {
  const { auditionEnd, showEnd, end } = currentSeason(player);
  return [auditionEnd, showEnd, end].find(time => time > player.now)!;
}

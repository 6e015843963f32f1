import type { Player } from './Player';
import { ResultCode, refuse } from './refuse';

const duties: ((player: Player) => readonly number[])[] = [];

/** A feature that sends talents away for a while tells who is out. Its client side tells the same by `addDuty`. */
export const onDuty = (whoIsOut: (player: Player) => readonly number[]) => duties.push(whoIsOut);

/** Who can't be sent anywhere now. */
export const talentsOut = (player: Player) => new Set(duties.flatMap(whoIsOut => whoIsOut(player)));

/** Refuses to send away who is missing, named twice or out already. */
export function checkFree(player: Player, talentRefIds: readonly number[]) {
  const { talents } = player;
  if (new Set(talentRefIds).size !== talentRefIds.length) refuse(ResultCode.badRequest);
  if (talentRefIds.some(id => !talents[id])) refuse(ResultCode.talentMissing);
  const out = talentsOut(player);
  if (talentRefIds.some(id => out.has(id))) refuse(ResultCode.talentOut);
}

/*
 * Puts a check in front of a feature's handlers, so that a player without the needed function is
 * refused before the handler runs.
 */
import type { Feature, Requests } from './feature';
import { checkOpen } from './features/funcOpen';
import type { Player } from './Player';

function functionFor(request: keyof Requests, { fnId, looks, others }: Feature['door']) {
  // An entry in others wins, even for a request that is also in looks. Without one, looks go
  // unchecked and the rest need the feature's own fnId.
  return others?.[request] ?? (looks.includes(request) ? undefined : fnId);
}

/** The same feature, which refuses whoever doesn't have its function yet. */
export function guarded({ door, state, handlers }: Feature): Feature {
  const behindDoors = Object.entries(handlers).map(([request, handler]) => {
    const fnId = functionFor(request as keyof Requests, door);
    if (!fnId) return [request, handler];
    const answer = handler as (player: Player, req: object) => unknown;
    return [
      request,
      (player: Player, req: object) => {
        checkOpen(player, fnId);
        return answer(player, req);
      },
    ];
  });
  return { door, state, handlers: Object.fromEntries(behindDoors) };
}

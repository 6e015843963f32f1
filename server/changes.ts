import { remembered } from './engine/Remembered';
import type { Player } from './Player';

type Look<Seen> = (player: Player) => Seen;
type Tell<Seen> = (player: Player, now: Seen, before: Seen) => void;

const followed: { look: Look<unknown>; tell: Tell<unknown> }[] = [];

/**
 * Follows something that a player has: after each change that has made it different, his client is told what follows for
 * a feature, whichever request made the change.
 */
export function onChange<Seen>(look: Look<Seen>, tell: Tell<Seen>) {
  followed.push({ look: remembered(look), tell: tell as Tell<unknown> });
}

/** All that is followed of a player, as it is now. */
export const lookAt = (player: Player) => followed.map(({ look }) => look(player));

export function tellChanges(player: Player, before: unknown[]) {
  const seen = lookAt(player);
  for (const [i, now] of seen.entries()) if (now !== before[i]) followed[i]!.tell(player, now, before[i]);
  return seen;
}

type Gain = (player: Player, itemIds: number[]) => void;

export const gainHooks: Gain[] = [];

/** The same for items of which he had none before. */
export const onGain = (hook: Gain) => gainHooks.push(hook);

export const loginHooks: ((player: Player) => void)[] = [];

/** Called when somebody has come into the city, be it that his line is back, before he asks for anything. */
export const onLogin = (hook: (player: Player) => void) => loginHooks.push(hook);

import type { Player } from './Player';

type Hook = (player: Player, before: Player, itemIds: number[]) => void;

export const changeHooks: Hook[] = [];

/**
 * Called after every change to a player who is here, with how he was before and the items of which he has more or less
 * now: to tell his client what follows for a feature, whichever request made the change.
 */
export const onChange = (hook: Hook) => changeHooks.push(hook);

export const loginHooks: ((player: Player) => void)[] = [];

/** Called when somebody has come into the city, before he asks for anything. */
export const onLogin = (hook: (player: Player) => void) => loginHooks.push(hook);

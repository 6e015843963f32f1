import type { CmdCode, CmdTypes } from '@gen/net';
import type { Player } from './Player';

type Codes = typeof CmdCode;

/** The types of every request by its name. */
export type Requests = {
  [Name in keyof Codes as Codes[Name] extends keyof CmdTypes ? Name : never]: CmdTypes[Codes[Name] & keyof CmdTypes];
};

// biome-ignore lint/complexity/noBannedTypes: tells whether a message can do without any field
type Reply<I> = {} extends I ? I | undefined : I;

type Handlers = {
  [Name in keyof Requests]?: (player: Player, req: Requests[Name]['asked']) => Reply<Requests[Name]['reply']>;
};

export interface Feature {
  state: object;
  handlers: Handlers;
}

/**
 * The rules of one feature: what each request costs and gives. Whatever throws leaves the player as he was.
 * What the feature keeps of a player is given first, as a new player has it, and `Player` is told of it:
 *
 *     const state = { zodiacStars: {} as Record<number, Record<number, number>> };
 *
 *     type Kept = typeof state;
 *     declare module '../Player' {
 *       interface Player extends Kept {}
 *     }
 *
 *     export const zodiac = feature(state, {
 *       ZodiacPointLevelUp(player, { refId, pointRefId }) { ... player.zodiacStars[refId] ... },
 *     });
 */
export function feature(handlers: Handlers): Feature;
export function feature(state: Partial<Player>, handlers: Handlers): Feature;
export function feature(first: object, second?: object): Feature {
  return second ? { state: first, handlers: second } : { state: {}, handlers: first };
}

import type { CmdCode, CmdTypes } from '@gen/net';
import type { eOpenRefId } from '@/data/constants';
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

/** Whom a feature lets in. */
export interface Door {
  /** The function that somebody needs for what he does here; none when each request sees to it. */
  fnId?: eOpenRefId;
  /** What only looks is answered to everybody: whoever comes to the city asks how all of it stands. */
  looks: (keyof Requests)[];
  /** Requests that need another function than the rest. */
  others?: Partial<Record<keyof Requests, eOpenRefId>>;
}

export const FOR_ALL: Door = { looks: [] };

export interface Feature {
  door: Door;
  state: object;
  handlers: Handlers;
}

/**
 * The rules of one feature: whom it lets in, and what each request costs and gives. Whatever throws leaves the player as he
 * was. What the feature keeps of a player is given before the requests, as a new player has it, and `Player` is told of it:
 *
 *     const state = { zodiacStars: {} as Record<number, Record<number, number>> };
 *
 *     type Kept = typeof state;
 *     declare module '../Player' {
 *       interface Player extends Kept {}
 *     }
 *
 *     export const zodiac = feature({ fnId: eOpenRefId.Zodiac, looks: ['ZodiacInfo'] }, state, {
 *       ZodiacPointLevelUp(player, { refId, pointRefId }) { ... player.zodiacStars[refId] ... },
 *     });
 */
export function feature(door: Door, handlers: Handlers): Feature;
export function feature(door: Door, state: Partial<Player>, handlers: Handlers): Feature;
export function feature(door: Door, first: object, second?: object): Feature {
  return second ? { door, state: first, handlers: second } : { door, state: {}, handlers: first };
}

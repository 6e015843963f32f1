import { isLeader } from '@/game/view/guild/guildRules';
import { allGuilds, builtBy, findGuild, type Guild, idsOf, isFull, note, roleOf } from '../guilds';
import type { Player } from '../Player';
import { depart, dropApplicant } from './membership';

export type Draw = (from: number, to: number) => number;

const WEEK = 7;
/** What hardly any resident does in a week: a guild with somebody who does more is spoken of. */
const BUSY = 210;
/** Of so many days somebody leaves on one, a guild that goes its usual way and one that is spoken of. */
const PATIENCE = { usual: 30, busy: 300 };
/** A guild doesn't die out, and nobody leaves before he has been at work so often. */
const LAST = 3;
const AT_LEAST = 6;
/** Of so many guilds somebody hears who looks for one. */
const HEARD_OF = 12;
/** One of so many who wait at a door goes on to the next one. */
const TIRED = 3;

/** Neighbours hear of a guild by whoever does most for it. */
const isBusy = (player: Player, guild: Guild) => idsOf(guild).some(id => builtBy(player, guild, id, WEEK) > BUSY);

/** Of how many days a member leaves on one. */
export const patienceWith = (member: Player, guild: Guild) => PATIENCE[isBusy(member, guild) ? 'busy' : 'usual'];

/** Whoever leads stays, and whoever has just come. */
export function moveOut(member: Player, guild: Guild) {
  const { built } = guild.members[member.playerId]!;
  if (isLeader(roleOf(guild, member.playerId)) || idsOf(guild).length <= LAST || built.length < AT_LEAST) return;
  depart(guild, member);
  note(member, guild, 'leave');
}

/**
 * Where somebody without a guild asks for a place: at a busy one, if he has heard of any. So a guild that does well grows
 * from week to week, as long as it does, and there is room.
 */
export function nextDoor(resident: Player, draw: Draw) {
  const { playerId, lastGuildId } = resident;
  const waiting = allGuilds(resident).find(({ applicants }) => applicants.includes(playerId));
  if (waiting && draw(1, TIRED) > 1) return undefined;
  if (waiting) dropApplicant(resident, findGuild(resident, waiting.id)!, playerId);
  const open = allGuilds(resident).filter(guild => guild !== waiting && guild.id !== lastGuildId && !isFull(guild));
  const known = Array.from({ length: Math.min(HEARD_OF, open.length) }, () =>
    open.splice(draw(0, open.length - 1), 1),
  ).flat();
  const best = known.find(guild => isBusy(resident, guild)) ?? known[0];
  return best && findGuild(resident, best.id);
}

import { net } from '@gen/net';
import { isLeader } from '@/game/view/guild/guildRules';
import { writeEmail } from '../features/email';
import {
  allGuilds,
  findGuild,
  type Guild,
  guildNamed,
  guildOf,
  idsOf,
  isFull,
  makeGuild,
  membersOf,
  setRole,
  work,
} from '../guilds';
import type { Player } from '../Player';
import { afterwards, characterOf, isResident, onLife, residentsOf } from '../residents';
import { readWords } from '../words';
import { enter, tellApplicants } from './membership';
import { type Draw, moveOut, nextDoor, patienceWith } from './moving';

const { PRESIDENT, VICE_PRESIDENT, ELITE, MEMBER } = net.CmdMemberType;
/** The guilds that are there before any player comes. */
const GUILDS = readWords<'name' | 'badge' | 'president' | 'autoApply' | 'declaration' | 'announcement'>('guilds');
const OFFICES = [PRESIDENT, VICE_PRESIDENT, ELITE];
/** How many neighbours look in at a new guild. */
const VISITORS = 3;

function admit(guild: Guild, applicant: Player) {
  enter(applicant, guild);
  writeEmail(applicant, '入会申请通过', { guild: guild.name });
}

/** As many as there is room for. */
export function letIn(player: Player, guild: Guild, applicants = guild.applicants) {
  for (const id of applicants) if (!isFull(guild)) admit(guild, player.other(id)!);
}

/** Residents who lead a guild look after it. */
export const isHost = (guild: Guild) => (one: Player) => isResident(one) && isLeader(guild.members[one.playerId]!.type);

/** They look at the door now and then. */
export function answerSoon(player: Player, { id }: Guild) {
  player.later(5 + Math.random() * 15, () => {
    const guild = findGuild(player, id);
    if (guild && membersOf(player, guild).some(isHost(guild))) letIn(player, guild);
  });
}

function knock(resident: Player, guild: Guild) {
  if (resident.guildId || isFull(guild) || guild.applicants.includes(resident.playerId)) return;
  if (guild.autoApply) return enter(resident, guild);
  guild.applicants.push(resident.playerId);
  tellApplicants(resident, guild);
}

/** A new guild doesn't stay alone: neighbours without one come by. */
export function attract(player: Player, { id }: Guild) {
  const free = residentsOf(player).filter(({ guildId }) => !guildId);
  for (const [i, { playerId }] of free.slice(0, VISITORS).entries()) {
    // Where his own day leads him comes first, or he would go on from this door at once.
    player.other(playerId);
    player.later(10 + 20 * i, () => {
      const guild = findGuild(player, id);
      if (guild) knock(player.other(playerId)!, guild);
    });
  }
}

/** Everybody moves into the guild of his friends once. The first hold an office until its president comes. */
function settle(resident: Player) {
  const character = characterOf(resident)!;
  const index = GUILDS.findIndex(({ name }) => name === character.guild);
  // Whoever comes anew because his file was lost stands in a guild's book already.
  if (index < 0 || allGuilds(resident).some(({ members }) => members[resident.playerId])) return;
  const { name, badge, president, autoApply, declaration, announcement } = GUILDS[index]!;
  const known = guildNamed(resident, name);
  const exp = ((index * 13) % GUILDS.length) * 200;
  const guild = known
    ? findGuild(resident, known.id)!
    : makeGuild(resident, {
        name,
        badgeRefId: Number(badge),
        autoApply: autoApply === '1',
        declaration,
        bulletin: announcement,
        exp,
        supplies: exp,
      });
  if (isFull(guild)) return;
  enter(resident, guild, known ? 'join' : 'found');
  const place = idsOf(guild).length - 1;
  setRole(resident, guild, resident.playerId, OFFICES[place] ?? MEMBER);
  if (character.name !== president) return;
  const first = idsOf(guild).find(id => guild.members[id]!.type === PRESIDENT);
  if (first) setRole(resident, guild, first, OFFICES[place] ?? MEMBER);
  setRole(resident, guild, resident.playerId, PRESIDENT);
}

/** What somebody does for his guild, or to find one. */
export function liveInGuild(resident: Player, draw: Draw, days: number) {
  const isNew = !resident.hasSettled;
  if (isNew) {
    resident.hasSettled = true;
    settle(resident);
  }
  const guild = findGuild(resident, resident.guildId);
  if (guild) {
    if (guild.applicants.length && isHost(guild)(resident))
      afterwards(resident, () => letIn(resident, guildOf(resident)));
    // Whoever comes on the first day finds them at work, too.
    const worked = days || Number(isNew);
    if (worked) work(resident, guild, worked * draw(10, 40), worked * draw(5, 20));
    if (draw(1, patienceWith(resident, guild)) <= days)
      afterwards(resident, () => moveOut(resident, guildOf(resident)));
  } else if (draw(0, 1) < days) {
    afterwards(resident, () => {
      const door = nextDoor(resident, draw);
      if (door) knock(resident, door);
    });
  }
}

onLife(liveInGuild);

import { GuildNightRankRefMgr } from '@/data/ref/GuildNightRefMgr';
import { judgeLook } from '@/game/view/dress/dressRules';
import { lastNight, occasionOf, themeOf } from '@/game/view/guildNoctivagant/nightRules';
import { onHour } from '../days';
import { shownOutfit } from '../features/dress';
import { writeEmail } from '../features/email';
import { recordOf } from '../grow';
import { findGuild, type Guild, membersOf, note, paidPlace } from '../guilds';
import type { Player } from '../Player';
import { shared } from '../records';
import { diceAt, isResident } from '../residents';

/** Neighbours come within so many minutes; one of so many stays at home. */
const HURRY = 40;
const TIRED = 6;

/** The last night of each guild: in what its members came, each in his best look. */
const nights = shared('guildNights', {
  startTime: 0,
  isSettled: true,
  walkers: recordOf({ look: [] as number[], score: 0, star: 0 }),
  reminded: [] as number[],
});
export type Night = ReturnType<typeof nights.of>;

/** Judges a look; only the best one of a night stays. */
export function present({ startTime, walkers }: Night, playerId: number, look: number[]) {
  const { scoreInfo, total, star } = judgeLook(look, occasionOf(startTime));
  if (total >= (walkers[playerId]?.score ?? 0)) walkers[playerId] = { look, score: total, star };
  return { scoreInfo, total, star };
}

export const presentResident = (night: Night, resident: Player) =>
  present(night, resident.playerId, shownOutfit(resident).outfit.look!.clothingRefId!);

/** The best first. */
export const ranked = ({ walkers }: Night) =>
  Object.keys(walkers)
    .map(Number)
    .sort((a, b) => walkers[b]!.score - walkers[a]!.score || a - b);

function letNeighboursCome(player: Player, guild: Guild, night: Night) {
  const minutes = (player.now - night.startTime) / 60_000;
  for (const resident of membersOf(player, guild).filter(isResident)) {
    const draw = diceAt(resident, night.startTime);
    if (night.walkers[resident.playerId] || draw(1, TIRED) === 1 || minutes < draw(0, HURRY)) continue;
    presentResident(night, resident);
  }
}

/** When the lanterns are out, each one's place is known. Who has left the guild meanwhile has none. */
function settle(player: Player, guild: Guild, night: Night) {
  if (night.isSettled) return;
  letNeighboursCome(player, guild, night);
  night.isSettled = true;
  const theme = themeOf(night.startTime).name;
  const { endTime } = lastNight(night.startTime);
  const places = ranked(night).flatMap(id => (guild.members[id] ? (player.other(id) ?? []) : []));
  for (const [i, { nickname: name }] of places.entries()) {
    if (i === 0) note(player, guild, 'night', { name, theme }, endTime);
    if (i === 2) note(player, guild, 'nightThird', { name }, endTime);
  }
  for (const [i, member] of places.entries()) {
    const reward = GuildNightRankRefMgr.it.getRewardOfRank(paidPlace(guild, i + 1, places.length));
    writeEmail(member, '夜游名次', { guild: guild.name, theme, count: i + 1, reward });
  }
}

/** The guild's last night, running or over. */
export function nightOf(player: Player, guild: Guild) {
  const { startTime, endTime } = lastNight(player.now);
  const night = nights.of(player, guild.id);
  if (night.startTime !== startTime) {
    settle(player, guild, night);
    Object.assign(night, { startTime, isSettled: false, walkers: {}, reminded: [] });
  }
  if (endTime <= player.now) settle(player, guild, night);
  else letNeighboursCome(player, guild, night);
  return night;
}

onHour('guildNights', player => {
  const guild = !isResident(player) && findGuild(player, player.guildId);
  if (guild) nightOf(player, guild);
});

import { CmdCode, net } from '@gen/net';
import { GuildFeastRefMgr } from '@/data/ref/GuildFeastRefMgr';
import { feastTimes, lengthOfFeast, phaseOf, weekOf } from '@/game/view/guildFeast/guildFeastRules';
import { post } from '../chat/channels';
import { writeEmail } from '../features/email';
import { listOf } from '../grow';
import { onDepart } from '../guild/membership';
import { type Guild, note, paidPlace, presidentOf, tellGuild } from '../guilds';
import type { Player } from '../Player';
import { inShort } from '../people';
import { shared } from '../records';
import { isResident } from '../residents';

const { Guild_Feast_Task, Guild_Feast_End } = net.CmdGuildFeastStatus;

const feasts = shared('guildFeasts', {
  /** Its Monday, by which a feast is known. */
  week: 0,
  /** In the order in which they have applied. */
  candidates: listOf({ playerId: 0, votes: 0 }),
  hostId: 0,
  startTime: 0,
  /** What all have brought. */
  heat: 0,
  /** What each has done for it. */
  scores: {} as Record<number, number>,
  fireworks: [] as net.ICmdGuildFeastFirework[],
  /** Who has left with his reward. */
  rewarded: [] as number[],
  isOver: false,
  /** Up to then the residents have done their part. */
  livedUntil: 0,
});
export type Feast = ReturnType<typeof feasts.of>;

type Life = (player: Player, guild: Guild, feast: Feast) => void;
const lives: Life[] = [];

/** Lets members who are residents take part: called before anybody looks at the feast. */
export const onFeastLife = (life: Life) => lives.push(life);

export const endOf = ({ startTime }: Feast) => startTime + lengthOfFeast();
export const phaseAt = ({ now }: Player, feast: Feast) => phaseOf(now, endOf(feast));

/** This week's feast, as far as it has come. */
export function feastOf(player: Player, guild: Guild) {
  const week = weekOf(player.now);
  const last = feasts.find(player, guild.id);
  if (last && last.week !== week) {
    end(player, guild, last);
    feasts.remove(player, guild.id);
  }
  const feast = feasts.of(player, guild.id);
  if (!feast.week) Object.assign(feast, { week, startTime: feastTimes(week).at(-1), livedUntil: week });
  for (const life of lives) life(player, guild, feast);
  const { status } = phaseAt(player, feast);
  if (!feast.hostId && status >= Guild_Feast_Task) {
    feast.hostId = chooseHost(player, guild, feast);
    if (player.now < feast.startTime) announceHost(player, guild, feast);
  }
  if (status === Guild_Feast_End) end(player, guild, feast);
  return feast;
}

/** Who has the most votes, the earlier one among equals; the president when nobody has applied. */
function chooseHost(player: Player, guild: Guild, { candidates }: Feast) {
  const most = Math.max(...candidates.map(({ votes }) => votes));
  return candidates.find(({ votes }) => votes === most)?.playerId ?? presidentOf(player, guild)?.playerId ?? 0;
}

function announceHost(player: Player, guild: Guild, { hostId }: Feast) {
  const host = player.other(hostId);
  if (!host) return;
  writeEmail(host, '当选花朝宴东道主', { guild: guild.name });
  post(player, net.ChatChannel.System, 'feastHost', guild.name, host.nickname);
}

export const ranksOf = ({ scores }: Feast) =>
  Object.entries(scores)
    .map(([id, score]) => ({ playerId: Number(id), score }))
    .sort((a, b) => b.score - a.score || a.playerId - b.playerId);

function end(player: Player, guild: Guild, feast: Feast) {
  if (feast.isOver) return;
  feast.isOver = true;
  const guests = player.everybody.filter(({ playerId }) => feast.scores[playerId]);
  for (const guest of guests) if (!isResident(guest)) reward(player.other(guest.playerId)!, guild, feast);
  const washer = guests[(feast.week / 3600_000) % guests.length];
  if (washer) note(player, guild, 'feastEnd', { name: washer.nickname }, Math.min(endOf(feast), player.now));
}

/** What his place is worth, once. */
function reward(member: Player, guild: Guild, feast: Feast) {
  const { playerId } = member;
  if (feast.rewarded.includes(playerId)) return;
  feast.rewarded.push(playerId);
  const ranks = ranksOf(feast);
  const count = ranks.findIndex(rank => rank.playerId === playerId) + 1;
  const { getConfigRef, getRewardOfRank } = GuildFeastRefMgr.it;
  const rewards = [
    getRewardOfRank(paidPlace(guild, count, ranks.length)),
    ...(feast.hostId === playerId && member.now >= feast.startTime ? [getConfigRef().hostReward] : []),
  ];
  writeEmail(member, '花朝宴散席', { guild: guild.name, count, reward: rewards.join(',') });
}

/** A guild that ends holds no feast any more: whoever has done something for it has his reward at once. */
export function callOff(player: Player, guild: Guild) {
  const feast = feasts.find(player, guild.id);
  if (feast) end(player, guild, feast);
  feasts.remove(player, guild.id);
}

/** Who leaves during the feast has his reward at once, too. */
onDepart((member, guild) => {
  if (!feasts.find(member, guild.id)) return;
  const feast = feastOf(member, guild);
  const { playerId } = member;
  if (member.now >= feast.startTime) {
    if (feast.scores[playerId]) reward(member, guild, feast);
  } else {
    feast.candidates = feast.candidates.filter(candidate => candidate.playerId !== playerId);
    if (feast.hostId === playerId) feast.hostId = 0;
  }
});

export function addScore(player: Player, feast: Feast, score: number) {
  feast.scores[player.playerId] = (feast.scores[player.playerId] ?? 0) + score;
}

export function describeFeast(player: Player, feast: Feast): net.ICmdGuildFeastInfo {
  const { status, endTime: statusEndTime } = phaseAt(player, feast);
  const people = player.world.players;
  const { candidates, hostId, startTime, heat, fireworks } = feast;
  return {
    status,
    statusEndTime,
    voteInfos: candidates.map(({ playerId, votes }) => ({ baseInfo: inShort(people.get(playerId)!), votes })),
    host: hostId ? inShort(people.get(hostId)!) : undefined,
    startTime,
    endTime: endOf(feast),
    heat,
    fireworks,
  };
}

export const tellFeast = (player: Player, guild: Guild, feast: Feast) =>
  tellGuild(player, guild, CmdCode.GuildFeastChangeBc, { feast: describeFeast(player, feast) });

import { net } from '@gen/net';
import { ClothingRefMgr } from '@/data/ref/ClothingRefMgr';
import { GuildNightRankRefMgr } from '@/data/ref/GuildNightRefMgr';
import { bestLook, judgeLook, type Occasion, startLook } from '@/game/view/dress/dressRules';
import { lastNight, occasionOf, themeOf } from '@/game/view/guildNoctivagant/nightRules';
import { chance } from '../battle/chance';
import { hush, whisper } from '../chat/channels';
import { finishOf } from '../contests';
import { onHour } from '../days';
import { writePlace } from '../features/email';
import { recordOf } from '../grow';
import { onDepart } from '../guild/membership';
import { findGuild, type Guild, idsOf, membersOf, note, paidPlace } from '../guilds';
import type { Player } from '../Player';
import { shared } from '../records';
import { diceAt, isResident } from '../residents';

/** Neighbours come within so many minutes; one of so many stays at home. */
const HURRY = 40;
const TIRED = 6;
/** Of all clothes so many hang in a neighbour's wardrobe, each one's others. */
const OWNED = 0.9;
/** The less it is, the less those who choose piece by piece are ahead of those who put on a suit and go. */
const CHOICE = 0.4;

/** The last night of each guild: in what its members came, each in his best look. */
const nights = shared('guildNights', {
  startTime: 0,
  isSettled: true,
  walkers: recordOf({ look: [] as number[], score: 0, star: 0, time: 0 }),
  reminded: [] as number[],
});
export type Night = ReturnType<typeof nights.of>;

/** Judges a look; only the best one of a night stays. */
export function present({ startTime, walkers }: Night, playerId: number, look: number[], time: number) {
  const { scoreInfo, total, star } = judgeLook(look, occasionOf(startTime));
  const best = walkers[playerId];
  if (!best || total > best.score) walkers[playerId] = { look, score: total, star, time };
  return { scoreInfo, total, star };
}

/** Neighbours dress up to what the finest of the players in the guild could wear tonight, each as he is in form. */
export function presentResident(guild: Guild, night: Night, resident: Player, time = resident.now) {
  const { startTime: start } = night;
  const { endTime: end } = lastNight(start);
  const occasion = occasionOf(start);
  const finest = membersOf(resident, guild)
    .filter(one => !isResident(one))
    .flatMap(one =>
      [0, 1].map(
        male =>
          judgeLook(
            bestLook(
              piecesFor(male, id => one.count(id)),
              occasion,
            ),
            occasion,
          ).total,
      ),
    );
  const contest = { key: 'night', start, end, size: idsOf(guild).length };
  const { playerId, gender } = resident;
  const result = finishOf(resident, contest);
  const fineness = ((1 + CHOICE) * result) / (result + CHOICE);
  const male = Number(gender === net.CmdGenderEnum.MALE);
  present(night, playerId, lookWorth(Math.max(...finest, 0) * fineness, male, playerId, occasion), time);
}

const piecesFor = (male: number, has: (refId: number) => unknown) =>
  ClothingRefMgr.it.getRefs().filter(piece => piece.male === male && has(piece.refId));

/** A look worth about so much: of each kind that the finest one is made of, the piece that is as much less. */
function lookWorth(score: number, male: number, playerId: number, occasion: Occasion) {
  const plain = startLook(!!male);
  const owned = piecesFor(male, refId => plain.includes(refId) || chance(playerId + refId)() < OWNED);
  const worth = (...look: number[]) => judgeLook(look, occasion).total;
  const finest = bestLook(owned, occasion);
  const part = Math.min(score / worth(...finest), 1);
  return finest.map(best => {
    const { typeRefId } = ClothingRefMgr.it.getClothingRefById(best)!;
    const away = (refId: number) => Math.abs(worth(refId) - part * worth(best));
    const others = owned.filter(piece => piece.typeRefId === typeRefId).map(({ refId }) => refId);
    return others.reduce((chosen, refId) => (away(refId) < away(chosen) ? refId : chosen), best);
  });
}

/** The best first, the earlier one among equals. */
export const ranked = ({ walkers }: Night) =>
  Object.keys(walkers)
    .map(Number)
    .sort((a, b) => walkers[b]!.score - walkers[a]!.score || walkers[a]!.time - walkers[b]!.time);

function letNeighboursCome(player: Player, guild: Guild, night: Night) {
  for (const resident of membersOf(player, guild).filter(isResident)) {
    const draw = diceAt(resident, night.startTime);
    if (night.walkers[resident.playerId] || draw(1, TIRED) === 1) continue;
    const time = night.startTime + draw(0, HURRY) * 60_000;
    if (time <= player.now) presentResident(guild, night, resident, time);
  }
}

const CALL = '提着灯笼在门口等您：今晚商会夜游，';
export const stopCalling = (member: Player) => hush(member, CALL);
onDepart(stopCalling);

/** Somebody who hasn't come hears that another one waits for him. */
export function callTo(night: Night, guild: Guild, member: Player, { nickname }: Player) {
  const isLast = idsOf(guild).every(id => id === member.playerId || night.walkers[id]);
  whisper(member, `${nickname}${CALL}${isLast ? '就差您了' : '给您留了一盏'}。`);
}

/** When the lanterns are out, each one's place is known. Who has left the guild meanwhile has none. */
function settle(player: Player, guild: Guild, night: Night) {
  if (night.isSettled) return;
  letNeighboursCome(player, guild, night);
  night.isSettled = true;
  for (const member of night.reminded.flatMap(id => player.other(id) ?? [])) stopCalling(member);
  const theme = themeOf(night.startTime).name;
  const { endTime } = lastNight(night.startTime);
  const places = ranked(night).flatMap(id => (guild.members[id] ? (player.other(id) ?? []) : []));
  for (const [i, { nickname: name }] of places.entries()) {
    if (i === 0) note(player, guild, 'night', { name, theme }, endTime);
    if (i === 2) note(player, guild, 'nightThird', { name }, endTime);
  }
  for (const [i, member] of places.entries()) {
    const reward = GuildNightRankRefMgr.it.getRewardOfRank(paidPlace(guild, i + 1, places.length));
    writePlace(member, '夜游名次', i + 1, { guild: guild.name, theme, reward });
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

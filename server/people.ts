import type { net } from '@gen/net';
import { eCURRENCY_INITIAL_TYPE } from '@/data/constants';
import { onHour } from './days';
import { shownOutfit } from './features/dress';
import { mansionNameOf } from './features/profile';
import { favoriteOf } from './features/soulmate';
import { guildNameOf } from './guilds';
import type { Player } from './Player';
import { isResident } from './residents';

const HOUR = 3600_000;
/** Residents look in for an hour, so many hours apart. */
const ROUND = 4;

// Who stays for a week was not away for one, though he may go on with another phone, or the server ends without a word.
onHour('presence', player => {
  if (player.session?.socket) player.lastOfflineTime = player.now;
});

/** When somebody was here last: right now, for who is online. */
function lastSeen(player: Player, now: number) {
  if (!isResident(player)) return player.session?.socket ? now : player.lastOfflineTime;
  const hour = Math.floor(now / HOUR);
  const hoursAway = (hour + player.playerId) % ROUND;
  return hoursAway ? (hour - hoursAway + 1) * HOUR : now;
}

export const nameOf = (player: Player, playerId: number) => player.world.players.get(playerId)?.nickname ?? '';

/** Somebody in short, for whoever may see him. */
export function inShort(player: Player): net.ICmdFriendBaseVO {
  const { playerId, playerPersonality, identityRefId, vipLevel, nickname, historyMaxPower: power, level } = player;
  const { now } = player;
  const offlineTime = lastSeen(player, now);
  const online = offlineTime === now;
  return { playerId, playerPersonality, identityRefId, vipLevel, nickname, online, offlineTime, power, level };
}

/** What everybody may know of somebody. */
export function describe(player: Player) {
  const { playerId, playerPersonality, identityRefId, vipLevel, nickname, level, declaration } = player;
  const { guildId, makeMoneySpeed, historyMaxPower: power } = player;
  const charm = player.count(eCURRENCY_INITIAL_TYPE.Charming);
  const self = { playerId, playerPersonality, identityRefId, vipLevel, nickname, level, declaration };
  return {
    ...self,
    guildId,
    guildName: guildNameOf(player),
    look: shownOutfit(player).outfit.look,
    makeMoneySpeed,
    power,
    charm,
    mansionName: mansionNameOf(player),
    soulmateInfo: favoriteOf(player),
  };
}

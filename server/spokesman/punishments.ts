import { net } from '@gen/net';
import type { Player } from '../Player';
import { ResultCode, refuse } from '../refuse';

const { World, Horn, kuaFu } = net.ChatChannel;
/** Where everybody listens. */
const PUBLIC = [World, Horn, kuaFu];

/** Until when somebody may not speak where everybody listens, or give and get flowers. */
export const punished = { silentUntil: 0, secludedUntil: 0 };

const hoursAndMinutes = (until: number, now: number) => {
  const minutes = Math.ceil((until - now) / 60_000);
  return [Math.floor(minutes / 60), minutes % 60] as const;
};

export const isSilenced = ({ silentUntil, now }: Player, channel: net.ChatChannel, time = now) =>
  silentUntil > time && PUBLIC.includes(channel);

export function checkSilence(player: Player, channel: net.ChatChannel) {
  if (isSilenced(player, channel)) refuse(ResultCode.silenced, ...hoursAndMinutes(player.silentUntil, player.now));
}

/** Neither who gives flowers nor who would get them may be kept from company. */
export function checkSeclusion({ secludedUntil, now }: Player, host: Player) {
  if (secludedUntil > now) refuse(ResultCode.secluded, ...hoursAndMinutes(secludedUntil, now));
  if (host.secludedUntil <= now) return;
  refuse(ResultCode.hostSecluded, ...hoursAndMinutes(host.secludedUntil, now), host.nickname);
}

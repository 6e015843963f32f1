import type { Player } from '../Player';
import { ResultCode, refuse } from '../refuse';

/** Until when somebody may not speak in the world channel, or give and get flowers. */
export const punished = { silentUntil: 0, secludedUntil: 0 };

export function checkSilence({ silentUntil, now }: Player) {
  const minutes = Math.ceil((silentUntil - now) / 60_000);
  if (minutes > 0) refuse(ResultCode.silenced, `${Math.floor(minutes / 60)}小时${minutes % 60}`);
}

export function checkSeclusion(...people: Player[]) {
  for (const { secludedUntil, now } of people) if (secludedUntil > now) refuse(ResultCode.secluded);
}

/*
 * Keeps the ids of soulmates as one JSON list in the player's saved info; adding and dropping both
 * write the whole list again.
 */
import { CommonName } from '@/data/constants';
import { PlayerAppendInfoProxy } from '@/data/PlayerAppendInfoProxy';

/** Who has become a soulmate, until the player has seen his announcement. */
export const soulmateNews = () => PlayerAppendInfoProxy.re.getJson<number[]>(CommonName.SoulmateNews, []);

const keep = (soulmateRefIds: number[]) =>
  PlayerAppendInfoProxy.re.sendPlayerAppendInfoSave(CommonName.SoulmateNews, JSON.stringify(soulmateRefIds));

export const keepNews = (soulmateRefId: number) => keep([...soulmateNews(), soulmateRefId]);

export function dropNews(soulmateRefId: number) {
  // An id that isn't listed causes no save, and one listed twice goes with a single call.
  if (soulmateNews().includes(soulmateRefId)) keep(soulmateNews().filter(refId => refId !== soulmateRefId));
}

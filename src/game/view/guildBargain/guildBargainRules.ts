import { GuildBargainRefMgr } from '@/data/ref/GuildBargainRefMgr';
import { eveningOf, type GuildEvent } from '@/game/view/guild/guildEvenings';
import { TimerUtils } from '@/qj/util/TimerUtils';

/** A member talks the price down by so many percent, but never below the lowest one. */
export const CUT = { least: 3, most: 8 };
export const LOWEST = 40;
/** The price before anybody has spoken. */
export const FULL = 100;

export const PEDDLERS: GuildEvent[] = ['bargain1', 'bargain2'];

/** Each peddler's visit, running or the next one, and what he brings: a row of GuildBargainRef. */
export function visitsAt(now = TimerUtils.serverTime) {
  const goods = GuildBargainRefMgr.it.getAllRefs();
  return PEDDLERS.map((peddler, i) => {
    const evening = eveningOf(peddler, now);
    const days = Math.floor(evening.startTime / TimerUtils.oneDayMilliseconds);
    return { ...evening, refId: goods[(days * PEDDLERS.length + i) % goods.length]!.refId };
  });
}

export const priceAt = (percent: number, { price }: { price: number }) => Math.ceil((price * percent) / 100);

/** So many members can buy at each visit. */
export const limitOf = () => GuildBargainRefMgr.it.getAllRefs()[0]?.limit ?? Number.POSITIVE_INFINITY;

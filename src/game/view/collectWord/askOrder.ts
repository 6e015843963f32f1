import type { net } from '@gen/net';
import { TimerUtils } from '@/qj/util/TimerUtils';

type Target = Pick<net.CmdCollectWordAskTarget, 'targetId' | 'haveCount' | 'online'>;

/** Who can be asked first, then who was asked just now, then who has none; those who are here before the others. */
export function askOrder<T extends Target>(targets: readonly T[], endOf: (targetId: number) => number) {
  const now = TimerUtils.serverTime;
  const readiness = ({ targetId, haveCount }: T) => (haveCount <= 0 ? 2 : endOf(targetId) < now ? 0 : 1);
  return targets.toSorted(
    (a, b) => readiness(a) - readiness(b) || Number(b.online) - Number(a.online) || a.targetId - b.targetId,
  );
}

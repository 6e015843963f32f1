import { BuildingProxy } from './BuildingProxy';
import type { IndustryInfoVO } from './IndustryInfoVO';
import { HIRED_AT_ONCE } from './operations';

/** So many workers a shop will have once all taps are answered. */
const goals = new Map<number, number>();

export const workersSoon = ({ refId, workerNum }: IndustryInfoVO) => Math.max(workerNum, goals.get(refId) ?? 0);

/** Taps that come while an answer is on its way travel with the next request. */
export async function hire(shop: IndustryInfoVO, count: number) {
  const { refId } = shop;
  const isHiring = goals.has(refId);
  goals.set(refId, workersSoon(shop) + count);
  if (isHiring) return;
  try {
    for (let workers = shop.workerNum; workers < goals.get(refId)!; ) {
      const next = Math.min(goals.get(refId)! - workers, HIRED_AT_ONCE);
      await BuildingProxy.re.sendIndustryRecruitment(refId, next);
      workers += next;
    }
  } finally {
    goals.delete(refId);
  }
}

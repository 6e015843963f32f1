import type { MarketingActivityOrderRef } from '@gen/refs';

type Row = Pick<MarketingActivityOrderRef, 'rewardMinute' | 'targetVipLevel'>;

/** The least and the most that a celebration may bring. The first row counts for everybody. */
export function celebrationRange<R extends Row>(rows: readonly R[], vipLevel: number): [least: R, most: R] {
  let [least, most] = [rows[0]!, rows[0]!];
  for (const row of rows.slice(1)) {
    if (vipLevel < row.targetVipLevel) continue;
    if (row.rewardMinute < least.rewardMinute) least = row;
    if (row.rewardMinute > most.rewardMinute) most = row;
  }
  return [least, most];
}

import type { RewardRecoveryRef } from '@gen/refs';
import { PlayerIdentityRefMgr } from '@/data/ref/PlayerIdentityRefMgr';
import { timesCell } from '@/data/timesCell';

/** What so many days bring. The salary is that of the player's rank. */
export const rewardOfDays = ({ reward }: RewardRecoveryRef, identityRefId: number, days: number) =>
  timesCell(reward || PlayerIdentityRefMgr.it.getPlayerIdentityRefById(identityRefId)!.salary, days);

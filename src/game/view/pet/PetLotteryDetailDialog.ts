/*
 * Fits the shared dialog of drawn items to pets by telling it, at each read, whether an egg is
 * free.
 */
import { eOpenRefId } from '@/data/constants';
import { DrawnDialog } from '@/game/view/draw/DrawnDialog';
import { PetProxy } from './PetProxy';

/** What has hatched. */
export class PetLotteryDetailDialog extends DrawnDialog {
  static override readonly NAME = 'PetLotteryDetailDialog';
  static override readonly fnId = eOpenRefId.pet;

  protected override get isFree() {
    return PetProxy.re.hasPetFreeLottery();
  }
}

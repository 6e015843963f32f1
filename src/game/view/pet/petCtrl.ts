/*
 * Switches the badges of the pets on and off from what PetProxy knows at the moment. PetFn holds
 * the checks: each one pairs a yes or no with the path of a badge and hands both to toggle. A full
 * pass runs through onCheck, while petCtrl also offers the checks for the free egg, the tickets
 * and the book one by one. Stars and hatch rewards are brought up to date only by the full pass.
 */
import { CmdCode, net } from '@gen/net';
import type { PetHatchRewardRef } from '@gen/refs';
import { CommonName, eOpenRefId } from '@/data/constants';
import { PlayerAppendInfoProxy } from '@/data/PlayerAppendInfoProxy';
import { PetHatchRewardRefMgr } from '@/data/ref/PetHatchRewardRefMgr';
import { rechecks } from '@/game/view/redPoint/rechecks';
import { RPBaseCtrl } from '@/qj/redpoint/RPBaseCtrl';
import { RPBaseFn } from '@/qj/redpoint/RPBaseFn';
import { PetProxy } from './PetProxy';
import { TOP_BREAK } from './petRules';

class PetFn extends RPBaseFn {
  protected onCheck() {
    if (!this.isUse()) return false;
    this.checkFree();
    this.checkTicket();
    this.checkBook();
    this.checkStars();
    this.checkRewards();
    return true;
  }

  /**
   * Also called through petCtrl without onCheck before it, so it asks isUse again for itself.
   */
  checkFree() {
    if (this.isUse()) this.toggle(PetProxy.re.getLotteryFreeTime(), PetProxy.re.getRPPathLotteryOne());
  }

  checkBook() {
    const { re } = PetProxy;
    if (this.isUse()) this.toggle(re.hasAnyBookCanActive() || re.hasAnyPetCanActive(), re.getRPPathLotteryBook());
  }

  /** Whoever goes along with a partner could win a star. */
  private checkStars() {
    const { re } = PetProxy;
    // Each pet has a path of its own by uniqueId, so the loop also switches off those that no
    // longer qualify.
    for (const pet of re.all) {
      const isReady = pet.talentRefId > 0 && pet.breakLevel < TOP_BREAK && re.getTwins(pet).length > 0;
      this.toggle(isReady, re.getRPPathLotteryBagItem(pet.uniqueId));
    }
  }

  private checkRewards() {
    const { re } = PetProxy;
    const isReady = (ref: PetHatchRewardRef) => re.getHatchRewardState(ref) === net.TaskState.Achieved;
    this.toggle(PetHatchRewardRefMgr.it.getRefs().some(isReady), re.getRPPathHatchReward());
  }

  /** Ten at once are called to attention once a day. */
  checkTicket() {
    // Kept as a function so that the day's flag is looked up only when there are tickets for ten.
    const isNews = () => PlayerAppendInfoProxy.re.getIsDayFirst(CommonName.PetLottery);
    if (this.isUse()) this.toggle(PetProxy.re.hasTenTicket() && isNews(), PetProxy.re.getRPPathLotteryTen());
  }
}

/** Badges of the pets: a free egg, tickets for ten, an entry of the book to open. */
class PetCtrl extends RPBaseCtrl {
  protected readonly fn = new PetFn(this, eOpenRefId.pet);
  protected readonly causes = [
    CmdCode.ItemBc,
    CmdCode.PetAddBc,
    CmdCode.PetBookOpen,
    CmdCode.PetBreak,
    CmdCode.PetHatchReward,
    CmdCode.WishTree,
    CmdCode.PetWear,
    CmdCode.PetSell,
  ];

  updateBook() {
    this.fn.checkBook();
  }

  updateFreeLottery() {
    this.fn.checkFree();
  }

  updatePetTicket() {
    this.fn.checkTicket();
  }
}

export const petCtrl = new PetCtrl();
rechecks.flags[CommonName.PetLottery] = () => petCtrl.updatePetTicket();

import { CmdCode } from '@gen/net';
import { CommonName, eOpenRefId } from '@/data/constants';
import { PlayerAppendInfoProxy } from '@/data/PlayerAppendInfoProxy';
import { rechecks } from '@/game/view/redPoint/rechecks';
import { RPBaseCtrl } from '@/qj/redpoint/RPBaseCtrl';
import { RPBaseFn } from '@/qj/redpoint/RPBaseFn';
import { PetProxy } from './PetProxy';

class PetFn extends RPBaseFn {
  protected onCheck() {
    if (!this.isUse()) return false;
    this.checkBook();
    this.checkTicket();
    return true;
  }

  checkBook() {
    const { re } = PetProxy;
    if (this.isUse()) this.toggle(re.hasAnyBookCanActive() || re.hasAnyPetCanActive(), re.getRPPathLotteryBook());
  }

  checkFree() {
    if (this.isUse()) this.toggle(PetProxy.re.hasPetFreeLottery(), PetProxy.re.getRPPathLotteryOne());
  }

  /** Ten at once are called to attention once a day. */
  checkTicket() {
    const isNews = () => PlayerAppendInfoProxy.re.getIsDayFirst(CommonName.PetLottery);
    if (this.isUse()) this.toggle(PetProxy.re.hasTenTicket() && isNews(), PetProxy.re.getRPPathLotteryTen());
  }
}

/** Badges of the pets: a free egg, tickets for ten, an entry of the book to open. */
class PetCtrl extends RPBaseCtrl {
  protected readonly fn = new PetFn(this, eOpenRefId.pet);
  protected readonly causes = [CmdCode.ItemBc, CmdCode.PetAddBc, CmdCode.PetBookOpen];

  override init() {
    super.init();
    this.updateFreeLottery();
  }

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

import { net } from '@gen/net';
import { PetRefMgr } from '@/data/ref/PetRefMgr';

/** A pet of the player. */
export class PetInfoVO extends net.CmdPetInfo {
  get ref() {
    return PetRefMgr.it.getPetRefById(this.itemRefId)!;
  }
}

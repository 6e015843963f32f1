import { PetChoiceUI } from '@gen/ui/pet/item/PetChoiceUI';
import type { PetInfoVO } from '../PetInfoVO';

/** One of the pets to choose from below the garden. */
export class PetChoice extends PetChoiceUI {
  show(pet: PetInfoVO, isChosen: boolean) {
    this.box.setData(pet);
    this.imgChosen.visible = isChosen;
  }
}

import { PetBookAttrItem1UI } from '@gen/ui/pet/item/PetBookAttrItem1UI';

/** By how much an entry of the book raises everything. */
export class PetBookAttrItem1 extends PetBookAttrItem1UI {
  setData(tenThousandths: number) {
    this.lbValue.text = `+${tenThousandths / 100}%`;
  }
}

/*
 * Puts a finished name and value into two labels, without formatting of its own.
 */
import { TalentDetailItemUI } from '@gen/ui/talent/item/TalentDetailItemUI';

/** An attribute and its value. */
export class TalentDetailItem extends TalentDetailItemUI {
  setData({ name, value }: { name: string; value: string }) {
    this.lbName.text = name;
    this.lbValue.text = value;
  }
}

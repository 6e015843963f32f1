/*
 * Fills one line with a name and two texts that come ready-made.
 */
import { InfoItem2UI } from '@gen/ui/feast/InfoItem2UI';

/** A line with two figures. */
export class InfoItem2 extends InfoItem2UI {
  show(name: string, first: string, second: string) {
    this.lbName.text = name;
    this.lbFirst.text = first;
    this.lbSecond.text = second;
  }
}

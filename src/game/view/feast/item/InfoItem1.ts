import { InfoItem1UI } from '@gen/ui/feast/InfoItem1UI';

/** Something about a table of the feast, in a few words. */
export class InfoItem1 extends InfoItem1UI {
  show(title: string, text: string, mark = '') {
    this.lbTitle.text = title;
    this.lbText.text = text;
    this.lbMark.text = mark;
  }
}

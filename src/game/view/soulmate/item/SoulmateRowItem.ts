import { SoulmateIntimatePzItem1UI } from '@gen/ui/soulmate/item/SoulmateIntimatePzItem1UI';
import type { ClickEvent } from '@/qj/engine';

export interface SoulmateRow {
  picture: string;
  name: string;
  note: string;
  /** What its button says, and does. */
  label: string;
  open: (event: ClickEvent) => unknown;
  isDone?: boolean;
}

export const headOf = (soulmateRefId: number) => `ui/soulmate/head/${soulmateRefId}.png`;

/** One of the four, or something that one does with him. */
export class SoulmateRowItem extends SoulmateIntimatePzItem1UI {
  setData({ picture, name, note, label, open, isDone }: SoulmateRow) {
    this.imgPicture.skin = picture;
    this.lbName.text = name;
    this.lbNote.text = note;
    this.btnGo.label = label;
    this.btnGo.skin = isDone ? 'btn-grey' : 'btn-blue';
    this.btnGo.onClick(open);
  }
}

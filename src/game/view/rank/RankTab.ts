import { RankTabUI } from '@gen/ui/rank/RankTabUI';

/** A ranking list to choose. */
export class RankTab extends RankTabUI {
  setData({ name }: { name: string }) {
    this.lbl.text = name;
  }

  set isSelect(selected: boolean) {
    this.imgSelect.visible = selected;
    this.lbl.color = selected ? '#FFFFFF' : '#7A4426';
  }
}

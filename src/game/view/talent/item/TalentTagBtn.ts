/*
 * A tab whose selected state is nothing but the visibility of `btnSelect`.
 */
import { TalentTagBtnUI } from '@gen/ui/talent/item/TalentTagBtnUI';
import { BeMgr } from '@/qj/behaviour/BeMgr';

/** A tab button of the talent screens. */
export class TalentTagBtn extends TalentTagBtnUI {
  onSelect: (() => void) | null = null;

  constructor() {
    super();
    // The inner buttons take no mouse, so that the tap is the tab's own.
    for (const button of [this.normal, this.btnSelect]) {
      BeMgr.addBeIgnoreFlag(button);
      button.mouseEnabled = false;
    }
    this.onClick(() => {
      // A second tap does nothing; setting `selected` from code does not call `onSelect`.
      if (this.selected) return;
      this.selected = true;
      this.onSelect?.();
    });
  }

  setTitle(text: string) {
    this.normal.label = this.btnSelect.label = text;
    this.btnSelect.visible = false;
  }

  get selected() {
    return this.btnSelect.visible;
  }
  set selected(value: boolean) {
    this.btnSelect.visible = value;
    this.normal.visible = !value;
  }
}

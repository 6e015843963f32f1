/*
 * Fills a cell with an icon, two texts and the action behind its button, all handed over by the
 * caller.
 */
import { IdentityInteractInfoItemUI } from '@gen/ui/Identity/item/IdentityInteractInfoItemUI';
import { UIHelper } from '@/game/view/common/UIHelper';
import type { ClickEvent } from '@/qj/engine';

export interface Interaction {
  icon: string;
  name: string;
  text: string;
  /**
   * Passed on apart from its object, so it must not rely on `this`.
   */
  open(event: ClickEvent): void;
}

/** Something that people do for each other. */
export class IdentityInteractInfoItem extends IdentityInteractInfoItemUI {
  setData({ icon, name, text, open }: Interaction) {
    this.imgIcon.skin = icon;
    this.lbName.text = name;
    this.lbText.text = text;
    UIHelper.bindClick(this.btnGo, open);
  }
}

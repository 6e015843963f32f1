import { MakeMoneyItemUI } from '@gen/ui/makeMoney/item/MakeMoneyItemUI';
import type { eGetWayType } from '@/data/constants';
import { toGo } from '@/game/view/common/leadTo';
import { UIHelper } from '@/game/view/common/UIHelper';
import type { ClickEvent } from '@/qj/engine';
import { RPMgr } from '@/qj/redpoint/RPMgr';

/** The frame of an entry: its picture, one line that says how it helps, and the way there. */
export class MakeMoneyItem extends MakeMoneyItemUI {
  setIcon(skin: string, name: string) {
    this.imgIcon.skin = skin;
    this.lbName.text = name;
  }

  /** Without a figure below it, the line takes the whole height. */
  setTitle(text: string, hasFigure = true) {
    this.lbTitle.text = text;
    if (!hasFigure) this.lbTitle.height = this.height - 2 * this.lbTitle.y;
  }

  setRed(show: boolean) {
    RPMgr.setIcon(show, this.btnGo);
  }

  /** With the way that the handler goes, the button says when that is open. */
  setHandler(handler: (event: ClickEvent) => void, way?: eGetWayType) {
    Object.assign(this.btnGo, toGo(way));
    UIHelper.bindClick(this.btnGo, handler);
  }
}

/*
 * Offers the two options of an event as list cells and sends the one that is tapped. onInitUI
 * fills the list with the descriptions and leads a selection to choose, which checks the cost,
 * locks the dialog, hands the answer to answerEvent and closes without waiting for it.
 */
import { CmdCode } from '@gen/net';
import { LeafEventSelectDialogUI } from '@gen/ui/leafEvent/LeafEventSelectDialogUI';
import { Language } from '@/data/Language';
import { GameUtil } from '@/game/view/common/GameUtil';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { answerEvent } from './answerEvent';
import type { BuildingRandomEventVO } from './BuildingRandomEventVO';

const PICTURES = ['icon/handshake', 'icon/wrapped-gift'];

/** An event that can be handled in two ways. */
export class LeafEventSelectDialog extends BaseMediator<LeafEventSelectDialogUI, [event: BuildingRandomEventVO]> {
  static readonly NAME = 'LeafEventSelectDialog';

  /** One tap decides. */
  private isLocked = false;

  init() {
    this.toDialog();
    this.setViewComponent(new LeafEventSelectDialogUI());
  }

  override onInitUI() {
    const { txtInfo, listEvent } = this.ui;
    const [event] = this.getArgs();
    txtInfo.text = event.eventRef.title;
    listEvent.renderHandler = (cell, index, text: string) => {
      cell.imgSelect.skin = PICTURES[index]!;
      cell.htmlCount.innerHTML = text;
      cell.lbSelect.text = Language.p280 + GameUtil.numberToChinese(index + 1);
    };
    listEvent.onSelect = index => this.choose(index);
    listEvent.array = [event.tabDescStr1, event.tabDescStr2];
  }

  private choose(index: number) {
    if (this.isLocked) return;
    const [event] = this.getArgs();
    const cost = index ? event.tabCostStr2 : event.tabCostStr1;
    if (!ItemUtils.checkAndShowConsumeEnoughWithLog(cost, undefined, LeafEventSelectDialog.NAME)) return;
    // Locked only after the cost check, so a player who cannot pay for one option may still take
    // the other.
    this.isLocked = true;
    BeMgr.it.bindCode(this.ui.listEvent, CmdCode.BuildingRandomEventComplete);
    // Cells count from 0 and options from 1: the second cell has index 1, costs tabCostStr2 and is
    // answered as 2.
    answerEvent(event, index + 1);
    this.onBtnClose();
  }
}

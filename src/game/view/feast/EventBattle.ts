/*
 * Shows the rivals of an event and lets the player back out or go on. The caller supplies `send`,
 * which runs on the second button after the dialog is told to close.
 */
import type { FeastEventRef } from '@gen/refs';
import { EventBattleUI } from '@gen/ui/feast/EventBattleUI';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { rivalsOf } from './feastWords';

interface Args {
  row: FeastEventRef;
  send: () => Promise<void>;
}

/** Not everybody agrees with the player: he sees with whom he will have to do. */
export class EventBattle extends BaseMediator<EventBattleUI, Args> {
  static readonly NAME = 'EventBattle';

  private get rivals() {
    // '12|34' gives [12, 34]; an empty text gives [0], which counts as nobody below.
    return this.getArgs().row.rivals.split('|').map(Number);
  }

  init() {
    this.toDialog();
    this.setViewComponent(new EventBattleUI());
  }

  override onInitUI() {
    const { ui, rivals } = this;
    const { row, send } = this.getArgs();
    const people = [ui.imgFirst, ui.imgSecond];
    for (const [i, image] of people.entries()) if (rivals[i]) image.skin = `ui/talent/small/${rivals[i]}.png`;
    // A lone rival moves to the middle: width 600 and picture 200 give x = 200.
    if (!rivals[1]) ui.imgFirst.x = (ui.width - ui.imgFirst.width) / 2;
    this.setTitle(row.name);
    ui.lbText.text = `${rivalsOf(row)}不这么想。\n比一场，谁赢听谁的。输了也有饭吃。`;
    ui.btnNo.onClick(() => this.onBtnClose());
    ui.btnGo.onClick(() => {
      this.onBtnClose();
      return send();
    });
  }
}

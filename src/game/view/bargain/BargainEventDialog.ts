/*
 * Puts the choices of an event before the player, sends the one he takes and shows its result in
 * the same dialog. Choices and result are two boxes, of which one is visible at a time. Closing
 * gives the room for tips back and lets the battle view go on.
 */
import type { net } from '@gen/net';
import { BargainEventDialogUI } from '@gen/ui/bargain/BargainEventDialogUI';
import { NotifyName } from '@/data/NotifyName';
import { BargainRefMgr } from '@/data/ref/BargainRefMgr';
import { Tips } from '@/game/view/common/Tips';
import { showReward } from '@/game/view/item/showReward';
import { EventCenter } from '@/qj/facade/EventCenter';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { ViewMgr } from '@/qj/window/ViewMgr';
import { BargainEffectDialog } from './BargainEffectDialog';
import { BargainProxy } from './BargainProxy';
import { eventOf } from './bargainRules';
import { effectColor } from './effectColor';

/** Something unexpected happens during a sale, and the player says what to do about it. */
export class BargainEventDialog extends BaseMediator<BargainEventDialogUI> {
  static readonly NAME = 'BargainEventDialog';

  init() {
    this.toDialog();
    // Neither a tap outside nor a key gets past the event without a choice.
    this.closesOutside = this.closesByKey = false;
    this.setViewComponent(new BargainEventDialogUI());
  }

  override onInitUI() {
    const { ui } = this;
    // What the trick has brought is told beside it: here stands the only sentence.
    Tips.makeRoom(true);
    const { event } = BargainProxy.re.stageInfo!;
    // The choices belong to one event, so the text is read from the first of them; the list must
    // not be empty.
    ui.lbText.text = eventOf(event[0]!.eventRefId).ref.text;
    ui.boxResult.visible = false;
    ui.btnOk.onClick(() => this.onBtnClose());
    // There are two buttons and two notes, so an event may bring two choices at most.
    const buttons = [ui.btnFirst, ui.btnSecond];
    const notes = [ui.lbFirst, ui.lbSecond];
    for (const [i, choice] of event.entries()) {
      buttons[i]!.label = eventOf(choice.eventRefId).choice;
      const effect = BargainRefMgr.it.getEffect(choice.buffRefId)!;
      Object.assign(notes[i]!, { text: effect.desc, color: effectColor(effect) });
      buttons[i]!.onClick(() => this.choose(choice));
    }
  }

  /** It waits for a choice: opened again in place of itself, it would call for the next one without end. */
  override onReopen() {}

  private async choose({ eventRefId }: net.CmdBargainEvent) {
    const { ui } = this;
    const { reward, newEffectRefId } = await this.asking(() => BargainProxy.re.sendSelectEvent(eventRefId));
    // The answer names the effect really gained, and the result is written from that, not from the
    // note beside the button.
    const effect = BargainRefMgr.it.getEffect(newEffectRefId)!;
    ui.boxChoices.visible = false;
    ui.boxResult.visible = true;
    ui.lbText.text = eventOf(eventRefId).result;
    ui.lbEffect.text = `${effect.name}：${effect.desc}`;
    ui.lbEffect.color = effectColor(effect);
    showReward(reward);
    ui.btnOk.onClick(() => {
      this.onBtnClose();
      // The battle view knows only of effects gained by tricks. One gained here that finds no room
      // has to be offered from here, after this dialog has closed.
      if (BargainProxy.re.isWaiting(newEffectRefId)) ViewMgr.it.push(BargainEffectDialog, [newEffectRefId]);
    });
  }

  override finalClose() {
    // Undoes the call made on opening; without it the tips would keep out of the way after the
    // event.
    Tips.makeRoom(false);
    EventCenter.eventAll(NotifyName.DIALOG_CLOSE, BargainEventDialog.NAME);
  }
}

/*
 * Offers the player a dish from the table he has come upon. Going for it sends the request, plays
 * the fight from the reply and then opens `FeastWinPlunder` with the outcome. Declining just
 * closes the dialog, which leaves the guest in `FeastProxy`.
 */
import { CmdCode, type net } from '@gen/net';
import { PlunderDialogUI } from '@gen/ui/feast/PlunderDialogUI';
import { MathUtil } from '@/data/MathUtil';
import { FightProxy } from '@/game/view/fight/FightProxy';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import type { ClickEvent } from '@/qj/engine';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { ViewMgr } from '@/qj/window/ViewMgr';
import { FeastProxy } from './FeastProxy';
import { FeastWinPlunder } from './FeastWinPlunder';

/** While looking for spice the player has come out at somebody's table. */
export class PlunderDialog extends BaseMediator<PlunderDialogUI, net.ICmdFeastGuest> {
  static readonly NAME = 'PlunderDialog';

  init() {
    this.toDialog();
    this.setViewComponent(new PlunderDialogUI());
  }

  override onInitUI() {
    const { ui } = this;
    const { name, power, playerPersonality } = this.getArgs();
    ui.head.setData(playerPersonality ?? []);
    ui.lbName.text = name;
    ui.lbPower.text = `势力 ${MathUtil.brief(Number(power))}`;
    ui.btnNo.onClick(() => this.onBtnClose());
    ui.btnGo.onClick(event => this.take(event));
  }

  private async take({ target }: ClickEvent) {
    // The button is tied to the command before the request goes out.
    BeMgr.it.bindCode(target, CmdCode.FeastPlunder);
    // If the request rejects, the lines below do not run and the dialog stays open.
    const { name, wordRefId, result, reward } = await FeastProxy.re.sendFeastPlunder();
    this.onBtnClose();
    // The outcome is handed over as `follow` and not pushed here, so that it does not give the
    // fight away.
    FightProxy.re.play(result, { follow: () => ViewMgr.it.push(FeastWinPlunder, { name, wordRefId, reward }) });
  }
}

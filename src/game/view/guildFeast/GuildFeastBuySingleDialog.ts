/*
 * Lets the player pick a number and hands it to the caller's confirm. The caller's arguments
 * supply texts, limit and action; with a cost given, the dialog also shows the total and checks
 * it. drawPrice runs on each change of the picker and on draw, so text and price follow the count.
 */
import { CmdCode } from '@gen/net';
import { GuildFeastBuySingleDialogUI } from '@gen/ui/guildFeast/GuildFeastBuySingleDialogUI';
import { ColorConsts } from '@/data/constants';
import { timesCell } from '@/data/timesCell';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { BaseMediator } from '@/qj/window/BaseMediator';

interface Args {
  title: string;
  icon: string;
  most: number;
  describe(count: number): string;
  /** What one costs, where it isn't the thing itself that is given. */
  cost?: string;
  label: string;
  confirm(count: number): unknown;
}

/** The room that the price takes. */
const PRICE = 70;

/** Asks how many of something the player would like to give to the feast. */
export class GuildFeastBuySingleDialog extends BaseMediator<GuildFeastBuySingleDialogUI, Args> {
  static readonly NAME = 'GuildFeastBuySingleDialog';

  init() {
    this.toDialog();
    this.setViewComponent(new GuildFeastBuySingleDialogUI());
  }

  override listNotificationInterests() {
    return [CmdCode.ItemBc];
  }

  override onInitUI() {
    const { ui } = this;
    const { title, icon, most, label, cost, confirm } = this.getArgs();
    this.setTitle(title);
    ui.imgIcon.skin = icon;
    ui.btnSure.label = label;
    // Without a cost the price row is hidden, so button and dialog close the gap of 70.
    if (!cost) {
      ui.btnSure.y -= PRICE;
      ui.height -= PRICE;
    }
    ui.picker.onChange = count => this.drawPrice(count);
    ui.picker.setRange(most);
    ui.btnSure.onClick(() => {
      const { count } = ui.picker;
      // A player who can't pay stays in the dialog and can pick fewer.
      if (cost && !ItemUtils.checkAndShowConsumeEnough(timesCell(cost, count), GuildFeastBuySingleDialog.NAME)) return;
      // The count was read before closing, so confirm doesn't depend on the dialog any more.
      this.onBtnClose();
      confirm(count);
    });
  }

  override draw() {
    this.drawPrice(this.ui.picker.count);
  }

  private drawPrice(count: number) {
    const { lbDesc, imgPrice, lbPrice } = this.ui;
    const { describe, cost } = this.getArgs();
    lbDesc.text = describe(count);
    imgPrice.visible = lbPrice.visible = !!cost;
    if (!cost) return;
    // The cost is multiplied first: a price of 20 for 3 shows 60.
    const [price] = ItemUtils.design2itemList(timesCell(cost, count));
    imgPrice.skin = price!.getItemIcon();
    lbPrice.text = `${price!.count}`;
    lbPrice.color = ItemUtils.isCostEnough([price!]) ? '' : ColorConsts.RED;
  }
}

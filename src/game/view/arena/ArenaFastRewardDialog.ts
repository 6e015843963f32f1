/*
 * Lists what each sweep brought and puts the sum of them in a last row. The reply of the sweep
 * comes in as the argument, so nothing is asked of the server here. From here the player can close
 * or sweep the same opponent again.
 */
import type { net } from '@gen/net';
import { ArenaFastRewardDialogUI } from '@gen/ui/arena/ArenaFastRewardDialogUI';
import { eCURRENCY_INITIAL_TYPE } from '@/data/constants';
import { Language } from '@/data/Language';
import { NotifyName } from '@/data/NotifyName';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import type { ItemVO } from '@/game/view/item/ItemVO';
import { Tween } from '@/qj/engine';
import { EventCenter } from '@/qj/facade/EventCenter';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { sweep } from './challenge';

/**
 * So many rows fit without scrolling; ROW is the height of one.
 */
const IN_SIGHT = 2;
const SCROLL_MS = 500;
const ROW = 120;

/** What the sweeps have brought, one by one and together. */
export class ArenaFastRewardDialog extends BaseMediator<ArenaFastRewardDialogUI, net.CmdArenaFastChallengeRspMsg> {
  static readonly NAME = 'ArenaFastRewardDialog';

  init() {
    this.toDialog();
    this.setViewComponent(new ArenaFastRewardDialogUI());
  }

  override onInitUI() {
    const { ui } = this;
    const { reward, playerId } = this.getArgs();
    ui.lbCount.text = `您已成功挑战${reward.length}次`;
    ui.lbLeft.text = `剩余挑战次数：${ItemUtils.getResItemNum(eCURRENCY_INITIAL_TYPE.HOUSE_CONTRACT)}`;
    const sweeps = reward.map(one => ItemUtils.server2itemList(one.reward));
    const sum: ItemVO[] = [];
    // The sum is gathered in place, sweep by sweep, and starts empty.
    for (const items of sweeps) ItemUtils.addItem(sum, items);
    const rows = [...sweeps, sum];
    ui.list.renderHandler = (cell, index, items) =>
      cell.setData(items, index, index === sweeps.length ? Language.p236 : '');
    ui.list.array = rows;
    // Five sweeps make six rows, and the list runs to 4 * 120 = 480: the last sweep on top, the
    // sum below it.
    if (rows.length > IN_SIGHT) Tween.to(ui.list, { scrollPosition: (sweeps.length - 1) * ROW }, SCROLL_MS);
    ui.btnOk.onClick(() => this.onBtnClose());
    ui.btnAgain.onClick(event => {
      sweep(playerId, event);
      this.onBtnClose();
    });
  }

  override finalClose() {
    EventCenter.eventAll(NotifyName.DIALOG_CLOSE, ArenaFastRewardDialog.NAME);
  }
}

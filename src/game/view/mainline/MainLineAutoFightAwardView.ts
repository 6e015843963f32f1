/*
 * Shows what a finished automatic run brought: how far it went, why it ended and which items it
 * won. `showAutoFightAward` pushes the dialog while the manager holds news for the current player,
 * and the dialog then clears that news.
 */
import { MainLineAutoFightAwardViewUI } from '@gen/ui/mainline/MainLineAutoFightAwardViewUI';
import { NotifyName } from '@/data/NotifyName';
import { fitDialog } from '@/game/view/common/fitDialog';
import { beginSeen } from '@/qj/engine';
import { EventCenter } from '@/qj/facade/EventCenter';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { ViewMgr } from '@/qj/window/ViewMgr';
import { MainLineAutoFightMgr } from './MainLineAutoFightMgr';

/** The width of one thing. */
const BOX = 128;

/** How far the player got without lifting a finger, and what it brought. */
export class MainLineAutoFightAwardView extends BaseMediator<MainLineAutoFightAwardViewUI> {
  static readonly NAME = 'MainLineAutoFightAwardView';

  init() {
    this.toDialog();
    this.setViewComponent(new MainLineAutoFightAwardViewUI());
  }

  override onInitUI() {
    const { lbReport, list, lbEmpty, btnGo } = this.ui;
    const { summary, reason, items } = MainLineAutoFightMgr.it;
    lbReport.innerHTML = `${summary}<br><font color='#94674A'>${reason}</font>`;
    list.array = items;
    // Centres a row that is not full by half the width of its missing columns. With repeatX 5,
    // spaceX 12 and 3 items, the shift is 2 * 140 / 2 = 140; a full row stays where it is.
    list.x += (Math.max(list.repeatX - items.length, 0) * (BOX + list.spaceX)) / 2;
    fitDialog(this.ui, list);
    lbEmpty.visible = !items.length;
    btnGo.onClick(() => this.onBtnClose());
    beginSeen(() => {
      // With `newsFor` at 0, `hasNews` turns false and the same result is not offered again.
      MainLineAutoFightMgr.it.newsFor = 0;
      EventCenter.eventAll(NotifyName.MAINLINE_AUTO);
    });
  }
}

/** Once for each run. */
export function showAutoFightAward() {
  if (MainLineAutoFightMgr.it.hasNews) ViewMgr.it.push(MainLineAutoFightAwardView);
}

/*
 * Shows the attack reports on the first tab and, on the other two, the enemies of the player and
 * of his guild. Both kinds of enemies share one list, which is filled anew for the tab at hand.
 * Opening the window sends two requests whose answers StallProxy keeps, so drawing reads only from
 * there. A click on an answer button in a row closes the window and opens the stall concerned.
 */
import { CmdCode, type net } from '@gen/net';
import { StallHistoryViewUI } from '@gen/ui/stall/StallHistoryViewUI';
import { Language } from '@/data/Language';
import { BaseTabMediator } from '@/qj/window/BaseTabMediator';
import { openStall } from './openStall';
import { StallProxy } from './StallProxy';

const REPORTS = 0;
const OWN = 1;

/** Who wanted the player's stalls, and whose he wanted; who comes again and again, to him and to others of his guild. */
export class StallHistoryView extends BaseTabMediator<StallHistoryViewUI> {
  static readonly NAME = 'StallHistoryView';

  init() {
    this.toDialog();
    this.setViewComponent(new StallHistoryViewUI());
  }

  override listNotificationInterests() {
    return [CmdCode.StallBattleHistoryInfo, CmdCode.StallEnemy];
  }

  override addTabItems() {
    for (const label of [Language.y132, Language.y133, Language.y134]) this.tab.addItem(label);
  }

  override onInitUI() {
    const { list, listEnemy } = this.ui;
    list.renderHandler = (cell, _, report: net.StallHistory) => cell.setData(report, this.answer);
    // The tab is read while a row is drawn, not when the handler is set, so one handler serves
    // both enemy tabs.
    listEnemy.renderHandler = (cell, _, enemy: net.StallEnemy) =>
      cell.setData(enemy, this.tab.selectedIndex === OWN ? Language.y143 : Language.y142, this.answer);
    super.onInitUI();
  }

  override askServer() {
    StallProxy.re.sendStallBattleHistoryInfo();
    StallProxy.re.sendStallEnemy();
  }

  override onTabChanged() {
    this.draw();
  }

  override draw() {
    const { boxEmpty, list, listEnemy } = this.ui;
    const { history, enemies } = StallProxy.re;
    const at = this.tab.selectedIndex;
    list.array = history;
    listEnemy.array = at === OWN ? enemies.own : enemies.guild;
    list.visible = at === REPORTS;
    listEnemy.visible = !list.visible;
    // Only the list in sight counts: with reports but no enemies, the box shows on the enemy tabs
    // alone.
    boxEmpty.visible = !(list.visible ? list : listEnemy).array.length;
    boxEmpty.lbEmpty.text = list.visible ? '太平无事' : '没有仇人';
    boxEmpty.lbEmptyHint.text = list.visible ? '没人来抢，你也没去抢谁' : '来抢过摊的人，都会记在这里';
  }

  private readonly answer = (stallRefId: number) => {
    this.onBtnClose();
    openStall(stallRefId);
  };
}

/*
 * Lets the player pick a ranking from tabs, see its list and podium, and cheer for its leaders
 * once a day. A choice runs through `choose`, which points the board at the ranking and so
 * requests it, while `draw` only repaints from `RankProxy`. The selected tab is the only record of
 * what is shown: `row` reads it afresh each time. `crossServer` decides which rankings belong to
 * the page, so a subclass needs to override just that.
 */
import { CmdCode, net } from '@gen/net';
import { RankDialogUI } from '@gen/ui/rank/RankDialogUI';
import { RankRefMgr } from '@/data/ref/RankRefMgr';
import { openView } from '@/game/view/common/openView';
import { UIHelper } from '@/game/view/common/UIHelper';
import { claimAll } from '@/game/view/item/showReward';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import type { ClickEvent } from '@/qj/engine';
import { BaseSubMediator } from '@/qj/window/BaseSubMediator';
import type { RankDataVO } from './RankDataVO';
import { RankProxy } from './RankProxy';

/**
 * Replaces the player details for rows of the vehicle ranking. The vehicles are fetched first, and
 * the dialog's module is imported only when the view is opened.
 */
async function showGarage(row: RankDataVO) {
  const { vehicleInfo } = await RankProxy.re.sendVehicleInfo(row.getPlayerId());
  const load = async () => (await import('@/game/view/vehicle/VehicleRankDialog')).VehicleRankDialog;
  openView(load, [row.getNickname(), vehicleInfo]);
}

/** The rankings of the own city: the leaders on their podium, everybody below. */
export class RankDialog extends BaseSubMediator<RankDialogUI, { type?: number } | undefined> {
  static readonly NAME: string = 'RankDialog';
  protected readonly crossServer: boolean = false;

  init() {
    this.setViewComponent(new RankDialogUI());
  }

  protected getRows() {
    const across = RankProxy.re.getKfType();
    // Keeps a ranking when its membership in the cross-town list equals `crossServer`, so the two
    // kinds of page split the rankings without overlap.
    return RankRefMgr.it.getAllRefs().filter(({ refId }) => across.includes(refId) === this.crossServer);
  }

  override listNotificationInterests() {
    return [CmdCode.RankInfo, CmdCode.RankDailyReward];
  }

  override onInitUI() {
    const { listTab, btnCheer } = this.ui;
    const rows = this.getRows();
    listTab.renderHandler = (cell, index, row) => {
      cell.setData(row, this.crossServer);
      cell.isSelect = index === listTab.selectedIndex;
    };
    listTab.onSelect = () => this.choose();
    listTab.array = rows;
    // An absent or unknown type makes `findIndex` give -1, which becomes tab 0.
    listTab.selectedIndex = Math.max(
      rows.findIndex(({ refId }) => refId === this.getArgs()?.type),
      0,
    );
    btnCheer.onClick(event => this.cheer(event));
    this.choose();
  }

  private get row() {
    return this.ui.listTab.array[this.ui.listTab.selectedIndex];
  }

  private choose() {
    const { row, crossServer } = this;
    if (!row) return;
    const { refId } = row;
    const { caption, hint } = RankRefMgr.it.getRankRefById(refId)!;
    // Undefined makes the board fall back on its default, which shows the player's details.
    const onSelect = refId === net.CmdRankType.vehicleScore ? showGarage : undefined;
    this.ui.board.show(refId, { caption, hint, onSelect, showServer: crossServer });
    this.draw();
  }

  override draw() {
    const { ui, row } = this;
    if (!row) return;
    ui.board.draw();
    ui.podium.setData(row.refId);
    // Hiding the button while the list is empty also protects `cheer`, which takes the first row
    // without a check.
    ui.btnCheer.visible = RankProxy.re.getRanks(row.refId).length > 0;
    const isOpen = RankProxy.re.getCanReward(row.refId);
    ui.btnCheer.skin = isOpen ? 'btn-yellow' : 'btn-grey';
    ui.btnCheer.label = isOpen ? '喝彩' : '已喝彩';
  }

  /** The first ones are glad, and give something back. One cheer is heard in all rankings. */
  private async cheer({ target }: ClickEvent) {
    const { re } = RankProxy;
    const { refId } = this.row!;
    // A grey button can still be tapped; it then answers with this tip instead of a request.
    if (!re.getCanReward(refId)) return UIHelper.showTips('今天喝过彩啦，明天再来');
    // Read before the wait, so the thanks come from the leader of the ranking that was open at the
    // tap, even if the tab changes meanwhile.
    const leader = re.getRanks(refId)[0]!.getNickname();
    BeMgr.it.bindCode(target, CmdCode.RankDailyReward);
    // Claims for every ranking of this page that still has a reward, not just the selected one.
    // Each reply takes its type out of the proxy's set, so the filter finds fewer when it runs
    // again.
    await claimAll(
      () => this.getRows().filter(row => re.getCanReward(row.refId)),
      row => re.sendDailyReward(row.refId),
    );
    UIHelper.showTips(`${leader}冲你挥了挥手`);
  }
}

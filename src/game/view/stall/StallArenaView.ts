/*
 * Lists the markets and leads on to history, ranking, shop and help. The fixed buttons are bound
 * once on opening, while draw follows the state of the teams: dueForAll decides whether there is
 * something to do for all stalls at once, and with it the extra button and the length of the list.
 */
import { CmdCode, net } from '@gen/net';
import { StallArenaViewUI } from '@gen/ui/stall/StallArenaViewUI';
import { eGetWayType, eOpenRefId, eSystemType, eCURRENCY_INITIAL_TYPE as Item } from '@/data/constants';
import { StallAreaRefMgr } from '@/data/ref/StallRefs';
import { bindView } from '@/game/view/common/bindView';
import { GetWayMgr } from '@/game/view/common/GetWayMgr';
import { showCurrencies } from '@/game/view/common/showCurrencies';
import { UIHelper } from '@/game/view/common/UIHelper';
import { RPMgr } from '@/qj/redpoint/RPMgr';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { dueForAll } from './allStalls';
import { RPStallPath } from './RPStallCtrl';
import { StallHistoryView } from './StallHistoryView';
import { StallRankNewView } from './StallRankNewView';
import { KF_ARENA } from './stallRules';

/** Where the list ends. */
const ABOVE_ROW = 124;
/**
 * Ends the list 104 higher than ABOVE_ROW does, which leaves room for the extra button.
 */
const ABOVE_BUTTON = 228;

/** The markets to which the player may send his teams. */
export class StallArenaView extends BaseMediator<StallArenaViewUI> {
  static readonly NAME = 'StallArenaView';
  static readonly fnId = eOpenRefId.stall;

  init() {
    this.setViewComponent(new StallArenaViewUI());
  }

  override listNotificationInterests() {
    return [CmdCode.StallTeamBc, CmdCode.PlayerBc];
  }

  override onInitUI() {
    const { ui } = this;
    this.fitItemsTopHeight = [ui.boxTop, ui.viewState, ui.list];
    showCurrencies(ui, [Item.STALL_STRENGTH, Item.STALL_ITEM]);
    UIHelper.bindClick(ui.btnTips, () => UIHelper.showSysDescView(eSystemType.Stall));
    bindView(ui.btnHistory, StallHistoryView);
    bindView(ui.btnRank, StallRankNewView, () => ({ index: 0, rankType: net.CmdRankType.stallRank }));
    UIHelper.bindClick(ui.btnShop, event => GetWayMgr.it.pushMediatorOfIdWithoutArgs(eGetWayType.STALL_SHOP, event));
    // StallFn toggles this same path, so the button shows its mark without any drawing here.
    RPMgr.setNode(ui.btnHistory, RPStallPath.historyPath());
  }

  override draw() {
    const { list, viewState, btnAll } = this.ui;
    const due = dueForAll();
    // No due means nothing to do for all, so the button goes and the list gets its room back.
    btnAll.visible = !!due;
    list.bottom = due ? ABOVE_BUTTON : ABOVE_ROW;
    if (due) {
      // Label and action come from the same due and are set together at each draw, so that the
      // button does what it says.
      btnAll.label = due.label;
      btnAll.onClick(due.act);
    }
    // The rows are bare area ids, with the shared market last.
    list.array = [...StallAreaRefMgr.it.getRefs().map(({ refId }) => refId), KF_ARENA];
    viewState.update();
  }
}

/*
 * Shows the tasks and the gift offers of the limited wish in two tabs, beside the great suit and a
 * button to the tree. onInitUI ties up what stays the same while the window is open, and draw
 * fills the lists and shows the one that belongs to the chosen tab. Claims go out through
 * LimitLotteryProxy.
 */
import { CmdCode, net } from '@gen/net';
import { LimitLotteryViewUI } from '@gen/ui/dynamicActivity/limitLottery/LimitLotteryViewUI';
import { eGetWayType, eOpenRefId, eSystemType } from '@/data/constants';
import { bindView } from '@/game/view/common/bindView';
import { GetWayMgr } from '@/game/view/common/GetWayMgr';
import { CommonSystemTipScript } from '@/game/view/common/script/CommonSystemTipScript';
import { UIHelper } from '@/game/view/common/UIHelper';
import { DressSuitUpgradeView } from '@/game/view/dress/DressSuitUpgradeView';
import { activityBadge } from '@/game/view/dynamicActivity/activityCtrl';
import { FeastMediator } from '@/game/view/dynamicActivity/FeastMediator';
import { CommonClothingActivityPreView } from '@/game/view/normalClothing/CommonClothingActivityPreView';
import { RPMgr } from '@/qj/redpoint/RPMgr';
import { LimitLotteryProxy } from './LimitLotteryProxy';
import { limitLotteryCtrl } from './limitLotteryCtrl';
import type { LimitRefs } from './limitRules';

/**
 * Both names have to match keys of LimitRefs, as the tables and the badges of the tabs are looked
 * up by them.
 */
const TASKS = 'limitLotteryTaskRef';
const GIFTS = 'limitLotteryGiftRef';

/** Rings to earn and to buy, and the way to the tree. */
export class LimitLotteryView extends FeastMediator<LimitLotteryViewUI> {
  static readonly NAME = 'LimitLotteryView';
  static readonly fnId = eOpenRefId.LimitLottery;

  init() {
    this.setViewComponent(new LimitLotteryViewUI());
  }

  getActivityType() {
    return net.CmdEnumActivityType.LimitLottery;
  }

  override listNotificationInterests() {
    return [CmdCode.PlayerDynamicInfoChangeBc, CmdCode.GetPlayerDynamicActivityInfo, CmdCode.ItemBc];
  }

  override onInitUI() {
    const { ui } = this;
    // Taken once at opening, since both getters work through the activity's tables at each access.
    const { suitId, pool } = LimitLotteryProxy.re;
    const info = this.activity!;
    this.drawFeast(suitId);
    ui.btnTips.getComponent(CommonSystemTipScript)!.sysId = eSystemType.limitLottery;
    ui.viewRes.dataSource = pool.ticket!;
    bindView(ui.boxHost, DressSuitUpgradeView, () => suitId);
    // The arguments come from a function, so the skin is the one the scene has when it is called,
    // not the one it has now.
    bindView(ui.btnSuit, CommonClothingActivityPreView, (): [number, string] => [suitId, ui.imgScene.skin]);
    // Goes by the id that routes.ts ties to the tree view. A direct import would close a circle,
    // because the tree view already imports this one.
    UIHelper.bindClick(ui.btnWish, event => GetWayMgr.it.pushMediatorOfIdWithoutArgs(eGetWayType.LimitLottery, event));
    RPMgr.setNode(ui.btnWish, limitLotteryCtrl.path);
    RPMgr.setNode(ui.tab.items[0]!, activityBadge(info, TASKS));
    RPMgr.setNode(ui.tab.items[1]!, activityBadge(info, GIFTS));
    // Set before onSelect is attached, so this choice does not draw through the new handler.
    ui.tab.selectedIndex = 0;
    ui.tab.onSelect = () => this.draw();
  }

  override draw() {
    const { ui } = this;
    const info = this.activity!;
    const { re } = LimitLotteryProxy;
    // Tab 0 shows the tasks and any other index the gifts. Both lists are filled at each draw, the
    // hidden one too.
    ui.tasks.visible = ui.tab.selectedIndex === 0;
    ui.listGift.visible = !ui.tasks.visible;
    ui.tasks.setData({
      info,
      table: TASKS,
      code: CmdCode.LimitLotteryTask,
      claim: refId => re.sendTask(info.activityId, refId),
    });
    ui.listGift.array = info.getRefs<LimitRefs['limitLotteryGiftRef'][number]>(GIFTS);
  }
}

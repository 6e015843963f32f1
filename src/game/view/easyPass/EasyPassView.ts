/*
 * Shows the pass on three tabs: the road with its rewards, the tasks, and the exchange. Every draw
 * reads the state from EasyPassProxy again, and the selected tab decides which parts are visible
 * and what the shared take button does. Rewards are fetched in two ways: a tap on the road takes a
 * single level, the button takes all that waits on its page. Opening the exchange also notes its
 * goods as seen, which clears their red point.
 */
import { CmdCode, net } from '@gen/net';
import { EasyPassViewUI } from '@gen/ui/easyPass/EasyPassViewUI';
import { eCURRENCY_INITIAL_TYPE, eOpenRefId, eSystemType } from '@/data/constants';
import { Language } from '@/data/Language';
import { ClothingSuitRefMgr } from '@/data/ref/ClothingSuitRefMgr';
import { bindView } from '@/game/view/common/bindView';
import { CommonSystemTipScript } from '@/game/view/common/script/CommonSystemTipScript';
import { UIHelper } from '@/game/view/common/UIHelper';
import { DressHelper } from '@/game/view/dress/DressHelper';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { ItemVO } from '@/game/view/item/ItemVO';
import { showReward } from '@/game/view/item/showReward';
import { RoadMediator } from '@/game/view/road/RoadMediator';
import { isReady } from '@/game/view/road/stops';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import type { ClickEvent } from '@/qj/engine';
import { RPMgr } from '@/qj/redpoint/RPMgr';
import { ViewMgr } from '@/qj/window/ViewMgr';
import { EasyPassBuyDialog } from './EasyPassBuyDialog';
import { EasyPassBuyLevelView } from './EasyPassBuyLevelView';
import { EasyPassLevelDialog } from './EasyPassLevelDialog';
import { EasyPassProxy } from './EasyPassProxy';
import { easyPassCtrl } from './easyPassCtrl';
import { expOf, LEVEL_EXP, TOP_LEVEL } from './easyPassRules';

/**
 * These are the positions of the tabs. The tabIndex argument and the order of the due list in draw
 * rely on them, so they must change together.
 */
const REWARDS = 0;
const TASKS = 1;
const EXCHANGE = 2;

/** The pass: its road, the tasks that lead along it, and what badges are good for. */
export class EasyPassView extends RoadMediator<EasyPassViewUI, { tabIndex: number } | string | undefined> {
  static readonly NAME = 'EasyPassView';
  static readonly fnId = eOpenRefId.easyPass;

  init() {
    this.setViewComponent(new EasyPassViewUI());
  }

  getActivityType() {
    return net.CmdEnumActivityType.EasyPassActivity;
  }

  protected get theme() {
    return EasyPassProxy.re.config.road;
  }

  override listNotificationInterests() {
    return [CmdCode.PlayerDynamicInfoChangeBc, CmdCode.EasyPassExpChangeBc, CmdCode.EasyPassBuyBc, CmdCode.ItemBc];
  }

  override onInitUI() {
    const { ui } = this;
    const args = this.getArgs();
    const suitId = EasyPassProxy.re.ownSuitId;
    ui.btnTips.getComponent(CommonSystemTipScript)!.sysId = eSystemType.easyPass;
    ui.lblTitle.text = this.activity!.activityName;
    ui.lblPrize.text = `${TOP_LEVEL}级 ${ClothingSuitRefMgr.it.getClothingSuitRefById(suitId)!.name}`;
    ui.viewRes.dataSource = eCURRENCY_INITIAL_TYPE.EASY_PASS_EXCHANGE;
    DressHelper.putModelWithSuit(ui.boxPrize, suitId);
    ui.boxPrize.onClick(event => ItemUtils.showCustomItemDetailWithLog(new ItemVO(suitId), event));
    ui.road.onStone = stop => ViewMgr.it.push(EasyPassLevelDialog, stop);
    // A ready stop is taken at once, for its level alone. Any other tap leads to the offer of the
    // paid side while the activity is going, and to a tip after that.
    ui.road.onTake = stop => {
      if (isReady(stop)) return takeLevel(stop.refId);
      return this.isGoing ? ViewMgr.it.push(EasyPassBuyDialog) : UIHelper.showTips(Language.p181);
    };
    ui.btnTake.onClick(event => this.take(event));
    bindView(ui.btnAdvanced, EasyPassBuyDialog);
    bindView(ui.btnLevel, EasyPassBuyLevelView);
    // Arguments may also be a string or missing; just an object names a tab. The handler is
    // attached after the choice, so that setting the tab does not call draw by itself.
    ui.tab.selectedIndex = typeof args === 'object' ? args.tabIndex : REWARDS;
    ui.tab.onSelect = () => this.draw();
  }

  override draw() {
    const { ui } = this;
    const { re } = EasyPassProxy;
    const page = ui.tab.selectedIndex;
    this.drawRoad(re.stops, page === REWARDS);
    this.drawLevel();
    ui.boxPage.visible = page !== REWARDS;
    ui.tasks.visible = page === TASKS;
    ui.listExchange.visible = page === EXCHANGE;
    if (page === TASKS) this.drawTasks();
    if (page === EXCHANGE) {
      // The marks are stored before the badge is stirred, because its isDue reads them through
      // checkShowExchangeRP.
      re.noteExchange();
      easyPassCtrl.throttle();
      ui.listExchange.array = re.refsOf('easyPassExchangeRef');
    }
    // One entry per tab, in tab order, as the index is used for the tab items and for the button.
    // The exchange is not due while it is open, since its goods have just been noted.
    const due = [re.hasRewardToTake(), re.hasTaskRewardToTake(), page !== EXCHANGE && re.checkShowExchangeRP()];
    for (const [i, isDue] of due.entries()) RPMgr.setIcon(isDue, ui.tab.items[i]!);
    ui.btnTake.visible = page !== EXCHANGE;
    // A grey button can still be clicked; take then answers with a tip.
    ui.btnTake.skin = due[page] ? 'btn-yellow' : 'btn-grey';
    RPMgr.setIcon(!!due[page], ui.btnTake);
    this.placeButtons(ui.btnAdvanced, ui.btnTake);
  }

  private drawLevel() {
    const { lblLevel, lblExp, pbExp, btnLevel, btnAdvanced } = this.ui;
    const { exp, level, isAdvanced } = EasyPassProxy.re;
    const isTop = level === TOP_LEVEL;
    // What has been earned within the level. With 13,620 experience on level 14 it is 13,620 -
    // 13,000 = 620, shown as 620/1000 with the bar at 0.62. On the top level experience can grow
    // past 1000, so there a fixed text and a full bar stand in for it.
    const done = exp - expOf(level);
    lblLevel.text = `${level}级`;
    lblExp.text = isTop ? Language.p352 : `${done}/${LEVEL_EXP}`;
    pbExp.value = isTop ? 1 : done / LEVEL_EXP;
    btnLevel.visible = !isTop && this.isGoing;
    btnAdvanced.visible = !isAdvanced && this.isGoing;
  }

  private drawTasks() {
    this.ui.tasks.setData({
      info: this.activity!,
      table: 'easyPassTaskRef',
      code: CmdCode.EasyPassTakeTaskReward,
      // One task is claimed by its id here, while the take button sends no id and so asks for all.
      claim: refId => EasyPassProxy.re.requestTakeTaskReward(refId),
      takenOutside: true,
    });
  }

  private async take({ target }: ClickEvent) {
    const { re } = EasyPassProxy;
    // Read once before the wait, so the check, the bound code and the request belong to the same
    // page even if the player switches tabs meanwhile.
    const isTasks = this.ui.tab.selectedIndex === TASKS;
    // With nothing to take, the player gets a tip and no request goes out.
    if (!(isTasks ? re.hasTaskRewardToTake() : re.hasRewardToTake())) return UIHelper.showTips(Language.zz116);
    BeMgr.it.bindCode(target, isTasks ? CmdCode.EasyPassTakeTaskReward : CmdCode.EasyPassTakeLevelReward);
    const { reward } = await (isTasks ? re.requestTakeTaskReward() : re.requestTakeLevelReward());
    showReward(reward);
  }
}

const takeLevel = async (level: number) => showReward((await EasyPassProxy.re.requestTakeLevelReward(level)).reward);

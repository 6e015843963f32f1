/*
 * Shows the first week on three tabs: tasks by day, the road of point rewards, and packages. draw
 * takes the current data and refills what the chosen tab needs; waiting finds the rewards ready to
 * be claimed, both for the look of the button and for the claims themselves. The page constants
 * are tab indexes and also indexes into TABLES, so tabs, constants and tables must keep the same
 * order.
 */
import { CmdCode, net } from '@gen/net';
import { SevenDayActivityViewUI } from '@gen/ui/sevenDayActivity/SevenDayActivityViewUI';
import { eSystemType } from '@/data/constants';
import { GlobalData } from '@/data/GlobalData';
import { Language } from '@/data/Language';
import { bindView } from '@/game/view/common/bindView';
import { CommonSystemTipScript } from '@/game/view/common/script/CommonSystemTipScript';
import { UIHelper } from '@/game/view/common/UIHelper';
import { DressHelper } from '@/game/view/dress/DressHelper';
import { getGoals, hasReward } from '@/game/view/dynamicActivity/activityRewards';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { claimAll } from '@/game/view/item/showReward';
import { RoadMediator } from '@/game/view/road/RoadMediator';
import type { RoadTheme } from '@/game/view/road/roadRules';
import { getStops } from '@/game/view/road/stops';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import { type ClickEvent, Stage } from '@/qj/engine';
import { RPMgr } from '@/qj/redpoint/RPMgr';
import { StringUtil } from '@/qj/util/StringUtil';
import { SevenDayActivityTaskItem } from './item/SevenDayActivityTaskItem';
import { SevenDayActivityAllGiftView } from './SevenDayActivityAllGiftView';
import { SevenDayActivityDyProxy } from './SevenDayActivityDyProxy';
import { DAYS, SCORE, type SevenDayTaskRef } from './sevenDayRules';

const TASKS = 0;
const ROAD = 1;
const PACKAGES = 2;
/** Where its pages begin; what stands in them above and below the packages. */
const PAGE_TOP = 436;
const AROUND = 358;
/**
 * Packages have no entry here, and so waiting finds no table for that page and returns an empty
 * list.
 */
const TABLES = ['sevenDayGoalTaskRef', 'sevenDayActiveRef'] as const;

/** The player's first week: a page of tasks a day, the road of its points, and packages. */
export class SevenDayActivityView extends RoadMediator<SevenDayActivityViewUI> {
  static readonly NAME = 'SevenDayActivityView';

  init() {
    this.setViewComponent(new SevenDayActivityViewUI());
  }

  getActivityType() {
    return net.CmdEnumActivityType.sevenDayActivity;
  }

  protected get theme(): RoadTheme {
    return 'spring';
  }

  override listNotificationInterests() {
    return [CmdCode.PlayerDynamicInfoChangeBc, CmdCode.ItemBc];
  }

  private get vo() {
    return SevenDayActivityDyProxy.re.getSevenDayVO();
  }

  override onInitUI() {
    const { ui } = this;
    // The last phase holds the great prize as two suits, hers first and his second, so its reward
    // must yield both in this order.
    const [hers, his] = ItemUtils.design2itemList(this.vo.getRefs('sevenDayActiveRef').at(-1)!.reward);
    const suit = GlobalData.player.gender === net.CmdGenderEnum.MALE ? his! : hers!;
    ui.btnTips.getComponent(CommonSystemTipScript)!.sysId = eSystemType.sevenDayActivity;
    ui.lblTitle.text = this.activity!.activityName;
    ui.lblPrize.text = suit.itemName;
    ui.viewRes.dataSource = SCORE;
    DressHelper.putModelWithSuit(ui.boxPrize, suit.itemRefId);
    ui.boxPrize.onClick(event => ItemUtils.showCustomItemDetailWithLog(suit, event));
    ui.road.onStone = ({ name }) => UIHelper.showTips(Language.p648 + name);
    // Claims only what lies at the tapped stone. The goals are looked up inside the function, so a
    // reward already claimed is no longer among them when it is called again.
    ui.road.onTake = ({ refId }) =>
      claimAll(() => this.waiting(ROAD).filter(goal => goal.ref.refId === refId), this.claimPhase);
    ui.tasks.list.itemRender = SevenDayActivityTaskItem;
    ui.btnTake.onClick(event => this.takeAll(event));
    bindView(ui.btnAll, SevenDayActivityAllGiftView);
    ui.tab.selectedIndex = TASKS;
    ui.tab.onSelect = () => this.draw();
  }

  override draw() {
    const { ui, vo } = this;
    const page = ui.tab.selectedIndex;
    const phases = vo.getPhases();
    // The first target not yet reached, which needs the phases in rising order: with targets 10,
    // 20, 30 and progress 15 it is 20, and the bar stands at 0.75. When all are reached, the last
    // one stays.
    const next = phases.find(({ ref, progress }) => progress < ref.targetValue) ?? phases.at(-1)!;
    this.drawRoad(getStops(vo.info, 'sevenDayActiveRef'), page !== TASKS);
    ui.boxPage.visible = page !== ROAD;
    ui.tasks.visible = page === TASKS;
    ui.listPackage.visible = page === PACKAGES;
    ui.lblScore.text = `${next.progress}/${next.ref.targetValue}`;
    ui.pbScore.value = next.progress / next.ref.targetValue;
    if (page === TASKS) this.drawTasks();
    if (page === PACKAGES) ui.listPackage.array = vo.packages;
    // Runs over the tables and not the tabs, so the packages get no marker here.
    for (const [i, table] of TABLES.entries()) RPMgr.setIcon(hasReward(vo.info, table), ui.tab.items[i]!);
    const isDue = this.waiting(page).length > 0;
    ui.btnTake.visible = page !== PACKAGES;
    ui.btnTake.skin = isDue ? 'btn-yellow' : 'btn-grey';
    RPMgr.setIcon(isDue, ui.btnTake);
    this.placeButtons(ui.btnAll, ui.btnTake);
    // Comes last, because settle measures the package list that was filled above.
    this.settle();
  }

  /** Over few packages one sees the road. */
  override settle() {
    const { boxPage, listPackage, tab } = this.ui;
    const room = tab.selectedIndex === PACKAGES ? Stage.it.height - AROUND - listPackage.contentSize : 0;
    // Few packages push the page down, many leave it at its usual top. With a stage of 1600 and a
    // topHeight of 40, a content of 500 leaves 742, which beats 476; a content of 900 leaves 342,
    // and 476 holds.
    boxPage.top = Math.max(room, PAGE_TOP + Stage.it.topHeight);
  }

  private drawTasks() {
    const { vo } = this;
    // The index counts from 0 and vo.day from 1: on day 3 the indexes 0 to 2 are open, and index
    // 3, the fourth day, gets the text for a locked one.
    const groups = Array.from({ length: DAYS }, (_, i) => ({
      label: StringUtil.format(Language.p649, i + 1),
      note: '',
      locked: i < vo.day ? '' : StringUtil.format(Language.p659, i + 1),
      has: (task: object) => (task as SevenDayTaskRef).day === i + 1,
    }));
    // first turns the day into a group index, 2 on day 3, and the cap keeps it within the groups.
    this.ui.tasks.setData({
      info: vo.info,
      table: TABLES[TASKS],
      groups,
      first: Math.min(vo.day, DAYS) - 1,
      code: CmdCode.SevenDayActivityTaskReward,
      claim: refId => SevenDayActivityDyProxy.re.sendCmdSevenDayActivityTaskRewardReqMsg(vo.getActivityId(), refId),
      takenOutside: true,
    });
  }

  /** What waits on a page. */
  private waiting(page: number) {
    const table = TABLES[page];
    return table ? getGoals(this.vo.info, table).filter(({ state }) => state === net.TaskState.Achieved) : [];
  }

  /**
   * Used by the tap on a stone and by the button that takes everything, so both claim a phase with
   * the same request.
   */
  private readonly claimPhase = ({ activityId, ref }: { activityId: string; ref: { refId: number } }) =>
    SevenDayActivityDyProxy.re.sendCmdSevenDayActivityActiveRewardReqMsg(activityId, ref.refId);

  private takeAll({ target }: ClickEvent) {
    const page = this.ui.tab.selectedIndex;
    const isRoad = page === ROAD;
    // Checked before the button is bound to a message code, since with nothing to claim no request
    // would follow.
    if (!this.waiting(page).length) return UIHelper.showTips(Language.zz116);
    BeMgr.it.bindCode(target, isRoad ? CmdCode.SevenDayActivityActiveReward : CmdCode.SevenDayActivityTaskReward);
    const { re } = SevenDayActivityDyProxy;
    // The page was read at the tap, so changing the tab while claims are running does not turn
    // them to other rewards.
    return claimAll(
      () => this.waiting(page),
      goal =>
        isRoad ? this.claimPhase(goal) : re.sendCmdSevenDayActivityTaskRewardReqMsg(goal.activityId, goal.ref.refId),
    );
  }
}

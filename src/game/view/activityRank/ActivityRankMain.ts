/*
 * Frames the contest week as a screen of seven tabs. `PAGES` holds it together: its index ties the
 * page class to the icon, the name in `Language.ActivityRankName`, the currency and the reward
 * table, so tabs, pictures and badges are found by the same number. `addTabItems` makes the tabs,
 * `onTabChanged` adapts the head to the chosen page, and `draw` renews the badges, or leaves the
 * screen when `ActivityRankProxy` says that the contest is over.
 */
import { CmdCode, net } from '@gen/net';
import { ActivityRankMainUI } from '@gen/ui/activityRank/ActivityRankMainUI';
import { eCURRENCY_INITIAL_TYPE, eOpenRefId, eSystemType } from '@/data/constants';
import { Language } from '@/data/Language';
import { NotifyName } from '@/data/NotifyName';
import { CommonSystemTipScript } from '@/game/view/common/script/CommonSystemTipScript';
import { UIHelper } from '@/game/view/common/UIHelper';
import { RPMgr } from '@/qj/redpoint/RPMgr';
import type { BaseSubMediator } from '@/qj/window/BaseSubMediator';
import { BaseTabMediator, type SubClass } from '@/qj/window/BaseTabMediator';
import { ViewMgr } from '@/qj/window/ViewMgr';
import { ActivityRankProxy } from './ActivityRankProxy';
import { pageBadge } from './activityRankCtrl';
import { TABLES } from './contestRules';
import { TabActivityRank } from './item/TabActivityRank';
import { SubConsume } from './sub/SubConsume';
import { SubDiscount } from './sub/SubDiscount';
import { SubGift } from './sub/SubGift';
import { SubRank } from './sub/SubRank';
import { SubRecharge } from './sub/SubRecharge';
import { SubSale } from './sub/SubSale';
import { SubTurn } from './sub/SubTurn';

const { DIAMONDS, GOLD, MEAL_TICKET } = eCURRENCY_INITIAL_TYPE;
/**
 * Both numbers are keys of `TABLES`, which gives the reward tables of the turn and recharge pages.
 */
const { ActivityRankRecharge, ActivityRankTurn } = net.CmdActivityRankPage;

/**
 * One tab and its page; without a `table` it gets no badge.
 */
interface Page {
  icon: string;
  page: SubClass;
  /** What is spent there. */
  cost: number;
  /** Where its rewards stand. */
  table?: string;
}

/** At the corner of the picture, for the bar is lower than its tabs. */
const BADGE = { callback: (mark: object) => Object.assign(mark, { top: 28, right: 6 }) };

/** In the order of `Language.ActivityRankName`. */
const PAGES: Page[] = [
  { icon: 'icon/spiral-calendar', page: SubRank, cost: 0, table: 'kfRankActivityStageRef' },
  { icon: 'icon/shallow-pan-of-food', page: SubTurn, cost: MEAL_TICKET, table: TABLES[ActivityRankTurn] },
  { icon: 'icon/wrapped-gift', page: SubGift, cost: DIAMONDS, table: 'kfRankActivityGiftRef' },
  { icon: 'icon/shopping-bags', page: SubSale, cost: GOLD },
  { icon: 'icon/gem-stone', page: SubRecharge, cost: DIAMONDS, table: TABLES[ActivityRankRecharge] },
  { icon: 'icon/receipt', page: SubConsume, cost: DIAMONDS },
  { icon: 'icon/balance-scale', page: SubDiscount, cost: DIAMONDS },
];

/** Seven pages of one week: something else is compared every day, and who loses pays for supper. */
export class ActivityRankMain extends BaseTabMediator<ActivityRankMainUI> {
  static readonly NAME = 'ActivityRankMain';
  static readonly fnId = eOpenRefId.activityRank;

  /**
   * Filled in the order of `PAGES`, so an index here is also the index of the tab.
   */
  private readonly pictures: TabActivityRank[] = [];

  init() {
    this._atlasNames = ['activityRank', 'activity'];
    this.setViewComponent(new ActivityRankMainUI());
  }

  override getSubNameList() {
    return PAGES.map(({ page }) => page);
  }

  override listNotificationInterests() {
    return [NotifyName.MAIN_CITY_UPDATE_ICON, CmdCode.GetDynamicActivityInfo];
  }

  override addTabItems() {
    for (const [i, { icon }] of PAGES.entries()) {
      // The tab's own label stays empty, since the picture on it carries icon and name.
      const picture = this.tab.addItem('').addChild(new TabActivityRank());
      picture.setData(icon, Language.ActivityRankName[i]!);
      this.pictures.push(picture);
    }
  }

  override onInitUI() {
    const { ui } = this;
    // Taken without a check, so a contest must be known by the time this runs.
    const { info } = ActivityRankProxy.re;
    this.fitItemsTopHeight = [ui.boxTop, ui.title, ui.boxRes];
    ui.title.setData(info);
    ui.lbTime.show(info);
    ui.btnTips.getComponent(CommonSystemTipScript)!.sysId = eSystemType.activityRank;
    // Until the first page is there.
    ui.title.visible = ui.boxName.visible = ui.imgTime.visible = ui.lbTime.visible = false;
    super.onInitUI();
  }

  override onTabChanged(_page: BaseSubMediator | undefined, index: number) {
    const { ui } = this;
    // Page 0 shows the contest's title, the others their own name, the time and the purse. Index
    // 1, for example, hides the title and hands the meal ticket to `viewRes`.
    const isFirst = !index;
    for (const [i, picture] of this.pictures.entries()) picture.isSelect = i === index;
    ui.title.visible = isFirst;
    ui.boxName.visible = ui.imgTime.visible = ui.lbTime.visible = !isFirst;
    ui.lbTitle.text = Language.ActivityRankName[index]!;
    // The first page has a cost of 0, which nobody sees because `boxRes` is hidden there.
    ui.viewRes.dataSource = PAGES[index]!.cost;
    ui.boxRes.visible = !isFirst;
  }

  /**
   * Also shows a tip when the answer is no, so asking is not silent.
   */
  override isThere() {
    const { isGoing } = ActivityRankProxy.re;
    if (!isGoing) UIHelper.showTips(Language.p181);
    return isGoing;
  }

  /** Each day has a race of its own, and its badges with it. */
  override draw() {
    // The player has already been told by `isThere`, and no badge is set once the contest is over.
    if (!this.isThere()) return ViewMgr.it.leave(this);
    // Tabs are found by page index, so `addTabItems` must have run before; pages without a table
    // are passed over.
    for (const [i, { table }] of PAGES.entries())
      if (table) RPMgr.setNode(this.tab.items[i]!, pageBadge(table), null, BADGE);
  }
}

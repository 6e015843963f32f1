/*
 * Shows the activity as a wheel of five tabs with one page visible below it. Opening picks a
 * cabin, fills the wheel, ties a badge to each label and draws the page; after that each finished
 * turn comes back through enter. Cabins, labels, badges and pages are matched by index alone, so
 * CABINS and the page list in draw have to keep the same order.
 */
import { CmdCode, net } from '@gen/net';
import { CyclicityMainViewUI } from '@gen/ui/cyclicityActivity/CyclicityMainViewUI';
import { eCURRENCY_INITIAL_TYPE, eOpenRefId, eSystemType } from '@/data/constants';
import { CommonSystemTipScript } from '@/game/view/common/script/CommonSystemTipScript';
import { UIHelper } from '@/game/view/common/UIHelper';
import { activityBadge } from '@/game/view/dynamicActivity/activityCtrl';
import { hasReward } from '@/game/view/dynamicActivity/activityRewards';
import { BaseActivityMediator } from '@/game/view/dynamicActivity/BaseActivityMediator';
import { RPMgr } from '@/qj/redpoint/RPMgr';
import { CyclicityActivityProxy } from './CyclicityActivityProxy';
import { cyclicityActivityCtrl } from './cyclicityActivityCtrl';
import type { CyclicityRefs } from './cyclicityRules';

/** The cabins, in their order round the wheel. Who sits there has something to say. */
const CABINS: { label: string; table: keyof CyclicityRefs; says: string }[] = [
  { label: '登录', table: 'cyclicityActivityLoginRef', says: '夏明月：转第七圈，座位就记得你爱坐哪边' },
  { label: '任务', table: 'cyclicityActivityTaskRef', says: '羊驼买了一张票。脖子没有买' },
  { label: '投资', table: 'cyclicityActivityInvestmentRef', says: '金万利：坐着不动也往上走，这生意我喜欢' },
  { label: '充值', table: 'cyclicityActivityChargeRef', says: '企鹅第一次飞。它不打算告诉别人有轮子' },
  { label: '兑换', table: 'cyclicityActivityCollectRef', says: '林小满：看见我家屋顶了！钱多多：看见我家的面了' },
];
/**
 * The exchange page has a badge of its own and is where the wheel opens when nothing is due, so
 * its cabin has to stay last.
 */
const COLLECT = CABINS.length - 1;

/** A big wheel by the river, with a page for each of its cabins. */
export class CyclicityMainView extends BaseActivityMediator<CyclicityMainViewUI> {
  static readonly NAME = 'CyclicityMainView';
  static readonly fnId = eOpenRefId.CyclicityActivity;
  protected override readonly goneText = '轮子已经拆走啦';

  init() {
    this._atlasNames = ['cyclicityActivity', 'recharge'];
    this.setViewComponent(new CyclicityMainViewUI());
  }

  getActivityType() {
    return net.CmdEnumActivityType.CyclicityActivity;
  }

  override listNotificationInterests() {
    return [CmdCode.PlayerDynamicInfoChangeBc, CmdCode.CyclicityActivityCollectExchange, CmdCode.ItemBc];
  }

  override onInitUI() {
    const { ui } = this;
    const info = this.activity!;
    this.fitItemsTopHeight = [ui.boxTop];
    ui.lbTitle.text = info.activityName;
    ui.lbTime.show(info, '活动 {0}');
    ui.viewRes.dataSource = eCURRENCY_INITIAL_TYPE.CYCLICITY_ACTIVITY_ITEM;
    ui.btnTips.getComponent(CommonSystemTipScript)!.sysId = eSystemType.cyclicityActivity;
    // The first cabin with a reward waiting: if only the tasks have one, this is 1. With none it
    // is -1, and the exchange page opens.
    const due = CABINS.findIndex(({ table }) => hasReward(info, table));
    ui.wheel.setData(
      CABINS.map(({ label }) => label),
      due < 0 ? COLLECT : due,
    );
    // The labels exist only after setData has built them, so the badges are tied here and not
    // before.
    for (const [i, item] of ui.wheel.labels.entries())
      RPMgr.setNode(item, i === COLLECT ? cyclicityActivityCtrl.path : activityBadge(info, CABINS[i]!.table));
    ui.wheel.onKnock = index => UIHelper.showTips(CABINS[index]!.says);
    // The wheel calls this when a turn has ended, so the old page stays until then. setData
    // doesn't call it, which is why enter is called once by hand below.
    ui.wheel.onSelect = () => this.enter();
    this.enter();
  }

  private enter() {
    // Sent on each arrival at the exchange page and not on a plain redraw. Nobody waits for the
    // answer, so the page is drawn at once.
    if (this.ui.wheel.selectedIndex === COLLECT) CyclicityActivityProxy.re.sendCyclicityActivityCollectEnter();
    this.draw();
  }

  override draw() {
    const { login, tasks, investment, charge, collect, wheel } = this.ui;
    const pages = [login, tasks, investment, charge, collect];
    for (const [i, page] of pages.entries()) page.visible = i === wheel.selectedIndex;
    pages[wheel.selectedIndex]!.draw();
  }
}

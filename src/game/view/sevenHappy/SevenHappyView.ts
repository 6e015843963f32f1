/*
 * Runs the festival's four tabs: tasks, exchange, gifts and charges. onInitUI sets up the suit,
 * the badges and the tab handler; draw then shows the page of the chosen tab and fills all four
 * from the activity's tables. TABLES, the tab items and the list of pages in draw share one order,
 * so a change to one must be made in all three. Claims go out through sevenHappyRequests.
 */
import { CmdCode, net } from '@gen/net';
import { SevenHappyViewUI } from '@gen/ui/sevenHappy/SevenHappyViewUI';
import { eCURRENCY_INITIAL_TYPE, eOpenRefId, eSystemType } from '@/data/constants';
import { GlobalData } from '@/data/GlobalData';
import { CommonSystemTipScript } from '@/game/view/common/script/CommonSystemTipScript';
import { activityBadge } from '@/game/view/dynamicActivity/activityCtrl';
import { FeastMediator } from '@/game/view/dynamicActivity/FeastMediator';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { ItemVO } from '@/game/view/item/ItemVO';
import { RPMgr } from '@/qj/redpoint/RPMgr';
import { takeCharge, takeTask } from './sevenHappyRequests';
import type { SevenHappyRefs } from './sevenHappyRules';

/** The tables of the tabs, in their order. */
const TABLES = [
  'sevenHappyTaskRef',
  'sevenHappyExchangeRef',
  'sevenHappyShopRef',
  'sevenHappyChargeRef',
] satisfies (keyof SevenHappyRefs)[];

/** Few enough for one list. */
const TOGETHER = [{ label: '', note: '', has: () => true }];

/** The festival of the bridge of magpies: tasks bring them, and they bring something back. */
export class SevenHappyView extends FeastMediator<SevenHappyViewUI> {
  static readonly NAME = 'SevenHappyView';
  static readonly fnId = eOpenRefId.DOUBLE_SEVENTH_FESTIVAL;
  protected override readonly goneText = '桥已经拆啦，明年再搭';

  init() {
    this.setViewComponent(new SevenHappyViewUI());
  }

  getActivityType() {
    return net.CmdEnumActivityType.SevenHappy;
  }

  override listNotificationInterests() {
    return [CmdCode.PlayerDynamicInfoChangeBc, CmdCode.ItemBc];
  }

  override onInitUI() {
    const { tab, viewRes, boxHost } = this.ui;
    // The first row of the config table is required; without it the destructuring throws.
    const { suitIds } =
      this.activity!.getRefs<SevenHappyRefs['sevenHappyConfigRef'][number]>('sevenHappyConfigRef')[0]!;
    // suitIds is [woman, man], so MALE reads index 1 and any other gender index 0.
    const suitId = suitIds[GlobalData.player.gender === net.CmdGenderEnum.MALE ? 1 : 0];
    this.drawFeast(suitId);
    viewRes.dataSource = eCURRENCY_INITIAL_TYPE.SEVEN_HAPPY_ITEM;
    boxHost.onClick(event => ItemUtils.showCustomItemDetailWithLog(new ItemVO(suitId), event));
    // Each table has its own badge on the tab of the same index, so the tab needs at least as many
    // items as TABLES.
    for (const [i, table] of TABLES.entries()) RPMgr.setNode(tab.items[i]!, activityBadge(this.activity!, table));
    tab.selectedIndex = 0;
    this.ui.btnTips.getComponent(CommonSystemTipScript)!.sysId = eSystemType.sevenHappy;
    // Assigned after selectedIndex, so the first tab is in place before a selection can lead to
    // draw.
    tab.onSelect = () => this.draw();
  }

  override draw() {
    const { tab, tasks, listExchange, listGift, charges, air } = this.ui;
    const info = this.activity!;
    const { activityId } = info;
    // Each row travels with its activity, because the exchange and gift cells need both in
    // setData.
    const goodsOf = (table: string) => info.getRefs(table).map(goods => ({ info, goods }));
    // Index 0 shows tasks, 3 charges; the other three pages are hidden but still filled below.
    for (const [i, page] of [tasks, listExchange, listGift, charges].entries()) page.visible = i === tab.selectedIndex;
    tasks.setData({
      info,
      table: TABLES[0]!,
      code: CmdCode.SevenHappyTakeTaskReward,
      claim: async refId => {
        const reply = await takeTask(activityId, refId);
        // Comes after the await, so a request that fails sets off no gust; the reply is passed on
        // to the caller of claim.
        air.gust();
        return reply;
      },
    });
    listExchange.array = goodsOf(TABLES[1]!) as typeof listExchange.array;
    listGift.array = goodsOf(TABLES[2]!) as typeof listGift.array;
    // TOGETHER is a single group whose has accepts every row, so the charges are not split up.
    charges.setData({
      info,
      table: TABLES[3]!,
      groups: TOGETHER,
      code: CmdCode.SevenHappyTakeChargeReward,
      claim: refId => takeCharge(activityId, refId),
    });
  }
}

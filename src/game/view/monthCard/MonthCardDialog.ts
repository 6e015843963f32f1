/*
 * Presents the three month cards on tabs, with their rewards, effect, remaining time and buttons.
 * A tab change stores the index and calls draw, which derives everything from the selected tab,
 * the card's reference entry and ActivityProxy. The buttons, the spoken line and the card on the
 * counter are left to helpers that get the same card id.
 */
import { CmdCode } from '@gen/net';
import { MonthCardDialogUI } from '@gen/ui/monthCard/MonthCardDialogUI';
import { eCURRENCY_INITIAL_TYPE, eGetWayType, eMonthCardType, eOpenRefId } from '@/data/constants';
import { MonthlyCardRefMgr } from '@/data/ref/MonthlyCardRefMgr';
import { GetWayMgr } from '@/game/view/common/GetWayMgr';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import type { ClickEvent } from '@/qj/engine';
import { RPMgr } from '@/qj/redpoint/RPMgr';
import { StringUtil } from '@/qj/util/StringUtil';
import { BaseTabMediator } from '@/qj/window/BaseTabMediator';
import { ActivityProxy } from './ActivityProxy';
import { drawCardButtons } from './cardButtons';
import { cardLine } from './cardLine';
import { monthCardCtrl, RPMonthCardPath } from './monthCardCtrl';
import { cardBonus } from './monthCardRules';

/**
 * CARDS, NAMES and the badges in checkMonthCardTab share one order. A card that is added or moved
 * in just one of them would show under the wrong tab.
 */
const { silver, gold, life } = eMonthCardType;
/** As the tabs stand. */
const CARDS = [silver, gold, life];
const NAMES = ['小碗', '大碗', '自带碗'];

/** The month cards: what each brings, and today's part of those that run. */
export class MonthCardDialog extends BaseTabMediator<MonthCardDialogUI, { tabIndex: number } | undefined> {
  static readonly NAME = 'MonthCardDialog';
  static readonly fnId = eOpenRefId.monthCard;
  /** The card that was looked at last. */
  static _tabIndex = 0;

  init() {
    this.toDialog();
    this.setViewComponent(new MonthCardDialogUI());
  }

  override listNotificationInterests() {
    return [CmdCode.PlayerBc, CmdCode.MonthlyCardInfo, CmdCode.MonthlyCardBc, CmdCode.MonthlyCardDailyReward];
  }

  override addTabItems() {
    for (const name of NAMES) this.tab.addItem(name);
  }

  protected override wantedTab() {
    // An index passed by the caller wins, even 0, since ?? only falls through on null or
    // undefined. Without one, the tab seen last opens again.
    return this.getArgs()?.tabIndex ?? MonthCardDialog._tabIndex;
  }

  override onInitUI() {
    super.onInitUI();
    const { btnPrivilege, viewRes, viewVip } = this.ui;
    viewRes.dataSource = eCURRENCY_INITIAL_TYPE.DIAMONDS;
    btnPrivilege.onClick((event: ClickEvent) =>
      GetWayMgr.it.pushMediatorOfIdWithoutArgs(eGetWayType.LifelongPrivilege, event),
    );
    viewVip.btnLook.onClick((event: ClickEvent) => GetWayMgr.it.pushMediatorOfIdWithoutArgs(eGetWayType.VIP, event));
    RPMgr.setNode(btnPrivilege, RPMonthCardPath.privilege);
  }

  override onTabChanged(_page: unknown, index: number) {
    // Static, so it outlives this dialog and serves the next one that is opened without arguments.
    MonthCardDialog._tabIndex = index;
    this.draw();
  }

  override draw() {
    const { ui } = this;
    const card = CARDS[this.tab.selectedIndex]!;
    const { reward, dailyReward, days, title, desc } = MonthlyCardRefMgr.it.getMonthlyCardRefById(card)!;
    const isLife = card === life;
    const isRunning = ActivityProxy.re.isMonthCardEnable(card);
    // cardBonus counts hundredths of a per cent, so 1500 becomes 15%.
    const bonus = `${cardBonus(card) / 100}%`;
    ui.viewVip.draw();
    ui.stand.setData(card);
    ui.listNow.array = ItemUtils.design2itemList(reward);
    ui.listDaily.array = ItemUtils.design2itemList(dailyReward);
    // Zero days in the reference entry means that the card has no end, so the text promises a
    // lasting daily reward and names the shop bonus instead of a number of days.
    ui.lbDays.text = days ? `(可领${days}天)` : `(一直可领，所有店铺收益再加${bonus})`;
    // The life card has fixed texts here; for the other two the bonus is put into the template of
    // the reference entry.
    ui.lbEffect.text = isLife ? '终身特权：碗上有名' : StringUtil.format(title, bonus);
    ui.lbDesc.innerHTML = isLife ? '另有一枚称号和一个头像框' : StringUtil.format(desc, bonus);
    ui.imgEffect.visible = !isLife;
    ui.btnPrivilege.visible = isLife;
    ui.lbLine.text = cardLine(card);
    ui.lbNote.text = isRunning && !isLife ? '剩余时间小于10天可续费' : '购买任意月卡可获得首充，VIP经验和充值活动奖励';
    // The callback is what the left button does as long as the card isn't running.
    drawCardButtons(ui, card, () => this.onBtnClose());
    // Claiming redraws the dialog, and one claim can settle several cards, so the badges of all
    // three tabs are set again, not just that of the open one.
    monthCardCtrl.checkMonthCardTab(this.tab.items);
  }
}

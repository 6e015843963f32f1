/*
 * Edits the settings of the automatic mode and starts it. prepare sends its request before the
 * dialog is built, showSettings copies the config into the controls, and save writes the controls
 * back and sends them. The button itself doesn't start anything: start runs when the
 * InvestmentQuickConfigSave notification arrives, and replaces this dialog with
 * InvestmentAutoSettle. Any other way of closing leads to the fitting room.
 */
import { CmdCode } from '@gen/net';
import { InvestmentAutoSettingUI } from '@gen/ui/investment/InvestmentAutoSettingUI';
import { eCURRENCY_INITIAL_TYPE as Item } from '@/data/constants';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import type { ClickEvent } from '@/qj/engine';
import type { Notification } from '@/qj/facade/Notification';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { ViewMgr } from '@/qj/window/ViewMgr';
import { toFittingRoom } from './fittingRoom';
import { InvestmentAutoSettle } from './InvestmentAutoSettle';
import { InvestmentProxy } from './InvestmentProxy';
import { InvestmentUtils } from './InvestmentUtils';
import { elistType } from './investmentRules';
import { bindTicket, drawTicket } from './ticketCost';

/** In the order of their boxes. */
const KINDS = [elistType.Friend, elistType.World, elistType.Guild];

/** What the automatic mode may take on, spend and sell. */
export class InvestmentAutoSetting extends BaseMediator<InvestmentAutoSettingUI> {
  static readonly NAME = 'InvestmentAutoSetting';

  /**
   * Tells onBtnClose that the automatic mode follows, so that it leaves out the fitting room.
   */
  private isStarting = false;

  override prepare() {
    return InvestmentProxy.re.send1670();
  }

  init() {
    this.toDialog();
    this.setViewComponent(new InvestmentAutoSettingUI());
  }

  override listNotificationInterests() {
    return [CmdCode.InvestmentQuickConfigSave, CmdCode.ItemBc];
  }

  /**
   * Both lists must keep the order of KINDS, since the box at index i stands for KINDS[i] when
   * settings are shown and when they are saved.
   */
  private get boxes() {
    const { cooperate1, cooperate2, cooperate3, release1, release2, release3 } = this.ui;
    return { coopType: [cooperate1, cooperate2, cooperate3], publishType: [release1, release2, release3] };
  }

  override onInitUI() {
    const { ui } = this;
    bindTicket(ui);
    drawTicket(ui);
    const { check2, check3 } = ui;
    // check2 and check3 are the two answers to one question, autoNotFit, so ticking one unticks
    // the other.
    check2.onChange = isOn => {
      check3.selected = !isOn;
    };
    check3.onChange = isOn => {
      check2.selected = !isOn;
    };
    ui.btnAuto.onClick(({ target }) => {
      BeMgr.it.bindCode(target, CmdCode.InvestmentQuickConfigSave);
      this.save();
    });
    this.showSettings();
  }

  override handleNotification(notification: Notification) {
    // Only two messages are listened for, so the other one is ItemBc. Its body is read as a list
    // of item ids, and the ticket is redrawn only if the project card is among them.
    if (notification.getName() === CmdCode.InvestmentQuickConfigSave) this.start();
    else if (notification.getBody<number[]>().includes(Item.PROJECT_CARD)) drawTicket(this.ui);
  }

  /** Whoever starts goes on with the same room behind him. */
  override onBtnClose(event?: ClickEvent) {
    super.onBtnClose(event);
    if (!this.isStarting) toFittingRoom();
  }

  /** Once: later on it would undo what the player has ticked since. */
  private showSettings() {
    const { ui, boxes } = this;
    const config = InvestmentProxy.re.getQuickConfig();
    ui.quality1.setQuality(config.autoChooseOrder);
    ui.quality2.setQuality(config.publishOrder);
    ui.check1.selected = config.autoRefresh;
    ui.check2.selected = config.autoNotFit;
    ui.check3.selected = !config.autoNotFit;
    // A coopType that holds only World ticks the second box and unticks the first and third.
    for (const name of ['coopType', 'publishType'] as const)
      for (const [i, box] of boxes[name].entries()) box.selected = config[name].includes(KINDS[i]!);
  }

  private save() {
    const { ui, boxes } = this;
    const config = InvestmentProxy.re.getQuickConfig();
    config.autoChooseOrder = ui.quality1.getQuality();
    config.publishOrder = ui.quality2.getQuality();
    config.autoRefresh = ui.check1.selected;
    // check3 is the opposite of check2 and needs no field of its own.
    config.autoNotFit = ui.check2.selected;
    // The reverse of showSettings: with the first and third boxes ticked this gives Friend and
    // Guild.
    config.coopType = KINDS.filter((_, i) => boxes.coopType[i]!.selected);
    config.publishType = KINDS.filter((_, i) => boxes.publishType[i]!.selected);
    InvestmentProxy.re.send1673(config);
  }

  private start() {
    // If the check fails, the dialog stays open, although the settings have been saved by then.
    if (!InvestmentUtils.investmentJudge()) return;
    // Has to come before onBtnClose, which reads it.
    this.isStarting = true;
    this.onBtnClose();
    ViewMgr.it.push(InvestmentAutoSettle);
  }
}

/*
 * Offers more attempts by ticket or by purchase. The first argument is the ticket's id, the second
 * the id under which VipProxy counts the purchases. The offer is read afresh for each drawing and
 * each click, so a purchase that has come through shows in the next count. Buying leaves the
 * dialog open for another round, while using a ticket closes it.
 */
import { CmdCode } from '@gen/net';
import { CommonBuySelectDialogUI } from '@gen/ui/common/CommonBuySelectDialogUI';
import { eUSE_DECOMPOSE } from '@/data/constants';
import { Language } from '@/data/Language';
import { MathUtil } from '@/data/MathUtil';
import { ItemProxy } from '@/game/view/item/ItemProxy';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { ItemVO } from '@/game/view/item/ItemVO';
import { showReward } from '@/game/view/item/showReward';
import { VipProxy } from '@/game/view/vip/VipProxy';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import { BeTransVO } from '@/qj/behaviour/BeTransVO';
import type { ClickEvent } from '@/qj/engine';
import { StringUtil } from '@/qj/util/StringUtil';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { openView } from './openView';
import { UIHelper } from './UIHelper';

const HEIGHT = 555;

/** More attempts: by using a ticket or by buying them. */
export class CommonBuySelectDialog extends BaseMediator<CommonBuySelectDialogUI, [ticketId: number, countId: number]> {
  /**
   * Typed as string because a literal type would keep the subclass from giving its own name.
   */
  static readonly NAME: string = 'CommonBuySelectDialog';

  init() {
    this.toDialog();
    this.setViewComponent(new CommonBuySelectDialogUI());
  }

  override listNotificationInterests(): (string | number)[] {
    return [CmdCode.VipBuyModuleChallengeCount, CmdCode.ItemBc];
  }

  override onInitUI() {
    this.showBoxAd();
    this.ui.boxRestore.setData(this.getArgs()[1]);
    this.ui.btn.onClick(event => this.use(event));
    this.ui.btn1.onClick(event => this.buy(event));
  }

  /**
   * A hook for the subclass, which shows the box and sets a greater height instead.
   */
  protected showBoxAd() {
    this.ui.boxWatchAd.visible = false;
    this.ui.height = HEIGHT;
  }

  private get offer() {
    return VipProxy.re.getModuleLeftBuyCount(this.getArgs()[1]);
  }

  override draw() {
    const { ui } = this;
    const { Use, Buy } = Language.BtnText;
    const ticket = new ItemVO(this.getArgs()[0]);
    const { count, cost } = this.offer;
    // The offer must carry a price even when nothing is left to buy, since name and icon are drawn
    // from it.
    const price = cost[0]!;
    ui.lblName.text = Use + ticket.itemName;
    ui.item.setData(ticket);
    ui.lblNum.text = `${Language.p210}${ticket.itemName}:${ticket.getBagCount()}`;
    ui.lblName1.text = price.itemName + Buy;
    ui.item1.setData(price);
    ui.lblCount.text = StringUtil.format(Language.y164, count);
    ui.lblNum1.text = `${StringUtil.format(Language.kk80, price.itemName)}:${MathUtil.brief(price.getBagCount())}`;
    ui.btn1.gray = count <= 0;
  }

  private buy({ target }: ClickEvent) {
    const { count, cost } = this.offer;
    // The limit comes before the money, so nobody is sent to get currency for a purchase that he
    // can no longer make.
    if (count <= 0) return UIHelper.showTips(VipProxy.re.getSoldOutTip(this.getArgs()[1]));
    if (!ItemUtils.checkAndShowConsumeEnough(cost.slice(0, 1), this.getMediatorName())) return;
    BeMgr.it.bindCode(target, CmdCode.VipBuyModuleChallengeCount);
    VipProxy.re.send2402(this.getArgs()[1]);
  }

  private use({ target }: ClickEvent) {
    const ticket = new ItemVO(this.getArgs()[0]);
    const held = ItemProxy.re.getCount(ticket.itemRefId);
    // Without a ticket the return skips the closing below, so the dialog stays open.
    if (!held) {
      UIHelper.showTips(Language.p852);
      UIHelper.showItemGetWay(ticket, this.getMediatorName());
      return;
    }
    // A single ticket leaves no amount to choose and is used at once. From two on, the ticket goes
    // to ItemUseDialog.
    if (held === 1) {
      BeMgr.it.bindCode(target, CmdCode.ItemUse);
      ItemProxy.re.sendItemUse(ticket.itemRefId, 1).then(({ reward }) => showReward(reward));
    } else {
      BeMgr.it.bindView('ItemUseDialog', BeTransVO.create(target));
      const load = async () => (await import('@/game/view/item/ItemUseDialog')).ItemUseDialog;
      openView(load, [ticket, eUSE_DECOMPOSE.use]);
    }
    // Neither the answer nor the loading is waited for, so the reward shows after this dialog has
    // been told to close.
    this.onBtnClose();
  }
}

/*
 * Lists the diamond products and sells the chosen one. The list's selectedIndex is the one place
 * where the choice is kept: the cells, the chosen getter and the button all go by it. Buying just
 * sends the order; once the paid product comes back in a ProductInfo notification, gems fly from
 * its cell and the choice is dropped.
 */
import { CmdCode, net } from '@gen/net';
import { DiamondViewUI } from '@gen/ui/recharge/DiamondViewUI';
import { eGetWayType, eOpenRefId } from '@/data/constants';
import { ProductRefMgr } from '@/data/ref/ProductRefMgr';
import { badgePath } from '@/game/view/common/badgePath';
import { GetWayMgr } from '@/game/view/common/GetWayMgr';
import { UIHelper } from '@/game/view/common/UIHelper';
import type { ClickEvent } from '@/qj/engine';
import type { Notification } from '@/qj/facade/Notification';
import { RPMgr } from '@/qj/redpoint/RPMgr';
import { BaseSubMediator } from '@/qj/window/BaseSubMediator';
import { buyForMoney } from '../buyForMoney';
import { flyGems } from '../flyGems';
import type { DiamondItem } from '../item/DiamondItem';
import { RechargeProxy } from '../RechargeProxy';
import type { RechargeVO } from '../RechargeVO';

const NONE = -1;
const FEWEST_GEMS = 6;
const MORE_GEMS = 3;

/** Diamonds for money. A tap chooses, only the button buys. */
export class DiamondView extends BaseSubMediator<DiamondViewUI> {
  init() {
    this.setViewComponent(new DiamondViewUI());
  }

  override listNotificationInterests() {
    // ProductInfo comes with the paid product after a payment, and without a body after a plain
    // request for the list.
    return [CmdCode.ProductInfo, CmdCode.PlayerBc];
  }

  override onInitUI() {
    const { list, strip, btnBuy } = this.ui;
    list.renderHandler = (cell: DiamondItem, index, record: RechargeVO) =>
      cell.setData(record, index, index === list.selectedIndex);
    list.array = ProductRefMgr.it
      .getProducts(net.CmdPayType.Diamond)
      .map(({ refId }) => RechargeProxy.re.getRechargeVOByProductId(refId)!);
    list.onSelect = () => this.draw();
    btnBuy.onClick(event => this.buy(event));
    strip.btnLook.visible = GetWayMgr.it.isOpen(eGetWayType.VIP);
    strip.btnLook.onClick(event => GetWayMgr.it.pushMediatorOfIdWithoutArgs(eGetWayType.VIP, event));
    RPMgr.setNode(strip.btnLook, badgePath(eOpenRefId.vip));
  }

  private get chosen(): RechargeVO | undefined {
    const { list } = this.ui;
    // With nothing selected the index is -1, which gives undefined here. The button's look and the
    // check in buy both rest on that.
    return list.array[list.selectedIndex];
  }

  override draw() {
    const { strip, btnBuy } = this.ui;
    const { chosen } = this;
    strip.draw();
    btnBuy.skin = chosen ? 'btn-yellow' : 'btn-grey';
    btnBuy.label = chosen ? `${chosen.price} 买${chosen.payConfig.name}` : '选一样';
  }

  override handleNotification(notification: Notification) {
    const isProducts = notification.getName() === CmdCode.ProductInfo;
    const paid = isProducts ? notification.getBody<net.CmdPayChannelInfo | undefined>() : undefined;
    const { list } = this.ui;
    // The cell is found by the paid product and not by the choice, which may have changed since
    // the order. Without a paid product no id matches, the index is -1 and no gems fly.
    const index = list.array.findIndex(({ productId }: RechargeVO) => `${productId}` === paid?.key);
    const cell = list.getCell(index) as DiamondItem | null;
    // Further down the list more gems fly: 6 for index 0, and 6 + 3 * 3 = 15 for index 3.
    if (cell) flyGems(cell.imgVessel, FEWEST_GEMS + index * MORE_GEMS);
    // This has to come before draw, or the button would still offer the product just paid for.
    if (paid) list.selectedIndex = NONE;
    this.draw();
  }

  private buy(event: ClickEvent) {
    const { chosen } = this;
    // The grey button can still be tapped, and then says what to do first.
    if (!chosen) return UIHelper.showTips('先选一样钻石');
    buyForMoney(chosen, event);
  }
}

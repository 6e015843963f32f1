import { CmdCode, type net } from '@gen/net';
import { ProductRefMgr } from '@/data/ref/ProductRefMgr';
import { UIHelper } from '@/game/view/common/UIHelper';
import { SdkPlatform } from '@/login/SdkPlatform';
import { BaseProxy, InitReqFn, proxy } from '@/qj/facade/BaseProxy';
import { NetClient } from '@/qj/net/NetClient';
import { RechargeVO } from './RechargeVO';

/** Browsers have one way to pay. */
const PAY_CHANNEL = 1;

/** All that is bought for money goes this way. The goods come from the server alone, by each offer's own push. */
export class RechargeProxy extends BaseProxy {
  static readonly NAME = 'RechargeProxy';
  static get re() {
    return proxy(RechargeProxy);
  }

  private readonly products = new Map<string, net.CmdPayChannelInfo>();

  override onRegister() {
    NetClient.it.on(CmdCode.PaySuccessBc, this, push => {
      const { payChannelInfo: paid, tips } = push;
      if (paid) this.products.set(paid.key, paid);
      UIHelper.showTips(tips);
      this.sendNotification(CmdCode.PaySuccessBc, push);
      this.sendNotification(CmdCode.ProductInfo, paid);
    });
  }

  override getInitReqFns() {
    return new InitReqFn(CmdCode.ProductInfo, this.hold);
  }

  /** `ProductInfo` also says that a product was paid, and then brings it along. */
  async requestRechargeProducts() {
    this.hold(await NetClient.it.send(CmdCode.ProductInfo));
    this.sendNotification(CmdCode.ProductInfo);
  }

  /** Nothing for what is not sold for money. */
  getRechargeVOByProductId(productId: number) {
    const row = ProductRefMgr.it.getProductRefById(productId);
    return row && new RechargeVO(row);
  }

  getPayTimes(productId: number) {
    return this.products.get(`${productId}`)?.payTimes ?? 0;
  }

  /** Orders a product, and lets the platform ask for the money. */
  requestGetGameOrderId({ productId, payConfig }: RechargeVO, payType: net.CmdPayType, param?: string) {
    const asked = { payType, productId, payChannelId: PAY_CHANNEL, param };
    return NetClient.it.askOnce(CmdCode.GetGameOrderId, asked, ({ gameOrderId }) => {
      const { name, price, vipExp } = payConfig;
      SdkPlatform.instance.pay({ gameOrderId, name, price, vipExp });
    });
  }

  private readonly hold = ({ infos }: net.CmdProductInfoRspMsg) => {
    this.products.clear();
    for (const info of infos) this.products.set(info.key, info);
  };
}

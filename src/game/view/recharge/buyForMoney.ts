import { CmdCode } from '@gen/net';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import type { ClickEvent } from '@/qj/engine';
import { RechargeProxy } from './RechargeProxy';
import type { RechargeVO } from './RechargeVO';

/** A tap on a price in money. `param` is for the server. */
export function buyForMoney(product: RechargeVO, { target }: ClickEvent, param?: string) {
  BeMgr.it.bindCode(target, CmdCode.GetGameOrderId);
  return RechargeProxy.re.requestGetGameOrderId(product, product.payConfig.payType, param);
}

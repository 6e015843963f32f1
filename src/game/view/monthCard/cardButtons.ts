/*
 * Sets up the two buttons under a month card according to its state. A card that isn't running
 * offers leaving and buying; a running one offers claiming and, if the server allows it, renewing.
 * Everything is derived from ActivityProxy at each call, including layout and handlers, so it can
 * be called again after any change.
 */
import { CmdCode } from '@gen/net';
import { Language } from '@/data/Language';
import { MonthlyCardRefMgr } from '@/data/ref/MonthlyCardRefMgr';
import { claimAll } from '@/game/view/item/showReward';
import { buyForMoney } from '@/game/view/recharge/buyForMoney';
import { RechargeProxy } from '@/game/view/recharge/RechargeProxy';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import type { Button, ClickEvent } from '@/qj/engine';
import { RPMgr } from '@/qj/redpoint/RPMgr';
import { ActivityProxy } from './ActivityProxy';

interface Buttons {
  /** Leaves, or renews. */
  btnLeft: Button;
  btnMain: Button;
}

const GAP = 16;

/** A card is bought, then brings something each day, and in its last days can be bought again. */
export function drawCardButtons({ btnLeft, btnMain }: Buttons, card: number, leave: () => void) {
  const { re } = ActivityProxy;
  const product = RechargeProxy.re.getRechargeVOByProductId(
    MonthlyCardRefMgr.it.getMonthlyCardRefById(card)!.productId,
  )!;
  const buy = (event: ClickEvent) => buyForMoney(product, event);
  const isRunning = re.isMonthCardEnable(card);
  const isReady = re.canReceive(card);
  const canRenew = !!re.getMonthCard(card)?.renewal;

  btnLeft.visible = !isRunning || canRenew;
  btnLeft.label = isRunning ? `${product.price} 续费` : '先不买';
  btnLeft.onClick(isRunning ? buy : leave);
  // The right edge is taken before the button moves. It stays fixed, so repeated calls neither
  // shift nor shrink the button.
  const end = btnMain.x + btnMain.width;
  // The main button takes the room of a hidden left one. With the left button at 20 and 100 wide,
  // and the edge at 400, it starts at 136 and is 264 wide; with the left one hidden it starts at
  // 20 and is 380 wide.
  btnMain.x = btnLeft.x + (btnLeft.visible ? btnLeft.width + GAP : 0);
  btnMain.width = end - btnMain.x;
  btnMain.skin = !isRunning ? 'btn-yellow' : isReady ? 'btn-green' : 'btn-grey';
  btnMain.label = !isRunning ? `${product.price} 购买` : isReady ? Language.p200 : Language.p201;
  // Disabled only when today's part is already taken. A card that isn't running must stay
  // tappable, because the same button buys it.
  btnMain.disabled = isRunning && !isReady;
  btnMain.onClick(isRunning ? receive : buy);
  RPMgr.setIcon(isReady, btnMain);
}

/** One tap takes today's part of all cards. */
function receive({ target }: ClickEvent) {
  const { re } = ActivityProxy;
  BeMgr.it.bindCode(target, CmdCode.MonthlyCardDailyReward);
  claimAll(
    () => re.monthCardList.filter(({ refId }) => re.canReceive(refId)),
    ({ refId }) => re.sendMonthlyCardDailyReward(refId),
  );
}

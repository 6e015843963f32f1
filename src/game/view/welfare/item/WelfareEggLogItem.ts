/*
 * Fills one line of the draw log: the ball id is looked up for its name and reward, and the line
 * names the first item of that reward with its count.
 */
import type { net } from '@gen/net';
import { WelfareEggLogItemUI } from '@gen/ui/welfare/item/WelfareEggLogItemUI';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { DyRechargeEggProxy } from '../DyRechargeEggProxy';

/** Who drew which ball. */
export class WelfareEggLogItem extends WelfareEggLogItemUI {
  setData({ playerName, ballId }: net.CmdRechargeEggLog) {
    const { name, reward } = DyRechargeEggProxy.re.getBall(ballId);
    const [item] = ItemUtils.design2itemList(reward);
    this.lbLog.text = `${playerName} 扭到了“${name}” ${item!.itemName}×${item!.count}`;
  }
}

import { net } from '@gen/net';
import { CartCardUI } from '@gen/ui/superFactory/item/CartCardUI';
import { Language } from '@/data/Language';
import { MathUtil } from '@/data/MathUtil';
import { PathUtil } from '@/data/PathUtil';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { TimerUtils } from '@/qj/util/TimerUtils';

const { canPlunder, success } = net.SuperFactoryPlunderState;
const MINUTE = 60_000;

/** Whose people come by, what a plunder brings, and how long they are still on the way. */
export class CartCard extends CartCardUI {
  show(target: net.CmdSuperFactoryPlunderInfo, isChosen: boolean, ownPower: number) {
    const isOpen = stateNow(target) === canPlunder;
    // What falls off the cart is more telling than the coins.
    const item = ItemUtils.server2itemList(target.reward).at(-1);
    this.imgCard.skin = !isOpen ? 'card-off' : isChosen ? 'card-hot' : 'card';
    this.imgFrame.skin = PathUtil.getItemQualityBg(item?.order ?? 0);
    this.imgIcon.skin = item?.getItemIcon() ?? '';
    this.lbName.text = target.name || '已经走远';
    this.lbPower.text = MathUtil.brief(target.power);
    this.lbPower.color = target.power > ownPower ? '#EE423F' : '#5A3220';
    this.lbTime.color = isOpen ? '#1EA009' : '#94674A';
    this.lbTime.text = isOpen
      ? timeText(target)
      : target.state === success
        ? '已掠夺'
        : isEmptied(target)
          ? '已搬空'
          : '已到家';
  }
}

/** People come home while one looks at them. */
export const stateNow = ({ state, endTime }: net.CmdSuperFactoryPlunderInfo) =>
  state === canPlunder && endTime <= TimerUtils.serverTime ? net.SuperFactoryPlunderState.finish : state;

/** It is still on the way, but others were there before. */
const isEmptied = ({ name, endTime }: net.CmdSuperFactoryPlunderInfo) => !!name && endTime > TimerUtils.serverTime;

/** Why there is nothing to take any more. */
export function whyShut(target: net.CmdSuperFactoryPlunderInfo) {
  if (target.state === success) return '这车货已经让过你一回了';
  return isEmptied(target) ? '车上的货已经被别人搬空了' : Language.p739;
}

/** How long it is still on the way. */
export function timeText({ endTime }: net.CmdSuperFactoryPlunderInfo) {
  const minutes = Math.max(Math.ceil((endTime - TimerUtils.serverTime) / MINUTE), 1);
  return minutes < 60 ? `${minutes}分` : `${Math.floor(minutes / 60)}时${minutes % 60}分`;
}

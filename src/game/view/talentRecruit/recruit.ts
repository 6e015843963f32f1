/*
 * Turns a tap on a draw button into a request and then shows what came. Both entry points end in
 * send, which waits for the reply before it opens the effect view. A paid draw first compares the
 * bag with the price, and may go through a question about diamonds before it gets there.
 */
import { CmdCode, net } from '@gen/net';
import { NotifyName } from '@/data/NotifyName';
import { openView } from '@/game/view/common/openView';
import { UIHelper } from '@/game/view/common/UIHelper';
import { TEN } from '@/game/view/draw/drawRules';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { ItemVO } from '@/game/view/item/ItemVO';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import type { ClickEvent } from '@/qj/engine';
import { EventCenter } from '@/qj/facade/EventCenter';
import { readDrawn } from './drawn';
import { recruitCost, recruitRef } from './recruitRules';
import { TalentRecruitProxy } from './TalentRecruitProxy';

const { FreeSummon, OnceSummon, TenSummon } = net.WishTreeCostType;
const voucherOf = (type: number) =>
  type === TalentRecruitProxy.TypeTicket ? TalentRecruitProxy.TicketId : TalentRecruitProxy.PointId;

/** What the button names; tickets that are short can be paid otherwise. */
export const drawCost = (type: number, times: number) => new ItemVO(voucherOf(type), recruitRef(type).vouchers * times);

async function send(type: number, costType: net.WishTreeCostType) {
  const { reward } = await TalentRecruitProxy.re.sendTalentRecruit(type, costType);
  const load = async () => (await import('./TalentRecruitEffectView')).TalentRecruitEffectView;
  return openView(load, [type, reward.map(readDrawn)]);
}

export function recruitFree({ target }: ClickEvent) {
  BeMgr.it.bindCode(target, CmdCode.TalentRecruit);
  return send(TalentRecruitProxy.TypeTicket, FreeSummon);
}

/** Asks before diamonds make up for missing tickets. */
export function recruit(type: number, times: number, { target }: ClickEvent) {
  const needed = drawCost(type, times);
  // The bag count splits the price: what is held is paid in tickets, the rest in diamonds.
  const cost = recruitCost(type, times, needed.getBagCount());
  const draw = () => {
    BeMgr.it.bindCode(target, CmdCode.TalentRecruit);
    // Any number other than TEN is sent as a single draw, so callers must pass 1 or TEN, or the
    // price shown and the draw made would differ.
    return send(type, times === TEN ? TenSummon : OnceSummon);
  };
  if (needed.isEnough) return draw();
  const rest = ItemUtils.design2itemList(cost).filter(({ itemRefId }) => itemRefId !== needed.itemRefId);
  // Nothing besides the voucher in the price means that diamonds cannot help, as with points.
  if (!rest.length) return ItemUtils.checkAndShowConsumeEnough([needed]);
  EventCenter.eventAll(NotifyName.ITEM_NOT_ENOUGH, needed.itemRefId);
  // With 4 tickets for a draw that needs 10, 6 are missing; they must fit into what is left of
  // today's allowance.
  const missing = needed.count - needed.getBagCount();
  const { ticketsLeft } = TalentRecruitProxy.re;
  if (missing > ticketsLeft) {
    const limit = ticketsLeft ? `今天用钻石还能补${ticketsLeft}张` : '今天用钻石补的够多了';
    return UIHelper.showTips(`还差${missing}张${needed.itemName}，${limit}`);
  }
  const question = `还差${missing}张${needed.itemName}，用钻石补上吗？`;
  // The last entry of the price is shown as the cost of the top-up, so the order within the price
  // string matters.
  UIHelper.showBuyPackConfirmView(question, cost.split(',').at(-1)!, () => {
    if (ItemUtils.checkAndShowConsumeEnough(rest)) draw();
  });
}

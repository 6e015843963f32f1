import { net } from '@gen/net';
import { UserLocalStore } from '@/data/UserLocalStore';
import { openView } from '@/game/view/common/openView';
import { UIHelper } from '@/game/view/common/UIHelper';
import { ItemUtils, type Received } from '@/game/view/item/ItemUtils';
import { ItemVO } from '@/game/view/item/ItemVO';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import type { ClickEvent } from '@/qj/engine';
import { visit } from '@/qj/util/visit';
import type { DrawnDialog } from './DrawnDialog';
import { DrawProxy } from './DrawProxy';
import { hasAll, missingTickets, type Pool, priceOf, timesOf } from './drawRules';

type CostType = net.WishTreeCostType;

/** Where one draws: its pool, its request, and the moment that the player sees. */
export interface Stage {
  pool: Pool;
  /** The pool's row, and the activity whose it is. */
  refId?: number;
  activityId?: string;
  /** The request's command. */
  code: number;
  send(costType: CostType): Promise<{ reward: readonly Received[] }>;
  /** Goes before the list of prizes, unless the player has switched it off by this key of `UserLocalStore`. */
  play?(drawn: readonly net.CmdDrawn[], items: ItemVO[]): Promise<unknown>;
  skipKey?: string;
  /** Asks in its own way before the price is paid. */
  ask?(cost: ItemVO[], confirm: () => void, costType: CostType, event?: ClickEvent): void;
  /** The price can't be paid. Without it the player reads where to get what is short. */
  onShort?(short: ItemVO, event?: ClickEvent): void;
  /** Where what came has been seen by now, or flies to its counter, no list of prizes follows. */
  show?(items: ItemVO[]): void;
  /** Its own list of prizes. */
  dialog?: () => Promise<typeof DrawnDialog>;
}

/** Tickets that the player lacks, and whether the price may stand for all of them today. */
function missingOf(pool: Pool, times: number) {
  const missing = missingTickets(pool, times, ItemUtils.getResItemNum(pool.ticket ?? 0));
  return { missing, isPayable: missing <= DrawProxy.re.getTicketsLeft(pool) };
}

/** What one draw costs now, or ten: tickets alone, when the price can't stand for those that are missing. */
export function costOf({ pool }: Pick<Stage, 'pool'>, costType: CostType) {
  const times = timesOf(costType, pool);
  const price = missingOf(pool, times).isPayable ? pool.price : '';
  return ItemUtils.design2itemList(priceOf({ ...pool, price }, times, ItemUtils.getResItemNum(pool.ticket ?? 0)));
}

let isBusy = false;
/** Pools of which the player knows that nothing new is left. */
const told = new Set<string>();

/** Draws, and shows what came. */
export async function drawOn(stage: Stage, costType: CostType, event?: ClickEvent) {
  if (isBusy) return;
  const { pool, code, skipKey, refId, activityId } = stage;
  const { re } = DrawProxy;
  const { during } = visit();
  isBusy = true;
  try {
    if (event) BeMgr.it.bindCode(event.target, code);
    re.beginDraw(pool.key);
    const { reward } = await stage.send(costType);
    const items = ItemUtils.server2itemList(reward);
    const drawn = re.getDrawn(pool.key).slice(0, timesOf(costType, pool)).reverse();
    if (!skipKey || !UserLocalStore.isOn(skipKey)) await during(stage.play?.(drawn, items));
    if (stage.show) {
      stage.show(items);
      return re.endDraw();
    }
    const load = stage.dialog ?? (async () => (await import('./DrawnDialog')).DrawnDialog);
    const isOnce = costType !== net.WishTreeCostType.TenSummon;
    await openView(load, [items, null, refId, isOnce, stage, undefined, undefined, activityId]);
    re.endDraw();
  } finally {
    re.tell();
    isBusy = false;
  }
}

/** A draw that costs something: `then` runs when the player can pay, and has said yes where he is asked. */
export function askToDraw(
  stage: Stage,
  costType: CostType,
  event?: ClickEvent,
  then: () => void = () => drawOn(stage, costType, event),
) {
  if (isBusy) return;
  if (costType === net.WishTreeCostType.FreeSummon) return then();
  const { pool, ask, onShort } = stage;
  const { missing, isPayable } = missingOf(pool, timesOf(costType, pool));
  const cost = costOf(stage, costType);
  if (!isPayable) {
    const left = DrawProxy.re.getTicketsLeft(pool);
    const rest = left ? `今天用钻石还能补${left}次` : '今天用钻石补的够多了';
    ItemUtils.checkAndShowConsumeEnough(cost, undefined, `${cost[0]!.itemName}不够，${rest}`);
    return;
  }
  const short = cost.find(item => !item.isEnough);
  if (short && onShort) return onShort(short, event);
  if (!ItemUtils.checkAndShowConsumeEnoughWithLog(cost, event)) return;
  const pay = () => {
    if (ask) return ask(cost, then, costType, event);
    const rest = cost.find(({ itemRefId }) => itemRefId !== pool.ticket);
    if (!missing || !rest) return then();
    const question = `${new ItemVO(pool.ticket!).itemName}还差${missing}个，用${rest.itemName}补上吗？`;
    UIHelper.showBuyPackConfirmView(question, `${rest.itemType}_${rest.itemRefId}_${rest.count}`, then);
  };
  if (told.has(pool.key) || !hasAll(pool, ItemUtils.getResItemNum)) return pay();
  const [spare] = ItemUtils.design2itemList(pool.prizes.find(({ instead }) => instead)?.instead ?? '');
  const what = spare ? `再抽只会换成${spare.itemName}` : '再抽就是第二件了';
  UIHelper.showConfirmView(`这里的你都有了，${what}。还要抽吗？`, () => {
    told.add(pool.key);
    pay();
  });
}

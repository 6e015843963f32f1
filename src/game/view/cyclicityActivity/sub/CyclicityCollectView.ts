/*
 * The exchange shelf: a list to choose from, one button for the chosen goods and a line with the
 * time left. A choice is kept as a refId and leads to a new draw, which sorts the rows again and
 * works out the offer for the button. The time line runs by itself once a second.
 */
import { CmdCode } from '@gen/net';
import { CyclicityCollectViewUI } from '@gen/ui/cyclicityActivity/CyclicityCollectViewUI';
import { eITEM_TYPE } from '@/data/constants';
import { Language } from '@/data/Language';
import { BagView1 } from '@/game/view/bag/BagView1';
import { bindView } from '@/game/view/common/bindView';
import { getLeft } from '@/game/view/dynamicActivity/activityRewards';
import type { ActivityGoods } from '@/game/view/dynamicActivity/activityRules';
import { offerOf, takeOffer } from '@/game/view/dynamicActivity/offers';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { CyclicityActivityProxy } from '../CyclicityActivityProxy';

const TABLE = CyclicityActivityProxy.CyclicityActivityCollectRef;

/** What tickets are worth, until the wheel is taken down. */
export class CyclicityCollectView extends CyclicityCollectViewUI {
  static readonly NAME = 'CyclicityCollectView';
  /**
   * A refId and not a place in the list, so the choice holds when its row sinks. 0 means that
   * nothing is chosen yet.
   */
  private chosen = 0;

  constructor() {
    super();
    bindView(this.btnBag, BagView1, () => eITEM_TYPE.dyActivityItem);
    this.list.renderHandler = (cell, _, goods: ActivityGoods) => cell.show(goods, goods.refId === this.chosen);
    this.list.onSelect = (_, { refId }) => {
      this.chosen = refId;
      this.draw();
    };
    // The offer is worked out at the tap, so it has the stock and the time of that moment and not
    // of the last draw.
    this.btnExchange.onClick(event => takeOffer(this.offer, event));
    // tick is an arrow function held in a field, so it keeps its this when the timer calls it.
    this.timer.loop(1000, this.tick);
  }

  draw() {
    const rows = CyclicityActivityProxy.re.getCollectRefs();
    // Takes the top row the first time, which is one that can still be had if there is any. Later
    // draws leave the choice alone, sold out or not.
    this.chosen ||= rows[0]!.refId;
    this.list.array = rows;
    const { reward, cost, left } = this.offer;
    const [[goods], [price]] = [reward, cost].map(cells => ItemUtils.design2itemList(cells)) as [
      ReturnType<typeof ItemUtils.design2itemList>,
      ReturnType<typeof ItemUtils.design2itemList>,
    ];
    this.btnExchange.skin = left ? 'btn-yellow' : 'btn-grey';
    this.btnExchange.label = left ? `兑换${goods!.itemName}` : '换完了';
    this.imgCost.skin = price!.getItemIcon();
    this.lbCost.text = `${price!.count}`;
    this.tick();
  }

  private get offer() {
    const { re } = CyclicityActivityProxy;
    const goods = re.getRef(TABLE).find(({ refId }) => refId === this.chosen)!;
    // What is written after the spread wins over a field of the same name from offerOf.
    return {
      ...offerOf(re.info, TABLE, goods),
      left: getLeft(re.info, TABLE, goods),
      isOver: re.info.closeTime <= TimerUtils.serverTime,
      code: CmdCode.CyclicityActivityCollectExchange,
      buy: (count: number) => re.sendCyclicityActivityCollectExchange(goods.refId, count),
    };
  }

  private readonly tick = () => {
    const { endTime, closeTime } = CyclicityActivityProxy.re.info;
    const now = TimerUtils.serverTime;
    const left = closeTime - now;
    // Between endTime and closeTime both parts are shown: the activity is over, and the exchange
    // still counts down. Before endTime there is only the countdown.
    const activity = endTime > now ? '' : `活动${Language.p181}，`;
    this.lbTime.text = activity + (left > 0 ? `兑换还有 ${TimerUtils.daysOrClock(left)}` : `兑换${Language.p181}`);
  };
}

/*
 * Fills one row of goods from either of two sources, which setData tells apart by class. Both
 * become an offer and end in the inherited draw, which paints the row and sets up the purchase.
 */
import { CmdCode, net } from '@gen/net';
import { Language } from '@/data/Language';
import { offerOf } from '@/game/view/dynamicActivity/offers';
import { RaceProxy } from '@/game/view/race/RaceProxy';
import { RaceVO } from '@/game/view/race/RaceVO';
import type { NamedGoods } from '../contestRules';
import { pageOffer } from '../pageOffer';
import { GoodsRow } from './GoodsRow';

const { ActivityRankGift } = net.CmdActivityRankPage;

/** A package for less than its worth; or the free bag that today's race has for tomorrow. */
export class GiftItem extends GoodsRow {
  setData(row: NamedGoods | RaceVO) {
    if (row instanceof RaceVO) this.drawBag(row);
    else this.draw(pageOffer(ActivityRankGift, row), `${row.tenths}折`, Language.zz40);
  }

  private drawBag({ info, giftTable }: RaceVO) {
    const [bag] = info.getRefs<NamedGoods>(giftTable);
    const buy = (count: number) => RaceProxy.re.sendBuy(info.activityId, bag!.refId, count);
    // These two come after the spread, so they replace what offerOf may bring and the bag is
    // bought through the race.
    this.draw({ ...offerOf(info, giftTable, bag!), code: CmdCode.RaceBuy, buy }, '明天用', Language.zz40);
  }
}

/*
 * Shows one good's price in one city. The amount is worked out here from the tables, the day and
 * the sales, while ratio and history come from the entry handed in. The card of the caravan's
 * current city looks different.
 */
import type { net } from '@gen/net';
import { PriceItemUI } from '@gen/ui/silkRoad/item/PriceItemUI';
import { SilkRoadRefMgr } from '@/data/ref/SilkRoadRefMgr';
import { SilkRoadProxy } from '../SilkRoadProxy';
import { sellPrice } from '../silkRules';

const [INK, GREEN, RED] = ['#5A3220', '#1EA009', '#EE423F'];

/** What a good costs in a city, today and over the last week. */
export class PriceItem extends PriceItemUI {
  show({ cityId, ratio, history }: net.CmdSilkRoadRatio, itemRefId: number) {
    const { re } = SilkRoadProxy;
    const good = SilkRoadRefMgr.it.getItemRef(itemRefId)!;
    const isHere = cityId === re.getCurCity();
    this.imgCard.skin = isHere ? 'card-hot' : 'card';
    this.lbCity.text = SilkRoadRefMgr.it.getCityRef(cityId)!.name;
    this.line.setData(history);
    this.lbPrice.text = sellPrice(good, cityId, re.day, re.sales).toLocaleString('en');
    this.lbRatio.text = `${ratio}%`;
    // Exactly 100 is neutral: 101 is green, 99 is red.
    this.lbRatio.color = ratio === 100 ? INK : ratio > 100 ? GREEN : RED;
  }
}

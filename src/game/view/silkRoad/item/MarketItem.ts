/*
 * Fills a market row in two steps. Name, held count and today's selling price are there at once,
 * while the line and the gain wait for send7013, which may have to ask the server. Both steps use
 * the city read at the start.
 */
import { MarketItemUI } from '@gen/ui/silkRoad/item/MarketItemUI';
import { SilkRoadRefMgr } from '@/data/ref/SilkRoadRefMgr';
import { ItemVO } from '@/game/view/item/ItemVO';
import { SilkRoadProxy } from '../SilkRoadProxy';
import { sellPrice } from '../silkRules';
import { showSigned } from './showSigned';

/** What a good is worth in the caravan's city, and how that changed over a week. */
export class MarketItem extends MarketItemUI {
  private itemRefId = 0;

  async setData(itemRefId: number) {
    this.itemRefId = itemRefId;
    const { re } = SilkRoadProxy;
    const item = new ItemVO(itemRefId);
    const held = re.getItems().find(one => one.itemRefId === itemRefId)?.count ?? 0;
    const good = SilkRoadRefMgr.it.getItemRef(itemRefId)!;
    const city = re.getCurCity();
    this.box.setData(item);
    this.lbName.text = item.itemName;
    this.lbHeld.text = held ? `持有 ${held}` : '本地特产';
    this.lbPrice.text = sellPrice(good, city, re.day, re.sales).toLocaleString('en');
    const { produceRatioInfo, sellRatioInfo } = await re.send7013(itemRefId);
    // The row may show another good by now, or be gone.
    if (this.destroyed || this.itemRefId !== itemRefId) return;
    // The producing city is kept apart from the list of the others, so it is put in front to be
    // found, too.
    const ratio = [produceRatioInfo, ...sellRatioInfo].find(({ cityId }) => cityId === city);
    if (!ratio) return;
    this.line.setData(ratio.history);
    // 100 is the base: a ratio of 115 shows as +15%, one of 90 as -10%.
    showSigned(this.lbGain, ratio.ratio - 100);
  }
}

/*
 * Lists the gifts of all activities of this kind for the chosen tab, a day's or those in all. The
 * tab's index picks the period, and each choice draws the list again.
 */
import { DyLimitBuyGiftViewUI } from '@gen/ui/dynamicActivity/dyLimitBuyActivity/DyLimitBuyGiftViewUI';
import { SdkUtils } from '@/data/SdkUtils';
import { A_DAY, IN_ALL } from '@/game/view/dynamicActivity/activityRules';
import { RPMgr } from '@/qj/redpoint/RPMgr';
import { DyLimitBuyGiftProxy } from '../DyLimitBuyGiftProxy';
import { OfferPage } from './OfferPage';

/** By tab. */
const PERIODS = [A_DAY, IN_ALL];

/** Gifts of which everybody gets a few, each day or in all. */
export class DyLimitBuyGiftView extends OfferPage<DyLimitBuyGiftViewUI> {
  static readonly NAME = 'DyLimitBuyGiftView';

  init() {
    this.setViewComponent(new DyLimitBuyGiftViewUI());
  }

  override onInitUI() {
    const { tab } = this.ui;
    // Chosen before the handler is set, so this first choice does not draw by itself.
    tab.selectedIndex = 0;
    tab.onSelect = () => this.draw();
  }

  override draw() {
    const { tab, list } = this.ui;
    // The badge below asks all of these offers, whichever tab is open, so it stays right on the
    // other tab too.
    const offers = DyLimitBuyGiftProxy.re.getActivitySorted();
    list.array = offers.flatMap(vo =>
      vo
        .getRefs('limitBuyGiftRef')
        .filter(({ resetType, productId }) => resetType === PERIODS[tab.selectedIndex] && isShown(productId))
        .map(ref => ({ vo, ref })),
    );
    // Only those of a day have one that is free.
    RPMgr.setIcon(
      offers.some(vo => vo.hasRedPoint()),
      tab.items[0]!,
    );
  }
}

/**
 * Gifts without a product id stay when recharging is hidden; those with one vanish.
 */
const isShown = (productId?: number) => !productId || !SdkUtils.hideRecharge;

/*
 * Makes the badge controller of the limited gifts; the proxy is fetched only when asked for.
 */
import { eOpenRefId } from '@/data/constants';
import { DyLimitBuyGiftProxy } from './DyLimitBuyGiftProxy';
import { OfferCtrl } from './OfferCtrl';

export const dyLimitBuyGiftCtrl = new OfferCtrl(eOpenRefId.dyLimitBuyGift, () => DyLimitBuyGiftProxy.re);

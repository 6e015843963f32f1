/*
 * Makes the badge controller of the one yuan offers; its proxy is fetched when asked for.
 */
import { eOpenRefId } from '@/data/constants';
import { DyOneYuanBuyProxy } from './DyOneYuanBuyProxy';
import { OfferCtrl } from './OfferCtrl';

export const dyOneYuanBuyCtrl = new OfferCtrl(eOpenRefId.dyOneYuanBuy, () => DyOneYuanBuyProxy.re);

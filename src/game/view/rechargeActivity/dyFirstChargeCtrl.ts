/*
 * Makes the badge controller of the first payment's offer; its proxy is fetched only when asked
 * for.
 */
import { eOpenRefId } from '@/data/constants';
import { DyFirstChargeProxy } from './DyFirstChargeProxy';
import { OfferCtrl } from './OfferCtrl';

export const dyFirstChargeCtrl = new OfferCtrl(eOpenRefId.dyFirstCharge, () => DyFirstChargeProxy.re);

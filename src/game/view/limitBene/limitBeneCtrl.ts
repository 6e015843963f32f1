/*
 * Lights the badge while the offer runs and its present waits; without an offer, `!!` turns
 * undefined into false.
 */
import { eOpenRefId } from '@/data/constants';
import { ACTIVITY_CAUSES } from '@/game/view/dynamicActivity/activityCtrl';
import { RPBadge } from '@/qj/redpoint/RPBadge';
import { LimitBeneProxy } from './LimitBeneProxy';

export const limitBeneCtrl = new RPBadge(
  eOpenRefId.LimitBene,
  ACTIVITY_CAUSES,
  () => !!LimitBeneProxy.re.getLimitBeneVO()?.hasRp(),
);

/*
 * Switches the badges of paid offers on and off, one path per activity. OfferCtrl is the outside
 * face and hands its work to an OfferFn, which remembers the activities whose badge is lit. A
 * check may cover a single activity or the whole kind.
 */
import { eOpenRefId } from '@/data/constants';
import { ACTIVITY_CAUSES } from '@/game/view/dynamicActivity/activityCtrl';
import { RPBaseCtrl } from '@/qj/redpoint/RPBaseCtrl';
import { RPBaseFn } from '@/qj/redpoint/RPBaseFn';
import { RPPathMgr } from '@/qj/redpoint/RPPathMgr';
import type { PaidOffers } from './PaidOffers';
import type { PaidOfferVO } from './PaidOfferVO';

/** Whose badge a tab of the recharge hub shows: all offers of the kind hang below it. */
export const offerPath = (fnId: number) =>
  RPPathMgr.p2(RPPathMgr.prePath(eOpenRefId.diamondsRecharge), RPPathMgr.fnId(fnId));

class OfferFn extends RPBaseFn {
  private lit = new Set<string>();

  constructor(
    owner: RPBaseCtrl,
    fnId: number,
    private readonly offers: () => PaidOffers<PaidOfferVO>,
    readonly getRpPath: (activityId: string) => string,
  ) {
    super(owner, fnId);
  }

  protected onCheck() {
    const { activityMap } = this.offers();
    // Lit ids are checked along with the present ones, so an activity that has left the map still
    // gets its badge put out. The new set is a copy, since the checks change lit during the loop.
    for (const activityId of new Set([...this.lit, ...activityMap.keys()])) this.checkActivityRp(activityId);
    return true;
  }

  checkActivityRp(activityId: string) {
    const offer = this.offers().activityMap.get(activityId);
    // A missing offer gives false here, which takes its id out of lit and switches the path off.
    const isLit = this.isUse() && !!offer?.isGoing && offer.hasRedPoint();
    if (isLit) this.lit.add(activityId);
    else this.lit.delete(activityId);
    this.toggle(isLit, this.getRpPath(activityId));
  }
}

/** Badges of the offers of one kind: each shows while it runs and something of it waits. */
export class OfferCtrl extends RPBaseCtrl {
  protected readonly causes = ACTIVITY_CAUSES;
  protected readonly fn: OfferFn;

  constructor(
    fnId: number,
    offers: () => PaidOffers<PaidOfferVO>,
    getRpPath = (activityId: string) => RPPathMgr.p2(offerPath(fnId), activityId),
  ) {
    super();
    this.fn = new OfferFn(this, fnId, offers, getRpPath);
  }

  checkActivityRp(activityId: string) {
    this.fn.checkActivityRp(activityId);
  }

  getRpPath(activityId: string) {
    return this.fn.getRpPath(activityId);
  }
}

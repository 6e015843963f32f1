import { eCURRENCY_INITIAL_TYPE } from '@/data/constants';
import { ZodiacPointRefMgr, ZodiacRefMgr } from '@/data/ref/ZodiacRefMgr';
import type { FightAttributionVO } from '@/game/view/fight/FightAttributionVO';
import { ItemVO } from '@/game/view/item/ItemVO';
import { canBeLit, levelOf, starCost, TOP_STAR, zodiacAttrs } from './zodiacRules';

/** The levels of the player's stars, and what they mean. */
export class ZodiacMgr {
  static readonly it = new ZodiacMgr();

  private stars: Record<number, Record<number, number>> = {};
  private total?: FightAttributionVO;

  get levels() {
    return this.stars;
  }

  updatePointLevel(refId: number, pointRefId: number, level: number) {
    this.stars[refId] = { ...this.stars[refId], [pointRefId]: level };
    this.total = undefined;
  }

  clear() {
    this.stars = {};
    this.total = undefined;
  }

  getLevel(refId: number, pointRefId: number) {
    return levelOf(this.stars, refId, pointRefId);
  }

  /** What every talent has of them. */
  get attrs() {
    this.total ??= zodiacAttrs(this.stars);
    return this.total;
  }

  /** The price of the next step of a star; nothing when it shines as brightly as it can. */
  getCost(refId: number, pointRefId: number) {
    const level = this.getLevel(refId, pointRefId);
    return level < TOP_STAR
      ? new ItemVO(eCURRENCY_INITIAL_TYPE.FLARESTAR, starCost(refId, pointRefId, level))
      : undefined;
  }

  /** Whether a star can be lit now. Those that shine grow brighter when the player wants them to. */
  isReady(refId: number, pointRefId: number) {
    const isNext = !this.getLevel(refId, pointRefId) && canBeLit(this.stars, refId, pointRefId);
    return isNext && !!this.getCost(refId, pointRefId)?.isEnough;
  }

  hasReady(refId: number) {
    return ZodiacPointRefMgr.it.getPoints(refId).some(({ pointId }) => this.isReady(refId, pointId));
  }

  get hasAnyReady() {
    return ZodiacRefMgr.it.getRefs().some(({ refId }) => this.hasReady(refId));
  }
}

// Hosts read it from outside the modules.
Object.assign(globalThis, { ZodiacMgr });

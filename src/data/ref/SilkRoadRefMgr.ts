/*
 * Gathers seven tables behind one object. Each table has its own lazy manager, and the class
 * forwards look-ups and row lists to them.
 */
import { refMgr, single } from './RefMgr';

const goods = refMgr('SilkRoadItemRef', ({ by, rows }) => ({ getRef: by('refId'), rows }));
const cities = refMgr('SilkRoadCityRef', ({ by, rows }) => ({ getRef: by('refId'), rows }));
const types = refMgr('SilkRoadTypeRef', ({ by }) => ({ getRef: by('refId') }));
const events = refMgr('SilkRoadWeightRef', ({ by, rows }) => ({ getRef: by('refId'), rows }));
const rewards = refMgr('SilkRoadRewardRef', ({ rows }) => ({ rows }));
const levels = refMgr('SilkRoadLevelRef', ({ rows }) => ({ rows }));
const lines = refMgr('SilkRoadLineRef', ({ rows }) => ({ rows }));

/** The cities of the silk road, their goods, and what happens between them. */
export class SilkRoadRefMgr {
  static get it() {
    return single(SilkRoadRefMgr);
  }

  /**
   * These four fields read their managers during construction, so the tables must be loaded before
   * `it` is first used, or `refMgr` throws. The arrow functions below wait until they are called.
   */
  getItemRef = goods.it.getRef;
  getCityRef = cities.it.getRef;
  getTypeRef = types.it.getRef;
  getWeightRef = events.it.getRef;
  getItemRefs = () => goods.it.rows;
  getCityRefs = () => cities.it.rows;
  getWeightRefs = () => events.it.rows;
  getRewardRefs = () => rewards.it.rows;
  getLevelRefs = () => levels.it.rows;
  /**
   * Texts keep file order; an unknown kind gives an empty list.
   */
  getLines = (kind: string) => lines.it.rows.filter(line => line.kind === kind).map(({ text }) => text);
}

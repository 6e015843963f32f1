/*
 * Reads the config, exchange and find tables of one activity, and gives empty lists or zeros while
 * the activity is not known.
 */
import { DynamicActivityProxy } from '@/game/view/dynamicActivity/DynamicActivityProxy';
import {
  CONFIG,
  type CollectWordConfigRef,
  type CollectWordExchangeRef,
  type CollectWordFindRef,
  EXCHANGE,
  FIND,
} from './collectWordRules';

const NONE: CollectWordConfigRef = { askCDTime: 0, askApplyCount: 0, swapLogCount: 0 };

/** The tables of one activity. */
export class CollectWordRefMgr {
  constructor(private readonly activityId: string) {}

  private rows<Row extends object>(table: string) {
    return DynamicActivityProxy.re.getActivityVOById(this.activityId)?.getRefs<Row>(table) ?? [];
  }

  getConfigRef() {
    return this.rows<CollectWordConfigRef>(CONFIG)[0] ?? NONE;
  }

  getExchangeRefs() {
    // Each call makes new row objects, so rows from two calls must be compared by refId and not by
    // identity.
    return this.rows<CollectWordExchangeRef>(EXCHANGE).map(row => ({ ...row, count: row.limit }));
  }

  getFindRefs() {
    return this.rows<CollectWordFindRef>(FIND);
  }
}

export type ExchangeRef = ReturnType<CollectWordRefMgr['getExchangeRefs']>[number];

/*
 * Gives typed access to the tables of one activity, which DynamicActivityVO supplies by name.
 */
import type { DynamicActivityVO } from '@/game/view/dynamicActivity/DynamicActivityVO';
import type { ObservatoryRefs } from './observatoryRules';

/** The tables of one edition. */
export class ObservatoryRefMgr {
  constructor(readonly info: DynamicActivityVO) {}

  getRefs<Table extends keyof ObservatoryRefs>(table: Table) {
    return this.info.getRefs<ObservatoryRefs[Table][number]>(table);
  }

  getConfigRef() {
    return this.getRefs('observatoryConfigRef')[0]!;
  }

  /**
   * Searches the rows by refId, not by position, and gives undefined when none fits. The two
   * excluded tables can't be searched this way.
   */
  getRef<Table extends Exclude<keyof ObservatoryRefs, 'observatoryConfigRef' | 'observatoryDialogueRef'>>(
    table: Table,
    refId: number,
  ) {
    return this.getRefs(table).find(row => (row as { refId: number }).refId === refId);
  }
}

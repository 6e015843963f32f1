import type { StepRef as Row } from '@gen/refs';
import { single } from './RefMgr';
import { chapterFile, SplitRefMgr } from './SplitRefMgr';

const POWER_TIERS = [0.8, 1, 1.2, 1.4];
const COST_TIERS = [1.1, 1.05, 1, 0.95, 0.9];

interface StepRef extends Row {
  /** What is asked for, and what a step costs whoever has reached none of these, one, two and so on. */
  powerList: number[];
  costList: number[];
}

/** What the stages of the mainline ask for. */
export class StepRefMgr extends SplitRefMgr<`StepRef_${number}`> {
  static get it() {
    return single(StepRefMgr);
  }

  private readonly steps = new Map<string, StepRef>();

  loadStepRef(chapter: number) {
    return this.load(chapterFile('StepRef', chapter));
  }

  /** By chapter x 1000 + stage x 10 + step. */
  geStepRefsByRefId(key: string) {
    return this.steps.get(key);
  }

  protected take(rows: Row[]) {
    for (const row of rows) {
      const powerList = POWER_TIERS.map(tier => row.powerRequire * tier);
      const costList = COST_TIERS.map(tier => row.forwardCost * tier);
      this.steps.set(`${row.stageRefId}`, Object.assign(row, { powerList, costList }));
    }
  }
}

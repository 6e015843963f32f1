import type { RankRef } from '@gen/refs';
import { RankRefMgr } from '@/data/ref/RankRefMgr';
import { RankDialog } from './RankDialog';
import { RankProxy } from './RankProxy';

/** The rankings of several cities together. */
export class RankKfDialog extends RankDialog {
  static override readonly NAME = 'RankKfDialog';
  protected override readonly crossServer = true;

  protected override getRows(): readonly RankRef[] {
    return RankProxy.re
      .getKfType()
      .sort((a, b) => a - b)
      .flatMap(type => RankRefMgr.it.getRankRefById(type) ?? []);
  }
}

import { RankDialog } from './RankDialog';

/** The rankings of this city and the neighbouring towns together. */
export class RankKfDialog extends RankDialog {
  static override readonly NAME = 'RankKfDialog';
  protected override readonly crossServer = true;
}

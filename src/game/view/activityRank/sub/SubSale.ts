import { SubSaleUI } from '@gen/ui/activityRank/SubSaleUI';
import { ActivityRankProxy } from '../ActivityRankProxy';
import { ContestPage } from '../ContestPage';
import { HE } from '../hosts';

/** A few things, and when they are gone they are gone. */
export class SubSale extends ContestPage<SubSaleUI> {
  static readonly NAME = 'SubSale';
  protected readonly host = HE;
  protected readonly words = '就这几份。卖完盖个章，省得你白跑。';

  init() {
    this.setViewComponent(new SubSaleUI());
  }

  protected fill() {
    this.ui.list.array = ActivityRankProxy.re.getRefs('activityRankSaleRef');
  }
}

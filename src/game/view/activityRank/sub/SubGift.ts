/*
 * Fills the list with the race, if there is one, followed by the gift goods. The list thus holds
 * two kinds of entries, and its cells must cope with both.
 */
import { SubGiftUI } from '@gen/ui/activityRank/SubGiftUI';
import { ActivityRankProxy } from '../ActivityRankProxy';
import { ContestPage } from '../ContestPage';
import { SHE } from '../hosts';

/** Something for tomorrow's contest, and packages for less than they are worth. */
export class SubGift extends ContestPage<SubGiftUI> {
  static readonly NAME = 'SubGift';
  protected readonly host = SHE;
  protected readonly words = '明天用得上的，今晚先给你包一点。';

  init() {
    this.setViewComponent(new SubGiftUI());
  }

  protected fill() {
    const { re } = ActivityRankProxy;
    this.ui.list.array = [...(re.race ? [re.race] : []), ...re.getRefs('activityRankGiftRef')];
  }
}

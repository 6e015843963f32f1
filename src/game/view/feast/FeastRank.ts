import { FeastRankUI } from '@gen/ui/feast/FeastRankUI';
import { DynamicActivityProxy } from '@/game/view/dynamicActivity/DynamicActivityProxy';
import { BaseTabMediator } from '@/qj/window/BaseTabMediator';
import { FeastProxy } from './FeastProxy';
import { BossRankDialog } from './sub/BossRankDialog';
import { FeastRankReward } from './sub/FeastRankReward';
import { ScoreRankDialog } from './sub/ScoreRankDialog';

const PAGES = [ScoreRankDialog, BossRankDialog, FeastRankReward];

/** Who does most at the feast, who has done most to its trouble, and what the places are worth at the end. */
export class FeastRank extends BaseTabMediator<FeastRankUI> {
  static readonly NAME = 'FeastRank';

  init() {
    this.toDialog();
    this.setViewComponent(new FeastRankUI());
  }

  override getSubNameList() {
    return PAGES;
  }

  /** Once it is over, the rewards are what one comes for. */
  protected override wantedTab() {
    const isGoing = DynamicActivityProxy.re.activityIsOpenAndGoing(FeastProxy.re.info!.activityId);
    return super.wantedTab() ?? (isGoing ? 0 : PAGES.indexOf(FeastRankReward));
  }
}

/*
 * Lists the deeds of the feast with the points and flowers that `PAY` grants for them.
 */
import { FeastHelpRewardDialogUI } from '@gen/ui/feast/FeastHelpRewardDialogUI';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { type Deed, PAY } from './feastRules';

/**
 * The Record type demands a text for each Deed, so a new one cannot be forgotten here. The order
 * of the keys is the order of the rows.
 */
const DEEDS: Record<Deed, string> = {
  event: '照看一桌',
  eventLost: '照看一桌，比输了',
  turn: '对付麻烦，一回',
  found: '寻味，找着了',
  nothing: '寻味，没找着',
  took: '端走一盘',
  caught: '端菜被看见',
  won: '讨回来了',
  lost: '没讨回来',
  forgiven: '算了',
};

/** What every deed at the feast is worth. */
export class FeastHelpRewardDialog extends BaseMediator<FeastHelpRewardDialogUI> {
  static readonly NAME = 'FeastHelpRewardDialog';

  init() {
    this.toDialog();
    this.setViewComponent(new FeastHelpRewardDialogUI());
  }

  override onInitUI() {
    const { list } = this.ui;
    list.renderHandler = (cell, _, deed: Deed) => {
      // `PAY` holds flowers before points, while the row takes points first.
      const [flowers, points] = PAY[deed];
      cell.show(DEEDS[deed], `${points}`, `${flowers}`);
    };
    list.array = Object.keys(DEEDS);
  }
}

/*
 * Shows the place of the player's team, the whole field, the commentator's last word and the
 * rewards. These come in as arguments and are set once. Whether the button to take them shows
 * depends on the proxy instead, which empties its list when they are taken.
 */
import { CmdCode, type net } from '@gen/net';
import { RacecourseResultDialogUI } from '@gen/ui/racecourse/RacecourseResultDialogUI';
import { UIHelper } from '@/game/view/common/UIHelper';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import type { ItemVO } from '@/game/view/item/ItemVO';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { RacecourseProxy } from './RacecourseProxy';
import type { RaceTeam } from './raceTeams';
import { takeReward } from './takeReward';

interface Args {
  teams: readonly RaceTeam[];
  /** The last word on it. */
  said: string;
  reward: readonly net.CmdItemVO[];
}

/** How a race has ended, and what it has brought. */
export class RacecourseResultDialog extends BaseMediator<RacecourseResultDialogUI, Args> {
  static readonly NAME = 'RacecourseResultDialog';

  init() {
    this.toDialog();
    this.setViewComponent(new RacecourseResultDialogUI());
  }

  override listNotificationInterests() {
    return [CmdCode.RacecourseTakeReward];
  }

  override onInitUI() {
    const { ui } = this;
    const { teams, said, reward } = this.getArgs();
    // One of the teams has to be the player's own, or reading its rank throws.
    const { rank } = teams.find(({ isOwn }) => isOwn)!;
    ui.lbTitle.text = rank === 1 ? '冠军！' : `第${rank}名`;
    ui.list.array = teams;
    ui.lbSaid.text = said;
    // What earlier races have won may wait, too.
    const items: ItemVO[] = [];
    ItemUtils.addItem(items, ItemUtils.server2itemList(reward));
    ui.listReward.array = items;
    // Fits the list to its contents: three items make 3 * 108 - 12 = 312.
    ui.listReward.width = items.length * 108 - 12;
    UIHelper.bindClick(ui.btnTake, async event => {
      // The dialog closes after takeReward has settled; if that throws, it stays open.
      await takeReward(event);
      this.onBtnClose();
    });
  }

  override draw() {
    this.ui.btnTake.visible = RacecourseProxy.re.reward.length > 0;
  }
}

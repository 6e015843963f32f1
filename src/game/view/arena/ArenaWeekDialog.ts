/*
 * Shows the division, rank and reward found in the reply that is passed as its arguments, and lets
 * the reward items fly as the dialog closes. It requests nothing itself, so the caller must bring
 * the reply.
 */
import type { net } from '@gen/net';
import { ArenaWeekDialogUI } from '@gen/ui/arena/ArenaWeekDialogUI';
import { GameUtil } from '@/game/view/common/GameUtil';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { divisionIcon, divisionName } from './arenaRanks';

/** What the rank at the end of last week was worth. */
export class ArenaWeekDialog extends BaseMediator<ArenaWeekDialogUI, net.CmdArenaWeekRspMsg> {
  static readonly NAME = 'ArenaWeekDialog';

  init() {
    this.toDialog();
    this.setViewComponent(new ArenaWeekDialogUI());
  }

  override onInitUI() {
    const { ui } = this;
    const { rank, reward } = this.getArgs();
    ui.imgDivision.skin = divisionIcon(rank);
    ui.lbDivision.text = divisionName(rank);
    ui.lbRank.text = `排名: ${rank}`;
    ui.listReward.array = ItemUtils.server2itemList(reward);
  }

  /**
   * Takes the reward from the arguments again, so what flies is the same as what the list showed.
   */
  override finalClose() {
    GameUtil.showItemCountFlyEffectByItemVO(ItemUtils.server2itemList(this.getArgs().reward));
  }
}

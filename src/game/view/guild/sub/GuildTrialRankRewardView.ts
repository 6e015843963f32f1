/*
 * Lists the rewards for the places of the week at the guild's level, above a countdown that is
 * renewed each second.
 */
import { GuildTrialRankRewardViewUI } from '@gen/ui/guild/GuildTrialRankRewardViewUI';
import { GuildTrialRankRefMgr } from '@/data/ref/GuildBossRefMgr';
import { BaseSubMediator } from '@/qj/window/BaseSubMediator';
import { GuildProxy } from '../GuildProxy';
import { drawWeekLeft } from '../trial';

/** What the places of a week bring. A higher guild gives more. */
export class GuildTrialRankRewardView extends BaseSubMediator<GuildTrialRankRewardViewUI> {
  static readonly NAME = 'GuildTrialRankRewardView';

  init() {
    this.setViewComponent(new GuildTrialRankRewardViewUI());
  }

  override onInitUI() {
    const { ui } = this;
    drawWeekLeft(ui.lbTime);
    ui.timer.loop(1000, () => drawWeekLeft(ui.lbTime));
    // The level is read once, when the view is set up. Without a guild or a level the list is
    // empty.
    const level = GuildProxy.re.guildInfoData?.baseInfo?.level;
    ui.listReward.array = level ? GuildTrialRankRefMgr.it.getRefsOfLevel(level) : [];
  }
}

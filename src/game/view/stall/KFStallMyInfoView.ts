/*
 * Adds a line with the player's rank and earnings of the week to the team view it extends. Opening
 * it asks for the ranking; KFStallProxy keeps the reply, and draw reads it from there.
 */
import { CmdCode, net } from '@gen/net';
import { KFStallMyInfoViewUI } from '@gen/ui/stall/kfStall/KFStallMyInfoViewUI';
import { MathUtil } from '@/data/MathUtil';
import { KFStallProxy } from './KFStallProxy';
import { StallTeamView } from './StallTeamView';

const { kfStallRank } = net.CmdKfRankType;

/** The player's own place in the market of all towns, and how he does there this week. */
export class KFStallMyInfoView extends StallTeamView {
  static override readonly NAME = 'KFStallMyInfoView';

  override init() {
    this.toDialog();
    this.setViewComponent(new KFStallMyInfoViewUI());
  }

  override listNotificationInterests() {
    return [...super.listNotificationInterests(), CmdCode.KfStallRankInfo];
  }

  override onInitUI() {
    super.onInitUI();
  }

  override askServer() {
    KFStallProxy.re.sendKFStallRankInfo(kfStallRank);
  }

  override draw() {
    super.draw();
    // Before the first reply, or without an entry of his own, the line is left as it is.
    const mine = KFStallProxy.re.getRank(kfStallRank)?.mine;
    if (mine) this.ui.lbLine.text = `本周第${mine.rank}名，一共赚了${MathUtil.brief(mine.score)}`;
  }
}

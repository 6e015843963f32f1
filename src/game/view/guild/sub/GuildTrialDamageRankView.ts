/*
 * Shows the damage ranking of the week's trials and lets a leader remind the members who have done
 * nothing. The rows live in RankProxy, and both the board and the idle check read them there. A
 * reminder goes out through GuildProxy; its notification makes the view request the ranking again,
 * and the RankInfo that follows redraws the board and the colour of the reminder.
 */
import { CmdCode, net } from '@gen/net';
import { GuildTrialDamageRankViewUI } from '@gen/ui/guild/GuildTrialDamageRankViewUI';
import { GlobalData } from '@/data/GlobalData';
import { Language } from '@/data/Language';
import { UIHelper } from '@/game/view/common/UIHelper';
import type { RankDataVO } from '@/game/view/rank/RankDataVO';
import { RankProxy } from '@/game/view/rank/RankProxy';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import type { ClickEvent } from '@/qj/engine';
import type { Notification } from '@/qj/facade/Notification';
import { BaseSubMediator } from '@/qj/window/BaseSubMediator';
import { GuildConst } from '../GuildConst';
import { GuildProxy } from '../GuildProxy';
import { drawWeekLeft, isOpen, nextDoor } from '../trial';

/**
 * The board, the idle check and the refresh must all name the same ranking, so the type is kept in
 * one place.
 */
const { guildBossDamage } = net.CmdRankType;

/** Somebody else who has done nothing and can still be asked to. */
const isIdle = (row: RankDataVO) =>
  row.getValue() <= 0 &&
  row.getPlayerId() !== GlobalData.player.playerId &&
  Number(row.getExtraInfo().guildBossTips ?? 0) < GuildConst.GUILD_TIPS_COUNT;

/** What each member has done in the trials of this week. */
export class GuildTrialDamageRankView extends BaseSubMediator<GuildTrialDamageRankViewUI> {
  static readonly NAME = 'GuildTrialDamageRankView';

  init() {
    this.setViewComponent(new GuildTrialDamageRankViewUI());
  }

  override listNotificationInterests() {
    return [CmdCode.RankInfo, CmdCode.GuildBossTips];
  }

  override handleNotification(notification: Notification) {
    // How often a member was reminded is part of his rank row, so the rows must be fetched again
    // before isIdle can see the new count.
    if (notification.getName() === CmdCode.GuildBossTips) RankProxy.re.send2203(guildBossDamage);
    else this.draw();
  }

  override onInitUI() {
    const { ui } = this;
    drawWeekLeft(ui.lbTime);
    // The direct call above fills the label without waiting for the timer, which then renews it
    // each second.
    ui.timer.loop(1000, () => drawWeekLeft(ui.lbTime));
    ui.lbTips.visible = GuildProxy.re.isLeader;
    ui.lbTips.onClick(event => this.remind(event));
  }

  override byTabChanged() {
    this.ui.board.show(guildBossDamage, { caption: '伤害', hint: '去敲一敲试炼之门，就能上榜' });
    this.draw();
  }

  private get hasIdle() {
    // An empty ranking gives false, so there is nobody to remind before the rows are there.
    return RankProxy.re.getRanks(guildBossDamage).some(isIdle);
  }

  override draw() {
    const { board, lbTips } = this.ui;
    const door = nextDoor();
    board.draw();
    // It takes an unbeaten door, that door open, and an idle member to get the blue. The colour is
    // only a hint: the click stays bound, and remind looks for idle members itself.
    lbTips.color = door && isOpen(door.refId) && this.hasIdle ? '#1D6A9E' : '#BDB2A6';
  }

  private async remind({ target }: ClickEvent) {
    const guildId = GuildProxy.re.guildInfoData?.baseInfo?.guildId;
    if (!guildId) return;
    if (!this.hasIdle) return UIHelper.showTips('该提醒的都提醒过了');
    BeMgr.it.bindCode(target, CmdCode.GuildBossTips);
    await GuildProxy.re.trial.sendGuildBossTips(0, guildId);
    // This waits for the reply. If the request is rejected, the await throws and no success is
    // shown.
    UIHelper.showTips(Language.y149);
  }
}

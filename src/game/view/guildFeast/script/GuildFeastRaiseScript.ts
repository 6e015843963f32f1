/*
 * Shows the guild's heat on its way to the next dish, the portions the player has given and the
 * list of tasks. Every notification runs the whole flush again, which reads all of it afresh from
 * GuildFeastProxy and the refs.
 */
import { CmdCode, net } from '@gen/net';
import { GuildFeastRaiseUI } from '@gen/ui/guildFeast/GuildFeastRaiseUI';
import { GuildFeastRefMgr } from '@/data/ref/GuildFeastRefMgr';
import { bindView } from '@/game/view/common/bindView';
import type { Box } from '@/qj/engine';
import { RPMgr } from '@/qj/redpoint/RPMgr';
import { SMediator } from '@/qj/window/SMediator';
import { GuildFeastDonateRewardDialog } from '../GuildFeastDonateRewardDialog';
import { GuildFeastProxy } from '../GuildFeastProxy';
import { RPGuildFeastPath } from '../guildFeastCtrl';
import { phaseText } from '../phaseText';

const { Guild_Feast_Task } = net.CmdGuildFeastStatus;

/** What the kitchen needs. The more all bring, the more dishes there are. */
export class GuildFeastRaiseScript extends SMediator<Box> {
  static readonly NAME = 'GuildFeastRaiseScript';

  private ui!: GuildFeastRaiseUI;

  override listNotificationInterests() {
    return [CmdCode.ItemBc, CmdCode.GuildFeastInfo, CmdCode.GuildFeastChangeBc, CmdCode.GuildFeastDonate];
  }

  override handleNotification() {
    this.flush();
  }

  override onRegister() {
    const ui = this.owner.addChild(new GuildFeastRaiseUI());
    this.ui = ui;
    ui.lbDays.text = phaseText('feastTask', '筹备');
    bindView(ui.btnDonateReward, GuildFeastDonateRewardDialog);
    RPMgr.setNode(ui.btnDonateReward, RPGuildFeastPath.donateRewards);
  }

  override flush() {
    const { ui } = this;
    // Without a feast the bar is drawn as heat 0 in the task phase, instead of failing.
    const { heat = 0, status = Guild_Feast_Task } = GuildFeastProxy.re.getGuildFeastVO()?.info ?? {};
    // Compares phases by their number, so it relies on the later ones having higher values.
    const more = status <= Guild_Feast_Task ? '加一道' : '差一道';
    // Relies on the foods being sorted by rising heat. The comparison is strict: with foods at 100
    // and 200, a heat of 100 already aims at the second, and the bar, which counts from zero,
    // stands at 0.5.
    const next = GuildFeastRefMgr.it.getFoodRefs().find(food => food.heat > heat);
    ui.barHeat.value = next ? heat / next.heat : 1;
    ui.barHeat.label = next ? `${heat}/${next.heat}份，${more}${next.name}` : `${heat}份，菜上齐了`;
    ui.lbMine.text = `我添了${GuildFeastProxy.re.getPlayerInfo()?.donateCount ?? 0}份`;
    ui.list.array = GuildFeastRefMgr.it.getTaskRefs();
  }
}

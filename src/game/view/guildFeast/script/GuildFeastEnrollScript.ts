/*
 * Shows who has applied to host the feast, the reward for hosting and a button to apply. The view
 * is built once on registration. After that flush and the notifications redraw it from the feast
 * that GuildFeastProxy holds, so no state is kept here but the view itself. A tap on the button
 * reads that state again before a request goes out.
 */
import { CmdCode, net } from '@gen/net';
import { GuildFeastEnrollUI } from '@gen/ui/guildFeast/GuildFeastEnrollUI';
import { CommonName, eOpenRefId } from '@/data/constants';
import { Language } from '@/data/Language';
import { PlayerAppendInfoProxy } from '@/data/PlayerAppendInfoProxy';
import { GuildFeastRefMgr } from '@/data/ref/GuildFeastRefMgr';
import { OpenMgr } from '@/game/view/common/OpenMgr';
import { UIHelper } from '@/game/view/common/UIHelper';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import type { Box, ClickEvent } from '@/qj/engine';
import { SMediator } from '@/qj/window/SMediator';
import { GuildFeastProxy } from '../GuildFeastProxy';
import { phaseText } from '../phaseText';

/** Who would like to have the feast at his house. */
export class GuildFeastEnrollScript extends SMediator<Box> {
  static readonly NAME = 'GuildFeastEnrollScript';

  private ui!: GuildFeastEnrollUI;

  override listNotificationInterests() {
    return [CmdCode.GuildFeastInfo, CmdCode.GuildFeastChangeBc];
  }

  override handleNotification() {
    this.draw();
  }

  override onRegister() {
    const ui = this.owner.addChild(new GuildFeastEnrollUI());
    this.ui = ui;
    ui.lbDays.text = phaseText('feastApply', '报名');
    ui.listReward.array = ItemUtils.design2itemList(GuildFeastRefMgr.it.getConfigRef().hostReward);
    ui.btnApply.onClick(event => this.apply(event));
  }

  override flush() {
    this.draw();
    // Sent only in the apply phase and while getIsDayFirst still says yes; a flush in another
    // phase leaves it unsent.
    const { re } = PlayerAppendInfoProxy;
    if (this.isOpen && re.getIsDayFirst(CommonName.GuildFeastApply)) re.sendDayFirst(CommonName.GuildFeastApply);
  }

  /**
   * Without a feast the status is undefined, which equals no phase, so this is false.
   */
  private get isOpen() {
    return GuildFeastProxy.re.getGuildFeastVO()?.status === net.CmdGuildFeastStatus.Guild_Feast_Apply;
  }

  private draw() {
    const { ui } = this;
    const feast = GuildFeastProxy.re.getGuildFeastVO();
    if (!feast) return;
    ui.list.array = feast.getVoteInfos();
    ui.boxEmpty.visible = !ui.list.array.length;
    ui.lbCount.text = `${Language.m42} ${ui.list.array.length}`;
    // Grey doesn't block taps; apply answers them with a tip. For the label, having applied
    // outweighs the phase: an applicant reads m42 even while others can still apply.
    ui.btnApply.skin = this.isOpen && !feast.hasApplied ? 'btn-yellow' : 'btn-grey';
    ui.btnApply.label = feast.hasApplied ? Language.m42 : this.isOpen ? Language.m43 : Language.m62;
  }

  private async apply(event: ClickEvent) {
    if (GuildFeastProxy.re.getGuildFeastVO()?.hasApplied) return UIHelper.showTips(Language.m61);
    if (!this.isOpen) return UIHelper.showTips(Language.m64);
    if (OpenMgr.it.checkOpen(eOpenRefId.manor)) return UIHelper.showTips(Language.x159);
    BeMgr.it.bindCode(event.target, CmdCode.GuildFeastApply);
    await GuildFeastProxy.re.sendGuildFeastApplyReq();
    // Reached only once the request has succeeded; if it rejects, this tip is skipped.
    UIHelper.showTips(Language.m60);
  }
}

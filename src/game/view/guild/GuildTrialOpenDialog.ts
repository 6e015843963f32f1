/*
 * Asks whether the guild shall pay for opening the door whose refId is the window's argument. The
 * texts are filled once when the window is set up, while door and supplies are getters that look
 * again at each use. A click therefore checks the funds of that moment, sends the request through
 * the trial part of GuildProxy, and closes the window after the answer.
 */
import { CmdCode } from '@gen/net';
import { GuildTrialOpenDialogUI } from '@gen/ui/guild/GuildTrialOpenDialogUI';
import { eOpenRefId } from '@/data/constants';
import { Language } from '@/data/Language';
import { MathUtil } from '@/data/MathUtil';
import { GuildBossRefMgr } from '@/data/ref/GuildBossRefMgr';
import { UIHelper } from '@/game/view/common/UIHelper';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import type { ClickEvent } from '@/qj/engine';
import { StringUtil } from '@/qj/util/StringUtil';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { GuildProxy } from './GuildProxy';
import { isTrialLate } from './guildRules';

/** Whether the guild's funds shall open a door. */
export class GuildTrialOpenDialog extends BaseMediator<GuildTrialOpenDialogUI, number> {
  static readonly NAME = 'GuildTrialOpenDialog';
  static readonly fnId = eOpenRefId.guildTrial;

  init() {
    this.toDialog();
    this.setViewComponent(new GuildTrialOpenDialogUI());
  }

  private get door() {
    return GuildBossRefMgr.it.getGuildBossRefById(this.getArgs())!;
  }

  override onInitUI() {
    const { ui, door } = this;
    ui.lbTitle.text = StringUtil.format(Language.y54, door.refId);
    ui.lbText.text = `“${door.name}”只开到午夜。打完了，守门的赔商会${door.bounty}资金。`;
    ui.lbPower.text = MathUtil.brief(door.hp);
    ui.lbGuildPower.text = MathUtil.brief(GuildProxy.re.trial.guildBossTotalMemberPower);
    ui.lbCost.text = MathUtil.briefOf(this.supplies, door.cost);
    // Red if the funds fall short. Funds of 300 for a cost of 300 are enough, here as in unlock,
    // which compares in the same way.
    ui.lbCost.color = this.supplies < door.cost ? '#EE423F' : '#5A3220';
    ui.btnOpen.onClick(event => this.unlock(event));
  }

  private get supplies() {
    // Without a guild there are no funds, so a door that costs something can't be opened.
    return GuildProxy.re.guildInfoData?.guildSupplies ?? 0;
  }

  private async unlock({ target }: ClickEvent) {
    // Asked at the click and by the server's time, since the window may have been open for a
    // while.
    if (isTrialLate(TimerUtils.serverTime)) return UIHelper.showTips(Language.p448);
    if (this.supplies < this.door.cost) return UIHelper.showTips('商会资金不足，去工地敲几锤');
    BeMgr.it.bindCode(target, CmdCode.GuildUnlockBoss);
    // If the request fails, the line after it is not reached and the window stays open.
    await GuildProxy.re.trial.sendGuildUnlockBossReqMsg(this.door.refId);
    this.onBtnClose();
  }
}

import { CmdCode, net } from '@gen/net';
import { SpokesmanPunchDialogUI } from '@gen/ui/spokesman/SpokesmanPunchDialogUI';
import { Language } from '@/data/Language';
import { UIHelper } from '@/game/view/common/UIHelper';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import type { Button } from '@/qj/engine';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { SpokesmanProxy } from './SpokesmanProxy';
import { HOURS_PUNISHED } from './spokesmanRules';

interface Culprit {
  playerId: number;
  nickname: string;
}

const { silence, seclusion } = net.CmdSpokesmanPunishment;

/** The spokesman sends somebody to think about what he has done. */
export class SpokesmanPunchDialog extends BaseMediator<SpokesmanPunchDialogUI, Culprit> {
  static readonly NAME: string = 'SpokesmanPunchDialog';

  init() {
    this.toDialog();
    this.setViewComponent(new SpokesmanPunchDialogUI());
  }

  override onInitUI() {
    const { ui } = this;
    const { nickname } = this.getArgs();
    const { punishments } = SpokesmanProxy.re.infoVO;
    ui.lbText.text = `请“${nickname}”冷静${HOURS_PUNISHED}小时。今天还能用${punishments}次，三思而后行。`;
    ui.btnSilence.label = Language.zz77;
    ui.btnSeclusion.label = Language.zz78;
    ui.btnSilence.onClick(() => this.punish(ui.btnSilence, silence));
    ui.btnSeclusion.onClick(() => this.punish(ui.btnSeclusion, seclusion));
  }

  private async punish(button: Button, punishment: net.CmdSpokesmanPunishment) {
    if (SpokesmanProxy.re.infoVO.punishments <= 0) return UIHelper.showTips(Language.z18);
    BeMgr.it.bindCode(button, CmdCode.SpokesmanPunish);
    await SpokesmanProxy.re.sendSpokesmanPunish(this.getArgs().playerId, punishment);
    UIHelper.showTips('话已经带到了');
    this.onBtnClose();
  }
}

/*
 * Shows what was spent on a talent and, once confirmed, has the server reset him and shows what
 * came back. The argument is his id, and he is read from TalentProxy on each access. A click
 * passes through confirm, which may refuse, then the question, then rebuild; the list is filled
 * once, as a successful rebuild closes the dialog.
 */
import { CmdCode } from '@gen/net';
import { TalentRebuildDialogUI } from '@gen/ui/talent/TalentRebuildDialogUI';
import { eOpenRefId } from '@/data/constants';
import { Language } from '@/data/Language';
import { GameUtil } from '@/game/view/common/GameUtil';
import { UIHelper } from '@/game/view/common/UIHelper';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { showReward } from '@/game/view/item/showReward';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import type { ClickEvent, UIComponent } from '@/qj/engine';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { TalentProxy } from './TalentProxy';
import { TalentUtil } from './TalentUtil';

const PER_ROW = 4;

/** Puts a talent back to his start, and gives back all that it took. */
export class TalentRebuildDialog extends BaseMediator<TalentRebuildDialogUI, number> {
  static readonly NAME = 'TalentRebuildDialog';
  static readonly fnId = eOpenRefId.talent;

  init() {
    this.toDialog();
    this.setViewComponent(new TalentRebuildDialogUI());
  }

  override onInitUI() {
    const { ui, talent } = this;
    TalentUtil.setBase(ui.talent, talent, talent.star);
    ui.lbDesc.text = Language.p781;
    ui.lbTitle1.text = Language.p783;
    ui.list.array = ItemUtils.server2itemList(talent.spent);
    GameUtil.setListItemMiddle(ui.list, talent.spent.length, PER_ROW);
    ui.lbNobody.text = talent.spent.length ? '' : '还没在他身上花过什么';
    UIHelper.bindClick(ui.btnConfirm, event => this.confirm(event));
  }

  private get talent() {
    return TalentProxy.re.getTalentInfoVO(this.getArgs())!;
  }

  private confirm({ target }: ClickEvent) {
    // Read at the click, so a change in the line-up since the dialog opened is taken into account.
    const { spent, onBattle } = this.talent;
    // Comes before the test for the line-up: a talent on whom nothing was spent gets this reason
    // even while he is in it.
    if (!spent.length) return UIHelper.showTips(Language.p761);
    if (onBattle) return UIHelper.showTips(Language.p762);
    UIHelper.showConfirmView(Language.x20, () => this.rebuild(target));
  }

  private async rebuild(target: UIComponent) {
    BeMgr.it.bindCode(target, CmdCode.TalentReset);
    const { reward } = await TalentProxy.re.sendTalentReset(this.getArgs());
    // The player may have closed the dialog while the reply was on its way. The reward is shown in
    // either case, because the reset has happened.
    if (this.isOpen) this.onBtnClose();
    showReward(reward);
  }
}

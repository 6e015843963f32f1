/*
 * Shows one designation, handed over as the window's argument. What its ref fixes is filled in
 * once by `onInitUI`; what can change, the end of its term and its state, is read afresh from
 * `PlayerProxy` and `stateOf` in `draw`.
 */
import { CmdCode } from '@gen/net';
import type { DesignationRef } from '@gen/refs';
import { IdentityTitleDetailDialogUI } from '@gen/ui/Identity/IdentityTitleDetailDialogUI';
import { Language } from '@/data/Language';
import { PlayerProxy } from '@/data/PlayerProxy';
import { StringUtil } from '@/qj/util/StringUtil';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { stateOf } from './titles';

/** A designation: what it tells, how one earns it, and the button to wear it. */
export class IdentityTitleDetailDialog extends BaseMediator<IdentityTitleDetailDialogUI, DesignationRef> {
  /**
   * Typed as a plain string, since a subclass could not give another name to a literal type.
   */
  static readonly NAME: string = 'IdentityTitleDetailDialog';

  init() {
    this.toDialog();
    this.setViewComponent(new IdentityTitleDetailDialogUI());
  }

  override listNotificationInterests() {
    return [CmdCode.ChangePlayerPersonality, CmdCode.ActiveDesignation, CmdCode.DesignationOverBc];
  }

  override onInitUI() {
    const { ui } = this;
    const ref = this.getArgs();
    ui.title.setData(ref.designationRefId);
    ui.lbLine.text = ref.line;
    ui.lbDesc.text = ref.desc;
    ui.viewTitle.setData(ref);
  }

  override draw() {
    const { ui } = this;
    const { designationRefId, validDays } = this.getArgs();
    const overTime = PlayerProxy.re.getDesignationInfo(designationRefId)?.overTime;
    const days = validDays ? StringUtil.format(Language.x191, validDays) : Language.xf58;
    // An end already set goes before the general term, which is a number of days or, without
    // `validDays`, a fixed phrase.
    ui.lbTime.text = overTime ? `有效至 ${TimerUtils.timeFormat(overTime, 'MM-dd hh:mm')}` : `有效期 ${days}`;
    ui.viewTitle.updateState(stateOf(designationRefId));
  }
}

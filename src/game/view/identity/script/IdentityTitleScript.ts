import { CmdCode } from '@gen/net';
import type { DesignationRef } from '@gen/refs';
import { IdentityTitleInfoUI } from '@gen/ui/Identity/IdentityTitleInfoUI';
import { DesignationRefMgr } from '@/data/ref/DesignationRefMgr';
import type { Box } from '@/qj/engine';
import { SMediator } from '@/qj/window/SMediator';
import { ViewMgr } from '@/qj/window/ViewMgr';
import { IdentityTitleDetailDialog } from '../IdentityTitleDetailDialog';
import { stateOf, TitleState } from '../titles';

/** What is worn first, then what waits to be activated, then the others held. */
const ORDER = [TitleState.worn, TitleState.held, TitleState.active, TitleState.missing];
const placeOf = ({ designationRefId }: DesignationRef) => ORDER.indexOf(stateOf(designationRefId));

/** All designations of the city. */
export class IdentityTitleScript extends SMediator<Box> {
  static readonly NAME = 'IdentityTitleScript';

  private ui!: IdentityTitleInfoUI;

  override listNotificationInterests() {
    return [
      CmdCode.ChangePlayerPersonality,
      CmdCode.ActiveDesignation,
      CmdCode.DesignationNewBc,
      CmdCode.DesignationOverBc,
      CmdCode.DesignationChangeBc,
    ];
  }

  override handleNotification() {
    this.flush();
  }

  override onRegister() {
    this.ui = this.owner.addChild(new IdentityTitleInfoUI());
    this.ui.list.onSelect = (_, ref) => ViewMgr.it.push(IdentityTitleDetailDialog, ref);
  }

  override flush() {
    this.ui.list.array = DesignationRefMgr.it.getRefs().toSorted((a, b) => placeOf(a) - placeOf(b));
  }
}

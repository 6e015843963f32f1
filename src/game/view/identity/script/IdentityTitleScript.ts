/*
 * Lists the designations sorted by the player's state with them, and offers one button to activate
 * those that wait. A flush takes the reference rows and asks stateOf about each, so no state is
 * kept between runs. A tap on a row opens its detail dialog, and the server's codes for changes
 * lead back to flush.
 */
import { CmdCode } from '@gen/net';
import type { DesignationRef } from '@gen/refs';
import { IdentityTitleInfoUI } from '@gen/ui/Identity/IdentityTitleInfoUI';
import { PlayerProxy } from '@/data/PlayerProxy';
import { DesignationRefMgr } from '@/data/ref/DesignationRefMgr';
import { drawClaimAll } from '@/game/view/common/claims';
import type { Box } from '@/qj/engine';
import { SMediator } from '@/qj/window/SMediator';
import { ViewMgr } from '@/qj/window/ViewMgr';
import { IdentityTitleDetailDialog } from '../IdentityTitleDetailDialog';
import { stateOf, TitleState } from '../titles';

/** What is worn first, then what waits to be activated, then the others held. */
const ORDER = [TitleState.worn, TitleState.held, TitleState.active, TitleState.missing];
/**
 * The place in ORDER counts, not the enum's number: worn is 2 in the enum but sorts at 0, and
 * active is 3 but sorts at 2.
 */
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
    const { list, btnClaimAll } = this.ui;
    const refs = DesignationRefMgr.it.getRefs();
    // toSorted copies, so the reference array is not reordered, and titles in the same state stay
    // in its order.
    list.array = refs.toSorted((a, b) => placeOf(a) - placeOf(b));
    // Those that end in their time begin when the player wants to wear them.
    const ready = () =>
      refs.filter(({ validDays, designationRefId }) => !validDays && stateOf(designationRefId) === TitleState.held);
    // The activation's answer is not used; an empty reward list is handed to drawClaimAll in its
    // place.
    const activate = async ({ designationRefId }: DesignationRef) => {
      await PlayerProxy.re.requestActiveDesignation(designationRefId);
      return { reward: [] };
    };
    drawClaimAll(btnClaimAll, ready, activate, list);
  }
}

/*
 * Wires the buttons beside the mirror to the plans, the backgrounds, the other figure, sharing and
 * two further places. The room and the fitting are handed in: the fitting knows the outfits and
 * what has changed, the room shows it. What is chosen or saved in the plans is first kept in the
 * fitting and then shown by the room. Entries that are not open yet are hidden when the buttons
 * are bound.
 */
import { eGetWayType, eOpenRefId } from '@/data/constants';
import { Language } from '@/data/Language';
import { GetAwayRefMgr } from '@/data/ref/GetAwayRefMgr';
import { bindView } from '@/game/view/common/bindView';
import { GetWayMgr } from '@/game/view/common/GetWayMgr';
import { OpenMgr } from '@/game/view/common/OpenMgr';
import { UIHelper } from '@/game/view/common/UIHelper';
import type { UIComponent } from '@/qj/engine';
import { RPMgr } from '@/qj/redpoint/RPMgr';
import { RPPathMgr } from '@/qj/redpoint/RPPathMgr';
import { ViewMgr } from '@/qj/window/ViewMgr';
import { DressBackgroundView } from './DressBackgroundView';
import { DressCollocationPlanView } from './DressCollocationPlanView';
import type { DressMainView } from './DressMainView';
import { DressProxy } from './DressProxy';
import { DressShareDialog } from './DressShareDialog';
import type { Fitting } from './Fitting';

/** The buttons beside the mirror, in the player's own room: for an occasion he only dresses. */
export function bindEntries(room: DressMainView, fitting: Fitting) {
  const { btnPlans, btnShare, btnRoom, btnFigure, btnCompetition, btnWorkshop } = room.ui;
  btnShare.visible = OpenMgr.it.checkOpenId(eOpenRefId.dressShare);
  btnFigure.visible = OpenMgr.it.checkOpenId(eOpenRefId.change);
  // The arguments are given as a function, so `look` is read when it is called and not while the
  // buttons are being bound.
  bindView(btnPlans, DressCollocationPlanView, () => ({
    look: DressProxy.re.look,
    choose(index, look) {
      // A plan may call this only after its request was answered, and the room can be shut by
      // then. Neither fitting nor room is touched in that case.
      if (room.isShut) return;
      fitting.keep(index, look);
      room.wear(look);
    },
    keep(index, look) {
      fitting.keep(index, look);
      room.draw();
    },
  }));
  bindView(btnRoom, DressBackgroundView);
  UIHelper.bindClick(btnFigure, () => {
    room.see();
    room.wear(fitting.otherFigure);
  });
  UIHelper.bindClick(btnShare, () => {
    // The dialog is given the index of an outfit and not the look itself, so changes that are not
    // kept yet have to be saved before sharing.
    if (fitting.isChanged) return UIHelper.showTips(Language.p1005);
    ViewMgr.it.push(DressShareDialog, fitting.index);
  });

  /** A way on to another place for clothes, once it is open. It leads out of the room, for one may need it there. */
  const bindJump = (button: UIComponent, way: eGetWayType) => {
    button.visible = GetWayMgr.it.isOpen(way);
    // The jump is handed to the room as a callback, so the room decides when it is made.
    UIHelper.bindClick(button, event =>
      room.leaveFor(event, () => GetWayMgr.it.pushMediatorOfIdWithoutArgs(way, event)),
    );
    // The badge hangs on the `jumpClass` of the way, so each way bound here needs an entry in the
    // reference data.
    RPMgr.setNode(button, RPPathMgr.fnId2(eOpenRefId.leaf, GetAwayRefMgr.it.getGetAwayRefById(way)!.jumpClass));
  };
  bindJump(btnCompetition, eGetWayType.FashionCompetition);
  bindJump(btnWorkshop, eGetWayType.DesignWorkshop);
}

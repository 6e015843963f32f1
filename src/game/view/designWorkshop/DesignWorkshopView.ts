/*
 * Lists the suits of the workshop, sorted once when the view opens, with the tailor's picture and
 * what he saves. The sorting weighs the pieces that are missing, the materials, the player's level
 * and gender. Later pushes about items or the player redraw the rows where they stand.
 */
import { CmdCode, net } from '@gen/net';
import type { DesignWorkshopRef } from '@gen/refs';
import { DesignWorkshopViewUI } from '@gen/ui/designWorkshop/DesignWorkshopViewUI';
import { CGuideUid, eOpenRefId, eSystemType } from '@/data/constants';
import { GlobalData } from '@/data/GlobalData';
import { PathUtil } from '@/data/PathUtil';
import { ClothingSuitRefMgr } from '@/data/ref/ClothingSuitRefMgr';
import { DesignWorkshopRefMgr } from '@/data/ref/DesignWorkshopRefMgr';
import { CommonSystemTipScript } from '@/game/view/common/script/CommonSystemTipScript';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { DesignWorkshopProxy } from './DesignWorkshopProxy';
import { TAILOR } from './workshopRules';
import { workshopTalk } from './workshopTalk';

/** Who keeps the workshop while no partner can. */
const KEEPER = 300004;

/**
 * Falls back to the keeper when the player has no tailor among his partners, so there is a picture
 * in either case.
 */
const keeper = () => ({ refId: DesignWorkshopProxy.re.tailor?.talentRefId ?? KEEPER });

/** What can be made comes first, suits for the player's own figure before the others; complete ones are last. */
function order(design: DesignWorkshopRef) {
  const { re } = DesignWorkshopProxy;
  const missing = re.getMissing(design).length;
  if (!missing) return 1000;
  const isMale = GlobalData.player.gender === net.CmdGenderEnum.MALE;
  const isOwn = !!ClothingSuitRefMgr.it.getClothingSuitRefById(design.refId)!.male === isMale;
  // The penalties add up, and fewer missing pieces win within a band. With 3 missing, a suit that
  // can be made gets 3, or 53 if it is for the other figure; without the materials it gets 103. A
  // locked one gets 203, since canMake is false for it too.
  return missing + (re.canMake(design) ? 0 : 100) + (re.isUnlocked(design) ? 0 : 100) + (isOwn ? 0 : 50);
}

/** The workshop: the suits that can be made. */
export class DesignWorkshopView extends BaseMediator<DesignWorkshopViewUI> {
  static readonly NAME = 'DesignWorkshopView';
  static readonly fnId = eOpenRefId.DesignWorkshop;

  init() {
    this.setViewComponent(new DesignWorkshopViewUI());
  }

  override listNotificationInterests() {
    return [CmdCode.ItemBc, CmdCode.PlayerBc];
  }

  override handleNotification() {
    // No sorting here, so a row doesn't jump away under the player's finger after something was
    // made.
    this.ui.list.refresh();
  }

  override collectGuideNode() {
    this.setGuideUI(CGuideUid.uid134, () => this.ui.list.getCell(0)?.btnMake);
  }

  override onInitUI() {
    const { ui } = this;
    ui.btnTips.getComponent(CommonSystemTipScript)!.sysId = eSystemType.designWorkshop;
    ui.room.trade = TAILOR;
    PathUtil.getPaintingLargeBg(keeper(), true, ui.imgTailor);
    ui.lbSpeech.text = workshopTalk.start;
    ui.lbSaved.text = DesignWorkshopProxy.re.savedText;
    // Sorts a copy, because sort works in place and the refs belong to the manager.
    ui.list.array = [...DesignWorkshopRefMgr.it.getRefs()].sort((a, b) => order(a) - order(b));
  }
}

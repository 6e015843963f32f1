/*
 * Shows one piece of a soulmate's clothing with its attributes, and one button whose meaning
 * depends on where the player stands with it. The ref gives the fixed part in onInitUI, while draw
 * works out from SoulmateProxy and the bag whether he is met, wears it, or could wear it. From
 * there the way leads to the preview, to the letters that bring clothes, or to changing them.
 */
import { CmdCode } from '@gen/net';
import { SoulmateDressTetryonDialogUI } from '@gen/ui/soulmate/SoulmateDressTetryonDialogUI';
import { eOpenRefId } from '@/data/constants';
import { Language } from '@/data/Language';
import { SoulmateClothingRefMgr } from '@/data/ref/SoulmateClothingRefMgr';
import { bindView } from '@/game/view/common/bindView';
import { UIHelper } from '@/game/view/common/UIHelper';
import { DressHelper } from '@/game/view/dress/DressHelper';
import { ItemVO } from '@/game/view/item/ItemVO';
import { showTeamUp } from '@/game/view/talent/showPowerUp';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { ViewMgr } from '@/qj/window/ViewMgr';
import { SoulmateDressLiwuDialog } from './SoulmateDressLiwuDialog';
import { SoulmateDressPreviewDialog } from './SoulmateDressPreviewDialog';
import { SoulmateProxy } from './SoulmateProxy';
import { lookAtClothing } from './soulmateCtrl';

/** A soulmate in one of his clothes, and what it does for the talents' power. */
export class SoulmateDressTetryonDialog extends BaseMediator<
  SoulmateDressTetryonDialogUI,
  [from: unknown, clothingRefId: number]
> {
  static readonly NAME = 'SoulmateDressTetryonDialog';
  static readonly fnId = eOpenRefId.soulmate;

  init() {
    this.toDialog();
    this.setViewComponent(new SoulmateDressTetryonDialogUI());
  }

  override listNotificationInterests() {
    return [CmdCode.SoulmateChangeClothing, CmdCode.ItemBc];
  }

  override onInitUI() {
    const { ui } = this;
    const refId = this.getArgs()[1];
    const ref = SoulmateClothingRefMgr.it.getSoulmateClothingRefById(refId)!;
    const rows = [
      [Language.p336, ref.minAtk],
      [Language.p337, ref.maxAtk],
      [Language.p338, ref.minHp],
      [Language.p339, ref.maxHp],
    ] as const;
    ui.listAttr.renderHandler = (cell, _, [name, value]: (typeof rows)[number]) => {
      cell.lbName.text = name;
      cell.lbValue.text = `+${value}`;
    };
    // Attributes that add nothing are left out: values of 5, 0, 12 and 0 leave two rows.
    ui.listAttr.array = rows.filter(([, value]) => value > 0);
    DressHelper.putMaleModel(refId, ui.boxCharacter);
    bindView(ui.boxCharacter, SoulmateDressPreviewDialog, () => refId);
    this.setTitle(ref.name);
    ui.lbOccasion.text = ref.occasion;
    ui.lbDesc.text = ref.desc;
    lookAtClothing(refId);
  }

  override draw() {
    const { btnWear } = this.ui;
    const refId = this.getArgs()[1];
    const { soulmateRefId } = SoulmateClothingRefMgr.it.getSoulmateClothingRefById(refId)!;
    const friend = SoulmateProxy.re.getInfo(soulmateRefId);
    // Without a friend the left side is undefined, so clothes of somebody not met yet never count
    // as worn.
    const isWorn = friend?.clothingRefId === refId;
    const isOwned = new ItemVO(refId).getBagCount() > 0;
    // The first case that fits wins: not met, worn, owned, then not owned. Skin and click handler
    // below go by the same order and have to change along with it. Clothes in the bag of a
    // soulmate not met yet thus show the first label in grey, not the one for changing.
    btnWear.label = !friend ? Language.y105 : isWorn ? '正穿着' : isOwned ? '换上' : '怎么得到';
    btnWear.skin = !friend || isWorn ? 'btn-grey' : isOwned ? 'btn-yellow' : 'btn-blue';
    // The handler holds friend, isWorn and isOwned of this draw, so it has to be bound again
    // whenever they may have changed.
    btnWear.onClick(async ({ target }) => {
      if (!friend) return UIHelper.showTips(Language.p589);
      if (isWorn) return this.onBtnClose();
      if (!isOwned) return ViewMgr.it.push(SoulmateDressLiwuDialog, soulmateRefId);
      BeMgr.it.bindCode(target, CmdCode.SoulmateChangeClothing);
      // The request is handed over as a function, so it starts only when showTeamUp calls it. The
      // dialog closes after that has ended, and stays open if it fails.
      await showTeamUp(() => SoulmateProxy.re.sendChangeClothing(soulmateRefId, refId));
      this.onBtnClose();
    });
  }
}

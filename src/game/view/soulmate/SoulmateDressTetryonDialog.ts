import { CmdCode } from '@gen/net';
import { SoulmateDressTetryonDialogUI } from '@gen/ui/soulmate/SoulmateDressTetryonDialogUI';
import { eOpenRefId } from '@/data/constants';
import { Language } from '@/data/Language';
import { MathUtil } from '@/data/MathUtil';
import { SoulmateClothingRefMgr } from '@/data/ref/SoulmateClothingRefMgr';
import { SoulmateLetterRefMgr } from '@/data/ref/SoulmateLetterRefMgr';
import { UIHelper } from '@/game/view/common/UIHelper';
import { DressHelper } from '@/game/view/dress/DressHelper';
import { ItemVO } from '@/game/view/item/ItemVO';
import { showTeamUp } from '@/game/view/talent/showPowerUp';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import { BaseMediator } from '@/qj/window/BaseMediator';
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
    return [CmdCode.SoulmateChangeClothing];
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
      cell.lbValue.text = `+${MathUtil.brief(value)}`;
    };
    ui.listAttr.array = rows.filter(([, value]) => value > 0);
    DressHelper.putMaleModel(refId, ui.boxCharacter);
    this.setTitle(ref.name);
    ui.lbOccasion.text = ref.occasion;
    ui.lbDesc.text = ref.desc;
    lookAtClothing(refId);
  }

  override draw() {
    const { btnWear } = this.ui;
    const refId = this.getArgs()[1];
    const { soulmateRefId } = SoulmateClothingRefMgr.it.getSoulmateClothingRefById(refId)!;
    const isWorn = SoulmateProxy.re.getInfo(soulmateRefId)?.clothingRefId === refId;
    const isOwned = new ItemVO(refId).getBagCount() > 0;
    btnWear.label = isWorn ? '正穿着' : isOwned ? '换上' : '还没有';
    btnWear.skin = isOwned && !isWorn ? 'btn-yellow' : 'btn-grey';
    btnWear.onClick(async ({ target }) => {
      if (isWorn) return this.onBtnClose();
      if (!isOwned) return UIHelper.showTips(wayTo(refId));
      BeMgr.it.bindCode(target, CmdCode.SoulmateChangeClothing);
      await showTeamUp(() => SoulmateProxy.re.sendChangeClothing(soulmateRefId, refId));
      this.onBtnClose();
    });
  }
}

/** Clothes come with letters. */
function wayTo(clothingRefId: number) {
  const { soulmateRefId } = SoulmateClothingRefMgr.it.getSoulmateClothingRefById(clothingRefId)!;
  const letters = SoulmateLetterRefMgr.it.getLettersOf(soulmateRefId);
  const letter = letters.find(({ reward }) => reward.includes(`_${clothingRefId}_`));
  return letter ? `和“${letter.title}”一封信一起寄来，亲密${letter.level}级` : Language.p16;
}

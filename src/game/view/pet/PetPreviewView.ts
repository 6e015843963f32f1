/*
 * Shows a pet by its reference data alone, so the player need not own it. It is opened with a
 * plain id or with an item, and petRefId brings both to an id. The attributes come from the same
 * calculation as those of real pets, fed with a made-up pet at its top level.
 */
import { PetPreviewViewUI } from '@gen/ui/pet/PetPreviewViewUI';
import { eOpenRefId } from '@/data/constants';
import { PetLevelRefMgr } from '@/data/ref/PetLevelRefMgr';
import { PetRefMgr } from '@/data/ref/PetRefMgr';
import { GameUtil } from '@/game/view/common/GameUtil';
import type { ItemVO } from '@/game/view/item/ItemVO';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { Sound } from '@/sound/Sound';
import { PetUtil } from './PetUtil';

/** A pet of the book: who it is, and what it gives when it has grown up. */
export class PetPreviewView extends BaseMediator<PetPreviewViewUI, number | ItemVO> {
  static readonly NAME = 'PetPreviewView';
  static readonly fnId = eOpenRefId.pet;

  private get petRefId() {
    const args = this.getArgs();
    return typeof args === 'number' ? args : args.itemRefId;
  }

  init() {
    this.toDialog();
    this._atlasNames = ['pet'];
    this.setViewComponent(new PetPreviewViewUI());
  }

  override onInitUI() {
    const { ui, petRefId } = this;
    const { name, order, temper, desc } = PetRefMgr.it.getPetRefById(petRefId)!;
    ui.pet.show(petRefId);
    ui.boxTouch.onClick(() => {
      Sound.play('petHappy');
      ui.pet.cheer();
    });
    ui.lbName.text = name;
    ui.lbName.color = GameUtil.getOrderColor(order);
    ui.lbTemper.text = temper;
    ui.lbDesc.text = desc;
    const level = PetLevelRefMgr.it.getPetMaxLevel(petRefId);
    ui.lbTop.text = `${level}级时`;
    // Only the level is raised: there are no breaks and no injected attributes, so the figures
    // show what levelling alone gives.
    const grown = { itemRefId: petRefId, level, breakLevel: 0, injectionInfo: { level: 1, attrs: [] } };
    const attrs = PetUtil.getPetAttribution(petRefId, grown).calculateSelfRatio().getNotEmptyAttributions();
    // Empty attributes are dropped first, then those for which PetUtil has no name.
    ui.listAttr.array = PetUtil.filterAttrMax(attrs);
  }
}

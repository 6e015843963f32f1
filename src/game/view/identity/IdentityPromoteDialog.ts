import type { TalentRef } from '@gen/refs';
import { IdentityPromoteDialogUI } from '@gen/ui/Identity/IdentityPromoteDialogUI';
import { eOpenRefId } from '@/data/constants';
import { PlayerLevelRefMgr } from '@/data/ref/PlayerLevelRefMgr';
import { TalentRefMgr } from '@/data/ref/TalentRefMgr';
import { turnRays } from '@/game/view/building/turnRays';
import { DressProxy } from '@/game/view/dress/DressProxy';
import { modelPictures } from '@/game/view/dress/modelLayers';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { IdentityProxy } from './IdentityProxy';

const SHOWN_AT_MOST = 4;

/** The player's level has risen: what it allows, and who has come to work for him. */
export class IdentityPromoteDialog extends BaseMediator<IdentityPromoteDialogUI> {
  static readonly NAME = 'IdentityPromoteDialog';
  static readonly fnId = eOpenRefId.player;

  init() {
    this.toDialog();
    this.maskAlpha = 0.86;
    this.setViewComponent(new IdentityPromoteDialogUI());
  }

  override async load() {
    this._pictures = await modelPictures(DressProxy.re.shownLook);
    await super.load();
  }

  override onInitUI() {
    const { ui } = this;
    const { oldLevel, newLevel } = IdentityProxy.re.takeRise();
    const workersAt = (level: number) => PlayerLevelRefMgr.it.getPlayerLevelRefById(level)!.maxWorkerNum;
    const joined = TalentRefMgr.it
      .getAllRefs()
      .filter(({ joinLevel }) => joinLevel > oldLevel && joinLevel <= newLevel);
    ui.onClick(() => this.onBtnClose());
    turnRays(ui.imgRays);
    ui.confetti.rain();
    ui.lbOldLevel.text = `${oldLevel}级`;
    ui.lbNewLevel.text = `${newLevel}级`;
    ui.lbWorkers.text = `每家店铺员工上限 ${workersAt(oldLevel)} → ${workersAt(newLevel)}`;
    ui.boxJoined.visible = joined.length > 0;
    ui.listJoined.renderHandler = (cell, _, row) => cell.setTalent((row as TalentRef).refId);
    ui.listJoined.array = joined.slice(-SHOWN_AT_MOST);
  }
}

/*
 * Announces a rise in level from the record that `IdentityProxy` keeps. The window is there only
 * while that record exists; `load` gathers the pictures of the look shown now, `draw` fills
 * levels, worker limits and newcomers from the record, and closing wipes it. Nothing of the rise
 * is stored in the window itself, so a redraw shows whatever the proxy holds by then.
 */
import { CmdCode, type net } from '@gen/net';
import { IdentityPromoteDialogUI } from '@gen/ui/Identity/IdentityPromoteDialogUI';
import { eOpenRefId } from '@/data/constants';
import { PlayerLevelRefMgr } from '@/data/ref/PlayerLevelRefMgr';
import { TalentRefMgr } from '@/data/ref/TalentRefMgr';
import { turnRays } from '@/game/view/building/turnRays';
import { DressProxy } from '@/game/view/dress/DressProxy';
import { modelPictures } from '@/game/view/dress/modelLayers';
import type { ItemTalentBox } from '@/game/view/talent/item/ItemTalentBox';
import { talentOf } from '@/game/view/talent/talentGrowth';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { IdentityProxy } from './IdentityProxy';

const SHOWN_AT_MOST = 4;

/** Who works here already has brought fragments instead. */
const isPartner = ({ itemRefId }: net.ICmdItemVO) => !!TalentRefMgr.it.getTalentRefById(itemRefId);

/** The player's level has risen: what it allows, and who has come to work for him. */
export class IdentityPromoteDialog extends BaseMediator<IdentityPromoteDialogUI> {
  static readonly NAME = 'IdentityPromoteDialog';
  static readonly fnId = eOpenRefId.player;

  init() {
    this.toMoment();
    this.setViewComponent(new IdentityPromoteDialogUI());
  }

  /** All levels that have risen since the last time are celebrated at once. */
  override isThere() {
    return !!IdentityProxy.re.rise;
  }

  override listNotificationInterests() {
    return [CmdCode.LevelUpBc];
  }

  override async load() {
    this._pictures = await modelPictures(DressProxy.re.shownLook);
    await super.load();
  }

  override onInitUI() {
    const { ui } = this;
    ui.onClick(() => this.onBtnClose());
    turnRays(ui.imgRays);
    ui.confetti.rain();
    ui.listJoined.renderHandler = (cell, _, row) => this.drawJoined(cell, row as net.ICmdItemVO);
  }

  override draw() {
    const { ui } = this;
    // `isThere` must hold when this runs: without a record the destructuring throws.
    const { oldLevel, newLevel, joined } = IdentityProxy.re.rise!;
    const workersAt = (level: number) => PlayerLevelRefMgr.it.getPlayerLevelRefById(level)!.maxWorkerNum;
    ui.lbOldLevel.text = `${oldLevel}级`;
    ui.lbNewLevel.text = `${newLevel}级`;
    ui.lbWorkers.text = `每家店铺员工上限 ${workersAt(oldLevel)} → ${workersAt(newLevel)}`;
    ui.boxJoined.visible = joined.length > 0;
    const people = joined.filter(isPartner);
    // One partner is enough for the heading about newcomers; the other heading is for fragments
    // alone.
    ui.lbJoined.text = people.length ? '新伙伴加入' : '伙伴碎片';
    // Partners go last and the cut takes from the front, so fragments give way first: 3 fragments
    // and 2 partners leave 2 of each.
    ui.listJoined.array = [...joined.filter(item => !isPartner(item)), ...people].slice(-SHOWN_AT_MOST);
  }

  override onBtnClose() {
    // Wiped in the store as well, or the same rise would be announced again.
    IdentityProxy.re.rise = undefined;
    super.onBtnClose();
  }

  private drawJoined(cell: ItemTalentBox, item: net.ICmdItemVO) {
    // A partner's item id is the talent's id itself; a fragment's must first be turned into that
    // of its talent.
    cell.setTalent(isPartner(item) ? item.itemRefId : talentOf(item.itemRefId));
    if (!isPartner(item)) cell.lbName.text = `碎片×${item.count}`;
  }
}

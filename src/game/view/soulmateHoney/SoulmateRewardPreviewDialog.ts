/*
 * Lists what one date gives: a row each for one, two and three flowers, worked out by `dropOf`,
 * and a last row for the reward that comes once. The stage in the proxy decides only the notes
 * beside them.
 */
import type { SoulmateStageRef } from '@gen/refs';
import { SoulmateRewardPreviewDialogUI } from '@gen/ui/soulmate/SoulmateRewardPreviewDialogUI';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { SoulmateProxy } from '@/game/view/soulmate/SoulmateProxy';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { dropOf, STARS } from './honeyRules';

const CELL = 96;
const GAP = 8;
const NUMBERS = ['一', '两', '三'];

/** What a date brings: by how many flowers open, and once for all of them. */
export class SoulmateRewardPreviewDialog extends BaseMediator<SoulmateRewardPreviewDialogUI, SoulmateStageRef> {
  static readonly NAME = 'SoulmateRewardPreviewDialog';

  init() {
    this.toDialog();
    this.setViewComponent(new SoulmateRewardPreviewDialogUI());
  }

  override onInitUI() {
    const { list } = this.ui;
    const stage = this.getArgs();
    // A date without a stage in the proxy counts as 0 flowers, so no row is marked as the best.
    const { starCount = 0, stageReward = false } = SoulmateProxy.re.dates.getStage(stage.refId) ?? {};
    const rows = NUMBERS.map((number, i) => ({
      name: `开${number}朵花`,
      note: starCount === i + 1 ? '最好的一次' : '每次都有',
      reward: dropOf(stage, i + 1),
    }));
    rows.push({ name: `头一回开满${STARS}朵`, note: stageReward ? '已经收下了' : '只有一次', reward: stage.reward });
    list.renderHandler = (cell, _, { name, note, reward }: (typeof rows)[number]) => {
      const items = ItemUtils.design2itemList(reward);
      cell.lbName.text = name;
      cell.lbNote.text = note;
      // The gap stands between items, not after the last: three take 3 × 104 − 8 = 304.
      cell.listItem.width = items.length * (CELL + GAP) - GAP;
      cell.listItem.array = items;
    };
    list.array = rows;
  }
}

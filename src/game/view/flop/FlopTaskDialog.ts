/*
 * Gives the shared token dialog the two row classes of the card table; the tables to show arrive
 * with the arguments built by `FlopProxy.sources`.
 */
import { ActivityTokensDialog } from '@/game/view/dynamicActivity/ActivityTokensDialog';
import { FlopGiftItem } from './item/FlopGiftItem';
import { FlopTaskItem } from './item/FlopTaskItem';

/** What lets one turn more cards. */
export class FlopTaskDialog extends ActivityTokensDialog {
  static override readonly NAME = 'FlopTaskDialog';
  protected override readonly taskRow = FlopTaskItem;
  protected override readonly giftRow = FlopGiftItem;
}

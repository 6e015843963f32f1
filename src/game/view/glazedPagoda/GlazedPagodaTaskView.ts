/*
 * Gives the common token dialog the pagoda's own rows for tasks and gifts; the data comes from
 * GlazedPagodaProxy.sources when it is opened.
 */
import { ActivityTokensDialog } from '@/game/view/dynamicActivity/ActivityTokensDialog';
import { GlazedPagodaGiftItem } from './item/GlazedPagodaGiftItem';
import { GlazedPagodaTaskItem } from './item/GlazedPagodaTaskItem';

/** What brings sachets. */
export class GlazedPagodaTaskView extends ActivityTokensDialog {
  static override readonly NAME = 'GlazedPagodaTaskView';
  protected override readonly taskRow = GlazedPagodaTaskItem;
  protected override readonly giftRow = GlazedPagodaGiftItem;
}

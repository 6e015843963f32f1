import { ActivityTokensDialog } from '@/game/view/dynamicActivity/ActivityTokensDialog';

/** What brings sachets. */
export class GlazedPagodaTaskView extends ActivityTokensDialog {
  static override readonly NAME = 'GlazedPagodaTaskView';
}

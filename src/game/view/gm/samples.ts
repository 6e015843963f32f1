/*
 * Opens the GM panel in the workbench, loading it on demand.
 */
import { openView } from '@/game/view/common/openView';
import type { Samples } from '@/workbench/play';

export const samples: Samples = {
  items: () => openView(async () => (await import('./GmView')).GmView),
};

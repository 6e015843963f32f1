/*
 * Sends the level command with 6, then opens the foreshow dialog, loaded on demand.
 */
import { openView } from '@/game/view/common/openView';
import type { Samples } from '@/workbench/play';

export const samples: Samples = {
  async foreshow(gm) {
    await gm('level', 6);
    return openView(async () => (await import('./FuncForeshowDialog')).FuncForeshowDialog);
  },
};

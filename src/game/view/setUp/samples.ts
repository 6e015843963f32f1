/*
 * Opens each dialog of the settings by itself on the workbench, importing it when its scene is
 * started.
 */
import { openView } from '@/game/view/common/openView';
import type { Samples } from '@/workbench/play';

export const samples: Samples = {
  settings: () => openView(async () => (await import('./SetUpView')).SetUpView),
  code: () => openView(async () => (await import('./SetUpSubDialog')).SetUpSubDialog),
  feedback: () => openView(async () => (await import('./FeedbackDialog')).FeedbackDialog),
};

import type { Samples } from '@/workbench/play';
import { openView } from '../common/openView';

export const samples: Samples = {
  rename: () => openView(async () => (await import('./ChangeNameView')).ChangeNameView),
};

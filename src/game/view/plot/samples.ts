/*
 * Brings the story dialog to chosen moments for the workbench, by opening a scene and tapping
 * through it in code.
 */
import type { Samples } from '@/workbench/play';
import { PlotUtil } from './PlotUtil';

/** Opens a scene, goes on by so many taps. */
async function scene(groupId: number, taps: number) {
  // Not awaited: the promise settles when the scene is over, and the taps have to come before
  // that.
  PlotUtil.play(groupId);
  const [{ ViewMgr }, { NewPlotDialog }] = await Promise.all([
    import('@/qj/window/ViewMgr'),
    import('./NewPlotDialog'),
  ]);
  // The dialog opens in its own time, so its mediator is looked for every 50 ms.
  while (!ViewMgr.it.getMediator(NewPlotDialog.NAME)) await new Promise(resolve => setTimeout(resolve, 50));
  const { ui } = ViewMgr.it.getMediator<InstanceType<typeof NewPlotDialog>>(NewPlotDialog.NAME)!;
  for (let i = 0; i < taps; i++) ui.clickHandler?.({ target: ui, x: 0, y: 0 });
}

export const samples: Samples = {
  narration: () => scene(101, 0),
  alone: () => scene(101, 3),
  two: () => scene(105, 5),
  player: () => scene(105, 7),
  choice: () => scene(104, 12),
  night: () => scene(107, 7),
  rain: () => scene(705, 2),
  'rain-outside': () => scene(701, 3),
  'rain-at-night': () => scene(2006, 1),
};

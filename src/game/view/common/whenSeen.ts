import type { BaseSubMediator } from '@/qj/window/BaseSubMediator';

/** Another page or screen may cover it, and go away again. */
const CHANGES = ['added', 'removed'] as const;

/**
 * Pages of the city live as long as the city: this tells them when somebody looks at them. From now on they hold their
 * scenery themselves, and only while it is seen.
 */
export function whenSeen(page: BaseSubMediator, see: (isSeen: boolean) => void) {
  const { ui, container } = page;
  const look = () => void (ui.destroyed || see(ui.displayed));
  for (const change of CHANGES) container.ui.on(change, look);
  ui.on('visibleChanged', look);
  look();
  page.releasePictures();
}

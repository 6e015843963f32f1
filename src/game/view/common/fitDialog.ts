import { UIComponent } from '@/qj/engine';

/** Room for the notice that there is nothing yet. */
const EMPTY = 250;
const drawnHeights = new WeakMap<UIComponent, number>();

/** Makes a window as high as the rows of its list need, but no higher than it is drawn. What stands below moves along. */
export function fitDialog(ui: UIComponent & { boxEmpty?: UIComponent }, list: UIComponent & { contentSize: number }) {
  const drawn = drawnHeights.get(list) ?? list.height;
  drawnHeights.set(list, drawn);
  const end = list.y + list.height;
  const height = Math.min(list.contentSize || EMPTY, drawn);
  const change = height - list.height;
  if (ui.boxEmpty) ui.boxEmpty.y = list.y + (EMPTY - ui.boxEmpty.height) / 2;
  if (!change) return;
  list.height = height;
  for (const child of ui.children) {
    if (child instanceof UIComponent && child.y >= end && child.bottom === undefined) child.y += change;
  }
  ui.height += change;
}

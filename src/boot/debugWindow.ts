import { type HtmlLabel, type Label, List, Stage, type UIComponent } from '@/qj/engine';
import { EQJWinType } from '@/qj/window/EQJWinType';
import { ViewMgr } from '@/qj/window/ViewMgr';

/** What tests see of the game: where things stand on the page. They tap with the mouse, like players. */
export const debugWindow = {
  /** The open screens, the one in front last. */
  views: () => ViewMgr.it.views.map(view => view.getMediatorName()),

  /** A node of an open screen by its name; `a.b` is b inside a, `list.2` the third row of a list that is in sight. */
  node(view: string, path: string) {
    let node: UIComponent | null | undefined = ViewMgr.it.getMediator(view)?.ui;
    for (const name of path.split('.')) node = node && step(node, name);
    return node ? { ...describe(node), reached: isReached(node) } : null;
  },

  /** The screen in front, to see when another one takes its place. */
  front: () => ViewMgr.it.views.at(-1),

  /** What the tutorial points at; nothing while it rests. */
  guide() {
    const ring = ViewMgr.it.layer(EQJWinType.guide).find('imgRing');
    return ring?.displayed ? describe(ring) : null;
  },
};

function step(node: UIComponent, name: string) {
  if (!/^\d+$/.test(name)) return node.find(name);
  return node instanceof List ? node.getCell(Number(name)) : (node.children[Number(name)] as UIComponent | undefined);
}

/** Whether a tap on its middle ends there, not on what lies over it or beside the stage. */
function isReached(node: UIComponent) {
  const { canvas, width, height } = Stage.it;
  const { x, y } = node.toGlobal({ x: node.width / 2, y: node.height / 2 });
  if (canvas.hidden || x < 0 || y < 0 || x > width || y > height) return false;
  const path = Stage.it.touch.under(x, y);
  const innermost = path[0];
  if (path.includes(node)) return true;
  for (let at = node.parent; at && innermost; at = at.parent) if (at === innermost) return true;
  return false;
}

function describe(node: UIComponent) {
  const { left, top } = Stage.it.canvas.getBoundingClientRect();
  const scale = Stage.it.pageScale;
  const from = node.toGlobal({ x: 0, y: 0 });
  const to = node.toGlobal({ x: node.width, y: node.height });
  return {
    x: left + from.x * scale,
    y: top + from.y * scale,
    width: (to.x - from.x) * scale,
    height: (to.y - from.y) * scale,
    text: (node as Label).text ?? (node as HtmlLabel).innerHTML ?? (node as { label?: string }).label ?? '',
    visible: node.displayed,
    enabled: !node.gray && !node.disabled,
  };
}

import { HtmlLabel, Label, Stage, type UIComponent } from '@/qj/engine';
import { EQJWinType } from '@/qj/window/EQJWinType';
import { type ViewClass, ViewMgr } from '@/qj/window/ViewMgr';

const LOOK_MS = 50;
const QUIET_LOOKS = 4;

/** Nothing is drawn from now on: what screens say is known without it, and drawing takes most of the time. */
export function closeEyes() {
  Stage.it.renderer!.render = () => {};
}

/** Until nothing is asked or loaded any more. */
export async function quiet() {
  for (let looks = 0; looks < QUIET_LOOKS; looks = ViewMgr.it.sign.isWaiting ? 0 : looks + 1) {
    await new Promise(done => setTimeout(done, LOOK_MS));
  }
}

/** What every open screen says, by its name. */
export const readScreens = () =>
  Object.fromEntries(ViewMgr.it.views.map(view => [view.getMediatorName(), read(view.ui)] as const));

function read(node: UIComponent): string[] {
  if (!node.visible || !node.alpha) return [];
  const text = node instanceof Label ? node.text : node instanceof HtmlLabel ? node.innerHTML : '';
  return [text, ...node.children.flatMap(child => read(child as UIComponent))].filter(Boolean);
}

/** Opens all of them again, as if the player came to them now. */
export async function openAnew() {
  const views = ViewMgr.it.views.map(view => ({ type: view.constructor as ViewClass, args: view.getArgs() }));
  ViewMgr.it.popAll();
  for (const { type, args } of views) await ViewMgr.it.push(type, args);
}

/** Taps a button of the screen in front, and tells what the player reads then. */
export async function tap(name: string) {
  const tips = ViewMgr.it.layer(EQJWinType.tips);
  for (const old of [...tips.children]) old.destroy();
  let node = seen(ViewMgr.it.views.at(-1)!.ui).find(each => each.name === name);
  // In a list the row hears it.
  while (node && !node.clickHandler) node = node.parent as UIComponent | undefined;
  if (!node) throw new Error(`There is no ${name}`);
  node.clickHandler!({ target: node, x: 0, y: 0 });
  await quiet();
  return tips.children.flatMap(each => read(each as UIComponent));
}

const seen = (node: UIComponent): UIComponent[] =>
  node.visible ? [node, ...node.children.flatMap(child => seen(child as UIComponent))] : [];

export const renew = () => ViewMgr.it.renew();

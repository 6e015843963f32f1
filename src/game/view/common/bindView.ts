/*
 * Ties a tap on a node to a screen: BeMgr first gets the tapped node under the screen's name, then
 * the screen is pushed. `args` runs at each tap, so it gives the values of that moment.
 */
import { BeMgr } from '@/qj/behaviour/BeMgr';
import { BeTransVO } from '@/qj/behaviour/BeTransVO';
import type { UIComponent } from '@/qj/engine';
import { wish } from '@/qj/util/wish';
import { type ArgsOf, type Pushed, type ViewClass, ViewMgr } from '@/qj/window/ViewMgr';
import { UIHelper } from './UIHelper';

/** Lets a tap on a node open a screen. */
export function bindView<Type extends ViewClass>(
  node: UIComponent,
  type: Type,
  ...[args]: undefined extends ArgsOf<Type> ? [args?: () => ArgsOf<Type>] : [args: () => ArgsOf<Type>]
) {
  UIHelper.bindClick(node, ({ target }) => {
    BeMgr.it.bindView(type.NAME, BeTransVO.create(target));
    wish(() => ViewMgr.it.push(type, ...([args?.()] as Pushed<Type>)));
  });
}

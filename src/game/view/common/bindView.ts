import { BeMgr } from '@/qj/behaviour/BeMgr';
import { BeTransVO } from '@/qj/behaviour/BeTransVO';
import type { UIComponent } from '@/qj/engine';
import { type ViewClass, ViewMgr } from '@/qj/window/ViewMgr';
import { UIHelper } from './UIHelper';

/** Lets a tap on a node open a screen. */
export function bindView<Type extends ViewClass>(
  node: UIComponent,
  type: Type,
  args?: () => ReturnType<InstanceType<Type>['getArgs']>,
) {
  UIHelper.bindClick(node, ({ target }) => {
    BeMgr.it.bindView(type.NAME, BeTransVO.create(target));
    ViewMgr.it.push(type, args?.());
  });
}

import type { Class, UIComponent } from '@/qj/engine';
import type { SMediator } from './SMediator';

export class BaseUIScript {
  /** Layouts of the two standard tab buttons. */
  static readonly tabItem = 'ui/common/TabItem';
  static readonly tabItem1 = 'ui/common/TabItem1';

  /** The node's widget of that class; it is attached on first use. */
  static regScript<Widget extends SMediator>(node: UIComponent, type: Class<Widget>) {
    return node.getComponent(type) ?? node.addComponent(type);
  }

  static regScriptFlush<Widget extends SMediator>(node: UIComponent, type: Class<Widget>) {
    const widget = BaseUIScript.regScript(node, type);
    widget.flush();
    return widget;
  }
}

import type { UIComponent } from '@/qj/engine';
import { AppFacade } from '@/qj/facade/AppFacade';
import { Mediator } from '@/qj/facade/Mediator';

/**
 * A part of a screen with a logic of its own, attached to its node by the layout or by `BaseUIScript`.
 * It binds its clicks in `onRegister` and draws in `flush`.
 */
export abstract class SMediator<Node extends UIComponent = UIComponent> extends Mediator {
  owner!: Node;

  get view() {
    return this.owner;
  }

  // biome-ignore lint/suspicious/noExplicitAny: each widget is told something else
  flush(..._args: any[]) {}

  onAwake() {
    AppFacade.it.registerMediator(this);
  }

  onDestroy() {
    AppFacade.it.removeMediator(this);
  }
}

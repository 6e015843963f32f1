import type { UIComponent } from './UIComponent';

/** A behaviour attached to a node. Its plain fields can be set in the layout. */
export class Script<Owner extends UIComponent = UIComponent> {
  owner!: Owner;

  /** The node, its properties and its neighbours in the layout are ready. */
  onAwake() {}

  onDestroy() {}
}

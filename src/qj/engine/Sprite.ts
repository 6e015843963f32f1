import { UIComponent } from './UIComponent';

/** A bare node, for what code draws or moves. */
export class Sprite extends UIComponent {}

import type { UIComponent } from '@/qj/engine';

export enum ERPIconType {
  /** The red dot. */
  Default,
  NewIcon,
}

/** Looks of a badge that says more than "here is something to do". */
export enum eRpSkinType {
  newType = 1,
  upType,
}

/** Whether something is due, or the moment from which on it is: `Infinity` is never. */
export type Due = boolean | number;

export interface RPIcon extends UIComponent {
  skinType: eRpSkinType | undefined;
}

export interface RPOptions {
  skinType?: eRpSkinType;
  /** Places the badge, where the upper right corner is not its place. */
  callback?: (badge: RPIcon) => void;
}

/** What a controller wants to know about functions, by function-open id. */
export class RPCtrlCollectVO {
  /** The function has become open for the player. */
  readonly uiFnOpen = new Map<number, () => void>();
  /** A screen of the function has opened (true) or closed. */
  readonly uiSwitch = new Map<number, (open: boolean) => void>();
}

import { BeMgr, type BeTarget } from './BeMgr';

/** One operation of the player: a click and all that comes of it bear its id. */
export class BeTransVO {
  private constructor(
    readonly operationId: number,
    /** Where in the interface the operation started, from the window to the control. */
    readonly uiPath: string,
  ) {}

  /** The operation of the latest click on a node. */
  static create(target: BeTarget) {
    return BeMgr.it.operationOf(target);
  }

  static createById(operationId: number, uiPath = '') {
    return new BeTransVO(operationId, uiPath);
  }
}

import type { NotificationName } from '@/qj/facade/Notification';
import type { BeTransVO } from './BeTransVO';

/** What the tracker sees of a node of the screen. */
export interface BeTarget {
  name?: string;
  parent?: BeTarget | null;
  /** A remark for the log, such as "任务ID:1201". */
  $f4?: string;
}

interface BeResult {
  isOpen: boolean;
  mediatorName: string;
  logGUId: number;
  nameList: string[];
  /** How long the window was open, in milliseconds. */
  logStayTime: number;
  ext?: unknown;
  operationId?: number;
  uiPath?: string;
}

/** Knows which click caused which request and which window. */
export class BeMgr {
  static readonly it = new BeMgr();

  /** Where openings and closings of windows are reported. */
  report: (result: BeResult) => void = () => {};

  private static readonly ignored = new WeakSet<BeTarget>();
  private lastId = Date.now();
  private clickedAt = Date.now();
  private readonly clicks = new WeakMap<BeTarget, BeTransVO>();
  private readonly codes = new Map<NotificationName, BeTransVO>();
  private readonly views = new Map<string, BeTransVO>();
  /** The tap that is being answered. */
  private tap?: BeTransVO;

  /** Clicks on this part of a control count as clicks on the control. */
  static addBeIgnoreFlag(node: BeTarget) {
    BeMgr.ignored.add(node);
  }

  /** A new operation begins. It also belongs to the nodes around the target. */
  onClickStage(target: BeTarget) {
    this.clickedAt = Date.now();
    const nodes: BeTarget[] = [];
    for (let node: BeTarget | null | undefined = target; node; node = node.parent) nodes.push(node);
    const path = nodes.filter(node => node.name && !BeMgr.ignored.has(node)).map(node => node.name);
    const remark = nodes.find(node => node.$f4)?.$f4;
    const uiPath = [...path.reverse(), remark].filter(Boolean).join('/');
    const vo: BeTransVO = { operationId: ++this.lastId, uiPath };
    for (const node of nodes) this.clicks.set(node, vo);
    return vo;
  }

  /** Milliseconds since the last click. */
  get quietFor() {
    return Date.now() - this.clickedAt;
  }

  getVO(target: BeTarget) {
    return this.clicks.get(target);
  }

  /** The operation of the latest click on a node. */
  operationOf(target: BeTarget) {
    return this.getVO(target) ?? this.onClickStage(target);
  }

  /** What the answer to a tap asks of the server at once belongs to that tap, also when nobody binds it. */
  onTap(target: BeTarget) {
    this.tap = this.onClickStage(target);
    setTimeout(() => {
      this.tap = undefined;
    });
  }

  /** The next request with that code belongs to the click. */
  bindCode(target: BeTarget, code: NotificationName) {
    this.codes.set(code, this.operationOf(target));
  }

  /** The window of that NAME, when it opens, belongs to the operation. */
  bindView(name: string, vo: BeTransVO) {
    this.views.set(name, vo);
  }

  bindViews(names: string[], vo: BeTransVO) {
    for (const name of names) this.bindView(name, vo);
  }

  getOperationId(code: NotificationName) {
    return (this.codes.get(code) ?? this.tap)?.operationId;
  }

  getFromType(code: NotificationName) {
    return (this.codes.get(code) ?? this.tap)?.uiPath ?? '';
  }

  removeCode(code: NotificationName) {
    this.codes.delete(code);
  }

  removeView(name: string) {
    this.views.delete(name);
  }

  sendBehaviorResult(
    isOpen: boolean,
    mediatorName: string,
    logGUId: number,
    nameList: string[],
    logStayTime: number,
    ext?: unknown,
  ) {
    const { operationId, uiPath } = this.views.get(mediatorName) ?? {};
    this.report({ isOpen, mediatorName, logGUId, nameList, logStayTime, ext, operationId, uiPath });
  }
}

import { Box, beginSeen, isAhead, Stage } from '@/qj/engine';
import { AppFacade } from '@/qj/facade/AppFacade';
import { getOpenName, QJNotifyName } from '@/qj/facade/QJNotifyName';
import { NetClient } from '@/qj/net/NetClient';
import { Refusal } from '@/qj/net/Refusal';
import { SysLog } from '@/qj/util/LogMgr';
import { safely } from '@/qj/util/safely';
import { inPassing, visit } from '@/qj/util/visit';
import { unasked, wish, wished } from '@/qj/util/wish';
import type { BaseMediator } from './BaseMediator';
import { EQJWinType } from './EQJWinType';
import { WaitSign } from './WaitSign';
import { Windows } from './Windows';

export interface ViewClass {
  new (): BaseMediator;
  readonly NAME: string;
  readonly fnId?: number;
}

/** What a screen is pushed with. */
export type ArgsOf<Type extends ViewClass> = ReturnType<InstanceType<Type>['getArgs']>;

/** The same behind the screen's class in a call: left out only where the screen can do without. */
export type Pushed<Type extends ViewClass> =
  undefined extends ArgsOf<Type> ? [args?: ArgsOf<Type>] : [args: ArgsOf<Type>];

interface Queued {
  view: ViewClass;
  args?: unknown;
  /** It opens over this screen, too. */
  over?: string;
  isComing?: boolean;
}

async function load(view: BaseMediator) {
  await view.prepare();
  if (!view.isShut) await view.load();
}

/** Opens and closes the screens. */
export class ViewMgr {
  private static one?: ViewMgr;
  static get it() {
    ViewMgr.one ??= new ViewMgr();
    return ViewMgr.one;
  }

  /** NAME of the screen that the player comes back to from everywhere. */
  home = '';
  /** Tells the player that a screen could not be loaded; set by the game. */
  onFault: () => void = () => {};

  /** Every screen from the first opened to the one in front, those that still load included. */
  private stack: BaseMediator[] = [];
  private ready = new Map<BaseMediator, number>();
  private opening = new WeakMap<BaseMediator, Promise<boolean>>();
  private queue: Queued[] = [];
  /** What has been announced for the queue is in it. */
  private queued: Promise<void> = Promise.resolve();
  /** Everything is being closed; what used to follow a closed screen does not open any more. */
  private leaving = false;
  private layers = new Map<EQJWinType, Box>();
  private windows = new Windows(this.layer(EQJWinType.dialog), () => this.tapOutside());
  readonly sign = new WaitSign(this.layer(EQJWinType.loading));

  private constructor() {
    Stage.it.touch.isScreenComing = () => this.sign.isLoading;
    Stage.it.touch.isAnswerComing = () => NetClient.it.isHalfDone;
  }

  /** A layer over the screens, for tips, the tutorial and the like. */
  layer(type: Exclude<EQJWinType, EQJWinType.full>) {
    if (!this.layers.size) {
      for (const each of [EQJWinType.dialog, EQJWinType.guide, EQJWinType.tips, EQJWinType.loading]) {
        const layer = Object.assign(new Box(), { left: 0, right: 0, top: 0, bottom: 0 });
        this.layers.set(each, Stage.it.addChild(layer));
      }
    }
    return this.layers.get(type)!;
  }

  /** Opens a screen. The one of that name that is open already stays in sight until the new one takes its place. */
  async push<Type extends ViewClass>(type: Type, ...[args]: Pushed<Type>) {
    // What a screen opens at once stands over it. Who goes back before it is there has given up that, too.
    if (isAhead()) return new Promise<void>(done => beginSeen(() => done(wish(() => this.bring(type, args)))));
    return this.bring(type, args);
  }

  /** `isHere` is called right before it opens. */
  private async bring(type: ViewClass, args: unknown, isHere = () => {}) {
    const { isWanted } = wished();
    if (this.leaving) return;
    const old = this.stack.findLast(view => view.getMediatorName() === type.NAME);
    if (old?.onReopen) return this.reopen(old, args);
    const view = new type();
    view._args = args;
    if (!view.isThere()) return;
    this.putInFront(view);
    const opening = this.start(view, () => {
      if (!isWanted()) return this.popMediator(view);
      isHere();
      this.open(view);
    });
    this.opening.set(view, opening);
    if (old && !this.ready.has(old)) this.popMediator(old);
    if (!(await opening)) this.popMediator(view);
  }

  /** Loads a screen, then opens it, unless it was closed meanwhile. False after a fault, of which the player has read. */
  async start(view: BaseMediator, open: () => void) {
    try {
      await this.sign.during(Promise.race([load(view), view.givenUp]));
      if (!view.isShut) open();
      return true;
    } catch (fault) {
      if (fault instanceof Refusal) return false;
      SysLog.error(`${view.getMediatorName()}: ${fault instanceof Error ? fault.stack : fault}`);
      this.onFault();
      return false;
    }
  }

  /** Opens a screen in place of all others. They stay until it is there; false when that fails. */
  async replaceAll<Type extends ViewClass>(type: Type, ...args: Pushed<Type>) {
    this.queue = [];
    let others = [...this.stack];
    await this.bring(type, args[0], () => {
      // What the player has opened meanwhile goes, too; word of a lost line stays.
      others = this.stack.filter(view => others.includes(view) || !view.staysInFront);
    });
    const isThere = !!this.getMediator(type.NAME);
    if (isThere) this.closeAll(others.filter(view => view.getMediatorName() !== type.NAME));
    return isThere;
  }

  popMediator(view: BaseMediator) {
    // Nobody has tapped for the rewards and news that may follow.
    if (this.stack.includes(view)) unasked(() => this.close(view));
  }

  private close(view: BaseMediator) {
    const wasInFront = view === this.views.at(-1);
    this.stack = this.stack.filter(other => other !== view);
    const openedAt = this.ready.get(view);
    this.ready.delete(view);
    view.shut();
    this.windows.remove(view);
    this.windows.show(this.shown);
    safely(() => view.finalClose());
    if (openedAt !== undefined) this.report(view, false, Date.now() - openedAt);
    if (wasInFront) this.comeBackTo(this.views.at(-1));
    this.openQueued();
  }

  /** The player may have changed what the screen shows, from where he was. What closes together has closed by then. */
  private async comeBackTo(view?: BaseMediator) {
    await undefined;
    if (view && view === this.views.at(-1)) safely(() => view.isThere() && view.redraw());
  }

  popByName(name: string) {
    for (const view of this.stack.filter(each => each.getMediatorName() === name)) this.popMediator(view);
  }

  /** Closes everything. */
  popAll() {
    this.queue = [];
    this.closeAll([...this.stack]);
  }

  private closeAll(views: BaseMediator[]) {
    this.leaving = true;
    try {
      inPassing(() => {
        for (const view of views.reverse()) this.popMediator(view);
      });
    } finally {
      this.leaving = false;
    }
    this.openQueued();
  }

  getMediator<View extends BaseMediator>(name: string) {
    return this.views.find(view => view.getMediatorName() === name) as View | undefined;
  }

  /** The open screens, the one in front last. */
  get views() {
    return this.stack.filter(view => this.ready.has(view));
  }

  /** What the screens show may have changed without them: each asks for it and draws itself, or leaves when it is gone. */
  renew() {
    for (const view of this.views) {
      if (view.isShut) continue;
      if (view.isThere()) safely(() => view.renew());
      else this.leave(view);
    }
  }

  /** Closes a screen whose matter is gone, with what was opened from it. */
  leave(view: BaseMediator) {
    this.closeDialogs(view);
    this.popMediator(view);
  }

  /** Screens that open one after another, as announced, whenever the player is back at home with nothing open. */
  updateBackMainCityOpen(views: Queued[] | Promise<Queued[]>) {
    const { during } = visit();
    const add = async () => {
      this.queue.push(...(await during(views)));
      this.openQueued();
    };
    this.queued = this.queued.then(add).catch(fault => {
      if (!(fault instanceof Refusal)) SysLog.error(fault);
    });
  }

  /** What the phone's back key does. False when there is nothing left to close. */
  back() {
    const front = this.views.at(-1);
    if (front?.getMediatorName() === this.home) return front.leavePage?.() ?? false;
    if (!front || (this.stack.length === 1 && !front.isDialog)) return false;
    if (front.closesByKey) wish(() => front.onBtnClose());
    return true;
  }

  /** The node that the tutorial is to point at. */
  getGuideUI(uid: number) {
    for (const view of this.shown.reverse()) {
      const node = view.getGuideUI(uid);
      if (node) return node;
    }
    return undefined;
  }

  isSeen(view: BaseMediator) {
    return this.shown.includes(view);
  }

  /** A full screen hides all that was opened before it. */
  private get shown() {
    const { views } = this;
    const full = views.findLastIndex(view => !view.isDialog);
    return full > 0 ? views.slice(full) : views;
  }

  private putInFront(view: BaseMediator) {
    const others = this.stack.filter(other => other !== view);
    const isFirst = ({ staysInFront }: BaseMediator) => staysInFront;
    this.stack = [...others.filter(other => !isFirst(other)), view, ...others.filter(isFirst)];
  }

  private open(view: BaseMediator) {
    const old = this.getMediator(view.getMediatorName());
    if (old) {
      if (!old.isDialog) this.closeAbove(old, view);
      this.popMediator(old);
    }
    this.ready.set(view, Date.now());
    this.windows.show(this.shown);
    view.open();
    if (view.isShut) return;
    if (view.isDialog) this.windows.popUp(view);
    this.report(view, true, 0);
    AppFacade.it.sendNotification(
      getOpenName(view.isDialog ? EQJWinType.dialog : EQJWinType.full),
      view.getMediatorName(),
    );
  }

  /** For screens that take new arguments themselves: each push reaches them, also those that come while they load. */
  private async reopen(view: BaseMediator, args: unknown) {
    if (!this.ready.has(view)) await this.opening.get(view);
    if (!this.ready.has(view)) return;
    view._args = args;
    if (view.isDialog) this.putInFront(view);
    else this.closeAbove(view);
    this.windows.show(this.shown);
    view.onReopen!();
  }

  /** Who goes back to a full screen leaves what he opened from there. */
  closeAbove(view: BaseMediator, upTo?: BaseMediator) {
    const above = this.stack.slice(this.stack.indexOf(view) + 1, upTo && this.stack.indexOf(upTo));
    for (const other of above.reverse()) if (!other.staysInFront) this.popMediator(other);
  }

  /** What was opened from a screen goes with it; but not where the player has gone on to, nor what he opened there. */
  closeDialogs(view: BaseMediator) {
    const above = this.stack.slice(this.stack.indexOf(view) + 1);
    this.closeAbove(
      view,
      above.find(({ isDialog }) => !isDialog),
    );
  }

  private tapOutside() {
    const front = this.views.at(-1);
    if (front?.closesOutside) front.onBtnClose();
  }

  /** What is queued for the place where the player is. */
  private get news() {
    const front = this.stack.at(-1);
    if (this.leaving || !front || !this.ready.has(front)) return undefined;
    const name = front.getMediatorName();
    const isHome = name === this.home && this.stack.length === 1;
    return this.queue.find(({ over }) => isHome || over === name);
  }

  private async openQueued() {
    if (isAhead()) return beginSeen(() => this.openQueued());
    const { news } = this;
    if (!news || news.isComing) return;
    news.isComing = true;
    const view = new news.view();
    view._args = news.args;
    const leaveQueue = () => {
      this.queue = this.queue.filter(other => other !== news);
    };
    const open = () => {
      // Who has tapped on meanwhile sees it when he is back.
      if (this.news !== news) return;
      leaveQueue();
      this.stack.push(view);
      this.open(view);
    };
    const come = async () => view.isThere() && this.start(view, open);
    if (!(await come().catch(SysLog.error))) {
      leaveQueue();
      this.popMediator(view);
    }
    if (!view.isOpen && !view.isShut) {
      view.shut();
      view.dispose();
    }
    news.isComing = false;
    this.openQueued();
  }

  private report(view: BaseMediator, isOpen: boolean, logStayTime: number) {
    AppFacade.it.sendNotification(QJNotifyName.SEND_BE_OPEN_CMD, {
      isOpen,
      mediatorName: view.getMediatorName(),
      logGUId: view.logGUId,
      nameList: this.views.map(each => each.getMediatorName()),
      logStayTime,
      ext: (view.constructor as ViewClass).fnId,
    });
  }
}

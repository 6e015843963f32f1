import {
  atlasesOf,
  buildAhead,
  type ClickEvent,
  expectAnswers,
  type Label,
  picturesToCome,
  Res,
  Stage,
  type UIComponent,
  type View,
} from '@/qj/engine';
import { AppFacade } from '@/qj/facade/AppFacade';
import { Mediator } from '@/qj/facade/Mediator';
import type { Notification } from '@/qj/facade/Notification';
import { QJNotifyName } from '@/qj/facade/QJNotifyName';
import { NetClient } from '@/qj/net/NetClient';
import { safely } from '@/qj/util/safely';
import { wish } from '@/qj/util/wish';
import { Missed } from './Missed';
import { ViewMgr } from './ViewMgr';

/** So long a screen waits for small pictures that it has in sight once the others are there. */
const PATIENCE_MS = 1000;

type GuideGetter = () => UIComponent | null | undefined;

/**
 * A screen: `UI` is the class made from its layout, `Args` what it is pushed with.
 * It draws from the proxies and turns taps into calls; it remembers nothing. Its class has a static `NAME` and,
 * where it opens with the player's progress, the function-open id `fnId`.
 */
// biome-ignore lint/suspicious/noExplicitAny: most screens are opened without any
export abstract class BaseMediator<UI extends View = View, Args = any> extends Mediator {
  static _gid = 1;

  /** Makes the background that belongs to clothes; set by the wardrobe. */
  static clothesBg: (clothes: number[]) => UIComponent | null = () => null;

  readonly logGUId = BaseMediator._gid++;
  _args!: Args;
  /** Atlases besides those that the layout names. */
  _atlasNames: string[] = [];
  /** Single pictures without which the screen would look empty, and for which no image of it asks while it is built. */
  _pictures: string[] = [];
  /** What it will show in a moment, or may show: these come once it is open, and nobody waits for them. */
  _laterPictures: string[] = [];
  /**
   * It is built and drawn while its pictures are on their way, so that all that it shows is asked for at once. Where
   * `onClose` has something to end, that must not begin before the screen opens; and home does more while it loads. So
   * it is with their pages.
   */
  isBuiltAhead: boolean = this.onClose === BaseMediator.prototype.onClose && this.getMediatorName() !== ViewMgr.it.home;
  /** The nodes in front of a scene that give way to the phone's notch. */
  fitItemsTopHeight?: View['children'];
  /** Whether the screen behind a dialog is darkened, and how much. */
  isDrawBlur = true;
  maskAlpha = 0.74;

  isDialog = false;
  closesOutside = false;
  closesByKey = true;
  /** Whatever comes later opens behind it, and closes without it. */
  staysInFront = false;

  private uiComponent!: UI;
  private heldAtlases: string[] = [];
  private heldPictures: string[] = [];
  private notchHeight = 0;
  private lifeState: 'new' | 'open' | 'shut' = 'new';
  private endWaiting = () => {};
  /** For those who wait until it can open. */
  readonly givenUp = new Promise<void>(resolve => {
    this.endWaiting = resolve;
  });
  /** Built ahead: sets going what is to be seen, and what has happened since. */
  private ahead?: { begin(): void; missed: Missed; heard: number };
  private femaleBg: UIComponent | null = null;
  private guideNodes = new Map<number, GuideGetter>();

  /** Whether there is what the screen would show. It is asked with `_args` set, before `init`; if not, the player has read it. */
  isThere() {
    return true;
  }

  /**
   * Gets that without which there is nothing to show, such as somebody else's home. The screen opens when it is there,
   * and gets it again when it is renewed. Refused, it stays closed: the player reads why.
   */
  prepare(): unknown {
    return undefined;
  }

  /** Says whether the screen is a dialog, and gives it its layout. */
  abstract init(): void;

  /** The layout is ready and `_args` are set: bind the clicks. */
  onInitUI() {}

  /**
   * Asks for what else it shows and the login did not bring. The framework calls it after `onInitUI`, at midnight, and
   * when the server has refused something: then the screen had shown what isn't so.
   */
  askServer() {}

  /** Shows what the proxies hold: once it is built, at each notification that the screen lists, and when the player is back. */
  draw() {}

  /** Puts what goes by the size of the stage into its place: when it opens, and when the phone is turned or folded. */
  settle() {}

  override handleNotification(_notification: Notification) {
    this.draw();
  }

  /**
   * A screen that is pushed again is opened anew, so none shows old data or acts on it. Only one that goes on with what
   * it holds, as the city does, has this: `_args` are the new ones.
   */
  onReopen?(): void;

  /** The phone's back key at home: true when it led back from one of the home screen's pages. */
  leavePage?(): boolean;

  /** What outlives the screen ends here: timers and tweens of its nodes end by themselves. */
  onClose() {}

  /** The screen is gone. */
  finalClose() {}

  /** The tutorial looks for its targets: name them with `setGuideUI`. */
  collectGuideNode() {}

  /**
   * A dialog stands over the screen that opened it. A tap beside it closes it, unless it is to be closed
   * by its own controls only; and the phone's back key does, unless it closes itself.
   */
  toDialog(ownControlsOnly = false, backKey = true) {
    this.isDialog = true;
    this.closesOutside = !ownControlsOnly;
    this.closesByKey = backKey;
  }

  /** A dialog that is a moment of its own, such as a victory or a reward: the screen behind it is darker. */
  toMoment() {
    this.toDialog();
    this.maskAlpha = 0.86;
  }

  get ui() {
    return this.uiComponent;
  }

  get view() {
    return this.uiComponent;
  }

  getViewComponent() {
    return this.uiComponent;
  }

  setViewComponent(component: UI) {
    this.uiComponent = component;
  }

  getArgs() {
    return this._args;
  }

  onBtnClose(event?: ClickEvent) {
    const next = ViewMgr.it.views.at(-2);
    if (event && next) {
      const body = { target: event.target, mediatorName: next.getMediatorName() };
      this.sendNotification(QJNotifyName.SEND_BE_CLOSE_CMD, body);
    }
    ViewMgr.it.popMediator(this);
  }

  destroy() {
    ViewMgr.it.popMediator(this);
  }

  setTitle(text: string) {
    const { titleName, lbTitle } = this.ui as { titleName?: Label; lbTitle?: Label };
    const title = titleName ?? lbTitle;
    if (title) title.text = text;
  }

  /** Puts the background that the clothes call for behind the dressed figure. */
  setFemaleBg(clothes: number | number[], childIndex: number) {
    this.femaleBg?.destroy();
    this.femaleBg = BaseMediator.clothesBg([clothes].flat());
    if (this.femaleBg) this.ui.addChildAt(this.femaleBg, childIndex);
  }

  setGuideUI(uid: number, getter: GuideGetter) {
    this.guideNodes.set(uid, getter);
  }

  getGuideUI(uid: number) {
    this.collectGuideNode();
    return this.guideNodes.get(uid)?.();
  }

  /** First step of opening: the layout, and the pictures it needs. */
  async load() {
    this.init();
    this.heldAtlases = [...atlasesOf(this.ui.constructor as typeof View), ...this._atlasNames];
    this.heldPictures = [...this._pictures];
    const named = [Res.loadAtlases(this.heldAtlases), ...this._pictures.map(picture => Res.loadSkin(picture))];
    if (this.isBuiltAhead) this.buildAhead();
    await Promise.all(named);
    if (this.isShut) return;
    const { large, small } = picturesToCome(this.ui);
    const others = small.map(picture => this.bring(picture));
    await Promise.all(large.map(picture => this.bring(picture)));
    await Promise.race([Promise.all(others), new Promise(resolve => setTimeout(resolve, PATIENCE_MS))]);
  }

  private buildAhead() {
    const begin = buildAhead(() => {
      this.initUI();
      if (!this.isShut) this.draw();
    });
    // Who has closed himself may have opened another one instead.
    if (this.isShut) begin();
    else this.ahead = { begin, missed: new Missed(this), heard: NetClient.it.heard };
  }

  private initUI() {
    const { btnClose } = this.ui as { btnClose?: UIComponent };
    // Who goes back has given up what he tapped before and has not come yet.
    btnClose?.onClick(event => wish(() => this.onBtnClose(event)));
    if (btnClose) btnClose.isFree = true;
    this.onInitUI();
  }

  /** Second step: from here on the screen hears notifications. */
  open() {
    this.lifeState = 'open';
    this.asking(() => this.comeIntoSight());
    if (this.isShut) return;
    this.fit();
    Stage.it.on('resize', this.fit, this);
    AppFacade.it.registerMediator(this);
    for (const picture of new Set(this._laterPictures)) this.bring(picture);
  }

  private comeIntoSight() {
    const { ahead } = this;
    const missed = ahead?.missed.take() ?? [];
    if (ahead) ahead.begin();
    else this.initUI();
    if (!this.isShut) this.askServer();
    // What it shows may have changed by news that it doesn't list.
    const isDrawn = ahead && (ahead.heard === NetClient.it.heard || !this.listNotificationInterests().length);
    if (!this.isShut && !isDrawn) this.draw();
    for (const news of missed) if (!this.isShut) safely(() => this.handleNotification(news));
  }

  private async bring(picture: string) {
    try {
      await Res.loadSkin(picture);
    } catch {
      return;
    }
    if (this.isShut) Res.releaseSkin(picture);
    else this.heldPictures.push(picture);
  }

  /** The player is back from what lay over it. A screen that shows something to its end before it draws waits here, too. */
  redraw() {
    this.draw();
  }

  /** What it shows may have changed without it. */
  async renew() {
    try {
      await this.prepare();
    } catch (fault) {
      this.destroy();
      throw fault;
    }
    if (!this.isOpen) return;
    this.asking(() => {
      this.askServer();
      this.draw();
    });
  }

  /** Nobody acts on what the screen shows before it knows what `ask` asks for. */
  asking<Answer>(ask: () => Answer) {
    const { asked } = NetClient.it;
    const coming = ask();
    const answers = NetClient.it.answersSince(asked);
    if (answers && !this.isShut) expectAnswers(this.ui, answers);
    return coming;
  }

  get isOpen() {
    return this.lifeState === 'open';
  }

  get isShut() {
    return this.lifeState === 'shut';
  }

  /** Ends the screen; its picture may still fade out. */
  shut() {
    this.ahead?.missed.take();
    const wasOpen = this.lifeState === 'open';
    this.lifeState = 'shut';
    this.endWaiting();
    if (!wasOpen) return;
    Stage.it.off('resize', this.fit, this);
    AppFacade.it.removeMediator(this);
    safely(() => this.onClose());
  }

  /** Once the last answers are there: whoever has left before one came may find what he would write to. */
  takeApart() {
    this.ui?.removeFromParent();
    const answers = NetClient.it.lastAnswers();
    if (!answers) return this.dispose();
    this.ui?.halt();
    answers.then(() => this.dispose());
  }

  dispose() {
    this.ui?.destroy();
    Res.releaseAtlases(this.heldAtlases);
    this.heldAtlases = [];
    this.releasePictures();
  }

  releasePictures() {
    for (const picture of this.heldPictures.splice(0)) Res.releaseSkin(picture);
  }

  /** Where no nodes are named: an awning goes on up to the phone's edge, and all of its page gives way. */
  protected get underNotch(): View['children'] {
    const { boxTop } = this.ui as { boxTop?: UIComponent };
    return boxTop?.getChildByName('boxTitle') ? this.ui.children : [];
  }

  private fit() {
    this.fitTop();
    this.settle();
  }

  private fitTop() {
    const more = Stage.it.topHeight - this.notchHeight;
    this.notchHeight = Stage.it.topHeight;
    for (const item of (this.fitItemsTopHeight ?? this.underNotch) as UIComponent[]) {
      if (item.top !== undefined) item.top += more;
      else if (item.bottom === undefined && item.centerY === undefined) item.y += more;
    }
  }
}

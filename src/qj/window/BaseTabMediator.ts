import { isAhead, Stage, type Tab, type UIComponent, type View } from '@/qj/engine';
import { safely } from '@/qj/util/safely';
import { BaseMediator } from './BaseMediator';
import type { BaseSubMediator } from './BaseSubMediator';
import { ViewMgr } from './ViewMgr';

export type SubClass = new () => BaseSubMediator;

export interface TabUI extends View {
  tab: Tab;
  /** Where the pages stand; without it they stand on the screen itself. */
  boxPage?: UIComponent;
}

/** A screen with tabs. Each page is made when its tab is selected for the first time. */
// biome-ignore lint/suspicious/noExplicitAny: most screens are opened without any
export abstract class BaseTabMediator<UI extends TabUI = TabUI, Args = any> extends BaseMediator<UI, Args> {
  private pages = new Map<number, BaseSubMediator>();
  /** Shows the page that has come along. */
  private showFirst?: () => void;

  get tab() {
    return this.ui.tab;
  }

  /** The page of each tab; none where all tabs share what the screen itself shows. */
  getSubNameList(): SubClass[] {
    return [];
  }

  /** Makes the tab buttons, where they depend on the player's state. */
  addTabItems() {}

  onTabChanged(_page: BaseSubMediator | undefined, _index: number) {}

  isTabOpen(_index: number) {
    return true;
  }

  /** Says why a tab is not open yet. */
  showLockTip(_index: number) {}

  getSubArgs(_index: number): unknown {
    return (this._args as { subArgs?: unknown } | undefined)?.subArgs;
  }

  getSubMediator<Page extends BaseSubMediator>(index: number) {
    return this.pages.get(index) as Page | undefined;
  }

  /** Its first page comes along: nobody is to look at an empty screen. */
  override async load() {
    const own = super.load();
    const types = this.getSubNameList();
    const first = this.wantedTab() ?? types.findIndex((_, index) => this.isTabOpen(index));
    const index = this.isBuiltAhead ? this.tab.selectedIndex : first;
    const type = types[index];
    await Promise.all([own, type && !this.isShut && this.openPage(new type(), index)]);
  }

  override open() {
    super.open();
    if (this.isOpen) safely(() => this.showFirst?.());
  }

  override onInitUI() {
    this.addTabItems();
    this.tab.canSelect = index => {
      if (this.isTabOpen(index)) return true;
      this.showLockTip(index);
      return false;
    };
    this.tab.onSelect = index => this.select(index);
    const first = this.tab.items.findIndex((_, index) => this.isTabOpen(index));
    this.tab.selectedIndex = this.wantedTab() ?? Math.max(first, 0);
  }

  /** The tab that is open first; the first open one when nobody says. */
  protected wantedTab() {
    const index = (this._args as { tabIndex?: number } | undefined)?.tabIndex;
    return index !== undefined && this.isTabOpen(index) ? index : undefined;
  }

  override getGuideUI(uid: number) {
    return super.getGuideUI(uid) ?? this.pages.get(this.tab.selectedIndex)?.getGuideUI(uid);
  }

  override redraw() {
    super.redraw();
    const page = this.pages.get(this.tab.selectedIndex);
    if (page?.isOpen) page.redraw();
  }

  override async renew() {
    await super.renew();
    await Promise.all([...this.pages.values()].filter(({ isOpen }) => isOpen).map(page => page.renew()));
  }

  override shut() {
    for (const page of this.pages.values()) page.shut();
    super.shut();
  }

  override dispose() {
    for (const page of this.pages.values()) {
      page.dispose();
      safely(() => page.finalClose());
    }
    super.dispose();
  }

  /** The tabs are other ones: pages that are still there go on. Without the one that was seen, nothing of it stays open. */
  protected renewTabs() {
    const { tab, pages } = this;
    const seen = pages.get(tab.selectedIndex);
    const types = this.getSubNameList();
    this.pages = new Map();
    for (const page of pages.values()) {
      const index = types.indexOf(page.constructor as SubClass);
      if (index >= 0) this.pages.set(index, page);
      else this.closePage(page);
    }
    const index = types.indexOf(seen?.constructor as SubClass);
    if (index < 0) ViewMgr.it.closeDialogs(this);
    for (const item of tab.items) item.destroy();
    this.addTabItems();
    tab.selectedIndex = -1;
    tab.selectedIndex = Math.max(index, 0);
  }

  private closePage(page: BaseSubMediator) {
    page.shut();
    page.takeApart();
    safely(() => page.finalClose());
  }

  private select(index: number) {
    const type = this.getSubNameList()[index];
    if (!type || this.pages.has(index)) this.showPage(index);
    // The first one comes by `load`.
    else if (!isAhead()) this.openPage(new type(), index);
  }

  private async openPage(page: BaseSubMediator, index: number) {
    page.container = this;
    page.isBuiltAhead &&= this.isBuiltAhead;
    page._args = this.getSubArgs(index);
    this.pages.set(index, page);
    const show = () => {
      // Its tab may have gone while the screen opened.
      if (page.isShut) return;
      (this.ui.boxPage ?? this.ui).addChild(Object.assign(page.ui, { left: 0, right: 0, top: 0, bottom: 0 }));
      this.ui.stageResized();
      page.open();
      this.showPage(this.tab.selectedIndex);
    };
    const opened = await ViewMgr.it.start(page, () => {
      if (this.isOpen) show();
      else this.showFirst = show;
    });
    if (opened) return;
    // Tabs may have moved meanwhile.
    for (const [at, other] of this.pages) if (other === page) this.pages.delete(at);
    page.shut();
    page.dispose();
  }

  private showPage(index: number) {
    for (const [at, other] of this.pages) if (other.isOpen) other.ui.visible = at === index;
    const page = this.pages.get(index);
    // A page that still loads comes here again.
    if (page && !page.isOpen) return;
    if (page) Stage.it.reveal(page.ui);
    (page ?? this).asking(() => {
      page?.byTabChanged();
      this.onTabChanged(page, index);
    });
  }
}

/*
 * A hub page with one tab for each entry of hubTabs, each tab with a picture and a badge. It asks
 * for the tab whose function id came as the argument. addTabItems builds the pictures in the order
 * of the tabs, and onTabChanged later uses one index for both, so the two lists must stay in step.
 */
import { DyRankActivityViewUI } from '@gen/ui/dynamicActivity/dyRankActivity/DyRankActivityViewUI';
import type { eOpenRefId } from '@/data/constants';
import { HubMediator } from '@/game/view/common/HubMediator';
import { CommonSystemTipScript } from '@/game/view/common/script/CommonSystemTipScript';
import { showCurrencies } from '@/game/view/common/showCurrencies';
import { RPMgr } from '@/qj/redpoint/RPMgr';
import type { BaseSubMediator } from '@/qj/window/BaseSubMediator';
import { type HubTab, hubTabs, tabPath } from './hubTabs';
import { DyRankActivityTab } from './item/DyRankActivityTab';

/**
 * Where people of the city compete and are celebrated: the races, and who belongs to them. `_args` is the function
 * whose tab the player wants to see.
 */
export class DyRankActivityNewView extends HubMediator<DyRankActivityViewUI, HubTab, eOpenRefId | undefined> {
  static readonly NAME = 'DyRankActivityNewView';

  /**
   * One picture for each tab, at the same index as in tabs.
   */
  private pictures: DyRankActivityTab[] = [];

  init() {
    this.setViewComponent(new DyRankActivityViewUI());
  }

  protected override wantedTab() {
    const index = this.tabs.findIndex(({ fnId }) => fnId === this.getArgs());
    // findIndex gives -1 when no tab has the wanted id; undefined then says that there is no wish,
    // where -1 could be taken for an index.
    return index < 0 ? undefined : index;
  }

  protected findTabs() {
    return hubTabs();
  }

  override addTabItems() {
    // Emptied first, or a second call would leave the old pictures in front and shift the indexes
    // that onTabChanged relies on.
    this.pictures = [];
    for (const one of this.tabs) {
      const item = this.tab.addItem('');
      const picture = item.addChild(new DyRankActivityTab());
      picture.setData(one.icon, one.name);
      this.pictures.push(picture);
      RPMgr.setNode(item, tabPath(one));
    }
  }

  override onTabChanged(_page: BaseSubMediator | undefined, index: number) {
    const { name, resources, help } = this.tabs[index]!;
    for (const [i, picture] of this.pictures.entries()) picture.isSelect = i === index;
    this.setTitle(name);
    // resources is a function, so the currencies are looked up when the tab is chosen.
    showCurrencies(this.ui, resources());
    this.ui.btnTips.getComponent(CommonSystemTipScript)!.sysId = help;
  }
}

import { NotifyName } from '@/data/NotifyName';
import type { NotificationName } from '@/qj/facade/Notification';
import { BaseTabMediator, type SubClass, type TabUI } from '@/qj/window/BaseTabMediator';

/** A screen whose tabs come and go with what runs. The pages that stay don't notice it. */
// biome-ignore lint/suspicious/noExplicitAny: most screens are opened without any
export abstract class HubMediator<UI extends TabUI, One extends { page: SubClass }, Args = any> extends BaseTabMediator<
  UI,
  Args
> {
  protected tabs = this.findTabs();

  /** Those of this moment. */
  protected abstract findTabs(): One[];

  override getSubNameList() {
    return this.tabs.map(({ page }) => page);
  }

  override listNotificationInterests(): NotificationName[] {
    return [NotifyName.MAIN_CITY_UPDATE_ICON];
  }

  override draw() {
    const tabs = this.findTabs();
    if (tabs.length === this.tabs.length && tabs.every(({ page }, i) => page === this.tabs[i]!.page)) return;
    this.tabs = tabs;
    this.renewTabs();
  }
}

/*
 * Opens the dialog for a pack's code and hands it the item from the bag; the dialog's module is
 * imported only when it is asked for.
 */
import { openView } from '@/game/view/common/openView';
import type { ItemVO } from '@/game/view/item/ItemVO';
import { BaseProxy, proxy } from '@/qj/facade/BaseProxy';

/** Gift packs that open with a code. */
export class CdkProxy extends BaseProxy {
  static readonly NAME = 'CdkProxy';
  static get re() {
    return proxy(CdkProxy);
  }

  openCdkView(item: ItemVO) {
    return openView(async () => (await import('./CdkDialog')).CdkDialog, item);
  }
}

/*
 * Asks once for both lists of records and keeps them, so that changing the tab draws from memory.
 * The tab index picks the records and the matching hint.
 */
import type { net } from '@gen/net';
import { ClothingSuitShowRecordDialogUI } from '@gen/ui/clothingSuitShow/ClothingSuitShowRecordDialogUI';
import { Language } from '@/data/Language';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { ClothingSuitShowProxy } from './ClothingSuitShowProxy';

const HINTS = [
  ['还没有人来点赞', '发几张请柬，客人就来了'],
  ['还没有互相帮过忙', '向好友借一套，或者借出一套'],
] as const;

/** Who has liked the player's shows, and who has helped whom. It is opened with the tab. */
export class ClothingSuitShowRecordDialog extends BaseMediator<ClothingSuitShowRecordDialogUI, number | undefined> {
  static readonly NAME = 'ClothingSuitShowRecordDialog';

  private records: net.FashionShowRecord[][] = [];

  init() {
    this.toDialog();
    this.setViewComponent(new ClothingSuitShowRecordDialogUI());
  }

  override onInitUI() {
    const { tab } = this.ui;
    tab.labels = [Language.z13, Language.z12].join(',');
    // Set before the handler, so that choosing the first tab does not draw while there are no
    // records yet.
    tab.selectedIndex = this.getArgs() ?? 0;
    tab.onSelect = () => this.draw();
  }

  override async askServer() {
    const { like, help } = await ClothingSuitShowProxy.re.requestRecords();
    this.records = [like, help];
    // The dialog may have been closed while the reply was on its way.
    if (!this.isShut) this.draw();
  }

  override draw() {
    const { tab, list, boxEmpty } = this.ui;
    const records = this.records[tab.selectedIndex];
    [boxEmpty.lbEmpty.text, boxEmpty.lbEmptyHint.text] = HINTS[tab.selectedIndex]!;
    // Before the reply the records are undefined, not empty, so the empty notice stays hidden
    // until the server has really answered with none.
    boxEmpty.visible = records?.length === 0;
    list.array = records ?? [];
  }
}

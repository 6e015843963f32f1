/*
 * Lists the furniture types, of which at most one is open. The list holds nothing but ids; which
 * row is open is decided while rendering by comparing with opened, so toggle changes that field
 * and refreshes. A change of items redraws the rows as well.
 */
import { CmdCode } from '@gen/net';
import { MakeViewUI } from '@gen/ui/manor/MakeViewUI';
import { eOpenRefId } from '@/data/constants';
import { ManorTypeRefMgr } from '@/data/ref/ManorTypeRefMgr';
import { showCurrencies } from '@/game/view/common/showCurrencies';
import { BaseMediator } from '@/qj/window/BaseMediator';

const MATERIALS = [208001, 208002, 208003];

/** Furniture to make, by type; a type opens and closes with a tap. */
export class MakeView extends BaseMediator<MakeViewUI> {
  static readonly NAME = 'MakeView';
  static readonly fnId = eOpenRefId.manor;

  override _atlasNames = ['manor'];
  /**
   * The id of the open type, with 0 for none; no type may therefore have the id 0.
   */
  private opened = 1;

  init() {
    this.setViewComponent(new MakeViewUI());
  }

  override listNotificationInterests() {
    return [CmdCode.ItemBc];
  }

  override handleNotification() {
    this.ui.list.refresh();
  }

  override onInitUI() {
    const { ui } = this;
    showCurrencies(ui, MATERIALS);
    ui.list.renderHandler = (cell, _, type) => {
      cell.setData(type, type === this.opened);
      cell.boxHead.onClick(() => this.toggle(type));
    };
    ui.list.array = ManorTypeRefMgr.it.getRefs().map(({ id }) => id);
  }

  private toggle(type: number) {
    // With 3 open, a tap on 3 closes it, and a tap on 5 closes 3 and opens 5 in one step.
    this.opened = this.opened === type ? 0 : type;
    this.ui.list.refresh();
  }
}

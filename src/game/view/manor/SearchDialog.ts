/*
 * Searches by name, over all types, the furniture that may go into the managed area. Each change
 * of the text builds the list anew, and a chosen entry goes to the callback from the arguments.
 */
import { SearchDialogUI } from '@gen/ui/manor/SearchDialogUI';
import { ManorTypeRefMgr } from '@/data/ref/ManorTypeRefMgr';
import { ItemVO } from '@/game/view/item/ItemVO';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { ManorProxy } from './ManorProxy';

/** Finds furniture for the managed area by its name. */
export class SearchDialog extends BaseMediator<SearchDialogUI, [choose: (refId: number) => Promise<void>]> {
  static readonly NAME = 'SearchDialog';

  init() {
    this.toDialog();
    this.setViewComponent(new SearchDialogUI());
  }

  override onInitUI() {
    const { input, list } = this.ui;
    list.renderHandler = (cell, _, refId) => cell.setData(refId, ManorProxy.re.countFree(refId));
    // What was being placed is in its place before the estate is seen again.
    list.onSelect = async (_, refId) => {
      await this.getArgs()[0](refId);
      this.onBtnClose();
    };
    input.onInput = text => this.find(text);
    input.onChange = text => this.find(text);
    // Every name contains the empty text, so the dialog opens with the full list.
    this.find('');
  }

  private find(text: string) {
    const { list, boxEmpty } = this.ui;
    // ManorProxy gives furniture by parent type, so the types are joined before names are
    // compared.
    const all = ManorTypeRefMgr.it.getRefs().flatMap(({ id }) => ManorProxy.re.getFurnitureForArea(id));
    // Spaces around the text do not count, but upper and lower case do.
    list.array = all.map(({ refId }) => refId).filter(refId => new ItemVO(refId).itemName.includes(text.trim()));
    boxEmpty.visible = !list.array.length;
  }
}

/*
 * Asks for a name, starting from the old one, sends it and closes. A subclass swaps `oldName` and
 * `rename` to name something else.
 */
import { ManorRenameViewUI } from '@gen/ui/manor/ManorRenameViewUI';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { ManorProxy } from './ManorProxy';

/** Gives the manor another name. */
export class ManorRenameView extends BaseMediator<ManorRenameViewUI, number | undefined> {
  static readonly NAME: string = 'ManorRenameView';

  init() {
    this.toDialog();
    this.setViewComponent(new ManorRenameViewUI());
  }

  override onInitUI() {
    const { input, btnConfirm } = this.ui;
    input.text = this.oldName;
    btnConfirm.onClick(async () => {
      // The dialog waits for the request; if that rejects, it stays open with the typed text.
      await this.rename(input.text.trim());
      this.onBtnClose();
    });
  }

  protected get oldName() {
    return ManorProxy.re.name;
  }

  protected rename(name: string): Promise<unknown> {
    return ManorProxy.re.sendRename(name);
  }
}

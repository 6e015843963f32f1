/*
 * Draws one group of the server list, with another background when selected.
 */
import { ServerGroupItemUI } from '@gen/ui/login/item/ServerGroupItemUI';

export class ServerGroupItem extends ServerGroupItemUI {
  setData(name: string, selected: boolean) {
    this.labelName.text = name;
    this.imgBg.skin = selected ? 'card-hot' : 'card';
  }
}

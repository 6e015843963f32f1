/*
 * Turns the manor's rename window into one for the room by supplying the title, the present name
 * and the request that saves the new one.
 */
import { PlayerProxy } from '@/data/PlayerProxy';
import { ManorRenameView } from '@/game/view/manor/ManorRenameView';

/** Gives the player's room another name. */
export class MansionRenameView extends ManorRenameView {
  static override readonly NAME = 'MansionRenameView';

  override onInitUI() {
    this.setTitle('给小屋起名');
    super.onInitUI();
  }

  protected override get oldName() {
    return PlayerProxy.re.mansionName;
  }

  protected override rename(name: string) {
    return PlayerProxy.re.requestPlayerMansionSave(name);
  }
}

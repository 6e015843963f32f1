/*
 * Tells the outcome of a sent helper with a text, a face and the reward items; when the window
 * finally closes, the same items fly off as an effect.
 */
import type { net } from '@gen/net';
import { LeafEventResultDialogUI } from '@gen/ui/leafEvent/LeafEventResultDialogUI';
import { eOpenRefId } from '@/data/constants';
import { GameUtil } from '@/game/view/common/GameUtil';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { BaseMediator } from '@/qj/window/BaseMediator';

type Args = [text: string, success: boolean, reward: net.CmdItemVO[]];

const CELL = 152;

/** How it went with somebody who lent a hand on the road. */
export class ResultDialog extends BaseMediator<LeafEventResultDialogUI, Args> {
  static readonly NAME = 'ResultDialog';
  static readonly fnId = eOpenRefId.industry;

  init() {
    this.toDialog();
    this.setViewComponent(new LeafEventResultDialogUI());
  }

  private get items() {
    return ItemUtils.server2itemList(this.getArgs()[2]);
  }

  override onInitUI() {
    const { ui, items } = this;
    const [text, success] = this.getArgs();
    ui.labCount.text = text;
    ui.imgFace.skin = success ? 'icon/party-popper' : 'icon/handshake';
    // Centres the row, counted as 152 per item less 24: with a width of 750 and 3 items, (750 -
    // 432) / 2 puts it at 159.
    ui.listItem.x = (ui.width - items.length * CELL + 24) / 2;
    ui.listItem.array = items;
  }

  override finalClose() {
    GameUtil.showItemCountFlyEffectByItemVO(this.items);
  }
}

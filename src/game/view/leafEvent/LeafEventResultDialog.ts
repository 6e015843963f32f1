/*
 * Shows the outcome of an event with a text, a face and the items it brought. onInitUI turns the
 * server's reward into items and keeps them in a field, from which finalClose takes them for the
 * flying effect.
 */
import type { net } from '@gen/net';
import { LeafEventResultDialogUI } from '@gen/ui/leafEvent/LeafEventResultDialogUI';
import { GameUtil } from '@/game/view/common/GameUtil';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import type { ItemVO } from '@/game/view/item/ItemVO';
import { Ease, Tween } from '@/qj/engine';
import { BaseMediator } from '@/qj/window/BaseMediator';
import type { BuildingRandomEventVO } from './BuildingRandomEventVO';
import { resultText, shownReward } from './eventTexts';

type Args = [event: BuildingRandomEventVO, success: boolean, chooseRefId: number, reward: net.CmdItemVO[]];

const CELL = 152;

/** How an event ended. */
export class LeafEventResultDialog extends BaseMediator<LeafEventResultDialogUI, Args> {
  static readonly NAME = 'LeafEventResultDialog';

  private items: ItemVO[] = [];

  init() {
    this.toDialog();
    this.setViewComponent(new LeafEventResultDialogUI());
  }

  override onInitUI() {
    const { imgFace, labCount, listItem } = this.ui;
    const [event, success, chosen, reward] = this.getArgs();
    this.items = ItemUtils.server2itemList(shownReward(reward));
    labCount.text = resultText(event.eventRef, success, chosen);
    imgFace.skin = success ? 'icon/party-popper' : 'icon/face-with-hand-over-mouth';
    // The face grows from 0.2 to full size about this point, so it is set before the tween starts.
    imgFace.origin.set(80);
    imgFace.scale.set(0.2);
    Tween.to(imgFace.scale, { x: 1, y: 1 }, 300, Ease.backOut);
    // Centres the row: each item takes 152, less 24 after the last. Three items make 3 * 152 - 24
    // = 432, which in a width of 750 start at 159.
    listItem.x = (this.ui.width - this.items.length * CELL + 24) / 2;
    listItem.array = this.items;
  }

  override finalClose() {
    GameUtil.showItemCountFlyEffectByItemVO(this.items);
  }
}

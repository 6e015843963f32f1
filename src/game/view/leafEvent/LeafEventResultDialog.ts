import type { net } from '@gen/net';
import { LeafEventResultDialogUI } from '@gen/ui/leafEvent/LeafEventResultDialogUI';
import { eBUILDING_RANDOM_EVENT_TYP, eCURRENCY_INITIAL_TYPE } from '@/data/constants';
import { GameUtil } from '@/game/view/common/GameUtil';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import type { ItemVO } from '@/game/view/item/ItemVO';
import { Ease, Tween } from '@/qj/engine';
import { BaseMediator } from '@/qj/window/BaseMediator';
import type { BuildingRandomEventVO } from './BuildingRandomEventVO';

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
    labCount.text = resultText(event, success, chosen);
    imgFace.skin = success ? 'icon/party-popper' : 'icon/face-with-hand-over-mouth';
    imgFace.origin.set(80);
    imgFace.scale.set(0.2);
    Tween.to(imgFace.scale, { x: 1, y: 1 }, 300, Ease.backOut);
    listItem.x = (this.ui.width - this.items.length * CELL + 24) / 2;
    listItem.array = this.items;
  }

  override finalClose() {
    GameUtil.showItemCountFlyEffectByItemVO(this.items);
  }
}

/** The council's experience goes without a word. */
export function shownReward(reward: readonly net.CmdItemVO[]) {
  const exp = reward.findIndex(({ itemRefId }) => itemRefId === eCURRENCY_INITIAL_TYPE.MANAGER_EXP);
  return reward.filter((_, index) => index !== exp);
}

export function resultText({ eventRef }: Pick<BuildingRandomEventVO, 'eventRef'>, success: boolean, chosen: number) {
  if (eventRef.type === eBUILDING_RANDOM_EVENT_TYP.choice && chosen) {
    return chosen === 1 ? eventRef.result1 : eventRef.result2;
  }
  return success ? eventRef.text1 : eventRef.text2;
}

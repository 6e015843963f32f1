/*
 * Dialog that tells how an event on the road turned out. The caller passes an Outcome with text,
 * items and success; the dialog shows it and lets the items fly in when it finally closes.
 */
import { MainlineDecisionResultViewUI } from '@gen/ui/mainline/MainlineDecisionResultViewUI';
import { GameUtil } from '@/game/view/common/GameUtil';
import { ItemUtils, type Received } from '@/game/view/item/ItemUtils';
import { Ease, Tween } from '@/qj/engine';
import { BaseMediator } from '@/qj/window/BaseMediator';

/**
 * Items are in the form the server sends and are converted here. Leaving out `failed` counts as
 * success.
 */
export interface Outcome {
  text: string;
  items: readonly Received[];
  failed?: boolean;
}

/** What came of a decision, or of somebody who was sent. */
export class MainlineDecisionResultView extends BaseMediator<MainlineDecisionResultViewUI, Outcome> {
  static readonly NAME = 'MainlineDecisionResultView';

  init() {
    this.toDialog();
    this.setViewComponent(new MainlineDecisionResultViewUI());
  }

  override onInitUI() {
    const { imgFace, lbResult, list } = this.ui;
    const { text, items, failed } = this.getArgs();
    lbResult.text = text;
    imgFace.skin = failed ? 'icon/face-with-hand-over-mouth' : 'icon/party-popper';
    imgFace.origin.set(70);
    // The face begins at a fifth of its size and grows to full size in 300 ms, with the slight
    // overshoot of backOut.
    imgFace.scale.set(0.2);
    Tween.to(imgFace.scale, { x: 1, y: 1 }, 300, Ease.backOut);
    list.array = ItemUtils.server2itemList(items);
  }

  override finalClose() {
    GameUtil.showItemCountFlyEffectByItemVO(ItemUtils.server2itemList(this.getArgs().items));
  }
}

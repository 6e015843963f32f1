/*
 * Presents the reply to a reading: name and text of the sign, then either the buff or a box for a
 * reading without one. The reward from the same reply is shown when the window closes.
 */
import type { net } from '@gen/net';
import { AstrologyResultUI } from '@gen/ui/observatory/AstrologyResultUI';
import { showReward } from '@/game/view/item/showReward';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { ObservatoryProxy } from './ObservatoryProxy';

/** What the stars say, and what they give for the next stage. */
export class AstrologyResult extends BaseMediator<AstrologyResultUI, net.CmdObservatoryDivineRspMsg> {
  static readonly NAME = 'AstrologyResult';

  init() {
    this.toDialog();
    this.setViewComponent(new AstrologyResultUI());
  }

  override onInitUI() {
    const { lbSign, boxBuff, boxFeedback, btnSure } = this.ui;
    const { activityId, signRefId, buffRefId } = this.getArgs();
    const refs = ObservatoryProxy.re.getRefMgr(activityId);
    const sign = refs.getRef('observatorySignRef', signRefId)!;
    // May be undefined, unlike the sign, so exactly one of the two boxes below is visible.
    const buff = refs.getRef('observatoryBuffRef', buffRefId);
    this.setTitle(sign.name);
    lbSign.text = sign.desc;
    boxBuff.visible = !!buff;
    boxFeedback.visible = !buff;
    if (buff) boxBuff.setData(buff, true);
    btnSure.onClick(event => this.onBtnClose(event));
  }

  override finalClose() {
    // Done here and not in the button's handler, so the reward isn't bound to that one way of
    // closing.
    showReward(this.getArgs().reward);
  }
}

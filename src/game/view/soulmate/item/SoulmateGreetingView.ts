/*
 * Shows what a soulmate says and sends the daily greeting. Until setData has run, neither the
 * bubble nor the hand is bound; it ties both to one refId, and each line reaches the bubble
 * through say.
 */
import { CmdCode } from '@gen/net';
import { SoulmateGreetingViewUI } from '@gen/ui/soulmate/SoulmateGreetingViewUI';
import { UIHelper } from '@/game/view/common/UIHelper';
import { speak } from '@/game/view/talent/liveliness';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import type { UIComponent } from '@/qj/engine';
import { RPMgr } from '@/qj/redpoint/RPMgr';
import { SoulmateProxy } from '../SoulmateProxy';
import { SoulmateUtil } from '../SoulmateUtil';
import { RPSoulmatePath } from '../soulmateCtrl';
import { TOUCH_INTIMACY } from '../soulmateRules';

/** What he says, and the hand that greets him once a day. */
export class SoulmateGreetingView extends SoulmateGreetingViewUI {
  onGreeted = () => {};

  constructor() {
    super();
    // Its tail points to him.
    this.imgBubble.scale.x = -1;
    // A scale of -1 flips the image about its own x, so it is moved right by the width of the box.
    this.imgBubble.x = this.boxSpeech.width;
    this.lbTouch.text = `打招呼 +${TOUCH_INTIMACY}`;
  }

  /** He begins to talk. */
  setData(refId: number) {
    UIHelper.bindClick(this.boxSpeech, () => this.say(SoulmateUtil.getTalk(refId, this.lbSpeech.text)));
    UIHelper.bindClick(this.btnTouch, ({ target }) => this.greet(refId, target));
    RPMgr.setNode(this.btnTouch, RPSoulmatePath.touch(refId));
    this.say(SoulmateUtil.getTalk(refId));
  }

  say(text: string) {
    speak(this.boxSpeech, this.lbSpeech, text);
  }

  private async greet(refId: number, target: UIComponent) {
    BeMgr.it.bindCode(target, CmdCode.SoulmateDailyTouch);
    // A refused greeting throws here, so onGreeted runs after a success alone.
    await SoulmateProxy.re.sendDailyTouch(refId);
    this.onGreeted();
  }
}

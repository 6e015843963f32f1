/*
 * Shows the player and a rival face to face, gives each a random shout, and closes after 2600 ms
 * or on a tap. Unless stillness is wanted, both figures slide in and the rival's bubble follows at
 * 700 ms. finalClose then hands control back to the opener through done.
 */
import type { net } from '@gen/net';
import { InvestFightViewUI } from '@gen/ui/invest/fight/InvestFightViewUI';
import { GlobalData } from '@/data/GlobalData';
import { DressHelper } from '@/game/view/dress/DressHelper';
import { DressProxy } from '@/game/view/dress/DressProxy';
import { Ease, Tween, wantsStillness } from '@/qj/engine';
import { pick } from '@/qj/util/chance';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { SHOUTS } from './investWords';

interface Meeting {
  rival: net.ICmdInvestPlayer;
  look: readonly number[];
  done: () => void;
}

const AWAY = 380;
const COME_MS = 420;
const ANSWER_MS = 700;
const LASTS_MS = 2600;

/** Two who want one point meet on the pier, and say so. A tap goes on. */
export class InvestFightView extends BaseMediator<InvestFightViewUI, Meeting> {
  static readonly NAME = 'InvestFightView';

  init() {
    this.setViewComponent(new InvestFightViewUI());
  }

  override onInitUI() {
    const { ui } = this;
    const { rival, look } = this.getArgs();
    DressHelper.putModelWithClothes(ui.boxOwn, DressProxy.re.shownLook);
    DressHelper.putModelWithClothes(ui.boxRival, look);
    ui.lbOwnName.text = GlobalData.player.nickname;
    ui.lbRivalName.text = rival.playerName!;
    ui.lbOwn.text = pick(SHOUTS.attack)!;
    ui.lbRival.text = pick(SHOUTS.defend)!;
    ui.onClick(() => this.onBtnClose());
    ui.timer.once(LASTS_MS, () => this.onBtnClose());
    // Texts, figures and the closing timer are all set before this return, so who wants stillness
    // sees the whole scene at once, with both bubbles.
    if (wantsStillness()) return;
    for (const [box, way] of [
      [ui.boxOwn, -1],
      [ui.boxRival, 1],
    ] as const) {
      const { x } = box;
      // The laid-out x is the goal: the own box starts 380 to the left of it, the rival's 380 to
      // the right.
      box.x = x + way * AWAY;
      Tween.to(box, { x }, COME_MS, Ease.backOut);
    }
    ui.sayRival.visible = false;
    ui.timer.once(ANSWER_MS, () => {
      ui.sayRival.visible = true;
    });
  }

  override finalClose() {
    this.getArgs().done();
  }
}

/*
 * Presents the rival of the stage with picture, name and words, and sets his power against the
 * player's. `onInitUI` fills in what stays the same while the window is open and binds the
 * buttons, `draw` writes the figures that can change. Both buttons close the window before they
 * lead on.
 */
import { CmdCode } from '@gen/net';
import { MainlineNegotiateViewUI } from '@gen/ui/mainline/MainlineNegotiateViewUI';
import { JudgeColor } from '@/data/constants';
import { MathUtil } from '@/data/MathUtil';
import { UIHelper } from '@/game/view/common/UIHelper';
import { FightUtil } from '@/game/view/fight/FightUtil';
import { growStronger } from '@/game/view/talent/growStronger';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { personPicture } from './item/MainlineRoad';
import { MainlineProxy } from './MainlineProxy';
import { wordsOf } from './mainlineRules';

/** Who waits at the end of the stage says his piece; then one fights, or comes back stronger. */
export class MainlineNegotiateView extends BaseMediator<MainlineNegotiateViewUI, [fight: () => void]> {
  static readonly NAME = 'MainlineNegotiateView';

  init() {
    this.toDialog();
    this.setViewComponent(new MainlineNegotiateViewUI());
  }

  override onInitUI() {
    const { ui } = this;
    const [fight] = this.getArgs();
    const { place, rival } = MainlineProxy.re;
    const { nickname, figure } = rival;
    ui.imgPerson.skin = personPicture(figure);
    ui.lbName.text = nickname;
    ui.lbWords.text = wordsOf(place).before;
    const grow = growStronger(ui.btnGrow);
    UIHelper.bindClick(ui.btnGrow, () => {
      this.onBtnClose();
      grow();
    });
    UIHelper.bindClick(ui.btnFight, ({ target }) => {
      BeMgr.it.bindCode(target, CmdCode.MainBattle);
      this.onBtnClose();
      // The battle belongs to whoever opened the window: it came in as the argument, and this view
      // only starts it.
      fight();
    });
  }

  /** Whoever waits grows careless. */
  override draw() {
    const { lbRival, lbPower } = this.ui;
    const { re } = MainlineProxy;
    if (!re.stepRef) return;
    // `rival` is reckoned anew at each read, from the days since he came to the chapter: 36 hours
    // hand 1.5 to `rivalOf`. Hence it is read here and not kept from `onInitUI`.
    const { power } = re.rival;
    const own = FightUtil.getTotalTalentPower();
    lbRival.text = MathUtil.brief(power);
    lbPower.text = MathUtil.brief(own);
    // Equal power already counts as enough.
    lbPower.color = JudgeColor(own >= power);
  }
}

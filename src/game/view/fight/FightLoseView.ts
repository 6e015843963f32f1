/*
 * Shows the result of a lost battle from the report and occasion that FightProxy holds. When the
 * view finally closes, endFight removes the battle and announces the loss, which lets
 * FightProxy.play continue.
 */
import { FightLoseViewUI } from '@gen/ui/fight/FightLoseViewUI';
import { Language } from '@/data/Language';
import { growStronger } from '@/game/view/talent/growStronger';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { defeatTitle, isNarrowDefeat } from './defeat';
import { endFight } from './endFight';
import { FightProxy } from './FightProxy';
import { fighterPicture } from './fightPictures';
import { ResultType } from './ResultType';

/** A battle is lost: a word of comfort, and the way to do better. */
export class FightLoseView extends BaseMediator<FightLoseViewUI> {
  static readonly NAME = 'FightLoseView';

  init() {
    this.toMoment();
    this.setViewComponent(new FightLoseViewUI());
  }

  override onInitUI() {
    const { ui } = this;
    const { fightReport, occasion } = FightProxy.re;
    const [captain] = fightReport!.selfLineup.talent;
    ui.lbTitle.text = defeatTitle(isNarrowDefeat(fightReport!));
    // With an empty line-up there is no captain, and the picture stays as the layout has it.
    if (captain) ui.imgCaptain.skin = fighterPicture(captain.talentRefId, 'hit');
    ui.lbText.text = occasion.comfort ?? Language.p398;
    ui.onClick(() => this.onBtnClose());
    const grow = growStronger(ui.btnGrow, fightReport!.selfLineup.talent);
    ui.btnGrow.onClick(() => {
      // Must be set before closing: play() reads onward once the end is announced, and runs it
      // after the occasion's follow.
      FightProxy.re.onward = grow;
      this.onBtnClose();
    });
  }

  override finalClose() {
    endFight(ResultType.lose);
  }
}

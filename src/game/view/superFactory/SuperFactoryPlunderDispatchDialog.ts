/*
 * Turns the crew picker of SuperFactoryDispatchDialog into one for ambushes by giving it other
 * rules, texts and UI. Who may go depends on being at home and on the plunders left, which
 * SuperFactoryProxy counts. A tap on somebody at home but tired offers rest instead of a place in
 * the crew.
 */
import { CmdCode } from '@gen/net';
import { SuperFactoryPlunderDispatchDialogUI } from '@gen/ui/superFactory/SuperFactoryPlunderDispatchDialogUI';
import { Language } from '@/data/Language';
import { bestRaiders, canPlunder, isHome } from './crews';
import { CREW } from './factoryRules';
import { restTalent } from './restTalent';
import { SuperFactoryDispatchDialog } from './SuperFactoryDispatchDialog';
import { SuperFactoryProxy } from './SuperFactoryProxy';

/** Who lies in wait for others: five who are at home and not tired. */
export class SuperFactoryPlunderDispatchDialog extends SuperFactoryDispatchDialog {
  static override readonly NAME = 'SuperFactoryPlunderDispatchDialog';

  protected override readonly canGo = canPlunder;
  protected override readonly best = bestRaiders;
  protected override readonly tooFew = Language.p740;
  protected override readonly tooMany = `埋伏的树丛只藏得下${CREW}位`;

  protected override makeUI() {
    return new SuperFactoryPlunderDispatchDialogUI();
  }

  override listNotificationInterests() {
    return [CmdCode.SuperFactoryPlunderList, CmdCode.SuperFactoryPlunderBuyCount];
  }

  protected override captionOf(talentRefId: number) {
    // No known count and a count of 0 both read as tired, just as canPlunder treats them.
    const left = SuperFactoryProxy.re.getPlunderCount(talentRefId)?.surplusCount;
    return left ? `${left}次 · ` : '累了 · ';
  }

  protected override turn(talentRefId: number) {
    // canPlunder means at home with plunders left, so being at home without it can only mean
    // tired. Somebody who is away goes to the inherited turn, tired or not.
    return isHome(talentRefId) && !canPlunder(talentRefId) ? restTalent(talentRefId) : super.turn(talentRefId);
  }
}

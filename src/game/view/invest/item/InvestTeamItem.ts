/*
 * Draws one team as a card with its first talent's picture and the summed power of all its
 * talents. A team whose first talent has no ref counts as not yet formed, and a non-empty reason
 * marks one that can't go.
 */
import type { net } from '@gen/net';
import { InvestTeamItemUI } from '@gen/ui/invest/item/InvestTeamItemUI';
import { Language } from '@/data/Language';
import { MathUtil } from '@/data/MathUtil';
import { PathUtil } from '@/data/PathUtil';
import { TalentRefMgr } from '@/data/ref/TalentRefMgr';
import { FightUtil } from '@/game/view/fight/FightUtil';
import { InvestUtils } from '../InvestUtils';

const [CAN, CANT] = ['#1EA009', '#94674A'];

/** A team among those to choose from, and whether it can go. */
export class InvestTeamItem extends InvestTeamItemUI {
  setData(team: net.ICmdInvestTeam, isChosen = false, reason = '') {
    const ids = team.talents?.map(({ talentId }) => talentId!) ?? [];
    const first = TalentRefMgr.it.getTalentRefById(ids[0] ?? 0);
    this.pressedScale = 0.96;
    // Being chosen comes first, so a chosen team keeps the hot card even with a reason against it.
    this.imgCard.skin = isChosen ? 'card-hot' : first && !reason ? 'card' : 'card-off';
    this.imgFrame.skin = first ? PathUtil.getItemQualityBg(first.order) : 'item-empty';
    if (first) PathUtil.getPaintingHeadBg(first, this.imgHead);
    else this.imgHead.skin = 'icon-plus';
    this.lbName.text = InvestUtils.teamName(team.id!);
    // Powers of 100, 200 and 300 are added up to 600 before brief shortens the number.
    this.lbPower.text = first ? MathUtil.brief(ids.reduce((sum, id) => sum + FightUtil.getTalentPower(id), 0)) : '';
    this.lbState.text = !first ? '去组建' : reason || Language.m190;
    this.lbState.color = first && !reason ? CAN : CANT;
  }
}

/*
 * Builds the rich text that tells players their chances in both kinds of recruiting, then explains
 * wishes, fragments and the daily ticket top-up. The figures are read from recruitRules at the
 * time of the call, so the text follows the tables.
 */
import { ItemColor } from '@/data/constants';
import { gradeNames } from '@/game/view/draw/gradeNames';
import { HtmlUtil } from '@/qj/util/HtmlUtil';
import { overallRatesOf, ratesOf, recruitRef, ticketsForDiamonds, WISH_WEIGHT } from './recruitRules';
import { TalentRecruitProxy } from './TalentRecruitProxy';

/**
 * Rounds to two places, and Number drops trailing zeros: 12.5 gives 12.5%, 3 gives 3%.
 */
const percent = (rate: number) => `${Number(rate.toFixed(2))}%`;

function kindText(title: string, type: number) {
  const { sureOrder, sureWithin } = recruitRef(type);
  const overall = overallRatesOf(type);
  // Index 0 is grade 1, hence i + 1 for name and colour.
  const lines = ratesOf(type).map((rate, i) => {
    const name = HtmlUtil.color(`${gradeNames()[i + 1]}伙伴`, ItemColor[i + 1]!);
    return `${name} ${percent(rate)}（含保底${percent(overall[i]!)}）`;
  });
  const promise = `每${sureWithin}次以内必得${gradeNames()[sureOrder]}或更高品质的伙伴，得到后重新计数。`;
  return `${title}<br>${lines.join('<br>')}<br>${promise}`;
}

/** How likely everybody is, as it is. */
export const oddsText = () =>
  [
    kindText('一、招募券招募', TalentRecruitProxy.TypeTicket),
    kindText('二、友情点招募', TalentRecruitProxy.TypePoint),
    `三、心愿单<br>心愿伙伴在同品质伙伴中出现的机会是别人的${WISH_WEIGHT}倍，各品质的概率不变。同品质的其他伙伴机会均等。`,
    '四、碎片<br>已经在你身边的伙伴再次出现时，会留下碎片，可用于进修。',
    `五、用钻石补招募券<br>第一天能补${ticketsForDiamonds(true)}张，以后每天${ticketsForDiamonds(false)}张。`,
  ].join('<br><br>');

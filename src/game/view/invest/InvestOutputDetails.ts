/*
 * Explains in one rich text how output, cost and carried coins come about at a point. Each draw
 * takes its figures anew from offerFor, which the team list uses too, and from the rules, so
 * explanation and offer agree.
 */
import { InvestOutputDetailsUI } from '@gen/ui/invest/InvestOutputDetailsUI';
import { Language } from '@/data/Language';
import { InvestCityRefMgr, InvestPointRefMgr } from '@/data/ref/InvestRefMgr';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { InvestProxy } from './InvestProxy';
import { neighboursOf, offerFor } from './investOffer';
import { CROWD_COST, effectOf, FRIENDS_BONUS } from './investRules';

/**
 * The tags work because draw sets innerHTML and not text.
 */
const title = (text: string) => `<font color="#D04A2F" style="family:hky">${text}</font>`;

/** How output, cost and the coins to carry come about at a point. */
export class InvestOutputDetails extends BaseMediator<InvestOutputDetailsUI, number> {
  static readonly NAME = 'InvestOutputDetails';

  init() {
    this.toDialog();
    this.setViewComponent(new InvestOutputDetailsUI());
  }

  override draw() {
    const pointId = this.getArgs();
    const { donated } = InvestProxy.re.supplies;
    const { friends, others } = neighboursOf(pointId);
    // Asked for a single hour, as the lines below speak of what each hour brings and costs.
    const { cost, output } = offerFor(pointId, 1);
    const town = InvestCityRefMgr.it.getRef(InvestPointRefMgr.it.getRef(pointId)!.cityId)!.name;
    // Empty strings make the gaps between the three parts. The saving divides the cost and isn't
    // taken off it: an effect of 25 gives 100 / 1.25, so 80% and not 75%.
    this.ui.lbText.innerHTML = [
      title(Language.m157),
      `每小时产出全城${output}秒的收入`,
      `${Language.m158}：${town}${Language.m161}${friends}支，${Language.m162}${friends * FRIENDS_BONUS}%`,
      `大秤房：产出+${effectOf(donated, 'output')}%`,
      '',
      title(Language.m159),
      `每小时花掉全城${cost}秒的收入`,
      `${Language.m160}：${Language.m163}${others}支，${Language.m164}${others * CROWD_COST}%`,
      `送饭船：消耗减到${Math.round(100 / (1 + effectOf(donated, 'saving') / 100))}%`,
      '',
      title(Language.m185),
      '携带铜币 = 每小时消耗 × 派驻时长，没用完的原样带回',
    ].join('<br/>');
  }
}

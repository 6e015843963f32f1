/*
 * Adds up what all the player's stays have brought and picks the texts that fit. It keeps nothing
 * between calls: show reads the stays from InvestProxy each time, and InvestMain calls it every
 * second.
 */
import { InvestMyInvestUI } from '@gen/ui/invest/InvestMyInvestUI';
import { eCURRENCY_INITIAL_TYPE } from '@/data/constants';
import { GlobalData } from '@/data/GlobalData';
import { Language } from '@/data/Language';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { ItemVO } from '@/game/view/item/ItemVO';
import { StringUtil } from '@/qj/util/StringUtil';
import { InvestProxy } from './InvestProxy';
import { TEAMS } from './investRules';

const { DOLLAR } = eCURRENCY_INITIAL_TYPE;

/** What the player's teams do, and what they have earned by now. */
export class InvestMyInvest extends InvestMyInvestUI {
  show() {
    const { pointInfoVOs, hasHarvest } = InvestProxy.re;
    const items: ItemVO[] = [];
    for (const point of pointInfoVOs) {
      const { seconds, goods, coins } = point.harvest;
      // The harvest counts in seconds of income: 600 seconds at a speed of 50 make 30000 coins.
      // The speed is the present one, so the sum moves when the speed does.
      const earned = seconds * GlobalData.player.makeMoneySpeed;
      // Who comes home early has coins left.
      ItemUtils.addItem(items, [
        new ItemVO(DOLLAR, point.isWorking ? earned : earned + coins),
        new ItemVO(point.getCityRef().goods, goods),
      ]);
    }
    // Less than one whole piece is left out, so 0.4 of a good doesn't show as a row.
    this.listHarvest.array = items.filter(({ count }) => count >= 1);
    const isEmpty = !this.listHarvest.array.length;
    // An empty list has three causes, asked in this order: a team is back with nothing, teams are
    // out but have only begun, or nobody is out.
    this.lbEmpty.text = hasHarvest
      ? '走得急，什么也没装上'
      : pointInfoVOs.length
        ? '刚到岛上，锅还没热。过一会儿就有收成了'
        : '码头很静。派一支队伍出海，回来就有铜钱和特产';
    this.lbEmpty.visible = isEmpty;
    this.lbTeams.text = StringUtil.format(Language.m165, `${pointInfoVOs.length}/${TEAMS}`);
    const working = pointInfoVOs.filter(({ isWorking }) => isWorking);
    this.lbWork.text = working.length ? `${working.length}支正在开工` : Language.m131;
    this.lbHint.text = hasHarvest ? `有船回港了，${isEmpty ? '接伙伴下船' : '卸货'}吧` : '';
  }
}

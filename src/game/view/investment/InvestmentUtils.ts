/*
 * Answers questions about the workshop from the tables, the bag and the state in InvestmentProxy,
 * and holds no state of its own. The check for the automatic mode runs through its conditions in
 * order and stops at the first that fails, so the player gets the message for one obstacle at a
 * time. The task texts are built from the history counts.
 */
import { eCURRENCY_INITIAL_TYPE as Item, TASK_TYPE } from '@/data/constants';
import { GlobalData } from '@/data/GlobalData';
import { Language } from '@/data/Language';
import { InvestmentRefMgr } from '@/data/ref/InvestmentRefMgr';
import { timesCell } from '@/data/timesCell';
import { GameUtil } from '@/game/view/common/GameUtil';
import { UIHelper } from '@/game/view/common/UIHelper';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { ItemVO } from '@/game/view/item/ItemVO';
import { StringUtil } from '@/qj/util/StringUtil';
import { InvestmentProxy } from './InvestmentProxy';
import { eState, friendFactor, partOf } from './investmentRules';

interface Condition {
  type: string;
  target: number;
  /**
   * The refId of the kind to be listed. A task for listings of whatever kind does not read it.
   */
  condition: number;
}

/** What is checked before the workshop takes on a project, and the words of its tasks. */
export class InvestmentUtils {
  static get isFull() {
    // Products on sale and finished ones both take up room; a project in progress does not count.
    return InvestmentProxy.re.projects.products.length >= GameUtil.getConstantRefNumber('investmentCapacity');
  }

  /** Whether the automatic mode may go on. If not, the player has read why. */
  static investmentJudge() {
    const { re } = InvestmentProxy;
    if (ItemUtils.getResItemNum(Item.INJECTION_NUM) <= 0) {
      UIHelper.showTips(Language.w90);
      UIHelper.commonBuySelectAdDialog(Item.INJECTION_NUM, Item.INJECTION_CARD);
      return false;
    }
    if (InvestmentUtils.isFull) {
      UIHelper.showTips(Language.Lang.lb31);
      return false;
    }
    const { onceCost } = InvestmentRefMgr.it.getRewardRef(GlobalData.player.level);
    const [cost] = ItemUtils.design2itemList(onceCost);
    // The bag must cover a whole project, not one step: at a cost of 200 and 5 times, 999 is too
    // little and 1000 is enough. The number of times is read from row 1.
    if (cost!.getBagCount() < cost!.count * InvestmentRefMgr.it.getRef(1)!.times) {
      UIHelper.showTips(Language.m240);
      ItemUtils.moneyNotEnough();
      return false;
    }
    // Only who has nothing in hand needs another project.
    if (re.projects.current) return true;
    const { autoRefresh, autoNotFit, autoChooseOrder } = re.getQuickConfig();
    // The project card matters just when the mode may refresh and autoNotFit is off. With a card
    // in the bag it can go on.
    if (!autoRefresh || autoNotFit || ItemUtils.getResItemNum(Item.PROJECT_CARD) > 0) return true;
    // Without a card, an offer of the chosen order or a higher one will still do: with 3 chosen,
    // an order of 4 passes.
    if (re.projects.isInvestmentInfoVO(eState.notAccepted, autoChooseOrder)) return true;
    ItemUtils.showCustomItemDetailWithLog(new ItemVO(Item.PROJECT_CARD));
    UIHelper.showTips(Language.m241);
    return false;
  }

  /** What a reward cell holds for an order. */
  static getItemReward(cell: string, order: number, isWithFriend = false) {
    return ItemUtils.design2itemList(timesCell(partOf(cell, order), friendFactor(isWithFriend)));
  }

  static investmentTask({ type, target, condition }: Condition) {
    const task = { name: '', totalNum: target, currNum: 0 };
    if (type === TASK_TYPE.listingInvestment) {
      task.name = StringUtil.format(Language.p126, target);
      task.currNum = InvestmentUtils.getTotalInvestmentHistoryInfoVONum();
    } else if (type === TASK_TYPE.listingTargetInvestment) {
      task.name = StringUtil.format(Language.p127, InvestmentRefMgr.it.getRef(condition)!.name, target);
      task.currNum = InvestmentProxy.re.getInvestmentHistoryInfoVO(condition)?.count ?? 0;
    }
    // A type other than these two leaves the name empty and the progress at 0.
    return task;
  }

  static getTotalInvestmentHistoryInfoVONum() {
    return InvestmentProxy.re.verInvestmentHistoryInfoVOs.reduce((sum, { count }) => sum + count, 0);
  }
}

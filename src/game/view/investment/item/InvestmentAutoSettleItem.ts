/*
 * Turns one result of the automatic mode into a card. A result with a project shows its progress
 * or how it was sold; one without shows why the mode stopped or that the offers were refreshed.
 * The rewards are laid out first, because the text gets the width they leave. The card can also
 * slide in, and stop puts it in its place at once.
 */
import { net } from '@gen/net';
import { InvestmentAutoSettleItemUI } from '@gen/ui/investment/item/InvestmentAutoSettleItemUI';
import { InvestmentItemColor, InvestmentName } from '@/data/constants';
import { Language } from '@/data/Language';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { Tween } from '@/qj/engine';
import { StringUtil } from '@/qj/util/StringUtil';
import { InvestmentInfoVO, type InvestmentQuickResultVO } from '../InvestmentInfoVO';
import { InvestmentProxy } from '../InvestmentProxy';
import { elistType, eState, STEP, stepOf } from '../investmentRules';
import { FINISHED, pictureOf, writeName } from './InvestmentItem';
import { fillRewards, gathered } from './rewardList';
import { stepNames } from './StepItem';

const SLIDE_MS = 300;
const SLIDE_AFTER = 100;
const INK = '#5A3220';
const KINDS = { [elistType.Friend]: '好友', [elistType.Guild]: '商会', [elistType.World]: '全城' } as Record<
  number,
  string
>;
const {
  Quick_Result_Type_Success_Coop: Coop,
  Quick_Result_Type_Not_Project: NoProject,
  Quick_Result_Type_Not_Refresh_Card: NoTicket,
  Quick_Result_Type_Not_Fit: NoFit,
  Quick_Result_Type_Not_Money: NoMoney,
  Quick_Result_Type_Not_Injection: NoInjection,
  Quick_Result_Type_Full: Full,
} = net.CmdInvestmentQuickResultType;

/**
 * A function, so the texts are looked up when a card is drawn and not while the module loads.
 */
const stopped = (): Record<number, string> => ({
  [NoTicket]: Language.m233,
  [NoFit]: Language.m234,
  [NoMoney]: Language.m235,
  [NoInjection]: Language.m236,
  [Full]: Language.Lang.lb31,
});

/** One step of the automatic mode. */
export class InvestmentAutoSettleItem extends InvestmentAutoSettleItemUI {
  update(result: InvestmentQuickResultVO, index: number) {
    const { resultType, info, reward } = result;
    const project = info && new InvestmentInfoVO(info);
    const items = gathered(ItemUtils.server2itemList(reward));
    this.imgCard.skin = project ? (project.baseInfo.state === eState.developing ? 'card' : 'card-hot') : 'card-off';
    fillRewards(this.listReward, items, 3);
    // Right-aligned by its width after filling, with a margin of 12. The text's width below
    // depends on this x, so the order matters.
    this.listReward.x = this.width - 12 - this.listReward.width;
    this.lbText.width = (items.length ? this.listReward.x : this.width) - this.lbText.x - 12;
    if (project) return this.drawProject(project, result);
    this.imgIcon.skin = resultType === NoProject ? 'icon/page-with-curl' : 'icon/raised-hand';
    // The index starts at 0, so the first card speaks of step 1.
    this.lbTitle.text = resultType === NoProject ? '换了一批项目' : `第${index + 1}步，停下了`;
    this.lbTitle.color = INK;
    // Result types without an entry, NoProject among them, fall back to the text about the wanted
    // order.
    this.lbText.innerHTML = stopped()[resultType] ?? noProject();
  }

  private drawProject(project: InvestmentInfoVO, { resultType, targetInfo, published }: InvestmentQuickResultVO) {
    const { baseInfo, progress } = project;
    const isDeveloping = baseInfo.state === eState.developing;
    // Progress 250 gives step 2, and the text below then shows 50% of it; the step never exceeds
    // 3.
    const step = stepOf(progress);
    this.imgIcon.skin = pictureOf(baseInfo, isDeveloping ? Math.floor(progress / STEP) : FINISHED);
    writeName(this.lbTitle, baseInfo);
    // The first match wins: still in the making, sold with a partner, offered to somebody, and
    // otherwise just finished.
    if (isDeveloping) {
      const slip = project.injectionInfo?.isSlip ? '，手滑了一下' : '';
      this.lbText.innerHTML = `${stepNames(baseInfo)[step]} ${progress % STEP}%${slip}`;
    } else if (resultType === Coop) this.lbText.innerHTML = `和${targetInfo!.nickname}一起上市`;
    else if (published.length)
      this.lbText.innerHTML = `${Language.m237}${published.map(type => KINDS[type]).join('、')}，${Language.m239}`;
    else this.lbText.innerHTML = `做好了，${Language.m238}`;
  }

  /** Comes in from the right. */
  slide() {
    // Clears an earlier slide first, so that its timer or tween cannot disturb the new one.
    this.stop();
    // A negative pivot shifts the card right by its own width, without touching its x.
    this.pivot.x = -this.width;
    this.timer.once(SLIDE_AFTER, this.move);
  }

  /**
   * Kept as a field because stop must pass the very same function to clear the timer.
   */
  private readonly move = () => Tween.to(this.pivot, { x: 0 }, SLIDE_MS);

  stop() {
    this.timer.clear(this.move);
    Tween.clear(this.pivot);
    this.pivot.x = 0;
  }
}

const noProject = () => {
  const order = InvestmentProxy.re.getQuickConfig().autoChooseOrder;
  return StringUtil.format(Language.m232, InvestmentItemColor[order]!, InvestmentName[order]!);
};

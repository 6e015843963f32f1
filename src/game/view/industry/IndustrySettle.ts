/*
 * Shows the rating of a celebration with the dollars and renown it brought, and lets the whole
 * reward fly off when the dialog closes. The rating and the reward list both come in as arguments
 * and are only read here.
 */
import { IndustrySettleUI } from '@gen/ui/industry/IndustrySettleUI';
import { eCURRENCY_INITIAL_TYPE } from '@/data/constants';
import { Language } from '@/data/Language';
import { MathUtil } from '@/data/MathUtil';
import { GameUtil } from '@/game/view/common/GameUtil';
import { UIHelper } from '@/game/view/common/UIHelper';
import type { ItemVO } from '@/game/view/item/ItemVO';
import { BaseMediator } from '@/qj/window/BaseMediator';

const { DOLLAR, RENOWN } = eCURRENCY_INITIAL_TYPE;

/** How a celebration went, and what it brought. */
export class IndustrySettle extends BaseMediator<IndustrySettleUI, [rating: string, reward: ItemVO[]]> {
  static readonly NAME = 'IndustrySettle';

  init() {
    this._atlasNames = ['folk'];
    // Whoever taps to skip the party shall not miss what it brought.
    this.toDialog(true);
    this.setViewComponent(new IndustrySettleUI());
  }

  override onInitUI() {
    const { ui } = this;
    const [rating, reward] = this.getArgs();
    // Takes the first entry with this id and doesn't add up several; a currency missing from the
    // reward shows as 0.
    const countOf = (id: number) => MathUtil.brief(reward.find(({ itemRefId }) => itemRefId === id)?.count ?? 0);
    ui.lbRatingName.text = Language.p270;
    ui.lbRating.text = rating;
    ui.lbDollar.text = countOf(DOLLAR);
    ui.lbRenown.text = countOf(RENOWN);
    // The button only closes; the effect belongs to finalClose and so isn't started twice.
    UIHelper.bindClick(ui.btnTake, () => this.onBtnClose());
  }

  override finalClose() {
    // The full list is passed on, so items other than the two currencies on display fly as well.
    GameUtil.showItemCountFlyEffectByItemVO(this.getArgs()[1]);
  }
}

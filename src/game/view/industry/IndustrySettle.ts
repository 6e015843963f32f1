import { IndustrySettleUI } from '@gen/ui/industry/IndustrySettleUI';
import { Language } from '@/data/Language';
import { MathUtil } from '@/data/MathUtil';
import { GameUtil } from '@/game/view/common/GameUtil';
import { UIHelper } from '@/game/view/common/UIHelper';
import type { ItemVO } from '@/game/view/item/ItemVO';
import { BaseMediator } from '@/qj/window/BaseMediator';

/** How a celebration went, and what it brought. */
export class IndustrySettle extends BaseMediator<IndustrySettleUI, [rating: string, income: ItemVO]> {
  static readonly NAME = 'IndustrySettle';

  init() {
    this._atlasNames = ['city'];
    this.toDialog();
    this.setViewComponent(new IndustrySettleUI());
  }

  override onInitUI() {
    const { ui } = this;
    const [rating, income] = this.getArgs();
    ui.lbRatingName.text = Language.p270;
    ui.lbRating.text = rating;
    ui.lbDollar.text = MathUtil.brief(income.count);
    UIHelper.bindClick(ui.btnTake, () => this.onBtnClose());
  }

  override finalClose() {
    GameUtil.showItemCountFlyEffectByItemVO([this.getArgs()[1]]);
  }
}

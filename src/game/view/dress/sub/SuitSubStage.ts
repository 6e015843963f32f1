/*
 * Dialog for raising one suit by one stage; its argument is the suit's refId. On opening it reads
 * the progress once and derives from it the next stage, the new level limit, the bonuses and the
 * cost. The button checks the cost, awaits the request, and only then shows the tip and closes.
 */
import { SuitSubStageUI } from '@gen/ui/dress/suit/SuitSubStageUI';
import { Language } from '@/data/Language';
import { ClothingSuitRefMgr } from '@/data/ref/ClothingSuitRefMgr';
import { CommonConsumeItemScript } from '@/game/view/common/script/CommonConsumeItemScript';
import { UIHelper } from '@/game/view/common/UIHelper';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { SuitProxy } from '../SuitProxy';
import { suitBonusText } from '../suitBonusText';
import { stageCost, suitBonuses } from '../suitRules';

/** What the next stage of a suit brings, and its price. */
export class SuitSubStage extends BaseMediator<SuitSubStageUI, number> {
  static readonly NAME = 'SuitSubStage';

  init() {
    this.toDialog();
    this.setViewComponent(new SuitSubStageUI());
  }

  override onInitUI() {
    const { ui } = this;
    const refId = this.getArgs();
    const { it } = ClothingSuitRefMgr;
    const suit = it.getClothingSuitRefById(refId)!;
    const progress = SuitProxy.re.getInfo(refId);
    const next = progress.stage + 1;
    // There is no cost at the last stage, so the dialog may be opened only for a suit that has a
    // next one.
    const cost = stageCost(suit, progress.stage)!;
    ui.lbFrom.text = `${progress.stage}阶`;
    ui.lbTo.text = `${next}阶`;
    ui.lbTop.text = `${Language.w215}提高到${it.getLvMax(suit.expLevelRefId, next)}级`;
    ui.listBonus.renderHandler = (label, _, text: string) => {
      label.innerHTML = text;
    };
    // Passing the next stage as the reached one previews the step: going from 1 to 2, a bonus that
    // starts at stage 2 already shows its gain. The amounts still follow the present level.
    ui.listBonus.array = suitBonuses(suit, progress).map(bonus => suitBonusText(bonus, next));
    ui.boxCost.getComponent(CommonConsumeItemScript)!.setData(ItemUtils.design2itemList(cost)[0]!);
    ui.btnStage.onClick(async () => {
      // When the check fails, no request is sent and the dialog is not closed here.
      if (!ItemUtils.checkAndShowConsumeEnough(cost, SuitSubStage.NAME, Language.p333)) return;
      await SuitProxy.re.requestStageUp(refId);
      UIHelper.showTips(Language.p334);
      this.onBtnClose();
    });
  }
}

/*
 * Tells which level a shop needs for a place to open and which level it has now, and offers the
 * way to the extension dialog. It expects the shop's refId and the required level, in that order.
 */
import { IndustryUnlockTipsUI } from '@gen/ui/industry/IndustryUnlockTipsUI';
import { Language } from '@/data/Language';
import { BuildingExtensionDialog } from '@/game/view/building/BuildingExtensionDialog';
import { BuildingProxy } from '@/game/view/building/BuildingProxy';
import { bindView } from '@/game/view/common/bindView';
import { StringUtil } from '@/qj/util/StringUtil';
import { BaseMediator } from '@/qj/window/BaseMediator';

/** A place of a shop that opens when the shop grows. */
export class IndustryUnlockTips extends BaseMediator<IndustryUnlockTipsUI, [buildingRefId: number, level: number]> {
  static readonly NAME = 'IndustryUnlockTips';

  init() {
    this.toDialog();
    this.setViewComponent(new IndustryUnlockTipsUI());
  }

  override onInitUI() {
    const { ui } = this;
    const [refId, level] = this.getArgs();
    // The shop must be known to BuildingProxy; its name and current level are read without a
    // check.
    const shop = BuildingProxy.re.getIndustryInfoVO(refId)!;
    ui.lbCondition.text = StringUtil.format(Language.m28, level);
    ui.lbNow.text = `${shop.ref.name} 现在 ${shop.level}级`;
    // On a tap the callback closes these tips first and then returns the refId, so that the
    // extension dialog is about the same shop.
    bindView(ui.btnExtend, BuildingExtensionDialog, () => {
      this.onBtnClose();
      return refId;
    });
  }
}

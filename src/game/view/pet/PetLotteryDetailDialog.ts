import { net } from '@gen/net';
import { WishTreeBtnItemUI } from '@gen/ui/wishtree/item/WishTreeBtnItemUI';
import { Language } from '@/data/Language';
import { ItemRewardDialog } from '@/game/view/item/ItemRewardDialog';
import { ItemVO } from '@/game/view/item/ItemVO';
import type { ClickEvent } from '@/qj/engine';
import { askToHatch, hatch } from './hatch';
import { PetProxy } from './PetProxy';
import { PetUtil } from './PetUtil';

const { FreeSummon, OnceSummon, TenSummon } = net.WishTreeCostType;
const ROOM = 180;
const ABOVE_BOTTOM = 160;
const ALONE_X = 39;

/** What has hatched, with a button to hatch again. */
export class PetLotteryDetailDialog extends ItemRewardDialog {
  static override readonly NAME = 'PetLotteryDetailDialog';

  private readonly strip = new WishTreeBtnItemUI();
  /** How the next eggs are paid for, which hatch once this dialog is gone. */
  private wanted?: net.WishTreeCostType;

  private get isSingle() {
    return this.getArgs()[3] !== false;
  }

  override init() {
    super.init();
    this.ui.boxContainer.addChild(this.strip);
    this.strip.btnAgain.onClick(event => this.again(event));
  }

  override onInitUI() {
    super.onInitUI();
    const { strip, isSingle } = this;
    strip.boxOther.visible = false;
    strip.boxAgain.x = (strip.width - strip.boxAgain.width) / 2;
    strip.btnAgain.label = isSingle ? Language.p846 : Language.p847;
    strip.lbTip.visible = this.isFree;
    strip.boxCost.visible = !this.isFree;
    const { ticket, item } = PetUtil.getLotteryCost(PetUtil.lotteryId, isSingle ? OnceSummon : TenSummon);
    const parts = [ticket, item].filter(({ count }) => count > 0);
    const slots = [
      { box: strip.boxCost1, image: strip.imgCost1, label: strip.lbCost1 },
      { box: strip.boxCost2, image: strip.imgCost2, label: strip.lbCost2 },
    ];
    for (const [i, { box, image, label }] of slots.entries()) {
      const part = parts[i];
      box.visible = !!part;
      if (!part) continue;
      image.skin = new ItemVO(part.id).getItemIcon();
      label.text = String(part.count);
    }
    if (parts.length === 1) strip.boxCost1.x = ALONE_X;
  }

  /** A reward that is looked at stays as it is. */
  override onReopen() {}

  override draw() {
    super.draw();
    const { boxContainer, box, imgBG, btnClose } = this.ui;
    imgBG.height += ROOM;
    box.height += ROOM;
    btnClose.y += ROOM;
    boxContainer.height = imgBG.height;
    this.strip.x = (boxContainer.width - this.strip.width) / 2;
    this.strip.y = boxContainer.height - ABOVE_BOTTOM;
  }

  private get isFree() {
    return this.isSingle && PetProxy.re.hasPetFreeLottery();
  }

  private again(event: ClickEvent) {
    if (this.isFree) return this.take(FreeSummon);
    const costType = this.isSingle ? OnceSummon : TenSummon;
    askToHatch(costType, event, () => this.take(costType));
  }

  private take(costType: net.WishTreeCostType) {
    this.wanted = costType;
    this.onBtnClose();
  }

  override onClose() {
    super.onClose();
    if (this.wanted) hatch(this.wanted);
  }
}

/*
 * Adds a strip for drawing again to the reward dialog, with the price of the next draw. A click
 * asks first, then notes how the draw is paid for and closes the dialog; the draw itself starts in
 * onClose. The arguments carry the stage and whether it was a single draw.
 */
import { net } from '@gen/net';
import { WishTreeBtnItemUI } from '@gen/ui/wishtree/item/WishTreeBtnItemUI';
import { Language } from '@/data/Language';
import { ItemRewardDialog } from '@/game/view/item/ItemRewardDialog';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import type { ClickEvent } from '@/qj/engine';
import { DrawProxy } from './DrawProxy';
import { askToDraw, costOf, drawOn, type Stage } from './drawOn';

const { FreeSummon, OnceSummon, TenSummon } = net.WishTreeCostType;
const ROOM = 180;
const ABOVE_BOTTOM = 160;
const ALONE_X = 39;

/** What was drawn, with a button to draw the same again. */
export class DrawnDialog extends ItemRewardDialog {
  static override readonly NAME: string = 'DrawnDialog';

  protected readonly strip = new WishTreeBtnItemUI();
  /** How the next draw is paid for, which comes once this dialog is gone. */
  private wanted?: net.WishTreeCostType;

  private get isOnce() {
    // Only an explicit false means ten draws; a missing argument counts as one.
    return this.getArgs()[3] !== false;
  }

  private get stage(): Stage {
    return this.getArgs()[4];
  }

  /**
   * Worked out afresh at each reading, because a free draw may fall due while the dialog is open.
   * Ten draws are not free.
   */
  private get costType() {
    if (!this.isOnce) return TenSummon;
    return this.isFree ? FreeSummon : OnceSummon;
  }

  protected get isFree() {
    return DrawProxy.re.isFree(this.stage.pool);
  }

  override init() {
    super.init();
    this.ui.boxContainer.addChild(this.strip);
    this.strip.btnAgain.onClick(event => this.again(event));
  }

  override onInitUI() {
    super.onInitUI();
    const { strip, costType } = this;
    strip.boxOther.visible = false;
    // With the other button hidden, this one moves to the middle.
    strip.boxAgain.x = (strip.width - strip.boxAgain.width) / 2;
    strip.btnAgain.label = this.isOnce ? Language.p846 : Language.p847;
    strip.lbTip.visible = costType === FreeSummon;
    strip.boxCost.visible = costType !== FreeSummon;
    const cost = costOf(this.stage, costType);
    const slots = [
      { box: strip.boxCost1, image: strip.imgCost1, label: strip.lbCost1 },
      { box: strip.boxCost2, image: strip.imgCost2, label: strip.lbCost2 },
    ];
    for (const [i, { box, image, label }] of slots.entries()) {
      const part = cost[i];
      box.visible = !!part;
      // A price of one kind leaves the second slot empty; its box is hidden and there is nothing
      // to fill in.
      if (!part) continue;
      image.skin = part.getItemIcon();
      label.text = String(part.count);
    }
    if (cost.length === 1) strip.boxCost1.x = ALONE_X;
  }

  /** A reward that is looked at stays as it is. */
  override onReopen() {}

  /**
   * Makes room below the rewards after the base class has laid them out. A background of 600 grows
   * to 780, and the strip lies at 620, which is 20 below the old edge.
   */
  protected override show() {
    super.show();
    const { boxContainer, box, imgBG, btnClose } = this.ui;
    imgBG.height += ROOM;
    box.height += ROOM;
    btnClose.y += ROOM;
    // Read after the background has grown, as the strip's place is counted from this height.
    boxContainer.height = imgBG.height;
    this.strip.x = (boxContainer.width - this.strip.width) / 2;
    this.strip.y = boxContainer.height - ABOVE_BOTTOM;
  }

  private again(event: ClickEvent) {
    // Taken once at the click, so what the player is asked about is also what is drawn, even if a
    // free draw falls due meanwhile.
    const { stage, costType } = this;
    askToDraw(stage, costType, event, () => {
      BeMgr.it.bindCode(event.target, stage.code);
      // Set before closing, since onClose reads it.
      this.wanted = costType;
      this.onBtnClose();
    });
  }

  override onClose() {
    super.onClose();
    // A dialog closed in another way has nothing wanted, and no draw follows.
    if (this.wanted) drawOn(this.stage, this.wanted);
  }
}

/*
 * Shows received items in centred rows, with an offer to buy below them where the caller gives
 * one. Both opening and reopening go through take, which adds the new items to the shared list and
 * lays everything out again. Closing gives back the room taken from the tips, ends the celebration
 * and lets the whole collected list fly off.
 */
import { ItemRewardNewDialogUI } from '@gen/ui/item/ItemRewardNewDialogUI';
import { eOpenRefId } from '@/data/constants';
import { NotifyName } from '@/data/NotifyName';
import { GameUtil } from '@/game/view/common/GameUtil';
import { CommonRewardItemBox } from '@/game/view/common/item/CommonRewardItemBox';
import { Tips } from '@/game/view/common/Tips';
import type { ExtraReward } from '@/game/view/common/UIHelper';
import { EventCenter } from '@/qj/facade/EventCenter';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { ItemUtils } from './ItemUtils';
import type { ItemVO } from './ItemVO';
import { endCelebration } from './showReward';

const PER_ROW = 4;
/**
 * Distance from one cell to the next, with GAP already in it.
 */
const CELL = 164;
const GAP = 36;
const ROW = 180;
/**
 * Further rows exist but lie below the visible part of the panel.
 */
const MOST_ROWS = 4;
const EXTRA = 280;
/** Above and below the items on the band. */
const BAND_EDGE = 80;
const POP_EVERY_MS = 60;
/**
 * One full turn of the rays takes this long.
 */
const TURN_MS = 24_000;

// biome-ignore lint/suspicious/noExplicitAny: lottery results add arguments of their own
type Args = [items: ItemVO[], extra?: ExtraReward | null, ...more: any[]];

/** Shows what the player has received. */
export class ItemRewardDialog extends BaseMediator<ItemRewardNewDialogUI, Args> {
  static readonly NAME: string = 'ItemRewardDialog';
  static readonly fnId: number = eOpenRefId.itemRewardDialog;

  /**
   * Grows with each reward that joins while the dialog is open, and is used once more on closing.
   */
  private readonly items: ItemVO[] = [];

  init() {
    this.toMoment();
    this.setViewComponent(new ItemRewardNewDialogUI());
  }

  override onInitUI() {
    const { ui } = this;
    this.take();
    Tips.makeRoom(true);
    ui.onClick(() => this.onBtnClose());
    // Turns about the middle of the picture and not about its corner.
    ui.imgRays.pivot.set(ui.imgRays.width / 2, ui.imgRays.height / 2);
    ui.timer.frameLoop(elapsed => {
      // Goes by elapsed time, so the speed does not depend on the frame rate: 6000 ms make a
      // quarter turn.
      ui.imgRays.rotation += (elapsed / TURN_MS) * 2 * Math.PI;
    });
  }

  /** A second reward that comes while the first is looked at joins it. */
  override onReopen() {
    this.take();
  }

  private take() {
    ItemUtils.addItem(this.items, this.getArgs()[0]);
    this.show();
  }

  override finalClose() {
    // Undoes the makeRoom(true) from the start.
    Tips.makeRoom(false);
    endCelebration();
    EventCenter.eventAll(NotifyName.DIALOG_CLOSE, this.getMediatorName());
    GameUtil.showItemCountFlyEffectByItemVO(this.items);
  }

  protected show() {
    const { boxContainer, box, imgBG, btnClose } = this.ui;
    // The offer comes from the latest arguments, so a reward that joins without one hides the
    // earlier offer.
    const [, extra] = this.getArgs();
    const below = this.drawItems();
    this.drawExtra(extra, below);
    // Two rows are 360 high, which makes the band 440; with an offer the box is 640 and the band
    // 720.
    box.height = below + (extra ? EXTRA : 0);
    imgBG.height = box.height + BAND_EDGE;
    btnClose.y = imgBG.height + 66;
    boxContainer.height = imgBG.height;
  }

  /** Rows of four, the last one in the middle. Gives the height of what is in sight. */
  private drawItems() {
    const { panel } = this.ui;
    const { items } = this;
    // The whole list is laid out again each time, so the old cells have to go first or they would
    // lie under the new ones.
    for (const cell of panel.removeChildren()) cell.destroy();
    items.forEach((item, i) => {
      const row = Math.floor(i / PER_ROW);
      // Six items give 4 in row 0 and min(6 - 4, 4) = 2 in row 1.
      const inRow = Math.min(items.length - row * PER_ROW, PER_ROW);
      const cell = new CommonRewardItemBox();
      cell.setData(item);
      cell.lbName.style = 'rewardName';
      // A row is inRow * CELL - GAP wide, since no gap follows its last cell: two cells take 2 *
      // 164 - 36 = 292, and half of what the panel has left is the margin.
      cell.x = (panel.width - inRow * CELL + GAP) / 2 + (i % PER_ROW) * CELL;
      cell.y = row * ROW;
      panel.addChild(cell);
      // Rows out of sight get no entrance, as nobody would see it.
      if (row < MOST_ROWS) cell.box.popUp(i * POP_EVERY_MS);
    });
    // Six items give 2 * 180 = 360. Twenty would need five rows but stop at 4 * 180 = 720.
    panel.height = Math.min(Math.ceil(items.length / PER_ROW), MOST_ROWS) * ROW;
    return panel.height;
  }

  private drawExtra(extra: ExtraReward | null | undefined, y: number) {
    const { boxExtra, lbExtra, listExtra, lbVipExp, btnBuy } = this.ui;
    boxExtra.visible = !!extra;
    if (!extra) return;
    boxExtra.y = y;
    lbExtra.text = extra.title;
    listExtra.array = extra.items;
    lbVipExp.text = extra.vipExpText;
    btnBuy.label = extra.buyLabel;
    btnBuy.skin = extra.isPaid ? 'btn-yellow' : 'btn-red';
    btnBuy.onClick(() => {
      // Closes first, so that whatever the purchase opens does not meet this dialog still in
      // place.
      this.onBtnClose();
      extra.buy();
    });
  }
}

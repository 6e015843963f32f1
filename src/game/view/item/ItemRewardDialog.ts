import { ItemRewardNewDialogUI } from '@gen/ui/item/ItemRewardNewDialogUI';
import { eOpenRefId } from '@/data/constants';
import { NotifyName } from '@/data/NotifyName';
import { GameUtil } from '@/game/view/common/GameUtil';
import type { ExtraReward } from '@/game/view/common/UIHelper';
import { Stage } from '@/qj/engine';
import { EventCenter } from '@/qj/facade/EventCenter';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { ItemUtils } from './ItemUtils';
import type { ItemVO } from './ItemVO';

const PER_ROW = 4;
const CELL = 128;
const ROW = 180;
const MOST_ROWS = 4;
const EXTRA = 288;
/** Above and below the items on the band. */
const BAND_EDGE = 80;
/** How far the band's middle stands below the middle of the stage, to leave room for the gift. */
const LOWER = 63;
const POP_EVERY_MS = 60;
const TURN_MS = 24_000;

// biome-ignore lint/suspicious/noExplicitAny: lottery results add arguments of their own
type Args = [items: ItemVO[], extra?: ExtraReward | null, ...more: any[]];

/** Shows what the player has received. */
export class ItemRewardDialog extends BaseMediator<ItemRewardNewDialogUI, Args> {
  static readonly NAME: string = 'ItemRewardDialog';
  static readonly fnId = eOpenRefId.itemRewardDialog;

  private items: ItemVO[] = [];

  init() {
    this.toDialog();
    this.maskAlpha = 0.86;
    this.setViewComponent(new ItemRewardNewDialogUI());
  }

  override onInitUI() {
    const { ui } = this;
    ui.onClick(() => this.onBtnClose());
    ui.imgRays.pivot.set(ui.imgRays.width / 2, ui.imgRays.height / 2);
    ui.timer.frameLoop(elapsed => {
      ui.imgRays.rotation += (elapsed / TURN_MS) * 2 * Math.PI;
    });
    this.draw();
  }

  /** A second reward that comes while the first is looked at joins it. */
  override onReopen() {
    this.draw();
  }

  override finalClose() {
    EventCenter.eventAll(NotifyName.DIALOG_CLOSE, this.getMediatorName());
    GameUtil.showItemCountFlyEffectByItemVO(this.items);
  }

  private draw() {
    const { boxContainer, box, imgBG, btnClose } = this.ui;
    const [items, extra] = this.getArgs();
    ItemUtils.addItem(this.items, items);
    const below = this.drawItems();
    this.drawExtra(extra, below);
    box.height = below + (extra ? EXTRA : 0);
    imgBG.height = box.height + BAND_EDGE;
    btnClose.y = imgBG.height + 66;
    boxContainer.height = imgBG.height;
    boxContainer.y = (Stage.it.height - imgBG.height) / 2 + LOWER;
  }

  private drawItems() {
    const { list } = this.ui;
    const rows = Math.ceil(this.items.length / PER_ROW);
    const count = Math.min(this.items.length, PER_ROW);
    list.renderHandler = (cell, index, item) => {
      cell.setData(item as ItemVO);
      if (index < PER_ROW * MOST_ROWS) cell.box.popUp(index * POP_EVERY_MS);
    };
    list.width = count * (CELL + list.spaceX) - list.spaceX;
    list.x = (this.ui.box.width - list.width) / 2;
    list.height = Math.min(rows, MOST_ROWS) * ROW;
    list.array = this.items;
    return list.height;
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
    btnBuy.onClick(() => {
      this.onBtnClose();
      extra.buy();
    });
  }
}

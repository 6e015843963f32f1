/*
 * Presents one item and leads on to what can be done with it. The arguments decide how much
 * appears: ways brings the list of sources, operations the buttons to use, sell or split. The
 * drawing steps run once at the start, and later item changes renew only the held count. The
 * buttons mostly open another dialog, chosen by the use type in the item's config row, and close
 * this one.
 */
import { CmdCode } from '@gen/net';
import { ItemInfoDialogUI } from '@gen/ui/item/ItemInfoDialogUI';
import { eGetWayType, eOpenRefId, eUSE_DECOMPOSE, eUSE_TYPE } from '@/data/constants';
import { Language } from '@/data/Language';
import { ItemComposeRefMgr } from '@/data/ref/ItemComposeRefMgr';
import { GetWayMgr } from '@/game/view/common/GetWayMgr';
import { OpenMgr } from '@/game/view/common/OpenMgr';
import { openView } from '@/game/view/common/openView';
import type { ClickEvent } from '@/qj/engine';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { ItemProxy } from './ItemProxy';
import type { ItemInfoArgs } from './ItemUtils';
import { ItemVO } from './ItemVO';

/**
 * Added to the height of the text to get the height of its box.
 */
const DESC_PADDING = 34;
/**
 * Height of one source row, in the same units as the layout.
 */
const WAY_ROW = 102;
/** Half a row shows that there is more. */
const MOST_WAYS = 3.5;
const BOTTOM = 44;

/** What an item is, how much of it there is, where it comes from, and what can be done with it. */
export class ItemInfoDialog extends BaseMediator<ItemInfoDialogUI, ItemInfoArgs> {
  static readonly NAME = 'ItemInfoDialog';

  init() {
    this.toDialog();
    this.setViewComponent(new ItemInfoDialogUI());
  }

  override listNotificationInterests() {
    return [CmdCode.ItemBc];
  }

  override handleNotification() {
    this.drawCount();
  }

  override onInitUI() {
    const { ui } = this;
    const { item } = this.getArgs();
    ui.item.setData(item);
    ui.item.setLabNum('');
    ui.item.showTipsEnable = false;
    ui.lbName.text = item.itemName;
    // An item of order 0 keeps the colour that the label has from its layout.
    ui.lbName.color = item.order ? item.orderColor : ui.lbName.color;
    ui.lbDesc.innerHTML = item.itemDesc;
    // The box follows the text, so the description has to be set before its height is read.
    ui.boxDesc.height = ui.lbDesc.height + DESC_PADDING;
    this.drawCount();
    this.drawWays();
    this.drawOperations();
    // Comes last, because it reads the height of boxFacts after the parts have been filled.
    ui.height = ui.boxFacts.y + ui.boxFacts.height + BOTTOM;
  }

  private drawCount() {
    this.ui.lbHave.text = `${Language.p492}：${this.getArgs().item.getBriefBagCount()}`;
  }

  private drawWays() {
    const { boxWays, list } = this.ui;
    const { item, ways, closeTarget } = this.getArgs();
    // Obtain is a list parted by commas; empty pieces are dropped, so '3,,7' gives two places.
    // Without ways, or without a config row, the list is empty and its box hidden.
    const places = (ways && item.getItemConfig()?.obtain.split(',').filter(Boolean)) || [];
    boxWays.visible = places.length > 0;
    list.renderHandler = (cell, _, place) => {
      cell.itemRefId = item.itemRefId;
      cell.setData(place, closeTarget);
    };
    // Two places give 2 * 102 - 10 = 194; from four on it stays at 3.5 * 102 - 10 = 347 and the
    // rest has to be scrolled to.
    list.height = Math.min(places.length, MOST_WAYS) * WAY_ROW - 10;
    list.array = places;
  }

  private drawOperations() {
    const { boxOperations, btnOperate, btnSell } = this.ui;
    const { operations, item } = this.getArgs();
    const row = item.getItemConfig();
    // Nothing can be done with an item of which none is held, even if the caller allows
    // operations.
    const possible = !!operations && item.getBagCount() > 0;
    btnOperate.visible = possible && !!row?.useType;
    btnOperate.label = row?.useType === eUSE_TYPE.compose ? '合成' : '使用';
    btnOperate.onClick(event => this.operate(event));
    // One button serves both selling and splitting. A sale price goes first: an item that has one
    // is sold, even if there is a recipe that makes it.
    const canSplit = !row?.sale && !!ItemComposeRefMgr.it.getRecipeOf(item.itemRefId);
    btnSell.visible = possible && (canSplit || !!row?.sale);
    btnSell.label = canSplit ? '分解' : '出售';
    btnSell.onClick(event => (canSplit ? this.split(event) : this.sell()));
    boxOperations.visible = btnOperate.visible || btnSell.visible;
  }

  private sell() {
    this.onBtnClose();
    // The new ItemVO carries only the id, so the count with which this dialog was opened does not
    // travel along.
    openView(
      async () => (await import('./ItemRecoveryDialog')).ItemRecoveryDialog,
      [new ItemVO(this.getArgs().item.itemRefId)],
    );
  }

  private split(event: ClickEvent) {
    // Asked before closing, so that this dialog stays when splitting is not open yet.
    if (!OpenMgr.it.checkTipsOpen(eOpenRefId.bagFormationDecompose, event)) return;
    this.onBtnClose();
    openView(
      async () => (await import('./ItemUseDialog')).ItemUseDialog,
      [new ItemVO(this.getArgs().item.itemRefId), eUSE_DECOMPOSE.decompose],
    );
  }

  /**
   * Composing and flowers leave first, because they decide for themselves when to close. Training
   * is checked before the shared closing, so a refusal keeps the dialog in place. The remaining
   * use types close it and open their own dialog, with ItemUseDialog for those not named here.
   */
  private operate(event: ClickEvent) {
    const { itemRefId } = this.getArgs().item;
    const row = this.getArgs().item.getItemConfig()!;
    if (row.useType === eUSE_TYPE.compose) return this.compose(event);
    if (row.useType === eUSE_TYPE.flower) return this.go(eGetWayType.Friends, event);
    const isTraining = row.useType === eUSE_TYPE.training;
    if (isTraining && !OpenMgr.it.checkTipsOpen(eOpenRefId.talentTraining, event)) return;
    this.onBtnClose();
    if (isTraining) {
      return openView(
        async () => (await import('../talent/TalentItemUseDialog')).TalentItemUseDialog,
        new ItemVO(itemRefId),
      );
    }
    if (row.useType === eUSE_TYPE.soulmateGift) {
      return openView(
        async () => (await import('../soulmate/SoulmateUseItemDialog')).SoulmateUseItemDialog,
        new ItemVO(itemRefId),
      );
    }
    if (row.useType === eUSE_TYPE.choice) {
      return openView(
        async () => (await import('./ItemChooseGiftDialog')).ItemChooseGiftDialog,
        [new ItemVO(itemRefId)],
      );
    }
    openView(async () => (await import('./ItemUseDialog')).ItemUseDialog, [new ItemVO(itemRefId), eUSE_DECOMPOSE.use]);
  }

  private compose(event: ClickEvent) {
    if (!OpenMgr.it.checkTipsOpen(eOpenRefId.bagFormationDecompose, event)) return;
    // The recipe is looked up by this item as the source, whereas splitting looks for the recipe
    // that makes it.
    const recipe = ItemProxy.re.getItemComposeRef(this.getArgs().item.getItemConfig()!);
    this.onBtnClose();
    if (recipe) openView(async () => (await import('./ItemComposeDialog')).ItemComposeDialog, [recipe]);
  }

  /** Where such items are used. */
  private go(way: eGetWayType, event: ClickEvent) {
    // Stays open when the way could not be taken.
    if (GetWayMgr.it.pushMediatorOfIdWithoutArgs(way, event, this.getArgs().item.itemRefId)) this.onBtnClose();
  }
}

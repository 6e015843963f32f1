/*
 * Shows one suit, lets the player choose a piece and makes it. The chosen piece is the state that
 * the rest hangs on: choose sets it, draw shows it with its cost, and make sends it. After a new
 * piece was made, the choice moves on to the next one that is missing. The price belongs to the
 * suit, so it is the same for each of its pieces.
 */
import { CmdCode } from '@gen/net';
import type { ClothingRef, DesignWorkshopRef } from '@gen/refs';
import { DesignWorkshopMakeViewUI } from '@gen/ui/designWorkshop/DesignWorkshopMakeViewUI';
import { eOpenRefId } from '@/data/constants';
import { PathUtil } from '@/data/PathUtil';
import { ClothingRefMgr } from '@/data/ref/ClothingRefMgr';
import { ClothingSuitRefMgr } from '@/data/ref/ClothingSuitRefMgr';
import { bindView } from '@/game/view/common/bindView';
import { CommonConsumeItemScript } from '@/game/view/common/script/CommonConsumeItemScript';
import { UIHelper } from '@/game/view/common/UIHelper';
import { DressHelper } from '@/game/view/dress/DressHelper';
import { DressSuitUpgradeView } from '@/game/view/dress/DressSuitUpgradeView';
import { DressUtil } from '@/game/view/dress/DressUtil';
import { mainTypeOf } from '@/game/view/dress/dressRules';
import { modelPictures } from '@/game/view/dress/modelLayers';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { ItemVO } from '@/game/view/item/ItemVO';
import { showReward } from '@/game/view/item/showReward';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import type { ClickEvent } from '@/qj/engine';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { DesignWorkshopProxy } from './DesignWorkshopProxy';
import { TAILOR } from './workshopRules';
import { workshopTalk } from './workshopTalk';

/** One suit of the workshop: its pieces, and what making them takes. */
export class DesignWorkshopMakeView extends BaseMediator<DesignWorkshopMakeViewUI, DesignWorkshopRef> {
  static readonly NAME = 'DesignWorkshopMakeView';
  static readonly fnId = eOpenRefId.DesignWorkshop;

  private piece!: ClothingRef;

  init() {
    this.setViewComponent(new DesignWorkshopMakeViewUI());
  }

  override async load() {
    // The pictures of all the suit's pieces are awaited before the base class goes on loading.
    this._pictures = await modelPictures(ClothingSuitRefMgr.it.getPieces(this.getArgs()));
    await super.load();
  }

  override listNotificationInterests() {
    return [CmdCode.ItemBc];
  }

  override onInitUI() {
    const { ui } = this;
    const design = this.getArgs();
    const suit = ClothingSuitRefMgr.it.getClothingSuitRefById(design.refId)!;
    ui.titleName.text = suit.name;
    ui.room.trade = TAILOR;
    DressUtil.setStarByCount(ui.imgStar, suit.star);
    DressHelper.putModelWithSuit(ui.boxModel, suit.refId);
    for (const list of [ui.listLeft, ui.listRight]) {
      // Reads this.piece while a cell is drawn, so a piece has to be chosen before the lists get
      // their data.
      list.renderHandler = (cell, _, refId) => cell.show(refId, refId === this.piece.refId);
      list.onSelect = (_, refId) => this.choose(refId);
    }
    // Comes before the arrays are filled, because the render handler compares each cell with the
    // chosen piece.
    this.choose(this.nextPiece);
    const pieces = ClothingSuitRefMgr.it.getPieces(suit);
    // An odd piece goes to the left: of 7 pieces, 4 stand left and 3 right.
    const half = Math.ceil(pieces.length / 2);
    ui.listLeft.array = pieces.slice(0, half);
    ui.listRight.array = pieces.slice(half);
    bindView(ui.btnSuit, DressSuitUpgradeView, () => suit.refId);
    ui.btnMake.onClick(event => this.make(event));
  }

  /** The first that is missing. */
  private get nextPiece() {
    const design = this.getArgs();
    // In a complete suit nothing is missing, so its first piece is chosen, which can then be made
    // again.
    return DesignWorkshopProxy.re.getMissing(design)[0] ?? ClothingSuitRefMgr.it.getPieces(design)[0]!;
  }

  /**
   * Every change of the piece goes through here, so the talk, the marks in both lists and the
   * details stay in step.
   */
  private choose(refId: number) {
    this.piece = ClothingRefMgr.it.getClothingRefById(refId)!;
    this.ui.lbTalk.text = workshopTalk.work(mainTypeOf(this.piece));
    this.draw();
  }

  override draw() {
    const { ui, piece } = this;
    const design = this.getArgs();
    const item = new ItemVO(piece.refId);
    const count = item.getBagCount();
    // Both lists are refreshed, since the mark may move from one side to the other.
    ui.listLeft.refresh();
    ui.listRight.refresh();
    ui.imgQuality.skin = PathUtil.getItemQualityBg(item.order);
    ui.imgPiece.skin = item.getItemIcon();
    ui.lbPiece.text = piece.name;
    ui.lbOwned.text = count ? `已有${count}件` : '还没有';
    ui.lbSaved.text = DesignWorkshopProxy.re.savedText;
    const costs = ItemUtils.design2itemList(DesignWorkshopProxy.re.getCost(design));
    // Boxes without a cost are hidden: with two kinds of material, the third box goes.
    for (const [i, box] of [ui.boxCost1, ui.boxCost2, ui.boxCost3].entries()) {
      box.visible = !!costs[i];
      if (costs[i]) box.getComponent(CommonConsumeItemScript)!.setData(costs[i]);
    }
    ui.btnMake.label = count ? '再做一件' : '制作';
  }

  private make({ target }: ClickEvent) {
    const { ui, piece } = this;
    const { re } = DesignWorkshopProxy;
    const design = this.getArgs();
    const cost = re.getCost(design);
    // The talk changes before the check below, which returns at once when something is short.
    if (!ItemUtils.isCostEnough(cost)) ui.lbTalk.text = workshopTalk.short;
    if (!ItemUtils.checkAndShowConsumeEnough(cost, DesignWorkshopMakeView.NAME)) return;
    // Has to be read before the request: once the piece is in the bag, it no longer counts as
    // missing.
    const isNew = re.getMissing(design).includes(piece.refId);
    // Holds the piece chosen at the click, so the confirmation and the request mean the same one,
    // whatever is selected later.
    const make = async () => {
      BeMgr.it.bindCode(target, CmdCode.DesignWorkshopMake);
      const { reward } = await re.sendMake(piece.refId);
      showReward(reward);
      // The view may have been closed while the answer was on its way; the reward is shown all the
      // same, but the view is left alone.
      if (!this.isOpen) return;
      if (!isNew) ui.lbTalk.text = workshopTalk.again;
      else if (re.getMissing(design).length) this.choose(this.nextPiece);
      else ui.lbTalk.text = workshopTalk.complete;
    };
    // A missing piece is made at once; one that the player already has is asked about first, as it
    // costs the same again.
    if (isNew) make();
    else UIHelper.showConfirmView(`“${piece.name}”已经有了，再做一件？`, make);
  }
}

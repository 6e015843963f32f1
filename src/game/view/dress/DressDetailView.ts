/*
 * Fills one dialog from a single piece: its item data, a model wearing it, a bar for each style
 * and the progress of its suit. An id is first turned into an `ItemVO`, so that the rest handles
 * both kinds of argument alike. The piece is put on over what the player shows to others, not over
 * what he is trying on, and nothing he wears is changed by it.
 */
import { DressDetailViewUI } from '@gen/ui/dress/DressDetailViewUI';
import { Language } from '@/data/Language';
import { PathUtil } from '@/data/PathUtil';
import { ClothingRefMgr } from '@/data/ref/ClothingRefMgr';
import { ClothingStyleRefMgr } from '@/data/ref/ClothingStyleRefMgr';
import { ClothingSuitRefMgr } from '@/data/ref/ClothingSuitRefMgr';
import { ClothingTypeRefMgr } from '@/data/ref/ClothingTypeRefMgr';
import { UIHelper } from '@/game/view/common/UIHelper';
import { ItemVO } from '@/game/view/item/ItemVO';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { DressHelper } from './DressHelper';
import { DressProxy } from './DressProxy';
import { DressUtil } from './DressUtil';
import { isMaleLook, putOn, scoresOf, startLook } from './dressRules';

/** A piece of clothing: worn, judged by style, and the suit it belongs to. Opened with its id, or as an item. */
export class DressDetailView extends BaseMediator<DressDetailViewUI, number | ItemVO> {
  static readonly NAME = 'DressDetailView';

  init() {
    this.toDialog();
    this.setViewComponent(new DressDetailViewUI());
  }

  override onInitUI() {
    const { ui } = this;
    const args = this.getArgs();
    const item = typeof args === 'number' ? new ItemVO(args) : args;
    // The item's ref id has to be that of a piece of clothing, for everything below reads from
    // this ref.
    const piece = ClothingRefMgr.it.getClothingRefById(item.itemRefId)!;
    ui.imgQuality.skin = PathUtil.getItemQualityBg(item.order);
    ui.imgIcon.skin = item.getItemIcon();
    DressUtil.setStarByCount(ui.imgStars, item.order);
    ui.lbName.text = piece.name;
    ui.lbType.text = `${ClothingTypeRefMgr.it.getClothingTypeRefById(piece.typeRefId)!.name} · ${piece.male ? '男装' : '女装'}`;
    ui.lbHave.text = `${Language.p492}：${item.getBriefBagCount()}`;
    ui.lbDesc.innerHTML = item.itemDesc;
    const { shownLook } = DressProxy.re;
    // A piece for the other figure cannot join the player's look, so it goes on that figure's
    // starting look instead.
    const base = isMaleLook(shownLook) === !!piece.male ? shownLook : startLook(!!piece.male);
    DressHelper.putModelWithClothes(ui.boxModel, putOn(base, piece.refId));
    this.drawStyles(scoresOf(piece));
    this.drawSuit(piece.suitRefId);
    // The button shows just for items whose config names a way to obtain them.
    ui.btnGet.visible = !!item.getItemConfig()?.obtain;
    ui.btnGet.onClick(() => UIHelper.showItemGetWay(item, DressDetailView.NAME));
  }

  private drawStyles(scores: number[]) {
    // Bars are measured against the piece's own best style, not against other clothes. Scores 20,
    // 50, 10 fill 0.4, 1 and 0.2 of the bar, while the labels keep the plain numbers.
    const most = Math.max(...scores);
    this.ui.listStyle.renderHandler = (cell, i, name: string) => {
      cell.lbStyle.text = name;
      cell.bar.value = scores[i]! / most;
      cell.bar.label = `${scores[i]}`;
    };
    // Names and scores meet by index alone, so the style refs must come in the order of the
    // scores.
    this.ui.listStyle.array = ClothingStyleRefMgr.it.getRefs().map(({ name }) => name);
  }

  private drawSuit(suitId: number) {
    const { boxSuit, lbSuit, btnSuit } = this.ui;
    const suit = ClothingSuitRefMgr.it.getClothingSuitRefById(suitId);
    boxSuit.visible = !!suit;
    // A piece without a suit keeps its box hidden, and nothing below may read the suit.
    if (!suit) return;
    const pieces = ClothingSuitRefMgr.it.getPieces(suit);
    const own = pieces.filter(refId => new ItemVO(refId).getBagCount() > 0).length;
    lbSuit.text = `${suit.name} ${own}/${pieces.length}`;
    btnSuit.onClick(() => DressUtil.openSuit(suitId));
  }
}

/*
 * Fills the sheet of one card with the attributes of its present level, the list of its scenes and
 * a button for the next step. The row of the following level decides what that button says, costs
 * and opens; if there is no such row, the card is read to its end.
 */
import type { SoulmateCardLevelRef } from '@gen/refs';
import { MeetCardSheetUI } from '@gen/ui/soulmateMeet/item/MeetCardSheetUI';
import { SoulmateCardLevelRefMgr } from '@/data/ref/SoulmateCardLevelRefMgr';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { RPMgr } from '@/qj/redpoint/RPMgr';
import { isLocked, openScene } from '../cardScenes';
import type { SoulmateCardVO } from '../SoulmateCards';

/** What a card gives, and its scenes, the next one at hand. */
export class MeetCardSheet extends MeetCardSheetUI {
  show(card: SoulmateCardVO) {
    const { cardRefId, level } = card.data;
    const { it } = SoulmateCardLevelRefMgr;
    const { minAtk, maxAtk, minHp, maxHp } = it.getSoulmateCardLevelRefById(cardRefId, level)!;
    const scenes = it.getScenes(cardRefId);
    // Undefined after the last scene; the button then opens the first scene again.
    const next = it.getSoulmateCardLevelRefById(cardRefId, level + 1);
    this.lbAtk.text = `攻击 ${minAtk}~${maxAtk}`;
    this.lbHp.text = `生命 ${minHp}~${maxHp}`;
    this.listLevel.renderHandler = (cell, index) => cell.setData(card, scenes[index]!);
    // The array only gives the list its length; each cell takes its scene by index from `scenes`.
    this.listLevel.array = scenes.map(() => card);
    this.btnGoOn.onClick(event => openScene(card, next ?? scenes[0]!, event));
    this.drawNext(card, next);
  }

  private drawNext(card: SoulmateCardVO, next?: SoulmateCardLevelRef) {
    const { btnGoOn, boxCost, imgCost, lbCost } = this;
    const locked = !!next && isLocked(card, next);
    // Only a locked scene has a price to show. At level 1 with scene 2 already paid for, `price`
    // stays undefined, the cost box is hidden and the label is centred again.
    const [price] = locked ? ItemUtils.design2itemList(next.cost) : [];
    btnGoOn.skin = next ? 'btn-yellow' : 'btn-white';
    btnGoOn.label = !next ? '再读一遍' : `${locked ? '翻开' : '阅读'}第${next.level}幕`;
    btnGoOn.labelY = price ? -14 : 0;
    boxCost.visible = !!price;
    imgCost.skin = price?.getItemIcon() ?? '';
    lbCost.text = price?.heldOfCount ?? '';
    // The badge shows for a paid scene that waits to be read, or a locked one the player can
    // afford.
    RPMgr.setIcon(!!next && (!locked || !!price?.isEnough), btnGoOn);
  }
}

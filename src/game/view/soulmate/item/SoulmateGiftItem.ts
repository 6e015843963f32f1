/*
 * Fills a gift tile in one call of setData, where gift, soulmate and choice decide all marks and
 * texts.
 */
import type { SoulmateGiftRef } from '@gen/refs';
import { SoulmateIntimatePzItemUI } from '@gen/ui/soulmate/item/SoulmateIntimatePzItemUI';
import { intimacyOf } from '@/data/ref/SoulmateGiftRefMgr';
import { ItemVO } from '@/game/view/item/ItemVO';

const [DEAREST, OTHERS] = ['#1EA009', '#94674A'];

/** A gift, how many there are, and how much closer it brings him. */
export class SoulmateGiftItem extends SoulmateIntimatePzItemUI {
  setData(gift: SoulmateGiftRef, soulmateRefId: number, isChosen: boolean) {
    const item = new ItemVO(gift.refId);
    // The same gift may be dearest to one soulmate and ordinary to another, so mark and colour
    // depend on soulmateRefId too.
    const isDearest = gift.dearestOf === soulmateRefId;
    this.box.showTipsEnable = false;
    this.box.setData(item);
    this.box.setLabNum(item.getBriefBagCount());
    // At a count of 0 the gift stays in view, but grey.
    this.box.gray = !item.getBagCount();
    this.imgDearest.visible = isDearest;
    this.imgChosen.visible = isChosen;
    this.lbIntimacy.text = `亲密+${intimacyOf(gift, soulmateRefId)}`;
    this.lbIntimacy.color = isDearest ? DEAREST : OTHERS;
  }
}

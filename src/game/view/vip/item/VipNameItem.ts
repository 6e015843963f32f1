/*
 * Draws one level's name as a pill, lit when selected; the caller decides which one that is, and
 * must draw again when the selection moves.
 */
import type { VipLevelRef } from '@gen/refs';
import { VipNameItemUI } from '@gen/ui/vip/item/VipNameItemUI';
import { Language } from '@/data/Language';
import { StringUtil } from '@/qj/util/StringUtil';

/** A VIP level to look at. */
export class VipNameItem extends VipNameItemUI {
  draw({ refId }: VipLevelRef, isSelected: boolean) {
    this.imgBg.skin = isSelected ? 'pill-on' : 'pill-track';
    this.lbName.style = isSelected ? 'counter' : 'tabOff';
    this.lbName.text = StringUtil.format(Language.hx11, refId);
  }
}

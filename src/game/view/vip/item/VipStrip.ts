import { VipStripUI } from '@gen/ui/vip/item/VipStripUI';
import { GlobalData } from '@/data/GlobalData';
import { Language } from '@/data/Language';
import { StringUtil } from '@/qj/util/StringUtil';
import { vipProgress } from '../vipProgress';

/** The player's VIP level, and how far the next one is. Its button is the screen's own. */
export class VipStrip extends VipStripUI {
  draw() {
    const { next, share, figures, line } = vipProgress();
    this.lbLevel.text = StringUtil.format(Language.hx11, GlobalData.player.vipLevel);
    this.lbLine.text = next ? `${line}，到VIP${next}` : line;
    this.pbExp.value = share;
    this.lbExp.text = figures;
  }
}

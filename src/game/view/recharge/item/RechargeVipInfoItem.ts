import { RechargeVipInfoItemUI } from '@gen/ui/recharge/item/RechargeVipInfoItemUI';
import { GlobalData } from '@/data/GlobalData';
import { Language } from '@/data/Language';
import { vipProgress } from '@/game/view/vip/vipProgress';
import { StringUtil } from '@/qj/util/StringUtil';

/** The player's VIP level, and how far the next one is. Its button is the screen's own. */
export class RechargeVipInfoItem extends RechargeVipInfoItemUI {
  draw() {
    const { next, share, figures, line } = vipProgress();
    this.lbLevel.text = StringUtil.format(Language.hx11, GlobalData.player.vipLevel);
    this.lbLine.text = next ? `${line}，到VIP${next}` : line;
    this.pbExp.value = share;
    this.lbExp.text = figures;
  }
}

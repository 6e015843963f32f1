/*
 * Shows one resource point in the list of a town: its name, grade and text from the ref row, its
 * holder from InvestProxy. The holder, or his absence, decides the pin, the head and the button,
 * and the button passes the point's refId to openPoint.
 */
import type { InvestPointRef } from '@gen/refs';
import { InvestCityDetailsItemUI } from '@gen/ui/invest/item/InvestCityDetailsItemUI';
import { Language } from '@/data/Language';
import { UIHelper } from '@/game/view/common/UIHelper';
import { InvestProxy } from '../InvestProxy';
import { InvestUtils } from '../InvestUtils';
import { openPoint } from '../openPoint';

/** A resource point of a town, and who works there. */
export class InvestCityDetailsItem extends InvestCityDetailsItemUI {
  setData({ refId, name, text }: InvestPointRef) {
    const holder = InvestProxy.re.getPoint(refId)?.holder;
    this.imgPin.skin = InvestUtils.pinSkin(holder);
    this.imgHead.visible = !!holder;
    if (holder) this.imgHead.skin = InvestUtils.headSkin(holder);
    this.lbName.text = name;
    this.lbGrade.text = InvestUtils.gradeName(refId);
    this.lbText.text = text;
    this.lbHolder.text = holder ? `${holder.playerName} · ${holder.guildName}` : '空着';
    const isOurs = InvestUtils.isFriend(holder);
    // The empty point is tested first, so isOurs matters only where there is a holder. Free gives
    // the yellow button, a holder of the own guild the white one, anybody else the blue one.
    this.btnGo.label = !holder ? '派驻' : isOurs ? '看看' : Language.m149;
    this.btnGo.skin = !holder ? 'btn-yellow' : isOurs ? 'btn-white' : 'btn-blue';
    UIHelper.bindClick(this.btnGo, () => openPoint(refId));
  }
}

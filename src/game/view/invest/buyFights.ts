/*
 * Sells an additional battle for the day, after a check of the daily limit and a confirmation.
 */
import { CmdCode } from '@gen/net';
import { Language } from '@/data/Language';
import { UIHelper } from '@/game/view/common/UIHelper';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import type { ClickEvent } from '@/qj/engine';
import { StringUtil } from '@/qj/util/StringUtil';
import { InvestProxy } from './InvestProxy';
import { EXTRA_FIGHTS, FIGHT_PRICE } from './investRules';

/** One more battle today for each partner. */
export function buyFights({ target }: ClickEvent) {
  if (InvestProxy.re.getInvestInfoVO().boughtFights >= EXTRA_FIGHTS) return UIHelper.showTips(Language.m135);
  UIHelper.showBuyPackConfirmView(StringUtil.format(Language.m136, 1).trim(), FIGHT_PRICE, async () => {
    // Checked on confirmation, not when the question opens, so it judges what the player owns at
    // that moment.
    if (!ItemUtils.checkAndShowConsumeEnough(FIGHT_PRICE)) return;
    BeMgr.it.bindCode(target, CmdCode.InvestBuyFights);
    await InvestProxy.re.sendInvestBuyFights();
    // Comes after the awaited reply; a rejected purchase doesn't reach this tip.
    UIHelper.showTips(StringUtil.format(Language.m200, 1));
  });
}

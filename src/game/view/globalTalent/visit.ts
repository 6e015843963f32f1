/*
 * The actions behind the taps on a person: paying a visit, buying more visits and opening the
 * friend's dialog. A visit passes two checks on the client before anything is sent. The dialogs
 * are imported on demand, which keeps them out of the modules that draw the rows.
 */
import { CmdCode } from '@gen/net';
import { eCURRENCY_INITIAL_TYPE } from '@/data/constants';
import { Language } from '@/data/Language';
import { CommonAlertPurLogic } from '@/game/view/common/CommonAlertPurLogic';
import { openView } from '@/game/view/common/openView';
import { UIHelper } from '@/game/view/common/UIHelper';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { showReward } from '@/game/view/item/showReward';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import { BeTransVO } from '@/qj/behaviour/BeTransVO';
import type { ClickEvent } from '@/qj/engine';
import { GlobalTalentProxy } from './GlobalTalentProxy';

const { POSTCARD } = eCURRENCY_INITIAL_TYPE;

/** True with a postcard in the bag; otherwise the player is offered one. */
export function hasPostcard(event: ClickEvent) {
  if (ItemUtils.getResItemNum(POSTCARD) > 0) return true;
  CommonAlertPurLogic.onClickAdd(POSTCARD, event);
  return false;
}

/** Visits somebody who has time for the player. True when it happened. */
export async function visit(refId: number, event: ClickEvent) {
  // Checked before the postcard, so nobody is offered one for a visit that can't take place. A
  // missing record counts as 0 visits.
  if ((GlobalTalentProxy.re.getTalent(refId)?.giftVO?.giftCount ?? 0) <= 0) {
    UIHelper.showTips(Language.p431);
    return false;
  }
  if (!hasPostcard(event)) return false;
  BeMgr.it.bindCode(event.target, CmdCode.GlobalTalentGift);
  // If the request is rejected, no reward is shown and the caller gets the rejection, not false.
  const { reward } = await GlobalTalentProxy.re.sendGlobalTalentGift(refId);
  showReward(reward);
  return true;
}

export function openBuyVisit(refId: number, { target }: ClickEvent) {
  // The dialog is named by a string, so its class needn't be loaded yet.
  BeMgr.it.bindView('GlobalTalentBuyGift', BeTransVO.create(target));
  return openView(async () => (await import('./GlobalTalentBuyGift')).GlobalTalentBuyGift, refId);
}

export function openFriend(refId: number, { target }: ClickEvent) {
  BeMgr.it.bindView('GlobalTalentGiveGiftDialog', BeTransVO.create(target));
  // The argument is a list with one id, while openBuyVisit passes the bare number.
  return openView(async () => (await import('./GlobalTalentGiveGiftDialog')).GlobalTalentGiveGiftDialog, [refId]);
}

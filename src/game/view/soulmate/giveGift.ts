import { CmdCode } from '@gen/net';
import type { SoulmateGiftRef } from '@gen/refs';
import { CommonName } from '@/data/constants';
import { PlayerAppendInfoProxy } from '@/data/PlayerAppendInfoProxy';
import { intimacyOf, SoulmateGiftRefMgr } from '@/data/ref/SoulmateGiftRefMgr';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { ItemVO } from '@/game/view/item/ItemVO';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import type { UIComponent } from '@/qj/engine';
import { SoulmateProxy } from './SoulmateProxy';
import { SoulmateUtil } from './SoulmateUtil';

const keyOf = (soulmateRefId: number) => `${CommonName.SoulmateGift}#${soulmateRefId}`;

/** It stands on his table until the next one; 0 while he had none. */
export const lastGiftOf = (soulmateRefId: number) => PlayerAppendInfoProxy.re.getJson(keyOf(soulmateRefId), 0);

/** Gives somebody so many of a gift; false while there are not enough, and the player reads where to get them. */
export async function giveGift(soulmateRefId: number, giftRefId: number, count: number, button: UIComponent) {
  if (!ItemUtils.checkAndShowConsumeEnough([new ItemVO(giftRefId, count)])) return false;
  BeMgr.it.bindCode(button, CmdCode.SoulmateSendGift);
  await SoulmateProxy.re.sendGift(soulmateRefId, giftRefId, count);
  if (lastGiftOf(soulmateRefId) !== giftRefId)
    PlayerAppendInfoProxy.re.sendPlayerAppendInfoSave(keyOf(soulmateRefId), `${giftRefId}`);
  return true;
}

/** The same where one doesn't see him: the player reads how much closer it brought them, and what he says. */
export async function giveWithThanks(soulmateRefId: number, gift: SoulmateGiftRef, count: number, button: UIComponent) {
  const { level } = SoulmateProxy.re.getInfo(soulmateRefId)!.intimacy!;
  if (!(await giveGift(soulmateRefId, gift.refId, count, button))) return;
  const thanks = SoulmateUtil.getThanks(soulmateRefId, gift.refId);
  SoulmateUtil.tellCloser(soulmateRefId, level, intimacyOf(gift, soulmateRefId) * count, thanks);
}

/** Those that he would like best of what the player has come first. */
export function giftsFor(soulmateRefId: number) {
  const order = (refId: number, dearestOf: number) =>
    (new ItemVO(refId).getBagCount() ? 0 : 2) + (dearestOf === soulmateRefId ? 0 : 1);
  return SoulmateGiftRefMgr.it
    .getRefs()
    .filter(({ refId, dearestOf }) => !dearestOf || dearestOf === soulmateRefId || new ItemVO(refId).getBagCount())
    .sort((a, b) => order(a.refId, a.dearestOf) - order(b.refId, b.dearestOf));
}

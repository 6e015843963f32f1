/*
 * Adds and removes wished partners at a tap. Refusals that can be foreseen are answered with a tip
 * and send nothing; otherwise the button is bound to the command before the request goes out.
 */
import { CmdCode } from '@gen/net';
import { Language } from '@/data/Language';
import { UIHelper } from '@/game/view/common/UIHelper';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import type { ClickEvent } from '@/qj/engine';
import { TalentRecruitProxy } from './TalentRecruitProxy';

const texts = () => Language.languageTalentRecruit;

/** Puts somebody on the wish list, or tells why not. */
export function addWish(refId: number, { target }: ClickEvent) {
  const { re } = TalentRecruitProxy;
  // Comes before the check for a full list, so that a tap on somebody already chosen gets the
  // fitting answer.
  if (re.wishIds.includes(refId)) return UIHelper.showTips(texts().isSelected);
  if (re.isSetAllWishList()) return UIHelper.showTips(texts().wishIdFull);
  BeMgr.it.bindCode(target, CmdCode.TalentRecruitWish);
  re.sendWish(refId, true);
}

export function removeWish(refId: number, { target }: ClickEvent) {
  const { re } = TalentRecruitProxy;
  if (re.isRecruitedToday(refId)) return UIHelper.showTips(texts().isRecruited);
  BeMgr.it.bindCode(target, CmdCode.TalentRecruitWish);
  re.sendWish(refId, false);
}

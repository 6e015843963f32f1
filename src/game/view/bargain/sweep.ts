/*
 * Counts the attempts, offers more of them, and finds the first reason against sweeping. The
 * reason is returned as a function, so a caller can test for it silently and call it when the
 * player should hear it.
 */
import { eCURRENCY_INITIAL_TYPE, eOpenRefId } from '@/data/constants';
import { GlobalData } from '@/data/GlobalData';
import { Language } from '@/data/Language';
import { FunctionOpenRefMgr } from '@/data/ref/FunctionOpenRefMgr';
import { FuncOpenProxy } from '@/game/view/common/FuncOpenProxy';
import { GameUtil } from '@/game/view/common/GameUtil';
import { UIHelper } from '@/game/view/common/UIHelper';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import type { ClickEvent } from '@/qj/engine';
import { BargainProxy } from './BargainProxy';
import { SS } from './bargainRules';

const { BargainNum, CUOSHANGMENGPIAO } = eCURRENCY_INITIAL_TYPE;

export const attempts = () => ItemUtils.getResItemNum(BargainNum);

export const offerAttempts = (event?: ClickEvent) =>
  UIHelper.commonBuySelectAdDialog(BargainNum, CUOSHANGMENGPIAO, event);

/** Why the stage before a page can't be swept, and what the player hears of it; nothing when it can. */
export function sweepHindrance(page: number): ((event?: ClickEvent) => void) | undefined {
  const { re } = BargainProxy;
  const tell = (text: string) => () => UIHelper.showTips(text);
  const vipLevel = GameUtil.getConstantRefNumber('AcquisitionQuickNeedVipLevel');
  // The stage meant is page - 1: page 3 asks about stage 2, and page 1 has none before it.
  if (page === 1) return tell(Language.w159);
  // Either an open function or a sufficient VIP level is enough; the hint needs both to be
  // lacking.
  if (!FuncOpenProxy.re.isOpen(eOpenRefId.BargainQuick) && GlobalData.player.vipLevel < vipLevel) {
    return tell(FunctionOpenRefMgr.it.getFunctionOpenRefById(eOpenRefId.BargainQuick)!.desc);
  }
  if (!re.isLevelOpen(page - 1)) return tell(Language.p858);
  // Handed over uncalled, so that the caller's click event reaches the dialog.
  if (!attempts()) return offerAttempts;
  if (re.getLevelStar(page - 1) < SS) return tell(Language.p859);
}

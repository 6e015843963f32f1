/*
 * Decides whether a training item can be used on a talent and, if so, opens the dialog that does
 * it. setData must come before use, and clear forgets the choice, after which use does nothing.
 * The checks need the talent to be held in TalentProxy.
 */
import { eOpenRefId } from '@/data/constants';
import { Language } from '@/data/Language';
import { TalentTrainingItemRefMgr, TalentTrainingRefMgr } from '@/data/ref/TalentGrowthRefs';
import { OpenMgr } from '@/game/view/common/OpenMgr';
import { openView } from '@/game/view/common/openView';
import { UIHelper } from '@/game/view/common/UIHelper';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import type { ItemVO } from '@/game/view/item/ItemVO';
import type { ClickEvent } from '@/qj/engine';
import { StringUtil } from '@/qj/util/StringUtil';
import { TalentProxy } from './TalentProxy';
import { trainingCap } from './talentGrowth';

/** What a training item would do for a talent. */
export interface TrainingUse {
  item: ItemVO;
  talentRefId: number;
  attr: number;
}

/** How many of the item the talent can still take in at his level. */
export function usefulCount({ item, talentRefId, attr }: TrainingUse) {
  const talent = TalentProxy.re.getTalentInfoVO(talentRefId)!;
  const { value } = TalentTrainingItemRefMgr.it.getItemRef(item.itemRefId)!;
  // Rounded up, so a last item may overshoot: with 25 still missing and 10 per item, ceil(2.5) =
  // 3. At or above the cap the max gives 0, and use refuses.
  return Math.ceil(Math.max(trainingCap(talent.level, attr) - talent.getValueOfAttr(attr), 0) / value);
}

/** Trains a talent with an item, whichever of the two the player began with. */
export class TalentItemBaseUse {
  private chosen?: TrainingUse;

  setData(item: ItemVO, talentRefId: number, attr: number) {
    this.chosen = { item, talentRefId, attr };
  }

  use(event: ClickEvent) {
    const { chosen } = this;
    if (!chosen || !OpenMgr.it.checkTipsOpen(eOpenRefId.talentTraining, event)) return;
    if (!usefulCount(chosen)) return UIHelper.showTips(this.fullTip(chosen.talentRefId));
    if (!ItemUtils.checkAndShowConsumeEnoughWithLog([chosen.item], event, 'TalentTrainingDialog')) return;
    // The dialog's module is loaded on demand, after the checks have passed.
    openView(async () => (await import('./TalentTrainingUseItemDialog')).TalentTrainingUseItemDialog, chosen);
  }

  private fullTip(talentRefId: number) {
    // While a further level is found the tip names it; after the last one there is no number to
    // fill in, so another text is used.
    const next = TalentTrainingRefMgr.it.getNextLevel(TalentProxy.re.getTalentInfoVO(talentRefId)!.level);
    return next ? StringUtil.format(Language.p787, next) : Language.p788;
  }

  clear() {
    this.chosen = undefined;
  }
}

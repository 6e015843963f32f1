/*
 * Turns a tap on a stage into a sale, a hint or an offer of attempts. The checks go from the stage
 * itself to the attempts and then to the strength of the team, and the first that fails ends the
 * matter.
 */
import { CmdCode } from '@gen/net';
import type { BargainStageRef } from '@gen/refs';
import { eOpenRefId } from '@/data/constants';
import { Language } from '@/data/Language';
import { FuncOpenProxy } from '@/game/view/common/FuncOpenProxy';
import { UIHelper } from '@/game/view/common/UIHelper';
import { FightUtil } from '@/game/view/fight/FightUtil';
import { hasIdleTalents } from '@/game/view/talent/hasIdleTalents';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import { BeTransVO } from '@/qj/behaviour/BeTransVO';
import type { ClickEvent } from '@/qj/engine';
import { wished } from '@/qj/util/wish';
import { ViewMgr } from '@/qj/window/ViewMgr';
import { BargainFinishDialog } from './BargainFinishDialog';
import { BargainProxy } from './BargainProxy';
import { S } from './bargainRules';
import { attempts, offerAttempts } from './sweep';

/** Between two questions, so that nobody answers both with one tap too many. */
const PAUSE_MS = 200;

/**
 * Equal power is enough: 5000 against a recommended 5000 passes, 4999 doesn't.
 */
export const isStrongEnough = ({ recommendPower }: BargainStageRef) =>
  FightUtil.getTotalTalentPower() >= recommendPower;

export const canPassAtOnce = (stage: BargainStageRef) =>
  isStrongEnough(stage) && FuncOpenProxy.re.isOpen(eOpenRefId.bargainAuto);

const ask = (question: string, yes: () => void) => UIHelper.showConfirmView(question, yes);

/** Begins a sale, at once for a strong team that wants it so; a weak one is asked whether it dares. */
export async function startSale(stage: BargainStageRef, isOneKey: boolean, event: ClickEvent) {
  const { re } = BargainProxy;
  const { refId, preStageRefId } = stage;
  // A stage without a predecessor has a falsy preStageRefId and skips this check.
  if (preStageRefId && re.getLevelStar(preStageRefId) < S) return UIHelper.showTips(Language.p860);
  if (!re.getLevel(refId)) return UIHelper.showTips(Language.p861);
  if (!attempts()) return offerAttempts(event);
  if (isOneKey && canPassAtOnce(stage)) {
    BeMgr.it.bindCode(event.target, CmdCode.BargainOneKeyPass);
    // The reply is awaited before the push, so a failed request opens no dialog.
    return ViewMgr.it.push(BargainFinishDialog, [await re.send3609(refId)]);
  }
  const start = () => re.send3603(refId);
  if (isStrongEnough(stage)) {
    BeMgr.it.bindCode(event.target, CmdCode.BargainIntoStage);
    return start();
  }
  // Only a team below the recommended power gets this far, and nothing is sent until it has
  // agreed.
  BeMgr.it.bindView('CommonAlertDialog', BeTransVO.create(event.target));
  const dare = () => {
    const { goOn } = wished();
    setTimeout(() => goOn(() => ask(Language.p863, start)), PAUSE_MS);
  };
  // With idle talents there are two questions, p862 and then p863; without them only the second,
  // which still waits for the pause.
  if (hasIdleTalents()) ask(Language.p862, dare);
  else dare();
}

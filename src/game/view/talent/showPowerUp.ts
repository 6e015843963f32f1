import { PowerUpUI } from '@gen/ui/talent/PowerUpUI';
import { MathUtil } from '@/data/MathUtil';
import { NumberRollScript } from '@/game/view/common/script/NumberRollScript';
import { Ease, Stage, Tween, wantsStillness } from '@/qj/engine';
import { EQJWinType } from '@/qj/window/EQJWinType';
import { ViewMgr } from '@/qj/window/ViewMgr';
import { FightUtil } from '../fight/FightUtil';

const POP_MS = 220;
const STAY_MS = 900;
const RISE_MS = 300;

let shown: PowerUpUI | undefined;

/** Lets a talent take a step; what it is worth then rises over the screen. */
export const showPowerUp = <Reply>(talentRefId: number, step: () => Promise<Reply>) =>
  showGain(() => FightUtil.getTalentPower(talentRefId), step);

/** The same for a step that strengthens the whole line-up. */
export const showTeamUp = <Reply>(step: () => Promise<Reply>) => showGain(FightUtil.getTotalTalentPower, step);

async function showGain<Reply>(power: () => number, step: () => Promise<Reply>) {
  const before = power();
  const reply = await step();
  const after = power();
  if (after > before) show(before, after);
  return reply;
}

/** A step that follows at once goes on from where the last one is. */
function show(before: number, after: number) {
  if (shown && !shown.destroyed) shown.destroy();
  const node = new PowerUpUI();
  shown = node;
  node.mouseEnabled = false;
  node.lbMore.text = `+${MathUtil.brief(after - before)}`;
  const roll = node.lbPower.addComponent(NumberRollScript);
  roll.format = MathUtil.brief;
  roll.jumpTo(before);
  roll.rollTo(after);
  ViewMgr.it.layer(EQJWinType.tips).addChild(node);
  node.centerX = 0;
  node.y = Stage.it.height * 0.36;
  if (!wantsStillness()) {
    node.alpha = 0;
    Tween.to(node, { alpha: 1, y: node.y - 30 }, POP_MS, Ease.backOut);
  }
  node.timer.once(POP_MS + STAY_MS, () =>
    Tween.to(node, { alpha: 0, y: node.y - 60 }, RISE_MS, Ease.quadIn, () => node.destroy()),
  );
}

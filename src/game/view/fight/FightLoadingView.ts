import type { net } from '@gen/net';
import { FightLoadingViewUI } from '@gen/ui/fight/FightLoadingViewUI';
import { Language } from '@/data/Language';
import { MathUtil } from '@/data/MathUtil';
import { PlayerIdentityRefMgr } from '@/data/ref/PlayerIdentityRefMgr';
import { TalentRefMgr } from '@/data/ref/TalentRefMgr';
import { DressHelper } from '@/game/view/dress/DressHelper';
import { DressProxy } from '@/game/view/dress/DressProxy';
import { Ease, Tween } from '@/qj/engine';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { ViewMgr } from '@/qj/window/ViewMgr';
import { drawHead, isKnown } from './drawHead';
import { FightProxy } from './FightProxy';
import { FightView } from './FightView';
import { firstPictures } from './fightPictures';
import { showResult } from './showResult';

const COME = 350;
const OUTSIDE = 900;
/** So long the two sides are looked at, also when all is there at once; and no longer when the clothes don't come. */
const STAY = 1400;
const LONGEST = 3000;

/** Who meets whom, until the street is ready. */
export class FightLoadingView extends BaseMediator<FightLoadingViewUI> {
  static readonly NAME = 'FightLoadingView';

  private isLeaving = false;

  init() {
    this._laterPictures = firstPictures(FightProxy.re.fightReport!);
    this.setViewComponent(new FightLoadingViewUI());
  }

  override onInitUI() {
    const { ui } = this;
    const { selfLineup, enemyLineup } = FightProxy.re.fightReport!;
    const { x } = ui.boxFigure;
    ui.boxFigure.x = OUTSIDE;
    // The clothes may take a moment longer.
    DressHelper.putModelWithClothes(ui.boxFigure, DressProxy.re.shownLook, () => {
      Tween.to(ui.boxFigure, { x }, COME, Ease.cubicOut);
      ui.timer.once(STAY, this.goOn);
    });
    ui.imgRival.skin = captainPicture(enemyLineup);
    for (const [{ player }, head, name, identity, power] of [
      [selfLineup, ui.headSelf, ui.lbSelf, ui.lbSelfIdentity, ui.lbSelfPower],
      [enemyLineup, ui.headRival, ui.lbRival, ui.lbRivalIdentity, ui.lbRivalPower],
    ] as const) {
      drawHead(head, player);
      name.text = player.nickname;
      identity.text = standingOf(player);
      power.text = `${Language.p411} ${MathUtil.brief(player.power)}`;
      if (!identity.text) power.y = identity.y;
    }
    this.enter();
    // Whoever has seen enough goes on at once.
    ui.onClick(this.goOn);
    ui.timer.once(LONGEST, this.goOn);
  }

  /** A battle that was asked for is shown. */
  override onBtnClose() {}

  override finalClose() {
    if (!this.isLeaving) showResult();
  }

  private enter() {
    const { boxSelf, boxRival } = this.ui;
    boxSelf.x = OUTSIDE;
    boxRival.x = -OUTSIDE;
    for (const box of [boxSelf, boxRival]) Tween.to(box, { x: 0 }, COME, Ease.cubicOut);
  }

  private readonly goOn = async () => {
    if (this.isLeaving || this.isShut) return;
    this.isLeaving = true;
    await ViewMgr.it.push(FightView);
    ViewMgr.it.popMediator(this);
  };
}

/** A player's rank; of those whom the city knows by name, what it says of them. */
const standingOf = (player: net.BattlePlayerInfo) =>
  (isKnown(player)
    ? TalentRefMgr.it.getTalentRefById(Number(player.figure))?.title
    : PlayerIdentityRefMgr.it.getPlayerIdentityRefById(player.identityRefId)?.name) ?? '';

/** Somebody whom the city knows comes himself; of another player's people the strongest stands for all. */
function captainPicture({ player, talent }: net.CmdBattleLineupInfo) {
  const refId = isKnown(player) ? Number(player.figure) : talent[0]?.talentRefId;
  return refId ? `ui/talent/plot/${refId}.png` : '';
}

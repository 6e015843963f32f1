import type { net } from '@gen/net';
import { FightLoadingViewUI } from '@gen/ui/fight/FightLoadingViewUI';
import { PathUtil } from '@/boot/PathUtil';
import { Language } from '@/data/Language';
import { MathUtil } from '@/data/MathUtil';
import { PlayerIdentityRefMgr } from '@/data/ref/PlayerIdentityRefMgr';
import { Ease, Tween } from '@/qj/engine';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { ViewMgr } from '@/qj/window/ViewMgr';
import { drawHead } from './drawHead';
import { FightProxy } from './FightProxy';
import { FightView } from './FightView';

const COME = 350;
/** So long the two sides are looked at, also when all is there at once. */
const STAY = 1500;

/** Who meets whom, until the street is ready. */
export class FightLoadingView extends BaseMediator<FightLoadingViewUI> {
  static readonly NAME = 'FightLoadingView';

  init() {
    const { selfLineup, enemyLineup } = FightProxy.re.fightReport!;
    this._pictures = [selfLineup, enemyLineup].map(captainPicture).filter(Boolean);
    this.setViewComponent(new FightLoadingViewUI());
  }

  override onInitUI() {
    const { ui } = this;
    const { selfLineup, enemyLineup } = FightProxy.re.fightReport!;
    ui.imgSelf.skin = captainPicture(selfLineup);
    ui.imgRival.skin = captainPicture(enemyLineup);
    for (const [{ player }, head, name, identity, power] of [
      [selfLineup, ui.headSelf, ui.lbSelf, ui.lbSelfIdentity, ui.lbSelfPower],
      [enemyLineup, ui.headRival, ui.lbRival, ui.lbRivalIdentity, ui.lbRivalPower],
    ] as const) {
      drawHead(head, player);
      name.text = player.nickname;
      identity.text = PlayerIdentityRefMgr.it.getPlayerIdentityRefById(player.identityRefId)?.name ?? '';
      power.text = `${Language.p411} ${MathUtil.brief(player.power)}`;
    }
    this.enter();
    ui.timer.once(STAY, () => this.goOn());
  }

  /** A battle that was asked for is shown. */
  override onBtnClose() {}

  private enter() {
    const { boxSelf, boxRival } = this.ui;
    boxSelf.x = 750;
    boxRival.x = -750;
    for (const box of [boxSelf, boxRival]) Tween.to(box, { x: 0 }, COME, Ease.cubicOut);
  }

  private async goOn() {
    await ViewMgr.it.push(FightView);
    ViewMgr.it.popMediator(this);
  }
}

/** The strongest of a side stands for all of them. */
function captainPicture({ talent }: net.CmdBattleLineupInfo) {
  const [captain] = talent;
  return captain ? PathUtil.getPaintingLargeBg({ refId: captain.talentRefId }) : '';
}

/*
 * Shows how a played act went: its name, the score, the stars and the items it brought. The reply
 * to the play request comes in as the window's argument and supplies what is drawn, except the
 * act's name and line, which are looked up by its id. Closing leads on to the next window, chosen
 * by which act it was and whether gifts are waiting.
 */
import type { net } from '@gen/net';
import { BuildingStarPlaySuccessUI } from '@gen/ui/buildingNewStar/BuildingStarPlaySuccessUI';
import { DramaRefMgr } from '@/data/ref/DramaRefMgr';
import { turnRays } from '@/game/view/building/turnRays';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { ViewMgr } from '@/qj/window/ViewMgr';
import { BuildingNewStarPlayEndDialog } from './BuildingNewStarPlayEndDialog';
import { BuildingStarNewProxy } from './BuildingStarNewProxy';
import { BuildingStarPlayScoreReward } from './BuildingStarPlayScoreReward';
import { STARS } from './starRules';

/** An act has pleased. */
export class BuildingStarPlaySuccess extends BaseMediator<BuildingStarPlaySuccessUI, net.CmdBuildingStarNewPlayRspMsg> {
  static readonly NAME = 'BuildingStarPlaySuccess';

  init() {
    this.toMoment();
    this.setViewComponent(new BuildingStarPlaySuccessUI());
  }

  override onInitUI() {
    const { ui } = this;
    const { actRefId, score, star, reward } = this.getArgs();
    const { name, line2 } = DramaRefMgr.it.getAct(actRefId)!;
    turnRays(ui.imgRays);
    // One boolean for each of the STARS places, true for the first `star` of them: a star of 2
    // gives true, true and then false.
    ui.listStar.array = Array.from({ length: STARS }, (_, i) => i < star);
    ui.lbAct.text = `《${name}》`;
    ui.lbScore.text = score.toLocaleString('en');
    ui.lbLine.text = line2;
    ui.listReward.array = ItemUtils.server2itemList(reward);
    ui.onClick(() => this.onBtnClose());
  }

  /** The last act ends the evening; before it there may be gifts. */
  override finalClose() {
    const { actRefId } = this.getArgs();
    const { drama, hasGift } = BuildingStarNewProxy.re;
    // The end dialog goes before the gifts: after the last act the gift window is not pushed here
    // even if hasGift is true.
    if (DramaRefMgr.it.getActs(drama.refId).at(-1)!.refId === actRefId) ViewMgr.it.push(BuildingNewStarPlayEndDialog);
    else if (hasGift) ViewMgr.it.push(BuildingStarPlayScoreReward, this.getArgs());
  }
}

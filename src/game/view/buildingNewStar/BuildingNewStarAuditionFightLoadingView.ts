/*
 * Presents a duel that is already decided: the server's reply comes in as the argument, and
 * nothing here changes it. The pictures of both sides are loaded first, then the texts are filled
 * in, the boxes slide to their places and a timer closes the window. The closing leads on, as
 * finalClose hands the same reply to the dialog for the result.
 */
import { net } from '@gen/net';
import { BuildingNewStarAuditionFightLoadingViewUI } from '@gen/ui/buildingNewStar/BuildingNewStarAuditionFightLoadingViewUI';
import { serverName } from '@/game/view/common/serverName';
import { DressHelper } from '@/game/view/dress/DressHelper';
import { modelPictures } from '@/game/view/dress/modelLayers';
import { Ease, Tween } from '@/qj/engine';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { ViewMgr } from '@/qj/window/ViewMgr';
import { BuildingNewStarLoseDialog } from './BuildingNewStarLoseDialog';
import { BuildingNewStarSucDialog } from './BuildingNewStarSucDialog';

/**
 * Counted from onInitUI, so the entrance is part of it: after its 420 ms about 1080 ms remain for
 * reading.
 */
const SHOWN_MS = 1500;
const ENTER_MS = 420;
/**
 * The enemy starts at x 420 and the player at -420; both end at 0.
 */
const FROM = 420;

/** Two stand before the jury. */
export class BuildingNewStarAuditionFightLoadingView extends BaseMediator<
  BuildingNewStarAuditionFightLoadingViewUI,
  net.CmdBuildingStarNewPKRspMsg
> {
  static readonly NAME = 'BuildingNewStarAuditionFightLoadingView';

  init() {
    this._atlasNames = ['fight'];
    this.setViewComponent(new BuildingNewStarAuditionFightLoadingViewUI());
  }

  /** A second and a half is too short to get dressed in. */
  override async load() {
    // Both looks are fetched side by side and flattened into one list before super.load is called.
    const { self, enemy } = this.getArgs();
    this._pictures = (await Promise.all([self, enemy].map(side => modelPictures(side.clothingRefId)))).flat();
    await super.load();
  }

  override onInitUI() {
    const { ui } = this;
    const { self, enemy } = this.getArgs();
    for (const [side, server, name, score] of [
      [enemy, ui.lbServerEnemy, ui.lbNameEnemy, ui.lbScoreEnemy],
      [self, ui.lbServerSelf, ui.lbNameSelf, ui.lbScoreSelf],
    ] as const) {
      server.text = serverName(side.serverId);
      name.text = side.playerName;
      score.text = String(side.totalScore);
    }
    DressHelper.putModelCallback(ui.boxModelSelf, model => {
      DressHelper.setModelClothes(model, self.clothingRefId);
      if (!self.clothingRefId.length) return;
      DressHelper.putModelCallback(ui.boxModelEnemy, other => DressHelper.setModelClothes(other, enemy.clothingRefId));
    });
    this.enter();
    ui.timer.once(SHOWN_MS, () => this.onBtnClose());
  }

  /**
   * Only a win goes to the success dialog. A draw goes to the lose dialog, which tells draw and
   * loss apart by the same result.
   */
  override finalClose() {
    const isWon = this.getArgs().result === net.CmdBuildingStarNewPKResult.TYPE_PK_WIN;
    ViewMgr.it.push(isWon ? BuildingNewStarSucDialog : BuildingNewStarLoseDialog, this.getArgs());
  }

  private enter() {
    const { boxEnemy, boxSelf, imgBadge } = this.ui;
    boxEnemy.x = FROM;
    boxSelf.x = -FROM;
    for (const box of [boxEnemy, boxSelf]) Tween.to(box, { x: 0 }, ENTER_MS, Ease.backOut);
    // With its origin in the middle, the badge shrinks from double size on the spot and not
    // towards a corner.
    imgBadge.origin.set(imgBadge.width / 2, imgBadge.height / 2);
    imgBadge.scale.set(2);
    Tween.to(imgBadge.scale, { x: 1, y: 1 }, ENTER_MS, Ease.backOut);
  }
}

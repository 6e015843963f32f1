/*
 * Shows by how much a failed act missed and offers to play it again or change clothes. The stage
 * view passes both actions in as callbacks, so the dialog itself sends nothing.
 */
import type { net } from '@gen/net';
import { BuildingStarPlayFailUI } from '@gen/ui/buildingNewStar/BuildingStarPlayFailUI';
import { Language } from '@/data/Language';
import { DramaRefMgr } from '@/data/ref/DramaRefMgr';
import type { ClickEvent } from '@/qj/engine';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { passingScore } from './starRules';

interface Args {
  reply: net.CmdBuildingStarNewPlayRspMsg;
  again: (event: ClickEvent) => void;
  dress: () => void;
}

/** An act has not pleased: once more, or something else to wear. */
export class BuildingStarPlayFail extends BaseMediator<BuildingStarPlayFailUI, Args> {
  static readonly NAME = 'BuildingStarPlayFail';

  init() {
    this.toDialog();
    this.setViewComponent(new BuildingStarPlayFailUI());
  }

  override onInitUI() {
    const { ui } = this;
    const { reply, again, dress } = this.getArgs();
    // The score won against the score needed: 80 where 100 would pass reads 80/100.
    ui.lbScore.text = `${reply.score}/${passingScore(DramaRefMgr.it.getAct(reply.actRefId)!)}`;
    ui.lbLine.text = `${Language.m246}。换一身更对味的，再来。`;
    ui.btnAgain.label = Language.m247;
    ui.btnAgain.onClick(event => {
      // Closes first, so that whatever the callback opens isn't covered by this dialog. The new
      // click is handed on because play binds its request to the event's target.
      this.onBtnClose();
      again(event);
    });
    ui.btnDress.onClick(() => {
      this.onBtnClose();
      dress();
    });
  }
}

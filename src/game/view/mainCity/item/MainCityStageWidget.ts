/*
 * Writes where the player stands in the mainline, once when built and again on each
 * `MainGetCurrentStage` until it is destroyed.
 */
import { CmdCode } from '@gen/net';
import { MainCityStageWidgetUI } from '@gen/ui/mainCity/item/MainCityStageWidgetUI';
import { levelOf } from '@/data/ref/mainlineRoad';
import { MainlineProxy } from '@/game/view/mainline/MainlineProxy';
import { EventCenter } from '@/qj/facade/EventCenter';

/** Names the stage of the mainline where the player stands. */
export class MainCityStageWidget extends MainCityStageWidgetUI {
  constructor() {
    super();
    EventCenter.ED.on(CmdCode.MainGetCurrentStage, this, this.draw);
    this.draw();
  }

  override destroy() {
    EventCenter.ED.off(CmdCode.MainGetCurrentStage, this, this.draw);
    super.destroy();
  }

  private draw() {
    // The event only says when to look; the numbers come from the proxy. Chapter 3 with level 5
    // reads "3-5".
    const { chapterId, stageId } = MainlineProxy.re;
    this.lbStage.text = `${chapterId}-${levelOf(stageId)}`;
  }
}

/*
 * Marks a shop with its random event, counts down the time left and opens the event on a click.
 * The countdown compares the event's end with the server's time once a second, so it doesn't
 * depend on the device's clock.
 */
import type { net } from '@gen/net';
import { BuildingRandomAnimationBoxUI } from '@gen/ui/building/item/BuildingRandomAnimationBoxUI';
import { eBUILDING_RANDOM_EVENT_TYP } from '@/data/constants';
import { BuildingRandomEventRefMgr } from '@/data/ref/BuildingRandomEventRefMgr';
import { UIHelper } from '@/game/view/common/UIHelper';
import { openEvent } from '@/game/view/leafEvent/openEvent';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { BreatheEffectScript } from '@/qj/view/common/BreatheEffectScript';

/** Hangs over a shop of the city map in which something has happened. */
export class BuildingRandomAnimationBox extends BuildingRandomAnimationBoxUI {
  /** Of several only the next to end draws the eye. */
  setData(event: net.CmdBuildingRandomEventInfoVO, isNext: boolean) {
    const { type } = BuildingRandomEventRefMgr.it.getEventRefById(event.eventRefId)!;
    const isChoice = type === eBUILDING_RANDOM_EVENT_TYP.choice;
    this.imgXiao.visible = isChoice;
    this.imgRenliao.visible = !isChoice;
    this.imgChoice.visible = isChoice;
    if (isNext) this.boxClick.addComponent(BreatheEffectScript);
    UIHelper.bindClick(this.boxClick, ({ target }) => openEvent(event, target));
    const count = () => {
      const left = event.expiredTime - TimerUtils.serverTime;
      this.lbTime.text = TimerUtils.leftTime(left);
      // An expired event only hides the box; the node itself stays.
      this.visible = left > 0;
    };
    // Called once directly, so that the label is right before the first second has passed.
    count();
    // An earlier countdown has to go first, or two would write to the same label.
    this.clearTimers();
    this.timer.loop(1000, count);
  }
}

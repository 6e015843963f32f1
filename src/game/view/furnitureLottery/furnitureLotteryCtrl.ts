/*
 * Keeps the badges of the furniture lottery in step with the player's tickets. At the start init
 * hands the activities to the VO, asks the server for their info and then checks for the first
 * time; FurnitureFn does the checking and switches two badges for each running room. The causes
 * name what the badges depend on: items, draws, the end of a lottery and the icons of the main
 * city.
 */
import { CmdCode, net } from '@gen/net';
import { eOpenRefId, RPPath } from '@/data/constants';
import { NotifyName } from '@/data/NotifyName';
import { DynamicActivityProxy } from '@/game/view/dynamicActivity/DynamicActivityProxy';
import { RPBaseCtrl } from '@/qj/redpoint/RPBaseCtrl';
import { RPBaseFn } from '@/qj/redpoint/RPBaseFn';
import { RPPathMgr } from '@/qj/redpoint/RPPathMgr';
import { FurnitureLotteryProxy } from './FurnitureLotteryProxy';
import type { FurnitureTimeRef } from './FurnitureLotteryVO';

const { FurnitureLottery } = net.CmdEnumActivityType;
const { FurnitureLottery_JackpotDraw_One, FurnitureLottery_JackpotDraw_Ten } = RPPath;

/** The badge of a room; those for one draw and for ten are below it. */
export const roomBadge = ({ ActivityId, refId }: Pick<FurnitureTimeRef, 'ActivityId' | 'refId'>) =>
  RPPathMgr.p3(RPPathMgr.prePath(eOpenRefId.FurnitureLottery), ActivityId, refId);

/**
 * Works out the badges from the VO and keeps no state of its own.
 */
class FurnitureFn extends RPBaseFn {
  protected onCheck() {
    const lottery = FurnitureLotteryProxy.re.getFurnitureLotteryVO();
    // The activities may have changed since the last check, so they are handed over again before
    // the rooms are read.
    lottery.setDynamicActivityVO(DynamicActivityProxy.re.getActivityVOs(FurnitureLottery));
    for (const pool of lottery.getFurnitureLotteryTimeRefs()) {
      const { ActivityId, refId } = pool;
      // Calls toggle with false as well as true, so a badge goes out once the tickets are spent.
      const show = (isOnce: boolean, name: string) =>
        this.toggle(
          this.isUse() && lottery.getJackpotDrawRed(ActivityId, refId, isOnce),
          RPPathMgr.p2(roomBadge(pool), name),
        );
      show(true, FurnitureLottery_JackpotDraw_One);
      show(false, FurnitureLottery_JackpotDraw_Ten);
    }
    return true;
  }
}

/** Badges of the furniture lottery: tickets that wait to be used. */
class FurnitureLotteryCtrl extends RPBaseCtrl {
  protected readonly fn = new FurnitureFn(this, eOpenRefId.FurnitureLottery);
  protected readonly causes = [
    CmdCode.ItemBc,
    CmdCode.DrawBc,
    NotifyName.FurnitureLotteryTime,
    NotifyName.MAIN_CITY_UPDATE_ICON,
  ];

  override async init() {
    const activities = DynamicActivityProxy.re.getActivityVOs(FurnitureLottery);
    // With no such activity there is nothing to ask the server, and the first check is left out
    // too.
    if (!activities.length) return;
    const { re } = FurnitureLotteryProxy;
    // The reply handler of the request below reads the running pools from the VO and sets their
    // end timers, so the activities must be in it by then.
    re.getFurnitureLotteryVO().setDynamicActivityVO(activities);
    await re.sendFurnitureLotteryInfo(activities.map(({ activityId }) => activityId));
    this.throttle();
    this.checkRedPoint();
  }

  checkRedPoint() {
    this.fn.checkByUI(true);
  }
}

export const furnitureLotteryCtrl = new FurnitureLotteryCtrl();

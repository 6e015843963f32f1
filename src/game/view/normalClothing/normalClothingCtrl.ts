/*
 * Works out three badges for the activity: tasks, gifts and rank. On a check, NormalClothingFn
 * reads the activity from NormalClothingProxy and sets all three paths on or off from what it
 * finds. The controller ties that check to the activity's open id and names in causes the commands
 * that concern it.
 */
import { CmdCode, net } from '@gen/net';
import { eOpenRefId } from '@/data/constants';
import { RPBaseCtrl } from '@/qj/redpoint/RPBaseCtrl';
import { RPBaseFn } from '@/qj/redpoint/RPBaseFn';
import { RPPathMgr } from '@/qj/redpoint/RPPathMgr';
import { NormalClothingProxy } from './NormalClothingProxy';

const path = (part: string) => RPPathMgr.p2(RPPathMgr.prePath(eOpenRefId.NormalClothing), part);
export const RPNormalClothingPath = { task: path('task'), gift: path('gift'), rank: path('rank') };

const { Achieved } = net.TaskState;

class NormalClothingFn extends RPBaseFn {
  protected onCheck() {
    const { re } = NormalClothingProxy;
    // Out of use, clothing is undefined and the lists below are empty, so all three toggles get
    // false and a badge lit before goes out.
    const clothing = this.isUse() ? re.getNormalClothingVO() : undefined;
    // Stages share the task badge: one achieved stage lights it even when no task is achieved.
    const tasks = clothing ? [...re.getTasks(clothing.info), ...re.getStages(clothing.info)] : [];
    const gifts = clothing ? re.getGifts(clothing.info) : [];
    this.toggle(
      tasks.some(({ state }) => state === Achieved),
      RPNormalClothingPath.task,
    );
    this.toggle(
      gifts.some(({ showRp }) => showRp),
      RPNormalClothingPath.gift,
    );
    this.toggle(!!clothing && re.getRankRewardState(clothing) === Achieved, RPNormalClothingPath.rank);
    return true;
  }
}

/** Badges of the clothing activity: rewards to claim, a gift that is free, a place that brings something. */
class NormalClothingCtrl extends RPBaseCtrl {
  protected readonly fn = new NormalClothingFn(this, eOpenRefId.NormalClothing);
  protected readonly causes = [
    CmdCode.RankInfo,
    CmdCode.GetDynamicActivityInfo,
    CmdCode.GetPlayerDynamicActivityInfo,
    CmdCode.PlayerDynamicInfoChangeBc,
  ];
}

export const normalClothingCtrl = new NormalClothingCtrl();

/*
 * Draws one foreshown function out of two tables joined by refId: icon and description from the
 * foreshow entry, name and level from the function itself. Whether it is open switches the
 * background, the lock and the button that leads there.
 */
import type { FunctionForeshowRef } from '@gen/refs';
import { FuncForeshowItemUI } from '@gen/ui/funcForeshow/item/FuncForeshowItemUI';
import { PathUtil } from '@/data/PathUtil';
import { FunctionOpenRefMgr } from '@/data/ref/FunctionOpenRefMgr';
import { GetAwayRefMgr } from '@/data/ref/GetAwayRefMgr';
import { GetWayMgr } from '@/game/view/common/GetWayMgr';
import { OpenMgr } from '@/game/view/common/OpenMgr';

/** A function that has just opened, or at which level it will. */
export class FuncForeshowItem extends FuncForeshowItemUI {
  setData({ refId, icon, desc }: FunctionForeshowRef) {
    // There is no fallback here: each foreshow entry needs a function with the same refId.
    const { name, level } = FunctionOpenRefMgr.it.getFunctionOpenRefById(refId)!;
    const isOpen = OpenMgr.it.checkOpenId(refId);
    this.imgBg.skin = isOpen ? 'card-hot' : 'card';
    this.imgIcon.skin = PathUtil.getItem(icon);
    this.lbName.text = name;
    this.lbDesc.text = desc;
    this.boxLock.visible = !isOpen;
    this.lbLock.text = `${level}级开启`;
    const way = GetAwayRefMgr.it.getWayToFunction(refId);
    // A function may be open and still have no way to it. Hiding the button then also keeps the
    // tap below from reading a missing way.
    this.btnGo.visible = isOpen && !!way;
    this.btnGo.onClick(event => GetWayMgr.it.pushMediatorOfIdWithoutArgs(way!.id, event));
  }
}

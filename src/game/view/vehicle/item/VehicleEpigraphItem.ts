/*
 * Shows how many lines a part of a vehicle carries, the text of the newest and the cost of the
 * next. `show` draws all this and leaves the engraving itself to the caller's `engrave`.
 */
import { CmdCode } from '@gen/net';
import { VehicleEpigraphItemUI } from '@gen/ui/vehicle/item/VehicleEpigraphItemUI';
import { eCURRENCY_INITIAL_TYPE } from '@/data/constants';
import { Language } from '@/data/Language';
import { VehicleEpigraphRefMgr } from '@/data/ref/VehicleRefMgr';
import { UIHelper } from '@/game/view/common/UIHelper';
import { ItemVO } from '@/game/view/item/ItemVO';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import { PART_ICONS } from '../partIcons';
import type { VehicleInfoVO } from '../VehicleInfoVO';
import { linesOf, nextLine } from '../vehicleRules';

/** A part with its lines, and what the next one would be. */
export class VehicleEpigraphItem extends VehicleEpigraphItemUI {
  show(vehicle: VehicleInfoVO, part: number, engrave: () => void) {
    const lines = VehicleEpigraphRefMgr.it.getEpigraphsOf(part);
    const count = linesOf(vehicle, part);
    const next = nextLine(vehicle, part);
    // Parts are numbered from 1, while the icons and names are indexed from 0.
    this.imgPart.skin = PART_ICONS[part - 1]!;
    this.lbName.text = Language.VehicleEpigraphTypeName[part - 1]!;
    // One flag for each line the part can have: 2 engraved of 4 gives true, true, false, false.
    this.list.array = lines.map((_, i) => i < count);
    this.lbLine.text = count ? `“${lines[count - 1]!.text}”` : '还没刻字';
    this.btnEngrave.label = next ? '镌刻' : '刻满了';
    this.btnEngrave.labelY = next ? -20 : -4;
    this.boxCost.visible = !!next;
    // `next` is missing when the part is full; the cost box is hidden then, so the count written
    // into it isn't seen.
    const cost = new ItemVO(eCURRENCY_INITIAL_TYPE.EPIGRAPH, next?.cost);
    this.lbCost.text = String(cost.count);
    this.btnEngrave.skin = next && cost.isEnough ? 'btn-yellow' : 'btn-grey';
    UIHelper.bindClick(this.btnEngrave, ({ target }) => {
      BeMgr.it.bindCode(target, CmdCode.VehicleEngrave);
      engrave();
    });
  }
}

/*
 * Shows the value an attribute has beside the one waiting from a roll, and passes a click on the
 * lock to the caller.
 */
import { CmdCode } from '@gen/net';
import { VehicleRefineItemUI } from '@gen/ui/vehicle/item/VehicleRefineItemUI';
import { MathUtil } from '@/data/MathUtil';
import { PetUtil } from '@/game/view/pet/PetUtil';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import type { Refinement } from '../vehicleRules';

const [GOOD, BAD] = ['#1EA009', '#EE423F'];

/** An attribute: what refinement gave it, and what was rolled. */
export class VehicleRefineItem extends VehicleRefineItemUI {
  show({ attr, value, rolled, isLocked }: Refinement, top: number, lock: (isLocked: boolean) => void) {
    this.lbName.text = PetUtil.getPetAttrChineseName(attr);
    this.lbValue.text = `${MathUtil.brief(value)}/${MathUtil.brief(top)}`;
    this.lbRolled.text = rolled ? `→ ${MathUtil.brief(rolled)}` : '';
    this.lbRolled.color = rolled > value ? GOOD : BAD;
    // A waiting roll takes over the bar: with value 30, rolled 45 and top 60 it stands at 0.75,
    // without a roll at 0.5.
    this.bar.value = (rolled || value) / top;
    this.bar.fillSkin = rolled ? 'bar-yellow' : 'bar-green';
    this.checkLock.selected = isLocked;
    this.checkLock.onChange = isOn => {
      BeMgr.it.bindCode(this.checkLock, CmdCode.VehicleRefinementLock);
      // Puts the box back to the known state, so that it changes only when show() gets new data.
      this.checkLock.selected = isLocked;
      lock(isOn);
    };
  }
}

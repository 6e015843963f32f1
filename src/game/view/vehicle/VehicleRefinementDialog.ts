/*
 * Rolls new values for a vehicle's attributes and lets the player keep or drop them. A roll leaves
 * the present values beside the rolled ones, and while any are pending the second set of buttons
 * takes the place of the first. Each step goes through VehicleProxy, whose reply replaces the
 * vehicle; the getters therefore fetch it afresh each time. Checks stand before the requests, so
 * that a better result isn't lost, or a worse one taken, by a careless click.
 */
import { CmdCode } from '@gen/net';
import { VehicleRefinementDialogUI } from '@gen/ui/vehicle/VehicleRefinementDialogUI';
import { eCURRENCY_INITIAL_TYPE, eOpenRefId } from '@/data/constants';
import { Language } from '@/data/Language';
import { MathUtil } from '@/data/MathUtil';
import { UIHelper } from '@/game/view/common/UIHelper';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { ItemVO } from '@/game/view/item/ItemVO';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import type { UIComponent } from '@/qj/engine';
import { StringUtil } from '@/qj/util/StringUtil';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { VehicleProxy } from './VehicleProxy';
import type { Refinement } from './vehicleRules';
import {
  HIGH_ROLL,
  hasRoll,
  MAX_LOCKS,
  REFINE_SERIES,
  refineCost,
  refinementsOf,
  rollGain,
  topRefinement,
} from './workshopRules';

/** Rolls new values for a vehicle, which are kept or dropped. */
export class VehicleRefinementDialog extends BaseMediator<VehicleRefinementDialogUI, number> {
  static readonly NAME = 'VehicleRefinementDialog';
  static readonly fnId = eOpenRefId.vehicle;

  init() {
    this.toDialog();
    this.setViewComponent(new VehicleRefinementDialogUI());
  }

  override listNotificationInterests() {
    const { ItemBc, VehicleRefinementRandom, VehicleRefinementConfirm, VehicleRefinementLock } = CmdCode;
    return [ItemBc, VehicleRefinementRandom, VehicleRefinementConfirm, VehicleRefinementLock];
  }

  private get vehicle() {
    return VehicleProxy.re.getVehicle(this.getArgs())!;
  }

  private get cost() {
    // Built anew on each use, because the price depends on the vehicle's present state.
    return new ItemVO(eCURRENCY_INITIAL_TYPE.RefitItem, refineCost(this.vehicle));
  }

  override onInitUI() {
    const { ui } = this;
    ui.list.renderHandler = (cell, _, entry: Refinement) =>
      cell.show(entry, topRefinement(this.vehicle.itemRefId, entry.attr), isLocked => this.lock(entry, isLocked));
    ui.btnDropRoll.label = Language.p988;
    ui.btnKeepRoll.label = Language.p989;
    const act = (button: UIComponent, go: () => unknown) =>
      UIHelper.bindClick(button, ({ target }) => {
        // Both codes are bound, as one click can lead to a roll, a confirmation or one after the
        // other.
        for (const code of [CmdCode.VehicleRefinementRandom, CmdCode.VehicleRefinementConfirm])
          BeMgr.it.bindCode(target, code);
        go();
      });
    act(ui.btnOnce, () => this.roll(1));
    act(ui.btnSeries, () => this.roll(REFINE_SERIES));
    act(ui.btnDrop, () => this.drop(() => this.confirm(false)));
    act(ui.btnKeep, () => this.keep());
    act(ui.btnDropRoll, () => this.dropAndRoll());
    act(ui.btnKeepRoll, async () => {
      // When keep refuses, it yields undefined and no new roll follows.
      if (await this.keep()) await this.roll(1);
    });
  }

  override draw() {
    const { ui, vehicle, cost } = this;
    const isRolled = hasRoll(vehicle);
    const gain = rollGain(vehicle);
    ui.list.array = refinementsOf(vehicle);
    ui.boxFresh.visible = !isRolled;
    ui.boxRolled.visible = isRolled;
    // Zero has its own text; otherwise the sign picks the word and the number is shown without it.
    const change = gain ? `替换后势力${gain > 0 ? '提升' : '减少'}${MathUtil.brief(Math.abs(gain))}` : '替换后势力不变';
    ui.lbHint.text = isRolled ? change : '锁住满意的，再洗其他的';
    ui.imgCost.skin = cost.getItemIcon();
    ui.lbCost.text = cost.heldOfCount;
  }

  private lock({ attr }: Refinement, isLocked: boolean) {
    const locked = this.vehicle.refinements.filter(entry => entry.isLocked).length;
    // The limit applies only to locking, so a lock can be released even when all are in use.
    if (isLocked && locked >= MAX_LOCKS) return UIHelper.showTips(Language.y96);
    VehicleProxy.re.sendRefineLock(this.getArgs(), attr, isLocked);
  }

  private async roll(times: number) {
    if (!ItemUtils.checkAndShowConsumeEnough([this.cost], VehicleRefinementDialog.NAME)) return;
    const reply = await VehicleProxy.re.sendRefine(this.getArgs(), times);
    // A series reports the count from the reply, not the one asked for.
    if (times > 1) UIHelper.showTips(StringUtil.format(Language.y99, reply.times));
  }

  private confirm(isKept: boolean) {
    return VehicleProxy.re.sendRefineConfirm(this.getArgs(), isKept);
  }

  /** Nobody takes what is worse all over. */
  private keep() {
    const rolled = this.vehicle.refinements.filter(entry => entry.rolled);
    // One value that is no worse is enough. With present values 10 and 20, a roll of 8 and 20 may
    // be kept, while 8 and 19 is refused with a tip.
    if (rolled.some(({ value, rolled }) => rolled >= value)) return this.confirm(true);
    UIHelper.showTips(Language.y97);
  }

  /** Asks before something better is lost. */
  private drop(go: () => unknown) {
    // No gain or a loss is dropped without asking. With a gain, the first answer keeps the roll
    // after all and the second goes on to drop it.
    if (rollGain(this.vehicle) <= 0) return go();
    UIHelper.showConfirmView(
      Language.w52,
      () => this.confirm(true),
      () => go(),
    );
  }

  private dropAndRoll() {
    const { itemRefId, refinements } = this.vehicle;
    // Only a value that beats the present one and also reaches the HIGH_ROLL share of its top
    // calls for a question. No separate drop is sent: the next roll goes out directly.
    const isHigh = refinements.some(
      ({ attr, value, rolled }) => rolled > value && rolled >= HIGH_ROLL * topRefinement(itemRefId, attr),
    );
    const again = () => this.roll(1);
    if (isHigh) return UIHelper.showConfirmView(Language.y98, again);
    again();
  }
}

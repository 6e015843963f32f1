/*
 * Refits one part of a vehicle at a time and shows the possible results with their chances. The
 * chosen tab and the careful tick together decide the results, their chances and the price, so a
 * change of either draws everything again. A click on the button goes through ask, which checks
 * the material and guards a high score, and then refit, which sends the request and plays the
 * effect. The vehicle is fetched from the proxy on each use.
 */
import { CmdCode } from '@gen/net';
import type { VehicleRefitRef } from '@gen/refs';
import { VehicleRefitViewUI } from '@gen/ui/vehicle/VehicleRefitViewUI';
import { eCURRENCY_INITIAL_TYPE, eOpenRefId } from '@/data/constants';
import { Language } from '@/data/Language';
import { VehicleRefitRefMgr } from '@/data/ref/VehicleRefMgr';
import { GameUtil } from '@/game/view/common/GameUtil';
import { UIHelper } from '@/game/view/common/UIHelper';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { ItemVO } from '@/game/view/item/ItemVO';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import { type ClickEvent, Ease, type Label, Tween, type UIComponent } from '@/qj/engine';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { Sound } from '@/sound/Sound';
import { PART_ICONS } from './partIcons';
import { VehicleProxy } from './VehicleProxy';
import { refitEffect, scoreOf, turningOf } from './vehicleRules';
import { CAREFUL, HIGH_SCORE, refitCost, refitResults } from './workshopRules';

/**
 * The score label jumps to this scale after a refit and shrinks back within POP_MS milliseconds.
 */
const GROWN = 1.25;
const POP_MS = 260;

/** Refits the parts of a vehicle, one at a time. */
export class VehicleRefitView extends BaseMediator<VehicleRefitViewUI, [uniqueId: number, part: number]> {
  static readonly NAME = 'VehicleRefitView';
  static readonly fnId = eOpenRefId.vehicle;

  /**
   * Counts from 1, so the tabs, icons and names, which count from 0, are reached with part - 1.
   */
  private part = 1;

  init() {
    this.toDialog();
    // The argument only sets the first tab; later clicks change the field and leave the argument
    // alone.
    this.part = this.getArgs()[1];
    this.setViewComponent(new VehicleRefitViewUI());
  }

  override listNotificationInterests() {
    return [CmdCode.ItemBc, CmdCode.VehicleTurning];
  }

  private get vehicle() {
    return VehicleProxy.re.getVehicle(this.getArgs()[0])!;
  }

  private get tabs() {
    const { btnPart1, btnPart2, btnPart3, btnPart4 } = this.ui;
    return [btnPart1, btnPart2, btnPart3, btnPart4];
  }

  private get order() {
    // Undefined asks for no least quality.
    return this.ui.checkCareful.selected ? CAREFUL : undefined;
  }

  private get cost() {
    return new ItemVO(eCURRENCY_INITIAL_TYPE.RefitItem, refitCost(this.order));
  }

  override onInitUI() {
    const { ui } = this;
    for (const [i, tab] of this.tabs.entries())
      tab.onClick(() => {
        this.part = i + 1;
        this.draw();
      });
    ui.checkCareful.onChange = () => this.draw();
    ui.listChances.renderHandler = (
      cell: UIComponent,
      _,
      { name, minScore, maxScore, rate, order }: VehicleRefitRef,
    ) => {
      // A rate is only a weight, so it is divided by the sum for the present part and tick.
      // Rounding keeps one decimal: weight 1 of 3 gives 333 / 10, shown as 33.3%.
      const all = refitResults(this.part, this.order).reduce((sum, result) => sum + result.rate, 0);
      const label = cell.find<Label>('lbName')!;
      label.text = name;
      label.color = GameUtil.getOrderColor(order);
      cell.find<Label>('lbRange')!.text = `${minScore}-${maxScore}分`;
      cell.find<Label>('lbRate')!.text = `${Math.round((rate / all) * 1000) / 10}%`;
    };
    UIHelper.bindClick(ui.btnRefit, event => this.ask(event));
  }

  override draw() {
    const { ui, part, vehicle, cost } = this;
    const turning = turningOf(vehicle, part);
    // A part never refitted has no turning, so result stays undefined and the label falls back to
    // its factory text with score 0.
    const result = turning && VehicleRefitRefMgr.it.getRefitRef(turning.refId)!;
    for (const [i, tab] of this.tabs.entries()) tab.selected = i + 1 === part;
    ui.imgPart.skin = PART_ICONS[part - 1]!;
    ui.lbResult.text = result?.name ?? '原装';
    ui.lbResult.color = result ? GameUtil.getOrderColor(result.order) : '';
    ui.lbScore.text = `${Language.VehicleEpigraphTypeName[part - 1]}评分 ${turning?.score ?? 0}`;
    ui.lbEffect.text = refitEffect(vehicle, part);
    ui.listChances.array = refitResults(part, this.order);
    ui.imgCost.skin = cost.getItemIcon();
    ui.lbCost.text = cost.heldOfCount;
  }

  private ask(event: ClickEvent) {
    const { vehicleNoEnoughRefitMaterial } = Language.languageVehicle;
    if (!ItemUtils.checkAndShowConsumeEnough([this.cost], VehicleRefitView.NAME, vehicleNoEnoughRefitMaterial)) return;
    // A score of exactly HIGH_SCORE already asks, since a new refit would replace it.
    if (scoreOf(this.vehicle, this.part) < HIGH_SCORE) return this.refit(event);
    UIHelper.showConfirmView(Language.Lang.lb50, () => this.refit(event));
  }

  private async refit({ target }: ClickEvent) {
    BeMgr.it.bindCode(target, CmdCode.VehicleTurning);
    const { turning } = await VehicleProxy.re.sendTurning(this.vehicle.uniqueId, this.part, this.order);
    // The view may have been closed during the wait. The proxy has stored the result by then, so
    // only the sound and the animation are skipped.
    if (!this.isOpen) return;
    if (turning.score >= HIGH_SCORE) Sound.play('levelUp');
    const { lbScore } = this.ui;
    lbScore.scale.set(GROWN);
    Tween.to(lbScore.scale, { x: 1, y: 1 }, POP_MS, Ease.backOut);
  }
}

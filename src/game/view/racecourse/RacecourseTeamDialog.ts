/*
 * Lets the player choose which vehicles run in a team and in what order. The choice is a list of
 * ids kept in the dialog; toggling and takeBest change that list and redraw, and finish sends it
 * and closes. Vehicles are sorted by their speed today, and those of other teams carry a note. A
 * vehicle whose other team still rests can't be added, while one whose other team is ready can.
 */
import { CmdCode } from '@gen/net';
import { RacecourseTeamDialogUI } from '@gen/ui/racecourse/RacecourseTeamDialogUI';
import { RacecourseTeamRefMgr } from '@/data/ref/RacecourseRefMgr';
import { fitDialog } from '@/game/view/common/fitDialog';
import { UIHelper } from '@/game/view/common/UIHelper';
import type { VehicleInfoVO } from '@/game/view/vehicle/VehicleInfoVO';
import { VehicleProxy } from '@/game/view/vehicle/VehicleProxy';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import type { ClickEvent } from '@/qj/engine';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { RacecourseProxy } from './RacecourseProxy';
import { placesOf, speedToday } from './racecourseRules';
import { weatherText } from './weatherText';

/** Who runs in a team, and in which order. */
export class RacecourseTeamDialog extends BaseMediator<RacecourseTeamDialogUI, number> {
  static readonly NAME = 'RacecourseTeamDialog';

  /**
   * Unique ids in running order, the first leg at index 0. Nothing reaches the server before
   * finish, so closing the dialog drops the changes.
   */
  private chosen: number[] = [];

  init() {
    this.toDialog();
    this.setViewComponent(new RacecourseTeamDialogUI());
  }

  override onInitUI() {
    const { ui } = this;
    const teamRefId = this.getArgs();
    ui.lbTitle.text = RacecourseTeamRefMgr.it.getTeamRef(teamRefId)!.name;
    ui.lbHint.text = weatherText();
    // Empty places are left out, so later runners move up: [a, undefined, c] becomes the ids of a
    // and c.
    this.chosen = RacecourseProxy.re.getRunners(teamRefId).flatMap(vehicle => vehicle?.uniqueId ?? []);
    ui.list.onSelect = (_, { vehicle }) => this.toggle(vehicle!);
    UIHelper.bindClick(ui.btnBest, () => this.takeBest());
    UIHelper.bindClick(ui.btnDone, event => this.finish(event));
  }

  private get places() {
    return placesOf(RacecourseProxy.re.levels);
  }

  /** Today's fastest first. */
  private get vehicles() {
    const { levels } = RacecourseProxy.re;
    // Read once, so that every comparison of a sort uses the same moment and thus the same day.
    const now = TimerUtils.serverTime;
    return VehicleProxy.re.all.sort((a, b) => speedToday(b, levels, now) - speedToday(a, levels, now));
  }

  /** The other team in which a vehicle runs. */
  private teamOf({ uniqueId }: VehicleInfoVO) {
    // The team being edited is left out, or its own runners would count as belonging elsewhere.
    return RacecourseProxy.re.teams.find(
      ({ teamRefId, vehicleBattleInfos }) =>
        teamRefId !== this.getArgs() && vehicleBattleInfos.some(({ vehicleUniqueId }) => vehicleUniqueId === uniqueId),
    );
  }

  private isTired(vehicle: VehicleInfoVO) {
    const team = this.teamOf(vehicle);
    // The rest belongs to the team, not the vehicle: one that runs in no other team is never tired
    // here.
    return !!team && !RacecourseProxy.re.isReady(team.teamRefId);
  }

  override draw() {
    const { ui, vehicles } = this;
    ui.boxEmpty.visible = !vehicles.length;
    ui.list.array = vehicles.map(vehicle => {
      const team = this.teamOf(vehicle);
      // A vehicle that isn't chosen has index -1 and so order 0, and just then its note is shown.
      const order = this.chosen.indexOf(vehicle.uniqueId) + 1;
      const note = this.isTired(vehicle) ? '泡澡中' : team && RacecourseTeamRefMgr.it.getTeamRef(team.teamRefId)!.name;
      return { vehicle, order, note: order ? undefined : note };
    });
    fitDialog(ui, ui.list);
  }

  private toggle(vehicle: VehicleInfoVO) {
    const { chosen } = this;
    const index = chosen.indexOf(vehicle.uniqueId);
    // Removal is tried first, so a chosen vehicle can be taken out even when the places are full.
    // Those behind it move up: [4, 7, 9] without 7 becomes [4, 9].
    if (index >= 0) chosen.splice(index, 1);
    else if (this.isTired(vehicle)) return UIHelper.showTips('它还泡在浴室里');
    else if (chosen.length >= this.places) return UIHelper.showTips(`马厩只有${this.places}格`);
    else chosen.push(vehicle.uniqueId);
    this.draw();
  }

  /** Of those that run in no other team. */
  private takeBest() {
    const free = this.vehicles.filter(vehicle => !this.teamOf(vehicle));
    // The vehicles are sorted already, so the first ones are the fastest; with fewer free ones
    // than places, the rest stay empty.
    this.chosen = free.slice(0, this.places).map(({ uniqueId }) => uniqueId);
    this.draw();
  }

  private async finish({ target }: ClickEvent) {
    BeMgr.it.bindCode(target, CmdCode.RacecourseVehicleOnBattle);
    // Awaited, so the dialog closes after the reply, when the proxy has the new line-up.
    await RacecourseProxy.re.sendLineUp(this.getArgs(), this.chosen);
    this.onBtnClose();
  }
}

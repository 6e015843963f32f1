/*
 * Shows the echo of one vehicle, the bonus it gives now, the bonus of the next level and the parts
 * that hold it back. It is all worked out once when the view is set up, from the vehicle whose id
 * is the argument, and the button hands the echo level on to the table of all levels.
 */
import { VehicleEchoViewUI } from '@gen/ui/vehicle/VehicleEchoViewUI';
import { Language } from '@/data/Language';
import { bindView } from '@/game/view/common/bindView';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { VehicleEchoValueView } from './VehicleEchoValueView';
import { VehicleProxy } from './VehicleProxy';
import { ECHOES, echoOf, linesOf, PARTS } from './vehicleRules';

/** What the lines of all four parts give together, and what is missing for more. */
export class VehicleEchoView extends BaseMediator<VehicleEchoViewUI, number> {
  static readonly NAME = 'VehicleEchoView';

  init() {
    this.toDialog();
    this.setViewComponent(new VehicleEchoViewUI());
  }

  override onInitUI() {
    const { ui } = this;
    const vehicle = VehicleProxy.re.getVehicle(this.getArgs())!;
    const echo = echoOf(vehicle);
    // A part holds the echo back when its lines don't exceed the present level. With an echo of 2
    // and lines of 3, 2, 5 and 2, the second and fourth parts are named.
    const missing = PARTS.filter(part => linesOf(vehicle, part) <= echo);
    const names = missing.map(part => Language.VehicleEpigraphTypeName[part - 1]).join('、');
    ui.lbNow.text = echo ? `共鸣 ${echo}级` : '还没有共鸣';
    // Level 1 stands at index 0, so an echo of 0 reads index -1, finds nothing and gives 0%. An
    // entry of 250 is shown as 2.5%.
    ui.lbNowAttr.text = `所有属性 +${(ECHOES[echo - 1] ?? 0) / 100}%`;
    // The present level is also the index of the next one; past the last entry this is undefined,
    // and the texts say that all is complete.
    const next = ECHOES[echo];
    ui.lbNext.text = next ? `下一级 ${echo + 1}级` : '四处都刻满了';
    ui.lbNextAttr.innerHTML = next
      ? `所有属性 <font color='#1EA009'>+${next / 100}%</font><br>还差：${names}`
      : '它会唱完整的一首了';
    bindView(ui.btnAll, VehicleEchoValueView, () => echo);
  }
}

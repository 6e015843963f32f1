/*
 * Lists the echo levels with the bonus that each one gives. The argument is the echo level already
 * reached, and the rows up to it are coloured. The list is filled once, from the fixed table
 * ECHOES.
 */
import { VehicleEchoValueViewUI } from '@gen/ui/vehicle/VehicleEchoValueViewUI';
import type { Label, UIComponent } from '@/qj/engine';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { ECHOES } from './vehicleRules';

const REACHED = '#1EA009';

/** What each echo gives; those that a vehicle has are marked. */
export class VehicleEchoValueView extends BaseMediator<VehicleEchoValueViewUI, number> {
  static readonly NAME = 'VehicleEchoValueView';

  init() {
    this.toDialog();
    this.setViewComponent(new VehicleEchoValueViewUI());
  }

  override onInitUI() {
    const { list } = this.ui;
    list.renderHandler = (cell: UIComponent, index, ratio: number) => {
      cell.find<Label>('lbName')!.text = `共鸣 ${index + 1}级`;
      const value = cell.find<Label>('lbValue')!;
      value.text = `所有属性 +${ratio / 100}%`;
      // The index starts at 0 and the level at 1, so an echo of 2 marks the rows 0 and 1, which
      // are levels 1 and 2.
      value.color = index < this.getArgs() ? REACHED : '';
    };
    list.array = ECHOES;
  }
}

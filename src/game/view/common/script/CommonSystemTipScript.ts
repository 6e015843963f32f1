import { Script } from '@/qj/engine';
import { UIHelper } from '../UIHelper';

/** A help button: it shows the help text `sysId`, and hides while there is none. */
export class CommonSystemTipScript extends Script {
  private id = 0;

  get sysId() {
    return this.id;
  }
  set sysId(value: number) {
    this.id = value;
    if (this.owner) this.owner.visible = value > 0;
  }

  override onAwake() {
    this.owner.visible = this.id > 0;
    this.owner.onClick(() => UIHelper.showSysDescView(this.id));
  }
}

/*
 * Turns the rename dialog to a single saved plan: the argument is the plan's id, and the overrides
 * read and send that plan's name, while input and closing stay with the base class.
 */
import { ManorPlanRenameViewUI } from '@gen/ui/manor/ManorPlanRenameViewUI';
import { ManorProxy } from './ManorProxy';
import { ManorRenameView } from './ManorRenameView';

/** Gives a kept arrangement another name. */
export class ManorPlanRenameView extends ManorRenameView {
  static override readonly NAME = 'ManorPlanRenameView';

  override init() {
    this.toDialog();
    this.setViewComponent(new ManorPlanRenameViewUI());
  }

  /**
   * The plan must exist already; an id that `plans` lacks makes this throw.
   */
  protected override get oldName() {
    return ManorProxy.re.plans.find(({ planId }) => planId === this.getArgs())!.name;
  }

  protected override rename(name: string) {
    return ManorProxy.re.sendRenamePlan(this.getArgs()!, name);
  }
}

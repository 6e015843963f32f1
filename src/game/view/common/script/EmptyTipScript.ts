import { answersFor, Script } from '@/qj/engine';

/** That there is nothing is said once the answers are there. */
export class EmptyTipScript extends Script {
  override onAwake() {
    this.owner.on('visibleChanged', this.wait, this);
    this.wait();
  }

  private wait() {
    this.owner.alpha = 0;
    // A screen asks after it is drawn.
    this.owner.timer.onceSeen(this.look);
  }

  private readonly look = async () => {
    await answersFor(this.owner);
    if (!this.owner.destroyed) this.owner.alpha = 1;
  };
}

import { answersFor, Script } from '@/qj/engine';

/** For what is wrong before the answers are there, such as that there is nothing, or no place for the player: it waits. */
export class WhenKnownScript extends Script {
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

import { Label } from '@/qj/engine';
import { StringUtil, type Unfilled } from '@/qj/util/StringUtil';
import { TimerUtils } from '@/qj/util/TimerUtils';

/** The time that is left until a moment of the server's clock. */
export class CountDownItem extends Label {
  private end = 0;
  private pattern: string | Unfilled = '{0}';
  private done?: () => void;

  override get text() {
    return super.text;
  }
  /** Another text in its place ends the time. */
  override set text(text: string) {
    this.clearTimers();
    super.text = text;
  }

  /** The time takes the place of "{0}" in the text. */
  setData(end: number, pattern: string | Unfilled = '{0}', done?: () => void) {
    Object.assign(this, { end, pattern, done });
    this.timer.clear(this.finish);
    this.timer.loop(1000, this.draw);
    this.draw();
  }

  protected write(left: number) {
    return TimerUtils.countDown(left);
  }

  private readonly draw = () => {
    const left = this.end - TimerUtils.serverTime;
    super.text = StringUtil.format(this.pattern, this.write(left));
    if (left > 0) return;
    this.timer.clear(this.draw);
    // Whoever sets a time that is over has more to do first, and may end with it.
    this.timer.once(0, this.finish);
  };

  private readonly finish = () => this.done?.();
}

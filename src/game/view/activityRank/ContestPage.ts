/*
 * Gives the contest pages their common head, a host's picture with a speech bubble. A page
 * supplies `host`, `words` and `fill`; `onInitUI` sets up the head, and `draw` calls `fill` only
 * while the contest is going on.
 */
import { CmdCode } from '@gen/net';
import type { Image, View } from '@/qj/engine';
import { BaseSubMediator } from '@/qj/window/BaseSubMediator';
import { ActivityRankProxy } from './ActivityRankProxy';
import { hostSkin } from './hosts';
import type { Speech } from './item/Speech';

/** A layout with the prefab `ContestHead`. */
interface HeadUI extends View {
  imgHost: Image;
  speech: Speech;
}

/** A page that somebody in the square presents. */
export abstract class ContestPage<UI extends HeadUI> extends BaseSubMediator<UI> {
  protected abstract readonly host: number;
  protected abstract readonly words: string;

  /**
   * May read `ActivityRankProxy.re.info`, as `draw` calls this only during the contest.
   */
  protected abstract fill(): void;

  override listNotificationInterests() {
    return [CmdCode.PlayerDynamicInfoChangeBc, CmdCode.GetDynamicActivityInfo];
  }

  override onInitUI() {
    const { imgHost, speech, children } = this.ui;
    this.fitItemsTopHeight = children;
    imgHost.skin = hostSkin('dine', this.host);
    speech.pointsRight = true;
    // The words come before the position, which needs the bubble's width: with the host at 400 and
    // a width of 250, `x` becomes 180.
    speech.say(this.words);
    speech.x = imgHost.x + 30 - speech.width;
  }

  /** Until the screen closes at the end. */
  override draw() {
    if (ActivityRankProxy.re.isGoing) this.fill();
  }
}

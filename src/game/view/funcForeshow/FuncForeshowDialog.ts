/*
 * Lists what is still to open, and below it what has opened since the last look. The lists come
 * from FuncForeshowProxy; closing the dialog marks the news as seen there, so they still count as
 * new while it is open.
 */
import { CmdCode } from '@gen/net';
import { FuncForeshowUI } from '@gen/ui/funcForeshow/FuncForeshowUI';
import { eOpenRefId } from '@/data/constants';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { FuncForeshowProxy } from './FuncForeshowProxy';

/** What opens next in the city, and what has opened since the player last looked. */
export class FuncForeshowDialog extends BaseMediator<FuncForeshowUI> {
  static readonly NAME = 'FuncForeshowDialog';
  static readonly fnId = eOpenRefId.foreshow;

  init() {
    this.toDialog();
    this.setViewComponent(new FuncForeshowUI());
  }

  override listNotificationInterests() {
    return [CmdCode.FuncOpenBc];
  }

  override async finalClose() {
    await FuncForeshowProxy.re.markSeen();
  }

  override draw() {
    const { news, coming } = FuncForeshowProxy.re;
    // toReversed makes a copy, so the news are turned round without touching the proxy's array.
    this.ui.list.array = [...coming, ...news.toReversed()];
  }
}

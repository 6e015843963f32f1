/*
 * Plays the notice window, the activity dialog and the rolling band for the workbench.
 */
import { useBrowserChannel } from '@/boot/channel';
import { openView } from '@/game/view/common/openView';
import { MainCityView } from '@/game/view/mainCity/MainCityView';
import { ViewMgr } from '@/qj/window/ViewMgr';
import type { Samples } from '@/workbench/play';
import { NoticeProxy } from './NoticeProxy';
import { RollNotice } from './RollNotice';

export const samples: Samples = {
  notices() {
    useBrowserChannel();
    return NoticeProxy.re.openNotices();
  },
  async activity() {
    useBrowserChannel();
    // Wipes the ids marked as read, so the dialog has notices to show again.
    localStorage.clear();
    await NoticeProxy.re.load();
    await openView(async () => (await import('./NoticeActivityDialog')).NoticeActivityDialog);
  },
  async rolling() {
    useBrowserChannel();
    await ViewMgr.it.push(MainCityView);
    await NoticeProxy.re.load();
    // Comes before roll, which sends its notifications at once.
    RollNotice.listen();
    NoticeProxy.re.roll();
    // At 9 ms a pixel, a text can run about 333 pixels in this time.
    await new Promise(resolve => setTimeout(resolve, 3000));
  },
};

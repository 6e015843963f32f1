/*
 * Opens the invitation view for the workbench, without preparing any state.
 */
import { openView } from '@/game/view/common/openView';
import type { Samples } from '@/workbench/play';

export const samples: Samples = {
  invite: () => openView(async () => (await import('./WxFriendInviteView')).WxFriendInviteView),
};

// 邀请好友

import { eGetWayType } from '@/data/constants';
import { GetWayMgr } from '@/game/view/common/GetWayMgr';
import { openView } from '@/game/view/common/openView';
import { WxShareProxy } from './WxShareProxy';

/**
 * Imports the view only when it is called, so that registering does not load it.
 */
const invite = () => openView(async () => (await import('./WxFriendInviteView')).WxFriendInviteView);

GetWayMgr.it.register(eGetWayType.WxFriendShare, invite);
GetWayMgr.it.register(eGetWayType.NativeFriendShare, invite);
// Opens no view but starts the sharing itself.
GetWayMgr.it.register(eGetWayType.WxDayShare, () => WxShareProxy.re.doFriendShare());

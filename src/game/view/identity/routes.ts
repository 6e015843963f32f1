// 掌柜信息, the player's own page, and 身份晋升

import { CmdCode } from '@gen/net';
import { eGetWayType } from '@/data/constants';
import { GetWayMgr } from '@/game/view/common/GetWayMgr';
import { openInCity, openView } from '@/game/view/common/openView';
import { AppFacade } from '@/qj/facade/AppFacade';
import { BaseCommand } from '@/qj/facade/BaseCommand';

/** Celebrates a new level as soon as the player is back in the city. */
class LevelUpCmd extends BaseCommand {
  execute() {
    openInCity(async () => (await import('./IdentityPromoteDialog')).IdentityPromoteDialog);
  }
}
AppFacade.it.registerCommand(CmdCode.LevelUpBc, LevelUpCmd);

GetWayMgr.it.register(eGetWayType.PLAYER_INFO_VIEW, () =>
  openView(async () => (await import('./IdentityInfoView')).IdentityInfoView),
);

const openPreview = () => openView(async () => (await import('./IdentityPreView')).IdentityPreView);
GetWayMgr.it.register(eGetWayType.IDENTITY_UPGRADE, openPreview);
GetWayMgr.it.register(eGetWayType.Identity_Reward, openPreview);
GetWayMgr.it.register(eGetWayType.RENOWN_PATH, openPreview);

GetWayMgr.it.register(eGetWayType.INTERACT_TARGET, () =>
  openView(async () => (await import('./InteractTargetView')).InteractTargetView),
);

// 掌柜信息, the player's own page, and 身份晋升

import { CmdCode } from '@gen/net';
import { eGetWayType } from '@/data/constants';
import { GlobalData } from '@/data/GlobalData';
import { GetWayMgr } from '@/game/view/common/GetWayMgr';
import { openInCity, openView } from '@/game/view/common/openView';
import { eLoginPopup, OffLineUtils } from '@/login/OffLineUtils';
import { AppFacade } from '@/qj/facade/AppFacade';
import { BaseCommand } from '@/qj/facade/BaseCommand';
import { IdentityProxy } from './IdentityProxy';

const loadPromotion = async () => (await import('./IdentityPromoteDialog')).IdentityPromoteDialog;

/** Celebrates a new level as soon as the player is back in the city. */
class LevelUpCmd extends BaseCommand {
  execute() {
    openInCity(loadPromotion);
  }
}
AppFacade.it.registerCommand(CmdCode.LevelUpBc, LevelUpCmd);

/** He may have left before he was back there. What has come since on another phone was celebrated on that one. */
OffLineUtils.join(eLoginPopup.levelUp, {
  isDue: () => IdentityProxy.re.rise?.newLevel === GlobalData.player.level,
  load: loadPromotion,
});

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

// 衣柜, 套装 and the dressing room

import { CmdCode, type net } from '@gen/net';
import { eITEM_TYPE, eGetWayType as Way } from '@/data/constants';
import { ClothingSuitRefMgr } from '@/data/ref/ClothingSuitRefMgr';
import { joinLine } from '@/game/view/chat/chatShares';
import { GetWayMgr } from '@/game/view/common/GetWayMgr';
import { openInCity, openView } from '@/game/view/common/openView';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { AppFacade } from '@/qj/facade/AppFacade';
import { BaseCommand } from '@/qj/facade/BaseCommand';
import type { Notification } from '@/qj/facade/Notification';
import { DressUtil } from './DressUtil';

// Registering runs when this module is imported. The view itself is imported inside the callback,
// so registering does not load its code.
GetWayMgr.it.register(Way.Wardrobe, () =>
  openView(async () => (await import('./DressWardrobeView')).DressWardrobeView),
);
GetWayMgr.it.register(Way.Dress_Decompose, () =>
  openView(async () => (await import('./DressDecomposeView')).DressDecomposeView),
);
GetWayMgr.it.register(Way.Dress_Suit, () => DressUtil.openSuitList());
GetWayMgr.it.register(Way.SuitUpgrade, () => DressUtil.openSuitTraining());

// The detail view is chosen by item type, so a piece and a whole suit open different views, each
// imported on demand.
ItemUtils.registerDetail(eITEM_TYPE.clothes, async () => (await import('./DressDetailView')).DressDetailView);
ItemUtils.registerDetail(eITEM_TYPE.suit, async () => (await import('./DressSuitUpgradeView')).DressSuitUpgradeView);

// The second entry of the array is taken as the suit's name and must equal the name in the table
// exactly; an unknown name opens nothing.
joinLine('suit', ([, name]) => {
  const suit = ClothingSuitRefMgr.it.getRefs().find(one => one.name === name);
  if (suit) DressUtil.openSuitPreview(suit.refId);
});

/** Celebrates a complete suit as soon as the player is back in the city. */
class SuitCompleteCmd extends BaseCommand {
  /**
   * The notification names the suit refId, while the dialog expects it as suitRefId inside a list,
   * hence the renaming and the array with one entry.
   */
  execute(notification: Notification) {
    const { refId: suitRefId } = notification.getBody<net.CmdSuitInfo>();
    openInCity(
      async () => (await import('./DressClothingSuitDialog')).DressClothingSuitDialog,
      [{ refId: 0, suitRefId }],
    );
  }
}
// Must stay below the class, which cannot be used before its declaration has run.
AppFacade.it.registerCommand(CmdCode.ClothingSuitActiveBc, SuitCompleteCmd);

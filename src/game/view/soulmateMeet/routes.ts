// 知己卡牌

import { CmdCode, type net } from '@gen/net';
import { eITEM_TYPE, eGetWayType as Way } from '@/data/constants';
import { SoulmateCardRefMgr } from '@/data/ref/SoulmateCardRefMgr';
import { GetWayMgr } from '@/game/view/common/GetWayMgr';
import { openView } from '@/game/view/common/openView';
import { UIHelper } from '@/game/view/common/UIHelper';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { SoulmateProxy } from '@/game/view/soulmate/SoulmateProxy';
import { AppFacade } from '@/qj/facade/AppFacade';
import { BaseCommand } from '@/qj/facade/BaseCommand';
import type { Notification } from '@/qj/facade/Notification';
import { isFirstCard } from './cardShops';
import { SoulPreViewVO } from './SoulPreViewVO';

/**
 * Imported on first use, so registering the routes does not load the dialog.
 */
const preview = async () => (await import('./SoulmateCardPreViewDialog')).SoulmateCardPreViewDialog;

/** To the album, with the cards of one soulmate if he is named; or to where a card comes from. */
GetWayMgr.it.register(Way.SoulmateMeetCard, (args: number | { cardRefId: number } | undefined, event, item) => {
  // A card named in an args object comes first, otherwise `item` is taken as the card id. A plain
  // number in `args` is a soulmate's id and counts only when there is no card: it then opens the
  // album at that soulmate.
  const card = typeof args === 'object' ? args.cardRefId : (item as number | undefined);
  if (!card)
    return openView(
      async () => (await import('./SoulmateMeetCardDialog')).SoulmateMeetCardDialog,
      args as number | undefined,
    );
  // A card leads to where it can be had: any but the first to the shop of its soulmate, the first
  // to the soulmate himself.
  const { soulmateRefId } = SoulmateCardRefMgr.it.getCardRefById(card)!;
  if (!isFirstCard(card))
    return openView(
      async () => (await import('./SoulmateMeetCardShopDialog')).SoulmateMeetCardShopDialog,
      soulmateRefId,
    );
  // He alone can give it.
  if (SoulmateProxy.re.getInfo(soulmateRefId)) return GetWayMgr.it.pushMediatorOfId(Way.mihui_LY, soulmateRefId, event);
  // Reached only for a first card whose soulmate the player does not have yet; the tip takes the
  // place of a view.
  UIHelper.showTips('还未解锁该知己');
  return false;
});

ItemUtils.registerDetail(eITEM_TYPE.soulmateCard, preview);

/** A new card is a moment of its own. */
class NewCardCmd extends BaseCommand {
  execute(notification: Notification) {
    // Sent by the server when a card is unlocked, whatever brought it; the same preview then opens
    // with its second argument true.
    const { card } = notification.getBody<net.CmdSoulmateCardUnlockBC>();
    openView(preview, new SoulPreViewVO(card!.cardRefId, true));
  }
}
AppFacade.it.registerCommand(CmdCode.SoulmateCardUnlockBc, NewCardCmd);

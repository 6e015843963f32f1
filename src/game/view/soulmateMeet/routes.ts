import { CmdCode, type net } from '@gen/net';
import { eITEM_TYPE, eGetWayType as Way } from '@/data/constants';
import { SoulmateCardRefMgr } from '@/data/ref/SoulmateCardRefMgr';
import { GetWayMgr } from '@/game/view/common/GetWayMgr';
import { openView } from '@/game/view/common/openView';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { AppFacade } from '@/qj/facade/AppFacade';
import { BaseCommand } from '@/qj/facade/BaseCommand';
import type { Notification } from '@/qj/facade/Notification';
import { isFirstCard } from './cardShops';
import { SoulPreViewVO } from './SoulPreViewVO';

const preview = async () => (await import('./SoulmateCardPreViewDialog')).SoulmateCardPreViewDialog;

/** To the album, with the cards of one soulmate if he is named; or to where a card comes from. */
GetWayMgr.it.register(Way.SoulmateMeetCard, (args: number | { cardRefId: number } | undefined, event, item) => {
  const card = typeof args === 'object' ? args.cardRefId : (item as number | undefined);
  if (!card)
    return openView(
      async () => (await import('./SoulmateMeetCardDialog')).SoulmateMeetCardDialog,
      args as number | undefined,
    );
  if (isFirstCard(card)) return GetWayMgr.it.pushMediatorOfIdWithoutArgs(Way.mihui_LY, event);
  const { soulmateRefId } = SoulmateCardRefMgr.it.getCardRefById(card)!;
  return openView(async () => (await import('./SoulmateMeetCardShopDialog')).SoulmateMeetCardShopDialog, soulmateRefId);
});

ItemUtils.registerDetail(eITEM_TYPE.soulmateCard, preview);

/** A new card is a moment of its own. */
class NewCardCmd extends BaseCommand {
  execute(notification: Notification) {
    const { card } = notification.getBody<net.CmdSoulmateCardUnlockBC>();
    openView(preview, new SoulPreViewVO(card!.cardRefId, true));
  }
}
AppFacade.it.registerCommand(CmdCode.SoulmateCardUnlockBc, NewCardCmd);

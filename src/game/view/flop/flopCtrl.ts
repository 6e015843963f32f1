import { CmdCode, net } from '@gen/net';
import { eOpenRefId } from '@/data/constants';
import { ACTIVITY_CAUSES, dueBadge } from '@/game/view/dynamicActivity/activityCtrl';
import { RPBadge } from '@/qj/redpoint/RPBadge';
import { FlopProxy } from './FlopProxy';

/** The badge of the card table: a gift, a task that is done, or a card that the player can turn. */
export const flopCtrl = new RPBadge(
  eOpenRefId.Flop,
  [...ACTIVITY_CAUSES, CmdCode.ItemBc],
  () => FlopProxy.re.hasGiftRed() || FlopProxy.re.hasTaskRed() || FlopProxy.re.canTurn(),
  dueBadge(net.CmdEnumActivityType.Flop),
);

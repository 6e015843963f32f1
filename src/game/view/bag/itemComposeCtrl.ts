/*
 * Lights a badge on the bag while at least one recipe on show can be paid for. Its path is the one
 * that `BagView` ties to the recipes' tab, and a change of items is its cause for a new check.
 */
import { CmdCode } from '@gen/net';
import { eOpenRefId } from '@/data/constants';
import { ItemComposeRefMgr } from '@/data/ref/ItemComposeRefMgr';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { RPBadge } from '@/qj/redpoint/RPBadge';
import { RPPathMgr } from '@/qj/redpoint/RPPathMgr';

/**
 * Stops at the first recipe that can be paid for; with no recipes the answer is false.
 */
const canCompose = () =>
  ItemComposeRefMgr.it.getItemComposeRefByShow().some(({ consumeGoods }) => ItemUtils.isCostEnough(consumeGoods));

/** Something can be composed. */
export const itemComposeCtrl = new RPBadge(
  eOpenRefId.bag,
  [CmdCode.ItemBc],
  canCompose,
  RPPathMgr.p2(RPPathMgr.prePath(eOpenRefId.bag), 'compose'),
);

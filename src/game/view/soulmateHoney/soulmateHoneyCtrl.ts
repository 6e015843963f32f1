import { CmdCode } from '@gen/net';
import { CommonName, eOpenRefId } from '@/data/constants';
import { PlayerAppendInfoProxy } from '@/data/PlayerAppendInfoProxy';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { SoulmateProxy } from '@/game/view/soulmate/SoulmateProxy';
import { RPBadge } from '@/qj/redpoint/RPBadge';
import { DATE_COST, ENERGY } from './honeyRules';

/** Somebody waits for a date, until the player has looked in on that day. */
export const soulmateHoneyCtrl = new RPBadge(
  eOpenRefId.mihui,
  [CmdCode.ItemBc, CmdCode.PlayerAppendInfoSave, CmdCode.SoulmateList, CmdCode.SoulmateUnlockBc],
  () =>
    SoulmateProxy.re.getSoulmateInfos().some(({ info }) => info) &&
    ItemUtils.getResItemNum(ENERGY) >= DATE_COST &&
    PlayerAppendInfoProxy.re.getIsDayFirst(CommonName.SoulmateMH),
);

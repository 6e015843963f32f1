import { CmdCode } from '@gen/net';
import { EnumRp, eCURRENCY_INITIAL_TYPE, eOpenRefId } from '@/data/constants';
import { RpRefMgr } from '@/data/ref/RpRefMgr';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { RPBadge } from '@/qj/redpoint/RPBadge';

/** Attempts at live selling have piled up. */
export const RPBargainCtrl = new RPBadge(eOpenRefId.Bargain, [CmdCode.ItemBc], () =>
  RpRefMgr.it.greaterEqual(ItemUtils.getResItemNum(eCURRENCY_INITIAL_TYPE.BargainNum), EnumRp.Bargain),
);

/*
 * Shows what two players have given each other: the counts sent on one side, those received on the
 * other, and the friendship between them. Both sides go through drawCounts, which looks for two
 * kinds of flower and writes one label for each.
 */
import type { net } from '@gen/net';
import { FriendFlowerReciprocalGiftItemUI } from '@gen/ui/friend/item/FriendFlowerReciprocalGiftItemUI';
import { eCURRENCY_INITIAL_TYPE } from '@/data/constants';
import { Language } from '@/data/Language';
import { bindView } from '@/game/view/common/bindView';
import { ItemFlowerUseDialog } from '@/game/view/item/ItemFlowerUseDialog';
import type { Label } from '@/qj/engine';
import { StringUtil } from '@/qj/util/StringUtil';
import type { FlowerMutualVO } from '../FriendFlowerVO';
import { FriendProxy } from '../FriendProxy';

const { AFLOWER, ATULIP } = eCURRENCY_INITIAL_TYPE;

function drawCounts(counts: readonly net.CmdFlowerCount[] | undefined, flower: Label, bouquet: Label) {
  // If a kind is listed twice, the last entry counts: 2 and then 5 shows 5, not 7. A kind that is
  // not listed, or no list at all, shows 0.
  const countOf = (refId: number) => `${counts?.findLast(({ flowerRefId }) => flowerRefId === refId)?.count ?? 0}`;
  flower.text = countOf(AFLOWER);
  bouquet.text = countOf(ATULIP);
}

/** All flowers between the player and somebody else. */
export class FriendFlowerReciprocalGiftItem extends FriendFlowerReciprocalGiftItemUI {
  setData(record: FlowerMutualVO) {
    const { playerId, nickname, playerPersonality } = record.getPlayerInfo();
    this.viewHead.setData(playerPersonality);
    this.labName.text = nickname;
    // The record may be about somebody who is not a friend; the friendship then reads 0.
    this.labFriendshipNum.text = StringUtil.format(
      Language.kk4,
      FriendProxy.re.getFriendInfo(playerId)?.friendValue ?? 0,
    );
    this.imgNew.visible = false;
    drawCounts(record.getSendCountInfo(), this.labFlowerNum, this.labFlowerBouquetNum);
    drawCounts(record.getGetCountInfo(), this.labFlowerOtherNum, this.labFlowerBouquetOtherNum);
    bindView(this.btnGive, ItemFlowerUseDialog, (): [number, string] => [playerId, nickname]);
  }
}

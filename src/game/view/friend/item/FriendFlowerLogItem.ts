/*
 * Turns one flower record into a row that serves both directions. Whether the flowers were
 * received picks the wording and the label of the button; in either case the button opens the
 * flower dialog for the other player.
 */
import type { net } from '@gen/net';
import { FriendFlowerLogItemUI } from '@gen/ui/friend/item/FriendFlowerLogItemUI';
import { Language } from '@/data/Language';
import { bindView } from '@/game/view/common/bindView';
import { flowerEffect } from '@/game/view/item/flowerEffect';
import { ItemFlowerUseDialog } from '@/game/view/item/ItemFlowerUseDialog';
import { ItemVO } from '@/game/view/item/ItemVO';
import { StringUtil } from '@/qj/util/StringUtil';
import { TimerUtils } from '@/qj/util/TimerUtils';

/** Flowers that came, or went. */
export class FriendFlowerLogItem extends FriendFlowerLogItemUI {
  setData({ player, received, flowerRefId, count, time, isNew }: net.CmdFlowerRecordVO) {
    const { playerId, nickname, playerPersonality, vipLevel } = player;
    // Friendship and charm are worked out here from the kind and number of flowers, not read from
    // the record.
    const { friendship, charm } = flowerEffect(flowerRefId, count);
    this.viewHead.setData(playerPersonality, vipLevel);
    this.labName.text = nickname;
    this.labText.text = `${received ? Language.xf82 : Language.xf81}${count}份${new ItemVO(flowerRefId).itemName}`;
    this.labGain.text = `${StringUtil.format(Language.xf83, friendship)}　${StringUtil.format(Language.xf84, charm)}`;
    this.labTime.text = TimerUtils.timeFormat(time, 'MM-dd hh:mm');
    this.imgNew.visible = isNew;
    this.btnGive.label = received ? Language.kk5 : '再送';
    // The id and name are those of this record, so the binding has to be renewed with each
    // setData.
    bindView(this.btnGive, ItemFlowerUseDialog, (): [number, string] => [playerId, nickname]);
  }
}

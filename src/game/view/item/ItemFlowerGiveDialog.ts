/*
 * Shows the receiver, the flowers given and the friendship and charm they brought. The numbers are
 * worked out here by flowerEffect from flower and count, not taken from an answer.
 */
import { net } from '@gen/net';
import { ItemFlowerGiveDialogUI } from '@gen/ui/item/ItemFlowerGiveDialogUI';
import { RankProxy } from '@/game/view/rank/RankProxy';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { ViewMgr } from '@/qj/window/ViewMgr';
import { flowerEffect } from './flowerEffect';
import { ItemVO } from './ItemVO';

/**
 * Just the fields that the dialog draws, so a caller need not have a whole player at hand.
 */
type Receiver = Pick<net.CmdPlayerVO, 'nickname' | 'vipLevel' | 'playerPersonality'>;

/** What the flowers did for both. */
export class ItemFlowerGiveDialog extends BaseMediator<
  ItemFlowerGiveDialogUI,
  [receiver: Receiver, flowerRefId: number, count: number]
> {
  static readonly NAME = 'ItemFlowerGiveDialog';

  init() {
    this.toDialog();
    this.setViewComponent(new ItemFlowerGiveDialogUI());
  }

  override onInitUI() {
    const { ui } = this;
    const [{ nickname, vipLevel, playerPersonality }, flower, count] = this.getArgs();
    const { friendship, charm } = flowerEffect(flower, count);
    ui.head.setData(playerPersonality, vipLevel);
    ui.lbName.text = nickname;
    ui.item.setData(new ItemVO(flower, count));
    ui.lbFriendship.text = `+${friendship}`;
    // Giver and receiver gain the same charm.
    ui.lbTargetCharm.text = ui.lbMyCharm.text = `+${charm}`;
    // An open ranking would still show the charm from before the gift, so its list is requested
    // again.
    if (ViewMgr.it.getMediator('RankMain')) RankProxy.re.send2203(net.CmdRankType.charmRank);
  }
}

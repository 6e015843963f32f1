/*
 * Tells in words how a dish was won or lost and lists the reward. It sends no request: the result
 * arrives in its arguments, from a reply already received.
 */
import type { net } from '@gen/net';
import { FeastWinPlunderUI } from '@gen/ui/feast/FeastWinPlunderUI';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { showReward } from '@/game/view/item/showReward';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { wordOf } from './feastWords';

/**
 * Three fields are enough, so a caller need not hold a whole plunder reply.
 */
type Args = Pick<net.CmdFeastPlunderRspMsg, 'name' | 'wordRefId' | 'reward'>;

/** What became of a dish, whoever went for it. */
export class FeastWinPlunder extends BaseMediator<FeastWinPlunderUI, Args> {
  static readonly NAME = 'FeastWinPlunder';

  init() {
    this.toDialog();
    this.setViewComponent(new FeastWinPlunderUI());
  }

  override onInitUI() {
    const { ui } = this;
    const { name, wordRefId, reward } = this.getArgs();
    ui.lbText.text = wordOf(wordRefId, name);
    ui.list.array = ItemUtils.server2itemList(reward);
    // The reward is announced after the dialog is told to close, so that the two do not compete.
    ui.btnOk.onClick(() => {
      this.onBtnClose();
      showReward(reward);
    });
  }
}

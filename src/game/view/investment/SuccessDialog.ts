/*
 * Presents a finished launch from the Launch it gets as its argument, without asking the server
 * for anything. onInitUI fills the window once, in one of two layouts: alone, with the player's
 * product in the middle, or together, with the partner's product and rewards beside it. The
 * buyers' order and the count of popped cells are shared by the parts of the window, which ties
 * its scenes and animations together.
 */
import { SuccessDialogUI } from '@gen/ui/investment/SuccessDialogUI';
import { eOpenRefId } from '@/data/constants';
import { GlobalData } from '@/data/GlobalData';
import { isEvening } from '@/data/isEvening';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import type { ItemVO } from '@/game/view/item/ItemVO';
import type { ItemBoxNew } from '@/game/view/item/item/ItemBoxNew';
import type { List } from '@/qj/engine';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { baseOf } from './InvestmentInfoVO';
import type { Launch } from './InvestmentProxy';
import { friendBonus } from './item/InvestmenFriendItem';
import { writeName } from './item/InvestmentItem';
import { BUYERS } from './item/LaunchDay';
import { fillRewards, gathered } from './item/rewardList';

const EVERY_MS = 60;
const REWARDS_AFTER = 700;
const SKIES = { evening: '#4A4298', morning: '#66BDF0' };

/** How a product sold: the day itself, what it brought, and what a buyer says. */
export class SuccessDialog extends BaseMediator<SuccessDialogUI, Launch> {
  static readonly NAME = 'SuccessDialog';
  static readonly fnId = eOpenRefId.investor;

  /**
   * Sorting works in place, so a copy is shuffled and BUYERS keeps its order. The order is drawn
   * once, and the day and the portrait below use the same.
   */
  private readonly buyers = [...BUYERS].sort(() => Math.random() - 0.5);
  private popped = 0;

  init() {
    this.setViewComponent(new SuccessDialogUI());
  }

  override onInitUI() {
    const { ui, buyers } = this;
    const launch = this.getArgs();
    const { myInvestment, targetInfo, reward, specialReward, targetReward } = launch;
    // A targetInfo with the player's own id means that he sold alone, so its presence by itself is
    // not enough.
    const isTogether = !!targetInfo && targetInfo.playerId !== GlobalData.player.playerId;
    const mine = baseOf(myInvestment);
    ui.imgSky.color = SKIES[isEvening() ? 'evening' : 'morning'];
    ui.day.show(launch, buyers, isTogether);
    ui.viewMine.setData(mine);
    writeName(ui.lbMine, mine);
    ui.lbMineOf.text = '我的成品';
    ui.boxTheirs.visible = ui.lbTimes.visible = ui.lbPartner.visible = isTogether;
    // Alone, the box is centred over a width of 750: one 300 wide goes to x 225.
    if (isTogether) this.drawPartner();
    else ui.boxMine.x = (750 - ui.boxMine.width) / 2;
    this.fill(ui.listReward, reward);
    this.fill(ui.listSpecial, specialReward);
    // Alone, the list is given an empty array, whatever targetReward holds.
    fillRewards(ui.listTarget, isTogether ? gathered(ItemUtils.server2itemList(targetReward)) : []);
    ui.lbSpecial.visible = specialReward.length > 0;
    if (!isTogether) ui.boxBuyer.x = (750 - ui.boxBuyer.width) / 2;
    ui.imgBuyer.skin = `ui/talent/head/${buyers[3]}.png`;
    ui.lbBuyer.text = mine.ref.buyers;
    ui.btnTake.onClick(event => this.onBtnClose(event));
  }

  /**
   * Called for a joint launch alone, which is what makes the targetInfo here certain to exist.
   */
  private drawPartner() {
    const { ui } = this;
    const { nickname, friend, baseInfo } = this.getArgs().targetInfo!;
    const theirs = baseOf(baseInfo);
    ui.viewTheirs.setData(theirs);
    writeName(ui.lbTheirs, theirs);
    ui.lbTheirsOf.text = nickname;
    ui.lbBonus.text = friend ? friendBonus() : '';
    ui.lbPartner.text = `${nickname}也得到`;
  }

  /** One after the other, over all lists. */
  private fill(list: List<ItemBoxNew, ItemVO>, items: Launch['reward']) {
    list.array = gathered(ItemUtils.server2itemList(items));
    // popped runs on from list to list, so the order of the fill calls is the order of appearance.
    // After three rewards, at 700, 760 and 820 ms, the first special one follows at 880.
    for (const cell of list.cells) cell.popUp(REWARDS_AFTER + this.popped++ * EVERY_MS);
  }
}

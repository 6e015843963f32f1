/*
 * Plays a guessing game with a die: the player picks a stake and taps small or large, the server
 * decides, and the dialog shows the result and closes itself. guess sends the stake and passes the
 * reply to roll, which keeps the reward in a field until onClose presents it. When the dialog is
 * already shut as the reply comes, guess presents the reward itself.
 */
import { CmdCode, type net } from '@gen/net';
import { EventDiceDialogUI } from '@gen/ui/silkRoad/EventDiceDialogUI';
import { eOpenRefId } from '@/data/constants';
import { Language } from '@/data/Language';
import { MathUtil } from '@/data/MathUtil';
import { SilkRoadRefMgr } from '@/data/ref/SilkRoadRefMgr';
import { timesCell } from '@/data/timesCell';
import { UIHelper } from '@/game/view/common/UIHelper';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { showReward } from '@/game/view/item/showReward';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import { type ClickEvent, Ease, Tween, wantsStillness } from '@/qj/engine';
import { StringUtil } from '@/qj/util/StringUtil';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { meet, passOn } from './roadFrame';
import { SilkRoadProxy } from './SilkRoadProxy';
import { MOST_STAKES, rewardRowOf } from './silkRules';

const ROLL_MS = 900;
const LOOK_MS = 1800;

/** Somebody throws a die: small or large? */
export class EventDiceDialog extends BaseMediator<EventDiceDialogUI, net.CmdSilkRoadEventInfo> {
  static readonly NAME = 'EventDiceDialog';
  static readonly fnId = eOpenRefId.SilkRoad;

  /**
   * Set once a guess is sent and cleared only when the request fails, so a dialog pays for one
   * throw.
   */
  private isThrown = false;
  /**
   * Stays empty until a reply is rolled, so closing after giving up passes an empty list to
   * showReward.
   */
  private reward: net.CmdItemVO[] = [];

  init() {
    this.toDialog();
    this.setViewComponent(new EventDiceDialogUI());
  }

  override onInitUI() {
    const { ui } = this;
    const event = this.getArgs();
    const row = rewardRowOf(event);
    // Without a reward row there is neither a cost nor a prize to draw, so the dialog ends before
    // meet is called.
    if (!row) return this.destroy();
    meet(this);
    ui.lbSpeech.text = SilkRoadRefMgr.it.getWeightRef(event.eventRefId)!.hello;
    const [right, wrong] = [row.reward1, row.reward2].map(cell => ItemUtils.design2itemList(cell)[0]!);
    ui.lbHint.text = `每份猜对得${right!.itemName}${right!.count}，猜错也有${wrong!.count}`;
    const [cost] = ItemUtils.design2itemList(row.cost);
    ui.viewRes.dataSource = cost!.itemRefId;
    ui.listStake.renderHandler = ({ imgCard, lbStake, imgCoin, lbCost }, index, stakes: number) => {
      imgCard.skin = index === ui.listStake.selectedIndex ? 'card-hot' : 'card';
      lbStake.text = `${stakes}份`;
      imgCoin.skin = cost!.getItemIcon();
      lbCost.text = MathUtil.brief(cost!.count * stakes);
    };
    // The entries are 1 to MOST_STAKES, so index 0 stands for one stake.
    ui.listStake.array = Array.from({ length: MOST_STAKES }, (_, i) => i + 1);
    ui.listStake.onSelect = () => {};
    ui.btnSmall.onClick(event => this.guess(0, row.cost, event));
    ui.btnLarge.onClick(event => this.guess(1, row.cost, event));
    ui.btnGiveUp.onClick(async event => {
      await passOn(this.getArgs(), event);
      this.destroy();
    });
  }

  private async guess(index: number, cost: string, { target }: ClickEvent) {
    const { ui } = this;
    // With nothing selected the index is -1 and the sum 0, which the check below answers with a
    // tip. Index 2 means 3 stakes.
    const stakes = ui.listStake.selectedIndex + 1;
    if (this.isThrown) return;
    if (!stakes) return UIHelper.showTips(Language.y69);
    if (!ItemUtils.checkAndShowConsumeEnough(timesCell(cost, stakes), EventDiceDialog.NAME)) return;
    // Set before the await, so a second tap during the request returns early.
    this.isThrown = true;
    BeMgr.it.bindCode(target, CmdCode.SilkRoadDealEvent);
    try {
      const reply = await SilkRoadProxy.re.send7005(this.getArgs().eventUniqueId, false, index, { count: stakes });
      // onClose has already run with an empty reward here, so what was won has to be shown now.
      if (this.isShut) showReward(reply.reward);
      else this.roll(reply);
    } catch (fault) {
      // A failed request frees both buttons for another try, and the error still travels on to the
      // caller.
      this.isThrown = false;
      throw fault;
    }
  }

  private roll({ points, success, reward }: net.CmdSilkRoadDealEventRspMsg) {
    const { ui } = this;
    const { good, fair } = SilkRoadRefMgr.it.getWeightRef(this.getArgs().eventRefId)!;
    // Stored before the die turns, so closing the dialog in the middle of the roll still presents
    // the reward.
    this.reward = reward;
    const show = () => {
      const { itemName, count } = ItemUtils.server2itemList(reward)[0]!;
      ui.lbPoints.text = `${points}`;
      ui.lbSpeech.text = success ? good : fair;
      UIHelper.showTips(StringUtil.format(success ? Language.y89 : Language.y88, `${itemName}x${count}`));
      // Leaves 1800 ms to read the result; the closing then brings up the reward through onClose.
      ui.timer.once(LOOK_MS, () => this.destroy());
    };
    // Players who want stillness get the result at once, with the same time to read it.
    if (wantsStillness()) return show();
    // The origin moves to the middle so that the die spins in place; 4π makes two full turns.
    ui.imgDice.origin.set(ui.imgDice.width / 2, ui.imgDice.height / 2);
    Tween.to(ui.imgDice, { rotation: 4 * Math.PI }, ROLL_MS, Ease.cubicOut, show);
  }

  override onClose() {
    showReward(this.reward);
  }
}

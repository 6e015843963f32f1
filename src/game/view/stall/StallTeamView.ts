/*
 * Shows the stall that the player has in one market, and lets him take its earnings, end it early
 * or pay to prolong it. The window is given only the market's id and looks the team up in
 * StallProxy instead of keeping it, so a change there shows at the next draw. `draw` sets out
 * everything and closes the window once the team is gone, while a timer refreshes just the
 * earnings each second.
 */
import { CmdCode } from '@gen/net';
import { StallTeamViewUI } from '@gen/ui/stall/StallTeamViewUI';
import { Language } from '@/data/Language';
import { StallLineRefMgr } from '@/data/ref/StallRefs';
import { GameUtil } from '@/game/view/common/GameUtil';
import { UIHelper } from '@/game/view/common/UIHelper';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import type { Button, ClickEvent } from '@/qj/engine';
import { pick } from '@/qj/util/chance';
import { StringUtil } from '@/qj/util/StringUtil';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { StallProxy } from './StallProxy';
import { waresOf } from './stallPictures';
import { FOR_DIAMONDS, FOR_GOLD, pitchOf } from './stallRules';
import { takeTakings } from './takeTakings';

/** The player's own stall in a market: what it has earned, how long it goes on, and who stands there. */
export class StallTeamView extends BaseMediator<StallTeamViewUI, number> {
  static readonly NAME: string = 'StallTeamView';

  init() {
    this.toDialog();
    this.setViewComponent(new StallTeamViewUI());
  }

  override listNotificationInterests() {
    return [CmdCode.StallTeamBc, CmdCode.StallDelayBuy];
  }

  override onInitUI() {
    const { ui } = this;
    // A team must already stand in this market when the window is built, since its stall decides
    // which line is picked.
    const { stallRefId } = this.team!;
    ui.lbLine.text = pick(StallLineRefMgr.it.getLines('guard', waresOf(stallRefId)))!;
    // The handlers read `this.team` when tapped, so they act on the team as it is then.
    UIHelper.bindClick(ui.btnTake, () => takeTakings(this.team!));
    UIHelper.bindClick(ui.btnFinish, () => this.finish());
    UIHelper.bindClick(ui.btnGold, event => this.delay(FOR_GOLD, event));
    UIHelper.bindClick(ui.btnDiamond, event => this.delay(FOR_DIAMONDS, event));
    ui.timer.loop(1000, this.drawTakings);
  }

  private get team() {
    return StallProxy.re.getTeamIn(this.getArgs());
  }

  override draw() {
    const { ui, team } = this;
    if (!team) return this.onBtnClose();
    const { name, level } = pitchOf(team.stallRefId)!;
    const isOpen = StallProxy.re.isOpen(team);
    ui.lbStall.text = `${name}　${StringUtil.format(Language.y131, level)}`;
    ui.lbRate.text = `${team.income}${team.addition ? `（赶集+${team.addition}%）` : ''}`;
    // The callback redraws the whole window: once `isOpen` turns false, the delays and `btnFinish`
    // vanish and `btnTake` gets its other label.
    if (isOpen) ui.lbLeft.setData(team.endTime!, '{0}', () => this.draw());
    else ui.lbLeft.text = '可收摊';
    ui.listGuard.array = team.talentRefId;
    ui.btnFinish.visible = ui.boxDelay.visible = isOpen;
    ui.btnTake.label = isOpen ? '收取收益' : '收摊';
    this.drawDelay(ui.btnGold, 'stallGoldDelay', team.goldDelayCount);
    this.drawDelay(ui.btnDiamond, 'stallDiamondDelay', team.diamondDelayCount);
    this.drawTakings();
  }

  private drawDelay(button: Button, constant: string, used: number) {
    const [price] = ItemUtils.design2itemList(GameUtil.getConstantRefValue(constant));
    // Gold and diamonds have counts of their own but share one limit. With a limit of 3 and 1 gold
    // delay used, gold has 2 left, whatever was paid in diamonds. At 0 the button turns grey.
    const left = GameUtil.getConstantRefNumber('stallDelayCount') - used;
    const note = button === this.ui.btnGold ? this.ui.lbGold : this.ui.lbDiamond;
    button.gray = !left;
    note.text = `${price!.count}${price!.itemName}，还能延${left}次`;
  }

  /**
   * An arrow field, so that `this` is still the window when the timer calls it. The team may
   * vanish between two ticks, hence the check.
   */
  private readonly drawTakings = () => {
    const { team, ui } = this;
    if (team) ui.lbTakings.text = StallProxy.re.getTakings(team).toLocaleString('en');
  };

  private finish() {
    const left = TimerUtils.leftTime(this.team!.endTime! - TimerUtils.serverTime);
    // The team is read again on confirmation, as it may have gone while the question stood open;
    // then nothing is sent.
    UIHelper.showConfirmView(StringUtil.format(Language.y141, left), () => this.team && takeTakings(this.team, true));
  }

  private async delay(type: number, event: ClickEvent) {
    const cost = GameUtil.getConstantRefValue(type === FOR_GOLD ? 'stallGoldDelay' : 'stallDiamondDelay');
    if (!ItemUtils.checkAndShowConsumeEnoughWithLog(cost, event)) return;
    BeMgr.it.bindCode(event.target, CmdCode.StallDelayBuy);
    // The tip waits for the answer, so a rejected request never claims success.
    await StallProxy.re.sendStallDelayBuy(type, this.team!.teamRefId);
    UIHelper.showTips(Language.y146);
  }
}

/*
 * Runs the window of the spirits: one is chosen, its growth is drawn, and one large button either
 * greets all of them or treats the chosen one. The chosen refId is the state that the list, the
 * home and the texts share; growth, waiting presents and lines come from TempleProxy at each
 * drawing. Both actions wait for the server and then for an animation, and check in between
 * whether the window is still open.
 */
import { CmdCode } from '@gen/net';
import type { TempleRef } from '@gen/refs';
import { TempleMainUI } from '@gen/ui/temple/TempleMainUI';
import { eCURRENCY_INITIAL_TYPE, eGetWayType, eOpenRefId } from '@/data/constants';
import { isEvening } from '@/data/isEvening';
import { TempleRefMgr } from '@/data/ref/TempleRefMgr';
import { SdkUtils } from '@/data/SdkUtils';
import { percent } from '@/game/view/building/incomeSections';
import { bindView } from '@/game/view/common/bindView';
import { GetWayMgr } from '@/game/view/common/GetWayMgr';
import { showCurrencies } from '@/game/view/common/showCurrencies';
import { UIHelper } from '@/game/view/common/UIHelper';
import { playMoment } from '@/game/view/draw/moment';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { ItemVO } from '@/game/view/item/ItemVO';
import { showReward } from '@/game/view/item/showReward';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import type { ClickEvent } from '@/qj/engine';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { Sound } from '@/sound/Sound';
import { TempleDialog } from './TempleDialog';
import { type Moment, TempleProxy } from './TempleProxy';
import { ratioOf, TREAT_COST } from './templeRules';

const { TempleCoin } = eCURRENCY_INITIAL_TYPE;
/** One spirit after another is glad. */
const HOP_AFTER_HOP_MS = 260;
/** Where a treat flies up from. */
const TABLE: [number, number] = [480, 1000];

/** The five spirits that look after the shops. It opens at one of them when it is given its id. */
export class TempleMain extends BaseMediator<TempleMainUI, number | undefined> {
  static readonly NAME = 'TempleMain';
  static readonly fnId = eOpenRefId.Temple;

  private refId = 1;

  init() {
    this._atlasNames = ['temple'];
    // No id, or 0, opens at the first spirit.
    this.refId = this.getArgs() || 1;
    this.setViewComponent(new TempleMainUI());
  }

  override listNotificationInterests() {
    // greet and treat don't call draw themselves; the new figures come in by way of these
    // commands.
    return [CmdCode.TempleInfo, CmdCode.TempleGreet, CmdCode.TempleTreat, CmdCode.ItemBc];
  }

  override onInitUI() {
    const { ui } = this;
    this.fitItemsTopHeight = [ui.boxTop];
    showCurrencies(ui, [TempleCoin]);
    bindView(ui.btnWho, TempleDialog);
    UIHelper.bindClick(ui.btnTips, () => UIHelper.showDescView('五路财神', HELP));
    ui.btnBuy.visible = !SdkUtils.hideRecharge;
    UIHelper.bindClick(ui.btnBuy, event => GetWayMgr.it.pushMediatorOfIdWithoutArgs(eGetWayType.GodBuy1, event));
    // isWaiting is read at the tap, so the same button turns from greeting to treating without
    // being bound again.
    UIHelper.bindClick(ui.btnTreat, event => (TempleProxy.re.isWaiting ? this.greet(event) : this.treat(event)));
    // Compares with the refId of the moment, so the refresh in draw is enough to move the
    // selection.
    ui.list.renderHandler = (cell, _, row: TempleRef) => cell.show(row, row.refId === this.refId);
    ui.list.onSelect = (_, { refId }) => this.choose(refId);
    ui.home.onChoose = refId => this.choose(refId);
    ui.list.array = TempleRefMgr.it.getRefs();
    // Having been missed goes before the time of day, and is said only on opening.
    this.say(TempleProxy.re.isMissed ? 'missed' : isEvening() ? 'evening' : 'morning');
  }

  private choose(refId: number) {
    // Has to come first, as say and draw both read it.
    this.refId = refId;
    this.ui.home.cheer(refId);
    this.say(isEvening() ? 'evening' : 'morning');
    this.draw();
  }

  private say(moment: Moment) {
    this.ui.home.say(this.refId, TempleProxy.re.getLine(this.refId, moment));
  }

  override draw() {
    const { ui, refId } = this;
    const { office, likes, trades, treat } = TempleRefMgr.it.getSpirit(refId)!;
    const { re } = TempleProxy;
    const { level, done, step } = re.getGrowth(refId);
    ui.home.show(refId);
    ui.list.refresh();
    ui.lbOffice.text = office;
    ui.lbLikes.text = `爱：${likes}`;
    ui.lbIncome.text = `收入 ${percent(ratioOf(level))}`;
    ui.lbTrades.text = trades;
    // A step of 0 means fully grown. At level 4 with 3 of 10 done, the texts are "离5级" and "3/10"
    // and the bar stands at 0.3; fully grown, the bar is full and nothing is divided by 0.
    ui.lbNext.text = step ? `离${level + 1}级` : '长到头了';
    ui.pbLevel.value = step ? done / step : 1;
    ui.pbLevel.label = step ? `${done}/${step}` : '满级';
    const { isWaiting } = re;
    ui.lbTreat.text = isWaiting ? '给五位请安' : treat;
    // Grey is only a look: the button still takes taps, and treat answers them with a tip.
    ui.btnTreat.skin = isWaiting ? 'btn-green' : step ? 'btn-yellow' : 'btn-grey';
    ui.lbTreat.style = isWaiting ? 'btnLarge btn-green' : 'btnLarge btn-yellow';
    // A treat leaves room for its price, so the label ends 16 past the left edge of the cost box;
    // a greeting costs nothing and takes the whole button.
    ui.lbTreat.width = isWaiting ? ui.btnTreat.width : ui.boxCost.x + 16;
    ui.boxCost.visible = !isWaiting;
    ui.imgCost.skin = this.cost.getItemIcon();
    ui.lbCost.text = `${TREAT_COST}`;
    ui.lbCost.color = this.cost.isEnough ? '#FFFFFF' : '#FF8A7A';
  }

  private get cost() {
    return new ItemVO(TempleCoin, TREAT_COST);
  }

  /** Once a day each of them has put something aside. */
  private async greet({ target }: ClickEvent) {
    BeMgr.it.bindCode(target, CmdCode.TempleGreet);
    const { presents } = await TempleProxy.re.sendTempleGreet();
    // Closing the window while the answer is under way skips only the hops; the presents are shown
    // below in any case.
    if (this.isOpen) {
      const { home } = this.ui;
      this.say('present');
      // Three presents hop at 0, 260 and 520 ms. The empty step added at 780 gives the last hop as
      // much time as the others.
      const hops = presents.map(({ refId }, i): [number, () => void] => [
        i * HOP_AFTER_HOP_MS,
        () => home.cheer(refId),
      ]);
      await playMoment(this.ui, [...hops, [presents.length * HOP_AFTER_HOP_MS, () => {}]], () => {});
    }
    showReward(presents.flatMap(({ reward }) => reward));
  }

  private async treat({ target }: ClickEvent) {
    // Held on to for the whole treat, as the player may choose another spirit while it waits.
    const { refId, cost } = this;
    const { re } = TempleProxy;
    // The level before the treat, to be compared with the one after the answer.
    const { level, step } = re.getGrowth(refId);
    const rival = re.getRival(refId);
    // Nothing is sent for a spirit that is fully grown or has to wait for a rival; growth is asked
    // about first, so its tip wins when both hold.
    if (!step) return UIHelper.showTips('它已经长到头了');
    if (rival) return UIHelper.showTips(`先去看看${rival.name}吧，它也在等`);
    if (!cost.isEnough) UIHelper.showTips(`财神币还差${TREAT_COST - cost.getBagCount()}枚。骨碌说，这回真不在它那儿。`);
    // The tip above doesn't end the method; this check does when coins are short.
    if (!ItemUtils.checkAndShowConsumeEnough([cost])) return;
    BeMgr.it.bindCode(target, CmdCode.TempleTreat);
    const { isRight } = await re.sendTempleTreat(refId);
    // The treat counts by now; only its show is dropped when the window is gone.
    if (!this.isOpen) return;
    const hasGrown = re.getGrowth(refId).level > level;
    if (hasGrown) Sound.play('levelUp');
    await this.ui.home.give(refId, cost.getItemIcon(), TABLE);
    // Asked again, since the animation takes time: say speaks for the spirit chosen now, which may
    // be another. A new level goes before a treat that was to its liking.
    if (this.isOpen && refId === this.refId) this.say(hasGrown ? 'levelUp' : isRight ? 'right' : 'plain');
  }
}

/**
 * Stands below the class but is read only at a tap, when the module has long been run.
 */
const HELP = [
  '一、请安：每天一次，五位各给你留了点东西。',
  `二、招待：一回${TREAT_COST}枚财神币。正合它心意的，算两回。`,
  '三、照看：每位守着自己的店铺，级别越高，店里赚得越多。它们不爱比，谁也别比最小的那位高出三级。',
  '四、财神币：处理店铺里的事件，柜台底下总能捡到几枚。',
].join('<br><br>');

/*
 * Lets the player choose a cart of somebody else's, put together a crew and attack it. Carts,
 * raises and points in time are held by SuperFactoryProxy; the dialog itself remembers just the
 * crew and which cart is chosen. Both can go stale while it is open, so draw mends them before it
 * paints, and tick repaints what depends on the clock. An attack sends both to the server, then
 * plays the fight from the reply.
 */
import { CmdCode, net } from '@gen/net';
import { SuperFactoryPlunderDialogUI } from '@gen/ui/superFactory/SuperFactoryPlunderDialogUI';
import { eCURRENCY_INITIAL_TYPE, eOpenRefId, eSystemType } from '@/data/constants';
import { Language } from '@/data/Language';
import { MathUtil } from '@/data/MathUtil';
import { NotifyName } from '@/data/NotifyName';
import { SuperFactoryWordRefMgr } from '@/data/ref/SuperFactoryRefMgr';
import { GameUtil } from '@/game/view/common/GameUtil';
import { CommonSystemTipScript } from '@/game/view/common/script/CommonSystemTipScript';
import { showCurrencies } from '@/game/view/common/showCurrencies';
import { UIHelper } from '@/game/view/common/UIHelper';
import { FightProxy } from '@/game/view/fight/FightProxy';
import { FightUtil } from '@/game/view/fight/FightUtil';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import type { ClickEvent } from '@/qj/engine';
import { pick } from '@/qj/util/chance';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { ViewMgr } from '@/qj/window/ViewMgr';
import { bestRaiders, canPlunder } from './crews';
import { CREW, RAISE } from './factoryRules';
import { stateNow, timeText, whyShut } from './item/CartCard';
import { askToPay } from './restTalent';
import { SuperFactoryPlunderDispatchDialog } from './SuperFactoryPlunderDispatchDialog';
import { SuperFactoryProxy } from './SuperFactoryProxy';

/**
 * Renamed because canPlunder from crews is used here too: that one asks about a partner, this one
 * is the state of a cart.
 */
const { canPlunder: isOpen } = net.SuperFactoryPlunderState;
/**
 * Counts on at least one text for every kind that is asked for: search, lost and won.
 */
const tell = (kind: string) => pick(SuperFactoryWordRefMgr.it.getTexts(kind))!;

/** The road over the hills, where the people of others come by. */
export class SuperFactoryPlunderDialog extends BaseMediator<SuperFactoryPlunderDialogUI> {
  static readonly NAME = 'SuperFactoryPlunderDialog';
  static readonly fnId = eOpenRefId.supper;

  private crew: readonly number[] = [];
  /**
   * A position in the proxy's targets, not the index by which the server knows a cart; plunder
   * sends target.index for that.
   */
  private chosen = 0;

  init() {
    this._atlasNames = ['superFactory'];
    this.setViewComponent(new SuperFactoryPlunderDialogUI());
  }

  override listNotificationInterests() {
    const { SuperFactoryPlunderList, SuperFactoryPlunderRefresh, SuperFactoryAddAtk } = CmdCode;
    return [
      SuperFactoryPlunderList,
      SuperFactoryPlunderRefresh,
      SuperFactoryAddAtk,
      CmdCode.SuperFactoryPlunderBuyCount,
      NotifyName.FIGHT_ATTR_CHANGE,
    ];
  }

  override onInitUI() {
    const { ui } = this;
    this.fitItemsTopHeight = [ui.boxTop];
    ui.btnTips.getComponent(CommonSystemTipScript)!.sysId = eSystemType.superFactory;
    showCurrencies(ui, [eCURRENCY_INITIAL_TYPE.DIAMONDS]);
    ui.boxCarts.onChoose = index => {
      this.chosen = index;
      this.draw();
    };
    ui.listCrew.onSelect = () =>
      ViewMgr.it.push(SuperFactoryPlunderDispatchDialog, [
        this.crew,
        crew => {
          // The draw that follows checks the crew again, so one with fewer than CREW members gives
          // way to bestRaiders.
          this.crew = crew;
          this.draw();
        },
      ]);
    UIHelper.bindClick(ui.btnRaise, () => this.raise());
    UIHelper.bindClick(ui.btnRefresh, event => this.refresh(event));
    UIHelper.bindClick(ui.btnPlunder, event => this.plunder(event));
    ui.boxCarts.timer.loop(1000, () => this.tick());
  }

  override askServer() {
    SuperFactoryProxy.re.sendPlunderList();
  }

  /**
   * Strength of the crew with the raises added in per cent: five partners of 2000 each and three
   * raises give 10000 * 130 / 100 = 13000. An empty crew gives 0.
   */
  private get power() {
    const power = this.crew.reduce((sum, id) => sum + FightUtil.getTalentPower(id), 0);
    return Math.round((power * (100 + SuperFactoryProxy.re.addAtkCount * RAISE)) / 100);
  }

  /**
   * Undefined as long as there are no carts, or when a new list is shorter than the chosen
   * position; callers have to allow for that.
   */
  private get target() {
    return SuperFactoryProxy.re.targets[this.chosen];
  }

  override draw() {
    const { ui } = this;
    const { re } = SuperFactoryProxy;
    // A single member who is busy or has no plunders left is enough to have the whole crew chosen
    // anew. bestRaiders may find fewer than CREW, which is why canGo tests the length once more.
    // The power is read after this, as it depends on the crew.
    if (this.crew.length < CREW || !this.crew.every(canPlunder)) this.crew = bestRaiders();
    const { power } = this;
    const open = re.targets.findIndex(one => stateNow(one) === isOpen);
    // Moves to the first open cart when the chosen one is gone or shut. With carts shut, open,
    // shut and 2 chosen, open is 1 and so is the new choice. If none is open, findIndex gives -1:
    // an existing choice stays where it is, a missing one becomes 0.
    if (!this.target || (stateNow(this.target) !== isOpen && open >= 0)) this.chosen = Math.max(open, 0);
    ui.lbPower.text = `势力 ${MathUtil.brief(power)}`;
    ui.lbRaise.text = re.addAtkCount ? `攻击 +${re.addAtkCount * RAISE}%` : '';
    ui.btnRaise.label = `提升 ${re.addAtkCount}/${GameUtil.getConstantRefValue('plunderAtkMost')}`;
    // Makes CREW entries in any case, with 0 for a vacant place: three people give three ids and
    // two zeros.
    ui.listCrew.array = Array.from({ length: CREW }, (_, i) => this.crew[i] ?? 0);
    const canGo = !!this.target && stateNow(this.target) === isOpen && this.crew.length === CREW;
    ui.btnPlunder.skin = canGo ? 'btn-yellow' : 'btn-grey';
    const stay = re.renewTime - TimerUtils.serverTime;
    // Asks for new carts at the moment the present ones are due to change. Before the first list
    // has come renewTime is 0, so stay is negative and nothing is planned.
    if (stay > 0) ui.boxCarts.timer.once(stay, this.meetOthers);
    this.tick();
  }

  /**
   * A field, so that every draw hands the timer the same function. The reply sets a new renewTime,
   * from which a later draw plans the next change.
   */
  private readonly meetOthers = () => this.ui.boxCarts.passBy(() => SuperFactoryProxy.re.sendPlunderList());

  /** Whose cart it is, and how long it is still on the way. */
  private get targetText() {
    const { target } = this;
    if (!target || stateNow(target) !== isOpen) return target?.name ?? '';
    return `${target.name}　${Language.p738}${timeText(target)}`;
  }

  /** What the time changes. */
  private tick() {
    // Neither chooses another cart nor recolours the plunder button; that is left to draw. A cart
    // may therefore get home between two draws, and plunder tests its state again at the tap.
    const { ui, chosen, power } = this;
    const { re } = SuperFactoryProxy;
    const left = re.freeRefreshTime - TimerUtils.serverTime;
    ui.lbRefresh.text = left > 0 ? `免费 ${TimerUtils.leftTime(left, 'mm:ss')}` : '免费';
    ui.lbTarget.text = this.targetText;
    ui.boxCarts.show(re.targets, chosen, power);
  }

  private raise() {
    const { re } = SuperFactoryProxy;
    // Tested before the price is asked, so nobody is offered a raise beyond the day's limit.
    if (re.addAtkCount >= GameUtil.getConstantRefNumber('plunderAtkMost')) return UIHelper.showTips(Language.p741);
    const text = (price: string) => `花${price}请大家喝碗姜汤？今天攻击再加${RAISE}%`;
    return askToPay('plunderAtkCost', text, () => re.sendAddAtk());
  }

  private refresh({ target }: ClickEvent) {
    const { re } = SuperFactoryProxy;
    // Serves both the free and the paid look; the flag tells the server which it is. The tip waits
    // until passBy is through.
    const look = async (isPaid: boolean) => {
      BeMgr.it.bindCode(target, CmdCode.SuperFactoryPlunderRefresh);
      await this.ui.boxCarts.passBy(() => re.sendPlunderRefresh(isPaid));
      UIHelper.showTips(tell('search'));
    };
    // Agrees with tick at the boundary: when no time is left, the label says free and the tap
    // costs nothing.
    if (re.freeRefreshTime <= TimerUtils.serverTime) return look(false);
    return askToPay(
      'plunderRefreshCost',
      price => `花${price}，现在就换一批？`,
      () => look(true),
    );
  }

  private async plunder({ target: button }: ClickEvent) {
    // Both are taken once at the tap, so a redraw during the wait cannot swap the crew or the
    // cart.
    const { crew, target } = this;
    if (!target) return;
    if (stateNow(target) !== isOpen) return UIHelper.showTips(whyShut(target));
    if (crew.length < CREW) return UIHelper.showTips(Language.p740);
    BeMgr.it.bindCode(button, CmdCode.SuperFactoryPlunder);
    // sendPlunder fetches the list again before it returns, so carts and remaining plunders are
    // already up to date when the fight is played.
    const { result, reward } = await SuperFactoryProxy.re.sendPlunder(target.index, [...crew]);
    await FightProxy.re.play(result, { reward, headline: Language.p241, comfort: tell('lost') });
    if (result.isVictory) UIHelper.showTips(tell('won'));
  }
}

/*
 * Draws a single stall with its holder, its guards and the loot, and lets the player choose
 * partners and attack it or occupy it. Subclasses say which stall it is, what is known of it, what
 * an attempt costs and how it is started. `draw` shows everything anew, while a timer refreshes
 * only the clock and the start button each second. The chosen partners live in `slots`, which
 * every choice passes through `drawSlots`. An attempt goes through `begin`, which checks all
 * conditions before the subclass's `start` is called.
 */
import type { StallDetailsViewUI } from '@gen/ui/stall/StallDetailsViewUI';
import { eCURRENCY_INITIAL_TYPE, eSystemType, JudgeColor } from '@/data/constants';
import { Language } from '@/data/Language';
import { MathUtil } from '@/data/MathUtil';
import { NotifyName } from '@/data/NotifyName';
import { StallLineRefMgr } from '@/data/ref/StallRefs';
import { GameUtil } from '@/game/view/common/GameUtil';
import { serverArms } from '@/game/view/common/serverName';
import { UIHelper } from '@/game/view/common/UIHelper';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { type ClickEvent, Ease, Image, Tween } from '@/qj/engine';
import type { NotificationName } from '@/qj/facade/Notification';
import { pick } from '@/qj/util/chance';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { ViewMgr } from '@/qj/window/ViewMgr';
import type { KFStallPointVO } from './KFStallMgr';
import { StallDispatchDialog } from './StallDispatchDialog';
import { StallProxy } from './StallProxy';
import { chosenOf, powerOf, sorted, strongestSlots } from './slots';
import { cornerPicture, waresOf } from './stallPictures';
import { GUARDS, incomeAt, lootOf, type Pitch } from './stallRules';

const PERSON = { width: 146, height: 191, soles: 180 };
const WALK_MS = 400;
const TICK_MS = 1000;

/** Six partners before a stall that somebody else holds, or nobody. */
export abstract class StallSiegeBase<Args> extends BaseMediator<StallDetailsViewUI, Args> {
  /** Who would come by himself; the player may send others. */
  protected slots = strongestSlots();
  private speech = '';
  /** When the next one has his turn, or this one may be attacked again. */
  private turnsAt = Number.POSITIVE_INFINITY;

  protected abstract get pitch(): Pitch | undefined;
  /** Who holds it, if anything is known of it. */
  protected abstract get point(): KFStallPointVO | undefined;
  /** The share that a win takes, in ten-thousandths. */
  protected abstract get share(): number;
  protected abstract get holder(): string;
  /** Whether the holder's card can be shown. */
  protected abstract get isNear(): boolean;
  protected abstract get cost(): string;
  protected abstract start(event: ClickEvent): void;
  protected abstract showHolder(event: ClickEvent): void;

  override listNotificationInterests(): NotificationName[] {
    return [NotifyName.FIGHT_ATTR_CHANGE];
  }

  override onInitUI() {
    const { ui } = this;
    this.fitItemsTopHeight = [ui.boxTop];
    ui.imgCorner.skin = cornerPicture();
    ui.viewRes.dataSource = eCURRENCY_INITIAL_TYPE.STALL_STRENGTH;
    ui.viewStall.size = 1.12;
    ui.viewStall.boxPlate.visible = ui.viewStall.imgSafe.visible = false;
    UIHelper.bindClick(ui.btnTips, () => UIHelper.showSysDescView(eSystemType.Stall));
    UIHelper.bindClick(ui.btnBuy, event => StallProxy.re.buyStallStrength(event));
    // `canWin` comes first, so nobody puts partners together for an empty stall that he couldn't
    // keep. The dialog below has the same guard.
    UIHelper.bindClick(ui.btnOneKey, () => this.canWin() && this.choose(strongestSlots()));
    UIHelper.bindClick(ui.btnStart, event => this.begin(event));
    UIHelper.bindClick(ui.imgCheck, event => this.showHolder(event));
    ui.listMy.onSelect = () =>
      this.canWin() && ViewMgr.it.push(StallDispatchDialog, [this.slots, ({ talents }) => this.choose(talents)]);
    ui.timer.loop(TICK_MS, this.drawTime);
  }

  override draw() {
    const { pitch, point, ui } = this;
    if (!pitch) return;
    // A point can be known and yet have no holder; its `playerId` is then not above 0.
    const isHeld = !!point && point.playerId > 0;
    this.setTitle(pitch.name);
    ui.viewStall.dress(pitch, isHeld ? point.playerPersonality : undefined);
    ui.lbHolder.text = this.holder;
    ui.lbGuild.text = point?.guildName ?? '';
    // The name moves to the right to make room for the holder's head, and back when nobody stands
    // there.
    ui.lbHolder.x = isHeld ? 136 : 48;
    ui.viewHead.visible = isHeld;
    // A holder has either the arms of his town or the button for his card, depending on `isNear`.
    ui.imgArms.visible = isHeld && !this.isNear;
    if (isHeld) ui.imgArms.skin = serverArms(point.serverId);
    if (isHeld) ui.viewHead.setData(point.playerPersonality);
    ui.imgCheck.visible = isHeld && this.isNear;
    ui.lbIncome.text = `${incomeAt(pitch, TimerUtils.serverTime)}/${Language.p150}`;
    this.drawLoot(point);
    this.drawGuards(point?.talents ?? [], point?.getPower() ?? 0);
    this.speak(isHeld);
    // Only the first item of the cost is shown as the price. Without any, the price box is hidden.
    const [price] = ItemUtils.design2itemList(this.cost);
    ui.boxPrice.visible = !!price;
    if (price) {
      ui.imgCost.skin = price.getItemIcon();
      ui.lbCost.text = String(price.count);
    }
    this.drawTime();
    this.drawSlots();
  }

  private drawLoot(point?: KFStallPointVO) {
    const { boxCost, imgLoot, lbLoot } = this.ui;
    // Only the first item of the reward is counted as loot; without one the text is cleared, so no
    // sum of an earlier drawing remains.
    const [item] = ItemUtils.server2itemList(point?.reward ?? []);
    boxCost.visible = !!point;
    if (item) imgLoot.skin = item.getItemIcon();
    lbLoot.text = item ? lootOf(item.count, this.share).toLocaleString('en') : '';
  }

  /** What earlier attacks have left of the guards, of 1. */
  private get life() {
    const { talents = [] } = this.point ?? {};
    const sum = (figure: 'hp' | 'maxHp') =>
      talents.reduce((total, one) => total + GameUtil.longToNumber(one[figure]), 0);
    // Three guards with 100, 50 and 0 left of 100 each give 150 / 300 = 0.5. Without any guards
    // the sum is 0, and dividing by it would give NaN.
    return sum('maxHp') ? sum('hp') / sum('maxHp') : 0;
  }

  private drawGuards(talents: KFStallPointVO['talents'], power: number) {
    const { life, ui } = this;
    ui.barLife.visible = talents.length > 0;
    ui.barLife.value = life;
    // Rounded up, so guards with 0.4% of their life left read as 1% and not as beaten.
    ui.barLife.label = `${Math.ceil(life * 100)}%`;
    ui.listEnemy.array = talents;
    ui.lbNobody.visible = !talents.length;
    ui.lblEnemyFight.text = `${Language.p411}:${MathUtil.brief(power)}`;
    // Only the first two guards stand behind the stall; the list shows all of them.
    for (const [i, image] of [ui.imgGuard1, ui.imgGuard2].entries()) {
      image.visible = !!talents[i];
      if (talents[i]) image.skin = `ui/talent/small/${talents[i].talentRefId}.png`;
    }
  }

  private speak(isHeld: boolean) {
    const { imgBubble, lbSpeech } = this.ui;
    imgBubble.visible = lbSpeech.visible = isHeld;
    // The line is chosen once and kept, or the holder would say something else at each redraw.
    this.speech ||= pick(StallLineRefMgr.it.getLines('attacked', waresOf(this.pitch!.id)))!;
    lbSpeech.text = this.speech;
  }

  private readonly drawTime = () => {
    const { imgTime, lbTime } = this.ui;
    const { serverTime } = TimerUtils;
    const left = this.endTime - serverTime;
    imgTime.visible = left > 0 && !!this.point?.playerId;
    lbTime.text = imgTime.visible ? TimerUtils.leftTime(left) : '';
    // Meanwhile the stall went on earning.
    if (serverTime >= this.turnsAt) this.renew();
    // This must follow the check above, which compares with the moment set a second before; set
    // earlier, it would always lie ahead and `renew` would never run. With 90 s left and 30 s of
    // rest the next turn is in 30 s. If neither is above 0, `Math.min` of nothing gives Infinity,
    // and no turn is awaited.
    this.turnsAt = serverTime + Math.min(...[left, this.rest].filter(time => time > 0));
    this.drawStart();
  };

  /** Then the next one has his turn, also where nobody stands. */
  protected get endTime() {
    return GameUtil.longToNumber(this.point?.endTime);
  }

  /** Who was attacked a moment ago is left alone: so long. */
  private get rest() {
    const { point } = this;
    // `showTime` is the moment the rest ends, so one that lies in the past gives 0 instead of a
    // negative time. An empty stall never rests.
    return point?.playerId ? Math.max(GameUtil.longToNumber(point.showTime) - TimerUtils.serverTime, 0) : 0;
  }

  private drawStart() {
    const { rest } = this;
    const { btnStart } = this.ui;
    // The button only looks grey and can still be clicked; `begin` then tells how long to wait.
    btnStart.skin = rest ? 'btn-grey' : 'btn-yellow';
    btnStart.label = rest ? TimerUtils.leftTime(rest, 'mm:ss') : this.point?.playerId ? '抢摊' : '占摊';
  }

  /** Who can't keep an empty stall reads it before he sends partners. Where somebody stands there is always loot. */
  private canWin() {
    return !!this.point?.playerId || StallProxy.re.canOpenIn(this.pitch!.areaId);
  }

  private choose(slots: number[]) {
    this.slots = slots;
    this.drawSlots();
  }

  private drawSlots() {
    const { ui } = this;
    // The sorted order is stored as well, so the dialog is opened with the same slots that the
    // list shows.
    this.slots = sorted(this.slots);
    ui.listMy.array = this.slots;
    // Guards with a power of 10000 and a quarter of their life count as 10000 * sqrt(0.25) = 5000,
    // so from 5000 on the comparison below holds.
    const own = powerOf(this.slots);
    ui.lblMyFight.text = `${Language.p411}:${MathUtil.brief(own)}`;
    // Hurt guards strike as hard as before, but not for as long.
    ui.lblMyFight.color = JudgeColor(own >= (this.point?.getPower() ?? 0) * Math.sqrt(this.life));
    this.gather(chosenOf(this.slots));
  }

  /** Whoever is chosen comes in from his side. */
  private gather(talentRefIds: number[]) {
    const { boxAttackers } = this.ui;
    const skins = talentRefIds.map(id => `ui/talent/small/${id}.png`);
    // Pictures are recognised by their skin, so a partner who stays chosen keeps his picture and
    // only walks to his new place.
    const known = new Map((boxAttackers.children as Image[]).map(one => [one.skin, one]));
    // This runs before the loop below, so those who are no longer chosen are gone when the others
    // take their places.
    for (const [skin, one] of known) if (!skins.includes(skin)) one.destroy();
    for (const [i, skin] of skins.entries()) {
      // The middles stand 125 apart from 62 on, and half the width is taken off for the left edge:
      // 62 - 73 = -11 for the first, 114 for the second.
      const x = 62 + i * 125 - PERSON.width / 2;
      const old = known.get(skin);
      const one = old ?? boxAttackers.addChild(Object.assign(new Image(), { skin, ...PERSON }));
      // The soles are meant to touch the ground, not the lower edge of the picture. Every second
      // one stands 12 lower: 536 and 548.
      one.y = 716 + (i % 2) * 12 - PERSON.soles;
      // A new one starts out of sight, the first half at the left and the others at the right.
      // Whoever is already there starts where he stands.
      if (!old) one.x = i < GUARDS / 2 ? -PERSON.width : 750;
      Tween.to(one, { x }, WALK_MS, Ease.quadOut);
    }
  }

  private begin(event: ClickEvent) {
    // The checks run from the stall to the purse: rest, room for another stall, enough partners,
    // and the cost last. Each one tells the player its reason and ends the attempt, so `start`
    // runs only when all have passed.
    if (this.rest) return UIHelper.showTips(`这个摊刚被抢过，让他喘口气，${TimerUtils.leftTime(this.rest)}后再来`);
    if (!this.canWin()) return;
    if (chosenOf(this.slots).length < GUARDS) return UIHelper.showTips(Language.p718);
    if (!ItemUtils.checkAndShowConsumeEnoughWithLog(this.cost, event)) return;
    this.ui.viewStall.shake();
    this.start(event);
  }
}

/*
 * Runs a sale from the first trick to the guest's visit. Each choice is sent to the server, and
 * the view is then drawn from the sale kept in BargainProxy. Between two tricks up to three
 * dialogs may follow one another; the closing of each brings control back to goOn(), which shows
 * the sale and opens what is due next. When no tricks are left the guest enters, and finish()
 * leaves for the main view, by way of a fight if the reply holds one.
 */
import { CmdCode } from '@gen/net';
import type { BargainTrickRef } from '@gen/refs';
import { BargainBattleViewUI } from '@gen/ui/bargain/BargainBattleViewUI';
import { eOpenRefId } from '@/data/constants';
import { Language } from '@/data/Language';
import { MathUtil } from '@/data/MathUtil';
import { NotifyName } from '@/data/NotifyName';
import { BargainRefMgr } from '@/data/ref/BargainRefMgr';
import { UserLocalStore } from '@/data/UserLocalStore';
import { OpenMgr } from '@/game/view/common/OpenMgr';
import { openView } from '@/game/view/common/openView';
import { NumberRollScript } from '@/game/view/common/script/NumberRollScript';
import { showTickLock } from '@/game/view/common/showLock';
import { UIHelper } from '@/game/view/common/UIHelper';
import { FightProxy } from '@/game/view/fight/FightProxy';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import { type ClickEvent, Tween } from '@/qj/engine';
import type { Notification } from '@/qj/facade/Notification';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { ViewMgr } from '@/qj/window/ViewMgr';
import { Sound } from '@/sound/Sound';
import { BargainEffectDialog } from './BargainEffectDialog';
import { BargainEventDialog } from './BargainEventDialog';
import { BargainFinishDialog } from './BargainFinishDialog';
import { BargainProxy } from './BargainProxy';
import { BargainSelectTrickDialog, tellShare } from './BargainSelectTrickDialog';
import { costOf, GRADE_SALES, GRADES, gradeOf } from './bargainRules';
import { headOf } from './people';

const VIEWERS = 12_000;
const GAIN_MS = 1600;
const GAIN_RISE = 40;
/**
 * Closing one of these moves the sale on; other dialogs that close are ignored.
 */
const DIALOGS: unknown[] = [BargainSelectTrickDialog.NAME, BargainEventDialog.NAME, BargainEffectDialog.NAME];

/** A live sale: trick by trick to better grades, and the rich guest at the end. */
export class BargainBattleView extends BaseMediator<BargainBattleViewUI> {
  static readonly NAME = 'BargainBattleView';

  /** What the trick just played sold more or less than it promised. */
  private surprise?: number;
  /**
   * The effect gained by the last trick, 0 for none. goOn() uses it up.
   */
  private newEffect = 0;

  init() {
    this._atlasNames = ['bargain'];
    this.setViewComponent(new BargainBattleViewUI());
  }

  private get info() {
    // Gone once the sale has ended, so goOn() checks the proxy before it reads this.
    return BargainProxy.re.stageInfo!;
  }

  private get stage() {
    return BargainRefMgr.it.getStage(this.info.stageRefId)!;
  }

  override listNotificationInterests() {
    return [NotifyName.DIALOG_CLOSE];
  }

  /** One thing after another: the trick, its effect, what happens then. */
  override handleNotification(notification: Notification) {
    if (DIALOGS.includes(notification.getBody())) this.goOn();
  }

  override onInitUI() {
    const { ui, stage } = this;
    this.fitItemsTopHeight = [ui.boxTop];
    ui.studio.show(stage);
    ui.imgHead.skin = headOf(stage.host);
    ui.imgGuest.skin = headOf(BargainRefMgr.it.getGuest(stage.guest)!.figure);
    ui.lbHost.text = `${stage.hostName}的直播间`;
    const customer = BargainRefMgr.it.getCustomer(stage.customer)!;
    ui.lbCustomer.text = `今天的客人${customer.name}，想要${customer.wants}`;
    ui.lbCustomer.onClick(() => UIHelper.showDescView(customer.name, customer.desc));
    ui.lbScore.getComponent(NumberRollScript)!.format = value => value.toLocaleString('en');
    ui.lbGain.alpha = 0;
    ui.chat.start();
    ui.btnEnd.onClick(() => this.end());
    ui.listTrick.onSelect = (_, trick) => this.choose(trick);
    this.initSkip();
    ui.guest.onReceive = (talentRefIds, event) => this.finish(true, talentRefIds, event);
    ui.guest.onLeave = event => this.finish(false, [], event);
    // A sale taken up again may already have an event open or no tricks left, so it starts with
    // the same step as after a dialog.
    this.goOn();
  }

  private initSkip() {
    const { checkSkip } = this.ui;
    checkSkip.selected = this.skips;
    showTickLock(checkSkip, eOpenRefId.bargainSkip);
    checkSkip.onChange = selected => {
      // The tick is taken back before it is stored, so a locked feature is never saved as switched
      // on.
      if (selected && !OpenMgr.it.checkTipsOpen(eOpenRefId.bargainSkip)) checkSkip.selected = false;
      UserLocalStore.set(UserLocalStore.Bargain_Skip, checkSkip.selected);
    };
  }

  private get skips() {
    // The stored tick alone is not enough: the feature has to be open as well.
    return UserLocalStore.isOn(UserLocalStore.Bargain_Skip) && OpenMgr.it.checkOpenId(eOpenRefId.bargainSkip);
  }

  private goOn() {
    // The sale may have ended while a dialog closed.
    if (!BargainProxy.re.stageInfo || this.isShut) return;
    this.showSale();
    const { newEffect, info } = this;
    // Cleared before a dialog opens, otherwise its closing would announce the same effect again.
    this.newEffect = 0;
    // The effect comes before the event: with both due, this returns, and the closing of the
    // effect dialog leads back here, where the event is then opened.
    if (newEffect && BargainProxy.re.isWaiting(newEffect)) return ViewMgr.it.push(BargainEffectDialog, [newEffect]);
    if (newEffect) UIHelper.showTips(`连着两招说中了：${BargainRefMgr.it.getEffect(newEffect)!.name}`);
    if (info.event.length) ViewMgr.it.push(BargainEventDialog);
  }

  private showSale() {
    const { ui, info } = this;
    const { score, leftCount, trickRefId, effects } = info;
    // Also serves as the index of the next grade: its sales less the score are what is still to be
    // sold. At GRADES.length there is none left to reach.
    const grade = gradeOf(score);
    // No tricks on offer means the selling is done, and the guest comes in below.
    const isOver = !trickRefId.length;
    ui.lbScore.getComponent(NumberRollScript)!.rollTo(score);
    ui.lbNext.text =
      grade < GRADES.length
        ? `再卖 ${(GRADE_SALES[grade]! - score).toLocaleString('en')} 升到 ${GRADES[grade]!.toUpperCase()}`
        : '已经是最高评级';
    ui.bar.show(score);
    // Viewers only follow the score: 500 sold make 12000 + 1500 = 13500.
    ui.lbViewers.text = `${MathUtil.brief(VIEWERS + score * 3)}人在看`;
    ui.lbLeft.text = String(leftCount);
    ui.listTrick.array = trickRefId.map(id => BargainRefMgr.it.getRandom(id)!);
    ui.listEffect.array = effects;
    ui.lbGuest.text = leftCount ? `再带 ${leftCount} 次到场` : '已经到门口了';
    // Before anything is sold, a player learns how much his choice matters.
    ui.imgAdvice.visible = !score && !isOver;
    this.showSurprise();
    ui.boxTricks.visible = !isOver;
    ui.btnEnd.visible = !isOver;
    if (isOver) this.welcome();
  }

  private welcome() {
    const { ui, stage } = this;
    const { figure } = BargainRefMgr.it.getGuest(stage.guest)!;
    ui.studio.welcome(figure);
    ui.chat.visible = false;
    ui.guest.visible = true;
    ui.guest.enter();
  }

  private showSurprise() {
    const { lbGain, chat, studio } = this.ui;
    const { surprise } = this;
    // Taken once, so the next drawing without a new trick stays silent.
    this.surprise = undefined;
    if (surprise === undefined) return;
    Sound.play(surprise < 0 ? 'refuse' : 'coin');
    // Exactly as promised, 0, still sounds the coin but shows no label; undefined, when no trick
    // was played, has left above.
    if (!surprise) return;
    const isGood = surprise > 0;
    lbGain.text = isGood ? `正合心意 +${surprise}` : `客人不爱听 ${surprise}`;
    lbGain.style = isGood ? 'title btn-green' : 'title btn-red';
    chat.feel(...(isGood ? (['心动', '开心', '催单'] as const) : (['怀疑', '好奇'] as const)));
    if (isGood) studio.hop();
    const { y } = lbGain;
    lbGain.alpha = 1;
    // The cube keeps the label readable for long: halfway through, alpha is still 1 - 0.125 =
    // 0.875.
    Tween.to(lbGain, { alpha: 0 }, GAIN_MS, t => t ** 3);
    // It starts 40 pixels below its place and is back there after 400 ms, long before it has
    // faded.
    lbGain.y = y + GAIN_RISE;
    Tween.to(lbGain, { y }, GAIN_MS / 4);
  }

  private async choose({ refId, share, ...trick }: BargainTrickRef) {
    // The score is read before the request, as the surprise is measured against it.
    const { score, leftCount, effects } = this.info;
    if (costOf({ refId, share, ...trick }, effects, leftCount) > leftCount) return UIHelper.showTips('带货次数不够了');
    const { stageInfo, newEffectRefId } = await BargainProxy.re.sendSelectTrick(refId);
    // With 1000 sold before, 1380 after and a promised share of 300, the surprise is +80; with
    // 1250 after, it is -50.
    this.surprise = stageInfo.score - score - share;
    this.newEffect = newEffectRefId;
    // Without skipping, the trick has its own dialog, and goOn() waits for that to close. When
    // skipping, the share is told at once and the sale goes on directly.
    if (!this.skips) return ViewMgr.it.push(BargainSelectTrickDialog, [refId]);
    tellShare(share);
    this.goOn();
  }

  private end() {
    UIHelper.showConfirmView(Language.y4, () => this.finish(false));
  }

  private async finish(attackBoss: boolean, talentRefIds: number[] = [], event?: ClickEvent) {
    // There is an event only when the guest was answered by a tap; ending early through the
    // confirmation has none.
    if (event) BeMgr.it.bindCode(event.target, CmdCode.BargainFinish);
    const reply = await BargainProxy.re.sendFinish(attackBoss, talentRefIds);
    // The guest may be won and the sale be poor all the same.
    const headline = reply.star ? Language.p240 : Language.p238;
    const follow = async () => {
      this.onBtnClose();
      // Loaded on demand, because the main view itself imports this one.
      await openView(async () => (await import('./BargainMainView')).BargainMainView);
      // Comes after the main view has opened, so that the result lies on top of it.
      return ViewMgr.it.push(BargainFinishDialog, [reply]);
    };
    // A reply with a battle hands the way back to the fight; without one it is taken at once.
    return reply.result ? FightProxy.re.play(reply.result, { headline, follow }) : follow();
  }
}

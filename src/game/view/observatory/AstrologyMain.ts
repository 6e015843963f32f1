/*
 * Runs the fortune page of an activity: it shows the readings left and the buffs, and plays a
 * reading when the button is tapped. divine checks whether one is possible, asks the server, lets
 * turnCard play the dice and the cards, then opens AstrologyResult with the reply. Meanwhile
 * isBusy holds back draw, so the page doesn't give the outcome away. Counts and buffs are read
 * from ObservatoryProxy when needed; the page keeps no copy.
 */
import { CmdCode, type net } from '@gen/net';
import { AstrologyMainUI } from '@gen/ui/observatory/AstrologyMainUI';
import { Language } from '@/data/Language';
import { bindView } from '@/game/view/common/bindView';
import { UIHelper } from '@/game/view/common/UIHelper';
import { untilSeen } from '@/game/view/draw/moment';
import { speak } from '@/game/view/talent/liveliness';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import type { ClickEvent } from '@/qj/engine';
import { ViewMgr } from '@/qj/window/ViewMgr';
import { Sound } from '@/sound/Sound';
import { AstrologyLog } from './AstrologyLog';
import { AstrologyResult } from './AstrologyResult';
import { SIGNS } from './item/AstrologyGetBuff';
import { ObservatoryPage } from './ObservatoryPage';
import { ObservatoryProxy } from './ObservatoryProxy';

const WORDS = {
  ready: '杯子里放三颗糖豆，摇一摇，倒在星图上。',
  choose: '三张牌，翻一张。别问我哪张。',
  over: '糖豆可以吃。话，信一半就够甜了。',
};

/** The tent of fortunes: the stars say something, and now and then give something for the next stage. */
export class AstrologyMain extends ObservatoryPage<AstrologyMainUI, string> {
  static readonly NAME = 'AstrologyMain';

  /**
   * Set by divine and cleared in its finally, so a failed request doesn't leave the page stuck.
   */
  private isBusy = false;

  init() {
    this.setViewComponent(new AstrologyMainUI());
  }

  override listNotificationInterests() {
    return [CmdCode.PlayerDynamicInfoChangeBc];
  }

  private get refs() {
    return ObservatoryProxy.re.getRefMgr(this.getArgs());
  }

  private get left() {
    const { readings } = this.refs.getConfigRef();
    // With 3 readings allowed and 1 used, 2 are left; more used than allowed gives 0 and not a
    // negative number.
    return Math.max(readings - ObservatoryProxy.re.getState(this.getArgs()).night.readings, 0);
  }

  override onInitUI() {
    const { ui } = this;
    this.fitItemsTopHeight = [ui.boxTop];
    ui.imgBubble.scale.x = -1;
    ui.lbHint.text = Language.m118;
    speak(ui.boxSpeech, ui.lbSpeech, this.left && this.isGoing ? WORDS.ready : WORDS.over);
    bindView(ui.btnLog, AstrologyLog, () => this.getArgs());
    ui.btnDivine.onClick(event => this.divine(event));
  }

  override draw() {
    // The cards tell it first.
    if (this.isBusy) return;
    const { ui, left } = this;
    const { buffs } = ObservatoryProxy.re.getState(this.getArgs());
    ui.lbReadings.text = `${Language.m106} ${left}/${this.refs.getConfigRef().readings}`;
    // The list holds all buffs of the table; the second argument tells whether this one is among
    // those in the player's state.
    ui.listBuff.renderHandler = (cell, _, buff) => cell.setData(buff, buffs.includes(buff.refId));
    ui.listBuff.array = [...this.refs.getRefs('observatoryBuffRef')];
    // Grey is just a look: the button still takes taps, and divine answers them with the reason.
    ui.btnDivine.skin = left && this.isGoing ? 'btn-yellow' : 'btn-grey';
  }

  private async divine({ target }: ClickEvent) {
    const { ui } = this;
    if (this.isBusy) return;
    if (!this.isGoing) return UIHelper.showTips(Language.p181);
    if (!this.left) return UIHelper.showTips('今天占完了，星星也要歇歇');
    // Set before the first await, so a second tap in the meantime returns at the top.
    this.isBusy = true;
    ui.btnDivine.skin = 'btn-grey';
    try {
      BeMgr.it.bindCode(target, CmdCode.ObservatoryDivine);
      const reply = await ObservatoryProxy.re.sendDivine(this.getArgs());
      await untilSeen(ui, this.turnCard(reply));
      ViewMgr.it.push(AstrologyResult, reply);
    } finally {
      this.isBusy = false;
      // isBusy has to be false by now, or draw would return at once. The page may have been closed
      // during the wait, hence isOpen.
      if (this.isOpen) this.draw();
    }
  }

  private async turnCard({ buffRefId }: net.CmdObservatoryDivineRspMsg) {
    const { ui } = this;
    Sound.play('dice');
    await ui.boxAni.glow();
    speak(ui.boxSpeech, ui.lbSpeech, WORDS.choose);
    // May be undefined, as a reading can come without a buff; the kind of a buff picks its card
    // through SIGNS.
    const buff = this.refs.getRef('observatoryBuffRef', buffRefId);
    await ui.boxSelect.choose(buff ? `observatory/card-${SIGNS[buff.kind]}` : '');
    // Not awaited, so the closing words don't wait for it.
    ui.boxAni.fade();
    speak(ui.boxSpeech, ui.lbSpeech, this.left ? WORDS.ready : WORDS.over);
  }
}

/*
 * Plays the report held by FightProxy on the square, one entry per timer step. After the entrance,
 * goOn plays an entry and schedules itself until the entries run out, then finish leads to the
 * result. Skipping settles the square at once and takes the same way out. The isOver flag makes
 * sure that the result is opened once, whichever path gets there first.
 */
import { FightViewUI } from '@gen/ui/fight/FightViewUI';
import { eOpenRefId } from '@/data/constants';
import { Language } from '@/data/Language';
import { MathUtil } from '@/data/MathUtil';
import { UserLocalStore } from '@/data/UserLocalStore';
import { OpenMgr } from '@/game/view/common/OpenMgr';
import { showLock } from '@/game/view/common/showLock';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { drawHead } from './drawHead';
import { FightProxy } from './FightProxy';
import { ENTRANCE, FINISH, tempoOf, timeOf } from './fightPace';
import { firstPictures, laterPictures } from './fightPictures';
import { showResult } from './showResult';

/** Shows a battle entry by entry, as its report tells it. */
export class FightView extends BaseMediator<FightViewUI> {
  static readonly NAME = 'FightView';

  /**
   * Index in reportInfo of the entry to be played next.
   */
  private next = 0;
  private isOver = false;

  init() {
    this._pictures = firstPictures(this.report);
    this._laterPictures = laterPictures(this.report);
    this.setViewComponent(new FightViewUI());
  }

  private get report() {
    return FightProxy.re.fightReport!;
  }

  override onInitUI() {
    const { ui, report } = this;
    this.fitItemsTopHeight = [ui.boxTop];
    this.drawSides();
    ui.square.setData(report);
    ui.square.onChange = () => this.drawMorale();
    this.drawMorale();
    ui.btnSpeed2.onClick(() => this.chooseSpeed(2));
    ui.btnSpeed3.onClick(() => this.chooseSpeed(3));
    ui.btnSkip.onClick(() => this.skip());
    this.drawButtons();
    ui.square.enter(this.paced(ENTRANCE));
    // The first entry waits until the entrance has had its time, both shortened by the same speed.
    this.after(ENTRANCE, this.goOn);
  }

  /** The way back leads over the result. */
  override onBtnClose() {
    // Where skipping is still locked, the battle simply plays on.
    this.skip();
  }

  /** Whoever is led away from here reads how it ended, too. */
  override finalClose() {
    // When endFight removes this view after the result, isOver is already set and no second result
    // opens.
    if (!this.isOver) showResult();
  }

  private drawSides() {
    const { ui } = this;
    const { selfLineup, enemyLineup } = this.report;
    for (const [{ player }, head, name, power] of [
      [selfLineup, ui.headSelf, ui.lbSelf, ui.lbSelfPower],
      [enemyLineup, ui.headRival, ui.lbRival, ui.lbRivalPower],
    ] as const) {
      drawHead(head, player);
      name.text = player.nickname;
      power.text = `${Language.p411} ${MathUtil.brief(player.power)}`;
    }
  }

  private drawMorale() {
    const { square, barSelf, barRival } = this.ui;
    for (const [bar, isRival] of [
      [barSelf, false],
      [barRival, true],
    ] as const) {
      bar.value = square.moraleOf(isRival);
      // Rounded up, so a side with a little morale left never reads 0%: 0.004 shows as 1%.
      bar.label = `士气 ${Math.ceil(bar.value * 100)}%`;
    }
  }

  /**
   * An arrow function in a field keeps one identity, which showResult needs to clear the pending
   * timer.
   */
  private readonly goOn = () => {
    // Taken before next is raised, so tempo and entry belong to the same index.
    const tempo = tempoOf(this.next);
    const entry = this.report.reportInfo[this.next++];
    // Past the last entry the lookup gives undefined, which ends the playback; an empty report
    // goes straight to the finish.
    if (!entry) return this.finish();
    const { square } = this.ui;
    square.speed = this.speed * tempo;
    square.play(entry);
    // Tempo and chosen speed both shorten the wait: an entry of 1000 ms at tempo 1.25 and speed 2
    // takes 1000 / 1.25 / 2 = 400 ms. The speed is read anew for each entry, so a change counts
    // from the next one.
    this.after(timeOf(entry) / tempo, this.goOn);
  };

  private finish() {
    this.ui.square.finish(this.report.isVictory);
    this.after(FINISH, () => this.showResult());
  }

  private skip() {
    // Once the result is open, isOver returns first and the unlock check is not even made.
    if (this.isOver || !OpenMgr.it.checkTipsOpen(eOpenRefId.skipBattle)) return;
    this.ui.square.settle(this.report);
    this.showResult();
  }

  private showResult() {
    if (this.isOver) return;
    this.isOver = true;
    // Stops the entry still waiting after a skip. The timer set by finish is not cleared, but its
    // call ends at the isOver check above.
    this.ui.timer.clear(this.goOn);
    showResult();
  }

  private get speed() {
    // A missing, zero or unreadable setting counts as speed 1.
    return Number(UserLocalStore.get(UserLocalStore.Fight_Speed)) || 1;
  }

  /** The chosen one, tapped again, gives the first speed back. */
  private chooseSpeed(speed: 2 | 3) {
    if (!OpenMgr.it.checkTipsOpen(speed === 2 ? eOpenRefId.mainlineSpeed2 : eOpenRefId.mainlineSpeed3)) return;
    // At speed 2, tapping 2 stores 1, while tapping 3 stores 3.
    UserLocalStore.set(UserLocalStore.Fight_Speed, this.speed === speed ? 1 : speed);
    this.drawButtons();
  }

  private drawButtons() {
    const { btnSpeed2, btnSpeed3, btnSkip } = this.ui;
    showLock(btnSpeed2, eOpenRefId.mainlineSpeed2, this.speed === 2 ? 'btn-yellow' : 'btn-white');
    showLock(btnSpeed3, eOpenRefId.mainlineSpeed3, this.speed === 3 ? 'btn-yellow' : 'btn-white');
    showLock(btnSkip, eOpenRefId.skipBattle, 'btn-blue');
  }

  private paced(ms: number) {
    return ms / this.speed;
  }

  private after(ms: number, act: () => void) {
    this.ui.timer.once(this.paced(ms), act);
  }
}

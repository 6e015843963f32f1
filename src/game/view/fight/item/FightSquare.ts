/*
 * Plays a battle report entry by entry on the street: blows with leap, throw and hit, skills with
 * the band, and the loss or gain of life that both bring. play() hands an entry to strike() or
 * perform(), which put their steps on timers and meet again in change(), where a fighter falls. No
 * step waits for another, so the delays must fit together and within the times of fightPace.
 * Durations are divided by speed when a step is scheduled, so a new speed leaves running steps as
 * they are. setData() has to come first, since figures are looked up by id.
 */
import { net } from '@gen/net';
import { BattleSkillRefMgr } from '@/data/ref/BattleSkillRefMgr';
import { Box, Ease, Tween, wantsStillness } from '@/qj/engine';
import { Sound } from '@/sound/Sound';
import { lifeAtEnd } from '../defeat';
import { BETWEEN_BLOWS } from '../fightPace';
import { QUIPS } from '../quips';
import type { FightFigure } from './FightFigure';
import { FightTeams } from './FightTeams';
import { goodsOf, showChange, showHit, showSpeech, showWords, throwGoods } from './fightEffects';

const BREATH_MS = 1800;
const BREATH = 0.008;

/**
 * A blow lands after 120 + 180 + 260 = 560 ms. The return of 250 ends at 810, just within the 850
 * that timeOf gives a single blow; longer steps here need a longer BLOW there.
 */
const CROUCH = 120;
const LEAP = 180;
const FLIGHT = 260;
const PUSHED = 120;
const LIFE = 300;
const RETURN = 250;
const SKILL_SHOWN = 420;
/** Words stand above the damage. */
const ABOVE_FIGURES = 34;
/** More figures than this want to be smaller. */
const MANY = 2;
/** At the top the names lie over the street, at the bottom a counter. */
const COVERED = 122;

/** The street on which two teams meet, and all that happens there. */
export class FightSquare extends FightTeams {
  /** How much faster than life everything goes. */
  speed = 1;
  /** Somebody's life has changed. */
  onChange: () => void = () => {};
  /**
   * Made after the base class has added street, teams and band, so effects lie above them all.
   */
  private readonly air = this.addChild(new Box());
  private time = 0;
  /**
   * Counts the occasions to speak. All kinds of quips share it, so it thins them out and also
   * varies the line that say() picks.
   */
  private words = 0;

  override setData(report: net.CmdBattleResultInfo) {
    super.setData(report);
    this.clips = true;
    if (!wantsStillness()) this.timer.frameLoop(this.breathe);
  }

  /** What lies under something else need not be drawn. */
  override get overhang() {
    return { x: 0, y: -COVERED };
  }

  /** Both teams run up. */
  enter(ms: number) {
    // Everybody must stand at home already: each is moved one street width outwards, rivals to the
    // right, and runs back. With five a side and 1200 ms, the last starts at 280 and arrives at
    // 1000.
    for (const isRival of [true, false]) {
      this.sideOf(isRival).forEach((figure, i) => {
        figure.x += isRival ? this.width : -this.width;
        this.after(i * 70, () => this.move(figure, { x: figure.home }, ms * 0.6, Ease.cubicOut));
      });
    }
  }

  /**
   * Returns at once, with the steps still to come; timeOf() tells how long they need.
   */
  play({ reportType, atkInfo, effectInfo }: net.BattleReportInfo) {
    if (reportType === net.ReportType.effect) return this.perform(effectInfo!);
    for (const [i, blow] of atkInfo.entries()) this.after(i * BETWEEN_BLOWS, () => this.strike(blow, i));
  }

  /** The winners cheer, once the last blow has been felt. */
  finish(isVictory: boolean) {
    // The side is asked for by isRival, so a victory, turned into false, gives the own team.
    for (const figure of this.sideOf(!isVictory)) if (!figure.isOut) this.cheer(figure);
    const winner = this.sideOf(!isVictory).find(({ isOut }) => !isOut);
    if (winner) this.say(winner, QUIPS.won);
  }

  /** Brings everybody to where the battle ends, without showing how. */
  settle(report: net.CmdBattleResultInfo) {
    // What was still to come has happened.
    this.clearTimers();
    this.band.visible = false;
    // Ends the figures' tweens too and puts them back at home; otherwise a half-done push or leap
    // would go on after the end.
    this.arrange();
    for (const one of this.air.removeChildren()) one.destroy();
    for (const [id, hp] of lifeAtEnd(report)) this.figures.get(id)!.hp = hp;
    for (const figure of this.figures.values()) {
      figure.setHp(figure.hp, 0);
      if (figure.isOut) figure.giveUp(0, this.width / 2);
      else Object.assign(figure, { lift: 0, grow: 1, pose: 'ready', shaded: false });
    }
    this.onChange();
  }

  private strike({ atkId, defId, damage, defAfterHp }: net.BattleAtkInfo, index: number) {
    const [one, target] = [this.figures.get(atkId)!, this.figures.get(defId)!];
    if (!index) this.leap(one);
    if (!index && this.words++ % 4 === 0) this.say(one, QUIPS.strike);
    // The chest is reckoned from the soles and knows nothing of the leap, so 60 is taken off for
    // the height he will have when he throws. Both points are fixed now, before anybody moves.
    const from = { x: one.x + (one.isRival ? 30 : -40), y: one.chest - 60 };
    const to = { x: target.x, y: target.chest };
    const goods = goodsOf(one.talent.talentRefId);
    this.after(CROUCH + LEAP, () => throwGoods(this.air, goods, from, to, FLIGHT / this.speed));
    this.after(CROUCH + LEAP + FLIGHT, () => this.hit(target, damage, defAfterHp));
  }

  private leap(one: FightFigure) {
    // Last in his team means drawn over his neighbours. The order of the figures map, which gives
    // the places, stays untouched.
    one.parent!.setChildIndex(one, one.parent!.children.length - 1);
    one.stretch = 0.92;
    this.after(CROUCH, () => {
      one.stretch = 1;
      one.pose = 'throw';
      this.move(one, { lift: 66, grow: 1.16 }, LEAP, Ease.backOut);
    });
    this.after(CROUCH + LEAP + FLIGHT, () => this.land(one));
  }

  private land(one: FightFigure) {
    // Who was beaten meanwhile sits already. Setting grow would reset his stretch and make him
    // stand up again, hence also the second look after the return.
    if (one.isOut) return;
    this.move(one, { lift: 0, grow: 1 }, RETURN);
    this.after(RETURN, () => {
      if (!one.isOut) one.pose = 'ready';
    });
  }

  private hit(target: FightFigure, damage: number, hp: number) {
    // Heavy is more than a quarter of the full life: of 1000, 250 is still light and 251 is heavy.
    const heavy = damage * 4 > target.talent.maxHp;
    Sound.play(heavy ? 'blowHeavy' : 'blowLight');
    showHit(this.air, { x: target.x, y: target.chest }, heavy, this.speed);
    this.change(target, hp, -damage);
    if (target.isOut) return;
    const { home } = target;
    target.pose = 'hit';
    // Pushed away from the other team and back to home, not to where he happened to be, so that
    // quick blows in a row cannot shift him for good.
    this.move(target, { x: home + (target.isRival ? 22 : -22) }, PUSHED / 2, Ease.quadOut, () => {
      this.move(target, { x: home }, PUSHED);
    });
    if (heavy && this.words++ % 3 === 0) this.say(target, QUIPS.struck);
    this.after(PUSHED * 2, () => {
      if (!target.isOut) target.pose = 'ready';
    });
  }

  /**
   * The life after the blow comes from the report and is not worked out from the change. A change
   * of 0 shows no number.
   */
  private change(target: FightFigure, hp: number, change: number, isSmall = false) {
    if (change) showChange(this.air, { x: target.x, y: target.head }, change, isSmall, this.speed);
    // Must be read before setHp(), which sets hp at once and lets only the bar take its time.
    // Without it, a further blow on a beaten fighter would put up a second flag.
    const wasOut = target.isOut;
    target.setHp(hp, LIFE / this.speed);
    this.onChange();
    if (target.isOut && !wasOut) {
      // A leap or push still under way would lift him from his seat or leave him beside his place.
      Tween.clear(target);
      target.x = target.home;
      target.giveUp(LIFE / this.speed, this.width / 2);
      if (this.words++ % 2) this.say(target, QUIPS.beaten);
    }
  }

  private perform({ casterId, skillId, targets }: net.BattleEffectInfo) {
    const one = this.figures.get(casterId)!;
    this.band.show(skillId, one, this.speed);
    // Whoever neither casts nor is a target is shaded until the skill is over.
    const shown = new Set([casterId, ...targets.map(({ targetId }) => targetId)]);
    for (const [id, figure] of this.figures) figure.shaded = !shown.has(id);
    one.pose = 'cheer';
    this.move(one, { lift: 20, grow: 1.1 }, LEAP, Ease.backOut);
    const hurts = BattleSkillRefMgr.it.getSkillRef(skillId)!.life < 0;
    this.after(SKILL_SHOWN, () => {
      for (const { targetId, afterHp, changeHp, changeAtk } of targets) {
        const target = this.figures.get(targetId)!;
        const at = { x: target.x, y: target.chest };
        if (hurts) showHit(this.air, at, false, this.speed);
        this.change(target, afterHp, changeHp, targets.length > MANY);
        const words = changeAtk > 0 ? '攻击↑' : '攻击↓';
        if (changeAtk && !target.isOut) showWords(this.air, at, words, changeAtk > 0, this.speed);
      }
      // Once for all targets, outside the loop, so that the sounds don't pile up.
      if (hurts) Sound.play('blowHeavy');
    });
    // At 1120 ms; with the return of 250 the caster stands again at 1370, within the 1450 of a
    // skill.
    this.after(SKILL_SHOWN + 700, () => {
      for (const figure of this.figures.values()) figure.shaded = false;
      this.land(one);
    });
  }

  private cheer(figure: FightFigure) {
    figure.pose = 'cheer';
    this.move(figure, { lift: 40 }, LEAP, Ease.quadOut, () => this.move(figure, { lift: 0 }, LEAP, Ease.quadIn));
  }

  private say(figure: FightFigure, lines: readonly string[]) {
    // No chance is involved, so a replay says the same again. With words at 1, talent 300011 and
    // five lines, 300018 % 5 picks the line at index 3. The list must not be empty.
    const line = lines[(this.words * 7 + figure.talent.talentRefId) % lines.length]!;
    showSpeech(this.air, { x: figure.x, y: figure.head - ABOVE_FIGURES }, line, this.speed);
  }

  private after(ms: number, act: () => void) {
    this.timer.once(ms / this.speed, () => act());
  }

  private move<K extends 'x' | 'lift' | 'grow'>(
    figure: FightFigure,
    props: Record<K, number>,
    ms: number,
    ease = Ease.quadOut,
    done?: () => void,
  ) {
    Tween.to<K>(figure, props, ms / this.speed, ease, done);
  }

  /** Out of step with each other. */
  private readonly breathe = (elapsed: number) => {
    this.time += elapsed;
    let i = 0;
    for (const figure of this.figures.values()) {
      // The index counts on for beaten fighters too, so nobody's rhythm jumps when a neighbour
      // falls.
      const swing = Math.sin((this.time / BREATH_MS) * 2 * Math.PI + i++);
      // Only who stands on the ground at usual size breathes; stretch would otherwise spoil the
      // sitting pose or work against a leap.
      if (!figure.isOut && !figure.lift && figure.grow === 1) figure.stretch = 1 + BREATH * swing;
    }
  };
}

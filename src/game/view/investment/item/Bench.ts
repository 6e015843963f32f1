/*
 * Draws the workbench scene and animates the work on it. A caller sets the piece with show, lets
 * it change form with grow, marks a step with strike and gives the partner words with say. Labels,
 * sparks and old pictures are made for one effect and destroyed when their tween ends, so nothing
 * piles up.
 */
import { isEvening } from '@/data/isEvening';
import { speak } from '@/game/view/talent/liveliness';
import { TalentProxy } from '@/game/view/talent/TalentProxy';
import { Box, Ease, Image, Label, Tween, wantsStillness } from '@/qj/engine';
import type { InvestmentBaseVO } from '../InvestmentInfoVO';
import { pictureOf } from './InvestmentItem';

/** With wall above for tall phones. */
const ROOM = { x: -125, y: -420, width: 1000, height: 1320 };
/**
 * The same rectangle as the room, so the two pictures cover each other exactly.
 */
const TABLE = { ...ROOM, skin: 'ui/investment/workbench.png' };
const MAKER = { x: -10, y: 275, width: 332, height: 459 };
/**
 * The height of 337 reaches 27 below the ground line at 310, which is the line that stands at y
 * 736.
 */
const WORK = { x: 372, y: 736, width: 310, height: 337, ground: 310 };
const BUBBLE = { skin: 'bubble', x: 226, y: 190, width: 300, height: 124 };
const GAIN = { style: 'rewardTitle', fontSize: 40, color: '#FFF0B0', width: 420, height: 64, align: 'center' };
const GAIN_AT = { x: 166, y: 392 };
const [RISE, RISE_MS] = [60, 600];
const POP_MS = 110;
const FADE_MS = 300;
const SPEECH_MS = 5000;
const SPARKS = 7;
const SPARK_MS = 520;

/** The workbench with the piece in hand, and a partner of the player who works at it. */
export class Bench extends Box {
  private readonly work = Object.assign(new Image(), { width: WORK.width, height: WORK.height, x: WORK.x, y: WORK.y });
  private readonly bubble = Object.assign(new Image(), BUBBLE);
  private readonly words = Object.assign(new Label(), {
    style: 'body',
    x: 16,
    y: 4,
    width: BUBBLE.width - 32,
    height: BUBBLE.height - 24,
    align: 'center',
    valign: 'middle',
    wrap: true,
    lineHeight: 32,
  });

  constructor() {
    super();
    const [maker] = TalentProxy.re.getTalentRefIds();
    const skin = `ui/investment/atelier-${isEvening() ? 'evening' : 'day'}.png`;
    // Later children lie on top: the maker stands behind the table, the piece on it, and the
    // bubble over all.
    this.addChild(
      Object.assign(new Image(), ROOM, { skin }),
      Object.assign(new Image(), MAKER, { skin: maker ? `ui/talent/plot/${maker}.png` : '' }),
      Object.assign(new Image(), TABLE),
      this.work,
      this.bubble,
    );
    this.bubble.addChild(this.words);
    this.bubble.visible = false;
    // Middle of the ground line, so the piece grows from where it stands. With x 372 and width 310
    // it spans 217 to 527.
    this.work.pivot.set(WORK.width / 2, WORK.ground);
  }

  show(base: InvestmentBaseVO, step: number) {
    this.work.skin = pictureOf(base, step);
  }

  /** The old form fades into the next one. */
  grow(base: InvestmentBaseVO, step: number) {
    // Copies the current picture before show replaces it.
    const old = Object.assign(new Image(), { skin: this.work.skin, width: WORK.width, height: WORK.height });
    Object.assign(old, { x: WORK.x, y: WORK.y });
    old.pivot.set(WORK.width / 2, WORK.ground);
    // Inserted just below the piece, so the new form fades in over the old one.
    this.addChildAt(old, this.getChildIndex(this.work));
    this.show(base, step);
    this.work.alpha = 0;
    Tween.to(this.work, { alpha: 1 }, FADE_MS);
    Tween.to(old, { alpha: 0 }, FADE_MS, Ease.quadIn, () => old.destroy());
  }

  /** Something was done: it pops, and the gain rises. */
  strike(text: string) {
    const gain = this.addChild(Object.assign(new Label(), GAIN, GAIN_AT, { text }));
    Tween.to(gain, { y: GAIN_AT.y - RISE }, RISE_MS);
    // The label rises from 392 to 332 in 600 ms, then fades for 300 ms.
    gain.timer.once(RISE_MS, () => Tween.to(gain, { alpha: 0 }, RISE_MS / 2, Ease.quadIn, () => gain.destroy()));
    // Players who want stillness still see the gain, but neither the pop nor the sparks.
    if (wantsStillness()) return;
    const { scale } = this.work;
    Tween.to(scale, { x: 1.04, y: 1.04 }, POP_MS, Ease.quadOut, () => Tween.to(scale, { x: 1, y: 1 }, POP_MS));
    for (let i = 0; i < SPARKS; i++) this.spark((i / SPARKS) * Math.PI * 2);
  }

  private spark(angle: number) {
    const spark = Object.assign(new Image(), { skin: 'spark', width: 40, height: 40, x: WORK.x - 20, y: 560 });
    this.addChild(spark);
    // The sparks spread over an ellipse: the first, at angle 0, flies 190 to the right.
    const away = { x: spark.x + Math.cos(angle) * 190, y: spark.y + Math.sin(angle) * 160, alpha: 0 };
    Tween.to(spark, away, SPARK_MS, Ease.quadOut, () => spark.destroy());
  }

  say(text: string) {
    this.bubble.visible = true;
    speak(this.bubble, this.words, text);
    this.bubble.timer.once(SPEECH_MS, this.hush);
  }

  /**
   * An arrow field is bound to the bench and hands the timer the same function each time.
   */
  private readonly hush = () => {
    this.bubble.visible = false;
  };
}

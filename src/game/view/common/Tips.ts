import { Box, Ease, Image, Label, Stage, Tween } from '@/qj/engine';
import { EQJWinType } from '@/qj/window/EQJWinType';
import { ViewMgr } from '@/qj/window/ViewMgr';

const Y = 560;
/** Above what is celebrated. */
const ASIDE = 130;
const HEIGHT = 76;
const PADDING = 36;
const WIDEST = 560;
const RISE = 60;
const STAY_MS = 1300;
/** Long texts take their time to be read. */
const LETTER_MS = 90;
const FADE_MS = 300;
const GAP = 10;
/** Nobody reads more at once. */
const MOST = 3;

const toStage = (y: number) => (Stage.it.height * y) / 1334;

/** A short text that floats up and fades. */
export class Tips extends Box {
  private static shown: Tips[] = [];
  private static top = Y;

  /** The same text again only stays longer; another one pushes it up. */
  static show(text: string) {
    const known = Tips.shown.find(tips => tips.text === text);
    if (known) return known.stay();
    const tips = new Tips(text);
    for (const older of Tips.shown) older.y -= tips.height + GAP;
    Tips.shown.push(tips);
    if (Tips.shown.length > MOST) Tips.shown[0]!.destroy();
    ViewMgr.it.layer(EQJWinType.tips).addChild(tips);
    tips.stay();
  }

  /** What is to be read there has the middle for itself, whether it or the text comes first. */
  static makeRoom(isTaken: boolean) {
    const top = isTaken ? ASIDE : Y;
    for (const tips of Tips.shown) tips.y += toStage(top - Tips.top);
    Tips.top = top;
  }

  private constructor(private readonly text: string) {
    super();
    const label = Object.assign(new Label(), { style: 'toast', align: 'center', text, x: PADDING });
    if (label.width > WIDEST) Object.assign(label, { wrap: true, width: WIDEST, lineHeight: 36 });
    const width = label.width + PADDING * 2;
    const height = Math.max(label.height + PADDING, HEIGHT);
    label.height = height;
    label.valign = 'middle';
    this.addChild(Object.assign(new Image(), { skin: 'win-tips', width, height }), label);
    Object.assign(this, { width, height, centerX: 0, mouseEnabled: false });
    this.y = toStage(Tips.top);
  }

  private stay() {
    this.alpha = 1;
    this.timer.once(Math.max(STAY_MS, this.text.length * LETTER_MS), this.leave);
  }

  private readonly leave = () => {
    const end = { y: this.y - RISE, alpha: 0 };
    Tween.to(this, end, FADE_MS, Ease.quadIn, () => this.destroy());
  };

  override destroy() {
    Tips.shown = Tips.shown.filter(tips => tips !== this);
    super.destroy();
  }
}

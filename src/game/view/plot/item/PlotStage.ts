/*
 * Turns a row of dialogue into a picture: show() changes the place, lights lamps, brings in the
 * speaker and dims whoever listens. The figures list is the shared state. Its order tells who
 * spoke last and so who has to leave, and its length decides whether people stand in the middle or
 * at the sides. Positions are worked out from the size of the stage, so a resize places the
 * figures anew.
 */
import type { DialogueRef } from '@/data/ref/DialogueRefMgr';
import { Box, Ease, Image, Res, Tween } from '@/qj/engine';
import { figurePicture, placePicture } from '../plotPictures';
import { PlotFigure } from './PlotFigure';
import { Rain } from './Rain';

const PLACE = { width: 1000, height: 1334 };
/** Where people stand: their middles beside that of the stage. */
const LEFT = -98;
const RIGHT = 185;
/** How far the sheet with the words covers their feet. */
const BELOW = 250;
const LISTENING = 0.913;
const TURN_MS = 180;
const WALK_MS = 240;
const STEP = 80;
const FADE_MS = 300;
/** Where the street's lamps hang, below its eaves: in pairs, the near ones first, which tall phones show whole, too. */
const LAMPS = [46, 62, 84, 116].flatMap(away =>
  [-1, 1].map(side => ({ x: 500 + (side * 10_700) / away, y: 566 - 15_600 / away, size: 55 / away })),
);
/** Places under the open sky, in the rain. */
const WET = /^(street|lane|harbour|garden|camp)-rain/;
/**
 * The point of the lamp picture that sits on a spot of LAMPS; as the pivot it stays there at any
 * scale.
 */
const LAMP = { x: 64, y: 26 };
const HALO = 900;

/** The place of a scene, and at most two people in it. */
export class PlotStage extends Box {
  /**
   * The layers are added from back to front, so the rain falls behind the people.
   */
  private readonly places = this.addChild(new Box());
  private readonly lamps = this.addChild(new Box());
  private readonly rain = this.addChild(new Rain());
  private readonly halo = this.addChild(Object.assign(new Image(), { skin: 'plot/halo', visible: false }));
  private readonly people = this.addChild(new Box());
  /** Who spoke last stands at the end. */
  private figures: PlotFigure[] = [];

  show({ bg, icon, iconFace, specialEffects, specialEffectParam }: DialogueRef) {
    if (bg) this.goTo(bg);
    if (specialEffects === 'lamps') this.light(Number(specialEffectParam));
    // Comes before the turning and the halo, since call() may change who is on the stage and where
    // they stand. Without a picture there is no speaker, and everybody present is dimmed.
    const speaker = icon && Res.has(figurePicture(icon)) ? this.call(icon) : null;
    if (speaker) speaker.mood = iconFace;
    for (const figure of this.figures) this.turn(figure, figure === speaker);
    this.halo.visible = !!speaker;
    // placeOf() gives a left edge; the halo starts (672 - 900) / 2 = -114 from it, which puts both
    // middles together.
    if (speaker) this.halo.x = this.placeOf(speaker) + (speaker.width - HALO) / 2;
  }

  /** On which side somebody stands: -1, 0 or 1. */
  sideOf(icon: string) {
    const figure = this.figures.find(each => each.icon === icon);
    if (!figure || this.figures.length < 2) return 0;
    return figure.isRight ? 1 : -1;
  }

  private goTo(bg: string) {
    // Taken before the new place is added, so that the callback destroys just the earlier ones.
    // They stay behind it until it has faded in.
    const old = [...this.places.children];
    const place = this.places.addChild(Object.assign(new Image(), { ...PLACE, skin: placePicture(bg) }));
    // Lamps are hidden elsewhere, not put out: those lit so far are back with the next lane.
    this.lamps.visible = bg.startsWith('lane');
    this.rain.falls = WET.test(bg);
    this.cover();
    if (!old.length) return;
    place.alpha = 0;
    Tween.to(place, { alpha: 1 }, FADE_MS, Ease.linear, () => {
      for (const each of old) each.destroy();
    });
  }

  /**
   * The count is a total, not an addition. With 2 lamps lit, a count of 4 adds the third and
   * fourth; a count at or below what is lit changes nothing.
   */
  private light(count: number) {
    for (const { x, y, size } of LAMPS.slice(this.lamps.children.length, count)) {
      const lamp = this.lamps.addChild(Object.assign(new Image(), { skin: 'plot/lamp', x, y, alpha: 0 }));
      lamp.pivot.set(LAMP.x, LAMP.y);
      lamp.scale.set(size);
      Tween.to(lamp, { alpha: 1 }, FADE_MS);
    }
  }

  /** Somebody new takes the place of who has been silent for longest. */
  private call(icon: string) {
    let figure = this.figures.find(each => each.icon === icon);
    if (!figure) {
      figure = new PlotFigure(icon);
      const leaving = this.figures.length > 1 ? this.figures.shift() : undefined;
      // Worked out before the push, or the newcomer would count itself. The first figure gets the
      // left, the second the side that is free, and a third inherits the side of the one who
      // leaves.
      figure.isRight = leaving ? leaving.isRight : this.figures.some(({ isRight }) => !isRight);
      if (leaving) Tween.to(leaving, { alpha: 0 }, TURN_MS, Ease.linear, () => leaving.destroy());
      this.figures.push(figure);
      this.people.addChild(figure);
      this.enter(figure);
    }
    // Moving the speaker to the end keeps the order that shift() relies on: the first is the one
    // silent for longest.
    this.figures = [...this.figures.filter(each => each !== figure), figure];
    this.people.setChildIndex(figure, this.people.children.length - 1);
    return figure;
  }

  private enter(figure: PlotFigure) {
    // The newcomer is already in the list here, so a figure that stood alone in the middle now has
    // a place at its side and walks there.
    const x = this.placeOf(figure);
    const from = figure.isRight ? STEP : -STEP;
    Object.assign(figure, { x: x + from, y: this.floor, alpha: 0 });
    Tween.to(figure, { x, alpha: 1 }, WALK_MS);
    for (const other of this.figures) if (other !== figure) Tween.to(other, { x: this.placeOf(other) }, WALK_MS);
  }

  private turn(figure: PlotFigure, speaks: boolean) {
    const scale = speaks ? 1 : LISTENING;
    Tween.to(figure, { shade: speaks ? 0 : 1 }, TURN_MS);
    Tween.to(figure.scale, { x: scale, y: scale }, TURN_MS);
  }

  /**
   * The side counts only when two are present. On a stage 750 wide, somebody alone is at 39, the
   * left one at -59 and the right one at 224.
   */
  private placeOf(figure: PlotFigure) {
    const beside = this.figures.length < 2 ? 0 : figure.isRight ? RIGHT : LEFT;
    return (this.width - figure.width) / 2 + beside;
  }

  private get floor() {
    return this.height - BELOW - PlotFigure.HEIGHT;
  }

  /** The place fills the stage, whatever its shape. */
  private cover() {
    // The larger ratio leaves no edge bare. A stage of 750 by 1624 gives about 1.217, and x of
    // about -234 cuts both sides equally. Lamps share the scale and the offset to stay on their
    // spots in the picture.
    const scale = Math.max(this.width / PLACE.width, this.height / PLACE.height);
    for (const layer of [this.places, this.lamps]) {
      layer.scale.set(scale);
      layer.x = (this.width - PLACE.width * scale) / 2;
    }
    this.halo.y = this.floor - HALO / 6;
  }

  protected override resized() {
    super.resized();
    // The list is unset only until the field initialisers run, which is after the constructor of
    // the base class.
    if (!this.figures) return;
    this.cover();
    for (const figure of this.figures) Tween.to(figure, { x: this.placeOf(figure), y: this.floor }, 0);
  }
}

import { Box, beginSeen, Image, Res, Tween, wantsStillness } from '@/qj/engine';

interface Build<Mood extends string> {
  moods: readonly Mood[];
  /** Of each drawing; the creature stands on its `ground`, in the middle. */
  width: number;
  height: number;
  ground: number;
  /** How much it grows with a breath. */
  breath: number;
  breathMs: number;
}

const isThere = ({ skin }: Image) => !!Res.texture(skin);

/** A creature that is drawn in several moods, breathes and hops. 0, 0 is where it sits. */
export abstract class LivingPicture<Mood extends string> extends Box {
  protected readonly body = this.addChild(new Box());
  protected readonly pictures: Image[];
  protected mood: Mood;
  private skins: readonly string[] = [];

  constructor(private readonly build: Build<Mood>) {
    super();
    const { moods, width, height, ground } = build;
    this.body.pivot.set(width / 2, ground);
    this.pictures = moods.map(() => this.body.addChild(Object.assign(new Image(), { width, height })));
    this.mood = moods[0]!;
    this.turn(this.mood);
  }

  /** Its other moods come while it is seen: a screen need only wait for the one in which it is met. */
  protected dress(skins: readonly string[]) {
    this.skins = skins;
    this.turn(this.mood);
    beginSeen(() => {
      for (const i of this.pictures.keys()) this.put(i);
    });
  }

  private put(index: number) {
    const picture = this.pictures[index]!;
    picture.skin = this.skins[index] ?? '';
    return picture;
  }

  protected turn(mood: Mood) {
    this.mood = mood;
    const { pictures } = this;
    const shown = this.put(this.build.moods.indexOf(mood));
    // One that is still on its way would leave the place empty.
    if (!isThere(shown) && pictures.some(picture => picture.visible && isThere(picture))) return;
    for (const picture of pictures) picture.visible = picture === shown;
  }

  /** `beat`, between 0 and 1, keeps several out of step. */
  protected breathe(beat = 0) {
    if (wantsStillness()) return;
    const { breath, breathMs } = this.build;
    let part = beat;
    this.timer.frameLoop(elapsed => {
      part += elapsed / breathMs;
      this.body.scale.y = 1 + (breath * (1 - Math.cos(part * 2 * Math.PI))) / 2;
    });
  }

  protected hop(height: number, ms: number) {
    if (!wantsStillness()) Tween.hop(this.body, height, ms / 2);
  }
}

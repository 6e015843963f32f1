/*
 * Paints the living background of the fair: a ground picture with swinging lanterns, hopping
 * visitors and three changing figures. All of it lies in ground, in the picture's own units, so
 * resized only has to scale and shift that one box. The constructor hangs the lanterns, gathers
 * the visitors and calls present, which a timer then repeats. present loads the pictures first and
 * hands over to change, so the old figures stay until the new ones can be seen. Who wants
 * stillness gets neither swinging nor hopping, but the figures still change.
 */
import type { TalentRef } from '@gen/refs';
import { PathUtil } from '@/data/PathUtil';
import { TalentRefMgr } from '@/data/ref/TalentRefMgr';
import { Box, Ease, Image, Label, Res, Tween, wantsStillness } from '@/qj/engine';

const HIGH = 4;
const PICTURE = { width: 1000, height: 1334 };
/** Units of a whole figure's picture; the soles stand above its lower edge. */
const FIGURE = { width: 600, height: 1000, soles: 980 };
/** Who stands where: the middle, the soles, the size, the name below. */
const SPOTS = [
  { x: 300, soles: 902, scale: 0.58, name: 941 },
  { x: 700, soles: 902, scale: 0.58, name: 941 },
  { x: 500, soles: 938, scale: 0.71, name: 977 },
];
/** Who stands about at the notice board. */
const VISITORS: [skin: string, x: number, y: number][] = [
  ['folk/courier', 372, 690],
  ['folk/maid', 426, 696],
  ['folk/pink', 570, 696],
  ['folk/nerd', 622, 688],
];
const VISITOR = { width: 60, height: 93 };
const HOP = 9;
const HOP_MS = 160;
const HOP_EVERY_MS = 900;
/**
 * Both are as far from the middle of the picture, 500.
 */
const LANTERNS = [223, 777];
const LANTERN_Y = 400;
const CHANGE_MS = 6000;
const FADE_MS = 400;
const SWING_MS = 1200;
const SWING = (3 * Math.PI) / 180;
const STEP = 40;
const PLATE = { width: 150, height: 44 };

/** The fair, which fills the stage, and three people of renown on its round platform. */
export class JobFair extends Box {
  private readonly ground = this.addChild(new Box());
  private people: Box[] = [];
  /**
   * Counts on through all rounds; its remainder by the number of stars picks the next one.
   */
  private shown = 0;

  constructor() {
    super();
    this.ground.addChild(Object.assign(new Image(), { ...PICTURE, skin: 'ui/talentRecruit/fair.png' }));
    for (const x of LANTERNS) this.hang(x);
    this.gather();
    this.present();
    this.timer.loop(CHANGE_MS, () => this.present());
  }

  /** They hop in turn. */
  private gather() {
    const visitors = VISITORS.map(([skin, x, y]) =>
      this.ground.addChild(Object.assign(new Image(), { ...VISITOR, skin, x, y })),
    );
    let next = 0;
    // One visitor hops every 900 ms, so with four of them each has his turn after 3.6 seconds.
    const hop = () => Tween.hop(visitors[next++ % visitors.length]!, HOP, HOP_MS);
    if (!wantsStillness()) this.timer.loop(HOP_EVERY_MS, hop);
  }

  private hang(x: number) {
    const lantern = Object.assign(new Image(), { skin: 'talentRecruit/lantern', x: x - 80, y: LANTERN_Y });
    // The lantern turns about the middle of its upper edge, which the 80 taken off above puts
    // right at x.
    lantern.origin.set(80, 0);
    this.ground.addChild(lantern);
    if (wantsStillness()) return;
    // The end of one swing starts the next to the other side. The first goes from the middle to 3
    // degrees, the later ones from side to side.
    const swing = (to: number): void => Tween.to(lantern, { rotation: to }, SWING_MS, Ease.quadInOut, () => swing(-to));
    swing(SWING);
  }

  /** The next three of the best take the places of those before, once all of them are here. */
  private async present() {
    const stars = TalentRefMgr.it.getAllRefs().filter(({ order }) => order >= HIGH);
    // Goes round: with five stars the first round shows 0, 1 and 2, the next 3, 4 and 0. With
    // fewer than three, somebody stands in more than one spot.
    const coming = SPOTS.map(() => stars[this.shown++ % stars.length]!);
    const pictures = coming.map(ref => PathUtil.getPaintingLargeBg(ref, true));
    // If a single picture fails, the whole round is left out and those before stay until the next
    // one.
    const loaded = await Promise.all(pictures.map(picture => Res.loadSkin(picture))).catch(() => null);
    // The fair may have been closed while the pictures were loading, and then nobody may be added
    // to it.
    if (loaded && !this.destroyed) this.change(coming);
    // Comes after change, so the figures have taken up their pictures before this hold on them is
    // given back. It is also done when the fair is gone.
    if (loaded) for (const picture of pictures) Res.releaseSkin(picture);
  }

  private change(coming: TalentRef[]) {
    const leaving = this.people;
    this.people = coming.map((ref, i) => this.ground.addChild(standing(ref, SPOTS[i]!)));
    // The first three are there at once, without fading, as there is nobody to take over from.
    if (!leaving.length) return;
    // Old and new overlap while they fade; the old ones are destroyed only at the end of it.
    for (const person of leaving) Tween.to(person, { alpha: 0 }, FADE_MS, Ease.linear, () => person.destroy());
    for (const person of this.people) {
      // y can be moved freely, because the figure and the plate have their places inside the
      // person, whose own resting place is 0.
      Object.assign(person, { alpha: 0, y: STEP });
      Tween.to(person, { alpha: 1, y: 0 }, FADE_MS);
    }
  }

  protected override resized() {
    super.resized();
    // The base constructor may already cause a resize, and the fields of this class are set only
    // after it.
    if (!this.ground) return;
    // The larger ratio fills the stage and cuts off what is left over. A stage of 750 x 1334 gives
    // a scale of 1 and an x of -125, so both sides lose 125.
    const scale = Math.max(this.width / PICTURE.width, this.height / PICTURE.height);
    this.ground.scale.set(scale);
    this.ground.x = (this.width - PICTURE.width * scale) / 2;
  }
}

/** A whole figure with the name on a plate at the feet. */
function standing(ref: TalentRef, { x, soles, scale, name }: (typeof SPOTS)[number]) {
  const person = new Box();
  const figure = Object.assign(new Image(), { width: FIGURE.width, height: FIGURE.height });
  PathUtil.getPaintingLargeBg(ref, true, figure);
  figure.scale.set(scale);
  // Sets the soles, not the lower edge, on the spot. At x 300 and scale 0.58 the corner lies at
  // 126 and 333.6, and 568.4 further down are the soles at 902.
  figure.position.set(x - (FIGURE.width * scale) / 2, soles - FIGURE.soles * scale);
  const place = { x: x - PLATE.width / 2, y: name - PLATE.height / 2 };
  const plate = Object.assign(new Image(), { ...PLATE, ...place, skin: 'plate' });
  const label = Object.assign(new Label(), { style: 'rowTitle', fontSize: 25, color: '#D04A2F', align: 'center' });
  Object.assign(label, { width: PLATE.width, height: PLATE.height - 4, text: ref.name });
  plate.addChild(label);
  person.addChild(figure, plate);
  return person;
}

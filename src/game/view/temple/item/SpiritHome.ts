/*
 * Builds the kitchen once, in layers from back to front, and then animates and relabels it. The
 * constructor paints the backdrop, adds the spirits in depth order, hangs names and touch areas
 * over them, and puts the speech bubble on top. Afterwards the owner calls `show` for the names
 * and `say`, `cheer` or `give` for a single spirit, while a tap comes back through `onChoose`.
 * Both maps are filled during construction from the rows of TempleRefMgr and read with `!`, so a
 * refId passed in must be one of those rows.
 */
import { isEvening } from '@/data/isEvening';
import { TempleRefMgr } from '@/data/ref/TempleRefMgr';
import { Box, Ease, Image, Label, Tween, wantsStillness } from '@/qj/engine';
import { TempleProxy } from '../TempleProxy';
import { LivingSpirit } from './LivingSpirit';

/** Where each spirit stands, how large, and how far below its name hangs. The cupboard hides the one behind it. */
const HOMES = {
  cupboard: { x: 458, y: 566, scale: 0.82, plate: 16 },
  stove: { x: 152, y: 724, scale: 0.94, plate: 14 },
  door: { x: 642, y: 716, scale: 0.84, plate: 16 },
  ledger: { x: 252, y: 884, scale: 0.88, plate: 26 },
  stool: { x: 520, y: 862, scale: 0.86, plate: 26 },
};
type Art = keyof typeof HOMES;
/**
 * It spans -125 to 875, so its middle is 375, the same x at which `say` tells left from right.
 */
const ROOM = { x: -125, width: 1000, height: 1040 };
/** Above it, for stages that are higher. */
const LOFT = { ...ROOM, height: 500 };
const PLATE = { width: 132, height: 44 };
/**
 * `tail` is how far the tail's tip lies from the nearer edge of the bubble.
 */
const BUBBLE = { width: 330, height: 104, tail: 49 };
const SAYS_MS = 6000;
/** The one behind the cupboard looks out, and hides again. */
const HIDES = { every: 7000, after: 2000, by: 74, ms: 420 };
const FLIGHT_MS = 450;
const LATE = 22;
const EARLY = 6;

/**
 * The span crosses midnight, hence "or": 23 and 3 are night, 6 is not. It goes by the clock of the
 * device.
 */
const isNight = () => {
  const hour = new Date().getHours();
  return hour >= LATE || hour < EARLY;
};

/** The old kitchen in which the five spirits live. */
export class SpiritHome extends Box {
  /**
   * Read at the moment of the tap, so it may be set after construction.
   */
  onChoose: (refId: number) => void = () => {};

  private readonly spirits = new Map<number, LivingSpirit>();
  private readonly plates = new Map<number, { plate: Image; label: Label }>();
  private readonly bubble: Box;
  private readonly balloon: Image;
  private readonly words: Label;
  private chosen = 0;

  private static part(name: string) {
    return `ui/temple/${name}-${isEvening() ? 'evening' : 'morning'}.png`;
  }

  constructor() {
    super();
    // Mirrored, it goes on where the room ends.
    this.put(SpiritHome.part('loft'), LOFT).scale.y = -1;
    // With no y given it sits at 0, and the negative scale turns it upwards to cover -500 to 0.
    this.put('ui/temple/chimney.png', LOFT).scale.y = -1;
    this.put(SpiritHome.part('room'));
    const rows = TempleRefMgr.it.getRefs();
    const order = Object.keys(HOMES);
    // Later children cover earlier ones, so the key order of HOMES is the painting order. The
    // things go in right after the cupboard's spirit, to cover it and nobody who stands further in
    // front.
    for (const row of rows.toSorted((a, b) => order.indexOf(a.art) - order.indexOf(b.art))) {
      this.house(row.refId, row.art as Art);
      if (row.art === 'cupboard') this.put('ui/temple/things.png');
    }
    // A second pass, so that no spirit covers a name or takes a tap meant for a touch area.
    for (const { refId, art } of rows) this.hang(refId, art as Art);
    this.bubble = this.addChild(Object.assign(new Box(), { visible: false, mouseEnabled: false }));
    this.balloon = this.bubble.addChild(Object.assign(new Image(), { skin: 'bubble', ...BUBBLE }));
    const text = { style: 'body', fontSize: 25, lineHeight: 33, wrap: true, align: 'center', valign: 'middle' };
    this.words = this.bubble.addChild(Object.assign(new Label(), text, { x: 20, y: 8, width: 290, height: 72 }));
    if (!wantsStillness()) this.timer.loop(HIDES.every, this.peep);
  }

  private put(skin: string, place = ROOM) {
    return this.addChild(Object.assign(new Image(), place, { skin, mouseEnabled: false }));
  }

  private house(refId: number, art: Art) {
    const { x, y, scale } = HOMES[art];
    // Ids 1 to 5 give beats of 0.2 to 1. The count comes from the table because the map is still
    // filling here.
    const spirit = new LivingSpirit(art, refId / this.size);
    spirit.position.set(x, y);
    spirit.scale.set(scale);
    spirit.sleep(isNight());
    this.spirits.set(refId, this.addChild(spirit));
  }

  private get size() {
    return TempleRefMgr.it.getRefs().length;
  }

  /** The name, and the place that a finger finds: the spirit may be half hidden. */
  private hang(refId: number, art: Art) {
    const { x, y, scale, plate: below } = HOMES[art];
    const touch = this.addChild(new Box());
    // For the cupboard this is x 392.4, y 443, 131.2 wide and 183 high: it ends 60 below the
    // spirit's y, where the name plate ends too.
    Object.assign(touch, { x: x - 80 * scale, y: y - 150 * scale, width: 160 * scale, height: 150 * scale + 60 });
    touch.onClick(() => this.onChoose(refId));
    const left = x - PLATE.width / 2;
    const plate = this.addChild(Object.assign(new Image(), PLATE, { x: left, y: y + below, mouseEnabled: false }));
    const look = { style: 'counter', fontSize: 23, align: 'center', width: PLATE.width, height: 40 };
    this.plates.set(refId, { plate, label: plate.addChild(Object.assign(new Label(), look)) });
  }

  /**
   * Levels are written here and nowhere else, so call it again after a treat. It also tells `peep`
   * who must stay in sight.
   */
  show(chosen: number) {
    this.chosen = chosen;
    for (const { refId, name } of TempleRefMgr.it.getRefs()) {
      const { plate, label } = this.plates.get(refId)!;
      const isChosen = refId === chosen;
      plate.skin = isChosen ? 'plate' : 'plate-dark';
      label.color = isChosen ? '#5A3220' : '#FFFFFF';
      label.text = `${name} ${TempleProxy.re.getGrowth(refId).level}级`;
    }
  }

  /** The tail of the bubble points at who speaks. */
  say(refId: number, text: string) {
    const { x, y, scale } = HOMES[TempleRefMgr.it.getSpirit(refId)!.art as Art];
    const { width, height, tail } = BUBBLE;
    const isLeft = x < 375;
    // Mirroring turns the balloon about its left edge, so it is moved right by its width to cover
    // the same place. The words are a sibling and stay readable.
    this.balloon.scale.x = isLeft ? -1 : 1;
    this.balloon.x = isLeft ? width : 0;
    // The stove at 152 gives 103, the door at 642 gives 361; the limits keep the bubble between 12
    // and 738.
    this.bubble.x = isLeft ? Math.max(x - tail, 12) : Math.min(x - width + tail, 738 - width);
    this.bubble.y = y - 158 * scale - height;
    this.words.text = text;
    this.bubble.visible = true;
    this.bubble.timer.once(SAYS_MS, this.hush);
  }

  private readonly hush = () => {
    this.bubble.visible = false;
  };

  cheer(refId: number) {
    this.spirits.get(refId)!.cheer();
  }

  /** What it was treated to flies to a spirit. */
  async give(refId: number, skin: string, [x, y]: [number, number]) {
    // Without movement the gift is left out, but the spirit is still glad. Otherwise the promise
    // ends once the gift has landed.
    if (wantsStillness()) return this.cheer(refId);
    const spirit = this.spirits.get(refId)!;
    const gift = this.addChild(Object.assign(new Image(), { skin, x, y, width: 60, height: 60, mouseEnabled: false }));
    const to = { x: spirit.x - 30, y: spirit.y - 90 };
    await new Promise<void>(done => Tween.to(gift, to, FLIGHT_MS, Ease.quadInOut, done));
    gift.destroy();
    this.cheer(refId);
  }

  /**
   * Each round brings the spirit to x 458 and, two seconds later, sends it back to 384. If it is
   * the chosen one by then, it stays out until a later round finds another chosen.
   */
  private readonly peep = () => {
    const shy = TempleRefMgr.it.getRefs().find(({ art }) => art === 'cupboard')!.refId;
    const spirit = this.spirits.get(shy)!;
    const { x } = HOMES.cupboard;
    Tween.to(spirit, { x }, HIDES.ms, Ease.quadOut);
    spirit.timer.once(HIDES.after, () => {
      if (this.chosen !== shy) Tween.to(spirit, { x: x - HIDES.by }, HIDES.ms, Ease.quadIn);
    });
  };
}

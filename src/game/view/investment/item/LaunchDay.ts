/*
 * Builds the picture of a sale: a background by time of day, one or two products, a crowd of
 * buyers, a ribbon with the names and a large title. Everything is added from back to front, and
 * each part gets its final place first. The entrance motions are laid over that, so where
 * stillness is wanted the finished picture simply stands there. Showing only adds children and
 * removes none, so one instance serves one launch.
 */
import { isEvening } from '@/data/isEvening';
import { Above } from '@/game/view/common/item/Above';
import { Box, Ease, Image, Label, Tween, wantsStillness } from '@/qj/engine';
import { baseOf, type InvestmentBaseVO } from '../InvestmentInfoVO';
import type { Launch } from '../InvestmentProxy';
import { SALES } from '../investmentRules';
import { pictureOf } from './InvestmentItem';

/** With sky for tall phones. */
const SCENE = { x: -125, y: -420, width: 1000, height: 1220 };
/**
 * The ground is the height within the picture at which the product stands. It becomes the pivot,
 * so x and y of a place mean the middle of its foot, whatever the scale.
 */
const PIECE = { width: 180, height: 196, ground: 180 };
/** The player's product and the partner's; who sells alone has the middle. */
const PLACES = [
  { x: 296, y: 520, scale: 1.5 },
  { x: 462, y: 528, scale: 1.3 },
];
const MIDDLE = { x: 375, y: 524, scale: 1.6 };
/** Soles and width of the buyers, back to front. */
const CROWD = [
  { x: 96, y: 588, width: 178 },
  { x: 654, y: 588, width: 178 },
  { x: 72, y: 704, width: 222 },
  { x: 212, y: 726, width: 228 },
  { x: 544, y: 726, width: 228 },
  { x: 678, y: 706, width: 222 },
];
/** People of the town: their canvas, and where they stand on it. */
export const BUYERS = [310006, 310010, 310005, 310009, 310012, 310030, 310002, 310027, 310031, 310008];
const PERSON = { width: 400, height: 521, ground: 493 };
const LETTER = { y: 26, width: 116, height: 130, style: 'rewardTitle', fontSize: 96, align: 'center' };
const LETTER_COLORS = { color: '#FFE08A', stroke: 16, strokeColor: '#B5302A' };
const RIBBON = { skin: 'title-ribbon', x: 190, y: 146, width: 370, height: 76 };

const [RISE, RISE_MS, RISE_AFTER] = [40, 400, 200];
/**
 * Height first, then milliseconds: length of a hop, wait before the first, and distance from one
 * buyer to the next.
 */
const [HOP, HOP_MS, HOP_AFTER, HOP_EVERY] = [26, 150, 600, 90];
const [DROP, DROP_MS, DROP_EVERY] = [70, 260, 40];

/** The day a product goes on sale, with half the town before the stage. */
export class LaunchDay extends Box {
  private readonly crowd: Image[] = [];

  show({ myInvestment, targetInfo, sales }: Launch, buyers: readonly number[], isTogether: boolean) {
    const skin = `ui/investment/launch-${isEvening() ? 'evening' : 'morning'}.png`;
    this.addChild(Object.assign(new Image(), SCENE, { skin }));
    this.addChild(Object.assign(new Above(), { skin: `ui/above/${isEvening() ? 'fireworks' : 'balloons'}.png` }));
    // The partner's side is read only for a joint sale, and the caller must supply it then.
    const pieces = [baseOf(myInvestment), ...(isTogether ? [baseOf(targetInfo!.baseInfo)] : [])];
    for (const [i, base] of pieces.entries()) this.stand(base, isTogether ? PLACES[i]! : MIDDLE);
    // Buyers are matched to places by index, so the caller has to pass at least as many ids as
    // there are places.
    for (const [i, { x, y, width }] of CROWD.entries()) {
      const person = Object.assign(new Image(), { x, y, width: PERSON.width, height: PERSON.height });
      person.skin = `ui/talent/small/${buyers[i]}.png`;
      person.pivot.set(PERSON.width / 2, PERSON.ground);
      // The wanted width sets the scale: 178 / 400 = 0.445, which makes the canvas of 521 about
      // 232 high.
      person.scale.set(width / PERSON.width);
      this.crowd.push(this.addChild(person));
    }
    const names = pieces.map(({ ref }) => ref.name).join(' × ');
    const ribbon = this.addChild(Object.assign(new Image(), RIBBON));
    const style = { style: 'btnSmall btn-red', text: names, align: 'center', y: 0 };
    ribbon.addChild(Object.assign(new Label(), style, { x: 40, width: RIBBON.width - 80, height: 60 }));
    // Sales count from 1, so 1 reads the first title. A number outside the list gives an empty
    // title and no letters.
    this.write(SALES[sales - 1] ?? '');
    if (wantsStillness()) return;
    // The hops run through the crowd: the first buyer starts after 600 ms, the sixth after 600 + 5
    // × 90 = 1050 ms.
    for (const [i, one] of this.crowd.entries())
      one.timer.once(HOP_AFTER + i * HOP_EVERY, () => Tween.hop(one, HOP, HOP_MS));
  }

  private stand(base: InvestmentBaseVO, { x, y, scale }: typeof MIDDLE) {
    const piece = Object.assign(new Image(), { skin: pictureOf(base), width: PIECE.width, height: PIECE.height, x, y });
    piece.pivot.set(PIECE.width / 2, PIECE.ground);
    piece.scale.set(scale);
    this.addChild(piece);
    if (wantsStillness()) return;
    // Starts 40 lower and unseen, and the tween brings it back to its place. The return above must
    // come first, or a still picture would keep the product hidden.
    Object.assign(piece, { y: y + RISE, alpha: 0 });
    piece.timer.once(RISE_AFTER, () => Tween.to(piece, { y, alpha: 1 }, RISE_MS, Ease.backOut));
  }

  private write(title: string) {
    // Centres the title on x 375: three letters take 3 × 116 = 348, so the first begins at 375 -
    // 174 = 201. Spreading the string counts whole code points, not halves of a surrogate pair.
    const left = 375 - ([...title].length * LETTER.width) / 2;
    for (const [i, text] of [...title].entries()) {
      const letter = Object.assign(new Label(), LETTER, LETTER_COLORS, { text, x: left + i * LETTER.width });
      this.addChild(letter);
      // Goes on to the next letter rather than returning, since the rest still have to be added.
      if (wantsStillness()) continue;
      Object.assign(letter, { y: LETTER.y - DROP, alpha: 0 });
      letter.timer.once(i * DROP_EVERY, () => Tween.to(letter, { y: LETTER.y, alpha: 1 }, DROP_MS, Ease.backOut));
    }
  }
}

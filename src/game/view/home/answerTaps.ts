/*
 * Hangs an `answer` callback on the boxes of the home view and adds the pictures that some of
 * those callbacks move. Two doors and a needle are created once, at the call, as children of their
 * boxes' pictures. The callbacks then only tween them, so `answerTaps` is meant to run once per
 * view; another call would add a second set.
 */
import type { HomeViewUI } from '@gen/ui/home/HomeViewUI';
import { CANVAS } from '@/game/view/common/item/PlaceItem';
import { Ease, Image, Tween } from '@/qj/engine';

/** The hinges and the needle, from where their things stand. */
const HINGE = { x: 98, y: -206 };
const NEEDLE = { x: -14, y: -154 };
const SWING = 0.45;
const STITCH = 16;
const HALF_MS = 90;
const STITCH_MS = 45;
const ROCK = Math.PI / 30;
const ROCK_MS = 100;

/** What is tapped answers: the wardrobe's doors swing, the needle stitches twice, the swing rocks, the others hop. */
export function answerTaps({
  boxManor,
  boxSuits,
  boxDress,
  boxWorkshop,
  boxSoulmates,
  boxSwing,
  boxHoney,
}: HomeViewUI) {
  for (const thing of [boxManor, boxSuits, boxHoney]) thing.answer = () => thing.hop();

  boxSoulmates.answer = () =>
    Tween.to(boxSwing, { rotation: ROCK }, ROCK_MS, Ease.quadOut, () =>
      Tween.to(boxSwing, { rotation: 0 }, ROCK_MS, Ease.quadInOut),
    );

  const doors = [-1, 1].map(side => {
    const place = { x: CANVAS.x + side * HINGE.x, y: CANVAS.y + HINGE.y };
    const door = boxDress.imgPicture.addChild(Object.assign(new Image(), { skin: 'home/door', ...place }));
    // The left door is the right one mirrored by a scale of -1. Its swing goes to -0.45 and back
    // to -1, so the sign has to stay in every target.
    door.scale.x = side;
    return { door, side };
  });
  boxDress.answer = () => {
    for (const { door, side } of doors) {
      const back = () => Tween.to(door.scale, { x: side }, HALF_MS, Ease.quadOut);
      Tween.to(door.scale, { x: side * SWING }, HALF_MS, Ease.quadOut, back);
    }
  };

  const place = { x: CANVAS.x + NEEDLE.x, y: CANVAS.y + NEEDLE.y };
  const needle = boxWorkshop.imgPicture.addChild(Object.assign(new Image(), { skin: 'home/needle', ...place }));
  boxWorkshop.answer = () => {
    // Each stitch starts the next from its last callback: `stitch(2)` goes down and up, calls
    // `stitch(1)`, and there `1 > 1` ends it after 180 ms.
    const stitch = (times: number): void =>
      Tween.to(needle, { y: place.y + STITCH }, STITCH_MS, Ease.linear, () =>
        Tween.to(needle, { y: place.y }, STITCH_MS, Ease.linear, () => times > 1 && stitch(times - 1)),
      );
    stitch(2);
  };
}

import type { GuideRef } from '@gen/refs';
import type { GuideMainUI } from '@gen/ui/guide/GuideMainUI';
import { CGuideUid } from '@/data/constants';
import { Ease, Stage, Tween, type UIComponent } from '@/qj/engine';
import { SMediator } from '@/qj/window/SMediator';

const GAP = 10;
const RING = 6;
const TALK_GAP = 24;
const HAND = 96;
/** What these steps speak of stands below their button: the words leave room for it. */
const ROOM_BELOW: Partial<Record<number, number>> = { [CGuideUid.uid10]: 130 };
const SKIP_ABOVE = 34;
const FADE_MS = 200;
const BOB = 18;
const BOB_MS = 420;

interface Area {
  x: number;
  y: number;
  width: number;
  height: number;
}

/** Buttons that breathe stay where they are. */
const BREATH = 12;

/** Darkens everything but one node, and lets the host say what to do with it. */
export class GuideMainScript extends SMediator<GuideMainUI> {
  static readonly NAME = 'GuideMainScript';

  /** Where the target was at the last look, and where it is shown. */
  private seen: Area | null = null;
  private shown: Area | null = null;

  /** Shows nothing; every tap goes through. */
  rest() {
    this.view.visible = false;
    this.seen = this.shown = null;
  }

  point(target: UIComponent, { uid, text }: Pick<GuideRef, 'uid' | 'text'>) {
    const area = areaOf(target);
    const { view, seen, shown } = this;
    this.seen = area;
    if (isSame(area, shown)) {
      view.lbTalk.text = text;
      return;
    }
    view.visible = false;
    // A target that still moves would be missed by the finger.
    if (!isSame(area, seen)) return;
    this.shown = area;
    view.lbTalk.text = text;
    this.cover(area);
    this.placeTalk(area, ROOM_BELOW[uid]);
    Object.assign(view, { visible: true, alpha: 0 });
    Tween.to(view, { alpha: 1 }, FADE_MS);
    this.bob();
  }

  private cover(area: Area) {
    const { imgAbove, imgBelow, imgLeft, imgRight, imgHole, imgRing } = this.view;
    const { width, height, bottomHeight } = Stage.it;
    const { x, y } = area;
    const [right, bottom] = [x + area.width, y + area.height];
    Object.assign(imgAbove, { width, height: Math.max(y, 0) });
    Object.assign(imgBelow, { y: bottom, width, height: Math.max(height + bottomHeight - bottom, 0) });
    Object.assign(imgLeft, { y, width: Math.max(x, 0), height: area.height });
    Object.assign(imgRight, { x: right, y, width: Math.max(width - right, 0), height: area.height });
    Object.assign(imgHole, area);
    const ring = { x: x - RING, y: y - RING, width: area.width + RING * 2, height: area.height + RING * 2 };
    Object.assign(imgRing, ring);
  }

  /** Below the target, so that what leads up to it can be read; above it where there is no room. */
  private placeTalk({ x, y, width, height }: Area, room = 0) {
    const { boxTalk, imgHand, btnSkip } = this.view;
    const below = y + height + HAND / 2 + TALK_GAP + room;
    const isLow = below + boxTalk.height > Stage.it.height;
    boxTalk.y = isLow ? y - boxTalk.height - TALK_GAP : below;
    btnSkip.y = boxTalk.y - SKIP_ABOVE;
    Tween.clear(imgHand);
    // To the right, so that the words on the target can be read.
    Object.assign(imgHand, { x: x + width * 0.75 - HAND / 3, y: y + height / 2 });
  }

  private readonly bob = () => {
    const { imgHand } = this.view;
    const { y } = imgHand;
    Tween.to(imgHand, { y: y + BOB }, BOB_MS, Ease.quadInOut, () =>
      Tween.to(imgHand, { y }, BOB_MS, Ease.quadInOut, this.bob),
    );
  };
}

const isSame = (one: Area, other: Area | null) =>
  !!other && (Object.keys(one) as (keyof Area)[]).every(key => Math.abs(one[key] - other[key]) <= BREATH);

function areaOf(target: UIComponent): Area {
  const start = target.toGlobal({ x: 0, y: 0 });
  const end = target.toGlobal({ x: target.width, y: target.height });
  const [x, y] = [Math.round(start.x) - GAP, Math.round(start.y) - GAP];
  return { x, y, width: Math.round(end.x) + GAP - x, height: Math.round(end.y) + GAP - y };
}

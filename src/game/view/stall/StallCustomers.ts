/*
 * Lets a few figures walk up and down the lane and say something now and then. A visitor pairs a
 * walker with a plate of words, which sits in a box of its own. On a frame he either rests or
 * walks; at the end of his way he is turned round and may stop to speak. Where stillness is wanted
 * no loop runs, so nobody moves or talks.
 */
import { StallCustomerRefMgr } from '@/data/ref/StallRefs';
import { Walker } from '@/game/view/building/item/Walker';
import { Box, Image, Label, wantsStillness } from '@/qj/engine';
import { pick } from '@/qj/util/chance';

const FIGURE = { width: 62, height: 96, soles: 96 };
const PEOPLE = ['pink', 'nerd', 'silver', 'violet', 'chef', 'host'];
const AT_ONCE = 3;
/** The lane, from the gate to the viewer. */
const FAR = { x: 375, y: 380 };
const NEAR = { x: 375, y: 800 };
/**
 * One offset for each figure: the constructor reads ASIDE[i], so raising AT_ONCE needs more of
 * them.
 */
const ASIDE = [-70, 0, 70];
const STOPS_MS = 2000;
const OFTEN = 0.4;
const PLATE = { height: 44, padding: 18 };
const STAGE = 750;
const EDGE = 10;

/** What somebody says as he walks by. */
class Words extends Box {
  private readonly plate = this.addChild(Object.assign(new Image(), { skin: 'plate', height: PLATE.height }));
  private readonly line = this.addChild(Object.assign(new Label(), { style: 'caption', x: PLATE.padding, y: 6 }));

  constructor() {
    super();
    this.visible = this.mouseEnabled = false;
  }

  say(text: string, { x, y }: Walker) {
    this.line.text = text;
    // The width depends on the text, so the text has to be set first.
    const width = this.line.width + 2 * PLATE.padding;
    this.plate.width = width;
    // Centred on the walker, but kept inside the stage. A plate 200 wide starts at 10 for a walker
    // at x 40, and at 540 at the furthest right.
    this.position.set(Math.min(Math.max(x - width / 2, EDGE), STAGE - width - EDGE), y - FIGURE.height - PLATE.height);
    this.visible = true;
  }
}

interface Visitor {
  walker: Walker;
  words: Words;
  aside: number;
  isComing: boolean;
  rests: number;
}

/** People who stroll between the stalls. Now and then one stops and says what he is looking for. */
export class StallCustomers {
  private readonly visitors: Visitor[] = [];

  constructor(
    box: Box,
    /** In front of the stalls. */
    wordsBox: Box,
  ) {
    // A random start and then the next ones in turn: from 5 the figures are 5, 0 and 1, so no two
    // are alike.
    const first = Math.floor(Math.random() * PEOPLE.length);
    for (let i = 0; i < AT_ONCE; i++) {
      const walker = box.addChild(new Walker(`folk/${PEOPLE[(first + i) % PEOPLE.length]}`, FIGURE));
      const words = wordsBox.addChild(new Words());
      const visitor = { walker, words, aside: ASIDE[i]!, isComing: i % 2 === 0, rests: 0 };
      this.visitors.push(visitor);
      // sendOn flips isComing first, so the first figure, set to true above, begins by going away.
      // The parts 0, 0.3 and 0.6 keep the three out of step.
      this.sendOn(visitor, 0.3 * i);
      walker.walk(0);
    }
    if (!wantsStillness()) box.timer.frameLoop(this.stroll);
  }

  private readonly stroll = (elapsed: number) => {
    for (const visitor of this.visitors) {
      if (visitor.rests > 0) {
        visitor.rests -= elapsed;
        if (visitor.rests <= 0) visitor.words.visible = false;
      } else if (visitor.walker.walk(elapsed)) this.arrive(visitor);
    }
  };

  private arrive(visitor: Visitor) {
    const { walker, words } = visitor;
    // The way back is set before the choice to speak, so he can walk on as soon as his rest is
    // over.
    this.sendOn(visitor);
    if (Math.random() > OFTEN) return;
    const { stop, buy, leave } = pick(StallCustomerRefMgr.it.getRefs())!;
    words.say(pick([stop, buy, leave])!, walker);
    visitor.rests = STOPS_MS;
  }

  private sendOn(visitor: Visitor, part = 0) {
    const { walker, aside } = visitor;
    visitor.isComing = !visitor.isComing;
    // The offset is halved at the far end, which draws the lanes together there: with -70 the way
    // runs between 340, 400 and 305, 620.
    const ends = [
      { x: FAR.x + aside * 0.5, y: FAR.y + 20 },
      { x: NEAR.x + aside, y: NEAR.y - 180 },
    ] as const;
    const [from, to] = visitor.isComing ? ends : [ends[1], ends[0]];
    walker.go(from, to, part);
  }
}

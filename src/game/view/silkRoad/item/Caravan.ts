import { OwnModel } from '@/game/view/dress/item/OwnModel';
import { Box, Ease, Image, Label, Tween, wantsStillness } from '@/qj/engine';
import { placeOnRoad } from '../roadPlaces';

const CAMELS = { width: 270, height: 106, ground: 88 };
const SCALE = 0.82;
const HOP = 3;
const HOP_MS = 260;
const DUST_MS = 420;
const LEADER = { x: -176, y: -138, width: 84, height: 140 };
const WORD = { width: 310, height: 104, x: -155, y: -226 };
const HIGH = { y: 460, up: -120, left: -440, right: 130 };
const WORD_MS = 7000;
/** So far down reach the buttons at the top. */
const BUTTONS = 280;
const EDGE = 16;
const STAGE_WIDTH = 750;

/** The camels on the road, with the player before them. 0, 0 is the ground under their middle. */
export class Caravan extends Box {
  /** What is said here, to be shown over whatever stands at the road. */
  readonly speech = new Box();
  private readonly body = this.addChild(new Box());
  private readonly bubble = Object.assign(new Image(), { skin: 'bubble', width: WORD.width, height: WORD.height });
  private readonly lbWord = new Label();
  private walked = 0;
  private sinceDust = 0;

  constructor() {
    super();
    const camels = Object.assign(new Image(), { skin: 'silkRoad/caravan', ...CAMELS });
    camels.position.set(-CAMELS.width / 2, -CAMELS.ground);
    this.body.addChild(camels);
    this.body.addChild(Object.assign(new OwnModel(), LEADER));
    this.body.scale.set(SCALE);
    Object.assign(this.lbWord, { x: 16, y: 8, width: WORD.width - 32, height: 70, wrap: true, valign: 'middle' });
    Object.assign(this.lbWord, { style: 'body', fontSize: 21, lineHeight: 28, align: 'center' });
    this.speech.addChild(this.bubble);
    this.speech.addChild(this.lbWord);
    this.speech.visible = false;
  }

  /** Stands somewhere on the road, and looks where it goes. `above` is how far the map lies below the phone's camera. */
  stand(at: number, to: number, above = 0) {
    const { x, y } = placeOnRoad(at);
    const ahead = placeOnRoad(at + Math.sign(to - at) * 0.04);
    if (to !== at && ahead.x !== x) this.body.scale.x = ahead.x < x ? SCALE : -SCALE;
    this.position.set(x, y);
    // Under the buttons at the top there is no room over the camels.
    const isHigh = y + above < HIGH.y;
    const beside = x > STAGE_WIDTH / 2 ? HIGH.left : HIGH.right;
    this.speech.x = Math.min(Math.max(x + (isHigh ? beside : WORD.x), EDGE), STAGE_WIDTH - EDGE - WORD.width);
    this.speech.y = Math.max(y + (isHigh ? HIGH.up : WORD.y), BUTTONS - above);
    const isFromLeft = isHigh ? beside === HIGH.right : this.body.scale.x > 0;
    this.bubble.scale.x = isFromLeft ? -1 : 1;
    this.bubble.x = isFromLeft ? WORD.width : 0;
  }

  walk(elapsed: number) {
    if (wantsStillness()) return;
    this.walked += elapsed;
    this.body.y = -HOP * Math.abs(Math.sin((this.walked / HOP_MS) * Math.PI));
    this.sinceDust += elapsed;
    if (this.sinceDust < DUST_MS) return;
    this.sinceDust = 0;
    const dust = Object.assign(new Image(), { skin: 'silkRoad/dust', width: 26, height: 26, y: -16 });
    dust.x = this.body.scale.x > 0 ? 70 : -96;
    this.addChildAt(dust, 0);
    Tween.to(dust, { y: -34, alpha: 0 }, 700, Ease.quadOut, () => dust.destroy());
  }

  say(text: string) {
    this.lbWord.text = text;
    this.speech.visible = !!text;
    this.timer.once(WORD_MS, this.hush);
  }

  private readonly hush = () => {
    this.speech.visible = false;
  };
}

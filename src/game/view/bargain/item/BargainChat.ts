/*
 * Pairs random names with comments from the ref data and scrolls them through three rows while
 * hearts float up. start fills the rows and then, unless stillness is wanted, lets a timer add a
 * comment and a heart at each turn. feel swaps the moods from which later comments are drawn;
 * lines already shown stay as they are.
 */
import { BargainRefMgr } from '@/data/ref/BargainRefMgr';
import { Box, Image, Label, Tween, wantsStillness } from '@/qj/engine';
import { pick } from '@/qj/util/chance';

const ROWS = 3;
const ROW = 46;
/** Nobody repeats what was said just now. */
const REMEMBERED = 12;
const EVERY_MS = 1200;
const PUSH_MS = 180;
const NAMES =
  '小豆包 豆花要加糖 云上小掌柜 隔壁王二 晒太阳的鱼 半块桂花糕 阿福 打更的 慢三分钟 桥头李 睡不醒 左撇子裁缝'.split(
    ' ',
  );

const HEARTS = ['icon/red-heart', 'icon/purple-heart', 'icon/sparkling-heart'];
const HEART = { x: 640, y: 60, size: 36, rise: 320, ms: 2400, sway: 26 };

type Mood = '刚来' | '好奇' | '心动' | '怀疑' | '催单' | '开心' | '售罄' | '大富豪';

/** What viewers write while goods are sold, and the hearts that they send. */
export class BargainChat extends Box {
  private readonly lines: Box[] = [];
  private moods: Mood[] = ['刚来'];
  private said: string[] = [];

  constructor() {
    super();
    this.height = ROWS * ROW;
  }

  start() {
    // These rows get no time to slide in. Where stillness is wanted they are all that start shows,
    // as the timer below also sends the hearts.
    for (let i = 0; i < ROWS; i++) this.say(0);
    if (wantsStillness()) return;
    this.timer.loop(EVERY_MS, () => {
      this.say(PUSH_MS);
      this.sendHeart();
    });
  }

  /** From now on they are in one of these moods. */
  feel(...moods: Mood[]) {
    this.moods = moods;
  }

  private say(ms: number) {
    const mood = pick(this.moods)!;
    // A mood needs at least 13 different texts to be sure of a fresh one: if the last 12 all came
    // from it, a smaller stock would leave nothing to pick.
    const fresh = BargainRefMgr.it.comments.filter(one => one.mood === mood && !this.said.includes(one.text));
    const { text } = pick(fresh)!;
    // The slice keeps the last 11, so that 12 are remembered with the new one.
    this.said = [...this.said.slice(1 - REMEMBERED), text];
    const line = this.addChild(comment(pick(NAMES)!, text));
    this.lines.push(line);
    if (this.lines.length > ROWS) this.lines.shift()!.destroy();
    // Rows fill from the bottom: a single line has first = 2 and lands at y = 92, while three
    // lines start at 0.
    const first = ROWS - this.lines.length;
    for (const [i, one] of this.lines.entries()) {
      const y = (first + i) * ROW;
      // The new line starts unseen one row below its place, then rises together with the older
      // ones.
      if (one === line) Object.assign(one, { y: y + ROW, alpha: 0 });
      Tween.to(one, { y, alpha: 1 }, ms);
    }
  }

  private sendHeart() {
    const { x, y, size, rise, ms, sway } = HEART;
    const heart = this.addChild(Object.assign(new Image(), { skin: pick(HEARTS)!, x, y, width: size, height: size }));
    let time = 0;
    heart.timer.frameLoop(elapsed => {
      time += elapsed;
      const part = time / ms;
      if (part >= 1) return heart.destroy();
      // Seven radians are a little more than one full wave, so the heart swings to both sides once
      // on its way up.
      heart.x = x + sway * Math.sin(part * 7);
      heart.y = y - rise * part;
      // Stays at 1 for the first two thirds of the way, then fades: at part 0.8 it is 0.6.
      heart.alpha = Math.min(1, 3 * (1 - part));
    });
  }
}

function comment(name: string, text: string) {
  const line = new Box();
  const back = line.addChild(Object.assign(new Image(), { skin: 'plate-dark', height: 40, alpha: 0.8 }));
  const who = line.addChild(
    Object.assign(new Label(), { style: 'counter', fontSize: 21, color: '#FFD67A', x: 16, height: 38, text: name }),
  );
  const what = line.addChild(
    Object.assign(new Label(), { style: 'counter', fontSize: 21, x: 26 + who.width, height: 38, text }),
  );
  // The plate is added first to lie beneath both labels, but its width has to wait until their
  // widths are known.
  back.width = what.x + what.width + 18;
  return line;
}

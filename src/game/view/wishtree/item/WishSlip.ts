import { WishSlipUI } from '@gen/ui/wishtree/item/WishSlipUI';
import { WishSlipRefMgr } from '@/data/ref/WishRefMgr';
import { UIHelper } from '@/game/view/common/UIHelper';
import { Ease, Tween, wantsStillness } from '@/qj/engine';
import { pick } from '@/qj/util/chance';

const READ_MS = 9000;
const TURN_MS = 160;
const GOSSIP = 0.3;

/** A slip of paper in the tree: what people wish for, and sometimes an answer in another hand. A tap turns to the next. */
export class WishSlip extends WishSlipUI {
  private answer = '';
  private news: readonly string[] = [];

  constructor() {
    super();
    this.origin.set(this.width / 2, 0);
    UIHelper.bindClick(this, () => this.turn());
    this.timer.loop(READ_MS, this.turn);
    this.next();
  }

  /** What the tree itself has to say. */
  say(text: string) {
    this.answer = '';
    this.write(text, '许愿树');
  }

  /** What the tree has given to others: now and then it tells of it. */
  hear(news: readonly string[]) {
    this.news = news;
  }

  private write(text: string, who: string) {
    this.lbText.text = text;
    this.lbWho.text = `—— ${who}`;
  }

  private next() {
    if (this.answer) {
      this.write(this.answer, '有人在背面写');
      this.answer = '';
      return;
    }
    if (this.news.length && Math.random() < GOSSIP) return this.write(pick(this.news)!, '许愿树');
    const { text, who, answer } = pick(WishSlipRefMgr.it.getRefs())!;
    this.answer = answer;
    this.write(text, who);
  }

  readonly turn = () => {
    if (wantsStillness()) return this.next();
    Tween.to(this.scale, { x: 0 }, TURN_MS, Ease.quadIn, () => {
      this.next();
      Tween.to(this.scale, { x: 1 }, TURN_MS, Ease.backOut);
    });
  };
}

import type { net } from '@gen/net';
import { Ease, HtmlLabel, Tween, type UIComponent } from '@/qj/engine';
import { ChatUtils } from './ChatUtils';

const STAYS_MS = 6000;
const SLIDE_MS = 300;
/** Longer texts run by, at so many pixels a second. */
const SPEED = 60;

/** What somebody shouts through a horn, above the chat. */
export class HornLine {
  /** `onChange` tells when the line needs its place, and when it gives it back. */
  constructor(
    private readonly line: UIComponent,
    private readonly text: UIComponent,
    private readonly onChange: (isHeard: boolean) => void,
  ) {}

  show(chat: net.CmdChatVO) {
    const { line, text } = this;
    for (const old of text.removeChildren()) old.destroy();
    const said = ChatUtils.parseMsg(chat, `${chat.sender?.playerName ?? ''}：${ChatUtils.textOf(chat)}`);
    const label = Object.assign(new HtmlLabel(), { style: 'toast', wrap: false, height: 56, innerHTML: said });
    text.addChild(label);
    const rest = Math.max(label.width - text.width, 0);
    if (!line.visible) this.onChange(true);
    Object.assign(line, { visible: true, alpha: 1, x: 750 });
    Tween.to(line, { x: 16 }, SLIDE_MS);
    if (rest) Tween.to(label, { x: -rest }, (rest / SPEED) * 1000, Ease.linear);
    line.timer.once(Math.max(STAYS_MS, (rest / SPEED) * 1000 + 1500), this.hide);
  }

  private readonly hide = () => {
    Tween.to(this.line, { alpha: 0 }, SLIDE_MS, Ease.quadOut, () => {
      this.line.visible = false;
      this.onChange(false);
    });
  };
}

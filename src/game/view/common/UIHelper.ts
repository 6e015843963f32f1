import type { ClickEvent, List, UIComponent } from '@/qj/engine';

/** Opens the common pop-ups. It loads them when they are first needed, so models may use it too. */
export class UIHelper {
  static lastShowTipsTime = 0;

  /** A short text that floats up and fades. */
  static showTips(text: string) {
    if (!text) return;
    UIHelper.lastShowTipsTime = Date.now();
    import('./Tips').then(({ Tips }) => Tips.show(text));
  }

  /** A tap with the common feedback. */
  static bindClick(node: UIComponent, callback: (event: ClickEvent) => void) {
    node.pressedScale = 0.94;
    node.onClick(callback);
  }

  /** Makes a list as large as its items, so that it does not scroll. */
  static setListSize(list: List) {
    list.width = list.height = Number.NaN;
  }
}

import { Box, Ease, Stage, Tween, type UIComponent } from '@/qj/engine';
import type { BaseMediator } from './BaseMediator';
import { Curtain } from './Curtain';

const OPEN_MS = 220;
const CLOSE_MS = 120;
const FILL = { left: 0, right: 0, top: 0, bottom: 0 };

/** Such a dialog would show its edges if it grew or shrank. */
const fillsStage = (ui: UIComponent) => ui.height >= Stage.it.height;

/** Puts the screens on the stage: which are drawn, in what order, and how dialogs come and go. */
export class Windows {
  private readonly standing = Object.assign(new Box(), FILL);
  /** Closed dialogs that still fade out. */
  private readonly leaving = Object.assign(new Box(), { ...FILL, mouseEnabled: false });
  private readonly curtain = new Curtain();

  constructor(layer: UIComponent, tapOutside: () => void) {
    layer.addChild(this.standing, this.leaving);
    this.curtain.onClick(tapOutside);
  }

  /** Draws these screens and no others; the one in front is the last. */
  show(views: BaseMediator[]) {
    const { standing } = this;
    const front = views.at(-1);
    const nodes: UIComponent[] = views.map(view => view.ui);
    const goesOn = standing.children[0] === nodes[0];
    if (front?.isDialog) nodes.splice(-1, 0, this.curtain);
    else if (goesOn) this.liftCurtain();
    const before = [...standing.children];
    for (const child of before) if (!nodes.includes(child as UIComponent)) standing.removeChild(child);
    nodes.forEach((node, index) => {
      if (standing.children[index] !== node) standing.addChildAt(node, index);
    });
    if (nodes.length !== before.length || nodes.some((node, index) => node !== before[index]))
      Stage.it.reveal(standing);
    if (front?.isDialog) this.curtain.fade(front.isDrawBlur ? front.maskAlpha : 0);
  }

  private liftCurtain() {
    const { curtain, leaving, standing } = this;
    if (curtain.parent !== standing) return;
    leaving.addChildAt(curtain, 0);
    curtain.fade(0, () => {
      // Another dialog may have taken it back.
      if (curtain.parent === leaving) leaving.removeChild(curtain);
    });
  }

  /** A dialog pops up in the middle, unless its layout ties it elsewhere. */
  popUp({ ui }: BaseMediator) {
    if (fillsStage(ui)) {
      ui.alpha = 0;
      Tween.to(ui, { alpha: 1 }, OPEN_MS);
      return;
    }
    if (ui.left === undefined && ui.right === undefined) ui.centerX ??= 0;
    if (ui.top === undefined && ui.bottom === undefined) ui.centerY ??= 0;
    // What has no handler must not let taps through to the curtain.
    ui.mouseEnabled ??= true;
    ui.origin.set(ui.width / 2, ui.height / 2);
    ui.scale.set(0.85);
    Tween.to(ui.scale, { x: 1, y: 1 }, OPEN_MS, Ease.backOut);
  }

  /** Takes a closed screen away. */
  remove(view: BaseMediator) {
    const { ui } = view;
    if (!view.isDialog || ui?.parent !== this.standing) return view.takeApart();
    this.leaving.addChild(ui);
    if (!fillsStage(ui)) Tween.to(ui.scale, { x: 0.9, y: 0.9 }, CLOSE_MS, Ease.quadIn);
    Tween.to(ui, { alpha: 0 }, CLOSE_MS, Ease.quadIn, () => view.takeApart());
  }
}

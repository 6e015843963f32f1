import type { net } from '@gen/net';
import { DressResultViewUI } from '@gen/ui/dress/DressResultViewUI';
import { ClothingRemarkRefMgr } from '@/data/ref/ClothingRemarkRefMgr';
import { Ease, Tween } from '@/qj/engine';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { DressProxy } from './DressProxy';

export interface DressResult {
  info: net.ICmdClothingStageBattleInfo;
  /** The score that makes a full success. */
  target: number;
  /** Dresses again for the same occasion. */
  again?: () => void;
  /** Goes on after a success. */
  next?: () => void;
}

const TITLES = ['再想想', '过得去', '真不错', '满堂彩'];
const STARS = [1, 2, 3];
const STEP_MS = 220;

/** How a look was judged, and why. */
export class DressResultView extends BaseMediator<DressResultViewUI, DressResult> {
  static readonly NAME = 'DressResultView';

  init() {
    this.setViewComponent(new DressResultViewUI());
  }

  override onInitUI() {
    const { ui } = this;
    const { info, target, again, next } = this.getArgs();
    const { star, look } = info;
    const scores = info.scoreInfo ?? [];
    ui.room.background = DressProxy.re.backgroundId;
    ui.room.wear(look.clothingRefId ?? [], star > 0);
    ui.lbTitle.text = TITLES[star]!;
    ui.listStar.renderHandler = (image, _, needed: number) => {
      image.gray = needed > star;
      image.scale.set(0);
      Tween.to(image.scale, { x: 1, y: 1 }, STEP_MS * needed, Ease.backOut);
    };
    ui.listStar.array = STARS;
    ui.list.renderHandler = (cell, _, score) => cell.setData(score, target / scores.length);
    ui.list.array = scores;
    // The weakest style is the one to hear about.
    const [weakest] = [...scores].sort((a, b) => Number(a.score) - Number(b.score));
    const remarks = weakest ? ClothingRemarkRefMgr.it.getRemarks(weakest.styleRefId, star) : [];
    const remark = remarks[Math.floor(Math.random() * remarks.length)];
    ui.lbRemark.text = remark ? `${remark.judge}：“${remark.text}”` : '';
    ui.btnAgain.visible = !!again;
    ui.btnAgain.onClick(() => this.leave(again));
    ui.btnNext.label = next ? '继续' : '收下';
    ui.btnNext.onClick(() => this.leave(next));
  }

  private leave(then?: () => void) {
    this.onBtnClose();
    then?.();
  }
}

/*
 * Shows a feature picked at random as an ad and counts its seconds down. Closing hands the result
 * to the callback that came as the argument, and the seconds left decide whether it counts as
 * watched.
 */
import { HouseAdViewUI } from '@gen/ui/ad/HouseAdViewUI';
import { PathUtil } from '@/data/PathUtil';
import { FunctionOpenRefMgr } from '@/data/ref/FunctionOpenRefMgr';
import type { AdResult } from '@/login/SdkPlatform';
import { pick } from '@/qj/util/chance';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { AD_SECONDS } from './adRules';

/** The city's own ad for one of its features. Whoever closes it early has not watched it. */
export class HouseAdView extends BaseMediator<HouseAdViewUI, (result: AdResult) => void> {
  static readonly NAME = 'HouseAdView';

  private left = AD_SECONDS;

  init() {
    this.toDialog(true, false);
    this.setViewComponent(new HouseAdViewUI());
  }

  override onInitUI() {
    const { imgIcon, lbName, lbDesc, timer } = this.ui;
    const features = FunctionOpenRefMgr.it.getForeshowRefs();
    // The table must foreshow at least one feature, as the pick is taken apart at once.
    const { refId, icon, desc } = pick(features)!;
    imgIcon.skin = PathUtil.getItem(icon);
    lbName.text = FunctionOpenRefMgr.it.getFunctionOpenRefById(refId)!.name;
    lbDesc.text = desc;
    timer.loop(1000, this.tick);
  }

  /**
   * An arrow kept in a field, so that loop and clear are given the same function.
   */
  private readonly tick = () => {
    this.left--;
    this.closesByKey = !this.left;
    this.draw();
    // The count has to stop at 0: at -1 it would be truthy again, and a watched ad would be
    // reported as unwatched.
    if (!this.left) this.ui.timer.clear(this.tick);
  };

  override draw() {
    this.ui.lbTime.text = this.left ? `${this.left}秒后可获得奖励` : '已获得奖励，可以关闭';
  }

  override finalClose() {
    this.getArgs()({ isAdReady: 1, success: this.left ? 0 : 1 });
  }
}

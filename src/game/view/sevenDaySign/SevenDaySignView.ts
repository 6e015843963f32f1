/*
 * Shows the sign rewards with the last one set apart as a suit on a model. onInitUI fills what
 * stays the same while the view is open, and draw fills what depends on logins and claims, reading
 * it from SevenDaySignProxy. The button claims all that waits, not just the day named on it.
 */
import { CmdCode } from '@gen/net';
import { SevenDaySignViewUI } from '@gen/ui/sevenDaySign/SevenDaySignViewUI';
import { eOpenRefId } from '@/data/constants';
import { ClothingSuitRefMgr } from '@/data/ref/ClothingSuitRefMgr';
import { SevenSignRefMgr } from '@/data/ref/WelfareRefs';
import { UIHelper } from '@/game/view/common/UIHelper';
import { DressHelper } from '@/game/view/dress/DressHelper';
import { DressUtil } from '@/game/view/dress/DressUtil';
import { claimAll } from '@/game/view/item/showReward';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import type { ClickEvent } from '@/qj/engine';
import { RPMgr } from '@/qj/redpoint/RPMgr';
import { BaseSubMediator } from '@/qj/window/BaseSubMediator';
import { SevenDaySignProxy } from './SevenDaySignProxy';
import { dayName, suitOf } from './sevenDays';

/** The first seven days: six presents, and a suit for whoever stays. */
export class SevenDaySignView extends BaseSubMediator<SevenDaySignViewUI> {
  static readonly NAME = 'SevenDaySignView';
  static readonly fnId = eOpenRefId.sevenDaySign;

  /**
   * Taken once when the view is made; the table must have at least one row, and its last row must
   * carry the suit.
   */
  private readonly last = SevenSignRefMgr.it.getRefs().at(-1)!;

  init() {
    this.setViewComponent(new SevenDaySignViewUI());
  }

  override listNotificationInterests() {
    return [CmdCode.SevenDaySignInfo, CmdCode.SevenDaySign];
  }

  override onInitUI() {
    const { boxModel, lbSuit, imgStar, lbSuitDay, btnGet } = this.ui;
    const suitId = suitOf(this.last);
    // The suit must exist in the suit table, as its name and star are read without a check.
    const { name, star } = ClothingSuitRefMgr.it.getClothingSuitRefById(suitId)!;
    DressHelper.putModelWithSuit(boxModel, suitId);
    boxModel.onClick(() => DressUtil.openSuitPreview(suitId));
    lbSuit.text = name;
    DressUtil.setStarByCount(imgStar, star);
    lbSuitDay.text = `${dayName(this.last.refId)}送`;
    btnGet.onClick(event => this.claim(event));
  }

  override draw() {
    const { list, btnGet, lbLeft } = this.ui;
    const { ready, cumulativeLoginDays, waiting } = SevenDaySignProxy.re;
    // With a last refId of 7 and 5 logins, 2 days are left; from the seventh login on it is 0 or
    // less and the text changes.
    const left = this.last.refId - cumulativeLoginDays;
    // The last row is left out of the list because the model and lbSuitDay already show it.
    list.array = SevenSignRefMgr.it.getRefs().slice(0, -1);
    btnGet.skin = ready ? 'btn-yellow' : 'btn-grey';
    // Two or more waiting offers to take all at once, one names its day, none asks to come back
    // tomorrow.
    btnGet.label = waiting.length > 1 ? '一键领取' : ready ? `领取${dayName(ready.refId)}` : '明天再来';
    RPMgr.setIcon(!!ready, btnGet);
    lbLeft.text = left > 0 ? `再登录${left}天` : '今天就能领';
  }

  private claim({ target }: ClickEvent) {
    const { re } = SevenDaySignProxy;
    // The button stays clickable when grey, so a click with nothing waiting is answered with a tip
    // and sends no request.
    if (!re.ready) return UIHelper.showTips('明天的那份还没到');
    BeMgr.it.bindCode(target, CmdCode.SevenDaySign);
    // The waiting rows go in as a function, so each call reads them anew after sendSevenDaySign
    // has replaced the received list.
    return claimAll(
      () => re.waiting,
      ({ refId }) => re.sendSevenDaySign(refId),
    );
  }
}

/*
 * Draws the page of one wish stage and starts draws from its two buttons. The stage and the two
 * red-dot paths come in as arguments, and draw reads prices, free time and promise afresh from
 * them and from DrawProxy. Broadcasts about items and draws pass through redraw, which holds still
 * during a draw, while a change of tab draws at once.
 */
import { CmdCode, net } from '@gen/net';
import { WishTreeSubViewUI } from '@gen/ui/wishtree/sub/WishTreeSubViewUI';
import { UserLocalStore } from '@/data/UserLocalStore';
import { UIHelper } from '@/game/view/common/UIHelper';
import { DrawProxy } from '@/game/view/draw/DrawProxy';
import { askToDraw, costOf, drawOn } from '@/game/view/draw/drawOn';
import { RPMgr } from '@/qj/redpoint/RPMgr';
import { BaseSubMediator } from '@/qj/window/BaseSubMediator';
import type { Tree } from '../WishTreeLogic';

const { FreeSummon, OnceSummon, TenSummon } = net.WishTreeCostType;

/** One kind of wish: what it costs, when it is free, and what is promised. */
export class WishTreeSubView extends BaseSubMediator<WishTreeSubViewUI, Tree> {
  static readonly NAME = 'WishTreeSubView';

  init() {
    this.setViewComponent(new WishTreeSubViewUI());
  }

  override listNotificationInterests() {
    return [CmdCode.ItemBc, CmdCode.DrawBc];
  }

  override onInitUI() {
    const { ui } = this;
    const { stage, free, ten } = this.getArgs();
    const skipKey = stage.skipKey ?? UserLocalStore.Wish_Ani_Skip;
    // Asks at the tap whether a wish is free, not when the page was drawn, since the free time may
    // have come in between. A free wish goes straight to drawOn, without askToDraw.
    UIHelper.bindClick(ui.btnOnce, event =>
      DrawProxy.re.isFree(stage.pool) ? drawOn(stage, FreeSummon, event) : askToDraw(stage, OnceSummon, event),
    );
    UIHelper.bindClick(ui.btnTen, event => askToDraw(stage, TenSummon, event));
    RPMgr.setNode(ui.btnOnce, free);
    RPMgr.setNode(ui.btnTen, ten);
    ui.checkSkip.onChange = () => UserLocalStore.set(skipKey, ui.checkSkip.selected);
  }

  override handleNotification() {
    this.redraw();
  }

  override redraw() {
    // A call during a draw is dropped, not kept for later.
    if (!DrawProxy.re.isDrawing) this.draw();
  }

  override byTabChanged() {
    this.draw();
  }

  override draw() {
    const { ui } = this;
    const { stage } = this.getArgs();
    const { pool } = stage;
    const { re } = DrawProxy;
    const isFree = re.isFree(pool);
    ui.checkSkip.selected = UserLocalStore.isOn(stage.skipKey ?? UserLocalStore.Wish_Ani_Skip);
    ui.btnOnce.skin = isFree ? 'btn-green' : 'btn-blue';
    ui.btnOnce.label = isFree ? '免费许愿' : '许愿一次';
    ui.btnOnce.labelY = isFree ? -4 : -20;
    ui.costOnce.visible = !isFree;
    ui.costOnce.setData(costOf(stage, OnceSummon));
    ui.costTen.setData(costOf(stage, TenSummon));
    const freeTime = re.getFreeTime(pool);
    // The countdown appears only if the next free wish comes before the pool ends; a pool without
    // an end accepts every finite time.
    ui.lbFree.visible = !isFree && freeTime < (pool.until ?? Number.POSITIVE_INFINITY);
    if (ui.lbFree.visible) ui.lbFree.setData(freeTime, '{0}后免费一次', () => this.draw());
    ui.barSure.visible = ui.lbSure.visible = !!pool.sure;
    if (!pool.sure) return;
    const left = re.getDrawsToSure(pool);
    ui.lbSure.text = left > 1 ? `再许${left}次` : '下一次';
    // With within at 50, 50 draws left give 0, 11 left give 0.8, and 1 left fills the bar.
    ui.barSure.value = 1 - (left - 1) / pool.sure.within;
    ui.barSure.label = `必得${pool.sure.name}`;
  }
}

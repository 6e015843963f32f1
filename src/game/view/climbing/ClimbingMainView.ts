/*
 * Shows the mountain with the keeper of the next stage, lets the player pass him, and opens the
 * chests earned on the way. What is shown comes from ClimbingProxy through `climb`, and draw turns
 * it into texts, colours and buttons. A pass runs in a fixed order: check, ask the server, play
 * the walk, then draw the new state. Meanwhile `isWalking` holds draw back, so that the picture
 * does not jump ahead of the walk.
 */
import { CmdCode, net } from '@gen/net';
import { ClimbingMainViewUI } from '@gen/ui/climbing/ClimbingMainViewUI';
import { eGetWayType, eOpenRefId, eSystemType } from '@/data/constants';
import { Language } from '@/data/Language';
import { MathUtil } from '@/data/MathUtil';
import { NotifyName } from '@/data/NotifyName';
import { CommonRewardPreviewDialog } from '@/game/view/common/CommonRewardPreviewDialog';
import { GetWayMgr } from '@/game/view/common/GetWayMgr';
import { UIHelper } from '@/game/view/common/UIHelper';
import { playMoment } from '@/game/view/draw/moment';
import { SceneMediator } from '@/game/view/dynamicActivity/SceneMediator';
import { FightUtil } from '@/game/view/fight/FightUtil';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { showReward } from '@/game/view/item/showReward';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import type { UIComponent } from '@/qj/engine';
import { ViewMgr } from '@/qj/window/ViewMgr';
import { Sound } from '@/sound/Sound';
import { ClimbingProxy } from './ClimbingProxy';

/** A mountain of ten stops. Nobody fights: whoever is strong enough is let by. */
export class ClimbingMainView extends SceneMediator<ClimbingMainViewUI> {
  static readonly NAME = 'ClimbingMainView';
  static readonly fnId = eOpenRefId.Climbing;
  protected override readonly goneText = Language.x128;

  /** While the player walks, the picture is behind what the server knows. */
  private isWalking = false;

  init() {
    this._atlasNames = ['climbing'];
    this.setViewComponent(new ClimbingMainViewUI());
  }

  getActivityType() {
    return net.CmdEnumActivityType.Climbing;
  }

  override listNotificationInterests() {
    // The player's own power decides whether a keeper lets him by, so a change of it matters here
    // as much as one of the activity.
    return [CmdCode.PlayerDynamicInfoChangeBc, NotifyName.FIGHT_ATTR_CHANGE];
  }

  /**
   * Wraps the activity anew at each read, so take it once per step and read it again after a
   * request. It may be used only while the activity exists, which is why draw checks that first.
   */
  private get climb() {
    return ClimbingProxy.re.getClimbingVO()!;
  }

  override onInitUI() {
    const { ui, climb } = this;
    this.drawTop(eSystemType.climbing);
    ui.mountain.setData(climb);
    ui.mountain.lookAt(climb.passed);
    UIHelper.bindClick(ui.btnTrain, event => GetWayMgr.it.pushMediatorOfId(eGetWayType.TALENT, undefined, event));
    UIHelper.bindClick(ui.btnPass, ({ target }) => this.pass(target));
    UIHelper.bindClick(ui.lbChests, ({ target }) => this.openChests(target));
    if (climb.keeper) ui.mountain.say(climb.keeper.refId, climb.keeper.text);
    ui.mountain.sing(climb.passed);
  }

  override askServer() {
    ClimbingProxy.re.sendClimbingInfo(this.climb.info.activityId);
  }

  override draw() {
    // News that arrives during the walk is not drawn; pass catches up with a draw of its own when
    // the walk is over.
    if (this.isWalking || !this.activity) return;
    const { ui, climb, isGoing } = this;
    const { keeper, passed, stages, waitingChests, isTired } = climb;
    // On the summit there is no keeper left. The last stage then lends its picture and its words
    // for the beaten.
    const shown = keeper ?? stages.at(-1)!;
    ui.mountain.show(climb, () => this.openChests(ui.lbChests));
    // A look is either the number of a talent head or a complete skin path.
    ui.imgKeeper.skin = typeof shown.look === 'number' ? `ui/talent/head/${shown.look}.png` : shown.look;
    ui.lbKeeper.text = keeper ? shown.keeper : '到顶了';
    ui.lbText.text = keeper ? shown.text : shown.beaten;
    ui.boxPower.visible = !!keeper;
    ui.lbPower.text = MathUtil.brief(climb.keeperPower);
    ui.lbMine.text = MathUtil.brief(FightUtil.getTotalTalentPower());
    ui.lbMine.color = climb.isStrongEnough ? '#1EA009' : '#EE423F';
    ui.listReward.array = keeper ? ItemUtils.design2itemList(shown.reward) : [];
    ui.lbReward.text = keeper ? '过了这层' : '别喊，回声在午睡';
    ui.lbChests.text = waitingChests.length ? `箱子 ${waitingChests.length}` : '看看箱子';
    ui.lbChests.color = waitingChests.length ? '#1EA009' : '#94674A';
    ui.btnPass.visible = ui.btnTrain.visible = !!keeper;
    // Grey does not mean disabled: the click still reaches pass, which tells the player why he
    // cannot go on.
    ui.btnPass.skin = isGoing && !isTired ? 'btn-yellow' : 'btn-grey';
    // The first case that fits wins: not running, tired for today, one stage before the top,
    // otherwise the usual words. With ten stages the last keeper's label appears at passed 9.
    ui.btnPass.label = !isGoing
      ? Language.p181
      : isTired
        ? this.goesOnTomorrow
          ? '明天接着爬'
          : '今晚散场'
        : passed === stages.length - 1
          ? '坐一会儿'
          : '借过一下';
  }

  private async pass(target: UIComponent) {
    const { ui, climb } = this;
    // The keeper is remembered from before the request, since the walk and the farewell belong to
    // him and not to the one who comes next.
    const { keeper, info } = climb;
    if (!keeper) return;
    if (!this.isGoing) return UIHelper.showTips(Language.p181);
    if (climb.isTired)
      return UIHelper.showTips(
        this.goesOnTomorrow ? '今天爬够了，歇歇脚，明天接着爬' : '今天爬够了。今晚散场，坐下听完这一曲',
      );
    if (!climb.isStrongEnough) return UIHelper.showTips('还上不去。先练练，山不会趁夜长高');
    BeMgr.it.bindCode(target, CmdCode.ClimbingPass);
    // Set before the request, because news of the progress may arrive before the reply does.
    this.isWalking = true;
    try {
      const { reward } = await ClimbingProxy.re.sendPass(info.activityId);
      // The player may have closed the view while waiting. He then misses the sound and the walk,
      // but the reward below is shown all the same.
      if (this.isOpen) {
        Sound.play('taskDone');
        ui.mountain.say(keeper.refId, keeper.beaten);
        await playMoment(ui, ui.mountain.climb(keeper.refId), () => {});
      }
      showReward(reward);
    } finally {
      // Also reached when the request fails; otherwise draw would return early from then on.
      this.isWalking = false;
    }
    // A failed request never gets here, as its error leaves the method after the finally block.
    if (!this.isOpen) return;
    this.draw();
    ui.mountain.lookAt(this.climb.passed);
    ui.mountain.sing(this.climb.passed);
  }

  private async openChests(target: UIComponent) {
    const { waitingChests, chests, info } = this.climb;
    // With nothing to open, a click previews the first chest that is not finished, together with
    // the stage it waits for. Once all are finished, only a tip is left.
    if (!waitingChests.length) {
      const next = chests.find(({ state }) => state !== net.TaskState.Finished);
      if (!next) return UIHelper.showTips('箱子都开过了，里头睡着一只袜子');
      const itemList = ItemUtils.design2itemList(next.ref.reward);
      return ViewMgr.it.push(CommonRewardPreviewDialog, {
        desc: `过了第${next.ref.targetValue}层，歇脚的时候打开`,
        itemList,
      });
    }
    BeMgr.it.bindCode(target, CmdCode.ClimbingChest);
    // The request names the activity but no single chest; the reward shown is whatever the reply
    // holds.
    showReward((await ClimbingProxy.re.sendChest(info.activityId)).reward);
  }
}

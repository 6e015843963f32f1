/*
 * Lets the player choose one of three ways, then uncovers all of them before the reward is
 * celebrated. The server's reply arrives twice: as a notification, which reveals the ways or
 * closes the dialog, and as the awaited answer in choose, which matters only if the dialog is shut
 * by then. Asking and revealing must use the same rotation, or the wrong way would be marked as
 * chosen. The reward waits in a field until the timer or the closing hands it to celebrate.
 */
import { CmdCode, type net } from '@gen/net';
import { EventSelectDialogUI } from '@gen/ui/silkRoad/EventSelectDialogUI';
import { eOpenRefId } from '@/data/constants';
import { Language } from '@/data/Language';
import { NotifyName } from '@/data/NotifyName';
import { SilkRoadRefMgr } from '@/data/ref/SilkRoadRefMgr';
import { UIHelper } from '@/game/view/common/UIHelper';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import type { ItemVO } from '@/game/view/item/ItemVO';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import { Ease, Tween, type UIComponent, wantsStillness } from '@/qj/engine';
import type { Notification } from '@/qj/facade/Notification';
import { pick } from '@/qj/util/chance';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { meet, passOn } from './roadFrame';
import { SilkRoadProxy } from './SilkRoadProxy';
import { RoadEventType, rewardRowOf } from './silkRules';

const WAYS = 3;
const TURN_EVERY_MS = 90;
const LOOK_MS = 1300;
const WALK = { far: 420, ms: 900 };

/** A fork: three ways, and nobody knows what lies on them. */
export class EventSelectDialog extends BaseMediator<EventSelectDialogUI, net.CmdSilkRoadEventInfo> {
  static readonly NAME = 'EventSelectDialog';
  static readonly fnId = eOpenRefId.SilkRoad;

  /** So the best way is not always on the same side. */
  private readonly rotation = Math.floor(Math.random() * 100);
  /** One tap decides. */
  private chosen?: number;
  /** What the way has brought, until it is celebrated. */
  private reward: ItemVO[] = [];

  init() {
    this.toDialog();
    this.setViewComponent(new EventSelectDialogUI());
  }

  override listNotificationInterests() {
    return [CmdCode.SilkRoadDealEvent, NotifyName.DIALOG_CLOSE];
  }

  override handleNotification(notification: Notification) {
    if (notification.getName() === NotifyName.DIALOG_CLOSE) {
      // The reward window closing ends this dialog too; other dialogs that close are ignored.
      if (notification.getBody() === 'ItemRewardDialog') this.destroy();
      return;
    }
    const reply = notification.getBody<net.CmdSilkRoadDealEventRspMsg>();
    // A reply to giving up has nothing to reveal. This also closes the dialog after the give-up
    // button, whose handler only sends the request.
    if (reply.giveUp) this.destroy();
    else this.reveal(reply);
  }

  override onInitUI() {
    const { ui } = this;
    const event = this.getArgs();
    if (!rewardRowOf(event)) return this.destroy();
    meet(this);
    const type = SilkRoadRefMgr.it.getTypeRef(RoadEventType.choice)!;
    const texts = [type.selectDesc1, type.selectDesc2, type.selectDesc3];
    const icons = [type.selectIcon1, type.selectIcon2, type.selectIcon3];
    ui.lbDesc.text = Language.y67;
    ui.listWay.renderHandler = (cell, index) =>
      cell.showWay(texts[index]!, `ui/silkRoad/${icons[index]}.png`, () => this.choose(index, cell.btnWay));
    ui.listWay.array = texts;
    ui.btnGiveUp.onClick(click => passOn(event, click));
  }

  private indexOf(way: number) {
    // Turns a place on the screen into the server's index. With rotation 47 the ways 0, 1 and 2
    // become 2, 0 and 1.
    return (this.rotation + way) % WAYS;
  }

  private async choose(way: number, target: UIComponent) {
    // Compared with undefined because the first way is 0, which a plain truth test would take for
    // no choice.
    if (this.chosen !== undefined) return;
    this.chosen = way;
    BeMgr.it.bindCode(target, CmdCode.SilkRoadDealEvent);
    const answer = SilkRoadProxy.re.send7005(this.getArgs().eventUniqueId, false, this.indexOf(way));
    const reply = await answer.catch(refusal => {
      // After a refusal the ways can be tapped again; the error is passed on.
      this.chosen = undefined;
      throw refusal;
    });
    // An open dialog celebrates through reveal, so showing the reward here as well would present
    // it twice.
    if (this.isShut) UIHelper.showRewardView(ItemUtils.server2itemList(reply.reward));
  }

  private reveal({ index, reward, selectEventReward }: net.CmdSilkRoadDealEventRspMsg) {
    const { ui } = this;
    // Sorted as a copy, which leaves the reply untouched for its other readers. The sorted
    // positions must match the indices 0 to 2 that indexOf yields.
    const options = [...selectEventReward].sort((a, b) => a.index - b.index);
    for (let way = 0; way < WAYS; way++) {
      const items = ItemUtils.server2itemList(options[this.indexOf(way)]!.reward);
      // The ways turn one after another, at 90, 180 and 270 ms.
      ui.listWay.getCell(way)!.reveal(items, index === this.indexOf(way), (way + 1) * TURN_EVERY_MS);
    }
    ui.btnGiveUp.visible = false;
    ui.lbDesc.text = Language.y68;
    this.leave();
    this.reward = ItemUtils.server2itemList(reward);
    // The ways turn over before it is celebrated.
    ui.timer.once(wantsStillness() ? 0 : LOOK_MS, this.celebrate);
  }

  private readonly celebrate = () => {
    const { reward } = this;
    // Emptied before showing, so the second call, from the timer or from onClose, finds nothing to
    // celebrate.
    this.reward = [];
    if (reward.length) UIHelper.showRewardView(reward);
  };

  override onClose() {
    // Closing before the timer fires would otherwise skip the celebration.
    this.celebrate();
  }

  /** The camel goes that way. What it met there is told on the map. */
  private leave() {
    const { good, fair } = SilkRoadRefMgr.it.getWeightRef(this.getArgs().eventRefId)!;
    // Way 0 takes the good line and way 1 the fair one. Way 2 lies past the end of the pair and
    // gets a random camel line.
    SilkRoadProxy.re.word = [good, fair][this.chosen!] ?? pick(SilkRoadRefMgr.it.getLines('camel'))!;
    const { imgCamel } = this.ui;
    imgCamel.skin = 'ui/silkRoad/camel-sure.png';
    if (wantsStillness()) return;
    // Only way 1 leads to the right; ways 0 and 2 both walk left.
    const way = this.chosen === 1 ? 1 : -1;
    if (way > 0) {
      imgCamel.scale.x = -1;
      // Mirroring flips the picture over its origin, so with the origin at the left edge it must
      // move by its own width to stay in place.
      imgCamel.x += imgCamel.width;
    }
    Tween.to(imgCamel, { x: imgCamel.x + way * WALK.far, alpha: 0 }, WALK.ms, Ease.quadIn);
  }
}

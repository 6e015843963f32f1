/*
 * Shows one chosen pot with its yard, words and button, and lets the player buy or empty it.
 * `onInitUI` chooses the pot first, because `draw`, the list's renderer and `tap` all read
 * `chosen`; selecting a card changes it and draws again. What the player owns and what is waiting
 * is asked of `CornucopiaProxy` at each draw and tap, not kept here.
 */
import { CmdCode, net } from '@gen/net';
import { CornucopiaViewUI } from '@gen/ui/recharge/CornucopiaViewUI';
import { eOpenRefId, eSystemType } from '@/data/constants';
import { Language } from '@/data/Language';
import { UIHelper } from '@/game/view/common/UIHelper';
import { offerOf, productOf, takeOffer } from '@/game/view/dynamicActivity/offers';
import { SceneMediator } from '@/game/view/dynamicActivity/SceneMediator';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { showReward } from '@/game/view/item/showReward';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import type { ClickEvent } from '@/qj/engine';
import { CornucopiaProxy } from './CornucopiaProxy';
import type { PotRef } from './potRules';

/** Three pots that are full again every morning, and the yard where one sees why. */
export class CornucopiaView extends SceneMediator<CornucopiaViewUI> {
  static readonly NAME = 'ComucopiaView';
  static readonly fnId = eOpenRefId.Cornucopia;
  protected override readonly goneText = '盆空了。拿去种棵葱，也挺好';

  private chosen?: PotRef;

  init() {
    this._atlasNames = ['cornucopia'];
    this.setViewComponent(new CornucopiaViewUI());
  }

  getActivityType() {
    return net.CmdEnumActivityType.cornucopia;
  }

  override listNotificationInterests() {
    return [CmdCode.PlayerDynamicInfoChangeBc];
  }

  override onInitUI() {
    const { ui } = this;
    const { re } = CornucopiaProxy;
    this.drawTop(eSystemType.cornucopia);
    const mine = re.pots.filter(({ refId }) => re.getDay(refId));
    // The first own pot with something in it comes first, then the first own one, then the second
    // on offer. With pots 1 and 3 owned and only 3 filled, 3 is chosen. Without pots it stays
    // undefined, and `draw` stops early.
    this.chosen = mine.find(({ refId }) => re.getWaiting(refId)) ?? mine[0] ?? re.pots[1];
    ui.listPot.renderHandler = (cell, _, pot: PotRef) => cell.setData(pot, pot === this.chosen);
    ui.listPot.onSelect = (_, pot: PotRef) => {
      this.chosen = pot;
      this.draw();
    };
    UIHelper.bindClick(ui.btnPot, event => this.tap(event));
    re.see();
  }

  override draw() {
    const { ui, chosen } = this;
    const { re } = CornucopiaProxy;
    if (!chosen || !this.activity) return;
    const { refId, name, words } = chosen;
    const waiting = re.getWaiting(refId);
    const isMine = re.getDay(refId) > 0;
    const days = re.getDays(refId);
    const aDay = ItemUtils.design2itemList(days[0]!.ref.reward).map(({ itemName, count }) => `${itemName}${count}`);
    const isEmpty = days.every(({ state }) => state === net.TaskState.Finished);
    // The cloth lies only on an own pot with nothing waiting. One that isn't bought yet stays
    // open, with the neighbours around it.
    ui.yard.show(refId, isMine && !waiting);
    ui.listPot.array = [...re.pots];
    ui.lbWords.text = !isMine
      ? words
      : isEmpty
        ? '盆空了。拿去种棵葱，也挺好'
        : waiting
          ? '今天的满了，来端，端平'
          : '今天端过了。盖上布，明天再掀';
    ui.lbDays.text = `每天${aDay.join('、')}，一共${days.length}天`;
    // Waiting is asked first, so what is left in an own pot can still be taken after the sale has
    // ended. Grey means that there is nothing to take or to buy now, yellow that the pot is for
    // sale.
    ui.btnPot.skin = waiting ? 'btn-green' : isMine || !this.isGoing ? 'btn-grey' : 'btn-yellow';
    if (waiting) ui.btnPot.label = waiting > 1 ? `端走${waiting}天的` : '端走今天的';
    else if (isMine) ui.btnPot.label = isEmpty ? '都端完了' : '明天再来';
    else if (!this.isGoing) ui.btnPot.label = Language.p181;
    else ui.btnPot.label = `${productOf(offerOf(this.activity, 'cornucopiaRef', chosen))!.price} 端走${name}`;
  }

  /**
   * Asks in the same order of cases as the button was drawn, but with the state at the moment of
   * the tap. A pot that isn't owned leads to its offer, an own one without anything waiting only
   * to a tip.
   */
  private async tap(event: ClickEvent) {
    const { re } = CornucopiaProxy;
    const { refId } = this.chosen!;
    if (!re.getDay(refId)) return takeOffer(offerOf(this.activity!, 'cornucopiaRef', this.chosen!), event);
    if (!re.getWaiting(refId)) return UIHelper.showTips('今天端过了。盖上布，明天再掀');
    // Bound before the request goes out, so that the button is already tied to this command when
    // the answer comes.
    BeMgr.it.bindCode(event.target, CmdCode.CornucopiaTake);
    showReward((await re.sendTake(refId)).reward);
  }
}

/*
 * Lists the shop events that wait for an answer, and lets the player open cards for new ones or
 * answer all at once. askServer requests the events and draw reads them from BuildingProxy, so the
 * buttons act through that proxy and keep no list here. answerAll goes through the events one by
 * one and gathers the rewards; useCard opens cards and then requests the events again.
 */
import { CmdCode } from '@gen/net';
import { LeafEventViewUI } from '@gen/ui/leafEvent/LeafEventViewUI';
import { eBUILDING_RANDOM_EVENT_TYP, eCURRENCY_INITIAL_TYPE, eOpenRefId } from '@/data/constants';
import { Language } from '@/data/Language';
import { BuildingRandomEventRefMgr } from '@/data/ref/BuildingRandomEventRefMgr';
import { BuildingProxy } from '@/game/view/building/BuildingProxy';
import { WAITING_EVENTS } from '@/game/view/building/operations';
import { OpenMgr } from '@/game/view/common/OpenMgr';
import { showCurrencies } from '@/game/view/common/showCurrencies';
import { UIHelper } from '@/game/view/common/UIHelper';
import { ItemProxy } from '@/game/view/item/ItemProxy';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { ItemVO } from '@/game/view/item/ItemVO';
import { showReward } from '@/game/view/item/showReward';
import { TalentProxy } from '@/game/view/talent/TalentProxy';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import type { ClickEvent } from '@/qj/engine';
import { visit } from '@/qj/util/visit';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { shownReward } from './eventTexts';

const { DIAMONDS, DOLLAR, LeafEventCard } = eCURRENCY_INITIAL_TYPE;

/** What has happened in the shops and waits for the player. */
export class LeafEventView extends BaseMediator<LeafEventViewUI> {
  static readonly NAME = 'LeafEventView';
  static readonly fnId = eOpenRefId.LeafEvent;

  init() {
    this.setViewComponent(new LeafEventViewUI());
  }

  override listNotificationInterests() {
    return [CmdCode.BuildingRandomEventInfo, CmdCode.BuildingRandomEventComplete];
  }

  override onInitUI() {
    const { ui } = this;
    ui.btnTips.visible = false;
    showCurrencies(ui, [DIAMONDS, DOLLAR, LeafEventCard]);
    UIHelper.bindClick(ui.btnCard, event => this.useCard(event));
    UIHelper.bindClick(ui.btnAuto, event => this.answerAll(event));
    // Pending events and the number of cards are read anew every second, so the list, the hint and
    // the button's colour follow changes while the view is open.
    ui.timer.loop(1000, () => this.draw());
  }

  override askServer() {
    BuildingProxy.re.sendBuildingRandomEventInfo();
  }

  override draw() {
    const { list, boxEmpty, btnAuto } = this.ui;
    list.array = BuildingProxy.re.pendingEvents;
    boxEmpty.visible = !list.array.length;
    boxEmpty.lbEmptyHint.text = new ItemVO(LeafEventCard).isEnough
      ? '打开一封花笺，马上就有新鲜事'
      : '店铺里风平浪静，过一会儿再来看看';
    btnAuto.skin = list.array.length ? 'btn-yellow' : 'btn-grey';
  }

  /** Answers everything without spending: the first option, or whoever is likeliest to succeed. */
  private async answerAll({ target }: ClickEvent) {
    if (!OpenMgr.it.checkTipsOpen(eOpenRefId.leafEventAuto)) return;
    const { during } = visit();
    const items: ItemVO[] = [];
    BeMgr.it.bindCode(target, CmdCode.BuildingRandomEventComplete);
    for (const { eventRefId } of BuildingProxy.re.pendingEvents) {
      const { type } = BuildingRandomEventRefMgr.it.getEventRefById(eventRefId)!;
      const [likeliest] = TalentProxy.re.getDispatchScreen(eventRefId);
      // A choice event is answered with option 1; any other needs a talent, the first that
      // getDispatchScreen gives. Without one, chosen is undefined and the event is left waiting.
      const chosen = type === eBUILDING_RANDOM_EVENT_TYP.choice ? 1 : likeliest?.talentRefId;
      if (!chosen) continue;
      // One that is over by now takes nothing from the others.
      const answer = BuildingProxy.re.sendBuildingRandomEventComplete(0, eventRefId, chosen);
      // Each reply is awaited before the next request goes out. A failed one becomes null and is
      // passed over, so what was gathered before still reaches showReward.
      const reply = await during(answer.catch(() => null));
      if (!reply) continue;
      const { reward } = reply;
      ItemUtils.addItem(items, ItemUtils.server2itemList(shownReward(reward)));
    }
    // The tip appears when nothing was gathered, be it for want of events, of talents to send or
    // of successful replies.
    if (items.length) showReward(items);
    else UIHelper.showTips(Language.p561);
  }

  /** Opens as many as there is room for. With none left the server says so. */
  private async useCard({ target }: ClickEvent) {
    if (!OpenMgr.it.checkTipsOpen(eOpenRefId.leafEvent)) return;
    const card = new ItemVO(LeafEventCard);
    if (!card.isEnough) return UIHelper.showItemGetWay(card, LeafEventView.NAME);
    BeMgr.it.bindCode(target, CmdCode.ItemUse);
    const room = WAITING_EVENTS - BuildingProxy.re.pendingEvents.length;
    // With room for 5 and 3 cards, 3 are opened; with 8 cards, 5. Without room the lower bound
    // asks for 1 instead of 0 or less, so that the server still has a request to answer.
    await ItemProxy.re.sendItemUse(LeafEventCard, Math.max(Math.min(room, card.getBagCount()), 1));
    BuildingProxy.re.sendBuildingRandomEventInfo();
  }
}

import { CmdCode } from '@gen/net';
import { LeafEventViewUI } from '@gen/ui/leafEvent/LeafEventViewUI';
import { eBUILDING_RANDOM_EVENT_TYP, eCURRENCY_INITIAL_TYPE, eOpenRefId } from '@/data/constants';
import { Language } from '@/data/Language';
import { BuildingRandomEventRefMgr } from '@/data/ref/BuildingRandomEventRefMgr';
import { BuildingProxy } from '@/game/view/building/BuildingProxy';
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
    this.fitItemsTopHeight = [ui.boxTop, ui.imgPage, ui.list];
    ui.btnTips.visible = false;
    showCurrencies(ui, [DIAMONDS, DOLLAR, LeafEventCard]);
    UIHelper.bindClick(ui.btnCard, event => this.useCard(event));
    UIHelper.bindClick(ui.btnAuto, event => this.answerAll(event));
    ui.timer.loop(1000, () => this.draw());
  }

  override askServer() {
    BuildingProxy.re.sendBuildingRandomEventInfo();
  }

  override draw() {
    const { list, boxEmpty } = this.ui;
    list.array = BuildingProxy.re.pendingEvents;
    boxEmpty.visible = !list.array.length;
  }

  /** Answers everything without spending: the first option, or whoever is likeliest to succeed. */
  private async answerAll({ target }: ClickEvent) {
    if (!OpenMgr.it.checkTipsOpen(eOpenRefId.leafEventAuto)) return;
    const items: ItemVO[] = [];
    BeMgr.it.bindCode(target, CmdCode.BuildingRandomEventComplete);
    for (const { eventRefId } of BuildingProxy.re.pendingEvents) {
      const { type } = BuildingRandomEventRefMgr.it.getEventRefById(eventRefId)!;
      const people = TalentProxy.re.getDispatchScreen(eventRefId).sort((a, b) => b.successRate - a.successRate);
      const chosen = type === eBUILDING_RANDOM_EVENT_TYP.choice ? 1 : people[0]?.talentRefId;
      if (!chosen) continue;
      // One that is over by now takes nothing from the others.
      const reply = await BuildingProxy.re.sendBuildingRandomEventComplete(0, eventRefId, chosen).catch(() => null);
      if (!reply) continue;
      const { reward } = reply;
      ItemUtils.addItem(items, ItemUtils.server2itemList(shownReward(reward)));
    }
    if (items.length) showReward(items);
    else UIHelper.showTips(Language.p561);
  }

  private async useCard({ target }: ClickEvent) {
    if (!OpenMgr.it.checkTipsOpen(eOpenRefId.leafEvent)) return;
    const card = new ItemVO(LeafEventCard);
    if (!card.isEnough) return UIHelper.showItemGetWay(card, LeafEventView.NAME);
    BeMgr.it.bindCode(target, CmdCode.ItemUse);
    await ItemProxy.re.sendItemUse(LeafEventCard, 1);
    BuildingProxy.re.sendBuildingRandomEventInfo();
  }
}

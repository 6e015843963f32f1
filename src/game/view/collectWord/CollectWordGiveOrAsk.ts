/*
 * Lists friends on one tab and guild members on the other, either to give them the chosen word or
 * to ask them for it; the mode argument decides which of two lists is seen. The word is not an
 * argument but is read from the proxy's curSelectWordId, so it must be chosen before the dialog
 * opens. Selecting a tab fetches its list once and keeps it. After that, replies and pushes change
 * the counts in the kept rows and refresh the cells.
 */
import { CmdCode, net } from '@gen/net';
import { CollectWordGiveOrAskUI } from '@gen/ui/collectWord/CollectWordGiveOrAskUI';
import { ECollectWordGiveOrAsk, eGetWayType, eOpenRefId } from '@/data/constants';
import { GlobalData } from '@/data/GlobalData';
import { Language } from '@/data/Language';
import { GetWayMgr } from '@/game/view/common/GetWayMgr';
import { UIHelper } from '@/game/view/common/UIHelper';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import type { UIComponent } from '@/qj/engine';
import type { Notification } from '@/qj/facade/Notification';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { askOrder } from './askOrder';
import { CollectWordProxy } from './CollectWordProxy';
import { wordName } from './giveWord';

const GUILD = 1;

/** Friends and guild members to whom the chosen word can be given, or who can be asked for it. */
export class CollectWordGiveOrAsk extends BaseMediator<
  CollectWordGiveOrAskUI,
  [activityId: string, mode: ECollectWordGiveOrAsk]
> {
  static readonly NAME = 'CollectWordGiveOrAsk';
  static readonly fnId = eOpenRefId.CollectWord;

  /** By tab; each list is fetched when it is first shown. */
  private readonly giveTargets: net.CmdCollectWordGiveTarget[][] = [];
  private readonly askTargets: net.CmdCollectWordAskTarget[][] = [];

  init() {
    this.toDialog();
    this.setViewComponent(new CollectWordGiveOrAskUI());
  }

  override listNotificationInterests() {
    return [
      CmdCode.ItemBc,
      CmdCode.CollectWordGive,
      CmdCode.CollectWordAsk,
      CmdCode.CollectWordRefuseBc,
      CmdCode.CollectWordReceiveBc,
    ];
  }

  override handleNotification(notification: Notification) {
    if (notification.getName() === CmdCode.ItemBc) this.drawHead();
    if (notification.getName() === CmdCode.CollectWordGive) this.count(notification.getBody());
    if (notification.getName() === CmdCode.CollectWordReceiveBc) this.receive(notification.getBody());
    // No new array is set here, so rows keep their places while counts change; askOrder is applied
    // again when drawList next runs. Ask replies and refusals have no branch above, because they
    // change what the proxy keeps and not these rows.
    this.ui.listGive.refresh();
    this.ui.listAsk.refresh();
  }

  private count({ targetId }: net.CmdCollectWordGiveRspMsg) {
    // Somebody can be a friend and a guild member at once, so the kept lists of both tabs are
    // searched.
    for (const target of this.giveTargets.flat()) if (target?.targetId === targetId) target.giveTimes++;
  }

  private receive({ swap }: net.CmdCollectWordReceiveBC) {
    // The giver has one less of the word now. If another word came than the one shown here, the
    // counts stay as they are.
    const isGiver = (one?: net.CmdCollectWordAskTarget) => one?.targetId === swap.fromId && swap.itemId === this.word;
    for (const target of this.askTargets.flat()) if (isGiver(target)) target.haveCount--;
  }

  private get isGift() {
    return this.getArgs()[1] === ECollectWordGiveOrAsk.Give;
  }

  private get word() {
    return CollectWordProxy.re.curSelectWordId ?? 0;
  }

  private get isGuild() {
    return this.ui.tab.selectedIndex === GUILD;
  }

  override onInitUI() {
    const { ui, isGift } = this;
    const [activityId] = this.getArgs();
    this.setTitle(isGift ? Language.m267 : Language.m268);
    ui.listGive.visible = isGift;
    ui.listAsk.visible = ui.btnAll.visible = !isGift;
    ui.listGive.renderHandler = (cell, _, target) => {
      cell.setData(target);
      cell.update(activityId);
    };
    ui.listAsk.renderHandler = (cell, _, target) => {
      cell.setData(target);
      cell.update(activityId);
    };
    ui.btnAll.onClick(({ target }) => this.askAll(target));
    UIHelper.bindClick(ui.btnFriends, event => {
      // Who comes back sees them in the list.
      this.destroy();
      GetWayMgr.it.pushMediatorOfIdWithoutArgs(eGetWayType.Friends, event);
    });
    for (const label of Language.CollectWordTabName1) ui.tab.addItem(label);
    ui.tab.canSelect = index => {
      if (index !== GUILD || GlobalData.player.guildId > 0) return true;
      UIHelper.showTips(Language.w76);
      return false;
    };
    ui.tab.onSelect = index => this.fetch(index);
    // Set after the handlers, because nothing else in this class calls fetch: the first list comes
    // through onSelect.
    ui.tab.selectedIndex = 0;
    this.drawHead();
  }

  private drawHead() {
    const { ui, word, isGift } = this;
    ui.tile.setData(word);
    ui.lbMode.text = `${isGift ? Language.w237 : Language.w238}“${wordName(word)}”`;
    ui.lbHave.text = `你有 ${ItemUtils.getResItemNum(word)} 个`;
  }

  private async fetch(index: number) {
    this.drawList();
    const [activityId] = this.getArgs();
    const { re } = CollectWordProxy;
    const isGuild = index === GUILD;
    // The request is sent while the slot has no list yet; an empty array counts as fetched and is
    // not asked for again.
    if (this.isGift) this.giveTargets[index] ??= await re.sendCollectWordOtherPlayerGiveTimesInfo(activityId, isGuild);
    else this.askTargets[index] ??= await re.sendCollectWordOtherPlayerItemInfo(activityId, this.word, isGuild);
    // The dialog may be closed by the time the reply comes. drawList reads the selected tab and
    // not index, so a late reply does not put its list under another tab.
    if (this.isOpen) this.drawList();
  }

  private drawList() {
    const { ui, isGift } = this;
    const index = ui.tab.selectedIndex;
    const endOf = (id: number) => CollectWordProxy.re.getAskEnd(this.getArgs()[0], id, this.word);
    const targets = isGift ? this.giveTargets[index] : this.askTargets[index];
    ui.listGive.array = this.giveTargets[index] ?? [];
    ui.listAsk.array = askOrder(this.askTargets[index] ?? [], endOf);
    // targets is undefined until the reply is there, so a list that is still loading is not shown
    // as empty.
    ui.boxEmpty.visible = ui.btnFriends.visible = !!targets && !targets.length && !this.isGuild;
    ui.btnAll.skin = targets?.length ? 'btn-yellow' : 'btn-grey';
  }

  private askAll(target: UIComponent) {
    const [activityId] = this.getArgs();
    const { re } = CollectWordProxy;
    const targets = this.askTargets[this.ui.tab.selectedIndex];
    if (!targets?.length) return;
    const canAsk = ({ targetId, haveCount }: net.CmdCollectWordAskTarget) =>
      haveCount > 0 && TimerUtils.serverTime > re.getAskEnd(activityId, targetId, this.word);
    // One person who has the word and whose pause is over is enough; the request then goes out
    // with target 0, for the whole group that isGuild names.
    if (!targets.some(canAsk)) return UIHelper.showTips(Language.m270);
    BeMgr.it.bindCode(target, CmdCode.CollectWordAsk);
    const type = net.CmdCollectWordAskType.Type_Direct_Ask;
    re.sendCollectWordAsk(activityId, 0, this.word, type, undefined, this.isGuild);
  }
}

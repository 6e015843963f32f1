import { eGetWayType } from '@/data/const/getWays';
import type { eSystemType } from '@/data/const/helpTexts';
import { FunctionOpenRefMgr } from '@/data/ref/FunctionOpenRefMgr';
import type { ItemVO } from '@/game/view/item/ItemVO';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import { BeTransVO } from '@/qj/behaviour/BeTransVO';
import type { Box, ClickEvent, List, UIComponent } from '@/qj/engine';
import { unasked } from '@/qj/util/wish';
import type { ArgsOf } from '@/qj/window/ViewMgr';
import type { CommonAlertDialog } from './CommonAlertDialog';
import type { CommonHelpDialog } from './CommonHelpDialog';
import { openView } from './openView';

type Callback = (() => void) | null;

/** What may be had besides a reward, for a purchase. */
export interface ExtraReward {
  title: string;
  items: ItemVO[];
  buy: () => void;
  buyLabel: string;
  /** The price is paid in real money. */
  isPaid: boolean;
  vipExpText: string;
}

const alert = (...args: ArgsOf<typeof CommonAlertDialog>) =>
  openView(async () => (await import('./CommonAlertDialog')).CommonAlertDialog, args);
const help = (...args: ArgsOf<typeof CommonHelpDialog>) =>
  openView(async () => (await import('./CommonHelpDialog')).CommonHelpDialog, args);

/** Opens the common pop-ups. It loads them when they are first needed, so models may use it too. */
export class UIHelper {
  /** A short text that floats up and fades. */
  static showTips(text: string) {
    if (text) import('./Tips').then(({ Tips }) => Tips.show(text));
  }

  static showConfirmView(
    text: string,
    confirm: Callback,
    cancel: Callback = null,
    _x?: unknown,
    _y?: unknown,
    confirmLabel?: string,
    cancelLabel?: string,
  ) {
    return alert(text, confirm, cancel, confirmLabel, cancelLabel);
  }

  static showGameTipsDialog({ content, confirmCallback }: { content: string; confirmCallback?: Callback }) {
    return alert(content, confirmCallback);
  }

  static showRewardView(items: ItemVO[]) {
    const load = async () => (await import('@/game/view/item/ItemRewardDialog')).ItemRewardDialog;
    return unasked(() => openView(load, [items]));
  }

  /** The received items, and what could be had besides. */
  static showExtraRewardView(
    items: ItemVO[],
    title: string,
    extraItems: ItemVO[],
    buy: () => void,
    buyLabel: string,
    isPaid: boolean,
    vipExpText: string,
  ) {
    const extra: ExtraReward = { title, items: extraItems, buy, buyLabel, isPaid, vipExpText };
    return openView(async () => (await import('@/game/view/item/ItemRewardDialog')).ItemRewardDialog, [items, extra]);
  }

  static showSysDescView(refId: eSystemType) {
    return help(refId);
  }

  static showDescView(title: string, text: string) {
    return help(0, text, title);
  }

  /** Where an item comes from. The named screen closes when the player goes there. */
  static showItemGetWay(item: ItemVO, closeTarget = '') {
    const args = { item, ways: true, closeTarget };
    return openView(async () => (await import('@/game/view/item/ItemInfoDialog')).ItemInfoDialog, args);
  }

  static async showRechargeDiamondView(event?: ClickEvent) {
    if (event) BeMgr.it.bindView('RechargeDiamondView', BeTransVO.create(event.target));
    const { GetWayMgr } = await import('./GetWayMgr');
    GetWayMgr.it.pushMediatorOfId(eGetWayType.RECHARGE_DIAMOND);
  }

  /** What the next scene of a meet card costs; `confirm` runs when the player wants it. */
  static showSoulmateMeetConfirmDialog(price: ItemVO, confirm: () => void) {
    const load = async () =>
      (await import('@/game/view/soulmateMeet/SoulmateMeetConfirmDialog')).SoulmateMeetConfirmDialog;
    return openView(load, [price, confirm]);
  }

  static showBuyPackConfirmView(text: string, cost: string, confirm: () => void) {
    const load = async () => (await import('./CommonBuyPackConfirmDialog')).CommonBuyPackConfirmDialog;
    return openView(load, { text, cost, confirm });
  }

  /** Adds attempts: by a ticket, by a purchase, in mini-games also by an ad. */
  static commonBuySelectAdDialog(countItemId: number, ticketItemId: number, event?: ClickEvent) {
    if (event) BeMgr.it.bindView('CommonBuySelectAdDialog', BeTransVO.create(event.target));
    import('@/game/view/item/tellIfOut').then(({ tellIfOut }) => tellIfOut(countItemId));
    const load = async () => (await import('./CommonBuySelectAdDialog')).CommonBuySelectAdDialog;
    return openView(load, [ticketItemId, countItemId]);
  }

  /** Fills a box with the note that says from when on a function is open, until it is. */
  static async addVipUnlockItem(box: Box, fnId: number) {
    const [{ VipUnlockItem }, { FuncOpenProxy }] = await Promise.all([
      import('./item/VipUnlockItem'),
      import('./FuncOpenProxy'),
    ]);
    if (box.destroyed) return;
    box.removeChildren();
    if (FuncOpenProxy.re.isOpen(fnId)) return;
    const note = new VipUnlockItem();
    note.setData(FunctionOpenRefMgr.it.getFunctionOpenRefById(fnId)?.desc ?? '', false);
    box.addChild(note);
  }

  /** A tap with the common feedback. */
  static bindClick(node: UIComponent, callback: (event: ClickEvent) => void) {
    node.pressedScale = 0.94;
    node.onClick(callback);
  }

  /** Makes a list as large as its items, so that it does not scroll. */
  static setListSize(list: List<UIComponent, never>) {
    list.width = list.height = Number.NaN;
  }
}

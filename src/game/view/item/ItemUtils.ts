import type { net } from '@gen/net';
import { eCURRENCY_INITIAL_TYPE, eITEM_SHOW_DIALOG_TYPE, eITEM_TYPE } from '@/data/constants';
import { GlobalData } from '@/data/GlobalData';
import { Language } from '@/data/Language';
import { NotifyName } from '@/data/NotifyName';
import { openView } from '@/game/view/common/openView';
import { UIHelper } from '@/game/view/common/UIHelper';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import { BeTransVO } from '@/qj/behaviour/BeTransVO';
import type { ClickEvent } from '@/qj/engine';
import { EventCenter } from '@/qj/facade/EventCenter';
import type { ViewClass } from '@/qj/window/ViewMgr';
import { ItemProxy } from './ItemProxy';
import { ItemVO } from './ItemVO';

const { DOLLAR, SECOND_MAKE_MONEY } = eCURRENCY_INITIAL_TYPE;

type Cost = string | readonly ItemVO[];

const toList = (cost: Cost) => (typeof cost === 'string' ? ItemUtils.design2itemList(cost) : cost);

/** An item as replies bring it. */
export type Received = Pick<net.CmdItemVO, 'itemRefId' | 'count' | 'itemType'>;

export interface ItemInfoArgs {
  item: ItemVO;
  operations?: boolean;
  ways?: boolean;
  /** NAME of a screen that closes when the player goes to get the item. */
  closeTarget?: string;
}

/** Costs and rewards: as tables write them, as the server sends them, and whether they can be paid. */
export class ItemUtils {
  /** Items that have a screen of their own, by their `eITEM_TYPE`; others are shown by ItemInfoDialog. */
  static get logObj(): Readonly<Record<number, string>> {
    return {
      [eITEM_TYPE.clothes]: 'DressDetailView',
      [eITEM_TYPE.vehicle]: 'VehicleDetailView',
      [eITEM_TYPE.suit]: 'DressSuitUpgradeView',
      [eITEM_TYPE.talent]: 'TalentDetailedView',
    };
  }

  private static readonly details = new Map<eITEM_TYPE, () => Promise<ViewClass>>();

  /** The feature of such items says how its screen is loaded; it is pushed with the item. */
  static registerDetail(type: eITEM_TYPE, load: () => Promise<ViewClass>) {
    ItemUtils.details.set(type, load);
  }

  /** "1_100011_5,1_100002_5": type, item, count. Seconds of income are shown as the coins that they are worth now. */
  static design2itemList(cell: string) {
    return cell
      .split(',')
      .filter(Boolean)
      .map(entry => {
        const [, itemRefId, count] = entry.split('_').map(Number);
        if (itemRefId !== SECOND_MAKE_MONEY) return new ItemVO(itemRefId!, count);
        return new ItemVO(DOLLAR, count! * GlobalData.player.makeMoneySpeed);
      });
  }

  static server2itemList(items: readonly Received[]) {
    return items.map(({ itemRefId, count, itemType }) => new ItemVO(itemRefId, count, itemType));
  }

  static getResItemNum(itemRefId: number) {
    return ItemProxy.re.getCount(itemRefId);
  }

  static isCostEnough(cost: Cost) {
    return toList(cost).every(item => item.isEnough);
  }

  /** Adds items to a running list; like items become one. */
  static addItem(list: ItemVO[], items: readonly ItemVO[]) {
    for (const item of items) {
      const known = list.find(({ itemRefId }) => itemRefId === item.itemRefId);
      if (known) known.count += item.count;
      else list.push(new ItemVO(item.itemRefId, item.count, item.itemType));
    }
  }

  /**
   * True when all is there. Otherwise the player reads what is short, and where to get it. A dialog gives its NAME:
   * it closes when he goes there. `tip` says what is short in the dialog's own words.
   */
  static checkAndShowConsumeEnough(cost: Cost, closeTarget?: string, tip?: string) {
    const short = toList(cost).find(item => !item.isEnough);
    if (!short) return true;
    EventCenter.eventAll(NotifyName.ITEM_NOT_ENOUGH, short.itemRefId);
    UIHelper.showTips(tip ?? short.itemName + Language.p16);
    UIHelper.showItemGetWay(short, closeTarget);
    return false;
  }

  static checkAndShowConsumeEnoughWithLog(cost: Cost, event?: ClickEvent, closeTarget?: string) {
    if (event) bindDetail(INFO, event);
    return ItemUtils.checkAndShowConsumeEnough(cost, closeTarget);
  }

  static moneyNotEnough() {
    const money = new ItemVO(eCURRENCY_INITIAL_TYPE.DOLLAR);
    UIHelper.showTips(money.itemName + Language.p16);
    UIHelper.showItemGetWay(money);
  }

  /** `operations` offers to use and compose the item, `ways` lists where it comes from. */
  static showCommonItemDetail(
    item: ItemVO,
    kind?: eITEM_SHOW_DIALOG_TYPE,
    operations = false,
    ways = true,
    closeTarget = '',
  ) {
    const own = ItemUtils.details.get(item.getItemConfig()?.type as eITEM_TYPE);
    if (own) return openView(own, item);
    const args: ItemInfoArgs = {
      item,
      operations: operations && kind !== eITEM_SHOW_DIALOG_TYPE.curr,
      ways,
      closeTarget,
    };
    return openView(async () => (await import('./ItemInfoDialog')).ItemInfoDialog, args);
  }

  static showCustomItemDetailWithLog(item: ItemVO, event?: ClickEvent, operations = false) {
    if (event) bindDetail(ItemUtils.logObj[item.getItemConfig()?.type ?? 0] ?? INFO, event);
    ItemUtils.showCommonItemDetail(item, undefined, operations);
  }
}

const INFO = 'ItemInfoDialog';
const bindDetail = (name: string, { target }: ClickEvent) => BeMgr.it.bindView(name, BeTransVO.create(target));

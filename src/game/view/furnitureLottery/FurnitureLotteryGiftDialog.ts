/*
 * Sells goods and packages for one room of one lottery, on two tabs. The arguments name the
 * activity and the room, and draw reads both shop lists for them from FurnitureLotteryProxy. Both
 * lists are filled each time and one is shown, so a change of tab needs nothing but another draw.
 */
import { CmdCode } from '@gen/net';
import { FurnitureLotteryGiftDialogUI } from '@gen/ui/furnitureLottery/FurnitureLotteryGiftDialogUI';
import { eCURRENCY_INITIAL_TYPE } from '@/data/constants';
import { hasReward } from '@/game/view/dynamicActivity/activityRewards';
import { DynamicActivityProxy } from '@/game/view/dynamicActivity/DynamicActivityProxy';
import type { NormalClothingPackageGiftItem } from '@/game/view/normalClothing/item/NormalClothingPackageGiftItem';
import type { NormalClothingShopItem } from '@/game/view/normalClothing/item/NormalClothingShopItem';
import type { List } from '@/qj/engine';
import { RPMgr } from '@/qj/redpoint/RPMgr';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { FurnitureLotteryProxy } from './FurnitureLotteryProxy';
import { type FurnitureShopRef, GOODS, PACKAGES } from './furnitureRules';

type ShopRow = NormalClothingShopItem | NormalClothingPackageGiftItem;
type Args = [activityId: string, refId: number];

/** Beside the lottery: tickets for what the player has, and packages. */
export class FurnitureLotteryGiftDialog extends BaseMediator<FurnitureLotteryGiftDialogUI, Args> {
  static readonly NAME = 'FurnitureLotteryGiftDialog';

  init() {
    this.toDialog();
    this.setViewComponent(new FurnitureLotteryGiftDialogUI());
  }

  override listNotificationInterests() {
    return [CmdCode.FurnitureLotteryInfo, CmdCode.FurnitureLotteryBuy, CmdCode.FurnitureLotteryBuyBc];
  }

  override onInitUI() {
    const { tab, viewRes } = this.ui;
    viewRes.dataSource = eCURRENCY_INITIAL_TYPE.DIAMONDS;
    // The tab is chosen before the handler is set, so this first choice does not draw from here.
    tab.selectedIndex = 0;
    tab.onSelect = () => this.draw();
  }

  override draw() {
    const { tab, listShop, listGift } = this.ui;
    const [activityId] = this.getArgs();
    const info = DynamicActivityProxy.re.getActivityVOById(activityId);
    listShop.visible = tab.selectedIndex === 0;
    // Derived from the other list, so exactly one of the two is visible.
    listGift.visible = !listShop.visible;
    this.fill(listShop, GOODS);
    this.fill(listGift, PACKAGES);
    // The badge sits on the second tab, where the packages are. If the activity is gone, info is
    // missing and the badge goes out instead of failing.
    RPMgr.setIcon(!!info && hasReward(info, 'furnitureLotteryShopRef'), tab.items[1]!);
  }

  /** The rows are those of the clothing activities, in their other mode. */
  private fill<Row extends ShopRow, Data>(list: List<Row, Data>, type: FurnitureShopRef['type']) {
    const [activityId, refId] = this.getArgs();
    const rows = FurnitureLotteryProxy.re.getFurnitureLotteryVO().getFurnitureLotteryShopS(activityId, refId, type);
    // The handler holds the rows of this very fill, so it is replaced before the array is set. The
    // other way round, cells could be drawn from the rows of the fill before.
    list.renderHandler = (cell, index) => cell.setData2(activityId, rows[index]!, index);
    // The cells get their data from rows by index, not from the list's own items, so the cast only
    // satisfies the type of the list.
    list.array = rows as unknown as Data[];
  }
}

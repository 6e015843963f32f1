/*
 * Lets the player mark vehicles, one by one or a whole order at once, and sells them after a
 * confirmation. `chosen` holds the marked unique ids and is the state that all of it shares:
 * clicks change it and then call `draw`, which builds the lists, the reward and the button's skin
 * from it anew. `whyKept` decides what may be marked, in both ways of marking.
 */
import { CmdCode } from '@gen/net';
import { VehicleSellConfirmViewUI } from '@gen/ui/vehicle/VehicleSellConfirmViewUI';
import { eCURRENCY_INITIAL_TYPE } from '@/data/constants';
import { Language } from '@/data/Language';
import { UIHelper } from '@/game/view/common/UIHelper';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { ItemVO } from '@/game/view/item/ItemVO';
import { showReward } from '@/game/view/item/showReward';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import type { ClickEvent } from '@/qj/engine';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { whyNeeded } from './keptVehicles';
import type { VehicleInfoVO } from './VehicleInfoVO';
import { VehicleProxy } from './VehicleProxy';
import { VehicleUtil } from './VehicleUtil';
import { orderRefOf } from './vehicleRules';
import { namesOf, PRECIOUS, scrollsOf } from './workshopRules';

const ORDERS = [1, 2, 3];

/** Chooses the vehicles to sell, and tells what they bring. */
export class VehicleSellConfirmView extends BaseMediator<VehicleSellConfirmViewUI> {
  static readonly NAME = 'VehicleSellConfirmView';

  private readonly chosen = new Set<number>();

  init() {
    this.toDialog();
    this.setViewComponent(new VehicleSellConfirmViewUI());
  }

  override onInitUI() {
    const { ui } = this;
    ui.list.renderHandler = (cell, _, vehicle: VehicleInfoVO) => {
      cell.show(vehicle, this.chosen.has(vehicle.uniqueId));
      cell.gray = !!whyKept(vehicle);
    };
    ui.list.onSelect = (_, vehicle: VehicleInfoVO) => {
      const reason = whyKept(vehicle);
      if (reason) return UIHelper.showTips(reason);
      // `delete` returns false for an id that wasn't there, so this one line unmarks a marked
      // vehicle and marks any other.
      if (!this.chosen.delete(vehicle.uniqueId)) this.chosen.add(vehicle.uniqueId);
      this.draw();
    };
    ui.listOrders.renderHandler = (cell, _, order: number) => cell.show(order, this.isWhole(order));
    ui.listOrders.onSelect = (_, order: number) => this.toggle(order);
    UIHelper.bindClick(ui.btnSell, event => {
      if (!this.chosen.size) return UIHelper.showTips(Language.languageVehicle.vehicleNoSelectSellItem);
      const vehicles = VehicleProxy.re.all.filter(({ uniqueId }) => this.chosen.has(uniqueId));
      UIHelper.showConfirmView(`${namesOf(vehicles)}，卖了就开走了。卖吗？`, () => this.sell(event));
    });
  }

  private async sell({ target }: ClickEvent) {
    BeMgr.it.bindCode(target, CmdCode.VehicleSale);
    // The ids are copied out of `chosen` only when the player has confirmed. The dialog closes
    // after the answer, so a request that throws leaves it open with its marks.
    const { reward } = await VehicleProxy.re.sendSale([...this.chosen]);
    this.onBtnClose();
    showReward(reward);
  }

  /**
   * Leaves out the vehicles that have to be kept, so a "whole" order means all of it that can be
   * sold.
   */
  private ofOrder(order: number) {
    return VehicleProxy.re.all.filter(vehicle => vehicle.ref.order === order && !whyKept(vehicle));
  }

  private isWhole(order: number) {
    const all = this.ofOrder(order);
    // `every` is true for an empty array; without the length test, an order with nothing to sell
    // would look fully marked.
    return all.length > 0 && all.every(({ uniqueId }) => this.chosen.has(uniqueId));
  }

  private toggle(order: number) {
    // Read before the loop, because the loop changes `chosen`. With two of three marked the order
    // isn't whole, so the third is added; the next click unmarks all three.
    const isWhole = this.isWhole(order);
    for (const { uniqueId } of this.ofOrder(order)) {
      if (isWhole) this.chosen.delete(uniqueId);
      else this.chosen.add(uniqueId);
    }
    this.draw();
  }

  override draw() {
    const { ui, chosen } = this;
    const { re } = VehicleProxy;
    const reward: ItemVO[] = [];
    for (const id of chosen) {
      // Relies on each marked id still having its vehicle.
      const vehicle = re.getVehicle(id)!;
      ItemUtils.addItem(reward, ItemUtils.design2itemList(orderRefOf(vehicle.itemRefId).sale));
      const scrolls = scrollsOf(vehicle);
      if (scrolls) ItemUtils.addItem(reward, [new ItemVO(eCURRENCY_INITIAL_TYPE.EPIGRAPH, scrolls)]);
    }
    // What can be sold comes first, and the swapped arguments turn `byPower` round to put the
    // weakest first. Sellable vehicles of 300 and 100 and a kept one of 50 stand as 100, 300, 50.
    ui.list.array = re.all.sort((a, b) => Number(!!whyKept(a)) - Number(!!whyKept(b)) || VehicleUtil.byPower(b, a));
    ui.boxEmpty.visible = !ui.list.array.length;
    ui.listOrders.array = ORDERS;
    ui.listReward.array = reward;
    ui.btnSell.skin = chosen.size ? 'btn-yellow' : 'btn-grey';
  }
}

/** Why a vehicle can't be sold; nothing when it can. */
function whyKept({ uniqueId, talentRefId, level, ref }: VehicleInfoVO) {
  const { vehicleSelectEquippedItem, vehicleSelectEnhancedItem, vehicleSelectRedItem } = Language.languageVehicle;
  // The first reason that fits is the one told: a driven vehicle at level 5 is reported as driven,
  // not as raised.
  if (talentRefId) return vehicleSelectEquippedItem;
  if (level) return vehicleSelectEnhancedItem;
  return ref.order >= PRECIOUS ? vehicleSelectRedItem : whyNeeded(uniqueId);
}

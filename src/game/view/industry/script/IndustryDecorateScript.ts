/*
 * Shows a shop's furniture by kind, with one more tab for the front, while `sheet` is hidden.
 * `flush` opens it for a shop and builds the UI the first time; a tab click goes through `select`
 * to `draw`, which fills the one list that is in sight. Notifications redraw it as long as the
 * owner is visible. `IndustryFurniturePreview` carries the id of the furniture being looked at,
 * and 0 ends the preview.
 */
import { CmdCode } from '@gen/net';
import type { BuildingDecorateRef } from '@gen/refs';
import { IndustryDecorateUI } from '@gen/ui/industry/IndustryDecorateUI';
import { Language } from '@/data/Language';
import { MathUtil } from '@/data/MathUtil';
import { NotifyName } from '@/data/NotifyName';
import { BuildingDecorateRefMgr } from '@/data/ref/BuildingDecorateRefMgr';
import { BuildingFurnitureRefMgr } from '@/data/ref/BuildingFurnitureRefMgr';
import { BuildingProxy } from '@/game/view/building/BuildingProxy';
import { UIHelper } from '@/game/view/common/UIHelper';
import type { Box } from '@/qj/engine';
import type { Notification } from '@/qj/facade/Notification';
import { StringUtil } from '@/qj/util/StringUtil';
import { SMediator } from '@/qj/window/SMediator';
import { IndustryProxy } from '../IndustryProxy';
import { IndustryTypeTabItem } from '../item/IndustryTypeTabItem';

/** After the kinds of furniture comes what the shop wears outside. */
const tabNames = () => [...Language.IndustryTypeTabName.slice(1), '门面'];
/**
 * Index of the tab that `tabNames` adds at the end. It fits as long as `slice(1)` leaves three
 * names, which stand for types 1 to 3.
 */
const FRONT = 3;

/** The furniture catalogue of a shop, in place of its figures. */
export class IndustryDecorateScript extends SMediator<Box> {
  static readonly NAME = 'IndustryDecorateScript';

  /** What stands there while the catalogue is closed. */
  sheet!: Box;
  private ui: IndustryDecorateUI | null = null;
  private shopId = 0;
  private tab = 0;
  /** The furniture that is shown in the room. */
  private previewed = 0;

  override listNotificationInterests() {
    return [
      CmdCode.BuildingFurnitureUnlock,
      CmdCode.BuildingFurnitureSet,
      CmdCode.UnlockDecorate,
      CmdCode.DecorateOpera,
      CmdCode.ItemBc,
      NotifyName.IndustryFurniturePreview,
    ];
  }

  override handleNotification(notification: Notification) {
    // A closed catalogue ignores everything; `flush` draws afresh on opening, so furniture
    // unlocked meanwhile shows up then.
    if (!this.owner.visible) return;
    if (notification.getName() === NotifyName.IndustryFurniturePreview) this.previewed = notification.getBody<number>();
    this.draw();
  }

  override flush(shopId: number) {
    this.shopId = shopId;
    this.ui ??= this.make();
    // `sheet` must be set by now, since `show` hides it.
    this.show(true);
    this.select(0);
  }

  private make() {
    const ui = this.owner.addChild(new IndustryDecorateUI());
    for (const [index, name] of tabNames().entries()) {
      const tab = ui.boxTabs.addChild(new IndustryTypeTabItem());
      tab.lbName.text = name;
      tab.onClick(() => this.select(index));
    }
    ui.list.renderHandler = (cell, _, row) => {
      const furniture = row as (typeof this.furniture)[number];
      // Read at render time, so a redraw is enough to move the mark to another cell.
      cell.setSelected(furniture.refId === this.previewed);
      cell.setData(furniture);
    };
    ui.listFront.renderHandler = (cell, _, row: BuildingDecorateRef) => {
      cell.setDecoration(row, BuildingProxy.re.getIndustryInfoVO(this.shopId)!);
    };
    UIHelper.bindClick(ui.btnBack, () => this.close());
    return ui;
  }

  private select(tab: number) {
    this.tab = tab;
    this.ui!.boxTabs.children.forEach((item, index) => {
      (item as IndustryTypeTabItem).selected = index === tab;
    });
    this.ui!.list.scrollPosition = 0;
    this.draw();
  }

  /** The furniture of the chosen kind, place after place. */
  private get furniture() {
    // Tab 1, for example, shows type 2. `draw` doesn't read this on the front tab.
    return BuildingFurnitureRefMgr.it.getRefsOfBuilding(this.shopId).filter(({ type }) => type === this.tab + 1);
  }

  private draw() {
    const { list, listFront, lbValue } = this.ui!;
    // Counts what is owned in the whole shop, whichever tab is chosen: two owned pieces with
    // `attr` 20 and 30 give 50.
    const owned = BuildingFurnitureRefMgr.it
      .getRefsOfBuilding(this.shopId)
      .filter(({ refId }) => IndustryProxy.re.isFurnitureUnlock(refId));
    const value = owned.reduce((sum, { attr }) => sum + attr, 0);
    lbValue.text = StringUtil.format(Language.m15, MathUtil.brief(value));
    list.visible = this.tab !== FRONT;
    listFront.visible = this.tab === FRONT;
    if (list.visible) list.array = this.furniture;
    else listFront.array = BuildingDecorateRefMgr.it.getAllRefs() as BuildingDecorateRef[];
  }

  private show(open: boolean) {
    this.owner.visible = open;
    this.sheet.visible = !open;
  }

  /**
   * The 0 goes out first so that `handleNotification` clears `previewed`. With the owner already
   * hidden it would return early, and the next opening would still mark the old furniture.
   */
  private close() {
    // While the panel still listens.
    this.sendNotification(NotifyName.IndustryFurniturePreview, 0);
    this.show(false);
  }
}

import { CmdCode } from '@gen/net';
import { TitleResInfoItemUI } from '@gen/ui/common/item/TitleResInfoItemUI';
import { EventCenter } from '@/qj/facade/EventCenter';
import { TitleResInfoLogic } from '../TitleResInfoLogic';

/** A counter of a title bar: an item, how much of it there is, and a "+". */
export class TitleResInfoItem extends TitleResInfoItemUI {
  /** Those on the screen and hidden ones. */
  static readonly all = new Set<TitleResInfoItem>();

  private readonly logic = new TitleResInfoLogic();

  constructor() {
    super();
    // Until it knows what it counts.
    this.visible = false;
    TitleResInfoItem.all.add(this);
    EventCenter.ED.on(CmdCode.ItemBc, this, this.onItemBc);
    EventCenter.ED.on(CmdCode.VipModuleChallengeCountList, this, this.count);
  }

  /** The item's id. */
  get dataSource() {
    return this.logic.refId;
  }
  set dataSource(refId: number) {
    this.logic.setData(refId, this);
  }

  private onItemBc(itemRefIds: number[]) {
    if (itemRefIds.includes(this.dataSource)) this.count();
  }

  /** A VIP level raises up to how many attempts come back. */
  private count() {
    this.logic.setData(this.dataSource, this);
  }

  override destroy() {
    TitleResInfoItem.all.delete(this);
    EventCenter.ED.off(CmdCode.ItemBc, this, this.onItemBc);
    EventCenter.ED.off(CmdCode.VipModuleChallengeCountList, this, this.count);
    this.logic.clear();
    super.destroy();
  }
}

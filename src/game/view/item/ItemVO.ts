/*
 * Joins an item id with an amount and looks up the rest when it is asked for. Names, quality and
 * icon come from the item table, with fallbacks for an id that the table lacks. What the player
 * holds is read from `ItemProxy` at each call, so `isEnough` can change while `count` stays the
 * same.
 */
import { net } from '@gen/net';
import { eITEM_TYPE } from '@/data/constants';
import { MathUtil } from '@/data/MathUtil';
import { PathUtil } from '@/data/PathUtil';
import { ItemRefMgr } from '@/data/ref/ItemRefMgr';
import { GameUtil } from '@/game/view/common/GameUtil';
import { talentOf } from '@/game/view/talent/talentGrowth';
import { ItemProxy } from './ItemProxy';

/** An item and an amount: what is held, a cost, a reward. */
export class ItemVO {
  /**
   * `count` is open to change because `ItemUtils.addItem` raises it in place when it merges like
   * items.
   */
  constructor(
    readonly itemRefId: number,
    public count = 1,
    readonly itemType = net.CmdItemType.item,
  ) {}

  getItemConfig() {
    return ItemRefMgr.it.getItemRef(this.itemRefId);
  }

  get itemName() {
    return this.getItemConfig()?.name ?? '';
  }

  get itemDesc() {
    return this.getItemConfig()?.desc ?? '';
  }

  /** The quality, from 0 on. */
  get order() {
    return this.getItemConfig()?.order ?? 0;
  }

  get orderColor() {
    return GameUtil.getOrderColor(this.order);
  }

  /**
   * A talent fragment shows the picture of the talent that it belongs to. Furniture is found by
   * its id under manor/, and what no case catches uses the icon named in the table.
   */
  getItemIcon() {
    const { type, icon = '' } = this.getItemConfig() ?? {};
    if (type === eITEM_TYPE.talent) return PathUtil.getPaintingHeadBg({ refId: this.itemRefId });
    if (type === eITEM_TYPE.talentFragment) return PathUtil.getPaintingHeadBg({ refId: talentOf(this.itemRefId) });
    if (type === net.CmdItemType.avatarItem) return PathUtil.getHeadImgUrl(this.itemRefId);
    return PathUtil.getItem(type === net.CmdItemType.furniture ? `manor/${this.itemRefId}` : icon);
  }

  getBagCount() {
    return ItemProxy.re.getCount(this.itemRefId);
  }

  getBriefBagCount() {
    return MathUtil.brief(this.getBagCount());
  }

  /** How much of a cost there is: 30/20. */
  get heldOfCount() {
    return MathUtil.briefOf(this.getBagCount(), this.count);
  }

  /**
   * Holding exactly the amount is enough: 20 held cover a cost of 20, 19 do not.
   */
  get isEnough() {
    return this.getBagCount() >= this.count;
  }

  /** A gift code wants to be used. */
  cdkShowRp() {
    return this.itemType === net.CmdItemType.cdkeyGift && this.count > 0;
  }
}

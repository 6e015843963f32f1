/*
 * Shows a kind of hammer, what it yields and how many are held, and opens the dialog to use it.
 * The yield is read from the hammer's own item config, so the caller passes only the id, a title
 * and a picture.
 */
import { GuildBuildUseMoneyItemUI } from '@gen/ui/guild/item/GuildBuildUseMoneyItemUI';
import { eCURRENCY_INITIAL_TYPE, eUSE_DECOMPOSE } from '@/data/constants';
import { Language } from '@/data/Language';
import { MathUtil } from '@/data/MathUtil';
import { UIHelper } from '@/game/view/common/UIHelper';
import { ItemUseDialog } from '@/game/view/item/ItemUseDialog';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { ItemVO } from '@/game/view/item/ItemVO';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import { BeTransVO } from '@/qj/behaviour/BeTransVO';
import { ViewMgr } from '@/qj/window/ViewMgr';
import { canBuild } from '../canBuild';

/**
 * Taken apart by position in setData, so the order matters.
 */
export type Hammer = [itemId: number, title: string, image: string];

/** Work that is done with a hammer. */
export class GuildBuildUseMoneyItem extends GuildBuildUseMoneyItemUI {
  setData([itemId, title, image]: Hammer) {
    const held = ItemUtils.getResItemNum(itemId);
    const hammer = new ItemVO(itemId, held);
    // The text holds experience and contribution joined by an underscore: “50_20” shows +50 and
    // makes a contribution item of 20. The item must have a config, or this line throws.
    const [exp, count] = hammer.getItemConfig()!.effectValue.split('_');
    const contribution = new ItemVO(eCURRENCY_INITIAL_TYPE.GUILD_CONTRIBUTION, Number(count));
    this.imgLevel.skin = image;
    this.imgItem.skin = hammer.getItemIcon();
    this.lbTitle.text = title;
    this.lbName.text = `${Language.p50}+${exp}`;
    this.viewItemBox.setData(contribution);
    this.lbName1.text = `${contribution.itemName}+${count}`;
    this.lbCount.text = `${MathUtil.brief(held)}/1`;
    this.btnBuild.skin = held ? 'btn-yellow' : 'btn-grey';
    UIHelper.bindClick(this.btnBuild, event => {
      if (!canBuild()) return;
      // One hammer is enough here, however many were held when the row was filled; the dialog
      // still gets the item with that held number.
      if (!ItemUtils.checkAndShowConsumeEnoughWithLog([new ItemVO(itemId, 1)], event, 'GuildBuildDialog')) return;
      BeMgr.it.bindView(ItemUseDialog.NAME, BeTransVO.create(event.target));
      ViewMgr.it.push(ItemUseDialog, [hammer, eUSE_DECOMPOSE.use]);
    });
  }
}

import { BagViewUI } from '@gen/ui/bag/BagViewUI';
import { eCURRENCY_INITIAL_TYPE, eITEM_SHOW_DIALOG_TYPE, type eITEM_TYPE, eOpenRefId } from '@/data/constants';
import { showCurrencies } from '@/game/view/common/showCurrencies';
import { CyclicityActivityProxy } from '@/game/view/cyclicityActivity/CyclicityActivityProxy';
import { BagProxy } from '@/game/view/item/BagProxy';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import type { ItemVO } from '@/game/view/item/ItemVO';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import { BeTransVO } from '@/qj/behaviour/BeTransVO';
import { RPMgr } from '@/qj/redpoint/RPMgr';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { bagOrder } from './bagOrder';

const { CYCLICITY_ACTIVITY_ITEM, DIAMONDS } = eCURRENCY_INITIAL_TYPE;

/** The held items of one kind, for activities that have their own. */
export class BagView1 extends BaseMediator<BagViewUI, eITEM_TYPE> {
  static readonly NAME = 'BagView1';
  static readonly fnId = eOpenRefId.bag;

  init() {
    this.setViewComponent(new BagViewUI());
  }

  override onInitUI() {
    const { ui } = this;
    for (const hidden of [ui.tab, ui.listCompose, ui.boxEmpty]) hidden.visible = false;
    showCurrencies(ui, [DIAMONDS]);
    ui.list.renderHandler = ({ item: box }, _, item: ItemVO) => {
      box.showOperation = true;
      box.setData(item);
      const mark = () =>
        RPMgr.setIcon(item.itemRefId === CYCLICITY_ACTIVITY_ITEM && !CyclicityActivityProxy.re.itemRed, box);
      mark();
      box.onClick(({ target }) => {
        BeMgr.it.bindView('ItemInfoDialog', BeTransVO.create(target));
        if (item.itemRefId === CYCLICITY_ACTIVITY_ITEM) CyclicityActivityProxy.re.itemRed = true;
        mark();
        ItemUtils.showCommonItemDetail(item, eITEM_SHOW_DIALOG_TYPE.curr, true, true, BagView1.NAME);
      });
    };
    ui.list.array = BagProxy.re.getTypeItemVOs(this.getArgs()).sort(bagOrder);
  }
}

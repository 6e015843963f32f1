/*
 * Sets the summed level of the bought shops against the highest sum they could reach, and leaves
 * the choice of the shop to GetWayMgr when tapped. The figures are read at construction.
 */
import { MakeMoneyDPKJItemUI } from '@gen/ui/makeMoney/item/MakeMoneyDPKJItemUI';
import { eGetWayType } from '@/data/constants';
import { Language } from '@/data/Language';
import { BuildingLevelRefMgr } from '@/data/ref/BuildingLevelRefMgr';
import { BuildingProxy } from '@/game/view/building/BuildingProxy';
import { GetWayMgr } from '@/game/view/common/GetWayMgr';
import { closeHub } from '../closeHub';

const ONE_LINE = 36;

/** Larger shops: leads into the one that has grown least. */
export class MakeMoneyIndustryItem extends MakeMoneyDPKJItemUI {
  constructor() {
    super();
    this.item.setIcon('icon/building-construction', Language.p936);
    this.item.setTitle(Language.p563);
    // Comes after setTitle, which leaves the height alone when a figure stands below the line.
    this.item.lbTitle.height = ONE_LINE;
    this.item.setHandler(event => {
      GetWayMgr.it.pushMediatorOfIdWithoutArgs(eGetWayType.BUILDING_EXTENSION, event);
      closeHub();
    }, eGetWayType.BUILDING_EXTENSION);
    this.update();
  }

  update() {
    const shops = BuildingProxy.re.boughtShops;
    this.lb1.text = `${Language.p564}:`;
    this.lb2.text = String(shops.reduce((sum, { level }) => sum + level, 0));
    this.lb3.text = `${Language.p565}:`;
    // Three shops with a top level of 10 give 30, and each further shop raises the goal by 10.
    // Without shops both figures are 0.
    this.lb4.text = String(shops.length * BuildingLevelRefMgr.it.topLevel);
  }
}

/*
 * Shows how many of the unlocked places in the bought shops are taken, counted over all these
 * shops together. A tap goes through GetWayMgr and closes the hub.
 */
import { MakeMoneyJZHBItemUI } from '@gen/ui/makeMoney/item/MakeMoneyJZHBItemUI';
import { eGetWayType } from '@/data/constants';
import { Language } from '@/data/Language';
import { BuildingProxy } from '@/game/view/building/BuildingProxy';
import { GetWayMgr } from '@/game/view/common/GetWayMgr';
import { closeHub } from '../closeHub';

/** Talents who work in the shops. */
export class MakeMoneySendItem extends MakeMoneyJZHBItemUI {
  constructor() {
    super();
    this.item.setIcon('icon/handshake', Language.p935);
    this.item.setTitle(Language.p567);
    this.item.setHandler(event => {
      GetWayMgr.it.pushMediatorOfIdWithoutArgs(eGetWayType.BUILDING_SEND, event);
      closeHub();
    }, eGetWayType.BUILDING_SEND);
    this.update();
  }

  update() {
    const places = BuildingProxy.re.boughtShops.flatMap(shop => shop.talentInfo).filter(({ unlock }) => unlock);
    // A refId above 0 marks a place as taken: unlocked places with 7, 0, 9, 0 and 0 give 2/5.
    // Locked places count on neither side.
    this.progress.setProgress(places.filter(({ refId }) => refId > 0).length, places.length);
  }
}

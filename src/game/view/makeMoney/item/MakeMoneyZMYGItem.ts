/*
 * Shows the workers of all bought shops against the most they could hold, and opens the shop with
 * the fewest when tapped. The shop is chosen at the tap, while the bar keeps the figures of the
 * last update.
 */
import { MakeMoneyZMYGItemUI } from '@gen/ui/makeMoney/item/MakeMoneyZMYGItemUI';
import { GlobalData } from '@/data/GlobalData';
import { Language } from '@/data/Language';
import { PlayerLevelRefMgr } from '@/data/ref/PlayerLevelRefMgr';
import { BuildingProxy } from '@/game/view/building/BuildingProxy';
import { openShop } from '@/game/view/building/openShop';
import { closeHub } from '../closeHub';

/** Hire workers: leads to the shop that has the fewest. */
export class MakeMoneyZMYGItem extends MakeMoneyZMYGItemUI {
  constructor() {
    super();
    this.item.setIcon('icon/construction-worker', Language.p934);
    this.item.setTitle(Language.p573);
    this.item.setHandler(({ target }) => {
      const [first, ...others] = BuildingProxy.re.boughtShops;
      // The strict comparison keeps the earlier shop on a tie: 4, 2 and 2 workers pick the second.
      // Without shops this yields undefined, and the tap merely closes the hub.
      const least = others.reduce((least, shop) => (shop.workerNum < least!.workerNum ? shop : least), first);
      if (least) openShop(least.refId, target);
      closeHub();
    });
    this.update();
  }

  update() {
    // The limit holds per shop and depends on the player's level, which must have an entry in the
    // table.
    const { maxWorkerNum } = PlayerLevelRefMgr.it.getPlayerLevelRefById(GlobalData.player.level)!;
    const shops = BuildingProxy.re.boughtShops;
    const workers = shops.reduce((sum, { workerNum }) => sum + workerNum, 0);
    this.progress.setProgress(workers, shops.length * maxWorkerNum);
  }
}

import { HomeVisitItemUI } from '@gen/ui/home/item/HomeVisitItemUI';
import { awayFor, type FriendVO } from '@/game/view/friend/FriendVO';
import { visitHome } from '../visitHome';

/** Somebody whose home is worth a visit, and when the last one was. */
export class HomeVisitItem extends HomeVisitItemUI {
  setData({ player, visitTime }: { player: FriendVO; visitTime?: number }) {
    this.viewBase.setData(player);
    this.lbTime.text = visitTime ? awayFor(visitTime) : '';
    this.btnGo.onClick(({ target }) => visitHome(player.playerId, target));
  }
}

/*
 * Puts the first three of a stored ranking on a podium with name and dressed model. `setData`
 * compares the new leaders with the previous ones and rebuilds only the boxes whose player
 * changed; `dress` then fills a box, perhaps after a wait for the server. `leaders` is shared by
 * the taps, the comparison and that late answer, so it must be replaced before `dress` runs.
 */
import type { net } from '@gen/net';
import { RankPodiumUI } from '@gen/ui/rank/RankPodiumUI';
import { UIHelper } from '@/game/view/common/UIHelper';
import { DressHelper } from '@/game/view/dress/DressHelper';
import { guestLook } from '@/game/view/dress/guestLook';
import { FriendProxy } from '@/game/view/friend/FriendProxy';
import { FriendUtil } from '@/game/view/friend/FriendUtil';
import type { Box } from '@/qj/engine';
import type { RankDataVO } from './RankDataVO';
import { RankProxy } from './RankProxy';

/** The three leaders of a ranking, as they are dressed today. */
export class RankPodium extends RankPodiumUI {
  /** Who stands there, best first. */
  private leaders: RankDataVO[] = [];

  constructor() {
    super();
    [this.boxModel1, this.boxModel2, this.boxModel3].forEach((box, i) => {
      UIHelper.bindClick(box, () => {
        // Looked up at the tap, so one binding serves whichever ranking is shown; an empty place
        // does nothing.
        const leader = this.leaders[i];
        if (leader) FriendUtil.showPlayerDetail(leader.getPlayerId(), leader.getServerId());
      });
    });
  }

  setData(type: net.CmdRankType) {
    const before = this.leaders;
    this.leaders = RankProxy.re.getRanks(type).slice(0, 3);
    const names = [this.lbName1, this.lbName2, this.lbName3];
    const boxes = [this.boxModel1, this.boxModel2, this.boxModel3];
    boxes.forEach((box, i) => {
      const leader = this.leaders[i];
      names[i]!.text = leader?.getNickname() ?? '';
      // Also true when the place was empty and stays empty. Whoever keeps the place keeps the
      // model, so repeated draws neither flicker nor ask again.
      if (leader?.getPlayerId() === before[i]?.getPlayerId()) return;
      box.removeChildren();
      if (leader) this.dress(box, i);
    });
  }

  private async dress(box: Box, place: number) {
    const { playerId, clothingRefIds } = this.leaders[place]!.data;
    const isFar = clothingRefIds.length > 0;
    // Clothes sent along with the row are used directly; an empty list means they must be
    // requested from the player's profile.
    const look = isFar ? clothingRefIds : (await FriendProxy.re.requestPlayer(playerId)).look.clothingRefId;
    // During the wait the podium may have been destroyed or the place taken by another, whose
    // model this late answer must not cover.
    if (this.destroyed || this.leaders[place]?.getPlayerId() !== playerId) return;
    DressHelper.putModelWithClothes(box, guestLook(look));
  }
}

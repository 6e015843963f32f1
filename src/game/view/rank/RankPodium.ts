import type { net } from '@gen/net';
import { RankPodiumUI } from '@gen/ui/rank/RankPodiumUI';
import { UIHelper } from '@/game/view/common/UIHelper';
import { DressHelper } from '@/game/view/dress/DressHelper';
import { guestLook } from '@/game/view/dress/guestLook';
import { FriendProxy } from '@/game/view/friend/FriendProxy';
import { FriendUtil } from '@/game/view/friend/FriendUtil';
import type { Box } from '@/qj/engine';
import { RankProxy } from './RankProxy';

/** The three leaders of a ranking, as they are dressed today. */
export class RankPodium extends RankPodiumUI {
  /** Who stands there, best first. */
  private leaders: number[] = [];

  constructor() {
    super();
    [this.boxModel1, this.boxModel2, this.boxModel3].forEach((box, i) => {
      UIHelper.bindClick(box, () => this.leaders[i] && FriendUtil.showPlayerDetailView(this.leaders[i]));
    });
  }

  setData(type: net.CmdRankType) {
    const rows = RankProxy.re.getRanks(type).slice(0, 3);
    const names = [this.lbName1, this.lbName2, this.lbName3];
    const boxes = [this.boxModel1, this.boxModel2, this.boxModel3];
    boxes.forEach((box, i) => {
      const row = rows[i];
      const playerId = row?.getPlayerId() ?? 0;
      names[i]!.text = row?.getNickname() ?? '';
      if (playerId === this.leaders[i]) return;
      this.leaders[i] = playerId;
      box.removeChildren();
      if (playerId) this.dress(box, i);
    });
  }

  private async dress(box: Box, place: number) {
    const playerId = this.leaders[place]!;
    const { look } = await FriendProxy.re.requestPlayer(playerId);
    if (this.destroyed || this.leaders[place] !== playerId) return;
    DressHelper.putModelWithClothes(box, guestLook(look.clothingRefId));
  }
}

/*
 * Paints one line of the ranking, and copes with a missing or partial runner by giving each field
 * a default. The name decides whether the place is taken, not the rank: rank 5 without a name
 * still shows its 5, next to the label for an empty place.
 */
import type { net } from '@gen/net';
import { ItemRankUI } from '@gen/ui/activityRank/ItemRankUI';
import { PathUtil } from '@/data/PathUtil';
import { serverName } from '@/game/view/common/serverName';
import { drawMedal } from '@/game/view/race/drawMedal';
import { headOf } from '@/game/view/race/headOf';

/** Somebody in the ranking, or a place that nobody has yet. `note` stands for his town. */
export class ItemRank extends ItemRankUI {
  setData(runner?: Partial<net.ICmdRaceRunner>, note?: string) {
    const { rank = 0, name = '', score = 0, serverId = 0, playerPersonality = [] } = runner ?? {};
    // Only undefined means no note; even an empty one makes the card hot and replaces the town.
    this.imgCard.skin = note === undefined ? 'card' : 'card-hot';
    drawMedal(this, rank);
    this.lbRank.text = rank > 0 ? `${rank}` : '-';
    const isEmpty = !name;
    this.lbEmpty.visible = isEmpty;
    for (const node of [this.boxHead, this.lbName, this.lbNote, this.lbScoreTitle, this.lbScore])
      node.visible = !isEmpty;
    if (isEmpty) return;
    this.imgHead.skin = PathUtil.getHeadImgUrl(headOf(playerPersonality as net.ICmdPlayerPersonality[]));
    this.lbName.text = name;
    this.lbNote.text = note ?? `区服 ${serverName(serverId)}`;
    this.lbNote.color = note === undefined ? '' : '#D04A2F';
    this.lbScore.text = `${score}`;
  }
}

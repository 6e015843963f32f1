/*
 * Draws one row of a ranking, for a person or for a town, and can let it glide into its place.
 * Which of the two it is shows in the entry itself, and that decides between arms and head, and
 * what name and note say.
 */
import { KFChallengeRankServerItemUI } from '@gen/ui/kfChallengeRank/item/KFChallengeRankServerItemUI';
import { GlobalData } from '@/data/GlobalData';
import { MathUtil } from '@/data/MathUtil';
import { TownRefMgr } from '@/data/ref/TownRefMgr';
import { serverArms, serverName } from '@/game/view/common/serverName';
import { drawMedal } from '@/game/view/race/drawMedal';
import { Ease, Tween, wantsStillness } from '@/qj/engine';
import type { KfRankEntryVO } from '../KfRankInfoVO';

const HOME_MOTTO = '汤熬得久，路走得稳';
const PACE = 94;
const MOVE_MS = 260;
const HEAD_X = 164;
const NOTE_INDENT = 32;

/** Somebody in a race between towns, or a town. */
export class KFChallengeRankServerItem extends KFChallengeRankServerItemUI {
  /** `isMine` marks the player's own town; he himself is known. `note` says something else below the name. */
  setData({ data, rank, serverId, value }: KfRankEntryVO, isMine = false, note = '') {
    // A town's entry has the town's id both as its own id and as `serverId`.
    const isTown = data.id === serverId;
    const isOwn = isMine || data.id === GlobalData.player.playerId;
    this.imgCard.skin = isOwn ? 'card-hot' : 'card';
    drawMedal(this, rank);
    this.lbRank.text = String(rank);
    // Depends on whether the medal is visible, so it has to stay after drawMedal.
    this.lbRank.fontSize = this.imgMedal.visible ? 28 : 32;
    this.imgArms.visible = isTown;
    this.viewHead.visible = this.imgTown.visible = !isTown;
    if (isTown) this.imgArms.skin = serverArms(serverId);
    else {
      this.viewHead.setData(data.playerPersonality);
      this.imgTown.skin = serverArms(serverId);
    }
    this.lbName.text = isTown ? serverName(serverId) : data.name;
    const motto = isTown ? (TownRefMgr.it.getTownRefById(serverId)?.motto ?? HOME_MOTTO) : serverName(serverId);
    this.lbNote.text = note || motto;
    // A person's note starts at 196 instead of 164, as `imgTown` is shown for persons only.
    this.lbNote.x = HEAD_X + (isTown ? 0 : NOTE_INDENT);
    this.lbNote.color = note ? '#D04A2F' : '#94674A';
    this.lbScore.text = MathUtil.brief(value);
  }

  /** Comes from so many places further down, or up. */
  comeFrom(places: number) {
    if (!places || wantsStillness()) return;
    // Two places further down start the row at 188, and a negative number starts it above; either
    // way it ends at 0.
    this.boxRow.y = places * PACE;
    Tween.to(this.boxRow, { y: 0 }, MOVE_MS, Ease.quadInOut);
  }
}

import { RankItemUI } from '@gen/ui/rank/RankItemUI';
import { PathUtil } from '@/boot/PathUtil';
import { GlobalData } from '@/data/GlobalData';
import { MathUtil } from '@/data/MathUtil';
import { PlayerIdentityRefMgr } from '@/data/ref/PlayerIdentityRefMgr';
import type { RankDataVO } from './RankDataVO';

const MEDALS = ['icon/1st-place-medal', 'icon/2nd-place-medal', 'icon/3rd-place-medal'];

/** A player in a ranking list. */
export class RankItem extends RankItemUI {
  /** The caption stands before the score. */
  setData(row: RankDataVO, caption = '') {
    const place = row.getRank();
    const medal = MEDALS[place - 1];
    this.imgRank.visible = !!medal;
    if (medal) this.imgRank.skin = medal;
    this.lblRank.text = medal ? '' : place > 0 ? String(place) : '未上榜';
    this.imgRankBg.skin = row.getPlayerId() === GlobalData.player.playerId ? 'card-hot' : 'card';
    PathUtil.getHeadImgUrl(row.getAvatarRefId(), this.viewHead);
    this.lblName.text = row.getNickname();
    this.lblBusiness.text = PlayerIdentityRefMgr.it.getPlayerIdentityRefById(row.getIdentityRefId())?.name ?? '';
    this.lblScore.text = caption + MathUtil.brief(row.getValue());
  }
}

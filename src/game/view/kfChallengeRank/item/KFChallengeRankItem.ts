import { KFChallengeRankItemUI } from '@gen/ui/kfChallengeRank/item/KFChallengeRankItemUI';
import { MathUtil } from '@/data/MathUtil';
import { PathUtil } from '@/data/PathUtil';
import type { DynamicActivityVO } from '@/game/view/dynamicActivity/DynamicActivityVO';
import { badgeSkin } from '@/game/view/guild/GuildMainShowVO';
import { headOf } from '@/game/view/race/headOf';
import { RaceVO } from '@/game/view/race/RaceVO';
import { drawTownRace } from '../drawTownRace';
import { KFChallengeGuildRankProxy } from '../KFChallengeGuildRankProxy';
import { KFChallengeRankProxy } from '../KFChallengeRankProxy';

/** A race between towns in the list, with who leads it. */
export class KFChallengeRankItem extends KFChallengeRankItemUI {
  static readonly NAME = 'KFChallengeRankItem';

  setData(info: DynamicActivityVO) {
    const { ref, isOfGuilds } = new RaceVO(info);
    this.imgBG.skin = PathUtil.getChallengeRankBgUrl(`${ref.resources}-row`);
    const top = isOfGuilds
      ? KFChallengeGuildRankProxy.re.getRankTop(info.activityId)
      : KFChallengeRankProxy.re.getRankTop(ref.type);
    this.boxHead.visible = !!top;
    if (top) {
      this.lblName.text = `榜首 ${top.playerName}`;
      if (isOfGuilds) this.imgHead.skin = badgeSkin(top.badgeRefId || 1);
      else PathUtil.getHeadImgUrl(headOf(top.playerPersonality), this.imgHead);
      this.lblScore.text = MathUtil.brief(top.playerScore);
    }
    drawTownRace(this, info);
  }
}

import { CmdCode } from '@gen/net';
import { KFChallengeRankItemUI } from '@gen/ui/kfChallengeRank/item/KFChallengeRankItemUI';
import { Language } from '@/data/Language';
import { MathUtil } from '@/data/MathUtil';
import { PathUtil } from '@/data/PathUtil';
import type { DynamicActivityVO } from '@/game/view/dynamicActivity/DynamicActivityVO';
import { badgeSkin } from '@/game/view/guild/GuildMainShowVO';
import { showReward } from '@/game/view/item/showReward';
import { drawRaceCard } from '@/game/view/race/drawRaceCard';
import { headOf } from '@/game/view/race/headOf';
import { RaceProxy } from '@/game/view/race/RaceProxy';
import { RaceVO } from '@/game/view/race/RaceVO';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import { KFChallengeGuildRankProxy } from '../KFChallengeGuildRankProxy';
import { KFChallengeRankProxy } from '../KFChallengeRankProxy';
import { openRace } from '../openRace';

/** A race between towns in the list, with who leads it. */
export class KFChallengeRankItem extends KFChallengeRankItemUI {
  static readonly NAME = 'KFChallengeRankItem';

  setData(info: DynamicActivityVO) {
    const race = new RaceVO(info);
    const { activityId } = info;
    const { ref, placeRewards } = race;
    const guilds = KFChallengeGuildRankProxy.re;
    const people = KFChallengeRankProxy.re;
    this.imgBG.skin = PathUtil.getChallengeRankBgUrl(`${ref.resources}-row`);
    const top = race.isOfGuilds ? guilds.getRankTop(activityId) : people.getRankTop(ref.type);
    this.boxHead.visible = !!top;
    if (top) {
      this.lblName.text = `榜首 ${top.playerName}`;
      if (race.isOfGuilds) this.imgHead.skin = badgeSkin(top.badgeRefId || 1);
      else PathUtil.getHeadImgUrl(headOf(top.playerPersonality), this.imgHead);
      this.lblScore.text = MathUtil.brief(top.playerScore);
    }
    const [isWon, isTaken] = [placeRewards.length > 0, placeRewards.every(({ isTaken }) => isTaken)];
    drawRaceCard(this, info, {
      ...(race.isOfGuilds ? this.ofGuild(race) : this.ofPerson(race)),
      reward: placeRewards.at(-1)?.row ?? race.placesOf(race.isOfGuilds ? 'guild' : undefined)[0],
      isWon: isWon && !isTaken,
      isTaken: isWon && isTaken,
      toEarn: { skin: 'btn-blue', label: Language.Lang.l9 },
      go: event => openRace(info, event),
      take: async ({ target }) => {
        BeMgr.it.bindCode(target, CmdCode.RaceTakePlaces);
        showReward((await RaceProxy.re.sendTakePlaces(activityId)).reward);
      },
      badge: (race.isOfGuilds ? guilds : people).getRPPathListItem(activityId),
    });
  }

  private ofGuild({ caption, info }: RaceVO) {
    const own = KFChallengeGuildRankProxy.re.getCommonKfRankVO(info.activityId);
    const rank = own ? `商会第 ${own.getRankDesc()} ${Language.p195}` : Language.p174;
    return { rank, value: `${caption} ${MathUtil.activityBrief(own?.myScore() ?? 0)}` };
  }

  private ofPerson({ caption, ref }: RaceVO) {
    const own = KFChallengeRankProxy.re.getRankInfo(ref.type)?.selfPersonInfo;
    const rank = own && own.getRank() > 0 ? `第 ${own.rank} ${Language.p195}` : Language.p174;
    return { rank, value: `${caption} ${MathUtil.activityBrief(own?.value ?? 0)}` };
  }
}

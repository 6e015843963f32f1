/*
 * Draws a race ahead of its start, so the parts for phase, head, button and claimed mark are
 * hidden. `begin` is handed on to the title together with the race.
 */
import { KFChallengeRankItemUI } from '@gen/ui/kfChallengeRank/item/KFChallengeRankItemUI';
import { PathUtil } from '@/data/PathUtil';
import type { DynamicActivityVO } from '@/game/view/dynamicActivity/DynamicActivityVO';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { RaceVO } from '@/game/view/race/RaceVO';
import { TimerUtils } from '@/qj/util/TimerUtils';

const EDGE = 20;

/** The race that begins next, and what its first place brings. */
export class NextRaceItem extends KFChallengeRankItemUI {
  setData(info: DynamicActivityVO, begin: () => void) {
    const race = new RaceVO(info);
    const { zeroPoint, serverTime, oneDayMilliseconds } = TimerUtils;
    // Counts dates, not spans of 24 hours: from 23:00 to a start at 01:00 the next day is 1, and
    // the label says tomorrow.
    const days = Math.round((zeroPoint(info.startTime) - zeroPoint(serverTime)) / oneDayMilliseconds);
    this.imgBG.skin = PathUtil.getChallengeRankBgUrl(`${race.ref.resources}-row`);
    this.title.setData(info, begin);
    this.phase.visible = this.boxHead.visible = this.btnGo.visible = this.imgClaimed.visible = false;
    this.lblRank.text = days > 1 ? TimerUtils.timeFormat(info.startTime, 'M月d日比拼') : '明日比拼';
    this.lblValue.maxWidth = this.width - this.lblValue.x - EDGE;
    // Takes the first sentence, or the whole text when no full stop is in it.
    this.lblValue.text = info.description.split('。')[0]!;
    const [first] = race.placesOf(race.isOfGuilds ? 'guild' : undefined);
    this.listReward.array = first ? ItemUtils.design2itemList(first.reward) : [];
  }
}

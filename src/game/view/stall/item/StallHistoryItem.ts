/*
 * Tells one past attack from the player's side and offers an answer where it went badly for him.
 * `playerId` in a report is the attacker, so comparing it with the player's own id settles both
 * the wording and the button.
 */
import type { net } from '@gen/net';
import { StallHistoryItemUI } from '@gen/ui/stall/item/StallHistoryItemUI';
import { GlobalData } from '@/data/GlobalData';
import { Language } from '@/data/Language';
import { StringUtil } from '@/qj/util/StringUtil';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { pitchOf } from '../stallRules';

/** Who has won what from whom. */
function storyOf({ playerId, playerName, defPlayerName, count, life, isTaken, ...report }: net.StallHistory) {
  const stall = pitchOf(report.stallRefId)!.name;
  const tell = StringUtil.format;
  if (playerId === GlobalData.player.playerId) {
    if (report.isVictory) return tell(Language.c116, defPlayerName, stall, count);
    // Below 100 the defence was dented, and the text names what is left, such as 40%; at 100 it
    // has a wording without a figure.
    return life < 100
      ? tell(Language.c118, defPlayerName, stall, `${life}%`)
      : tell(Language.c117, defPlayerName, stall);
  }
  if (report.isVictory) return tell(isTaken ? Language.c114 : Language.c115, playerName, stall, count);
  return life < 100 ? tell(Language.c113, playerName, stall, `${life}%`) : tell(Language.c112, playerName, stall);
}

/** An attack of the past, and the way to answer it. */
export class StallHistoryItem extends StallHistoryItemUI {
  setData(report: net.StallHistory, answer: (stallRefId: number) => void) {
    const isHost = report.playerId === GlobalData.player.playerId;
    // Good news is an attack of his own that won, or another's that failed: both sides are then
    // equal. The button further down appears in the opposite cases.
    this.imgCard.skin = report.isVictory === isHost ? 'card' : 'card-off';
    this.viewHead.setData(report.playerPersonality);
    this.lbStory.text = storyOf(report);
    this.lbTime.text = TimerUtils.timeFormat(report.time, 'MM-dd hh:mm');
    this.btnAgain.visible = isHost !== report.isVictory;
    this.btnAgain.label = isHost ? Language.y140 : Language.y139;
    this.btnAgain.onClick(() => answer(report.stallRefId));
  }
}

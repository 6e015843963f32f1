/*
 * Plays the main line in a loop until a reason to end turns up. `start` loads the step data, lets
 * `act` deal with what waits at the current place, sends MAINLINE_AUTO and pauses before the next
 * round. The helpers end the run by filling `reason`, which is the condition of the loop, and
 * collect their results through `gain` and `note`. State lives in one shared instance, so views
 * read it and redraw on the event. When the loop ends, `newsFor` keeps the result for the player
 * who started it.
 */
import { net } from '@gen/net';
import { eCURRENCY_INITIAL_TYPE } from '@/data/constants';
import { GlobalData } from '@/data/GlobalData';
import { MathUtil } from '@/data/MathUtil';
import { NotifyName } from '@/data/NotifyName';
import { StepEvent } from '@/data/ref/mainlineRoad';
import { StepRefMgr } from '@/data/ref/StepRefMgr';
import { ItemUtils, type Received } from '@/game/view/item/ItemUtils';
import type { ItemVO } from '@/game/view/item/ItemVO';
import { substitute } from '@/game/view/talent/lineUpCtrl';
import { EventCenter } from '@/qj/facade/EventCenter';
import { visit } from '@/qj/util/visit';
import { clothingReward, occasionName } from './clothingStage';
import { quickLook } from './dressUp';
import { MainlineProxy } from './MainlineProxy';
import { TRIES } from './mainlineRules';
import { stageName } from './stageTexts';
import { NOBODY_FREE, strongest } from './strongest';

const PACE_MS = 450;
const LINES = 30;

/** Travels and fights for the player, also while he sees to his shops, until something is his own affair. */
export class MainLineAutoFightMgr {
  static readonly it = new MainLineAutoFightMgr();

  isRunning = false;
  /** Stories are a reason to stop; else they wait among the memories. */
  stopsForStories = true;
  /** What the run has won, and what happened on the way, the latest first. */
  items: ItemVO[] = [];
  log: string[] = [];
  stages = 0;
  spent = 0;
  /** Why it ended. */
  reason = '';
  /** Who has not seen yet what his last run brought. */
  newsFor = 0;

  async start() {
    if (this.isRunning) return;
    // The id is taken before the first await, so the news goes to whoever started the run, even if
    // another player is current at its end.
    const { playerId } = GlobalData.player;
    const { isOver, during } = visit();
    Object.assign(this, { isRunning: true, newsFor: 0, items: [], log: [], stages: 0, spent: 0, reason: '' });
    let defeats = 0;
    try {
      // The reason is looked at between rounds. A `stop()` in the middle of a step therefore lets
      // that step and its pause finish first.
      while (!this.reason) {
        await during(StepRefMgr.it.loadStepRef(MainlineProxy.re.chapterId));
        const isBeaten = await this.act();
        // Counts defeats in a row: a round without a lost battle sets it back to 0. Lost, lost,
        // won, lost leaves it at 1, not 3.
        defeats = isBeaten ? defeats + 1 : 0;
        if (defeats === TRIES) this.reason = `${MainlineProxy.re.rival.nickname}不好对付，${this.advice}`;
        EventCenter.eventAll(NotifyName.MAINLINE_AUTO);
        await during(new Promise(resolve => setTimeout(resolve, PACE_MS)));
      }
    } catch {
      // The player has read why the server refused.
      if (isOver()) this.stop();
      else this.reason = '路上出了点岔子，先歇一歇';
    } finally {
      // Both fields are set before the event goes out, so a view that draws on it finds the run
      // ended and its news ready. This happens after a failure too.
      this.isRunning = false;
      this.newsFor = playerId;
      EventCenter.eventAll(NotifyName.MAINLINE_AUTO);
    }
  }

  private get advice() {
    const better = substitute();
    return better ? `换${better.ref.name}上阵吧` : '先培养伙伴吧';
  }

  get hasNews() {
    // An id of 0 means that there is no news. News for another player stays stored but is not
    // shown to the current one.
    return this.newsFor > 0 && this.newsFor === GlobalData.player.playerId;
  }

  stop() {
    // A reason that is already there is kept, so asking to stop does not hide why the run was
    // ending anyway.
    this.reason ||= '歇一会儿再走';
  }

  /** Sees to what waits, or goes a step. Tells whether a battle was lost. */
  private async act() {
    // The order matters: a waiting story comes before the event of the step, and a missing
    // `stepRef` is taken as the end of a talk only when none of the listed events applies. The
    // fight is the one branch that can return true.
    const { re } = MainlineProxy;
    if (re.dialogGroupRefId) await this.passStory();
    else if (re.eventType === StepEvent.decision) await this.decide();
    else if (re.eventType === StepEvent.dispatch) await this.dispatch();
    else if (re.eventType === StepEvent.clothing) await this.dress();
    else if (re.eventType === StepEvent.boss) return this.fight();
    else if (!re.stepRef) await this.endTalk();
    else await this.walk();
    return false;
  }

  private async passStory() {
    const { re } = MainlineProxy;
    // When the run stops here nothing is sent, so the story is still waiting when the player comes
    // to it himself.
    if (this.stopsForStories) this.reason = '前面有故事，一起去听听';
    else await re.sendDialogCompleted(re.dialogGroupRefId);
  }

  private async decide() {
    // The run picks the first option whatever the event is; the choice is not weighed.
    this.gain(await MainlineProxy.re.sendOptSelect(net.CmdOptEnum.A));
    this.note('路上拿了个主意');
  }

  private async dispatch() {
    const team = strongest();
    // Without anybody to send no request is made. The event stays open and the reason ends the
    // loop.
    if (!team.length) {
      this.reason = NOBODY_FREE;
      return;
    }
    const { result, itemList } = await MainlineProxy.re.sendTalentSelect(team);
    this.gain(itemList);
    this.note(result ? '伙伴把事办成了' : '伙伴白跑了一趟');
  }

  private async dress() {
    const { place } = MainlineProxy.re;
    const { star } = await MainlineProxy.re.sendClothingBattle(quickLook());
    // The answer is read for its stars alone, so the items are worked out here from the place and
    // the stars. No star brings no items.
    if (star) this.gain(ItemUtils.design2itemList(clothingReward(place, star)));
    this.note(`${occasionName(place)}，得了${star}颗星`);
  }

  private async endTalk() {
    const { reward } = await MainlineProxy.re.sendDialogStage(MainlineProxy.re.stageId);
    this.gain(reward);
    this.stages++;
  }

  private async walk() {
    const { re } = MainlineProxy;
    const { DOLLAR } = eCURRENCY_INITIAL_TYPE;
    // Checked before the request. Having exactly the cost is enough: 50 coins pay for a step of
    // 50, 49 end the run.
    if (ItemUtils.getResItemNum(DOLLAR) < re.cost) {
      this.reason = '铜钱不够路费了';
      return;
    }
    const { reward, treasureReward, cost } = await re.sendForward();
    // Adds up the first cost entry that the server reports, not the price shown beforehand.
    this.spent += cost[0]!.count;
    this.gain([...reward, ...treasureReward]);
    if (treasureReward.length) this.note('捡到一只宝箱');
  }

  private async fight() {
    const { re } = MainlineProxy;
    // Nickname and stage are read before the request, so the log speaks of the battle just fought,
    // whatever the answer changes in the proxy.
    const { nickname } = re.rival;
    const { stageId } = re;
    const { result, reward } = await re.sendBattle();
    this.note(`${result.isVictory ? '胜了' : '输给了'}${nickname}`);
    if (!result.isVictory) return true;
    this.gain([...reward, ...(re.stageReward?.reward ?? [])]);
    // The stage reward now belongs to the run's items. Left in place, it would keep the chapter
    // screen from going on, as that returns early while a stage reward is waiting.
    re.stageReward = undefined;
    this.stages++;
    this.note(`走完“${stageName(stageId)}”`);
    return false;
  }

  private gain(reward: readonly Received[]) {
    ItemUtils.addItem(this.items, ItemUtils.server2itemList(reward));
  }

  private note(line: string) {
    // Builds a new array with the latest line in front. Once 30 lines are kept, the next one
    // pushes out the oldest.
    this.log = [line, ...this.log].slice(0, LINES);
  }

  get summary() {
    return `走完${this.stages}关，路费${MathUtil.brief(this.spent)}铜钱`;
  }
}

// Puts the class on the global object, so it can be reached without an import, for example from
// the browser console.
Object.assign(globalThis, { MainLineAutoFightMgr });

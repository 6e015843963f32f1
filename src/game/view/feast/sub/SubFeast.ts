/*
 * Leads the player through the tables of the day, one event at a time. While tables wait, show
 * offers the two choices of one of them; choose sends the word and keeps its outcome in ending,
 * and goTo clears that and moves on. When none waits, a closing text takes their place. While
 * isBusy is set neither show nor another choice gets through, so the page stays as it is until the
 * outcome has been played.
 */
import { CmdCode } from '@gen/net';
import { SubFeastUI } from '@gen/ui/feast/SubFeastUI';
import { UIHelper } from '@/game/view/common/UIHelper';
import { FightProxy } from '@/game/view/fight/FightProxy';
import { showReward } from '@/game/view/item/showReward';
import { TalentProxy } from '@/game/view/talent/TalentProxy';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import type { ClickEvent } from '@/qj/engine';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { ViewMgr } from '@/qj/window/ViewMgr';
import { EventBattle } from '../EventBattle';
import { EventHelp } from '../EventHelp';
import { EventSelect } from '../EventSelect';
import { FeastProxy } from '../FeastProxy';
import { CREW, EVENTS, eventsOf } from '../feastRules';
import type { FeastGarden } from '../item/FeastGarden';

/** The page of the tables: at each something has come up, and the player has a word in it. */
export class SubFeast extends SubFeastUI {
  /**
   * Has to be set from outside before the first show.
   */
  garden!: FeastGarden;
  /** At which table the player stands, when he has chosen one. */
  private eventRefId = 0;
  /** How it went there, until he goes on. */
  private ending = '';
  /** He has said his word, and has yet to see what comes of it. */
  private isBusy = false;

  constructor() {
    super();
    UIHelper.bindClick(this.btnFirst, event => this.choose(1, event));
    UIHelper.bindClick(this.btnSecond, event => this.choose(2, event));
    UIHelper.bindClick(this.btnNext, () => this.goTo(0));
    UIHelper.bindClick(this.btnHelp, () => ViewMgr.it.push(EventHelp, this.row!));
    UIHelper.bindClick(this.btnSelect, () =>
      ViewMgr.it.push(EventSelect, { events: this.waiting, choose: refId => this.goTo(refId) }),
    );
  }

  /**
   * With 0 no table is picked, and row falls back to the first that waits.
   */
  private goTo(eventRefId: number) {
    this.eventRefId = eventRefId;
    this.ending = '';
    this.show();
  }

  /**
   * Worked out from the server's time at each call, so a new day brings other tables.
   */
  private get events() {
    return eventsOf(FeastProxy.re.info!, TimerUtils.serverTime);
  }

  /** Where nobody has asked the player yet. */
  private get waiting() {
    const { tables } = FeastProxy.re.getState().day;
    return this.events.filter(({ refId }) => !tables.some(({ eventRefId }) => eventRefId === refId));
  }

  /**
   * A table that has been answered no longer waits. While its ending is shown it is therefore
   * looked up among all events, or name and text would come from different tables.
   */
  private get row() {
    const rows = this.ending ? this.events : this.waiting;
    return rows.find(({ refId }) => refId === this.eventRefId) ?? this.waiting[0];
  }

  show() {
    if (this.isBusy) return;
    const { ending, row, waiting } = this;
    const done = EVENTS - waiting.length;
    const guests = TalentProxy.re.talentInfoVOs.map(({ talentRefId }) => talentRefId);
    // Each table done moves the guests on by five and wraps round. Of 12, after two tables, those
    // at 10, 11, 0, 1 and 2 sit there. With no guests the index is NaN, and 0 leaves the place
    // empty.
    this.garden.show(Array.from({ length: CREW }, (_, i) => guests[(done * CREW + i) % guests.length] ?? 0));
    this.lbName.text = row?.name ?? '今天的席面都照看过了';
    this.lbCount.text = `${done}/${EVENTS}桌`;
    this.lbText.text = ending || row?.text || '坐下吧。花开在桌上，菜摆在花里，坐哪儿都有蝴蝶。';
    const isAsked = !ending && !!row;
    for (const node of [this.btnFirst, this.btnSecond, this.btnHelp]) node.visible = isAsked;
    this.btnSelect.visible = isAsked && waiting.length > 1;
    this.btnNext.visible = !!ending;
    if (!row) return;
    this.btnFirst.label = row.choice1;
    this.btnSecond.label = row.choice2;
    // The table just answered is no longer counted here, so the last one already offers the meal.
    this.btnNext.label = waiting.length ? '去下一桌' : '坐下吃饭';
  }

  private choose(choice: 1 | 2, { target }: ClickEvent) {
    const { row } = this;
    if (!row || this.isBusy) return;
    const send = async () => {
      BeMgr.it.bindCode(target, CmdCode.FeastChoose);
      this.isBusy = true;
      try {
        const { result, reward, choice: heard } = await FeastProxy.re.sendFeastChoose(row.refId, choice);
        this.eventRefId = row.refId;
        // Goes by the choice in the reply, not the one pressed: if 1 was sent and 2 comes back,
        // result2 is told.
        this.ending = heard === 1 ? row.result1 : row.result2;
        // A fight gets the reward and the ending to show; otherwise the reward is shown here.
        if (result) await FightProxy.re.play(result, { reward, comfort: this.ending });
        else showReward(reward);
      } finally {
        // Has to be cleared before show, which returns at once while it is set. As it stands in
        // finally, a failed request frees the buttons too.
        this.isBusy = false;
        if (this.visible && !this.destroyed) this.show();
      }
    };
    // Only the first choice is contested. The battle window gets send, so nothing goes to the
    // server from here; the second choice, or a table without rivals, sends at once.
    if (choice === 1 && row.rivals) return ViewMgr.it.push(EventBattle, { row, send });
    return send();
  }
}

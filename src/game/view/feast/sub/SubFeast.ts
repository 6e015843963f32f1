import { CmdCode } from '@gen/net';
import { SubFeastUI } from '@gen/ui/feast/sub/SubFeastUI';
import { UIHelper } from '@/game/view/common/UIHelper';
import { FightProxy } from '@/game/view/fight/FightProxy';
import { showReward } from '@/game/view/item/showReward';
import { TalentProxy } from '@/game/view/talent/TalentProxy';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import type { ClickEvent } from '@/qj/engine';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { ViewMgr } from '@/qj/window/ViewMgr';
import { EventBattle } from '../EventBattle';
import { FeastProxy } from '../FeastProxy';
import { CREW, EVENTS, eventsOf } from '../feastRules';
import type { FeastGarden } from '../item/FeastGarden';

/** The page of the tables: at each something has come up, and the player has a word in it. */
export class SubFeast extends SubFeastUI {
  garden!: FeastGarden;
  /** How the last one went, until the player goes on. */
  private ending = '';

  constructor() {
    super();
    UIHelper.bindClick(this.btnFirst, event => this.choose(1, event));
    UIHelper.bindClick(this.btnSecond, event => this.choose(2, event));
    UIHelper.bindClick(this.btnNext, () => {
      this.ending = '';
      this.show();
    });
  }

  private get events() {
    return eventsOf(FeastProxy.re.info!, TimerUtils.serverTime);
  }

  show() {
    const { choices } = FeastProxy.re.getState().day;
    const { ending, events } = this;
    const done = choices.length;
    const row = events[ending ? Math.max(done - 1, 0) : done];
    const guests = TalentProxy.re.talentInfoVOs.map(({ talentRefId }) => talentRefId);
    this.garden.show(Array.from({ length: CREW }, (_, i) => guests[(done * CREW + i) % guests.length] ?? 0));
    this.lbName.text = row?.name ?? '今天的席面都照看过了';
    this.lbCount.text = `${done}/${EVENTS}桌`;
    this.lbText.text = ending || row?.text || '坐下吧。花开在桌上，菜摆在花里，坐哪儿都有蝴蝶。';
    this.btnFirst.visible = this.btnSecond.visible = !ending && !!row;
    this.btnNext.visible = !!ending;
    if (!row) return;
    this.btnFirst.label = row.choice1;
    this.btnSecond.label = row.choice2;
    this.btnNext.label = done < EVENTS ? '去下一桌' : '坐下吃饭';
  }

  private choose(choice: 1 | 2, { target }: ClickEvent) {
    const row = this.events[FeastProxy.re.getState().day.choices.length];
    if (!row) return;
    const send = async () => {
      BeMgr.it.bindCode(target, CmdCode.FeastChoose);
      // The next table is there before the reply, but not yet to be seen.
      this.ending = choice === 1 ? row.result1 : row.result2;
      const { result, reward } = await FeastProxy.re.sendFeastChoose(choice).catch(refusal => {
        this.ending = '';
        throw refusal;
      });
      if (result) await FightProxy.re.play(result, { reward, comfort: row.result1 });
      else showReward(reward);
      if (this.visible && !this.destroyed) this.show();
    };
    if (choice === 1 && row.rivals) return ViewMgr.it.push(EventBattle, { row, send });
    return send();
  }
}

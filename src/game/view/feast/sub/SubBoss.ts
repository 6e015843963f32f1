/*
 * Draws the page of the present trouble and sends people against it. The method show builds the
 * whole page from FeastProxy, while fight checks what is possible and leaves the turns to press,
 * which sends them one by one and then plays a single blow for their sum. During that time
 * isFighting holds show back, so that the picture doesn't run ahead of the blow. Afterwards
 * onFought tells the owner, if the page is still to be seen.
 */
import { CmdCode, net } from '@gen/net';
import { SubBossUI } from '@gen/ui/feast/SubBossUI';
import { MathUtil } from '@/data/MathUtil';
import { FeastBossRefMgr } from '@/data/ref/FeastGardenRefMgr';
import { UIHelper } from '@/game/view/common/UIHelper';
import { untilSeen } from '@/game/view/draw/moment';
import { getGoals } from '@/game/view/dynamicActivity/activityRewards';
import { ItemUtils, type Received } from '@/game/view/item/ItemUtils';
import { showReward } from '@/game/view/item/showReward';
import { TalentProxy } from '@/game/view/talent/TalentProxy';
import { dutyOf } from '@/game/view/talent/talentDuty';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import type { ClickEvent } from '@/qj/engine';
import { visit } from '@/qj/util/visit';
import { ViewMgr } from '@/qj/window/ViewMgr';
import { FeastProxy } from '../FeastProxy';
import { FeastWinBoss } from '../FeastWinBoss';
import { CREW, type FeastRefs, TIRED, TURNS } from '../feastRules';
import type { FeastGarden } from '../item/FeastGarden';

/** The button for one turn, beside the one for all and without it; its words stand beside the count. */
const [WIDTH, WIDTH_ALONE, BESIDE_COUNT] = [350, 530, 122];

/** The page of what troubles the feast: the whole town stands up to it. */
export class SubBoss extends SubBossUI {
  /**
   * Has to be set from outside before show or a fight, as both use it unchecked.
   */
  garden!: FeastGarden;
  /** The blow has landed. */
  onFought: () => void = () => {};
  /** How far one has gone through the people. */
  private from = 0;
  /**
   * The trouble drawn last. Since they count from 0, -1 matches none and the first one drawn is
   * announced.
   */
  private number = -1;
  /** What changes meanwhile is shown afterwards. */
  private isFighting = false;

  constructor() {
    super();
    UIHelper.bindClick(this.btnSwap, () => this.swap());
    UIHelper.bindClick(this.btnFight, event => this.fight(event));
    UIHelper.bindClick(this.btnAll, event => this.fight(event, this.turnsLeft));
  }

  /**
   * The ids belong to one trouble only. Once another number is there they no longer count, even if
   * the state still holds them.
   */
  private get tired() {
    const { tired } = FeastProxy.re.getState();
    return tired.trouble === FeastProxy.re.trouble?.number ? tired.ids : [];
  }

  private get turnsLeft() {
    return TURNS - FeastProxy.re.getState().day.turns;
  }

  private get people() {
    return this.peopleAfter(this.tired);
  }

  /** Whoever is at home, the strongest first; who had his turn has half of his strength left. */
  private peopleAfter(tired: readonly number[]) {
    // With TIRED at 50, a tired 900 counts as 450 and falls behind a fresh 500. An id that is
    // listed twice is still halved once.
    const worth = (id: number, power: number) => (tired.includes(id) ? (power * TIRED) / 100 : power);
    return TalentProxy.re.talentInfoVOs
      .filter(({ talentRefId }) => !dutyOf(talentRefId))
      .map(({ talentRefId: id, power }) => ({ id, power: worth(id, power) }))
      .sort((a, b) => b.power - a.power)
      .map(({ id }) => id);
  }

  /**
   * May hold fewer than CREW, and is empty when everybody is out; fight checks for that.
   */
  private get crew() {
    return this.people.slice(this.from, this.from + CREW);
  }

  /**
   * Goals in the state Achieved. While there is one, the main button leads to FeastWinBoss instead
   * of a fight.
   */
  private get wins() {
    const goals = getGoals<FeastRefs['feastTroubleRef'][number]>(FeastProxy.re.info!, 'feastTroubleRef');
    return goals.filter(({ state }) => state === net.TaskState.Achieved);
  }

  show() {
    const { trouble } = FeastProxy.re;
    if (!trouble || this.isFighting) return;
    const { number, damage, rank, helpers } = trouble;
    const left = Number(trouble.left);
    const row = FeastBossRefMgr.it.getTrouble(number);
    // With 1000 hp, 500 left is still fresh, 499 is half, and 0 is beaten.
    const mood = !left ? 'beaten' : left * 2 < Number(trouble.hp) ? 'half' : 'fresh';
    const { turnsLeft } = this;
    this.garden.show(this.crew, row, mood);
    // Greets a trouble once, when its number changes; later redraws of the same one stay silent.
    // One that is already beaten speaks but doesn't come down on the table.
    if (number !== this.number) {
      this.garden.say(mood === 'fresh' ? row.entrance : row[mood]);
      if (left) this.garden.arrive();
    }
    this.number = number;
    this.lbText.text = left ? row.text : row.beaten;
    const [prize] = FeastProxy.re.info!.getRefs<FeastRefs['feastTroubleRef'][number]>('feastTroubleRef');
    this.listReward.array = ItemUtils.design2itemList(prize!.reward);
    this.lbDamage.text = MathUtil.brief(Number(damage));
    this.lbRank.text = rank ? `第 ${rank} 名` : '还没动手';
    this.lbHelpers.text = `${helpers}人`;
    const waits = this.wins.length;
    const skin = waits ? 'btn-green' : left && turnsLeft ? 'btn-yellow' : 'btn-grey';
    this.btnFight.skin = skin;
    this.lbFight.style = `btnLarge ${skin}`;
    // The last one needs no second button.
    this.btnAll.visible = !waits && left > 0 && turnsLeft > 1;
    this.btnFight.width = this.btnAll.visible ? WIDTH : WIDTH_ALONE;
    // Without the count both margins are alike; with it the right one leaves room for it.
    this.lbFight.right = waits ? this.lbFight.left : BESIDE_COUNT;
    this.lbFight.text = waits ? '分一块' : left ? row.verb : '解决了';
    this.lbCount.text = `${turnsLeft}/${TURNS}次`;
    this.boxCount.visible = !waits;
  }

  private swap() {
    // Goes on only if a full crew follows. Of 12 people the first five come, then the next five,
    // and then it starts over, as 5 + 10 is more than 12.
    this.from = this.from + 2 * CREW > this.people.length ? 0 : this.from + CREW;
    this.show();
  }

  private async fight({ target }: ClickEvent, turns = 1) {
    const { re } = FeastProxy;
    // Comes before the other checks, so that a prize can be fetched even when the trouble is
    // beaten or no turns are left.
    if (this.wins.length) return ViewMgr.it.push(FeastWinBoss);
    if (!Number(re.trouble?.left)) return UIHelper.showTips('这桩麻烦解决了，坐下吃口热的');
    if (!this.turnsLeft) return UIHelper.showTips('今天出力够多了，坐下吃口热的');
    if (!this.crew.length) return UIHelper.showTips('伙伴都出门了，等谁回来再说');
    BeMgr.it.bindCode(target, CmdCode.FeastFight);
    this.isFighting = true;
    try {
      await this.press(turns);
    } finally {
      this.isFighting = false;
      this.from = 0;
    }
    if (this.isSeen) this.onFought();
  }

  private get isSeen() {
    return !this.destroyed && this.visible;
  }

  /** Those who are chosen go first, and then whoever is strongest by now, until it gives in. */
  private async press(turns: number) {
    // Tired people, crew and what is left are taken before the first request, because replies may
    // change the state behind them.
    const { garden, tired } = this;
    const { during } = visit();
    const { re } = FeastProxy;
    const { left: before } = re.trouble!;
    const gone = [...tired];
    const reward: Received[] = [];
    let damage = 0;
    let { crew } = this;
    // Reads the trouble afresh before each turn, so the loop ends early once nothing is left of
    // it.
    for (let turn = 0; turn < turns && Number(re.trouble!.left); turn++) {
      // Others may have settled it first: what was won before is shown all the same.
      const reply = await during(re.sendFeastFight(crew).catch(() => null));
      if (!reply) break;
      damage += Number(reply.damage);
      reward.push(...reply.reward);
      gone.push(...crew);
      // Those just sent count with half strength from here on, so fresh people move up unless the
      // tired are still stronger.
      crew = this.peopleAfter(gone).slice(0, CREW);
    }
    // No turn went through, or none did damage: there is no blow to play.
    if (!damage) return;
    if (this.isSeen) await untilSeen(garden, garden.fight(damage));
    // Shown even if the player has left the page; only what happens in the garden is skipped then.
    showReward(reward);
    const trouble = re.trouble!;
    if (!this.isSeen) return;
    const half = Number(trouble.hp) / 2;
    const left = Number(trouble.left);
    const row = FeastBossRefMgr.it.getTrouble(trouble.number);
    if (!left) await garden.sink();
    // The half line comes only on crossing the mark: with 1000 hp, from 600 to 450 it is said,
    // from 450 to 300 nothing is, and at 0 the beaten line comes.
    if (!left || (Number(before) >= half && left < half)) garden.say(left ? row.half : row.beaten);
  }
}

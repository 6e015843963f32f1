import { net } from '@gen/net';
import { loginHooks } from '@server/changes';
import { talentsOut } from '@server/duties';
import { features } from '@server/features';
import { hasFunction } from '@server/features/funcOpen';
import type { Player } from '@server/Player';
import { followProgress } from '@server/player/progress';
import { payOrder, placeOrder } from '@server/purchases';
import { Refusal } from '@server/refuse';
import { talentTeam } from '@server/talents';
import { eCURRENCY_INITIAL_TYPE, eOpenRefId } from '@/data/constants';
import { isWalked, StepEvent, stepKey } from '@/data/ref/mainlineRoad';
import { ProductRefMgr } from '@/data/ref/ProductRefMgr';
import { StepRefMgr } from '@/data/ref/StepRefMgr';
import { CELEBRATION_COST, TalentOpera } from '@/game/view/building/operations';
import { startLook } from '@/game/view/dress/dressRules';
import { SENT_AT_MOST, TRIES } from '@/game/view/mainline/mainlineRules';
import { Account } from './Account.ts';
import { offersFor } from './offers.ts';
import { type Spend, takePresents } from './paying.ts';
import { claimRewards, inOrder, raisePartners, recruitPartners, strongestOf } from './raisePartners.ts';
import { doRounds, type Hand } from './rounds.ts';
import { goShopping } from './shopping.ts';
import { diceFor, Town } from './Town.ts';
import { wearClothes } from './wardrobe.ts';

const { DOLLAR, MARKETING_POINT } = eCURRENCY_INITIAL_TYPE;

/** Whoever has this many shops has money to spare for travelling. */
const SETTLED = 3;
/** He travels while his shops earn so many steps a minute. */
const STEPS_A_MINUTE = 20;
const DAY = 24 * 3600;
const CARE_EVERY = 5 * 60;
const LOOK_AROUND_EVERY = 10 * 60;

const handlers: Record<string, unknown> = Object.assign({}, ...features.map(feature => feature.handlers));

/** He has no more time today. */
class Leaves extends Error {}

/** Somebody who plays by the server's own rules, spends on what pays back soonest, and sees only his own figures. */
export class SteadyPlayer {
  readonly account = new Account();
  /** His level at the end of each day on which he came by. */
  readonly levels: number[] = [];
  /** The same of his strength. */
  readonly strengths: number[] = [];
  /** The days on which he came to each chapter of the mainline. */
  readonly chapters: Record<number, number> = {};
  private caredFor = -CARE_EVERY;
  private lookedAround = 0;
  private isVisiting = false;
  private patienceLeft = Number.POSITIVE_INFINITY;
  /** By deed. They fall alike for all players: nobody is ahead by luck. */
  private readonly dice: Record<string, () => number> = {};
  readonly me: Player;

  constructor(
    readonly town = new Town(),
    name = 'steady',
    /** What he buys for money. */
    private readonly pay?: Spend,
    /** Requests for which he stays. */
    private readonly patience = Number.POSITIVE_INFINITY,
  ) {
    this.me = town.world.register(name, net.CmdGenderEnum.FEMALE);
  }

  get seconds() {
    return this.town.seconds;
  }

  /** Lets time pass; the shops pay. */
  wait(seconds: number) {
    this.town.seconds += seconds;
    this.ask('ClickHouse', { count: 0 });
  }

  /** Comes by and does everything at one go: a visit is saved as a whole, which takes less time than each step. */
  visit() {
    this.isVisiting = true;
    this.patienceLeft = this.patience;
    this.town.world.change(this.me, () => {
      for (const greet of loginHooks) greet(this.me);
      this.me.lastOfflineTime = this.me.now;
      try {
        this.doAll();
      } catch (fault) {
        if (!(fault instanceof Leaves)) throw fault;
      }
      // Clients ask by themselves when attempts were spent: from then on they come back.
      this.patienceLeft = Number.POSITIVE_INFINITY;
      this.ask('VipModuleChallengeCountList');
    });
    this.isVisiting = false;
    const day = Math.floor(this.seconds / DAY);
    this.levels[day] = this.me.level;
    this.strengths[day] = this.me.historyMaxPower;
    this.chapters[this.me.mainline.place.chapterId] ??= day;
  }

  private doAll() {
    this.wait(0);
    this.play();
    if (this.seconds < this.lookedAround + LOOK_AROUND_EVERY) return;
    const isStaying = this.seconds < this.lookedAround + 2 * LOOK_AROUND_EVERY;
    this.lookedAround = this.seconds;
    this.lookAround();
    // Whoever comes by for a moment claims what that has earned before he leaves.
    if (!isStaying) this.caredFor = -CARE_EVERY;
    this.play();
  }

  /** Does all that is worth doing now. */
  play() {
    this.celebrate();
    this.answerEvents();
    while (this.spend()) {
      while (this.spend());
      followProgress(this.me);
    }
    // He walks on first: whoever raises his partners has no coins left.
    if (this.shops.length >= SETTLED) this.travel();
    this.careForPartners();
    this.stationTalents();
  }

  /** Looks after all the rest that waits for him. */
  private lookAround() {
    const { me, ask, tries } = this;
    const hand = { ask, tries };
    if (hasFunction(me, eOpenRefId.vip)) this.pay?.(me, this.buy, hand);
    doRounds(me, hand, this.shops);
    takePresents(me, hand);
    goShopping(me, hand);
    wearClothes(me, hand);
  }

  get shops() {
    return Object.keys(this.me.industries).map(Number);
  }

  /** The server's own rule. */
  private readonly ask: Hand['ask'] = (name, req = {} as never) => {
    const handler = handlers[name] as (player: Player, req: object) => never;
    return this.act(name, () => handler(this.me, req) ?? ({} as never));
  };

  private act<Reply>(occasion: string, task: () => Reply) {
    const { me, town, account } = this;
    if (this.patienceLeft-- <= 0) throw new Leaves();
    account.watch(me, occasion);
    const usual = Math.random;
    this.dice[occasion] ??= diceFor(occasion);
    Math.random = this.dice[occasion];
    let reply!: Reply;
    try {
      town.world.change(me, () => {
        reply = task();
      });
      account.settle(me);
    } catch (fault) {
      account.forget(me, this.isVisiting);
      throw fault;
    } finally {
      Math.random = usual;
    }
    return reply;
  }

  private readonly tries: Hand['tries'] = (name, req) => this.succeeds(() => this.ask(name, req));

  private readonly buy = (productId: number) => {
    const { me } = this;
    const { payType } = ProductRefMgr.it.getProductRefById(productId)!;
    return this.succeeds(() => this.act('PaySuccess', () => payOrder(me, placeOrder(me, payType, productId))));
  };

  private succeeds(task: () => void) {
    try {
      task();
      return true;
    } catch (fault) {
      if (fault instanceof Refusal) return false;
      throw fault;
    }
  }

  /** Now and then: what he was given makes his people stronger. */
  private careForPartners() {
    const { me, tries } = this;
    if (this.seconds < this.caredFor + CARE_EVERY) return;
    this.caredFor = this.seconds;
    claimRewards(() => this.ask('TaskInfoList', { type: [] }).taskInfo!, tries);
    if (hasFunction(me, eOpenRefId.talentRecruit)) recruitPartners(me, tries);
    raisePartners(me, tries);
  }

  private celebrate() {
    if (!hasFunction(this.me, eOpenRefId.marketing)) return;
    while (this.me.count(MARKETING_POINT) >= CELEBRATION_COST) this.ask('StartActivity');
  }

  /** The first way of two, or a partner whom it takes. */
  private answerEvents() {
    const ways = [1, ...Object.keys(this.me.talents).map(Number)];
    for (const { eventRefId } of this.ask('BuildingRandomEventInfo').info!)
      ways.some(chooseRefId => this.tries('BuildingRandomEventComplete', { eventRefId, chooseRefId }));
  }

  /** The best offer, or while it is far off another that has paid for itself by then. */
  private spend() {
    const money = this.me.count(DOLLAR);
    const offers = offersFor(this.me, this.ask).sort((a, b) => a.cost / a.gain - b.cost / b.gain);
    const [best] = offers;
    if (!best) return false;
    const minutes = (best.cost - money) / this.me.earning.perMinute;
    const chosen = offers.find(offer => offer.cost <= money && (offer === best || offer.cost / offer.gain < minutes));
    chosen?.take();
    return !!chosen;
  }

  /** Whether there is anything at all that he can afford. */
  get hasChoice() {
    return offersFor(this.me, this.ask).some(({ cost }) => cost <= this.me.count(DOLLAR));
  }

  /** As far as a step costs little, and until somebody is too strong. */
  private travel() {
    const { me } = this;
    for (let defeats = 0; defeats < TRIES; ) {
      const { eventType, stageId, step, dialogGroupRefId } = this.ask('MainGetCurrentStage');
      if (dialogGroupRefId) this.ask('MainDialogCompleted', { dialogGroupRefId });
      else if (eventType === StepEvent.decision) this.ask('MainOptSelect', { select: net.CmdOptEnum.A });
      else if (eventType === StepEvent.dispatch) {
        const out = talentsOut(me);
        const free = strongestOf(me).filter(id => !out.has(id));
        if (!this.tries('MainTalentSelect', { talentRefId: free.slice(0, SENT_AT_MOST) })) return;
      } else if (eventType === StepEvent.clothing && !me.mainline.hasDressed)
        this.ask('MainClothingBattle', { clothingRefId: startLook(false) });
      else if (eventType === StepEvent.boss) {
        defeats = this.ask('MainBattle', { stageId, step }).result.isVictory ? 0 : defeats + 1;
      } else if (!isWalked(me.mainline.place)) this.ask('MainDialogStage', { stageRefId: stageId });
      else {
        const { costList } = StepRefMgr.it.geStepRefsByRefId(stepKey(me.mainline.place))!;
        if (costList[0]! > Math.min(me.earning.perMinute / STEPS_A_MINUTE, me.count(DOLLAR))) return;
        this.ask('MainForward');
      }
    }
  }

  /** The ablest people work in the latest shops, where most is earned. */
  private stationTalents() {
    const team = talentTeam(this.me);
    const able = inOrder(this.me, refId => team.stationed(refId).operate);
    for (const buildingRefId of this.shops.reverse()) {
      const places = this.me.industries[buildingRefId]!.talents;
      const chosen = able.splice(0, places.length);
      const newcomers = chosen.filter(refId => !places.includes(refId));
      places.forEach((worker, index) => {
        const refId = chosen.includes(worker) ? undefined : newcomers.pop();
        if (!refId) return;
        this.ask('IndustryTalentOpera', { buildingRefId, talentInfo: { index, refId }, type: TalentOpera.station });
      });
    }
  }
}

/*
 * Plays the game as one registered citizen by calling the server's request handlers directly. A
 * visit first lets the shops pay, then celebrates, answers events, buys, cares for partners, fills
 * free places and travels, and at intervals does the wider rounds and plays once more. Buying
 * rebuilds a list of offers each time and ranks them by cost divided by gain, the minutes until
 * they pay back. Requests go through one function that runs the handler inside a change of the
 * world and keeps the account in step. Time is the town's clock, and the intervals are measured
 * against it.
 */
import { net } from '@gen/net';
import type { Citizen } from '@server/city';
import { features } from '@server/features';
import { openFunctions } from '@server/features/funcOpen';
import type { MainlineState } from '@server/features/mainline';
import type { TalentState } from '@server/features/talent';
import type { RecruitState } from '@server/features/talentRecruit';
import type { Player } from '@server/Player';
import { followProgress } from '@server/progress';
import { Refusal } from '@server/refuse';
import { eCURRENCY_INITIAL_TYPE, eOpenRefId } from '@/data/constants';
import { BuildingFurnitureRefMgr } from '@/data/ref/BuildingFurnitureRefMgr';
import { BuildingLevelRefMgr } from '@/data/ref/BuildingLevelRefMgr';
import { BuildingRefMgr } from '@/data/ref/BuildingRefMgr';
import { isWalked, StepEvent, stepKey } from '@/data/ref/mainlineRoad';
import { PlayerLevelRefMgr } from '@/data/ref/PlayerLevelRefMgr';
import { StepRefMgr } from '@/data/ref/StepRefMgr';
import { TalentLevelRefMgr } from '@/data/ref/TalentGrowthRefs';
import { TalentRefMgr } from '@/data/ref/TalentRefMgr';
import { CELEBRATION_COST, HIRED_AT_ONCE, TalentOpera } from '@/game/view/building/operations';
import { extensionCost, workerCost } from '@/game/view/building/shopIncome';
import { startLook } from '@/game/view/dress/dressRules';
import { SENT_AT_MOST } from '@/game/view/mainline/mainlineRules';
import { topLevelOf } from '@/game/view/talent/talentGrowth';
import { Account } from './Account.ts';
import { claimRewards, raisePartners, recruitPartners, strongestOf } from './raisePartners.ts';
import { doRounds, type Hand } from './rounds.ts';
import { goShopping } from './shopping.ts';
import { Town } from './Town.ts';
import { wearClothes } from './wardrobe.ts';

const { DOLLAR, DIAMONDS, MARKETING_POINT } = eCURRENCY_INITIAL_TYPE;

/** Whoever has this many shops has money to spare for travelling. */
const SETTLED = 3;
/** He travels while his shops earn so many steps a minute. */
const STEPS_A_MINUTE = 20;
const CARE_EVERY = 5 * 60;
const LOOK_AROUND_EVERY = 10 * 60;
/** From so many workers on he hires ten at a time. */
const MANY = 100;

interface Offer {
  /**
   * In DOLLAR, since it is compared with his count of that currency.
   */
  cost: number;
  /** Coins a minute that it adds, roughly. */
  gain: number;
  /**
   * Sends the request with the figures from when the offer was made, so a list of offers serves
   * for one purchase only.
   */
  take: () => void;
}

type Neighbour = Citizen & TalentState & RecruitState & MainlineState;

/**
 * One table of all features' handlers by request name; if two features share a name, the later one
 * wins.
 */
const handlers: Record<string, unknown> = Object.assign({}, ...features.map(feature => feature.handlers));

/** Somebody who plays by the server's own rules, spends on what pays back soonest, and sees only his own figures. */
export class SteadyPlayer {
  readonly account = new Account();
  /**
   * Set back by one whole interval, so that care is already due at second 0, whereas the first
   * look around waits until second 600.
   */
  private caredFor = -CARE_EVERY;
  private lookedAround = 0;
  private isVisiting = false;
  readonly me: Neighbour;

  /**
   * Players who are given the same town share its clock: when one waits, time passes for the
   * others too.
   */
  constructor(
    readonly town = new Town(),
    name = 'steady',
  ) {
    this.me = town.world.register(name, net.CmdGenderEnum.FEMALE) as Neighbour;
  }

  get seconds() {
    return this.town.seconds;
  }

  /** Lets time pass; the shops pay. */
  wait(seconds: number) {
    this.town.seconds += seconds;
    // With 0 seconds, as in a visit, the clock stands still and only this request is sent.
    this.ask('ClickHouse', { count: 0 });
  }

  /** Comes by and does everything at one go: a visit is saved as a whole, which takes less time than each step. */
  visit() {
    this.isVisiting = true;
    this.town.world.change(this.me, () => {
      this.wait(0);
      this.play();
      // Leaves only the callback, so the flag below is still reset.
      if (this.seconds < this.lookedAround + LOOK_AROUND_EVERY) return;
      this.lookedAround = this.seconds;
      this.lookAround();
      // Plays again so that whatever the rounds and the shopping changed is used within the same
      // visit.
      this.play();
    });
    this.isVisiting = false;
  }

  /** Does all that is worth doing now. */
  play() {
    this.celebrate();
    this.answerEvents();
    // Buys until nothing is chosen, follows progress once, then tries again, since progress may
    // open new offers. It ends when the first attempt after that buys nothing.
    while (this.spend()) {
      while (this.spend());
      followProgress(this.me);
    }
    this.careForPartners();
    this.stationTalents();
    if (this.shops.length < SETTLED) return;
    this.travel();
  }

  /** Looks after all the rest that waits for him. */
  private lookAround() {
    // Both are arrow functions held in fields, so they keep their `this` when handed on alone.
    const { me, ask, tries } = this;
    const hand = { ask, tries };
    doRounds(me, hand, this.shops);
    goShopping(me, hand);
    wearClothes(me, hand);
  }

  get shops() {
    // Whole-number keys come in ascending order, which stationTalents relies on when it reverses
    // them.
    return Object.keys(this.me.industries).map(Number);
  }

  /** The server's own rule. */
  private readonly ask: Hand['ask'] = (name, req = {} as never) => {
    const { me, town, account } = this;
    const handler = handlers[name] as (player: Player, req: object) => never;
    // Watching comes before the handler runs; settling follows only on success, and a fault leads
    // to forgetting instead.
    account.watch(me, name);
    let reply!: ReturnType<typeof handler>;
    try {
      town.world.change(me, () => {
        // Handlers without a reply give an empty object, so callers can destructure it. The
        // callback must have run by the time `change` returns, or the reply would be unset.
        reply = handler(me, req) ?? ({} as never);
      });
      account.settle(me);
    } catch (fault) {
      account.forget(me, this.isVisiting);
      throw fault;
    }
    return reply;
  };

  private readonly tries: Hand['tries'] = (name, req) => {
    try {
      this.ask(name, req);
      return true;
    } catch (fault) {
      // Only a refusal by the rules counts as "no"; any other fault goes on to the caller.
      if (fault instanceof Refusal) return false;
      throw fault;
    }
  };

  /** Now and then: what he was given makes his people stronger. */
  private careForPartners() {
    const { me, tries } = this;
    if (this.seconds < this.caredFor + CARE_EVERY) return;
    this.caredFor = this.seconds;
    // Passed as a function, so that the list can be asked for afresh rather than read from an old
    // reply.
    claimRewards(() => this.ask('TaskInfoList', { type: [] }).taskInfo!, tries);
    if (openFunctions(me).includes(eOpenRefId.talentRecruit)) recruitPartners(me, tries);
    raisePartners(me, tries);
  }

  private celebrate() {
    if (!openFunctions(this.me).includes(eOpenRefId.marketing)) return;
    // Relies on each request using up points; a refusal would throw, as this goes through `ask`
    // and not `tries`.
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
    const offers = this.offers().sort((a, b) => a.cost / a.gain - b.cost / b.gain);
    const [best] = offers;
    if (!best) return false;
    // Minutes until the best offer is affordable. With 100 coins, 50 a minute and a best offer of
    // 600 for a gain of 100, that is 10. Another for 80 that gains 10 pays back in 8, so it is
    // taken; one that needs 12 is not. An affordable best offer comes first in the order and is
    // taken at once.
    const minutes = (best.cost - money) / this.me.earning.perMinute;
    const chosen = offers.find(offer => offer.cost <= money && (offer === best || offer.cost / offer.gain < minutes));
    chosen?.take();
    return !!chosen;
  }

  /** Whether there is anything at all that he can afford. */
  get hasChoice() {
    // Ignores payback, so this can be true while `spend` still prefers to save.
    return this.offers().some(({ cost }) => cost <= this.me.count(DOLLAR));
  }

  private offers() {
    const offers: Offer[] = [];
    const { me } = this;
    // The first building in table order that he doesn't own; later ones are not considered before
    // it.
    const next = BuildingRefMgr.it.getAllRefs().find(({ refId }) => !me.industries[refId]);
    // The last argument is true while only his level keeps him from the next building.
    for (const refId of this.shops) this.offerGrowth(refId, offers, !!next && me.level < next.playerLevel);
    if (next && me.level >= next.playerLevel) {
      // The price is the third part of the text: "1_2_500" would give 500.
      const cost = Number(next.cost.split('_')[2]);
      offers.push({
        cost,
        gain: next.income * 6,
        take: () => this.ask('UnlockIndustry', { buildingRefId: next.refId }),
      });
    }
    return offers;
  }

  private offerGrowth(refId: number, offers: Offer[], wantsRenown: boolean) {
    const { me } = this;
    const { level, workers } = me.industries[refId]!;
    const { income, workerIncome } = BuildingRefMgr.it.getBuildingRefById(refId)!;
    const { multiple } = BuildingLevelRefMgr.it.getBuildingLevelRef(level)!;
    const buildingRefId = refId;
    const room = PlayerLevelRefMgr.it.getPlayerLevelRefById(me.level)!.maxWorkerNum - workers;
    if (room > 0) {
      // Never asks for more than there is room for: with 3 places left at 120 workers, it hires 3.
      const count = workers < MANY ? 1 : Math.min(room, HIRED_AT_ONCE);
      const take = () => this.ask('IndustryRecruitment', { buildingRefId, count });
      // `multiple` is in hundredths: 10 workers at 4 each with a multiple of 150 add 60 a minute.
      offers.push({ cost: workerCost(refId, workers, count), gain: (count * workerIncome * multiple) / 100, take });
    }
    if (level < BuildingLevelRefMgr.it.topLevel) {
      // An estimate, a quarter of the income before the multiple: 100 plus 20 workers at 5 gives
      // 50. It counts double while his level holds back the next building, so extensions move up
      // in the order.
      const gain = (income + workers * workerIncome) * 0.25 * (wantsRenown ? 2 : 1);
      offers.push({
        cost: extensionCost(refId, level),
        gain,
        take: () => this.ask('BuildingLevelUp', { buildingRefId }),
      });
    }
    // Places hold a talent's id when taken; negative ones are free and are filled by
    // stationTalents.
    for (const id of me.industries[refId]!.talents) if (id > 0) offers.push(...this.talentOffers(id, refId));
    for (const row of BuildingFurnitureRefMgr.it.getRefsOfBuilding(refId)) {
      const isReady = row.playerLevel <= me.level && (!row.preRefId || me.furniture.includes(row.preRefId));
      const [, currency, price] = row.cost.split('_').map(Number);
      // Diamonds are left out because offers are weighed and paid for in DOLLAR.
      if (!isReady || me.furniture.includes(row.refId) || currency === DIAMONDS) continue;
      const take = () => this.ask('BuildingFurnitureUnlock', { furnitureRefId: row.refId });
      offers.push({ cost: price!, gain: (row.attr * multiple) / 100, take });
    }
  }

  /** Ten levels for somebody who works in a shop: its income follows what he is able to do. */
  private talentOffers(talentRefId: number, shopId: number): Offer[] {
    const { level } = this.me.talents[talentRefId]!;
    const targetLevel = Math.min(level + 10, topLevelOf(this.me.level));
    // At the top level for his own level there is nothing to offer.
    if (targetLevel <= level) return [];
    const { operate } = TalentRefMgr.it.getTalentRefById(talentRefId)!;
    const { income, workerIncome } = BuildingRefMgr.it.getBuildingRefById(shopId)!;
    const shop = this.me.industries[shopId]!;
    const { multiple } = BuildingLevelRefMgr.it.getBuildingLevelRef(shop.level)!;
    const own = ((income + shop.workers * workerIncome) * multiple) / 100;
    // `operate` is in ten-thousandths and grows with the cube root of the level: 5000 gives 0.5 at
    // level 1 and 1 at level 71, where (9 + 71) / 10 is 8. The gain is the shop's income times the
    // difference between two levels.
    const ratio = (at: number) => (operate / 10_000) * Math.cbrt((9 + at) / 10);
    return [
      {
        cost: TalentLevelRefMgr.it.getCost(level, targetLevel),
        gain: own * (ratio(targetLevel) - ratio(level)),
        take: () => this.ask('TalentLevelUp', { talentRefId, targetLevel }),
      },
    ];
  }

  /** As far as a step costs little, and until somebody is too strong. */
  private travel() {
    const { me } = this;
    // Asks for the stage afresh after each action, as any of them may change it. A waiting dialog
    // goes before the event itself; the loop ends at a lost battle or a step that is too dear.
    for (;;) {
      const { eventType, stageId, step, dialogGroupRefId } = this.ask('MainGetCurrentStage');
      if (dialogGroupRefId) this.ask('MainDialogCompleted', { dialogGroupRefId });
      else if (eventType === StepEvent.decision) this.ask('MainOptSelect', { select: net.CmdOptEnum.A });
      else if (eventType === StepEvent.dispatch)
        this.ask('MainTalentSelect', { talentRefId: strongestOf(me).slice(0, SENT_AT_MOST) });
      else if (eventType === StepEvent.clothing) this.ask('MainClothingBattle', { clothingRefId: startLook(false) });
      else if (eventType === StepEvent.boss) {
        if (!this.ask('MainBattle', { stageId, step }).result.isVictory) return;
      } else if (!isWalked(me.mainline.place)) this.ask('MainDialogStage', { stageRefId: stageId });
      else {
        const { costList } = StepRefMgr.it.geStepRefsByRefId(stepKey(me.mainline.place))!;
        // Earning 400 a minute, he pays at most 20 for a step, and never more than he has.
        if (costList[0]! > Math.min(me.earning.perMinute / STEPS_A_MINUTE, me.count(DOLLAR))) return;
        this.ask('MainForward');
      }
    }
  }

  /** Free people go to the best shop that has a free place. */
  private stationTalents() {
    const busy = new Set(this.shops.flatMap(id => this.me.industries[id]!.talents));
    const free = Object.keys(this.me.talents)
      .map(Number)
      .filter(id => !busy.has(id));
    // Highest id first. The getter builds a new array each time, so reversing it in place disturbs
    // nobody.
    for (const buildingRefId of this.shops.reverse()) {
      this.me.industries[buildingRefId]!.talents.forEach((refId, index) => {
        // Takes somebody from the list only if the place is free; once the list is empty, the
        // remaining places stay as they are.
        const talent = refId < 0 && free.pop();
        if (!talent) return;
        this.ask('IndustryTalentOpera', {
          buildingRefId,
          talentInfo: { index, refId: talent },
          type: TalentOpera.station,
        });
      });
    }
  }
}

/*
 * Runs one full round of errands for a player as a fixed sequence of requests, partly through
 * helpers of other modules and partly through the functions below. All of them share the player,
 * whose counts are read again as requests change them, and the Hand, through which requests reach
 * the server. Loops end when a currency runs out or the server refuses, so a refused errand
 * doesn't keep the later ones from their turn.
 */
import type { Requests } from '@server/feature';
import type { Player } from '@server/Player';
import { talentTeam } from '@server/talents';
import { eCURRENCY_INITIAL_TYPE } from '@/data/constants';
import { BargainRefMgr } from '@/data/ref/BargainRefMgr';
import { GuildBossRefMgr } from '@/data/ref/GuildBossRefMgr';
import { GuildBoxRefMgr } from '@/data/ref/GuildBoxRefMgr';
import { GuildConstructRefMgr } from '@/data/ref/GuildConstructRefMgr';
import { GuildSkillRefMgr } from '@/data/ref/GuildSkillRefMgr';
import { ItemRefMgr } from '@/data/ref/ItemRefMgr';
import { GUEST_TALENTS, SS, SWEEPS, tasteFor } from '@/game/view/bargain/bargainRules';
import { passTheArcade } from './arcade.ts';
import { tradeFar } from './caravan.ts';
import { goOnDates } from './dates.ts';
import { runFactory } from './factory.ts';
import { dine } from './feast.ts';
import { workAtHome } from './home.ts';
import { sail } from './islands.ts';
import { tryLuck } from './luck.ts';
import { furnishManor } from './manor.ts';
import { gazeAtStars } from './observatory.ts';
import { lookAfterPets } from './pets.ts';
import { developProducts } from './products.ts';
import { raceVehicles } from './races.ts';
import { strongestOf } from './raisePartners.ts';
import { walkRoads } from './roads.ts';
import { seeSoulmates } from './soulmates.ts';
import { keepStalls } from './stalls.ts';
import { lightStars } from './stars.ts';
import { seeSpirits } from './temple.ts';
import { driveOut } from './vehicles.ts';
import { takeWelfare } from './welfare.ts';
import { makeWishes } from './wishes.ts';
import { collectWords } from './words.ts';

type Name = keyof Requests;

/** What somebody does on the server. */
export interface Hand {
  /**
   * SteadyPlayer lets a Refusal escape from here as an exception, while tries turns it into false.
   * Any other fault passes through both, also the one by which a visit ends early.
   */
  ask: <N extends Name>(name: N, req?: Partial<Requests[N]['asked']>) => Requests[N]['reply'];
  /** Whether the server agrees. */
  tries: <N extends Name>(name: N, req?: Partial<Requests[N]['asked']>) => boolean;
}

const { BargainNum, DIAMONDS, GUILD_TRIAL_CHALLENGE, HOUSE_CONTRACT, POSTCARD } = eCURRENCY_INITIAL_TYPE;
/** Among the kinds of things in the bag. */
const TO_USE = 1;
/** Whoever has so many diamonds gives some of them to his guild. */
const GENEROUS = 600;

/** What somebody looks after who comes by: letters, salary, presents, and whatever waits for his attempts. */
export function doRounds(me: Player, hand: Hand, shops: number[]) {
  const { ask, tries } = hand;
  ask('VipModuleChallengeCountList');
  tries('EmailReceive');
  tries('IdentityDailyReward');
  while (tries('IdentityUp'));
  takeWelfare(hand);
  tries('SpokesmanWorship');
  for (const buildingRefId of shops) tries('LuckyCatBell', { buildingRefId });
  while (tries('LuckyCatTouch'));
  sellLive(me, hand);
  climb(me, hand);
  visitFriends(me, hand);
  seeSoulmates(me, hand);
  lookAfterPets(me, hand);
  makeWishes(me, hand);
  runFactory(me, hand);
  raceVehicles(me, hand);
  driveOut(me, hand);
  lightStars(me, hand);
  developProducts(me, hand);
  goOnDates(me, hand);
  tradeFar(me, hand);
  workAtHome(me, hand);
  furnishManor(me, hand);
  keepStalls(me, hand);
  gazeAtStars(me, hand);
  seeSpirits(me, hand);
  dine(me, hand);
  walkRoads(me, hand);
  passTheArcade(me, hand);
  // Without a guild he applies first, and works there at once if that is accepted. The next line
  // reads guildId anew, because the application may have set it.
  if (me.guildId || tries('GuildApply')) workForGuild(me, hand);
  if (me.guildId) sail(me, hand);
  collectWords(me, hand);
  tryLuck(me, hand);
  usePresents(me, hand);
}

/** Whatever the bag holds to open and use; of several things the first. */
function usePresents(me: Player, { tries }: Hand) {
  for (const { refId: itemRefId, type } of ItemRefMgr.it.getItemRefs()) {
    // The whole stack is used in one request; a count of zero sends none.
    const useCount = type === TO_USE ? me.count(itemRefId) : 0;
    if (useCount) tries('ItemUse', { itemRefId, useCount, extParams: '0' });
  }
}

/** The highest stage for which he is strong enough: by hand until it can be swept. */
function sellLive(me: Player, hand: Hand) {
  const { power } = talentTeam(me);
  while (me.count(BargainNum)) {
    // Asked again in each turn, since the sale just made may have changed the stars or the stages
    // on offer.
    const { stage } = hand.ask('BargainStageList');
    // Takes the last match, so the list has to run from easy to hard: with power 500 and
    // recommended 100, 300 and 900, the stage with 300 is chosen.
    const best = stage!.findLast(({ stageRefId }) => BargainRefMgr.it.getStage(stageRefId!)!.recommendPower <= power);
    if (!best) return;
    const { stageRefId, star } = best;
    const count = Math.min(me.count(BargainNum), SWEEPS);
    // Only a stage with the SS star is swept. If the sweep is refused, the same stage is played by
    // hand, and if that fails too, selling stops.
    if (star === SS && hand.tries('BargainFastFinish', { stageRefId, count })) continue;
    if (!sellByHand(me, hand, stageRefId!)) return;
  }
}

/** What these customers like, and in the end the rich guest. */
function sellByHand(me: Player, { ask, tries }: Hand, stageRefId: number) {
  // tries tells only yes or no, so the same request goes out again below to get the stage's info.
  if (!tries('BargainIntoStage', { stageRefId })) return false;
  const { customer } = BargainRefMgr.it.getStage(stageRefId)!;
  const isLiked = (id: number) => tasteFor(BargainRefMgr.it.getRandom(id)!, customer) > 0;
  let { stageInfo: info } = ask('BargainIntoStage', { stageRefId });
  while (info!.trickRefId!.length) {
    const { event, trickRefId } = info!;
    // An open event goes before any trick. Otherwise the first trick with a taste above zero is
    // played: tastes of -1, 0 and 2 give the third, while -1 and 0 give the first for want of a
    // better one.
    info = event!.length
      ? ask('BargainSelectEvent', { eventRefId: event![0]!.eventRefId }).stageInfo
      : ask('BargainSelectTrick', { trickRefId: trickRefId!.find(isLiked) ?? trickRefId![0]! }).stageInfo;
  }
  return tries('BargainFinish', { attackBoss: true, talentRefId: strongestOf(me).slice(0, GUEST_TALENTS) });
}

/** Against the best whom he is a match for. */
function climb(me: Player, { ask, tries }: Hand) {
  if (!tries('ArenaInfo')) return;
  tries('ArenaWeek');
  tries('ArenaTakeReward');
  while (me.count(HOUSE_CONTRACT)) {
    const { items } = ask('ArenaMatch', { refresh: true });
    const own = talentTeam(me).power;
    // The first weaker rival in the list, or the last one if none is weaker: with 500 of his own,
    // 800, 500 and 400 lead to 400, but 800 and 600 lead to 600. An empty list ends the climb.
    const rival = items!.find(({ power }) => power! < own) ?? items!.at(-1);
    if (!rival || !tries('ArenaChallenge', { playerId: rival.playerId })) return;
  }
}

function visitFriends(me: Player, { ask, tries }: Hand) {
  const { talents } = ask('GlobalTalentList');
  for (const { refId } of talents ?? []) {
    // One talent gets cards until the server refuses; only then does the next have a turn.
    while (me.count(POSTCARD) && tries('GlobalTalentGift', { refId }));
    if (!me.count(POSTCARD)) return;
  }
}

function workForGuild(me: Player, { ask, tries }: Hand) {
  // Free work is repeated until refused. Paid work also needs more than 600 diamonds before each
  // request: 601 will do, 600 will not.
  for (const { refId, free } of GuildConstructRefMgr.it.getRefs())
    while ((free || me.count(DIAMONDS) > GENEROUS) && tries('GuildConstruct', { refId }));
  for (const { refId: boxRefId } of GuildBoxRefMgr.it.getRefs()) tries('GuildConstructBoxReward', { boxRefId });
  ask('GuildBossList');
  for (const { refId } of GuildBossRefMgr.it.getRefs())
    while (me.count(GUILD_TRIAL_CHALLENGE) && tries('GuildBossBattle', { refId }));
  for (const { refId } of GuildSkillRefMgr.it.getRefs()) tries('GuildSkillLevelUp', { refId });
}

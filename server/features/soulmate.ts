/*
 * Keeps the bond between a player and each soulmate, and tells the rest of the server when it
 * grows. A record in the player's soulmates is what makes somebody a soulmate; it comes either
 * through the story or directly, and reading a missing one is refused. Intimacy is added in one
 * place, which works out the level, grants the rewards, informs the client, opens skills and then
 * calls the registered hearers. Team attributes, shop income and the ranking are computed from the
 * same records.
 */
import { CmdCode, net } from '@gen/net';
import { eCURRENCY_INITIAL_TYPE, eOpenRefId } from '@/data/constants';
import { SoulmateClothingRefMgr } from '@/data/ref/SoulmateClothingRefMgr';
import { SoulmateIntimacyLevelRefMgr } from '@/data/ref/SoulmateIntimacyLevelRefMgr';
import { SoulmateRefMgr } from '@/data/ref/SoulmateRefMgr';
import { SoulmateSkillRefMgr } from '@/data/ref/SoulmateSkillRefMgr';
import { newsKey, soulmateAttrs, soulmateIncomeRatio } from '@/game/view/soulmate/soulmateRules';
import { post, postAs } from '../chat/channels';
import { onIncomeRatio } from '../city';
import { ofToday } from '../days';
import { feature } from '../feature';
import { recordOf } from '../grow';
import type { Player } from '../Player';
import { onRank } from '../ranks';
import { ResultCode, refuse } from '../refuse';
import { isResident } from '../residents';
import { countOf, onStat, tally } from '../stats';
import { onTeamAttrs } from '../talents';
import { checkChannel, checkPace } from './chat';
import { hasFunction } from './funcOpen';
import { nextAttemptOf } from './vip';

const { World, Guild, RollingAndWorld } = net.ChatChannel;
/** From this level on a friendship is the talk of the town. */
const TALK = 25;

/**
 * The record a new bond starts from. It holds an array, so it has to be cloned for each soulmate.
 */
const stranger = {
  intimacy: 0,
  /** The highest level that was reached; all up to it have brought their rewards. */
  level: 1,
  skills: [] as net.ICmdSoulmateSkillInfo[],
  clothingRefId: 0,
  receivedGameRewardTime: 0,
};

const state = {
  /** By the ids of SoulmateRef, as soon as each is one. */
  soulmates: recordOf(stranger),
  favoriteSoulmate: 0,
  soulmatesGreeted: ofToday({ refIds: [] as number[] }),
};

/**
 * Merges the fields of the state into Player, so a field added above is typed on every player
 * without further work.
 */
type Kept = typeof state;
declare module '../Player' {
  interface Player extends Kept {}
}

/**
 * There is no separate flag: the record itself is the proof.
 */
export const isFriend = (player: Player, soulmateRefId: number) => !!player.soulmates[soulmateRefId];

/** What is between a player and his soulmate; refused while he is none. */
export const soulmateOf = (player: Player, soulmateRefId: number) =>
  player.soulmates[soulmateRefId] ?? refuse(ResultCode.soulmateLocked);

/**
 * Object keys are strings, and the ids are needed as numbers for the reference tables.
 */
export const soulmatesOf = (player: Player) => Object.keys(player.soulmates).map(Number);

/** As the wire has him. */
export function describeSoulmate(player: Player, soulmateRefId: number): net.ICmdSoulmateInfo {
  // Refuses for a stranger. Levels reward when they are reached, so level 3 is told as rewarded
  // levels 1, 2 and 3.
  const { intimacy, level, skills, clothingRefId, receivedGameRewardTime } = soulmateOf(player, soulmateRefId);
  return {
    soulmateRefId,
    intimacy: { intimacy, level },
    skill: skills,
    clothingRefId,
    dailyTouch: player.soulmatesGreeted.refIds.includes(soulmateRefId),
    rewardedIntimacyLevel: Array.from({ length: level }, (_, i) => i + 1),
    receivedGameRewardTime,
  };
}

/** What a player's favourite is to him; nothing while he has none. */
export function favoriteOf(player: Player) {
  // An id of 0 stands for no favourite.
  const { favoriteSoulmate: id } = player;
  return id ? describeSoulmate(player, id) : undefined;
}

/**
 * Gets the level from before; the new one is already in the record and may be more than one
 * higher.
 */
type Hearer = (player: Player, soulmateRefId: number, oldLevel: number) => void;
const hearers: Hearer[] = [];

/** Calls back when two have come a level closer. */
export const onIntimacyLevel = (hearer: Hearer) => hearers.push(hearer);

/** Brings two closer. Levels that are passed reward at once, and the client hears of it by itself. */
export function addIntimacy(player: Player, soulmateRefId: number, intimacy: number) {
  // Comes first, so that a refusal leaves intimacy and statistics untouched.
  const friend = soulmateOf(player, soulmateRefId);
  const { level: oldLevel } = friend;
  friend.intimacy += intimacy;
  tally(player, 'soulmateIntimacy', intimacy);
  // The maximum keeps a level from ever falling, which would let its rewards be granted a second
  // time.
  friend.level = Math.max(oldLevel, SoulmateIntimacyLevelRefMgr.it.getLevelOf(friend.intimacy));
  // Counts on the rows standing in order from level 1. Going from 2 to 4 takes the rows at index 2
  // and 3, which are levels 3 and 4.
  const passed = SoulmateIntimacyLevelRefMgr.it.getRefs().slice(oldLevel, friend.level);
  const reward = player.grant(passed.map(({ reward }) => reward).join());
  // Goes out for each gain, also for one that stays within the level.
  player.push(CmdCode.SoulmateIntimacyInfoBc, {
    soulmateRefId,
    intimacy: { intimacy: friend.intimacy, level: friend.level, oldLevel, reward },
  });
  if (friend.level === oldLevel) return;
  learn(player, soulmateRefId, oldLevel);
  // True just on the step across the threshold, also when a jump such as 23 to 27 passes over it.
  // Residents cross it silently.
  if (oldLevel < TALK && friend.level >= TALK && !isResident(player)) {
    post(
      player,
      RollingAndWorld,
      'soulmate',
      player.nickname,
      SoulmateRefMgr.it.getSoulmateRefById(soulmateRefId)!.name,
    );
  }
  // Hearers run last, when rewards and skills are already in place.
  for (const hear of hearers) hear(player, soulmateRefId, oldLevel);
}

/** Skills that the levels above the old one open. */
function learn(player: Player, soulmateRefId: number, oldLevel: number) {
  // The level must have been raised before this is called. The skills are the record's own array,
  // so pushing to it changes what is kept.
  const { level, skills } = soulmateOf(player, soulmateRefId);
  // The old level is left out and the new one included: from 4 to 6, the skills of 5 and 6 open.
  const skill = SoulmateSkillRefMgr.it
    .getSkillsOf(soulmateRefId)
    .filter(row => row.level > oldLevel && row.level <= level)
    .map(({ refId }) => ({ skillRefId: refId, level: 1 }));
  if (!skill.length) return;
  skills.push(...skill);
  player.push(CmdCode.SoulmateSkillUnlockBc, { soulmateRefId, skill });
}

/** Whoever the story has brought close enough becomes a soulmate. That is news until the player has seen it. */
function meet(player: Player) {
  // Nobody is met before the feature is open. Those who were due by then are found at a later
  // call.
  if (!hasFunction(player, eOpenRefId.soulmate)) return;
  for (const { refId, chapter } of SoulmateRefMgr.it.getAllRefs()) {
    // Skipping those already met matters, since a second meeting would replace the record and lose
    // its intimacy.
    if (isFriend(player, refId) || countOf(player, 'chapters') < chapter) continue;
    become(player, refId);
    player.savedFlags[newsKey(refId)] = 'true';
  }
}

/**
 * Overwrites whatever record there is, so callers check isFriend first.
 */
function become(player: Player, refId: number) {
  // The first of his clothes is granted and worn from the start; a soulmate without clothes would
  // throw here.
  const [own] = SoulmateClothingRefMgr.it.getClothesOf(refId);
  player.grant(`${net.CmdItemType.soulmateClothing}_${own!.refId}_1`);
  // Without the clone, learning a skill would push it into the array that all later soulmates
  // start with. The record must also exist before the push below describes it.
  player.soulmates[refId] = { ...structuredClone(stranger), clothingRefId: own!.refId };
  player.push(CmdCode.SoulmateUnlockBc, { soulmate: describeSoulmate(player, refId) });
}

/** Without the story: for residents, and for testers. */
export function befriend(player: Player, soulmateRefId: number, intimacy: number) {
  if (!isFriend(player, soulmateRefId)) become(player, soulmateRefId);
  addIntimacy(player, soulmateRefId, intimacy);
}

// Two conditions hold a meeting back, the feature being open and the chapters done, so a change in
// either stat asks again.
onStat((player, stat) => {
  if (stat === 'playerLevel' || stat === 'chapters') meet(player);
});

const friendsOf = (player: Player) => Object.values(player.soulmates);

onTeamAttrs('知己', player => soulmateAttrs(friendsOf(player)));
// The skills of all soulmates are gathered once, and the returned function then answers for one
// shop after another.
onIncomeRatio('soulmateRatio', player => {
  const skills = friendsOf(player).flatMap(({ skills }) => skills);
  return shop => soulmateIncomeRatio(skills, shop);
});
onRank(net.CmdRankType.soulmateIntimacy, player => friendsOf(player).reduce((sum, { intimacy }) => sum + intimacy, 0));

export const soulmate = feature({ fnId: eOpenRefId.soulmate, looks: ['SoulmateList', 'SoulmateInfo'] }, state, {
  SoulmateList(player) {
    // Whoever has become due is met now and is already part of the answer.
    meet(player);
    return { soulmate: soulmatesOf(player).map(id => describeSoulmate(player, id)) };
  },

  SoulmateInfo: player => ({
    favorite: favoriteOf(player),
    nextRestoreEnergyTime: nextAttemptOf(player, eCURRENCY_INITIAL_TYPE.PHYSICAL),
  }),

  SoulmateChooseFavorite(player, { soulmateRefId }) {
    // Called for its refusal alone, so that a stranger cannot become the favourite and make
    // describing him fail later.
    soulmateOf(player, soulmateRefId);
    player.favoriteSoulmate = soulmateRefId;
    return { soulmateRefId };
  },

  SoulmateShare(player, { together, soulmateRefId, channel }) {
    const { level } = soulmateOf(player, soulmateRefId);
    // The rolling channel is for news the server posts by itself; players may share to the other
    // two.
    if (channel !== World && channel !== Guild) refuse(ResultCode.badRequest);
    checkChannel(player, channel);
    checkPace(player);
    const { name } = SoulmateRefMgr.it.getSoulmateRefById(soulmateRefId)!;
    const stage = SoulmateIntimacyLevelRefMgr.it.getSoulmateIntimacyLevelRefById(level)!.name;
    postAs(player, channel, together ? 'soulmateTogether' : 'soulmateAlone', name, stage);
    // Set after the post, so a share that was refused leaves the time as it was.
    player.lastShareSoulmateOrClothingTime = player.now;
    return { together, soulmateRefId, channel };
  },
});

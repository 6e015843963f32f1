/*
 * Keeps the talents of a player: how they join, who stands in the line-up, what levels and
 * training they have and how they are rebuilt. The handlers and helpers share player.talents, a
 * record from id to growth, and change its entries in place. What invest pays and the training
 * items used add up in spent, from which trainingInfo is computed and TalentReset refunds. A
 * talent who joins may get a free place at once through callPartners, and the client hears of both
 * by push.
 */
import { CmdCode, type net } from '@gen/net';
import { eCURRENCY_INITIAL_TYPE, eOpenRefId, eUSE_TYPE } from '@/data/constants';
import { isTold } from '@/data/ref/mainlineRoad';
import { PlayerLevelRefMgr } from '@/data/ref/PlayerLevelRefMgr';
import { TalentLevelRefMgr, TalentTrainingItemRefMgr } from '@/data/ref/TalentGrowthRefs';
import { TalentRefMgr } from '@/data/ref/TalentRefMgr';
import { TalentStarRefMgr } from '@/data/ref/TalentStarRefMgr';
import { isIntroduced } from '@/game/view/talent/debut';
import { type Growth, TalentAttrUtil } from '@/game/view/talent/TalentAttrUtil';
import {
  fragmentOf,
  fragmentsOfDuplicate,
  fragmentsToJoin,
  topLevelOf,
  trainingCap,
} from '@/game/view/talent/talentGrowth';
import { onLogin } from '../changes';
import { FOR_ALL, feature } from '../feature';
import { recordOf } from '../grow';
import { type Goods, toItems } from '../items';
import type { Player } from '../Player';
import { ResultCode, refuse } from '../refuse';
import { giveBack, reach, tally } from '../stats';
import { talentTeam } from '../talents';
import { checkOpen } from './funcOpen';
import { onUse } from './item';
import { petIdOf } from './pet';
import { carIdOf } from './vehicle';

const { DOLLAR } = eCURRENCY_INITIAL_TYPE;

/**
 * The values with which a talent starts. Entries are cloned from it, so it must not be changed
 * itself.
 */
const newTalent: Growth & { onBattle: boolean; hasFought: boolean; spent: Record<number, number> } = {
  level: 1,
  starRefId: 0,
  studyInfo: { studyLevel: 0, studyStep: 0, studyStepFailure: 0 },
  trainingInfo: [],
  skillInfos: [],
  aureoles: [],
  potentialStep: 0,
  proficiencyLevel: 0,
  bookLevel: 0,
  onBattle: false,
  /** He has had a place in the line-up: whether he keeps it is the player's affair. */
  hasFought: false,
  /** What a rebuild gives back. */
  spent: {},
};
type Talent = typeof newTalent;

const state = {
  talents: recordOf(newTalent),
};

type Kept = typeof state;
declare module '../Player' {
  interface Player extends Kept {}
}

export const starOf = (talentRefId: number, { starRefId }: Talent) =>
  TalentStarRefMgr.it.getTalentStarRef2ById(talentRefId, starRefId)!;

export function describe(player: Player, talentRefId: number): net.ICmdTalentInfo {
  // hasFought is left out of the reply, and spent is taken out here to go in below as a list of
  // items instead of a record.
  const { spent, hasFought, ...talent } = player.talents[talentRefId]!;
  // Looks for the industry in whose talents he is listed; buildingRefId becomes 0 when he works
  // nowhere.
  const shop = Object.entries(player.industries).find(([, { talents }]) => talents.includes(talentRefId));
  return {
    talentRefId,
    ...talent,
    star: starOf(talentRefId, player.talents[talentRefId]!).star,
    qualification: TalentAttrUtil.getQualification({ talentRefId, ...talent }),
    buildingRefId: Number(shop?.[0] ?? 0),
    carUniqueId: carIdOf(player, talentRefId),
    assistantUniqueId: petIdOf(player, talentRefId),
    spent: Object.entries(spent).flatMap(([id, count]) => toItems([Number(id), count])),
  };
}

const lineUp = ({ talents }: Player) => Object.values(talents).filter(({ onBattle }) => onBattle);
/**
 * Relies on the table having a row for the player's level.
 */
const places = ({ level }: Player) => PlayerLevelRefMgr.it.getPlayerLevelRefById(level)!.maxTalentNum;

/**
 * Places in the line-up that are free go to the strongest of those who have had none yet, as soon as the story has
 * introduced them.
 */
export function callPartners(player: Player) {
  // Leaving early at 0 or below matters: slice(0, -1) further down would call all but the last of
  // those waiting instead of nobody.
  const free = places(player) - lineUp(player).length;
  if (free <= 0) return;
  const { place, scenes } = player.mainline;
  const told = (groupId: number) => isTold(groupId, place, scenes[0]);
  const waiting = Object.entries(player.talents)
    .filter(([id, { onBattle, hasFought }]) => !onBattle && !hasFought && isIntroduced(Number(id), player.level, told))
    .map(([id]) => Number(id));
  // Power is worked out just when there are more waiting than places, since their order makes no
  // difference otherwise. With 2 places and 5 waiting, the two strongest are called.
  if (waiting.length > free) {
    const { powerOf } = talentTeam(player);
    waiting.sort((a, b) => powerOf(b) - powerOf(a));
  }
  for (const talentRefId of waiting.slice(0, free)) {
    const talent = player.talents[talentRefId]!;
    // hasFought is set together with the place, so someone whom the player later takes out is not
    // called back by the next run.
    talent.onBattle = talent.hasFought = true;
    player.push(CmdCode.TalentOnBattleBc, { onBattle: true, talentInfo: describe(player, talentRefId) });
  }
}

/** A talent enters the player's service. Who is there already brings fragments. Gives what the player gets. */
export function joinTalent(player: Player, refId: number): net.ICmdItemVO[] {
  if (player.talents[refId]) return player.grant(fragmentOf(refId), fragmentsOfDuplicate(refId));
  // A deep copy is needed because studyInfo and the lists are changed in place: with a shared
  // object, one talent's lesson would count for the others. The entry must exist before
  // callPartners, which goes through player.talents, and the push below then already tells whether
  // he got a place.
  player.talents[refId] = structuredClone(newTalent);
  callPartners(player);
  tally(player, 'talentsJoined');
  reach(player, 'talentLevel', newTalent.level);
  player.push(CmdCode.TalentActiveBc, { newTalent: describe(player, refId) });
  return toItems([refId, 1]);
}

/**
 * Gives the entry itself, not a copy, so callers change the player's state through it.
 */
export const talentOf = (player: Player, refId: number) => player.talents[refId] ?? refuse(ResultCode.talentMissing);

/** Pays for what a rebuild undoes. */
export function invest(player: Player, talent: Talent, ...cost: Goods) {
  player.pay(...cost);
  // Adds to what was spent before: 300 of an item and then 200 more are remembered as 500, and
  // TalentReset works from that sum.
  for (const { itemRefId, count } of toItems(cost)) talent.spent[itemRefId] = (talent.spent[itemRefId] ?? 0) + count;
}

/** What the items that he was trained with are worth to him, as far as his level lets him take it in. */
const trainingOf = ({ level, spent }: Talent) =>
  TalentTrainingItemRefMgr.it.getAllRefs().flatMap(({ itemRefId, attr, value }) => {
    // An item worth 10 that was used 7 times gives 70, or 50 if the cap at his level is 50. Items
    // without effect are left out of the list.
    const trained = Math.min((spent[itemRefId] ?? 0) * value, trainingCap(level, attr));
    return trained ? [{ attr, value: trained }] : [];
  });

// Items may have gained in worth since.
onLogin(player => {
  for (const talent of Object.values(player.talents)) talent.trainingInfo = trainingOf(talent);
});

onUse(eUSE_TYPE.training, (player, { refId }, count, extParams) => {
  // Training arrives through the use of an item and not through the commands of this feature, so
  // whether it is open is asked here.
  checkOpen(player, eOpenRefId.talentTraining);
  const talentRefId = Number(extParams);
  const talent = talentOf(player, talentRefId);
  const { attr, value } = TalentTrainingItemRefMgr.it.getItemRef(refId)!;
  const cap = trainingCap(talent.level, attr);
  // The total after this use. With a value of 10 and a cap of 55, a total of 6 passes, since the
  // five before it give 50, and counts as 55; a total of 7 is refused, since six already give 60.
  const used = (talent.spent[refId] ?? 0) + count;
  // The last of them must still be of use.
  if (value * (used - 1) >= cap) refuse(ResultCode.trainingFull);
  // Must be written before trainingOf runs, which computes from spent.
  talent.spent[refId] = used;
  talent.trainingInfo = trainingOf(talent);
  player.push(CmdCode.TalentTrainingUpdateBc, {
    talentRefId,
    trainingInfo: talent.trainingInfo,
    spent: describe(player, talentRefId).spent,
  });
  return [];
});

export const talent = feature({ ...FOR_ALL, others: { TalentOnBattle: eOpenRefId.talentFormation } }, state, {
  TalentList(player) {
    // Whoever served before there were battles takes his place now.
    if (!lineUp(player).length) {
      // Integer keys come in ascending order, so the negative slice takes the highest ids: with 3
      // places and the ids 1 to 5, these are 3, 4 and 5.
      for (const talent of Object.values(player.talents).slice(-places(player))) talent.onBattle = true;
    }
    return { talentInfo: Object.keys(player.talents).map(id => describe(player, Number(id))) };
  },

  TalentActive(player, { talentRefId }) {
    // Refusing those already in service keeps joinTalent from turning a paid activation into
    // fragments.
    if (!TalentRefMgr.it.getTalentRefById(talentRefId) || player.talents[talentRefId]) refuse(ResultCode.badRequest);
    player.pay(fragmentOf(talentRefId), fragmentsToJoin(talentRefId));
    joinTalent(player, talentRefId);
  },

  TalentOnBattle(player, { talentRefId, onBattle }) {
    const talent = talentOf(player, talentRefId);
    // The limits apply to a real change alone; asking for the state he already has passes even
    // when the line-up is full.
    if (talent.onBattle !== onBattle) {
      const { length } = lineUp(player);
      if (onBattle && length >= places(player)) refuse(ResultCode.lineUpFull);
      if (!onBattle && length === 1) refuse(ResultCode.lineUpLast);
    }
    talent.onBattle = onBattle;
    // Set when he is taken out, too, so callPartners leaves him where the player put him.
    talent.hasFought = true;
    return { talent: describe(player, talentRefId) };
  },

  TalentLevelUp(player, { talentRefId, targetLevel }) {
    const talent = talentOf(player, talentRefId);
    if (targetLevel <= talent.level) refuse(ResultCode.badRequest);
    if (targetLevel > topLevelOf(player.level)) refuse(ResultCode.talentTopLevel);
    // One payment covers all levels from the present one to the target, so it has to be worked out
    // before level changes.
    invest(player, talent, DOLLAR, TalentLevelRefMgr.it.getCost(talent.level, targetLevel));
    talent.level = targetLevel;
    reach(player, 'talentLevel', targetLevel);
    return { talentInfo: describe(player, talentRefId) };
  },

  /** Level, training and potential begin anew; all that they took comes back. */
  TalentReset(player, { talentRefId }) {
    const talent = talentOf(player, talentRefId);
    const reward = Object.entries(talent.spent).flatMap(([id, count]) => giveBack(player, Number(id), count));
    if (!reward.length) refuse(ResultCode.talentUntrained);
    if (talent.onBattle) refuse(ResultCode.talentOnBattle);
    // Stars, lessons, skills, aureoles, proficiency and the book stay. spent must be emptied with
    // the rest, or a second reset would pay the same goods again.
    Object.assign(talent, { level: 1, trainingInfo: [], potentialStep: 0, spent: {} });
    return { talentInfo: describe(player, talentRefId), reward };
  },
});

/*
 * Leads each player along the story road: he hears scenes, pays to go from step to step, settles
 * what waits there and beats a boss to reach the next chapter. One saved record holds his place,
 * the scenes still to be told and whether the step's event is done, and waiting derives from it
 * the one thing that is due. Handlers for events ask for it through expect, so requests out of
 * turn are refused before anything changes. Stages end in finishStage, which moves the player on
 * through arrive.
 */
import { CmdCode, net } from '@gen/net';
import { eCURRENCY_INITIAL_TYPE, eOpenRefId } from '@/data/constants';
import { MainlineRewardClothesRefMgr } from '@/data/ref/MainlineRewardClothesRefMgr';
import { MainlineRewardRefMgr } from '@/data/ref/MainlineRewardRefMgr';
import {
  eventAt,
  isWalked,
  nextStage,
  type Place,
  STEPS,
  StepEvent,
  scenesAfter,
  scenesAt,
  stageIdOf,
  stepKey,
  TREASURE_STEP,
} from '@/data/ref/mainlineRoad';
import { StepRefMgr } from '@/data/ref/StepRefMgr';
import { TalentRefMgr } from '@/data/ref/TalentRefMgr';
import { judgeLook } from '@/game/view/dress/dressRules';
import { clothingReward, occasionAt } from '@/game/view/mainline/clothingStage';
import { dispatchRate, forwardCost, rivalOf, SENT_AT_MOST } from '@/game/view/mainline/mainlineRules';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { madeTeam } from '../battle/teams';
import { post } from '../chat/channels';
import { withoutDouble } from '../dress/doubles';
import { checkFree } from '../duties';
import { FOR_ALL, feature } from '../feature';
import type { Player } from '../Player';
import { ResultCode, refuse } from '../refuse';
import { reach, tally } from '../stats';
import { talentTeam } from '../talents';
import { battle } from './battle';
import { checkLook } from './dress';
import { teach } from './guide';
import { fareOf, grantOnTheWay } from './monthCard';
import { callPartners } from './talent';

/** The town hears of every tenth chapter: a keen newcomer walks twenty in an evening. */
const NEWS_EVERY = 10;
const FIRST: Place = { chapterId: 1, level: 1, step: 1 };

const state = {
  mainline: {
    place: FIRST,
    /** To be told before anything else happens here. */
    scenes: scenesAt(FIRST),
    /** What waited at this step is done. */
    isDone: false,
    /** A look was shown here. Without a star he may go on, or come again in another one. */
    hasDressed: false,
    /** When he came to the chapter; 0 for the first one. */
    cameAt: 0,
  },
};

type Kept = typeof state;
declare module '../Player' {
  interface Player extends Kept {}
}

const { dialogue, decision, dispatch, clothing, boss } = StepEvent;
const rewardOf = (occasion: Parameters<typeof MainlineRewardRefMgr.it.getReward>[0], place: Place) =>
  MainlineRewardRefMgr.it.getReward(occasion, place);
/**
 * Relies on a row being there, so call it for stages that are walked; told ones have none.
 */
const stepOf = (place: Place) => StepRefMgr.it.geStepRefsByRefId(stepKey(place))!;

/** Whatever waited before is forgotten. */
export function beginChapter(player: Player, chapterId: number) {
  const { mainline } = player;
  // Must come before arrive, which appends: old scenes would otherwise be told first in the new
  // chapter.
  mainline.scenes = [];
  arrive(player, { ...FIRST, chapterId });
}

/** What the player has to see to before he goes on. */
function waiting({ mainline }: Player) {
  // Scenes go before the step's event. While any is left, the event stays hidden and a request for
  // it is refused.
  const [scene] = mainline.scenes;
  if (scene) return { type: dialogue, id: scene };
  return mainline.isDone ? undefined : eventAt(mainline.place);
}

/** Whoever asks for something else than what waits has an old picture of the way. */
function expect(player: Player, type: StepEvent) {
  if (waiting(player)?.type !== type) refuse(ResultCode.mainlineNothing);
  return player.mainline.place;
}

function arrive({ mainline, now }: Player, place: Place) {
  // Compared before the place is overwritten. Steps and stages within a chapter leave the time
  // alone, as the boss is measured by the days since the chapter began.
  if (place.chapterId !== mainline.place.chapterId) mainline.cameAt = now;
  Object.assign(mainline, { place, isDone: false, hasDressed: false });
  // Added at the end, so scenes still untold from the stage before keep their turn.
  mainline.scenes.push(...scenesAt(place));
}

/**
 * The first chapter has 0 here, so the time of registration stands in for it.
 */
const cameAt = ({ mainline, registerTime }: Player) => mainline.cameAt || registerTime;

/** The stage is cleared; gives what that brings. */
function finishStage(player: Player) {
  const { place } = player.mainline;
  const next = nextStage(place);
  // After the very last stage next is undefined, which differs from any chapter number, so the end
  // of the road counts as a chapter's end too.
  const isLast = next?.chapterId !== place.chapterId;
  tally(player, 'stages');
  if (isLast) {
    reach(player, 'chapters', place.chapterId);
    if (place.chapterId % NEWS_EVERY === 0)
      post(player, net.ChatChannel.System, 'chapter', player.nickname, place.chapterId);
  }
  // From here on somebody has to be raised now and then.
  if (isLast && place.chapterId === FIRST.chapterId) teach(player, eOpenRefId.talent);
  // arrive puts a new place into the record, while the local place still names the cleared stage.
  // The rewards below depend on that.
  if (next) arrive(player, next);
  else player.mainline.isDone = true;
  // A chapter's last stage brings the chapter reward instead of the stage reward, not both.
  const reward = player.grant(rewardOf(isLast ? 'chapter' : 'stage', place));
  // The clothes of this chapter are always granted, through withoutDouble for a piece he has.
  // Earlier ones fill gaps: with clothes at chapters 3 and 6, clearing 6 also brings those of 3 if
  // he has none.
  return isLast ? [...reward, ...clothesUpTo(player, place.chapterId)] : reward;
}

/** The clothes of a chapter, and those before them that the player doesn't have. */
const clothesUpTo = (player: Player, chapter: number) =>
  MainlineRewardClothesRefMgr.it
    .getRefs()
    .filter(({ chapterId, partId }) => chapterId === chapter || (chapterId < chapter && !player.count(partId)))
    .flatMap(({ partId }) => player.grant(withoutDouble(player, `${net.CmdItemType.clothing}_${partId}_1`)));

export const mainline = feature(FOR_ALL, state, {
  MainGetCurrentStage(player) {
    const { place, scenes } = player.mainline;
    const event = waiting(player);
    return {
      chapterId: place.chapterId,
      stageId: stageIdOf(place),
      step: place.step,
      eventType: event?.type,
      eventId: event?.id,
      dialogGroupRefId: scenes[0] ?? 0,
      cameAt: cameAt(player),
    };
  },

  MainForward(player) {
    // Read before arrive resets them, since the thanks below depend on how the step being left
    // ended.
    const { place, hasDressed, isDone } = player.mainline;
    // A look that pleased nobody still counts as waiting, but having shown it is enough to go on.
    if (waiting(player) && !hasDressed) refuse(ResultCode.mainlineWaits);
    // The last step ends with the boss, and told stages have no steps, so neither can be left by
    // walking.
    if (!isWalked(place) || place.step === STEPS) refuse(ResultCode.mainlineOver);
    // The price belongs to the step he leaves and depends on the team's power; fareOf has the last
    // word on it.
    const price = fareOf(player, forwardCost(stepOf(place), talentTeam(player).power));
    // Paid before the move, so a player who cannot pay stays where he is and gets no thanks.
    player.pay(eCURRENCY_INITIAL_TYPE.DOLLAR, price);
    // Who has pleased nobody is thanked for trying as he goes on: until then he may come again in another look.
    const thanks = hasDressed && !isDone ? player.grant(clothingReward(place, 0)) : [];
    arrive(player, { ...place, step: place.step + 1 });
    const { step } = player.mainline.place;
    // Asked again after the move, to tell the client what waits at the new step.
    const event = waiting(player);
    return {
      step,
      reward: [...thanks, ...grantOnTheWay(player, rewardOf('step', player.mainline.place))],
      eventType: event?.type,
      eventRefId: event?.id,
      treasureReward: step === TREASURE_STEP ? grantOnTheWay(player, rewardOf('treasure', player.mainline.place)) : [],
      cost: [{ itemRefId: eCURRENCY_INITIAL_TYPE.DOLLAR, count: price, lock: false, itemType: net.CmdItemType.item }],
    };
  },

  MainAutoForward(player, { status }) {
    player.autoForward = status;
    return { status };
  },

  MainOptSelect(player, { select }) {
    const place = expect(player, decision);
    player.mainline.isDone = true;
    const items = player.grant(rewardOf(select === net.CmdOptEnum.A ? 'answer1' : 'answer2', place));
    // Flattens the items into pairs of id and count, so two items give four numbers: id, count,
    // id, count.
    return { select, result: items.flatMap(({ itemRefId, count }) => [itemRefId, count]) };
  },

  MainTalentSelect(player, { talentRefId: ids }) {
    const place = expect(player, dispatch);
    const { powerOf } = talentTeam(player);
    // Nobody sent, or too many, is refused before the dice are thrown, and the event goes on
    // waiting.
    if (!ids.length || ids.length > SENT_AT_MOST) refuse(ResultCode.badRequest);
    checkFree(player, ids);
    const sent = ids.map(id => ({ power: powerOf(id), trade: TalentRefMgr.it.getTalentRefById(id)!.trade }));
    // The rate is in percent: at 60, a draw of 0.59 wins and one of 0.6 loses. As the draw stays
    // below 1, a rate of 100 cannot fail.
    const result = Math.random() * 100 < dispatchRate(sent, stepOf(place).powerRequire);
    // Done whether they succeed or not, so a failure cannot be tried again for the better reward.
    player.mainline.isDone = true;
    return { result, itemList: player.grant(rewardOf(result ? 'dispatchWon' : 'dispatchLost', place)) };
  },

  MainClothingBattle(player, { clothingRefId }) {
    const place = expect(player, clothing);
    const { mainline } = player;
    checkLook(player, clothingRefId);
    const { scoreInfo, star } = judgeLook(clothingRefId, occasionAt(place));
    // Without a star nothing is given yet. MainForward pays the thanks once he leaves, so repeated
    // tries do not add up.
    if (star) player.grant(clothingReward(place, star));
    // Without a star the event remains open, so expect lets him come again; with one it is closed.
    Object.assign(mainline, { isDone: star > 0, hasDressed: true });
    return { info: { look: { clothingRefId }, scoreInfo, star } };
  },

  MainDialogCompleted(player, { dialogGroupRefId }) {
    const { scenes } = player.mainline;
    // Just the first scene can be completed, which keeps them in order and makes a repeated
    // request fail.
    if (scenes[0] !== dialogGroupRefId) refuse(ResultCode.mainlineNothing);
    scenes.shift();
    // Called after the scene is removed, since the partners it introduces join once it has been
    // heard.
    callPartners(player);
    return { dialogGroupRefId };
  },

  MainDialogStage(player, { stageRefId }) {
    const { place, scenes } = player.mainline;
    if (scenes.length) refuse(ResultCode.mainlineWaits);
    // Walked stages end with a battle, so they cannot be finished here. The id must fit too, or a
    // late repeat would finish the next stage.
    if (isWalked(place) || stageIdOf(place) !== stageRefId) refuse(ResultCode.mainlineNothing);
    return { stageRefId, reward: finishStage(player) };
  },

  MainBattle(player, { stageId, step }) {
    const place = expect(player, boss);
    // The client names the battle it means, so a request for one already won cannot start the
    // next.
    if (stageIdOf(place) !== stageId || place.step !== step) refuse(ResultCode.mainlineNothing);
    // The rival also depends on the days since the chapter began, fractions included: 36 hours
    // count as 1.5.
    const result = battle(
      player,
      madeTeam(rivalOf(place, (player.now - cameAt(player)) / TimerUtils.oneDayMilliseconds)),
    );
    // A defeat changes neither place nor event, so the boss waits for another try.
    if (!result.isVictory) return { result, reward: [] };
    const reward = player.grant(rewardOf('battle', place));
    // Must come before finishStage, which appends the next stage's scenes: 106 and 107 after the
    // battle, then 201 for the new chapter.
    player.mainline.scenes.push(...scenesAfter(place));
    const stageReward = finishStage(player);
    // What the stage brought travels in a message of its own, and the answer holds just the reward
    // of the battle.
    player.push(CmdCode.MainStageRewardBc, { chapterRefId: place.chapterId, stageRefId: stageId, reward: stageReward });
    return { result, reward };
  },
});

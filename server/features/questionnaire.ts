/*
 * Brings neighbours with questions to the player and rewards his answers. Questions become due by
 * the number of chapters he has done, and letCome moves them into his waiting list within the
 * limits for the day and for the door. That happens when the chapter count changes or when the
 * client asks for the list. An answer moves the question from the waiting ones to the answered
 * ones.
 */
import { CmdCode, net } from '@gen/net';
import { eOpenRefId } from '@/data/constants';
import { QuestionAnswerRefMgr, QuestionRefMgr } from '@/data/ref/QuestionRefMgr';
import { activitiesOf, isRunning } from '../activities';
import { post } from '../chat/channels';
import { ofToday } from '../days';
import { FOR_ALL, feature } from '../feature';
import type { Player } from '../Player';
import { ResultCode, refuse } from '../refuse';
import { countOf, onStat } from '../stats';
import { hasFunction } from './funcOpen';

/** So many neighbours come each day, and no more wait at the door. */
const ASKERS = 3;

const state = {
  /** Questions that wait for an answer. */
  questions: [] as number[],
  /** The answer to each that has one. */
  questionAnswers: {} as Record<number, number>,
  questionDay: ofToday({ came: 0 }),
};

type Kept = typeof state;
declare module '../Player' {
  interface Player extends Kept {}
}

const isOpen = (player: Player) =>
  hasFunction(player, eOpenRefId.Questionnaire) &&
  activitiesOf(player, net.CmdEnumActivityType.questionnaire).some(activity => isRunning(player, activity));

/** Lets those come whose questions the player has got to know; tells which are new. */
function letCome(player: Player) {
  const { questions, questionAnswers, questionDay } = player;
  // New means neither waiting nor answered, and due by the chapters done.
  const isNew = ({ refId, after }: { refId: number; after: number }) =>
    !questions.includes(refId) && !questionAnswers[refId] && countOf(player, 'chapters') >= after;
  // The tighter limit decides: with 1 come today and 2 waiting, 2 more may come today but only 1
  // fits at the door. Below 0 it is raised to 0, as slice would count a negative end from the
  // back.
  const room = Math.min(ASKERS - questionDay.came, ASKERS - questions.length);
  const coming = QuestionRefMgr.it
    .getRefs()
    .filter(isNew)
    .slice(0, Math.max(room, 0))
    .map(({ refId }) => refId);
  questionDay.came += coming.length;
  questions.push(...coming);
  return coming;
}

onStat((player, stat) => {
  // Only a player with a session is served here; for others the questions come with the next
  // QuestionUnlockList.
  if (stat !== 'chapters' || !player.session || !isOpen(player)) return;
  const questionRefIds = letCome(player);
  if (questionRefIds.length) player.push(CmdCode.QuestionUnlockBc, { questionRefIds });
});

export const questionnaire = feature(FOR_ALL, state, {
  QuestionUnlockList(player) {
    // The new ones need no push, since the answer below carries the whole waiting list.
    if (isOpen(player)) letCome(player);
    // While closed, waiting questions are hidden but kept; given answers are still listed.
    return {
      questionRefIds: isOpen(player) ? player.questions : [],
      answers: Object.entries(player.questionAnswers).map(([id, answer]) => ({ questionRefId: Number(id), answer })),
    };
  },

  /** Whatever is said, the town acts on it, and tells everybody. */
  QuestionCommit(player, { questionRefId, answer }) {
    if (!isOpen(player)) refuse(ResultCode.activityOver);
    // Asked before the waiting list is looked at: an answered question has left that list and
    // would otherwise be refused as a bad request.
    if (player.questionAnswers[questionRefId]) refuse(ResultCode.alreadyTaken);
    const question = QuestionRefMgr.it.getQuestionRefById(questionRefId);
    const said = QuestionAnswerRefMgr.it.getAnswerRef(questionRefId, answer);
    if (!question || !said || !player.questions.includes(questionRefId)) refuse(ResultCode.badRequest);
    // This frees a place at the door but does not lower the day's count, so a third answer does
    // not bring a fourth asker that day.
    player.questions = player.questions.filter(id => id !== questionRefId);
    player.questionAnswers[questionRefId] = answer;
    post(player, net.ChatChannel.System, 'question', question.asker, player.nickname, said.text, said.deed);
    return { questionRefId, reward: player.grant(question.reward) };
  },
});

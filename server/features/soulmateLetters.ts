/*
 * Brings players letters from their soulmates and lets them be read line by line. A letter has
 * arrived once it has a record, and the record also remembers how far it was read. Deliveries are
 * tried each hour, and a minute after a level was gained or a letter finished. Reading the last
 * line completes the letter, grants its reward and sets off the next try.
 */
import { CmdCode } from '@gen/net';
import { DialogueRefMgr } from '@/data/ref/DialogueRefMgr';
import { SoulmateLetterRefMgr } from '@/data/ref/SoulmateLetterRefMgr';
import { cellFor } from '@/game/view/item/owned';
import { nextLines } from '@/game/view/soulmate/letterLines';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { onHour } from '../days';
import { FOR_ALL, feature } from '../feature';
import { recordOf } from '../grow';
import type { Player } from '../Player';
import { ResultCode, refuse } from '../refuse';
import { isResident } from '../residents';
import { onIntimacyLevel, soulmateOf, soulmatesOf } from './soulmate';

/** So many seconds he sits over one that is due. */
const WRITES_FOR = 60;

/**
 * A progress of 0 means that no line was read yet. The array of choices is why this is cloned for
 * each letter.
 */
const unread = { receiveTime: 0, completed: false, chooseDialogRefId: [] as number[], progressDialogRefId: 0 };

const state = {
  /** By the ids of SoulmateLetterRef, once they have arrived. */
  soulmateLetters: recordOf(unread),
};

type Kept = typeof state;
declare module '../Player' {
  interface Player extends Kept {}
}

/**
 * Needs a letter that has arrived; for another it would throw.
 */
const itemOf = ({ soulmateLetters }: Player, letterRefId: number) => {
  const { completed, receiveTime } = soulmateLetters[letterRefId]!;
  return { letterRefId, completed, receiveTime };
};

/** One letter a day from each, and never the next one before the last was read. */
function deliver(player: Player) {
  if (isResident(player)) return;
  for (const soulmateRefId of soulmatesOf(player)) {
    const letters = SoulmateLetterRefMgr.it.getLettersOf(soulmateRefId);
    // The first letter without a record is next, so they come in the order of the table.
    const next = letters.find(({ refId }) => !player.soulmateLetters[refId]);
    // Without a next letter, or with a level too low for it, this soulmate is passed over and the
    // others still get their turn.
    if (!next || next.level > soulmateOf(player, soulmateRefId).level) continue;
    // Found by the id just below, so the ids of one soulmate's letters must follow each other
    // without gaps. Where no such record is found, nothing holds the letter back.
    const last = player.soulmateLetters[next.refId - 1];
    // The last letter must be finished and be from before today's midnight: one that came at 23:50
    // lets the next in at 00:10, one from 00:10 holds it until tomorrow.
    if (last && (!last.completed || last.receiveTime >= TimerUtils.zeroPoint(player.now))) continue;
    player.soulmateLetters[next.refId] = { ...structuredClone(unread), receiveTime: player.now };
    player.push(CmdCode.SoulmateNewLetterBc, { soulmateRefId, letter: itemOf(player, next.refId) });
  }
}

/**
 * The player is looked up again when the time has come. Since deliver makes all its checks anew, a
 * try that comes too early or twice does no harm.
 */
const writeSoon = (player: Player) => player.later(WRITES_FOR, () => deliver(player.other(player.playerId)!));

// Finds the letters that were held back just by the day.
onHour('soulmateLetters', deliver);
onIntimacyLevel(player => {
  if (!isResident(player)) writeSoon(player);
});

/** Letters come over the days, and are read line by line. */
export const soulmateLetters = feature(FOR_ALL, state, {
  SoulmateLetterList(player, { soulmateRefId }) {
    soulmateOf(player, soulmateRefId);
    const letters = SoulmateLetterRefMgr.it
      .getLettersOf(soulmateRefId)
      .filter(row => player.soulmateLetters[row.refId]);
    return { soulmateRefId, letter: letters.map(({ refId }) => itemOf(player, refId)) };
  },

  SoulmateLetterInfo(player, { letterRefId }) {
    const letter = player.soulmateLetters[letterRefId] ?? refuse(ResultCode.badRequest);
    const { completed, chooseDialogRefId, progressDialogRefId } = letter;
    return {
      letter: {
        letterRefId,
        completed,
        chooseDialogRefId,
        progressDialogRefId: progressDialogRefId || undefined,
      },
    };
  },

  SoulmateLetterRead(player, { soulmateRefId, letterRefId, dialogRefId }) {
    const letter = player.soulmateLetters[letterRefId];
    const ref = SoulmateLetterRefMgr.it.getLetterRef(letterRefId);
    // Refuses a letter that has not arrived, one that is finished, and one that is from another
    // soulmate than the request says.
    if (!letter || letter.completed || ref?.soulmateRefId !== soulmateRefId) refuse(ResultCode.badRequest);
    // The lines that may follow the last one read. Any other is refused, so nobody can skip to the
    // end and its reward.
    const { lines, isChoice } = nextLines(letterRefId, letter.progressDialogRefId);
    if (!lines.includes(dialogRefId)) refuse(ResultCode.badRequest);
    letter.progressDialogRefId = dialogRefId;
    // Just the lines that were chosen among several are remembered.
    if (isChoice) letter.chooseDialogRefId.push(dialogRefId);
    // A line that leads to no other is the last.
    letter.completed = !DialogueRefMgr.it.getDialogueRefById(dialogRefId)!.next;
    // Granted once, because a completed letter is refused above.
    const reward = letter.completed ? player.grant(`${ref.joy},${cellFor(ref, id => player.count(id))}`) : [];
    // If the letter came on an earlier day, the next may follow in a minute; if it came today,
    // that try finds nothing due and the hourly one brings it later.
    if (letter.completed) writeSoon(player);
    return { soulmateRefId, letterRefId, dialogRefId, completed: letter.completed, reward };
  },
});

/*
 * Keeps the letters of each soulmate and the progress of the one opened last, and speaks with the
 * server about both. Lists and pushes fill the map, sendInfo replaces the reading, and sendRead
 * updates the two together, so that list and open letter agree on what is completed.
 */
import { CmdCode, type net } from '@gen/net';
import { BaseProxy } from '@/qj/facade/BaseProxy';
import { NetClient } from '@/qj/net/NetClient';

/** What the soulmates wrote to the player. */
export class SoulmateLetters extends BaseProxy {
  /** By soulmate, then by letter. */
  private readonly letters = new Map<number, Map<number, net.CmdSoulmateLetterItemInfo>>();
  /** How far the letter has been read that was opened last. */
  reading?: net.CmdSoulmateLetterInfo;

  override onRegister() {
    NetClient.it.on(CmdCode.SoulmateNewLetterBc, this, push => {
      // Stored before the notification goes out, so whoever hears it already finds the letter
      // here. One with the same refId is replaced, not doubled.
      this.lettersOf(push.soulmateRefId).set(push.letter!.letterRefId, push.letter!);
      this.sendNotification(CmdCode.SoulmateNewLetterBc, push);
    });
  }

  /** The latest first. */
  of(soulmateRefId: number) {
    // Sorts a fresh array, so the order within the map stays as it was.
    return [...this.lettersOf(soulmateRefId).values()].sort((a, b) => b.receiveTime - a.receiveTime);
  }

  countUnread(soulmateRefId: number) {
    return this.of(soulmateRefId).filter(({ completed }) => !completed).length;
  }

  sendList(soulmateRefId: number) {
    return NetClient.it.ask(CmdCode.SoulmateLetterList, { soulmateRefId }, reply => {
      const letters = this.lettersOf(soulmateRefId);
      // The reply is the whole list, so letters missing from it go away.
      letters.clear();
      for (const letter of reply.letter) letters.set(letter.letterRefId, letter);
    });
  }

  sendInfo(letterRefId: number) {
    return NetClient.it.ask(CmdCode.SoulmateLetterInfo, { letterRefId }, reply => {
      this.reading = reply.letter!;
    });
  }

  /** The player has read the next line, or chosen what he answers. */
  sendRead(soulmateRefId: number, letterRefId: number, dialogRefId: number, isChoice: boolean) {
    return NetClient.it.askOnce(CmdCode.SoulmateLetterRead, { soulmateRefId, letterRefId, dialogRefId }, reply => {
      const { completed } = reply;
      const letter = this.lettersOf(soulmateRefId).get(letterRefId);
      // The letter may not be in the map if its list was never loaded; then just the reading is
      // updated.
      if (letter) letter.completed = completed;
      const { reading } = this;
      // Another letter may have been opened before the reply came, and its progress must not be
      // touched.
      if (reading?.letterRefId === letterRefId) {
        reading.progressDialogRefId = reply.dialogRefId;
        reading.completed = completed;
        // Answers are kept besides the progress, because linesUpTo needs them to build the talk
        // again.
        if (isChoice) reading.chooseDialogRefId.push(reply.dialogRefId);
      }
    });
  }

  /**
   * Returns the stored map itself, so what callers set or clear in it stays. An unknown soulmate
   * gets an empty one, and nobody has to check for undefined.
   */
  private lettersOf(soulmateRefId: number) {
    const known = this.letters.get(soulmateRefId);
    if (known) return known;
    const letters = new Map<number, net.CmdSoulmateLetterItemInfo>();
    this.letters.set(soulmateRefId, letters);
    return letters;
  }
}

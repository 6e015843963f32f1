import { DialogueRefMgr } from '@/data/ref/DialogueRefMgr';
import { Talker } from '@/game/view/plot/Reading';

export interface LetterLine {
  text: string;
  /** The player wrote it. */
  isOwn: boolean;
}

/** What can be read after this line of a letter: where the player has the choice, the first line of each answer. */
export function nextLines(letterRefId: number, progress: number) {
  const tables = DialogueRefMgr.it;
  if (!progress) return { lines: [tables.getDialogueRefsByGroupId(letterRefId)![0]!.dialogueId], isChoice: false };
  const next = tables.getDialogueRefById(tables.getDialogueRefById(progress)!.next);
  if (next?.talentPos !== Talker.choice) return { lines: next ? [next.dialogueId] : [], isChoice: false };
  return { lines: next.optionIds.split(',').map(Number), isChoice: true, choice: next };
}

/** All that was read and written so far. */
export function linesUpTo(letterRefId: number, progress: number, chosen: readonly number[]) {
  const read: LetterLine[] = [];
  for (let at = 0; progress && at !== progress; ) {
    const { lines, choice } = nextLines(letterRefId, at);
    const option = choice ? lines.findIndex(id => chosen.includes(id)) : 0;
    at = lines[option]!;
    if (choice) read.push({ text: choice.optionCountList.split(',')[option]!.split('|')[0]!, isOwn: true });
    read.push({ text: DialogueRefMgr.it.getDialogueRefById(at)!.desc, isOwn: false });
  }
  return read;
}

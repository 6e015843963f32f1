import type { DialogueRef } from '@/data/ref/DialogueRefMgr';

export enum Talker {
  player = 1,
  somebody,
  narrator,
  choice,
}

interface Answer {
  text: string;
  /** What choosing it says about the player; not every answer has one. */
  meaning: string;
}

/** A way through a scene. */
export class Reading {
  current: DialogueRef;
  /** What was said and chosen so far, the current line included. */
  readonly past: { name: string; text: string }[] = [];

  private readonly rows: Map<number, DialogueRef>;

  constructor(rows: readonly DialogueRef[]) {
    this.rows = new Map(rows.map(row => [row.dialogueId, row]));
    this.current = rows[0]!;
    this.note();
  }

  get isChoice() {
    return this.current.talentPos === Talker.choice;
  }

  get answers(): Answer[] {
    return this.current.optionCountList.split(',').map(option => {
      const [text = '', meaning = ''] = option.split('|');
      return { text, meaning };
    });
  }

  /** False at the end, and where an answer is waited for. */
  next() {
    return this.goTo(this.current.next);
  }

  /** False when the scene ends with the answer. */
  answer(index: number) {
    this.past.push({ name: '我', text: this.answers[index]!.text });
    return this.goTo(Number(this.current.optionIds.split(',')[index]));
  }

  /** Goes to the last line before a choice, or before the end; false when it is the end. */
  skip() {
    for (let next = this.rows.get(this.current.next); next; next = this.rows.get(this.current.next)) {
      if (next.talentPos === Talker.choice) return true;
      this.next();
    }
    return false;
  }

  private goTo(id: number) {
    const row = this.rows.get(id);
    if (!row) return false;
    this.current = row;
    this.note();
    return true;
  }

  private note() {
    const { name, desc } = this.current;
    if (desc) this.past.push({ name, text: desc });
  }
}

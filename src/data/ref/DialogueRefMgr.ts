import type { DialogueMainRef } from '@gen/refs';
import { bbLog } from '@/qj/util/LogMgr';
import { single } from './RefMgr';
import { RefTableMgr } from './RefTableMgr';
import { chapterFile, SplitRefMgr } from './SplitRefMgr';
import { StageRefMgr } from './StageRefMgr';

/** One line of somebody, or a choice. */
export type DialogueRef = DialogueMainRef;

/** Lines by their id, and those of each scene. */
class Lines {
  private readonly byId = new Map<number, DialogueRef>();
  private readonly groups = new Map<number, DialogueRef[]>();

  /** A row takes the place of one with the same id. */
  add(rows: readonly DialogueRef[]) {
    for (const row of rows) {
      const old = this.byId.get(row.dialogueId);
      if (old) this.drop(old);
      this.byId.set(row.dialogueId, row);
      const group = this.groups.get(row.dialogueGroupId);
      if (group) group.push(row);
      else this.groups.set(row.dialogueGroupId, [row]);
    }
  }

  line(id: number) {
    return this.byId.get(id);
  }

  group(id: number) {
    const rows = this.groups.get(id);
    return rows?.length ? [...rows] : undefined;
  }

  private drop(row: DialogueRef) {
    const rows = this.groups.get(row.dialogueGroupId)!;
    rows.splice(rows.indexOf(row), 1);
  }
}

/** Every dialogue of the game. The mainline's and those of the meet cards come when they are needed. */
export class DialogueRefMgr extends SplitRefMgr<`DialogueMainRef_${number}` | 'DialogueCardRef'> {
  static get it() {
    return single(DialogueRefMgr);
  }

  private readonly lines = new Lines();
  private observatory?: Lines;

  constructor() {
    super();
    for (const table of ['DialogueSoulmateRef', 'DialogueOtherRef'] as const) {
      // A table without rows does not know their types.
      this.lines.add((RefTableMgr.it.gain(table) ?? []) as unknown as DialogueRef[]);
    }
  }

  getDialogueRefById(dialogueId: number) {
    return this.lines.line(dialogueId) ?? this.observatory?.line(dialogueId);
  }

  /** The lines of a scene, or nothing when there is no such scene. */
  getDialogueRefsByGroupId(groupId: number) {
    return this.lines.group(groupId) ?? this.observatory?.group(groupId);
  }

  /** Ten chapters at once. What does not come is not there; the next call tries again. */
  async loadDialogueMainRef(chapter: number) {
    const file = chapterFile('DialogueMainRef', chapter);
    const { maxChapter } = StageRefMgr.it;
    if (chapter >= maxChapter) {
      bbLog.warn(`当前的ref文件不存在: ${file}, 当前章节数：${chapter}, 最大存在章节数：${maxChapter}`);
      return;
    }
    await this.load(file).catch(() => {});
  }

  async loadDialogueCardRef() {
    await this.load('DialogueCardRef').catch(() => {});
  }

  /** Takes the place of the set before. */
  setObservatoryDialogue(rows: DialogueRef[]) {
    this.observatory = new Lines();
    this.observatory.add(rows);
  }

  protected take(rows: DialogueRef[]) {
    this.lines.add(rows);
  }
}

import type { net } from '@gen/net';
import { Box, Image } from '@/qj/engine';

const KINDS = 5;
/** Beside the door, from the left edge of the widest screen to the right one; x and y of each note. */
const PLACES = [
  ...spots(8, i => [8 + (i % 2) * 64, 250 + Math.floor(i / 2) * 92]),
  ...spots(10, i => [630 + (i % 2) * 62, 312 + Math.floor(i / 2) * 92]),
  ...spots(6, i => [-112 + (i % 2) * 58, 236 + Math.floor(i / 2) * 96]),
  ...spots(6, i => [756 + (i % 2) * 58, 300 + Math.floor(i / 2) * 96]),
];

function spots(count: number, spot: (i: number) => [number, number]) {
  return Array.from({ length: count }, (_, i) => spot(i));
}

/** All that the player has said, pinned to the wall. */
export class AnswerWall extends Box {
  setData(answers: readonly net.CmdQuestionAnswer[], look: (answer: net.CmdQuestionAnswer) => void) {
    for (const child of [...this.children]) child.destroy();
    for (const [i, answer] of answers.entries()) {
      const [x, y] = this.placeOf(i);
      const note = this.addChild(new Image());
      Object.assign(note, { skin: `questionnaire/note-${i % KINDS}`, x, y, angle: ((i * 37) % 13) - 6 });
      note.onClick(() => look(answer));
    }
  }

  placeOf(index: number) {
    return PLACES[index % PLACES.length]!;
  }
}

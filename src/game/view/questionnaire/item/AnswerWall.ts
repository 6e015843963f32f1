import type { net } from '@gen/net';
import { Box, Image } from '@/qj/engine';

const KINDS = 5;
/** On both sides of the door, where every phone shows them, below the speech bubble; x and y of each note. */
const PLACES = [
  ...spots(14, i => [6 + (i % 2) * 62, 378 + Math.floor(i / 2) * 70]),
  ...spots(16, i => [624 + (i % 2) * 60, 240 + Math.floor(i / 2) * 78]),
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

/*
 * Builds its marks and lines once, then only changes their look on each `show`.
 */
import { TalentStarProgressUI } from '@gen/ui/talent/item/TalentStarProgressUI';
import { Image } from '@/qj/engine';

const MARKS = 5;
const APART = 115;
const SIZE = 80;

/** Five small steps to the next one that counts; the last one reached pops. */
export class TalentStarProgress extends TalentStarProgressUI {
  private readonly marks = Array.from({ length: MARKS }, (_, i) =>
    this.boxMarks.addChild(Object.assign(new Image(), { x: i * APART, width: SIZE, height: SIZE })),
  );
  /**
   * A line overlaps both its marks by 12: the first runs from 68 to 127, between marks at 0 to 80
   * and 115 to 195.
   */
  private readonly lines = Array.from({ length: MARKS - 1 }, (_, i) =>
    this.boxLines.addChild(
      Object.assign(new Image(), { x: i * APART + SIZE - 12, width: APART - SIZE + 24, height: 12 }),
    ),
  );

  show(reached: number) {
    for (const [i, mark] of this.marks.entries()) mark.skin = `talent/step-${i < reached ? 'on' : 'off'}`;
    // Line `i` leads on from mark `i`, so the last one coloured points to the mark still ahead.
    for (const [i, line] of this.lines.entries()) {
      line.skin = 'white';
      line.color = i < reached ? '#F7A63A' : '#E2CBA6';
    }
  }
}

/*
 * Plays dots and boxes on top of GameView. The list of drawn lines is the only state: ownersOf
 * works out from it who has which box, for the counts as well as for the lead. A move draws the
 * player's line at once, sends it, and then shows his answering lines one by one.
 */
import { net } from '@gen/net';
import { DotsBoxesViewUI } from '@gen/ui/soulmateGame/DotsBoxesViewUI';
import { SoulmateProxy } from '@/game/view/soulmate/SoulmateProxy';
import { ballOf, COLOR_CODES } from './ballColors';
import { type DrawnLine, ownersOf, sideOf } from './dotsBoxes';
import { GameView } from './GameView';

const { blue, red } = net.ColorType;
const LINE_MS = 340;

/** Dots and boxes. */
export class DotsBoxesView extends GameView<DotsBoxesViewUI> {
  static readonly NAME = 'DotsBoxesView';

  init() {
    this.setViewComponent(new DotsBoxesViewUI());
  }

  override onInitUI() {
    super.onInitUI();
    this.ui.board.onLine = line => this.move(line);
  }

  /**
   * The player's colour comes first and his second; drawLines relies on this order.
   */
  private get colors() {
    const { playerColor } = this.table.dotsBoxes;
    return [playerColor, playerColor === red ? blue : red] as const;
  }

  protected get lead() {
    const owners = ownersOf(this.table.dotsBoxes.lines);
    // An owner is true for the player and false for him. The strict comparison leaves out boxes
    // that nobody has yet: three against one gives a lead of 2.
    return owners.filter(owner => owner).length - owners.filter(owner => owner === false).length;
  }

  override draw() {
    super.draw();
    this.drawLines(this.table.dotsBoxes.lines);
  }

  private drawLines(lines: readonly DrawnLine[]) {
    const { ui, isPlayersTurn, isOver, colors } = this;
    const owners = ownersOf(lines);
    const count = (whose: boolean) => owners.filter(owner => owner === whose).length;
    ui.board.show(lines, [COLOR_CODES[colors[0]], COLOR_CODES[colors[1]]]);
    ui.mine.setData(ballOf(colors[0]), '我', count(true), isPlayersTurn);
    ui.his.setData(ballOf(colors[1]), this.soulmateName, count(false), !isPlayersTurn && !isOver);
    ui.lbTurn.text = isOver ? '' : isPlayersTurn ? '轮到你画线' : `${this.soulmateName}在想`;
  }

  private move(line: number) {
    // This is the table's own array, not a copy. The loop in the move reads its length again after
    // the reply and so counts on the new lines being added to this same array.
    const { lines } = this.table.dotsBoxes;
    const { length } = lines;
    if (lines.some(drawn => drawn.line === line)) return;
    this.act(async () => {
      // A new list for the display only, so the table stays untouched until the reply.
      this.drawLines([...lines, { line, isPlayer: true }]);
      const reply = await SoulmateProxy.re.games.sendDotsBoxesMove(sideOf(line));
      // The player's own line is already on the board. With 5 lines before the move it is the 6th,
      // so the replay starts at 7 = 5 + 2.
      for (let shown = length + 2; shown <= lines.length; shown++) {
        await this.wait(LINE_MS);
        if (!this.isShut) this.drawLines(lines.slice(0, shown));
      }
      return reply;
    });
  }
}

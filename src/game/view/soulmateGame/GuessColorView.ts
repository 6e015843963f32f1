/*
 * Plays the game of guessing hidden colours on top of GameView. The player fills the draft from
 * left to right, by tapping a colour or an empty place, and guess sends it once it is complete and
 * new. The draft lives only in this view; the guesses already made and the answer come from the
 * table. Each change to the draft is followed by a draw, here or at the end of act.
 */
import { CmdCode, type net } from '@gen/net';
import { GuessColorViewUI } from '@gen/ui/soulmateGame/GuessColorViewUI';
import { Language } from '@/data/Language';
import { UIHelper } from '@/game/view/common/UIHelper';
import { SoulmateProxy } from '@/game/view/soulmate/SoulmateProxy';
import { Ease, Image, Tween } from '@/qj/engine';
import type { Notification } from '@/qj/facade/Notification';
import { StringUtil } from '@/qj/util/StringUtil';
import { Sound } from '@/sound/Sound';
import { ballOf, COLORS } from './ballColors';
import { GameView } from './GameView';
import { HINT_AFTER, PLACES } from './guessColor';
import type { BallItem } from './item/BallItem';

const FLY_MS = 240;

/** Guess the colours that he has hidden. */
export class GuessColorView extends GameView<GuessColorViewUI> {
  static readonly NAME = 'GuessColorView';

  protected override readonly place = { picture: 'ui/soulmateGame/lyyx_cys_bj.jpg', height: 984, seen: 548 };

  /** The guess that the player is making. */
  private draft: (net.ColorType | undefined)[] = [];
  /**
   * The colour tapped last, which touch uses for an empty place.
   */
  private color?: net.ColorType;

  init() {
    this.setViewComponent(new GuessColorViewUI());
  }

  override onInitUI() {
    super.onInitUI();
    const { ui } = this;
    // Replaces the title that the base class has just set, so it must come after the super call.
    this.setTitle(StringUtil.format(Language.p691, this.soulmateName));
    ui.lbHint.text = `${Language.p693}${HINT_AFTER}${Language.p694}`;
    ui.list.array = COLORS;
    ui.list.onSelect = (_, color) => this.take(color);
    ui.chest.onPlace = place => this.touch(place);
    ui.btnGuess.onClick(() => this.guess());
  }

  override handleNotification(notification: Notification) {
    // A half-made guess doesn't carry over into a new game.
    if (notification.getName() === CmdCode.GuessColorInitBc) this.draft = [];
    this.draw();
  }

  /** He is glad as long as little is found. */
  protected get lead() {
    // A ball that is all right counts 2 and one half right counts 1, less the number of places.
    // With four places, one all right and two half right give 2 + 2 - 4 = 0, where he says
    // nothing. Before the first guess it is 0 too.
    const last = this.table.guessColor.guesses.at(-1);
    return last ? last.allRightCount * 2 + last.halfRightCount - PLACES : 0;
  }

  protected override get resultText() {
    const isWon = this.table.outcome! > 0;
    return isWon ? `${this.table.guessColor.guesses.length}${Language.p695}` : Language.p696;
  }

  override draw() {
    super.draw();
    const { ui, draft, isOver } = this;
    const { answer, guesses } = this.table.guessColor;
    ui.chest.show(answer, guesses, draft, isOver);
    // Only the look changes; a tap on the grey button still tells how many balls are missing.
    ui.btnGuess.gray = this.missing > 0 || isOver;
  }

  private get missing() {
    // An empty place is told by a falsy value, here and in the other checks of the draft, so no
    // colour may have the value 0.
    return PLACES - this.draft.filter(Boolean).length;
  }

  private get nextPlace() {
    // Goes through the place numbers and not the draft, which starts as an empty array and may be
    // shorter than PLACES. Gives undefined when all are filled.
    return Array.from({ length: PLACES }, (_, place) => place).find(place => !this.draft[place]);
  }

  /** The ball flies to the next free place. */
  private take(color: net.ColorType) {
    // Remembered even when no ball can be placed now.
    this.color = color;
    const place = this.nextPlace;
    if (place !== undefined && this.isPlayersTurn) this.put(place, color);
  }

  /** A ball is taken back; an empty place gets the colour chosen last, if it is its turn. */
  private touch(place: number) {
    if (!this.isPlayersTurn) return;
    // Taking a ball back may leave a gap in the middle, and that gap is then the next place to
    // fill.
    if (this.draft[place]) {
      this.draft[place] = undefined;
      this.draw();
    } else if (!this.color) UIHelper.showTips(Language.p689);
    else if (place !== this.nextPlace) UIHelper.showTips(Language.p690);
    else this.put(place, this.color);
  }

  private put(place: number, color: net.ColorType) {
    const { ui } = this;
    this.draft[place] = color;
    // The chest is drawn with the new ball first, and only then is its node hidden, so that the
    // flying copy can take its part until it lands.
    this.draw();
    const target = ui.chest.placeNode(place);
    // Both ends are converted through global coordinates into those of the view, because the
    // flying ball is added to the view itself.
    const from = ui.toLocal((ui.list.getCell(COLORS.indexOf(color)) as BallItem).imgBall.toGlobal({ x: 0, y: 0 }));
    const to = ui.toLocal(target.toGlobal({ x: 0, y: 0 }));
    const ball = Object.assign(new Image(), { skin: ballOf(color), width: target.width, height: target.height });
    ball.position.set(from.x, from.y);
    target.visible = false;
    ui.addChild(ball);
    Tween.to(ball, { x: to.x, y: to.y }, FLY_MS, Ease.quadOut, () => {
      ball.destroy();
      target.visible = true;
      Sound.play('ballDrops');
    });
  }

  private guess() {
    const { draft, missing } = this;
    if (this.isOver) return;
    if (missing) return UIHelper.showTips(`还差${missing}个`);
    // A guess counts as tried if each of its places has the same colour as the draft.
    const isTried = ({ colorBall }: net.CmdGuessColorGuess) =>
      colorBall.every(({ index, color }) => draft[index] === color);
    if (this.table.guessColor.guesses.some(isTried)) return UIHelper.showTips(Language.p34);
    this.act(async () => {
      const reply = await SoulmateProxy.re.games.sendGuess(draft as net.ColorType[]);
      // Emptied only after the reply, so a failed request leaves the player his guess.
      this.draft = [];
      return reply;
    });
  }
}

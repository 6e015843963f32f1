/*
 * Shows the cards of one draw and ends in a resting picture with the buttons to go on. The args
 * carry the pool and what was drawn; deal lays a card for each, and play puts their flights and
 * turns on the view's timer. A tap, an early close, the last timer step or a wish for stillness
 * all lead to finish, which sets the end state whatever has been played so far. The visibility of
 * boxEnd is the one mark of being finished, so it has to start hidden.
 */
import { TalentRecruitEffectViewUI } from '@gen/ui/talentRecruit/TalentRecruitEffectViewUI';
import { eOpenRefId } from '@/data/constants';
import { Language } from '@/data/Language';
import { TalentRefMgr } from '@/data/ref/TalentRefMgr';
import { UIHelper } from '@/game/view/common/UIHelper';
import { TEN } from '@/game/view/draw/drawRules';
import { type ClickEvent, Ease, Tween, wantsStillness } from '@/qj/engine';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { Sound } from '@/sound/Sound';
import { cardPlaces } from './cardPlaces';
import { type Drawn, orderOf } from './drawn';
import { RecruitCard } from './item/RecruitCard';
import { drawCost, recruit } from './recruit';

/** From this grade on a card makes the player wait, and the room light up. */
const HIGH = 4;
const FLY_EVERY_MS = 50;
const FLIGHT_MS = 400;
const TURN_EVERY_MS = 90;
const PAUSE_MS = 300;
const LAST_MS = 350;
const TURN_ROUND_MS = 30_000;
/**
 * In a card's own coordinates, which are its upper left corner: 238 is 375 less half a card's
 * width of 137, so the cards rise from the middle, below a table 1110 high.
 */
const SPRING = { x: 238, y: 1200 };

type Args = [type: number, drawn: Drawn[]];

/** The moment of the cards: they fly in, turn over, and the best come last. A tap skips to the end. */
export class TalentRecruitEffectView extends BaseMediator<TalentRecruitEffectViewUI, Args> {
  static readonly NAME = 'TalentRecruitEffectView';
  static readonly fnId = eOpenRefId.talentRecruit;

  /**
   * In the order of the draw, so that an index here finds the same one in drawn.
   */
  private cards: RecruitCard[] = [];

  init() {
    const [, drawn] = this.getArgs();
    this._atlasNames = ['talent', 'talentRecruit'];
    this._pictures = drawn.map(({ talentRefId }) => `ui/talent/${talentRefId}.png`);
    this.setViewComponent(new TalentRecruitEffectViewUI());
  }

  override onInitUI() {
    const { ui } = this;
    const [type, drawn] = this.getArgs();
    // Another go repeats the same kind and the same number of draws as this one.
    const times = drawn.length;
    ui.btnAgain.label = times === TEN ? Language.p847 : Language.p846;
    ui.cost.setData(drawCost(type, times));
    UIHelper.bindClick(ui.btnAgain, event => recruit(type, times, event));
    ui.onClick(() => this.finish());
    ui.imgRays.origin.set(ui.imgRays.width / 2, ui.imgRays.height / 2);
    ui.boxEnd.visible = ui.boxTitle.visible = ui.lbLine.visible = ui.imgRays.visible = false;
    this.deal(drawn);
    if (wantsStillness()) this.finish();
    else this.play(drawn);
  }

  /** Nobody leaves before he knows who has come. */
  override onBtnClose(event?: ClickEvent) {
    if (this.ui.boxEnd.visible) super.onBtnClose(event);
    else this.finish();
  }

  private deal(drawn: Drawn[]) {
    const places = cardPlaces(drawn.map(orderOf));
    this.cards = drawn.map((one, i) => {
      const card = new RecruitCard();
      card.setData(one);
      card.lay(...places[i]!);
      return this.ui.boxCards.addChild(card);
    });
  }

  private play(drawn: Drawn[]) {
    let at = 0;
    // Adds up the waits, so steps run in the order in which they are given. Ten cards with one
    // high: flights start at 50 to 500, low turns come at 990 to 1710, the high one at 2010 and
    // the end at 2360.
    const after = (ms: number, step: () => void) => {
      at += ms;
      this.ui.timer.once(at, step);
    };
    for (const card of this.cards) after(FLY_EVERY_MS, () => card.fly(SPRING));
    // Longer than the 320 ms that a single card flies, so the last has landed before the first
    // turns.
    at += FLIGHT_MS;
    const isHigh = (_: unknown, i: number) => orderOf(drawn[i]!) >= HIGH;
    const low = this.cards.filter((card, i) => !isHigh(card, i));
    for (const card of low) after(TURN_EVERY_MS, () => this.turn(card, 'cardTurned'));
    for (const card of this.cards.filter(isHigh)) after(PAUSE_MS, () => this.turn(card, 'rareCard'));
    after(LAST_MS, this.finish);
  }

  private turn(card: RecruitCard, sound: 'cardTurned' | 'rareCard') {
    Sound.play(sound);
    card.turn();
    if (sound === 'rareCard') this.flash();
  }

  private flash() {
    const { imgRays } = this.ui;
    Object.assign(imgRays, { visible: true, alpha: 1 });
    imgRays.scale.set(0.6);
    Tween.to(imgRays.scale, { x: 1, y: 1 }, PAUSE_MS, Ease.backOut);
  }

  /**
   * An arrow function, because play hands it to the timer without its object.
   */
  private readonly finish = () => {
    const { ui } = this;
    const [, drawn] = this.getArgs();
    if (ui.boxEnd.visible) return;
    // Drops the steps still waiting, which would otherwise turn settled cards again. It has to
    // come before the frame loop below is started.
    ui.clearTimers();
    for (const card of this.cards) card.settle();
    ui.lbSkip.visible = false;
    ui.boxEnd.visible = ui.boxTitle.visible = true;
    ui.imgRays.visible = drawn.some(one => orderOf(one) >= HIGH);
    if (drawn.length === 1) this.greet(drawn[0]!);
    if (ui.imgRays.visible && !wantsStillness()) {
      ui.timer.frameLoop(elapsed => {
        // A share of a full circle by the time gone by, so the pace does not hang on the frame
        // rate.
        ui.imgRays.rotation += (elapsed / TURN_ROUND_MS) * 2 * Math.PI;
      });
    }
  };

  /** Who comes alone says something. */
  private greet({ talentRefId }: Drawn) {
    const { lbLine } = this.ui;
    lbLine.text = `“${TalentRefMgr.it.getTalentRefById(talentRefId)!.line1}”`;
    lbLine.visible = true;
  }
}

/*
 * Plays a scene of dialogue: it loads the rows, writes each line out letter by letter and stops at
 * choices until one is picked. Reading keeps the place in the scene, and tell draws whatever it
 * points at. A line goes from write to complete, and then a tap or the auto timer calls goOn,
 * which moves Reading on and leads back to tell through follow. When no line is left, follow
 * closes the dialog, and finalClose reports whether the end was reached.
 */
import { NewPlotDialogUI } from '@gen/ui/plot/NewPlotDialogUI';
import { GlobalData } from '@/data/GlobalData';
import { BACKGROUND_MUSIC } from '@/data/ref/backgroundMusic';
import { DialogueRefMgr } from '@/data/ref/DialogueRefMgr';
import { MainlineChapterRefMgr } from '@/data/ref/MainlineChapterRefMgr';
import { UserLocalStore } from '@/data/UserLocalStore';
import { Ease, Tween } from '@/qj/engine';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { ViewMgr } from '@/qj/window/ViewMgr';
import type { EffectName } from '@/sound/effects';
import { Sound } from '@/sound/Sound';
import { answers } from './answers';
import { inRows } from './inRows';
import { PlotReviewDialog } from './PlotReviewDialog';
import type { Plot } from './PlotUtil';
import { picturesOf, thingPicture } from './plotPictures';
import { Reading, Talker } from './Reading';

const CHARACTERS_A_MS = 0.03;
const AUTO_MS = 1200;
const AUTO_MS_A_CHARACTER = 60;
const CHOSEN_MS = 250;
const THING_MS = 300;
/** Where a thing lies, and how much higher than the answers it is held while they wait. */
const THING = { y: -110, above: 80 };
/** How far the answers keep off the words below them, and off the player's own head. */
const ANSWERS = { bottom: 284, aboveHead: 370 };
/** Pictures that must be there before the first line; the others come while it is read. */
const FIRST_LINES = 2;
/** Scenes of the mainline are chapter x 100 + number. */
const MAINLINE = 100000;
/**
 * Scene 1203 belongs to chapter 12. From 100000 on the answer is 0, which makes load take the card
 * tables instead.
 */
const chapterOf = (groupId: number) => (groupId < MAINLINE ? Math.floor(groupId / 100) : 0);

/** Plays a scene line by line. */
export class NewPlotDialog extends BaseMediator<NewPlotDialogUI, [plot: Plot, done: (finished: boolean) => void]> {
  static readonly NAME = 'NewPlotDialog';

  private reading!: Reading;
  private text = '';
  private shown = 0;
  private finished = false;

  init() {
    // Only its own buttons leave a story.
    this.closesByKey = false;
    this.setViewComponent(new NewPlotDialogUI());
  }

  override async load() {
    const [{ groupId }] = this.getArgs();
    const tables = DialogueRefMgr.it;
    if (chapterOf(groupId)) await tables.loadDialogueMainRef(chapterOf(groupId));
    else await tables.loadDialogueCardRef();
    const rows = tables.getDialogueRefsByGroupId(groupId);
    // Fails here, before Reading is built, since there would be nothing to draw.
    if (!rows) throw new Error(`there is no scene ${groupId}`);
    this.reading = new Reading(rows);
    this._pictures = picturesOf(rows.slice(0, FIRST_LINES));
    this._laterPictures = picturesOf(rows);
    await super.load();
  }

  override onInitUI() {
    const { ui } = this;
    const [{ groupId, music = 0 }] = this.getArgs();
    this.fitItemsTopHeight = [ui.boxTop];
    const chapter = MainlineChapterRefMgr.it.getChapterRefById(chapterOf(groupId));
    ui.boxTitle.visible = !!chapter;
    if (chapter) this.setTitle(`第${chapter.chapterId}章 ${chapter.name}`);
    this.playMusic(music);
    ui.btnAuto.selected = UserLocalStore.isOn(UserLocalStore.Dialog_Auto_Play);
    ui.btnAuto.onClick(() => this.switchAuto());
    ui.btnSkip.onClick(() => this.skip());
    ui.btnReview.onClick(() => this.review());
    ui.onClick(() => this.tap());
    ui.head.setData(GlobalData.player.playerPersonality);
  }

  override finalClose() {
    // finished is set only by follow, so closing in any other way reports false.
    const [, done] = this.getArgs();
    done(this.finished);
  }

  /** It begins; from then on only the reader brings the next line. */
  override draw() {
    if (!this.text) this.tell();
  }

  private tell() {
    const { ui, reading } = this;
    const { current, isChoice } = reading;
    ui.listAnswer.visible = isChoice;
    // Put back for every row, because ask lifts it from wherever it is; otherwise it would climb
    // with each choice.
    ui.imgGoods.y = THING.y;
    if (isChoice) return this.ask();
    const { desc, bgm, sound1 } = current;
    if (bgm) this.playMusic(Number(bgm.split('_')[0]));
    if (sound1) Sound.play(sound1 as EffectName);
    ui.boxStage.show(current);
    this.drawThing();
    this.drawName();
    this.text = inRows(desc);
    this.shown = 0;
    ui.lbText.text = '';
    ui.imgNext.visible = false;
    // A timer still waiting from the line before would otherwise cut this one short.
    ui.timer.clear(this.goOn);
    ui.timer.frameLoop(this.write);
  }

  private drawName() {
    const { ui, reading } = this;
    const { talentPos, name, icon } = reading.current;
    const isPlayer = talentPos === Talker.player;
    ui.boxName.visible = !!name;
    ui.head.visible = isPlayer;
    ui.lbName.text = isPlayer ? GlobalData.player.nickname : name;
    // The player's name has a fixed place beside the head; others stand right or left, depending
    // on the side where the stage has their icon.
    ui.boxName.x = isPlayer ? 144 : ui.boxStage.sideOf(icon) > 0 ? 500 : 36;
  }

  /** What the talk is about lies between the people, until the scene takes it away. */
  private drawThing() {
    const { imgGoods } = this.ui;
    const { isGoods, goods, goodsEnd } = this.reading.current;
    // Cleared before the new thing is set, so a row that ends one thing and brings another still
    // shows the new one.
    if (goodsEnd) imgGoods.skin = '';
    if (!isGoods) return;
    imgGoods.skin = thingPicture(goods);
    imgGoods.alpha = 0;
    Tween.to(imgGoods, { alpha: 1 }, THING_MS);
  }

  private playMusic(id: number) {
    // An id without a piece, such as one missing from the table, leaves the music as it is.
    const piece = BACKGROUND_MUSIC[id];
    if (piece) Sound.playMusic(piece, NewPlotDialog.NAME);
  }

  /** Letters appear as fast as one reads. */
  private readonly write = (elapsed: number) => {
    this.shown += elapsed * CHARACTERS_A_MS;
    this.ui.lbText.text = this.text.slice(0, this.shown);
    if (this.shown >= this.text.length) this.complete();
  };

  private get isWriting() {
    return this.shown < this.text.length;
  }

  /**
   * Reached when the last letter is due, or earlier by a tap. Setting shown to the full length is
   * what ends isWriting, so it has to come before waitForAuto, which does nothing while a line is
   * being written.
   */
  private complete() {
    const { lbText, imgNext, timer } = this.ui;
    this.shown = this.text.length;
    timer.clear(this.write);
    lbText.text = this.text;
    const { sound2 } = this.reading.current;
    if (sound2) Sound.play(sound2 as EffectName);
    imgNext.visible = true;
    imgNext.y = 198;
    Tween.to(imgNext, { y: 206 }, 300, Ease.backOut);
    this.waitForAuto();
  }

  private waitForAuto() {
    const { btnAuto, timer } = this.ui;
    // Cleared first, so switching auto off stops the wait and switching it on starts a fresh one.
    timer.clear(this.goOn);
    if (btnAuto.selected && !this.isWriting) {
      // Longer lines stay longer: 20 characters wait 1200 + 20 x 60 = 2400 ms.
      timer.once(AUTO_MS + this.text.length * AUTO_MS_A_CHARACTER, this.goOn);
    }
  }

  /**
   * The first tap fills in the line, the second brings the next. At a choice only the answers
   * count.
   */
  private tap() {
    if (this.reading.isChoice) return;
    if (this.isWriting) this.complete();
    else this.goOn();
  }

  private readonly goOn = () => {
    // Who looks back wants to find the same line again.
    if (ViewMgr.it.views.at(-1) !== this) return this.waitForAuto();
    this.follow(this.reading.next());
  };

  private follow(more: boolean) {
    if (more) return this.tell();
    // Must be set before closing, as finalClose passes it on.
    this.finished = true;
    this.onBtnClose();
  }

  private ask() {
    const { listAnswer, imgNext, imgGoods, head, boxName, timer } = this.ui;
    const [{ seen }] = this.getArgs();
    const { current, answers: options } = this.reading;
    timer.clear(this.goOn);
    if (this.isWriting) this.complete();
    imgNext.visible = false;
    // The cells get only an index and look up their text here. An earlier pick is marked only if
    // the story was seen before.
    listAnswer.renderHandler = (cell, index) => {
      const { text, meaning } = options[index]!;
      cell.setData(index, text);
      cell.lbMeaning.text = seen && answers.of(current.dialogueId) === index ? '上次的选择' : meaning;
      cell.imgCard.skin = listAnswer.selectedIndex === index ? 'card-hot' : 'card';
    };
    listAnswer.selectedIndex = -1;
    listAnswer.onSelect = index => this.choose(index);
    listAnswer.array = options.map((_, index) => index);
    listAnswer.bottom = head.visible ? ANSWERS.aboveHead : ANSWERS.bottom;
    // They stand where the name of somebody else was.
    boxName.visible = head.visible;
    // Whoever answers looks at it once more.
    imgGoods.y -= listAnswer.contentSize + THING.above;
  }

  private choose(index: number) {
    const { listAnswer, timer } = this.ui;
    // Taken away before the index is set, so that neither this change nor a second press during
    // the pause can choose again; ask sets it anew for the next choice.
    listAnswer.onSelect = null;
    listAnswer.selectedIndex = index;
    // Kept before Reading moves on, while current is still the row of this choice.
    answers.keep(this.reading.current.dialogueId, index);
    // The pause shows the chosen card. Reading still stands at the choice until then, so taps go
    // on being ignored.
    timer.once(CHOSEN_MS, () => this.follow(this.reading.answer(index)));
  }

  private switchAuto() {
    const { btnAuto } = this.ui;
    btnAuto.selected = !btnAuto.selected;
    UserLocalStore.set(UserLocalStore.Dialog_Auto_Play, btnAuto.selected);
    this.waitForAuto();
  }

  /** To the next choice, which nobody else can make, or to the end; out of a story that the player knows. */
  private skip() {
    // Ends through follow, so a known story left this way still counts as finished.
    if (this.getArgs()[0].seen) return this.follow(false);
    if (this.reading.isChoice) return;
    if (this.reading.skip()) this.tell();
    this.follow(this.reading.next());
  }

  private review() {
    // The player's own lines carry a fixed name in the scene, replaced here by the nickname; lines
    // without a name stay bare.
    const lines = this.reading.past.map(({ name, text }) => {
      const who = name === '我' ? GlobalData.player.nickname : name;
      return who ? `<span color='#D04A2F'>${who}</span>　${text}` : text;
    });
    ViewMgr.it.push(PlotReviewDialog, [0, lines.join('<br><br>'), '回顾']);
  }
}

/*
 * Plays a letter as a talk: lines already read are written at once, then each click or answer asks
 * the server for the next step. The progress lives in the reading of SoulmateLetters, which
 * prepare loads and each reply moves on, while this view only counts the lines it has put on
 * screen. After a step, read compares the two and writes what is new, and draw decides between the
 * button to go on, the answers, and the sign that he is writing.
 */
import { CmdCode } from '@gen/net';
import { SoulmateLetterViewUI } from '@gen/ui/soulmate/SoulmateLetterViewUI';
import { SoulmateLetterRefMgr } from '@/data/ref/SoulmateLetterRefMgr';
import { untilSeen } from '@/game/view/draw/moment';
import { showReward } from '@/game/view/item/showReward';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import { Label, Tween, type UIComponent, wantsStillness } from '@/qj/engine';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { Sound } from '@/sound/Sound';
import { SoulmateFigure } from './item/SoulmateFigure';
import { type LetterLine, linesUpTo, nextLines } from './letterLines';
import { SoulmateProxy } from './SoulmateProxy';

const WRITING_MS = 1400;
const APPEAR_MS = 260;
const [HIS, OWN] = ['#5A3220', '#D04A2F'];

/** A letter, line by line, and what the player answers. It goes on where he stopped. */
export class SoulmateLetterView extends BaseMediator<
  SoulmateLetterViewUI,
  [soulmateRefId: number, letterRefId: number]
> {
  static readonly NAME = 'SoulmateLetterView';

  /**
   * Lines on screen so far; it has to match the beginning of lines, since read takes everything
   * after it as new.
   */
  private shown = 0;
  private isWriting = false;

  init() {
    this.toDialog();
    this.setViewComponent(new SoulmateLetterViewUI());
  }

  /**
   * Loads the reading that onInitUI and draw take for granted, so it must have finished before
   * they run.
   */
  override prepare() {
    return SoulmateProxy.re.letters.sendInfo(this.getArgs()[1]);
  }

  override onInitUI() {
    const { ui } = this;
    this.setTitle(SoulmateLetterRefMgr.it.getLetterRef(this.getArgs()[1])!.title);
    ui.imgMan.skin = SoulmateFigure.halfOf(SoulmateProxy.re.getInfo(this.getArgs()[0])!.clothingRefId);
    Sound.play('letterOpens');
    ui.btnNext.onClick(({ target }) => this.goOn(target));
    const { progressDialogRefId, completed } = this.reading;
    for (const line of this.lines) this.write(line, false);
    // A letter never begun has no line to show yet, so the first step is taken without a click.
    if (!progressDialogRefId && !completed) this.goOn(ui.btnNext);
  }

  private get reading() {
    return SoulmateProxy.re.letters.reading!;
  }

  /**
   * Worked out anew each time from the reading, so it grows once a reply has moved the progress
   * on.
   */
  private get lines() {
    const { letterRefId, progressDialogRefId, chooseDialogRefId } = this.reading;
    return linesUpTo(letterRefId, progressDialogRefId, chooseDialogRefId);
  }

  override draw() {
    const { ui, isWriting } = this;
    const { letterRefId, progressDialogRefId, completed } = this.reading;
    const { isChoice, lines, choice } = nextLines(letterRefId, progressDialogRefId);
    const asks = isChoice && !isWriting;
    ui.lbWriting.visible = isWriting;
    ui.lbReply.visible = asks;
    ui.btnNext.visible = !isChoice && !isWriting;
    ui.btnNext.label = completed ? '收好' : '读下去';
    ui.btnNext.skin = completed ? 'btn-white' : 'btn-yellow';
    const answers = choice?.optionCountList.split(',') ?? [];
    // Options are parted by commas, and the text is what stands before the first bar: a|1,b|2
    // gives a and b. The place of an option is also the place of its line in lines, so the two
    // orders must match.
    [ui.btnFirst, ui.btnSecond].forEach((button, i) => {
      button.visible = asks;
      button.label = answers[i]?.split('|')[0] ?? '';
      button.onClick(({ target }) => this.read(lines[i]!, true, target));
    });
  }

  private goOn(target: UIComponent) {
    const { letterRefId, progressDialogRefId, completed } = this.reading;
    // The same button closes the letter once it is completed, without asking the server again.
    if (completed) return this.onBtnClose();
    return this.read(nextLines(letterRefId, progressDialogRefId).lines[0]!, false, target);
  }

  private async read(dialogRefId: number, isChoice: boolean, target: UIComponent) {
    const [soulmateRefId, letterRefId] = this.getArgs();
    BeMgr.it.bindCode(target, CmdCode.SoulmateLetterRead);
    const { reward } = await SoulmateProxy.re.letters.sendRead(soulmateRefId, letterRefId, dialogRefId, isChoice);
    // With 3 lines shown and 5 now reached, two are new: the first is written at once, the second
    // after the pause. At least one new line is expected here.
    const lines = this.lines.slice(this.shown);
    this.write(lines.shift()!);
    if (lines.length) {
      // He reads what one wrote, and takes his time.
      this.isWriting = true;
      this.draw();
      // Meanwhile isWriting hides the answers and the button, so no further step can be started
      // from them.
      await untilSeen(this.ui, WRITING_MS);
      this.isWriting = false;
    }
    showReward(reward);
    // The player may have closed the letter during the wait. The reward is shown even then; the
    // lines have nowhere left to go.
    if (this.isShut) return;
    for (const line of lines) this.write(line);
    this.draw();
  }

  private write({ text, isOwn }: LetterLine, isNew = true) {
    const { boxLines } = this.ui;
    const label = new Label();
    Object.assign(label, { style: 'question', color: isOwn ? OWN : HIS, wrap: true, width: boxLines.width });
    if (isOwn) label.align = 'right';
    label.text = text;
    boxLines.addChild(label);
    // Counted before the returns below, as old lines and lines without a fade are on screen too.
    this.shown++;
    if (!isNew) return;
    Sound.play('page');
    if (wantsStillness()) return;
    label.alpha = 0;
    Tween.to(label, { alpha: 1 }, APPEAR_MS);
  }
}

import { PlaceItemUI } from '@gen/ui/common/item/PlaceItemUI';
import { FunctionOpenRefMgr } from '@/data/ref/FunctionOpenRefMgr';
import { placeBadge } from '@/game/view/common/badgePath';
import { OpenMgr } from '@/game/view/common/OpenMgr';
import { UIHelper } from '@/game/view/common/UIHelper';
import { type ClickEvent, Ease, Tween, wantsStillness } from '@/qj/engine';
import type { RPIcon } from '@/qj/redpoint/badges';
import { RPMgr } from '@/qj/redpoint/RPMgr';

/** The canvas of the pictures, and where on it a house stands. */
export const CANVAS = { width: 460, height: 440, x: 230, y: 410 };
/** From where it stands to the lower edge of its plate. */
const PLATE = 56;
/** What is lost of red, green and blue while it is closed. */
const SHADE = [0x43, 0x47, 0x29];
const [DARK, LIGHT] = ['#5A3220', '#FFFFFF'];
const ANSWER_MS = 200;
const HOP = 12;
const HOP_MS = 110;
const DAWN_MS = 400;
/** The lock hangs on the door. */
const LOCK = 158;
const FALL = 60;

/** A house or a thing that is the way into a feature, with its name below. Closed, it says from when on it is open. */
export class PlaceItem extends PlaceItemUI {
  /** The file of its picture. */
  file = '';
  size = 1;
  /** What it does at a tap, before the feature opens. */
  answer?: () => void;
  /** Nobody lives here before `lead` was called. */
  private fnId = 0;
  private light?: number;

  set text(value: string) {
    this.lbName.text = value;
  }

  /** Where it stands in its parent. */
  stand(x: number, y: number) {
    this.position.set(x - this.width / 2, y + PLATE - this.height);
  }

  lead(fnId: number, open: (event: ClickEvent) => unknown) {
    this.fnId = fnId;
    UIHelper.bindClick(this, event => {
      if (!OpenMgr.it.checkTipsOpen(fnId, event)) return;
      if (!this.answer || wantsStillness()) return void open(event);
      this.answer();
      this.timer.once(ANSWER_MS, () => open(event));
    });
    const callback = (mark: RPIcon) => Object.assign(mark, { top: -18, right: -12 });
    RPMgr.setNode(this.boxPlate, placeBadge(fnId), null, { callback });
  }

  /** What has opened since it was drawn first looks closed until `unlock`. */
  draw() {
    const { size, fnId, imgPicture, imgLock, boxPlate, imgPlate, lbName, lbLevel } = this;
    const isOpen = OpenMgr.it.checkOpenId(fnId);
    imgPicture.scale.set(size);
    imgPicture.position.set(this.width / 2 - CANVAS.x * size, this.footing);
    Object.assign(imgLock, { y: this.height - LOCK, alpha: 1 });
    this.dawn = isOpen ? (this.light ?? 1) : 0;
    boxPlate.visible = fnId > 0;
    imgLock.visible = !this.dawn;
    lbLevel.visible = !isOpen;
    imgPlate.skin = isOpen ? 'plate' : 'plate-dark';
    lbName.color = isOpen ? DARK : LIGHT;
    if (!isOpen) lbLevel.text = `${FunctionOpenRefMgr.it.getFunctionOpenRefById(fnId)!.level}级`;
  }

  private get footing() {
    return this.height - PLATE - CANVAS.y * this.size;
  }

  /** From closed, 0, to open, 1. */
  get dawn() {
    return this.light ?? 1;
  }
  set dawn(light: number) {
    this.light = light;
    this.imgPicture.tint = SHADE.reduce((tint, lost) => tint * 256 + 255 - Math.round(lost * (1 - light)), 0);
  }

  get isNew() {
    return !this.dawn && OpenMgr.it.checkOpenId(this.fnId);
  }

  unlock() {
    const { imgLock } = this;
    Tween.to(this, { dawn: 1 }, wantsStillness() ? 0 : DAWN_MS);
    Tween.to(imgLock, { y: imgLock.y + FALL, alpha: 0 }, DAWN_MS, Ease.quadIn, () => this.hop());
  }

  hop() {
    Tween.hop(this.imgPicture, HOP, HOP_MS);
  }

  /** Far from sight it gives its picture back. */
  set isNear(near: boolean) {
    this.imgPicture.skin = near ? this.file : '';
  }
}

import { type Button, type CheckBox, Label, type UIComponent } from '@/qj/engine';
import { OpenMgr } from './OpenMgr';

const NOTE = { name: 'lbLock', style: 'iconLabel', fontSize: 20, height: 28, align: 'center', mouseEnabled: false };
const RAISED = -16;
const USUAL = -4;
/** Below the name of a box to tick. */
const TICK_NOTE = { ...NOTE, style: 'caption', x: 68, y: 42, align: 'left' };

/** A button whose function is still closed is grey, and says from when on it is open. */
export function showLock(button: Button, fnId: number, openSkin: string) {
  const lock = OpenMgr.it.opensAt(fnId);
  let note = button.find<Label>('lbLock');
  if (lock && !note) note = button.addChild(Object.assign(new Label(), NOTE, { width: button.width }));
  if (note) Object.assign(note, { text: lock, y: button.height - 36 });
  button.skin = lock ? 'btn-grey' : openSkin;
  button.labelY = lock ? RAISED : USUAL;
}

/** So is a box to tick. */
export function showTickLock(check: CheckBox, fnId: number) {
  const lock = OpenMgr.it.opensAt(fnId);
  const note = check.find<Label>('lbLock') ?? check.addChild(Object.assign(new Label(), TICK_NOTE));
  note.text = lock;
  check.gray = !!lock;
}

/** An `EntryIcon` that is closed is grey and bears the reason instead of its name. */
export function showIconLock(icon: UIComponent, lock: string) {
  icon.gray = !!lock;
  if (lock) icon.find<Label>('lbEntry')!.text = lock;
}

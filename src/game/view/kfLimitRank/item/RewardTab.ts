import { Button } from '@/qj/engine';
import { RPMgr } from '@/qj/redpoint/RPMgr';

/** A tab that says whose places it is about. */
export class RewardTab extends Button {
  setTitle(title: string) {
    this.label = title;
  }

  select(isSelected: boolean) {
    this.skin = isSelected ? 'pill-on' : '';
    this.style = isSelected ? 'counter' : 'tabOff';
  }

  setRed(isShown: boolean) {
    RPMgr.setIcon(isShown, this);
  }
}

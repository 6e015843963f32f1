/*
 * Shows two lists in one window, pets and groups of pets, with one visible at a time.
 * `showsGroups` holds which, and turn() sets it, redraws and scrolls to the first entry that
 * waits. draw() fills both lists and marks the tabs but leaves scrolling alone.
 */
import { CmdCode } from '@gen/net';
import { PetBookViewUI } from '@gen/ui/pet/PetBookViewUI';
import { PetGroupRefMgr, PetRefMgr } from '@/data/ref/PetRefMgr';
import { RPMgr } from '@/qj/redpoint/RPMgr';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { drawOpenAll } from './openEntry';
import { PetProxy } from './PetProxy';

/** Every pet that there is, and who is friends with whom. */
export class PetBookView extends BaseMediator<PetBookViewUI> {
  static readonly NAME = 'PetBookView';

  private showsGroups = false;

  init() {
    this._atlasNames = ['pet'];
    this.setViewComponent(new PetBookViewUI());
  }

  override listNotificationInterests() {
    return [CmdCode.PetBookOpen, CmdCode.PetAddBc];
  }

  override onInitUI() {
    const { ui } = this;
    ui.btnPets.onClick(() => this.turn(false));
    ui.btnGroups.onClick(() => this.turn(true));
    this.turn(false);
  }

  /** A page opens where something waits: it may be the last of many. */
  private turn(showsGroups: boolean) {
    this.showsGroups = showsGroups;
    // The arrays must be filled before the search below, which looks through the list just shown.
    this.draw();
    const list = showsGroups ? this.ui.listGroups : this.ui.listPets;
    const waiting = PetProxy.re.getWaiting(showsGroups);
    const first = list.array.findIndex(({ refId }) => waiting.includes(refId));
    // With nothing waiting findIndex() gives -1, which becomes 0, the top.
    list.scrollTo(Math.max(first, 0));
  }

  override draw() {
    const { ui, showsGroups } = this;
    ui.btnPets.selected = ui.listPets.visible = !showsGroups;
    ui.btnGroups.selected = ui.listGroups.visible = showsGroups;
    ui.listPets.array = PetRefMgr.it.getRefs();
    ui.listGroups.array = PetGroupRefMgr.it.getRefs();
    drawOpenAll(ui, showsGroups);
    // A dot appears on the tab that is not open, for what waits behind it.
    RPMgr.setIcon(showsGroups && PetProxy.re.hasAnyPetCanActive(), ui.btnPets);
    RPMgr.setIcon(!showsGroups && PetProxy.re.hasAnyBookCanActive(), ui.btnGroups);
  }
}

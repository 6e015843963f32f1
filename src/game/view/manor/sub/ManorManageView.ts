/*
 * Runs the editing of one area with at most one piece in hand, which is kept in `moving`.
 * Choosing, dragging and turning only replace that piece and redraw; the server hears of it when
 * it is put down, taken back or replaced. Whatever goes on to something else passes through settle
 * first, which puts the piece down or refuses. start has to come first, as it supplies the map.
 * After a piece is sent or taken back nothing here redraws, so draw must be called from outside.
 */
import type { net } from '@gen/net';
import { ManorManageViewUI } from '@gen/ui/manor/ManorManageViewUI';
import { Language } from '@/data/Language';
import { ManorAreaRefMgr } from '@/data/ref/ManorAreaRefMgr';
import { ManorTypeRefMgr } from '@/data/ref/ManorTypeRefMgr';
import { UIHelper } from '@/game/view/common/UIHelper';
import { ViewMgr } from '@/qj/window/ViewMgr';
import { ManorClearConfirmView } from '../ManorClearConfirmView';
import { type ManorFilter, ManorFilterView, passes } from '../ManorFilterView';
import type { ManorMapScene } from '../ManorMapScene';
import { ManorOperationView } from '../ManorOperationView';
import { ManorPlanView } from '../ManorPlanView';
import { ManorPlayerTemplate } from '../ManorPlayerTemplate';
import { ManorProxy } from '../ManorProxy';
import { ManorReplacAction } from '../ManorReplacAction';
import { ManorTemplate } from '../ManorTemplate';
import { canStand, freeCells, isHidden, NEW_PIECE } from '../manorRules';
import { SearchDialog } from '../SearchDialog';

/**
 * Both the value of the first tab and its index, so it can be compared with either.
 */
const IN_USE = 0;
const NO_ROOM = '这里放不下';

/** Arranges one area: a piece is chosen below, moved on the map and put down there. */
export class ManorManageView extends ManorManageViewUI {
  private map!: ManorMapScene;
  /**
   * Replaced by a copy on a change, never altered in place: put tells an unmoved piece by its
   * being the same object that ManorProxy holds.
   */
  private moving?: net.ICmdManorFurniture;
  private filter?: ManorFilter;
  private readonly operations = new ManorOperationView();

  constructor() {
    super();
    const { operations: op } = this;
    this.visible = false;
    // These four leave the area, so the piece in hand is settled first. Search and filter open at
    // once, as add settles by itself and sifting leaves the piece alone.
    this.btnPlan.onClick(() => this.leaveTo(() => ViewMgr.it.push(ManorPlanView)));
    this.btnTemplate.onClick(() => this.leaveTo(() => ViewMgr.it.push(ManorTemplate)));
    this.btnFriends.onClick(() => this.leaveTo(() => ViewMgr.it.push(ManorPlayerTemplate)));
    this.btnClear.onClick(() => this.leaveTo(() => ViewMgr.it.push(ManorClearConfirmView)));
    this.btnSearch.onClick(() => ViewMgr.it.push(SearchDialog, [refId => this.add(refId)]));
    this.btnFilter.onClick(() => ViewMgr.it.push(ManorFilterView, [this.filter, filter => this.sift(filter)]));
    // Turning may leave the piece without room; that is checked when it is put down.
    op.btnFlip.onClick(() => this.move({ ...this.moving!, flip: !this.moving!.flip }));
    op.btnPlace.onClick(() => this.put());
    op.btnBack.onClick(() => this.takeBack());
    op.btnReplace.onClick(() => ViewMgr.it.push(ManorReplacAction, [this.moving!.refId, refId => this.replace(refId)]));
    this.listType.renderHandler = (cell, index, type) => {
      cell.setData(type);
      cell.selected = index === this.listType.selectedIndex;
    };
    this.listType.onSelect = (_, type) => this.chooseType(type);
    // A free count of 0 or less becomes undefined, which leaves the cell without a number and in
    // colour.
    this.list.renderHandler = (cell, _, refId) =>
      cell.setData(refId, Math.max(ManorProxy.re.countFree(refId), 0) || undefined);
    this.list.onSelect = (_, refId) => this.choose(refId);
  }

  start(map: ManorMapScene) {
    this.map = map;
    this.visible = true;
    map.onDrag = piece => this.move(piece);
    this.listType.selectedIndex = 1;
    map.focus(ManorProxy.re.curManageArea, this.height);
    this.draw();
    ManorProxy.re.seeType(this.listType.selectedIndex);
  }

  /** False while a piece stands where it cannot stay. */
  async stop() {
    // With a piece that does not fit, the view stays open and the piece stays in hand.
    if (!(await this.settle())) return false;
    this.visible = false;
    return true;
  }

  /** What the tutorial points at: the first piece to choose, then the button that puts it down. */
  get firstCell() {
    // Offered only with empty hands, and btnPlace only with a piece in hand, so the two never
    // appear together.
    return this.visible && !this.moving ? this.list.getCell(0) : undefined;
  }

  get btnPlace() {
    return this.moving && this.operations.btnPlace;
  }

  /** Whoever goes on to something else has put down what he was placing. */
  private async settle() {
    // False tells the caller to do nothing more: the piece has no room, or the view was destroyed
    // during the wait.
    const { moving } = this;
    if (moving && !this.fits(moving)) {
      UIHelper.showTips(Language.p574);
      return false;
    }
    if (moving) await this.put();
    return !this.destroyed;
  }

  /**
   * The place where the piece stood does not count, so it can move by one cell and overlap its old
   * position.
   */
  private fits(piece: net.ICmdManorFurniture) {
    return canStand(
      piece,
      ManorProxy.re.furniture.filter(({ id }) => id !== piece.id),
    );
  }

  private async leaveTo(open: () => void) {
    if (await this.settle()) open();
  }

  draw() {
    const { curManageArea } = ManorProxy.re;
    this.lbArea.text = ManorAreaRefMgr.it.getRef(curManageArea)!.name;
    // The types come before the pieces, because the furniture getter reads the selected type from
    // this array.
    this.listType.array = [IN_USE, ...ManorTypeRefMgr.it.getRefs().map(({ id }) => id)];
    this.list.array = this.furniture.map(({ refId }) => refId);
    this.lbEmpty.text = this.list.array.length ? '' : this.emptyText;
    this.drawMap();
  }

  /**
   * The reasons go from general to particular: nothing of the type owned, then nothing free, and
   * only then the filter or the area.
   */
  private get emptyText() {
    const type = this.listType.array[this.listType.selectedIndex] as number;
    const owned = ManorProxy.re.getOwnedFurnitureByParentType(type);
    if (type === IN_USE) return '这里还空着，挑几件家具摆上吧';
    if (!owned.length) return '还没有这一类家具，去制作里看看吧';
    if (!owned.some(({ refId }) => ManorProxy.re.countFree(refId) > 0)) return '这一类家具都摆好啦，去制作新的吧';
    return this.filter ? '没有符合筛选的家具' : '手头的这一类家具不能摆在这里';
  }

  private drawMap() {
    this.map.show(ManorProxy.re, this.moving);
    this.operations.visible = !!this.moving;
    if (this.moving) this.map.pin(this.operations, this.moving);
  }

  private get furniture() {
    const type = this.listType.array[this.listType.selectedIndex]!;
    return ManorProxy.re.getFurnitureForArea(type).filter(({ refId }) => !this.filter || passes(this.filter, refId));
  }

  private chooseType(type: number) {
    this.list.scrollPosition = 0;
    ManorProxy.re.seeType(type);
    this.draw();
  }

  private sift(filter: ManorFilter) {
    this.filter = filter;
    this.draw();
  }

  /** A tap on the map: another area, or a piece to take up. */
  async chooseArea(areaId: number) {
    // A tap on the current area ends here before settle, so it does not put the piece down.
    if (areaId === ManorProxy.re.curManageArea || !(await this.settle())) return;
    ManorProxy.re.curManageArea = areaId;
    this.map.focus(areaId, this.height);
    this.draw();
  }

  async pick(piece: net.ICmdManorFurniture) {
    if (piece === this.moving || !(await this.settle())) return;
    // The piece may stand in another area, which then becomes the managed one.
    ManorProxy.re.curManageArea = piece.areaId;
    this.moving = piece;
    this.draw();
  }

  private choose(refId: number) {
    const { furniture, curManageArea } = ManorProxy.re;
    // Of several equal pieces in this area, the first one found is taken up.
    const inUse = furniture.find(piece => piece.refId === refId && piece.areaId === curManageArea);
    if (this.listType.selectedIndex === IN_USE && inUse) this.pick(inUse);
    else this.add(refId);
  }

  /** A new piece starts where it has room and can be seen, as near to the middle as possible. */
  private async add(refId: number) {
    // Settled before anything is read, since putting down the last piece changes both the
    // furniture and the free count.
    if (!(await this.settle())) return;
    const { furniture, curManageArea: areaId } = ManorProxy.re;
    if (ManorProxy.re.countFree(refId) < 1) return UIHelper.showTips(Language.p581);
    const places = freeCells({ id: NEW_PIECE, refId, areaId, flip: false, x: 0, y: 0 }, furniture);
    // Places are sorted outwards from cell 3, 3. When something hides every one of them, the
    // nearest still serves.
    const place = places.find(place => !isHidden(place, furniture)) ?? places[0];
    if (!place) return UIHelper.showTips(NO_ROOM);
    this.move(place);
  }

  private move(piece: net.ICmdManorFurniture) {
    this.moving = piece;
    this.drawMap();
  }

  private async put() {
    const moving = this.moving!;
    if (!this.fits(moving)) return UIHelper.showTips(NO_ROOM);
    // Let go before sending, so that settle finds no piece in hand during the wait and does not
    // send it twice.
    this.letGo();
    // Taken up and not moved.
    if (ManorProxy.re.furniture.includes(moving as net.CmdManorFurniture)) this.draw();
    else await ManorProxy.re.sendPlace(moving);
  }

  /** Its buttons go at once; its picture stays until the answer comes. */
  private letGo() {
    this.moving = undefined;
    this.operations.visible = false;
  }

  private async takeBack() {
    const { id } = this.moving!;
    this.letGo();
    // A new piece was never sent, so redrawing without it is enough.
    if (id === NEW_PIECE) this.draw();
    else await ManorProxy.re.sendTakeBack([id]);
  }

  private async replace(refId: number) {
    const moving = this.moving!;
    // The old piece is back before the new one takes over its position and turn. Whether the new
    // one has room is checked only in put.
    if (moving.id !== NEW_PIECE) await ManorProxy.re.sendTakeBack([moving.id]);
    this.moving = { ...moving, id: NEW_PIECE, refId };
    this.draw();
  }

  override destroy() {
    // The buttons are pinned to the map and not part of this view, so they are destroyed
    // separately, unless they are gone already.
    if (!this.operations.destroyed) this.operations.destroy();
    super.destroy();
  }
}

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
import { canStand, freeCells, NEW_PIECE } from '../manorRules';
import { SearchDialog } from '../SearchDialog';

const IN_USE = 0;
const NO_ROOM = '这里放不下';

/** Arranges one area: a piece is chosen below, moved on the map and put down there. */
export class ManorManageView extends ManorManageViewUI {
  private map!: ManorMapScene;
  private moving?: net.ICmdManorFurniture;
  private filter?: ManorFilter;
  private readonly operations = new ManorOperationView();

  constructor() {
    super();
    const { operations: op } = this;
    this.visible = false;
    this.btnPlan.onClick(() => this.leaveTo(() => ViewMgr.it.push(ManorPlanView)));
    this.btnTemplate.onClick(() => this.leaveTo(() => ViewMgr.it.push(ManorTemplate)));
    this.btnFriends.onClick(() => this.leaveTo(() => ViewMgr.it.push(ManorPlayerTemplate)));
    this.btnClear.onClick(() => this.leaveTo(() => ViewMgr.it.push(ManorClearConfirmView)));
    this.btnSearch.onClick(() => ViewMgr.it.push(SearchDialog, [refId => this.add(refId)]));
    this.btnFilter.onClick(() => ViewMgr.it.push(ManorFilterView, [this.filter, filter => this.sift(filter)]));
    op.btnFlip.onClick(() => this.move({ ...this.moving!, flip: !this.moving!.flip }));
    op.btnPlace.onClick(() => this.put());
    op.btnBack.onClick(() => this.takeBack());
    op.btnReplace.onClick(() => ViewMgr.it.push(ManorReplacAction, [this.moving!.refId, refId => this.replace(refId)]));
    this.listType.renderHandler = (cell, index, type) => {
      cell.setData(type);
      cell.selected = index === this.listType.selectedIndex;
    };
    this.listType.onSelect = (_, type) => this.chooseType(type);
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

  /** False while a piece waits for its place. */
  stop() {
    if (!this.isSettled) return false;
    this.visible = false;
    return true;
  }

  private get isSettled() {
    if (this.moving) UIHelper.showTips(Language.p574);
    return !this.moving;
  }

  private leaveTo(open: () => void) {
    if (this.isSettled) open();
  }

  draw() {
    const { curManageArea } = ManorProxy.re;
    this.lbArea.text = ManorAreaRefMgr.it.getRef(curManageArea)!.name;
    this.listType.array = [IN_USE, ...ManorTypeRefMgr.it.getRefs().map(({ id }) => id)];
    this.list.array = this.furniture.map(({ refId }) => refId);
    this.lbEmpty.visible = !this.list.array.length;
    this.drawMap();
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
  chooseArea(areaId: number) {
    if (areaId === ManorProxy.re.curManageArea || !this.isSettled) return;
    ManorProxy.re.curManageArea = areaId;
    this.map.focus(areaId, this.height);
    this.draw();
  }

  pick(piece: net.ICmdManorFurniture) {
    if (piece === this.moving || !this.isSettled) return;
    ManorProxy.re.curManageArea = piece.areaId;
    this.moving = piece;
    this.draw();
  }

  private choose(refId: number) {
    const { furniture, curManageArea } = ManorProxy.re;
    const inUse = furniture.find(piece => piece.refId === refId && piece.areaId === curManageArea);
    if (this.listType.selectedIndex === IN_USE && inUse) this.pick(inUse);
    else this.add(refId);
  }

  /** A new piece starts where there is room, as near to the middle as possible. */
  private add(refId: number) {
    if (!this.isSettled) return;
    const { furniture, curManageArea: areaId } = ManorProxy.re;
    if (ManorProxy.re.countFree(refId) < 1) return UIHelper.showTips(Language.p581);
    const [place] = freeCells({ id: NEW_PIECE, refId, areaId, flip: false, x: 0, y: 0 }, furniture);
    if (!place) return UIHelper.showTips(NO_ROOM);
    this.move(place);
  }

  private move(piece: net.ICmdManorFurniture) {
    this.moving = piece;
    this.drawMap();
  }

  private async put() {
    const moving = this.moving!;
    const others = ManorProxy.re.furniture.filter(({ id }) => id !== moving.id);
    if (!canStand(moving, others)) return UIHelper.showTips(NO_ROOM);
    this.letGo();
    await ManorProxy.re.sendPlace(moving);
  }

  /** Its buttons go at once; its picture stays until the answer comes. */
  private letGo() {
    this.moving = undefined;
    this.operations.visible = false;
  }

  private async takeBack() {
    const { id } = this.moving!;
    this.letGo();
    if (id === NEW_PIECE) this.draw();
    else await ManorProxy.re.sendTakeBack([id]);
  }

  private async replace(refId: number) {
    const moving = this.moving!;
    if (moving.id !== NEW_PIECE) await ManorProxy.re.sendTakeBack([moving.id]);
    this.moving = { ...moving, id: NEW_PIECE, refId };
    this.draw();
  }

  override destroy() {
    if (!this.operations.destroyed) this.operations.destroy();
    super.destroy();
  }
}

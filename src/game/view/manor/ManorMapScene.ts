import type { net } from '@gen/net';
import { ManorAreaRefMgr } from '@/data/ref/ManorAreaRefMgr';
import { Box, type ClickEvent, type Finger, Image, type UIComponent } from '@/qj/engine';
import { LAND, LAND_PIECES } from './landPieces';
import { ManorArea } from './ManorArea';
import { areaCorner, cellAt, cellCorner, ESTATE, isCell, pieceAt } from './manorMap';
import { AREA_CELLS, canStand } from './manorRules';

/** A finger moves the map from this way on. */
const START = 10;
const GRASS = '#9BD66B';
/** What evening leaves of all colours, and what lamps do. */
const EVENING = 0x5878b8;
const LAMPLIGHT = 0xe8b484;
/** What the header covers, and the ways into other screens. */
const HEADER = 210;
const FOOTER = 140;
const EDGE = 24;

type Piece = net.ICmdManorFurniture;
type ManorShown = Pick<net.ICmdManorVO, 'areaIds' | 'furniture'>;

/** The map of an estate. It follows the finger; a piece that is being placed follows it, too. */
export class ManorMapScene extends Box {
  onArea: ((areaId: number) => void) | null = null;
  onPiece: ((piece: Piece) => void) | null = null;
  /** The piece that is being placed has come to another cell. */
  onDrag: ((piece: Piece) => void) | null = null;

  /** Whether the price of areas that are still closed stands there. */
  showsLocks = true;

  private readonly ground = new Box();
  private readonly land = LAND_PIECES.map((place, i) =>
    Object.assign(new Image(), place, { skin: `ui/manor/land-${i}.png` }),
  );
  private readonly areas = new Map(ManorAreaRefMgr.it.getRefs().map(ref => [ref.id, new ManorArea(ref)]));
  private manor: ManorShown = {};
  private moving?: Piece;
  private grip: { x: number; y: number } | null = null;
  /** Brings back what was in sight, on a stage of another size. */
  private look?: () => void;

  constructor() {
    super();
    this.clips = true;
    this.mouseEnabled = true;
    const grass = Object.assign(new Image(), { skin: 'white', color: GRASS, left: 0, right: 0, top: 0, bottom: 0 });
    this.addChild(grass, this.ground);
    this.ground.addChild(...this.land, ...this.areas.values());
    this.onClick(event => this.tap(event));
    this.touchHandler = {
      down: finger => this.down(finger),
      move: finger => this.move(finger),
      up: () => {
        this.grip = null;
      },
    };
  }

  /** Draws the estate; the piece that is being placed takes the place of the one with its id. */
  show(manor: ManorShown, moving?: Piece) {
    this.manor = manor;
    this.moving = moving;
    const { others } = this;
    for (const [id, area] of this.areas) {
      area.lock(!manor.areaIds?.includes(id), this.showsLocks);
      const here = others.filter(({ areaId }) => areaId === id);
      area.draw(here, moving?.areaId === id ? moving : undefined, !!moving && canStand(moving, others));
    }
  }

  private get others() {
    return (this.manor.furniture ?? []).filter(({ id }) => id !== this.moving?.id);
  }

  private piecesIn(areaId: number) {
    const all = this.moving ? [...this.others, this.moving] : this.others;
    return all.filter(piece => piece.areaId === areaId);
  }

  /** Brings an area to the middle of what is left free above a sheet of that height. */
  focus(areaId: number, sheet = 0, zoom = 1) {
    this.look = () => this.focus(areaId, sheet, zoom);
    const corner = areaCorner(ManorAreaRefMgr.it.getRef(areaId)!);
    const middle = cellCorner({ x: AREA_CELLS / 2, y: AREA_CELLS / 2 });
    this.ground.scale.set(zoom);
    this.moveTo(
      this.width / 2 - (corner.x + middle.x) * zoom,
      (HEADER + this.height - sheet) / 2 - (corner.y + middle.y) * zoom,
    );
  }

  protected override resized() {
    super.resized();
    this.look?.();
  }

  /** Shows the estate whole. */
  overlook() {
    this.look = () => this.overlook();
    const { left, right, top, bottom } = ESTATE;
    const room = this.height - HEADER - FOOTER;
    const zoom = Math.min(this.width / (right - left), room / (bottom - top));
    this.ground.scale.set(zoom);
    this.moveTo((this.width - (left + right) * zoom) / 2, HEADER + (room - (top + bottom) * zoom) / 2);
  }

  /** Puts a node above a piece, within sight. It moves with the map. */
  pin(node: UIComponent, piece: Piece) {
    const area = areaCorner(ManorAreaRefMgr.it.getRef(piece.areaId)!);
    const cell = cellCorner(piece);
    this.ground.addChild(node);
    const least = EDGE - this.ground.x;
    const most = least + this.width - node.width - 2 * EDGE;
    const x = Math.min(Math.max(area.x + cell.x - node.width / 2, least), most);
    node.position.set(x, area.y + cell.y - node.height - 110);
  }

  /** Evening falls over all that stands here so far. In the rooms lamps are lit. */
  dim() {
    for (const node of this.ground.children) node.tint = EVENING;
    for (const [id, area] of this.areas) {
      if (area.ref.indoors && this.manor.areaIds?.includes(id)) area.tint = LAMPLIGHT;
    }
  }

  /** Puts a node into an area, its foot in the middle of a cell. It moves with the map. */
  stand(node: UIComponent, areaId: number, cell: { x: number; y: number }) {
    const area = areaCorner(ManorAreaRefMgr.it.getRef(areaId)!);
    const { x, y } = cellCorner(cell);
    this.ground.addChild(node);
    node.position.set(area.x + x - (node.width * node.scale.x) / 2, area.y + y - node.height * node.scale.y);
  }

  private moveTo(x: number, y: number) {
    const [left, top, width, height] = LAND;
    const within = (value: number, least: number, most: number) =>
      least > most ? (least + most) / 2 : Math.min(Math.max(value, least), most);
    const zoom = this.ground.scale.x;
    this.ground.position.set(
      within(x, this.width - (left + width) * zoom, -left * zoom),
      within(y, this.height - (top + height) * zoom, -top * zoom),
    );
    // Beyond the edges nothing is drawn, and loaded only once the rest is there.
    for (const piece of this.land) {
      const left = this.ground.x + piece.x * zoom;
      piece.visible = left < this.width && left + piece.width * zoom > 0;
    }
  }

  private spot(areaId: number, { x, y }: { x: number; y: number }) {
    return this.areas.get(areaId)!.toLocal({ x, y });
  }

  private down(finger: Finger) {
    const { moving } = this;
    if (!moving) return;
    const point = this.spot(moving.areaId, finger);
    if (pieceAt(point, [moving]) !== moving) return;
    const cell = cellAt(point);
    this.grip = { x: cell.x - moving.x, y: cell.y - moving.y };
  }

  private move(finger: Finger) {
    const way = Math.hypot(finger.x - finger.startX, finger.y - finger.startY);
    if (!finger.owner && (way < START || !finger.claim(this.touchHandler!))) return;
    if (this.grip) this.drag(finger, this.grip);
    else this.pan(finger);
  }

  private drag(finger: Finger, grip: { x: number; y: number }) {
    const moving = this.moving!;
    const cell = cellAt(this.spot(moving.areaId, finger));
    const [x, y] = [cell.x - grip.x, cell.y - grip.y];
    if ((x !== moving.x || y !== moving.y) && isCell({ x, y })) this.onDrag?.({ ...moving, x, y });
  }

  private last = { x: 0, y: 0, finger: null as Finger | null };

  private pan(finger: Finger) {
    const { x, y } = this.last.finger === finger ? this.last : { x: finger.startX, y: finger.startY };
    this.last = { x: finger.x, y: finger.y, finger };
    this.look = () => this.moveTo(this.ground.x, this.ground.y);
    this.moveTo(this.ground.x + finger.x - x, this.ground.y + finger.y - y);
  }

  private tap(event: ClickEvent) {
    for (const id of [...this.areas.keys()].reverse()) {
      const point = this.spot(id, event);
      const piece = pieceAt(point, this.piecesIn(id));
      if (piece) return this.onPiece?.(piece);
      if (this.areas.get(id)!.covers(point)) return this.onArea?.(id);
    }
  }
}

import { safely } from '@/qj/util/safely';
import { Frame } from './Frame';
import { Image } from './Image';
import { leaveField } from './keyboard';
import { makeDrawable } from './pieces';
import { type Renderer, WebGLRenderer } from './pixi';
import { gatherAnew, watchChanges } from './renderHooks';
import { Touch } from './Touch';
import { Glyphs } from './text/Glyphs';
import { UIComponent } from './UIComponent';
import { card, uploadAgain } from './upload';

interface StageOptions {
  width: number;
  height: number;
  background?: string;
  /** What covers the top and the bottom of the screen, in page pixels, where the browser does not know it. */
  topHeight?: number;
  bottomHeight?: number;
}

/** Screens wider or narrower than these get black borders. */
const WIDEST = 3 / 4;
const NARROWEST = 9 / 22;

/** Milliseconds for a new picture before taps get their turn. */
const TURN = 20;

/** Milliseconds that the player waits for lost pictures: a slow phone needs as long for those that it still has. */
const PATIENCE = 3000;

/** The first picture takes a graphics card longest: it gets one of nothing while the first screen is built. */
function warmUp(renderer: Renderer) {
  const dot = Object.assign(new Image(), { skin: 'white', width: 1, height: 1 });
  renderer.render(dot);
  renderer.gl.flush();
  dot.destroy();
}

/**
 * The picture on the screen. `width` and `height` are in design pixels; the design size always fits in below the notch.
 * The stage ends above the phone's own bar, so that nothing lies under it; pictures that bleed go on down to the edge
 * of the screen.
 */
export class Stage extends UIComponent {
  static readonly it = new Stage();

  renderer: Renderer | null = null;
  /** What notches and gesture bars take, in design pixels. */
  topHeight = 0;
  bottomHeight = 0;
  /** More device pixels than this per design pixel nobody sees, but every phone pays for them. */
  private mostPixels = 2;
  private design = { width: 750, height: 1334 };
  readonly touch = new Touch(this);
  private host: HTMLElement | null = null;
  /** What is left to do before a new screen can be drawn. */
  private rest?: ReturnType<typeof makeDrawable>;
  /** Lost pictures: nothing is drawn until they are there, or the player has waited long enough. */
  private coming?: Promise<void>;
  /** Whether the last picture was drawn to its end. */
  private isWhole = true;

  private constructor() {
    super();
    this.width = this.design.width;
    this.height = this.design.height;
  }

  /** Device pixels per design pixel at most: fewer are coarser and faster. */
  get sharpness() {
    return this.mostPixels;
  }
  set sharpness(value: number) {
    this.mostPixels = value;
    this.fit();
  }

  get root() {
    return this;
  }

  get canvas() {
    return this.renderer?.canvas as HTMLCanvasElement;
  }

  /** Page pixels of a design pixel. */
  get pageScale() {
    return this.canvas ? this.canvas.clientWidth / this.width : 1;
  }

  async init(host: HTMLElement, options: StageOptions) {
    const { width, height, background = '#000000', topHeight = 0, bottomHeight = 0 } = options;
    this.host = host;
    this.design = { width, height };
    const early = host.querySelector('canvas');
    // While the code was on its way the phone may have taken the graphics card's memory back.
    if (early?.getContext('webgl2')?.isContextLost())
      await new Promise(back => early.addEventListener('webglcontextrestored', back, { once: true }));
    const canvas = early ?? host.appendChild(document.createElement('canvas'));
    // Not before the first screen: the browser would spend its time on showing an empty picture.
    canvas.hidden = true;
    const renderer = new WebGLRenderer();
    await renderer.init({
      canvas,
      width,
      height,
      backgroundColor: background,
      powerPreference: 'low-power',
      skipExtensionImports: true,
      gcActive: false,
    });
    // The renderer's own clock would wake the phone sixty times a second for nothing.
    renderer.scheduler.destroy();
    // Screens show few sheets of pictures at once; choosing among sixteen at every pixel is slow. The renderer would take
    // the card's own number whenever that comes back, while the shader stays as it was made.
    Object.defineProperty(renderer.limits, 'maxBatchableTextures', { get: () => 4, set() {} });
    this.renderer = card.renderer = renderer;
    host.style.paddingTop = `max(env(safe-area-inset-top), ${topHeight}px)`;
    host.style.paddingBottom = `max(env(safe-area-inset-bottom), ${bottomHeight}px)`;
    canvas.style.cssText = 'position:absolute;inset:0;margin:auto;touch-action:none';
    host.style.boxSizing = 'border-box';
    watchChanges(this);
    Frame.draw = () => this.draw();
    Glyphs.onRenew = () => this.emit('letters');
    canvas.addEventListener('webglcontextrestored', () => this.restore());
    this.listen();
    this.fit();
    new ResizeObserver(() => this.fit()).observe(host);
    warmUp(renderer);
  }

  /** What the player sees next, and can touch then. To make a new screen ready takes a phone longer than a frame. */
  reveal(node: UIComponent) {
    leaveField();
    this.touch.expect(node);
    if (!this.renderer || this.canvas.hidden) return;
    this.rest = makeDrawable(this, this.renderer);
    Frame.late = true;
    Frame.redraw();
  }

  /** The graphics card has lost all pictures. */
  private async restore() {
    Glyphs.restore();
    const coming = Promise.race([uploadAgain(), new Promise<void>(enough => setTimeout(enough, PATIENCE))]);
    this.coming = coming;
    await coming;
    if (this.coming !== coming) return;
    this.coming = undefined;
    Frame.redraw();
  }

  /** A picture that breaks off is drawn again at once; if that fails, too, when something changes. */
  private draw() {
    const renderer = this.renderer!;
    if (!this.children.length || renderer.context.isLost || this.coming) return;
    const wasWhole = this.isWhole;
    this.isWhole = false;
    safely(() => {
      Frame.late = !this.isDrawable();
      if (!Frame.late) this.render(renderer);
      this.isWhole = true;
    });
    if (this.isWhole) return;
    gatherAnew(this, renderer);
    if (wasWhole) Frame.redraw();
  }

  private render(renderer: Renderer) {
    Glyphs.makeRoom();
    renderer.render(this);
    // What the last picture has left over there would hold closed screens.
    const { instructions, instructionSize } = this.renderGroup.instructionSet;
    instructions.length = instructionSize;
    this.canvas.hidden = false;
    this.touch.look();
  }

  /** Until all of a new screen can be drawn the old picture stays. */
  private isDrawable() {
    const end = performance.now() + TURN;
    while (this.rest) {
      const { done, value: isWaiting } = this.rest.next();
      if (done) this.rest = undefined;
      else if (isWaiting || performance.now() > end) return false;
    }
    return true;
  }

  /** Fits the design into the host element, whatever its shape. */
  private fit() {
    const { host, renderer } = this;
    if (!host?.clientWidth || !host.clientHeight || !renderer) return;
    const { paddingTop, paddingBottom } = getComputedStyle(host);
    const [above, below] = [Number.parseFloat(paddingTop), Number.parseFloat(paddingBottom)];
    const pageWidth = Math.min(host.clientWidth, (host.clientHeight - above - below) * WIDEST);
    const pageHeight = Math.min(host.clientHeight, pageWidth / NARROWEST);
    const scale = Math.min(pageWidth / this.design.width, (pageHeight - above - below) / this.design.height);
    const resolution = Math.min(scale * devicePixelRatio, this.mostPixels);
    const [width, height] = [pageWidth / scale, pageHeight / scale];
    renderer.resize(width, height, resolution);
    Object.assign(this.canvas.style, { width: `${pageWidth}px`, height: `${pageHeight}px` });
    this.topHeight = above / scale;
    this.bottomHeight = below / scale;
    Glyphs.rescale(resolution);
    this.width = width;
    this.height = height - this.bottomHeight;
    this.emit('resize');
    this.stageResized();
    Frame.redraw();
  }

  /** Page coordinates in design pixels. */
  fromPage(pageX: number, pageY: number) {
    const { left, top } = this.canvas.getBoundingClientRect();
    return { x: (pageX - left) / this.pageScale, y: (pageY - top) / this.pageScale };
  }

  private listen() {
    const { canvas, touch } = this;
    const at = (event: PointerEvent | WheelEvent) => {
      const { x, y } = this.fromPage(event.clientX, event.clientY);
      return [x, y] as const;
    };
    canvas.addEventListener('pointerdown', event => {
      if (event.button) return;
      canvas.setPointerCapture(event.pointerId);
      touch.down(event.pointerId, ...at(event), event.timeStamp);
    });
    canvas.addEventListener('pointermove', event => touch.move(event.pointerId, ...at(event)));
    canvas.addEventListener('pointerup', event => {
      leaveField();
      touch.up(event.pointerId, ...at(event), event.timeStamp);
    });
    canvas.addEventListener('pointercancel', event => touch.cancel(event.pointerId));
    canvas.addEventListener('wheel', event => touch.wheel(...at(event), event.deltaY), { passive: true });
    canvas.addEventListener('contextmenu', event => event.preventDefault());
    // After a touch it would take the keyboard from the field that has just moved away from under the finger.
    canvas.addEventListener('mousedown', event => event.preventDefault());
    addEventListener('blur', () => touch.cancelAll());
  }
}

// Lets the renderer do without compiling code, which hosts with a strict content policy forbid.
import 'pixi.js/unsafe-eval';
import { Container, Ticker, WebGLRenderer } from 'pixi.js';
import type { Vec2 } from '../core/geometry';
import { stage } from '../scene/Stage';
import { NodeView, syncStaleNodes } from './NodeView';
import { destroyRetiredTextures, GpuTexture } from './textures';
import './uploadInStrips';

/** Below 1, pictures drawn for dense screens would flicker; above 2, nobody sees the difference. */
const DENSITY = { least: 1, most: 2 };
/** The shader asks for each pixel which of them it is; with sixteen, most frames need no fewer draws. */
const TEXTURES_PER_DRAW = 8;

/** The canvas on the page: fits the root into the window and draws the scene whenever it has changed. */
export class Screen {
  /** CSS pixels per design pixel. */
  zoom = 1;
  /** By so many CSS pixels the picture stands higher, above a phone's keyboard. */
  lifted = 0;
  private readonly top = new Container();
  private needsDrawing = true;
  private needsBuffer = false;
  private contextLost = false;
  /** Where the canvas lies in the window. Asking the browser each time would lay out the page with every move of a finger. */
  private knownBox: DOMRect | null = null;

  private constructor(
    private readonly renderer: WebGLRenderer<HTMLCanvasElement>,
    readonly canvas: HTMLCanvasElement,
  ) {
    canvas.addEventListener('webglcontextlost', () => {
      this.contextLost = true;
    });
    this.limitBatches();
    canvas.addEventListener('webglcontextrestored', () => {
      this.limitBatches();
      this.contextLost = false;
      this.needsDrawing = true;
    });
    const forgetBox = () => {
      this.knownBox = null;
    };
    // Caught on their way down, before anyone asks. Nothing tells of a page that moves its canvas, so each touch looks anew.
    for (const change of ['resize', 'scroll', 'pointerdown']) {
      window.addEventListener(change, forgetBox, { capture: true, passive: true });
    }
  }

  static async open(canvas: HTMLCanvasElement): Promise<Screen> {
    const renderer = new WebGLRenderer<HTMLCanvasElement>();
    await renderer.init({
      canvas,
      background: 0x000000,
      antialias: false,
      // Textures go by our use counts alone, and touches are carried over our own tree.
      gcActive: false,
      skipExtensionImports: true,
    });
    // The library's own clock would wake with every frame of the browser, for tasks that we have switched off.
    Object.assign(Ticker.system, { autoStart: false }).stop();
    return new Screen(renderer, canvas);
  }

  /** Once for each context: the library would go on with a number of its own, for which the shader in use has no room. */
  private limitBatches(): void {
    this.renderer.limits.maxBatchableTextures = TEXTURES_PER_DRAW;
  }

  /** Shows the whole root as large as the window allows, in its centre. */
  fit(): void {
    const { size, windowSize } = stage;
    this.zoom = Math.min(windowSize.width / size.width, windowSize.height / size.height) || 1;
    stage.density = Math.min(DENSITY.most, Math.max(DENSITY.least, this.zoom * devicePixelRatio));
    this.needsBuffer = true;
    this.top.y = size.height;
    const width = size.width * this.zoom;
    const height = size.height * this.zoom;
    this.canvas.style.position = 'absolute';
    this.canvas.style.width = `${width}px`;
    this.canvas.style.height = `${height}px`;
    this.canvas.style.left = `${(windowSize.width - width) / 2}px`;
    this.canvas.style.top = `${(windowSize.height - height) / 2}px`;
    this.knownBox = null;
    this.needsDrawing = true;
  }

  /** Moves the picture up as far as needed to show this height of the world above a phone's keyboard. */
  keepInSight(worldY: number): void {
    // Some keyboards lie over the window, others shrink it.
    const { offsetTop, height } = visualViewport!;
    this.lift(Math.max(0, this.toWindow({ x: 0, y: worldY }).y + this.lifted - offsetTop - height));
  }

  /** By so many CSS pixels. */
  lift(pixels: number): void {
    if (pixels === this.lifted) return;
    this.lifted = pixels;
    this.canvas.style.transform = pixels ? `translateY(${-pixels}px)` : '';
    this.knownBox = null;
  }

  /** For the next picture, and not with each `fit`: a start has several, and the browser stands still for each buffer. */
  private makeBuffer(): void {
    const { size, density } = stage;
    this.needsBuffer = false;
    this.renderer.resize(size.width, size.height, density);
  }

  /** From a point of the browser's window to world space. */
  toWorld({ x, y }: Vec2): Vec2 {
    const { box } = this;
    return { x: (x - box.left) / this.zoom, y: (box.bottom - y) / this.zoom };
  }

  /** From world space to a point of the browser's window. */
  toWindow({ x, y }: Vec2): Vec2 {
    const { box } = this;
    return { x: box.left + x * this.zoom, y: box.bottom - y * this.zoom };
  }

  private get box(): DOMRect {
    this.knownBox ??= this.canvas.getBoundingClientRect();
    return this.knownBox;
  }

  /** A frame in which nothing has changed costs nothing, nor does one that the page hides. */
  draw(): void {
    if (this.canvas.hidden) return;
    const scene = NodeView.of(stage.scene).display;
    if (scene && scene.parent !== this.top) this.top.addChild(scene);
    if (syncStaleNodes() || GpuTexture.changed.size > 0) this.needsDrawing = true;
    if (this.contextLost) return;
    if (this.needsDrawing) {
      for (const { whole } of GpuTexture.changed) whole.source.update();
      GpuTexture.changed.clear();
      this.needsDrawing = false;
      if (this.needsBuffer) this.makeBuffer();
      this.renderer.render(this.top);
    }
    GpuTexture.makeRoom();
    destroyRetiredTextures();
  }
}

/** For benches in the browser: our screen beside a bare renderer, both without the rasteriser. */
import { CanvasSource, Container, Texture as PixiTexture, WebGLRenderer } from 'pixi.js';
import { Texture } from '../assets/Texture';
import { createSurface } from '../core/surface';
import { Screen } from '../render/Screen';
import { stage } from '../scene/Stage';

/** What a bench builds the bare picture from. */
export * as bare from 'pixi.js';

export interface Screens {
  /** Our whole frame: the stage's step and the drawing. */
  ourFrame(): void;
  /** The top of the bare picture, and its frame. */
  bareTop: Container;
  bareFrame(): void;
}

export async function openScreens(): Promise<Screens> {
  // Everything up to the draw call is done and timed; the machine's software rasteriser would drown it out.
  WebGL2RenderingContext.prototype.drawElements = () => {};
  WebGL2RenderingContext.prototype.clear = () => {};
  const screen = await Screen.open(document.createElement('canvas'));
  screen.fit();
  const renderer = new WebGLRenderer();
  await renderer.init({ ...stage.size, gcActive: false, skipExtensionImports: true });
  const bareTop = new Container();
  return {
    bareTop,
    bareFrame: () => renderer.render(bareTop),
    ourFrame() {
      stage.step();
      screen.draw();
    },
  };
}

/** One plain picture, as ours and as a bare texture. */
export function twinTextures(width: number, height: number): [ours: Texture, bare: PixiTexture] {
  const surface = createSurface(width, height)!;
  surface.fillRect(0, 0, width, height);
  return [Texture.from(surface.canvas), new PixiTexture({ source: new CanvasSource({ resource: surface.canvas }) })];
}

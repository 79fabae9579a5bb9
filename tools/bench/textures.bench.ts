import { type Client, GamePage, type Playground, type Visit } from '../browser/GamePage';
import { withPlayground } from '../browser/withPlayground';
import type { Figure } from './measure';

declare global {
  /** The pixels of every texture that the graphics context holds. */
  var texturePixels: Map<WebGLTexture, number>;
}

const PHONE = { size: { width: 360, height: 780 }, density: 3 };
const PLACES: Record<string, Visit['query']> = { 'on a field map': {}, 'in the crowded town': { map: 101 } };
const WATCHED_SECONDS = 12;
const BYTES_PER_PIXEL = 4;

/** Counted at the graphics context itself, so that nothing the client forgets to count is missed. */
function watchTextures(): void {
  globalThis.texturePixels = new Map();
  const context = WebGL2RenderingContext.prototype;
  const { texImage2D, deleteTexture } = context;
  context.texImage2D = function (this: WebGL2RenderingContext, ...args: unknown[]) {
    const { width, height } = args.length > 6 ? { width: args[3], height: args[4] } : (args[5] as ImageBitmap);
    texturePixels.set(this.getParameter(this.TEXTURE_BINDING_2D), Number(width) * Number(height));
    Reflect.apply(texImage2D, this, args);
  };
  context.deleteTexture = function (this: WebGL2RenderingContext, texture) {
    if (texture) texturePixels.delete(texture);
    deleteTexture.call(this, texture);
  };
  // Every frame is drawn, or sheets that show only briefly would never be uploaded; only the rasteriser is spared.
  context.drawElements = context.clear = () => {};
}

/** The most that was held at the end of a frame. */
async function peakOver({ stage }: Client, seconds: number) {
  let peak = { pixels: 0, textures: 0 };
  const count = () => {
    const pixels = [...texturePixels.values()].reduce((sum, one) => sum + one, 0);
    if (pixels > peak.pixels) peak = { pixels, textures: texturePixels.size };
  };
  stage.on('frame-end', count);
  await new Promise((resolve) => setTimeout(resolve, seconds * 1000));
  return peak;
}

async function measure(playground: Playground, place: string): Promise<Figure> {
  const game = await GamePage.open(playground, {
    ...PHONE,
    query: PLACES[place],
    before: (_player, page) => page.addInitScript(watchTextures),
  });
  await game.run('__probe.savesDrawing = false');
  await game.inGame();
  await game.tap('btn_pkg');
  await game.see('btnItm');
  const { pixels, textures } = await game.evaluate(peakOver, WATCHED_SECONDS);
  await game.close();
  return {
    what: `textures of the lobby with the bag open, ${place}`,
    value: (pixels * BYTES_PER_PIXEL) / 1e6,
    unit: 'MB',
    limit: 150,
    note: `${textures} textures, the peak of ${WATCHED_SECONDS} s on a screen 1080 pixels wide`,
  };
}

export default function textureMemory(): Promise<Figure[]> {
  return withPlayground(true, async (playground) => {
    const figures: Figure[] = [];
    for (const place of Object.keys(PLACES)) figures.push(await measure(playground, place));
    return figures;
  });
}

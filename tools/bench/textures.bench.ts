/** What a player's graphics card has to hold, wherever the game is at its fullest. */
import { startSampleFight } from '#sandbox/features/fight';
import type { SAMPLE_FIGHTS } from '#sandbox/fight/samples';
import { type Client, GamePage, type Playground, type Visit } from '../browser/GamePage';
import { withPlayground } from '../browser/withPlayground';
import type { Figure } from './measure';
import { spareRasteriser } from './trace';
import { windowsOf } from './windows';

declare global {
  /** The pixels of every texture that the graphics context holds. */
  var texturePixels: Map<WebGLTexture, number>;
  /** The most that was held at the end of a frame. */
  var texturePeak: { pixels: number; textures: number };
}

/**
 * 360 units at a density of 3 give the 1080 pixels that the note speaks of.
 */
const PHONE = { size: { width: 360, height: 780 }, density: 3 };
const WATCHED_SECONDS = 12;
/**
 * Sixteen drags make four for each of the four directions.
 */
const DRAG = { times: 16, steps: 10 };
/**
 * Each texture is reckoned at four bytes a pixel, whatever format it was uploaded in. The limit of
 * 150 MB thus stands for 37.5 million pixels.
 */
const BYTES_PER_PIXEL = 4;
const LIMIT_MB = 150;

/** Counted at the graphics context itself, so that nothing the client forgets to count is missed. */
function watchTextures(): void {
  globalThis.texturePixels = new Map();
  const context = WebGL2RenderingContext.prototype;
  // The originals are taken before the prototype is changed, as the wrappers still have to call
  // them.
  const { texImage2D, deleteTexture } = context;
  context.texImage2D = function (this: WebGL2RenderingContext, ...args: unknown[]) {
    // The long form of the call carries width and height as its fourth and fifth arguments; the
    // form with six arguments ends in a picture that knows its own size.
    const { width, height } = args.length > 6 ? { width: args[3], height: args[4] } : (args[5] as ImageBitmap);
    // The call doesn't name its texture, so the one bound at the moment is looked up. Setting its
    // entry replaces an earlier size: a texture uploaded again at 512 by 512 counts 262,144 pixels
    // once, not on top of the old ones.
    texturePixels.set(this.getParameter(this.TEXTURE_BINDING_2D), Number(width) * Number(height));
    Reflect.apply(texImage2D, this, args);
  };
  context.deleteTexture = function (this: WebGL2RenderingContext, texture) {
    // WebGL allows null here and ignores it, so there is no entry to remove.
    if (texture) texturePixels.delete(texture);
    deleteTexture.call(this, texture);
  };
}

/**
 * Needs `watchTextures` to have run, since it sums that map. Textures uploaded earlier and still
 * held are included, but a peak that passed before this call is not seen.
 */
function watchPeak({ stage }: Client): void {
  globalThis.texturePeak = { pixels: 0, textures: 0 };
  stage.on('frame-end', () => {
    const pixels = [...texturePixels.values()].reduce((sum, one) => sum + one, 0);
    // Pixels and count are stored together, so the count belongs to the frame with the most pixels
    // and need not be the highest count reached.
    if (pixels > texturePeak.pixels) texturePeak = { pixels, textures: texturePixels.size };
  });
}

interface Place {
  what: string;
  query: Visit['query'];
  play(game: GamePage, playground: Playground): Promise<unknown>;
}

async function openBag(game: GamePage): Promise<void> {
  await game.tap('btn_pkg');
  await game.see('btnItm');
  await game.page.waitForTimeout(WATCHED_SECONDS * 1000);
}

/** From its middle to all sides, and back. */
async function crossDomain(game: GamePage): Promise<void> {
  await game.evaluate(({ ShenYM }: Client<typeof import('#s/m/newAct/shenYu/ShenYM')>) => ShenYM.I.enterShenYu());
  await game.see('btn_exit');
  await game.until('the loads to end', () => game.ask('isSettled'));
  const { width, height } = PHONE.size;
  for (let drag = 0; drag < DRAG.times; drag++) {
    // Drags 0 to 3 go at 0 degrees, 4 to 7 at 90, then 180 and 270. Each group of four undoes the
    // one two groups before it.
    const angle = (Math.floor(drag / 4) * Math.PI) / 2;
    // A drag spans 0.4 of the width, also when it goes up or down: 144 units, so the first runs
    // from x 108 to 252 at y 390.
    const [x, y] = [Math.cos(angle), Math.sin(angle)].map((part) => part * width * 0.4);
    await game.page.mouse.move((width - x) / 2, (height - y) / 2);
    await game.page.mouse.down();
    await game.page.mouse.move((width + x) / 2, (height + y) / 2, { steps: DRAG.steps });
    await game.page.mouse.up();
  }
  await game.until('the loads to end', () => game.ask('isSettled'));
}

/**
 * Returns the `play` of a place with the fight's name filled in. It waits for the scene, starts
 * the fight from the player's side in the sandbox, and watches for 24 seconds once it shows.
 */
const fight = (name: keyof typeof SAMPLE_FIGHTS) => async (game: GamePage) => {
  // One that comes before the battle scene is ended unseen.
  await game.until('the battle scene', () =>
    game.evaluate(({ SceneBattle }: Client<typeof import('#m/battle/SceneBattle')>) => Boolean(SceneBattle.instance)),
  );
  startSampleFight(game.player, name);
  await game.see('Battle');
  await game.page.waitForTimeout(2 * WATCHED_SECONDS * 1000);
};

const PLACES: Place[] = [
  { what: 'the lobby with the bag open, on a field map', query: {}, play: openBag },
  { what: 'the lobby with the bag open, in the crowded town', query: { map: 101 }, play: openBag },
  { what: "the divine domain's map, dragged about", query: { veteran: 1 }, play: crossDomain },
  { what: 'a fight of ten against ten', query: { veteran: 1 }, play: fight('duel') },
  { what: 'a fight of the grandest figures', query: { veteran: 1 }, play: fight('legends') },
  {
    what: "a veteran's windows, one after another",
    query: { veteran: 1 },
    // `windowsOf` gives back a function that opens the windows, and the second pair of brackets
    // calls it once.
    play: async (game, playground) => (await windowsOf(game, playground))(),
  },
];

async function measure(playground: Playground, { what, query, play }: Place): Promise<Figure> {
  const game = await GamePage.open(playground, {
    ...PHONE,
    query,
    // Init scripts run ahead of the page's own, so the counting wrappers are there before the
    // client uploads its first texture. Sparing the rasteriser drops only the drawing calls;
    // uploads still go through and are counted.
    before: async (_player, page) => {
      await page.addInitScript(watchTextures);
      await page.addInitScript(spareRasteriser);
    },
  });
  // Sheets that show only briefly would else never be uploaded.
  await game.run('__probe.savesDrawing = false');
  await game.inGame();
  // Placed after the lobby has been reached, so the peak is that of the place itself, along with
  // what the login left on the card.
  await game.evaluate(watchPeak);
  await play(game, playground);
  // Has to be read before the page closes, as the peak lives in the page's globals.
  const { pixels, textures } = (await game.run('texturePeak')) as typeof texturePeak;
  await game.close();
  return {
    what: `textures: ${what}`,
    value: (pixels * BYTES_PER_PIXEL) / 1e6,
    unit: 'MB',
    limit: LIMIT_MB,
    note: `${textures} textures at the peak, on a screen 1080 pixels wide`,
  };
}

/** Of all places, or of those whose description holds one of the words: `textures:windows`. */
export default function textureMemory(words: string[]): Promise<Figure[]> {
  return withPlayground(true, async (playground) => {
    const figures: Figure[] = [];
    // No words means all places. `lobby` picks the two with the bag, `fight` the two fights.
    const places = PLACES.filter(({ what }) => words.length === 0 || words.some((word) => what.includes(word)));
    // One after another, each with a page of its own, so no place inherits textures from the one
    // before.
    for (const place of places) figures.push(await measure(playground, place));
    return figures;
  });
}

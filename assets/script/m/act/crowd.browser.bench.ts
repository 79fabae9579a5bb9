/** A hundred walking riders of six parts, with shadow and name, against the same sprites moved by hand. */
import { loader, Node, stage } from '#engine';
import type { AssetSource } from '#engine/assets/AssetSource';
import { bare, openScreens, type Screens, twinTextures } from '#engine/bench/screens';
import { createSurface } from '#engine/core/surface';
import { compilePrefab } from '#engine/markup';
import { ACTION_RES_TYPE, ACTION_TYPE, actorSheetPath } from '#m/cfg/actorKinds';
import { MAP_CONFIG, MapCfg } from '#m/cfg/MapCfg';
import { Figures } from '#m/map/units/Figures';
import { UI_PH } from '#m/ui/UICfg';
import headUp from '#prefab/m/player/player';
import { type Figure, shareOfFrame, timeInTurns } from '#tools/bench/measure';
import { AiaPly } from './AiaPly';

const FIGURES = 100;
const FRAMES = 66;
const FRAMES_PER_PICTURE = 3;
const FRAMES_PER_TURN = 50;
/**
 * Both crowds sort on this beat: a run of 66 frames sorts six times, at frames 0, 11, 22, 33, 44
 * and 55.
 */
const UPDATES_PER_SORT = 11;
const PICTURES = 8;
const SIDE = 64;
/**
 * Has to outlast all timed runs: a figure that has arrived no longer counts as walking, and the
 * check at the end throws.
 */
const PATH_CELLS = 3000;
const { ROLE, WEAPON, HORSE, HORSE_HEAD, WING, CRICLE } = ACTION_RES_TYPE;
/**
 * The bare crowd adds its sprites in this order, so it runs from back to front. Another kind here
 * also needs its part in `ourCrowd` and a higher count in `isWhole`.
 */
const KINDS = [CRICLE, HORSE, WING, ROLE, WEAPON, HORSE_HEAD];

/**
 * Gives the hundred figures different cells: 7 shares no factor with 20, nor 13 with 37, so a cell
 * comes back only after 740 indexes. Index 3 gets x 21 % 20 = 1 and y 39 % 37 = 2.
 */
const cellOf = (index: number) => ({ x: (index * 7) % 20, y: (index * 13) % 37 });
/** Towards the viewer, where all six parts show: a turn after every eight cells. */
const pathFrom = ({ x, y }: { x: number; y: number }, index: number) =>
  Array.from({ length: PATH_CELLS }, (_, step) => ({
    x: x + Math.abs(((step + index) % 16) - 8),
    y: y + (index % 2 ? step : 0),
  }));

async function loadStock(): Promise<void> {
  const sheets = KINDS.map((kind) => actorSheetPath(1, kind, 3, kind === CRICLE ? 's' : ACTION_TYPE.RIDE_RUN));
  // Each picture lacks as many columns at its left as its number says, so trimmed frames are
  // measured too. Picture 3 takes 61 columns from x 192 and sits 3 into its 64 by 64 size.
  const frames = Array.from({ length: PICTURES }, (_, at) => ({
    name: `${at}`,
    rect: [at * SIDE, 0, SIDE - at, SIDE],
    corner: [at, 0],
    size: [SIDE, SIDE],
  }));
  const prefab = compilePrefab(UI_PH.Player, headUp);
  // The picture paths are read out of the compiled prefab, so that the manifest below lists them
  // along with the sheets.
  const pictures = JSON.stringify(prefab).match(/i\/[\w/-]+/g) ?? [];
  const source = {
    address: (file: string) => file,
    json: async ({ url }) => (url.includes('prefab') ? prefab : { frames }),
    image: async () => ({ pixels: createSurface(PICTURES * SIDE, SIDE)!.canvas, width: PICTURES * SIDE, height: SIDE }),
  } satisfies Partial<AssetSource>;
  await loader.start(source as unknown as AssetSource, {
    pictures: Object.fromEntries(
      [...sheets, ...pictures].map((path) => [path, { ext: 'png', px: [PICTURES * SIDE, SIDE] }]),
    ),
    sounds: {},
    texts: {},
    documents: { prefab: [UI_PH.Player], sheet: sheets, font: [], skeleton: [], json: [] },
    typefaces: [],
  });
  // Awaited before a crowd is built, so that no timed frame includes the loading of these sheets
  // or of the head-up prefab.
  await Promise.all([
    loader.loadAsync('prefab', UI_PH.Player),
    ...sheets.map((path) => loader.loadAsync('atlas', path)),
  ]);
}

function ourCrowd({ ourFrame }: Screens) {
  const layer = new Node('ActionLayer');
  stage.canvas.addChild(layer);
  MapCfg.I.actionLayer = layer;
  const figures = Array.from({ length: FIGURES }, (_, index) => {
    const figure = new AiaPly(1, ROLE, 3, ACTION_TYPE.RIDE_RUN);
    const cell = cellOf(index);
    figure.outfit.initAnimaData({ weaponResID: 1, horseResID: 1, wingResID: 1, circleResID: 1 });
    figure.plates.userName = '青云子';
    figure.addToMap(cell.x, cell.y);
    figure.walking.startMove(pathFrom(cell, index));
    Figures.I.players.set(index + 1, figure);
    return figure;
  });
  const sort = () => {
    Figures.I.setZOrder();
    return layer.drawOrder;
  };
  const frames = () => {
    for (let frame = 0; frame < FRAMES; frame++) {
      for (const figure of figures) figure.walking.lateUpdate();
      if (frame % UPDATES_PER_SORT === 0) sort();
      ourFrame();
    }
  };
  const sorts = () => {
    // Six rounds, as many as one run of `frames` sorts. The z indexes change before each sort, so
    // that it does not meet the values it has just handled.
    for (let count = 0; count < FRAMES / UPDATES_PER_SORT; count++) {
      for (const figure of figures) figure.zIndex++;
      sort();
    }
  };
  return { figures, frames, sorts };
}

function bareCrowd({ bareTop, bareFrame }: Screens): () => void {
  const sheet = () => {
    const { source } = twinTextures(PICTURES * SIDE, SIDE)[1];
    const orig = new bare.Rectangle(0, 0, SIDE, SIDE);
    // Repeats the trimming of `loadStock`: picture 3 has its frame at x 192 and its trim at x 3,
    // both 61 wide, in an `orig` of 64.
    return Array.from({ length: PICTURES }, (_, at) => {
      const [frame, trim] = [at * SIDE, at].map((x) => new bare.Rectangle(x, 0, SIDE - at, SIDE));
      return new bare.Texture({ source, frame, orig, trim });
    });
  };
  const sheets = KINDS.map(sheet);
  const [shadow] = sheet();
  const [name] = sheet();
  const figures = Array.from({ length: FIGURES }, (_, index) => {
    const parts = sheets.map(([texture]) => new bare.Sprite({ texture, anchor: 0.5 }));
    const children = [new bare.Sprite(shadow), ...parts, new bare.Sprite(name)];
    const { x, y } = cellOf(index);
    return { parts, group: bareTop.addChild(new bare.Container({ children, x: x * 32, y: y * 32 })) };
  });
  // Kept between calls, so that each run goes on where the last one ended, as the walkers of the
  // other crowd do.
  let frame = 0;
  return () => {
    for (const end = frame + FRAMES; frame < end; frame++) {
      figures.forEach(({ parts, group }, index) => {
        // The index staggers the turns, so that the crowd does not turn in a single frame. At
        // frame 66 figure 4 counts 70: side 1, 20 frames since its turn, and picture floor(20 / 3)
        // % 8 = 6.
        const side = Math.floor((frame + index) / FRAMES_PER_TURN) % 2 ? 1 : -1;
        const sinceTurn = (frame + index) % FRAMES_PER_TURN;
        const picture = Math.floor(sinceTurn / FRAMES_PER_PICTURE) % PICTURES;
        group.x += side * MAP_CONFIG.speed;
        group.y += (index % 2) * MAP_CONFIG.speed;
        if (frame % UPDATES_PER_SORT === 0) group.zIndex = group.y;
        for (let part = 0; part < parts.length; part++) parts[part].texture = sheets[part][picture];
        if (sinceTurn === 0) for (const part of parts) part.scale.x = side;
      });
      bareFrame();
    }
  };
}

export default async function bench(): Promise<Figure[]> {
  const screens = await openScreens();
  await loadStock();
  const ours = ourCrowd(screens);
  const crowd = shareOfFrame(
    '100 walking figures of six parts, of a 33 ms frame',
    0.1,
    FRAMES,
    ours.frames,
    bareCrowd(screens),
  );
  crowd.note +=
    '; by the profile the renderer takes what it takes bare, and the rest is a third each of 600 clips with clocks of ' +
    'their own, their frames going through the tree, and walking by cells';
  const [sortMs, frameMs] = timeInTurns([ours.sorts, ours.frames]);
  // Checked after the timing, because a path that has run out or a clip that does not play would
  // make the crowd cheaper than its label says.
  const isWhole = (figure: AiaPly) =>
    figure.walking.isMove && figure.outfit.animaArray.filter((part) => part.clipBody.isPlaying).length === 6;
  if (!ours.figures.every(isWhole) || !ours.figures[0].plates.txtName)
    throw new Error('the crowd is not what is measured');
  // Both timed functions sort six times, so their ratio tells roughly how much of the frame work
  // the sorting is.
  return [crowd, { what: 'their depth sort / the frame', value: sortMs / frameMs, unit: 'x', limit: 0.1 }];
}

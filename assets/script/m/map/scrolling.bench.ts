/** The role walks the largest distance of a map there and back, in the real game, with every frame drawn. */
import type { Screen, Vec2 } from '#engine';
import { terrainOf } from '#sandbox/features/map';
import { MAZE } from '#table/map';
import { type Figure, median } from '#tools/bench/measure';
import { type Client, GamePage } from '#tools/browser/GamePage';
import { withPlayground } from '#tools/browser/withPlayground';

type Game = Client<
  typeof import('./MapMove') & typeof import('#m/mgr/ResMgr') & typeof import('#m/cfg/MapCfg') & { screen: Screen }
>;

const ROUNDS = 3;

/** Runs in the page. Gives the frame times of each stretch of eight cells, and what is still held afterwards. */
async function walk({ MapMove, MAP_CONFIG, ResMgr, stage, loader, Texture }: Game, path: Vec2[]) {
  // Twice the pace: the tiles must come twice as fast.
  MAP_CONFIG.speed = 10;
  const stretches: Record<string, number[]> = {};
  const nextFrame = () => new Promise<number>((done) => stage.once('frame-end', () => done(performance.now())));
  for (const leg of [path, [...path].reverse()]) {
    MapMove.I.moveStart(leg);
    for (let last = await nextFrame(); MapMove.I.isMove; ) {
      const now = await nextFrame();
      const stretch = `${leg === path} ${MapMove.I.movePathArray.length >> 3}`;
      stretches[stretch] = [...(stretches[stretch] ?? []), now - last];
      last = now;
    }
  }
  ResMgr.I.sweep.purge();
  const tiles = [...loader.assets()].filter((asset) => asset instanceof Texture && asset.id.includes('map/'));
  let nodes = 0;
  MapMove.I.walk((node) => {
    if (!node.isWithin(MapMove.I.actionLayer)) nodes++;
  });
  return { stretches, held: tiles.length + nodes };
}

export default function scrolling(): Promise<Figure[]> {
  const { start, route, columns, rows } = terrainOf(MAZE);
  const cells = Array.from({ length: columns * rows }, (_, at) => ({ x: Math.floor(at / rows), y: at % rows }));
  const path = route(start, cells.findLast(terrainOf(MAZE).isFree) ?? start);
  return withPlayground(false, async (playground) => {
    // Small, because the graphics are rasterised by the processor here.
    const game = await GamePage.open(playground, { query: { map: MAZE }, size: { width: 180, height: 320 } });
    await game.inGame();
    await game.run('__probe.savesDrawing = false');
    const rounds: Awaited<ReturnType<typeof walk>>[] = [];
    for (let round = 0; round < ROUNDS; round++) rounds.push(await game.evaluate(walk, path));

    // A hitch of the map's own comes back at the same place in every round; one of a busy machine does not.
    const longestOn = (stretch: string) => Math.min(...rounds.map(({ stretches }) => Math.max(...stretches[stretch])));
    const worst = Math.max(...Object.keys(rounds[0].stretches).map(longestOn));
    const usual = median(rounds.flatMap(({ stretches }) => Object.values(stretches).flat()));
    const first = rounds[0].held;
    const last = rounds[ROUNDS - 1].held;
    return [
      {
        what: 'map scrolling, longest frame against the median',
        value: worst / usual,
        unit: 'x',
        limit: 2,
        note: `${worst.toFixed(0)} ms against ${usual.toFixed(0)} ms, ${path.length * 2} cells, each stretch at its best of ${ROUNDS} rounds`,
      },
      {
        what: 'map scrolling, textures and nodes held, last round against the first',
        value: last / first,
        unit: 'x',
        limit: 1,
        note: `${last} against ${first}`,
      },
    ];
  });
}

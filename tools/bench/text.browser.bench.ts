/** 500 labels in recycled rows scroll down a ranking and back, and each row gets new texts as it comes round. */
import { Label, LabelOutline, Node, stage } from '#engine';
import { openScreens } from '#engine/bench/screens';
import { DAM } from '#m/mgr/DAM';
import { GmPcy } from '#m/pcy/GmPcy';
import { type Figure, median } from './measure';

/**
 * With the four columns below, 125 rows make the 500 labels.
 */
const ROWS = 125;
const ROW_HEIGHT = 40;
const FRAMES = 200;
/** Every run does the same work, and each frame counts with its best time: that leaves out what else the machine did. */
const RUNS = 3;
const FRAME_MS = 1000 / 30;
const FAMILY_NAMES = '赵钱孙李周吴郑王冯陈褚卫蒋沈韩杨';
const GIVEN_NAMES = '青云逍遥无极紫霄玄天凌风星河月华';
const REALMS = ['炼气', '筑基', '金丹', '元婴', '化神', '渡劫'];

/**
 * The columns repeat at different rates. Rank 5 reads 第6名, 吴青遥, 渡劫6层 and 战力998万. The first text is
 * new for each rank, the realm comes back after 18 ranks, and four neighbours share one power, so
 * some texts can be met again in the cache and others can't.
 */
const COLUMNS: ((rank: number) => string)[] = [
  (rank) => `第${rank + 1}名`,
  (rank) => FAMILY_NAMES[rank % 16] + GIVEN_NAMES[(rank >> 4) % 16] + GIVEN_NAMES[(rank * 7) % 16],
  (rank) => `${REALMS[rank % 6]}${(rank % 9) + 1}层`,
  (rank) => `战力${999 - (rank >> 2)}万`,
];

function makeRow(list: Node): Label[] {
  const row = new Node();
  list.addChild(row);
  return COLUMNS.map((_, column) => {
    const node = new Node();
    // Puts the four columns at -255, -85, 85 and 255, evenly about the middle of the row.
    node.x = column * 170 - 255;
    row.addChild(node);
    node.addComponent(LabelOutline).width = 2;
    return node.addComponent(Label);
  });
}

export default async function (): Promise<Figure[]> {
  const { ourFrame } = await openScreens();
  const hooks = GmPcy.I;
  const list = new Node();
  stage.canvas.addChild(list);
  const rows = Array.from({ length: ROWS }, () => makeRow(list));
  const fill = (rank: number) => {
    // Rank 125 takes over the row of rank 0. As long as the ranks in view are 125 in succession,
    // no two of them claim the same row.
    const labels = rows[rank % ROWS];
    // Rows hang downwards by rank, while the list is moved up by `top` rows, which brings rank
    // `top` to the list's starting height.
    labels[0].node.parent!.y = -rank * ROW_HEIGHT;
    for (const [column, label] of labels.entries()) label.string = COLUMNS[column](rank);
  };
  const frame = () => {
    hooks.lateUpdate();
    ourFrame();
  };
  const cache = DAM.I().labelImages;
  // Starts at Infinity, so that the first run's time replaces it whatever it is.
  const times: number[] = Array(FRAMES).fill(Infinity);
  let longestQueue = 0;
  for (let run = 0; run < RUNS; run++) {
    for (let rank = 0; rank < ROWS; rank++) fill(rank);
    // Waiting texts are worked off before the clock starts; otherwise the first timed frames would
    // also pay for filling the list.
    while (hooks.loadString.length > 0) frame();
    cache.dropIdle(Infinity);
    // Reset in each run, so the share of hits comes from the last run alone, whereas the longest
    // queue is taken over all of them.
    cache.hits = cache.misses = 0;
    // The first rank in view. Going down fills rank `top` + 125 and then raises `top`; going up
    // lowers it first and fills the new `top`. In each 100 frames, 70 go down by 210 ranks and 30
    // come back by 90.
    let top = 0;
    for (let count = 0; count < FRAMES; count++) {
      // Lets the browser's other tasks run between frames, outside the time that is measured.
      await new Promise((resolve) => setTimeout(resolve));
      const started = performance.now();
      // Three rows a frame is a hard fling: nearly three screens a second.
      for (let step = 0; step < 3; step++) fill(count % 100 < 70 ? top++ + ROWS : --top);
      list.y = top * ROW_HEIGHT;
      frame();
      // The work of frame `count` is the same in each run, so its lowest time is comparable across
      // them.
      times[count] = Math.min(times[count], performance.now() - started);
      longestQueue = Math.max(longestQueue, hooks.loadString.length);
    }
  }
  const longest = Math.max(...times);
  return [
    {
      what: '500 scrolling labels: pictures from the cache',
      value: (100 * cache.hits) / (cache.hits + cache.misses),
      unit: '%',
      note: `${cache.misses} drawn; at most ${longestQueue} had to wait a frame`,
    },
    {
      what: '500 scrolling labels: longest frame, of the 33 ms it may take',
      value: longest / FRAME_MS,
      unit: 'x',
      limit: 1,
      note: `${longest.toFixed(1)} ms, each frame's best of ${RUNS} runs; the median is ${median(times).toFixed(1)} ms`,
    },
  ];
}

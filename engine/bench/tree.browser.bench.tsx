import { instantiate, Node, Sprite, SpriteFrame, stage } from '#engine';
import { prefabOf } from '#engine/markup';
import { type Figure, median, ratio } from '#tools/bench/measure';
import { NodeView } from '../render/NodeView';
import { bare, openScreens, type Screens, twinTextures } from './screens';

const NODES = 10_000;
const DEPTH = 10;
const MOVING_SHARE = 0.02;
const FRAMES = 20;
const CELLS = 1000;

function seeded(seed: number): () => number {
  let state = seed;
  return () => {
    state = (state * 16_807) % 2_147_483_647;
    return state / 2_147_483_647;
  };
}

function frames(frame: () => void): () => void {
  return () => {
    for (let count = 0; count < FRAMES; count++) frame();
  };
}

/** Inner nodes only group, leaves show a picture: in the bare tree, containers and sprites. */
function treeFigures({ ourFrame, bareTop, bareFrame }: Screens): Figure[] {
  const random = seeded(7);
  const [texture, bareTexture] = twinTextures(16, 16);
  const frame = new SpriteFrame(texture);
  const parents = [-1];
  const depths = [1];
  while (parents.length < NODES) {
    const parent = Math.floor(random() * parents.length);
    if (depths[parent] === DEPTH) continue;
    parents.push(parent);
    depths.push(depths[parent] + 1);
  }
  const inner = new Set(parents);
  const nodes: Node[] = [];
  const displays: bare.Container[] = [];
  parents.forEach((parent, index) => {
    const node = new Node();
    const display = inner.has(index) ? new bare.Container() : new bare.Sprite({ texture: bareTexture, anchor: 0.5 });
    if (!inner.has(index)) node.addComponent(Sprite).spriteFrame = frame;
    node.setPosition(random() * 60, random() * 60);
    display.position.set(node.x, -node.y);
    (nodes[parent] ?? stage.canvas).addChild(node);
    (displays[parent] ?? bareTop).addChild(display);
    nodes.push(node);
    displays.push(display);
  });

  const moving = Array.from({ length: NODES * MOVING_SHARE }, () => Math.floor(random() * NODES));
  const bareMoving = frames(() => {
    for (const index of moving) displays[index].x += 0.01;
    bareFrame();
  });
  const oursMoving = frames(() => {
    for (const index of moving) nodes[index].x += 0.01;
    ourFrame();
  });
  const figures = [
    ratio('10,000 nodes, 2 % moving: our frame / bare PixiJS', 1.3, oursMoving, bareMoving, 31),
    ratio('10,000 nodes, none moving / bare PixiJS with 2 % moving', 0.1, frames(ourFrame), bareMoving),
  ];
  nodes[0].destroy();
  ourFrame();
  return figures;
}

/** Ours is timed up to the same point as the bare thing: its display objects are made, too. */
function cloneFigure({ ourFrame }: Screens): Figure {
  const [texture, bareTexture] = twinTextures(64, 64);
  const picture = new SpriteFrame(texture);
  const words = ['青锋剑', '等级 12', '战力 3400', '领取'];
  const places = [0, 1, 2, 3, 4, 5, 6];
  const cell = prefabOf(
    <node size={[600, 100]}>
      {places.map((index) => (
        <sprite src="i/picture" x={index * 70} />
      ))}
      {words.map((text, index) => (
        <label text={text} x={index * 120} fontSize={20} />
      ))}
    </node>,
    'p/cell',
    () => picture,
  );
  const style = new bare.TextStyle({ fontSize: 20 });
  const ourCell = () => {
    const node = instantiate(cell);
    NodeView.of(node);
    return node;
  };
  const bareCell = () => {
    const group = new bare.Container();
    for (const index of places) group.addChild(new bare.Sprite({ texture: bareTexture, anchor: 0.5, x: index * 70 }));
    for (const [index, text] of words.entries())
      group.addChild(new bare.Text({ text, style, anchor: 0.5, x: index * 120 }));
    return group;
  };

  // One cell stays, as the first cell of a list does: the pictures of its texts serve the others.
  ourCell();
  const times: [number[], number[]] = [[], []];
  for (let round = 0; round < 15; round++) {
    [ourCell, bareCell].forEach((make, side) => {
      const started = performance.now();
      const made = Array.from({ length: CELLS }, () => make());
      times[side].push(performance.now() - started);
      for (const one of made) one.destroy({ children: true });
      ourFrame();
    });
  }
  const [ours, theirs] = times.map(median);
  const note = `${ours.toFixed(1)} ms against ${theirs.toFixed(1)} ms`;
  return { what: 'cloning a 12-node cell 1,000 times / bare PixiJS', value: ours / theirs, unit: 'x', limit: 2, note };
}

export default async function bench(): Promise<Figure[]> {
  const screens = await openScreens();
  return [...treeFigures(screens), cloneFigure(screens)];
}

import { Container, Sprite as PixiSprite } from 'pixi.js';
import { afterEach, expect, it, vi } from 'vitest';
import { Color, instantiate, Mask, type Node, Sprite, stage } from '#engine';
import { blankFrame, box } from '../testing';
import { NodeView, syncStaleNodes } from './NodeView';

// The library looks at the browser's name as it loads.
vi.hoisted(() => vi.stubGlobal('navigator', { userAgent: '' }));

const NODES = 10;
const FRAMES = 400;

afterEach(() => stage.clear());

const PLAIN = { x: 0, y: 0, side: 1, alpha: 1, masks: 0 };

/** What a display tree would put on the screen, from back to front. */
function drawn(display: Container | null, outer = PLAIN): string[] {
  if (!display?.visible) return [];
  const here = {
    x: outer.x + outer.side * display.x,
    y: outer.y + display.y,
    side: outer.side * Math.sign(display.scale.x),
    alpha: outer.alpha * display.alpha,
    masks: outer.masks + (display.mask ? 1 : 0),
  };
  if (display instanceof PixiSprite) return [JSON.stringify({ ...here, tint: display.tint })];
  return display.children.flatMap((child) => drawn(child, here));
}

it.each([1, 2, 3, 4, 5])('draws a tree after any changes as it would draw a new copy of it (seed %i)', (seed) => {
  let state = seed;
  function below(limit: number): number {
    state = (state * 16_807) % 2_147_483_647;
    return state % limit;
  }
  const top = box('top');
  /** It comes with a child that has never moved, as the nodes of a layout do. */
  function newNode(): Node {
    const node = Object.assign(box('', 10, 10, top), { y: below(50) });
    box('', 10, 10, node).addComponent(Sprite).spriteFrame = blankFrame('');
    return node;
  }
  const nodes = Array.from({ length: NODES }, newNode);
  const changes: ((node: Node) => unknown)[] = [
    (node) => (node.active = below(3) > 0),
    (node) => (node.opacity = [0, 51, 255, 255][below(4)]),
    (node) => (node.color = new Color(below(256), 0, 0)),
    (node) => (node.x = below(100)),
    (node) => (node.scaleX *= -1),
    (node) => (node.zIndex = below(3)),
    (node) => node.setSiblingIndex(below(3)),
    (node) => (node.drawnApart = !node.drawnApart),
    (node) => (node.getOrAddComponent(Sprite).spriteFrame = below(4) ? blankFrame('') : null),
    (node) => (node.getOrAddComponent(Sprite).enabled = below(3) > 0),
    (node) => (node.getOrAddComponent(Mask).enabled = below(2) > 0),
    (node) => node.removeComponent(below(2) ? Mask : Sprite),
    (node) => (node.parent = below(4) ? top : null),
    (node) => {
      const parent = nodes[below(NODES)];
      if (!parent.isWithin(node)) node.parent = parent;
    },
    (node) => below(4) || node.destroy(),
  ];
  const screen = new Container({ isRenderGroup: true }).addChild(NodeView.of(stage.scene).display as Container);
  let pictures = 0;
  for (let frame = 0; frame < FRAMES; frame++) {
    for (let count = below(8); count >= 0; count--) {
      const at = below(NODES);
      if (!nodes[at].isValid) nodes[at] = newNode();
      changes[below(changes.length)](nodes[at]);
    }
    stage.step();
    syncStaleNodes();
    const copy = instantiate(top);
    const expected = drawn(NodeView.of(copy).display, { ...PLAIN, x: stage.canvas.x, y: -stage.canvas.y });
    expect(drawn(screen), `frame ${frame}`).toEqual(expected);
    pictures += expected.length;
    copy.destroy();
  }
  expect(pictures).toBeGreaterThan(FRAMES / 4);
});

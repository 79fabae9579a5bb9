/*
 * Compiles small layouts, brings them to life with `instantiate` and checks the live nodes. `card`
 * is placed twice in `shelf`, so the tests can tell whether refs, handlers and settings stay with
 * their own placing. The same prefab then serves for copying and for the hooks, while the last
 * table stops at `compilePrefab` and expects its errors.
 */
import { afterEach, expect, it, vi } from 'vitest';
import { Animation, Button, Component, hooks, instantiate, Node, type Sprite, stage, touches } from '#engine';
import { at, clip, compilePrefab, place, prefabOf, use, view } from '#engine/markup';
import { blankFrame } from '../testing';

class Card extends Component {
  icon!: Sprite;
  stars: Node[] = [];
  price = 0;
  opened = 0;
  wanted?: string;
  open(): void {
    this.opened++;
  }
}

class Shelf extends Component {
  /**
   * Holds for `shelf`, where a card is placed under the name 'left'. The first row of the last
   * table puts the class on a bare node to see it refused.
   */
  static override readonly nodeNames = ['left/icon'];
  cards: Card[] = [];
}

/**
 * Gives `stars` its two nodes by both ways of binding, `node` and `ref`, which on a plain node do
 * the same.
 */
const card = view(
  Card,
  (self) => (
    <node size={[80, 80]} with={[use(Button, { clickEvent: self.open })]}>
      <sprite name="icon" ref={self.icon} src="i/sword" />
      <node node={self.stars[0]} active={false} />
      <node ref={self.stars[1]} />
    </node>
  ),
  { price: 5 },
);

/**
 * `use(Card, ...)` adds to the Card that each element already has instead of making a second one.
 * The right card's price becomes 9 while the left keeps 5, and each is also bound to a field of
 * the shelf.
 */
const shelf = view(Shelf, (self) => (
  <node>
    {place(card, { name: 'left', x: -100, with: [use(Card, { ref: self.cards[0] })] })}
    {place(card, { name: 'right', x: 100, with: [use(Card, { ref: self.cards[1], price: 9 })] })}
  </node>
));

const sword = blankFrame('sword', 32, 16);
const shelfPrefab = () => prefabOf(shelf, 'p/m/Shelf', () => sword);

// The hooks belong to the whole engine, so one left behind would be called by later tests.
afterEach(() => {
  stage.clear();
  delete hooks.extSpriteframeChanged;
  delete hooks.extInstantiate;
});

it('binds each placing of a layout to its own nodes and handlers', () => {
  const root = instantiate(shelfPrefab());
  root.parent = stage.canvas;
  const [left, right] = root.need('', Shelf).cards;
  touches.tap(right.node);
  expect([root.name, left.price, right.price, left.opened, right.opened]).toEqual(['Shelf', 5, 9, 0, 1]);
  // The icon has no size in the layout, so its width of 32 comes from the picture.
  expect([right.icon.node, right.icon.node.width]).toEqual([root.find('right/icon'), 32]);
});

it('copies flags, settings and inner references, but no listeners, run-time fields or transient children', () => {
  const root = instantiate(shelfPrefab());
  const [original] = root.need('', Shelf).cards;
  const outside = new Node();
  // Not below the copied card, so the copy has to point at this very node, while the two stars
  // inside are replaced by the copy's own.
  original.stars.push(outside);
  original.wanted = 'i/shield';
  original.icon.node.width = 50;
  original.node.on('size-changed', () => {});
  // Would be a fourth child beside the icon and the two stars; the copy is expected to have three.
  original.node.addChild(Object.assign(new Node('labelLayout'), { transient: true }));

  const copy = instantiate(original.node).need('', Card);
  expect(copy.stars.map((star) => [star.parent === copy.node, star.active])).toEqual([
    [true, false],
    [true, true],
    [false, true],
  ]);
  expect(copy.stars[2]).toBe(outside);
  expect([copy.wanted, copy.icon.node.width, copy.node.hasListener('size-changed'), copy.node.childrenCount]).toEqual([
    undefined,
    50,
    false,
    3,
  ]);
  expect(instantiate(root).prefabInfo).toEqual({ assetId: 'prefab~p~m~Shelf', fileId: 'file~p~m~Shelf' });
});

it('keeps the change hook silent while building, and calls it once for each change by code', () => {
  const changed = vi.fn();
  const made = vi.fn();
  hooks.extSpriteframeChanged = changed;
  hooks.extInstantiate = made;
  const { icon } = instantiate(shelfPrefab()).need('left', Card);
  // Building sets the frames of two icons without a call, and the whole tree counts as one
  // instance.
  expect([changed.mock.calls.length, made.mock.calls.length]).toEqual([0, 1]);
  // The icon already shows this frame, so only the change to null is reported, with the old frame
  // first.
  icon.spriteFrame = sword;
  icon.spriteFrame = null;
  expect(changed.mock.calls).toEqual([[sword, null, icon]]);
});

it('plays the key frames written beside a layout', () => {
  const rise = clip({
    name: 'rise',
    nodes: {
      '': {
        y: [
          [0, 0],
          [1, 50],
        ],
      },
    },
  });
  // The empty name in the clip means the node that carries the animation. One second on, it has
  // reached the second key frame, [1, 50].
  const node = instantiate(prefabOf(<node with={[use(Animation, { clips: [rise], playOnLoad: true })]} />));
  node.parent = stage.canvas;
  stage.advance(1);
  expect(node.y).toBe(50);
});

it.each([
  [<node with={[use(Shelf)]} />, 'Shelf needs a node "left/icon"'],
  [<node with={[use(Card, { stars: [at('a/b')] })]} />, 'there is no node "a/b"'],
  [
    view(Card, (self) => (
      <sprite ref={self.icon}>
        <sprite ref={self.icon} />
      </sprite>
    )),
    '"icon" is bound twice',
  ],
])('refuses a layout whose names lead nowhere (%#)', (element, problem) => {
  // Matches part of the message, which starts with the path and the place of the node.
  expect(() => compilePrefab('p/broken', element)).toThrow(problem);
});

// These lines are checked by the compiler: each must fail to compile.
view(Card, (self) => (
  <node>
    {/* @ts-expect-error no such field */}
    <sprite ref={self.picture} />
    {/* @ts-expect-error a sprite is no node */}
    <sprite ref={self.stars[0]} />
    {/* @ts-expect-error a field is no handler */}
    <node with={[use(Button, { clickEvent: self.price })]} />
  </node>
));

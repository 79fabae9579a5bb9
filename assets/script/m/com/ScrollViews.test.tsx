/*
 * Mounts scroll views on the stage and checks what shows: which items lie in view, which arrows
 * are active and how far a page turn goes. `show` builds an Owner around the markup, and its
 * render callback logs each fill, so that needless refills are caught as well as wrong positions.
 * Every test ends with an emptied stage and restored mocks.
 */
import { afterEach, describe, expect, it, vi } from 'vitest';
import { instantiate, Node, stage } from '#engine';
import { type Bindings, type Element, prefabOf } from '#engine/markup';
import { at, MultList, Scroll, SingleList, use, view } from '#kit';
import { CmpBse } from '#m/ui/CmpBse';
import { ScrollView_DU } from './ScrollView_DU';
import { ScrollView_LR } from './ScrollView_LR';
import { ScrollView_UD } from './ScrollView_UD';
import type { ScrollViewMult } from './ScrollViewMult';
import { ArrowButtons, type ScrollViewSingle } from './ScrollViewSingle';

class Owner extends CmpBse {
  single!: ScrollViewSingle;
  mult!: ScrollViewMult<number>;
  /**
   * Indices in the order they were rendered, repeats included, so that a second fill of the same
   * row shows up.
   */
  filled: number[] = [];

  render(item: Node, index: number): void {
    item.name = String(index);
    this.filled.push(index);
  }

  renderHigh(item: Node, height: number): void {
    item.height = height;
  }
}

function show(build: (self: Bindings<Owner>) => Element): Owner {
  const node = instantiate(prefabOf(view(Owner, build)));
  stage.canvas.addChild(node);
  stage.step();
  return node.need('', Owner);
}

const arrows = ['back', 'forward'].map((name) => (
  <node name={name}>
    <node name="red" />
  </node>
));
const arrowsShown = (node: Node) => ['back', 'forward'].filter((name) => node.need(name).active).join(' ');

afterEach(() => {
  stage.clear();
  vi.restoreAllMocks();
});

describe.each([{ horizontal: false }, { horizontal: true }])('ScrollViewSingle with %j', ({ horizontal }) => {
  const open = (side = 100) =>
    show((self) => (
      <SingleList
        ref={self.single}
        render={self.render}
        item={<node size={[side, side]} />}
        list={{ hasArBtn: ArrowButtons.HAS, leftArBtn: at('back'), rightArBtn: at('forward') }}
        {...{ horizontal, size: [600, 600], gap: 0, padding: 0 }}
      >
        {arrows}
      </SingleList>
    ));
  // Gives the indices in view, first to last. y is negated because it falls down the list, so that
  // `place` grows with the index both ways. With side 100 in a view of 600, the centres run from
  // -250 to 250: six items.
  const inView = ({ single }: Owner) => {
    const place = (item: Node) => (horizontal ? item.toNode(single.node).x : -item.toNode(single.node).y);
    const visible = single.content!.children.filter((item) => Math.abs(place(item)) < 300);
    return visible.toSorted((a, b) => place(a) - place(b)).map(({ name }) => Number(name));
  };

  it('adds and removes rows of a list too short to scroll, without refilling the others', () => {
    const owner = open();
    // Going from 3 to 2 only removes a row, so the log stays at one fill for each of 0, 1 and 2.
    for (const count of [1, 3, 2]) owner.single.numItems = count;
    expect([inView(owner), owner.filled]).toEqual([
      [0, 1],
      [0, 1, 2],
    ]);
    // With two rows left, -1 and 2 are out of range and only row 1 is filled again.
    for (const index of [-1, 1, 2]) owner.single.UpdateItem(index);
    expect(owner.filled.slice(3)).toEqual([1]);
  });

  it('covers the view with a bounded set of items after any jump, and after shrinking', () => {
    const owner = open();
    const { single } = owner;
    single.numItems = 10_000;
    for (const first of [1, 3, 9000, 8997, 8999, 2, 40]) {
      single.scrollToIndex(first, 0);
      expect(inView(owner)).toEqual([0, 1, 2, 3, 4, 5].map((step) => first + step));
      expect(single.content?.childrenCount).toBeLessThanOrEqual(single.maxItemCount);
    }
    // The first fill and the seven jumps show six rows each, at most 48 together, so few spare
    // fills are allowed.
    expect(owner.filled.length).toBeLessThan(60);
    single.numItems = 8;
    // Eight rows of 100 in a view of 600 can scroll by 200 at most, which puts row 2 first.
    expect(inView(owner)).toEqual([2, 3, 4, 5, 6, 7]);
  });

  it('pages by its arrows, which tell of badges out of view', () => {
    const owner = open();
    const { single, node } = owner;
    single.numItems = 20;
    // Entry 8 lies beyond the first six rows, so the forward badge lights; after one page, rows 6
    // to 11 are in view and it goes out.
    single.updateRedLi([...Array(20).keys()], (entry) => entry === 8);
    expect([arrowsShown(node), node.need('forward/red').active]).toEqual(['forward', true]);
    single.scrollRBOnce();
    stage.advance(0.2);
    single.m_scrolling();
    expect([inView(owner)[0], arrowsShown(node), node.need('forward/red').active]).toEqual([6, 'back forward', false]);
  });

  it('refuses a template without a size instead of looping', () => {
    const log = vi.spyOn(console, 'error').mockImplementation(() => {});
    const owner = open(0);
    owner.single.numItems = 5;
    expect([owner.filled, log.mock.calls.length]).toEqual([[], 1]);
  });
});

const upright = { bUp: at('../back'), bDown: at('../forward'), onlyOneBtn: true };
const level = { left: at('../back'), right: at('../forward'), onlyOneBtn: true };

it.each([
  ['UD', use(ScrollView_UD, upright), 'back'],
  ['DU', use(ScrollView_DU, upright), 'back'],
  ['LR', use(ScrollView_LR, level), 'forward'],
])('the arrows of %s show where more lies, and turn one page', (kind, companion, inTheMiddle) => {
  const { node } = show(() => (
    <node>
      <Scroll horizontal={kind === 'LR'} size={[300, 300]} padding={0} with={[companion]}>
        <node size={[900, 900]} />
      </Scroll>
      {arrows}
    </node>
  ));
  const list = node.need('list');
  const turn = (onward: boolean) => {
    // The list carries one of the two kinds, so the other call does nothing. ScrollView_DU is
    // found here through its base class.
    list.getComponent(ScrollView_UD)?.[onward ? 'onDown' : 'onUp']();
    list.getComponent(ScrollView_LR)?.[onward ? 'onRight' : 'onLeft']();
    // Outlasts the slowest page turn, the full second of ScrollView_DU.
    stage.advance(1.1);
    const { x, y } = list.$ScrollView!.getScrollOffset();
    return [Math.round(kind === 'LR' ? -x : y), arrowsShown(node)];
  };
  expect(arrowsShown(node)).toBe('forward');
  // Content of 900 in a view of 300 scrolls by 600 at most, hence 300, 600 and back to 300.
  expect([turn(true), turn(true), turn(false)]).toEqual([
    [300, inTheMiddle],
    [600, 'back'],
    [300, inTheMiddle],
  ]);
});

it('ScrollViewMult stacks items of differing height in place of the old ones, and scrolls to the last', () => {
  const { mult, node } = show((self) => (
    <MultList ref={self.mult} render={self.renderHigh} size={[300, 200]} gap={0} padding={0} />
  ));
  const template = new Node();
  mult.setTemplateItem(template, [50]);
  mult.setTemplateItem(template, [30, 90, 300]);
  mult.scroll_to_end();
  // Lower edges as seen from the list: the last item, 300 high, ends at the view's bottom, -100,
  // and the others stand on it at 200 and 290.
  const feet = node.need('view/content').children.map((item) => item.toNode(node).y - item.height / 2);
  expect(feet).toEqual([290, 200, -100]);
});

/*
 * Builds small node trees from markup, hangs them on the one shared stage and checks layouts,
 * pins, scroll views and controls by the numbers they end up with. Time moves on when a test calls
 * `stage.step` or `stage.advance`, so what is checked before such a call must already have
 * happened at once. Touches are given in stage coordinates, and many start at 360, 640, the centre
 * of the 720 by 1280 stage, where the opened node lies. The stage outlives each test, so its nodes
 * and size are put back afterwards.
 */
import { afterEach, describe, expect, it, vi } from 'vitest';
import {
  Button,
  EditBox,
  instantiate,
  Layout,
  Mask,
  type Node,
  PageView,
  ScrollView,
  Slider,
  stage,
  Toggle,
  ToggleContainer,
  touches,
} from '#engine';
import { at, type Element, prefabOf, type Settings, use } from '#engine/markup';
import { box, swipe } from '../testing';

/**
 * The step after the node joins the canvas lets work that waits for a frame, such as a layout,
 * finish before the test looks.
 */
function open(element: Element): Node {
  const node = instantiate(prefabOf(element));
  node.parent = stage.canvas;
  stage.step();
  return node;
}

// Some tests resize the stage, and the fixed touch points of the next ones fit 720 by 1280 alone.
afterEach(() => {
  stage.clear();
  stage.setSize(720, 1280);
});

describe('layout', () => {
  const places = (node: Node) => node.children.filter((child) => child.active).map(({ x, y }) => `${x},${y}`);

  // Each row holds rules, the places of the three visible children, and the node's final size. In
  // the first, three widths of 40, two gaps of 10 and the padding of 4 make 144. The low edge is
  // -72, so the first child starts at -68 and its centre is at -48. In the last, two lines of 20
  // and a gap of 6 leave 54 of the 100; each line gets 27 more and is 47 thick, which centres the
  // upper one at 50 - 23.5 = 26.5.
  it.each<[string, Settings<Layout>, string[], number[]]>([
    ['a row round its children', { spacingX: 10, paddingLeft: 4 }, ['-48,0', '-18,0', '52,0'], [144, 100]],
    ['a row as long as its parent', { fillsParent: true, justify: 'center' }, ['-40,0', '-20,0', '40,0'], [720, 100]],
    [
      'a row from the right',
      { resizeMode: 'none', horizontalDirection: 'rightToLeft' },
      ['30,0', '-30,0', '-50,0'],
      [100, 100],
    ],
    ['a column at the left', { type: 'vertical', align: 'start' }, ['-30,20', '-50,0', '-30,-20'], [100, 60]],
    ['a grid', { type: 'grid', spacingY: 6, justify: 'center' }, ['-20,13', '0,13', '0,-13'], [100, 46]],
    [
      'a grid whose lines share its height',
      { type: 'grid', resizeMode: 'none', align: 'stretch', spacingY: 6 },
      ['-30,26.5', '-10,26.5', '-30,-26.5'],
      [100, 100],
    ],
  ])('arranges %s, by their anchors and without the hidden one', (_, rules, expected, size) => {
    // Three visible widths of 40 exceed 100, so the grids break after two and the row from the
    // right runs out past the left edge. The child with anchor 0 is placed by its left edge, hence
    // its x is 20 less than that of a centred child in the same spot.
    const node = open(
      <node size={[100, 100]} with={[use(Layout, rules)]}>
        <node size={[40, 20]} />
        <node size={[40, 20]} active={false} />
        <node size={[40, 20]} anchor={[0, 0.5]} />
        <node size={[40, 20]} />
      </node>,
    );
    expect([places(node), [node.width, node.height]]).toEqual([expected, size]);
  });

  it('works from the inside out: at once when forced, even off scene, and within the frame after a late size', () => {
    const outer = instantiate(
      prefabOf(
        <node with={[use(Layout, { type: 'vertical', paddingTop: 5 })]}>
          <node name="inner" with={[use(Layout, { type: 'vertical' })]}>
            <node name="text" height={30} />
          </node>
        </node>,
      ),
    );
    // The outer height is summed from the inner one, so the inner layout has to run first: 30 for
    // the text plus 5 of padding.
    outer.$Layout?.updateLayout();
    expect(outer.height).toBe(35);
    outer.parent = stage.canvas;
    stage.step();
    // The change is two levels down, yet a single step must carry it through both layouts: 60 + 5.
    outer.need('inner/text').height = 60;
    stage.step();
    expect(outer.height).toBe(65);
  });

  it('keeps pinned edges through repeated resizes', () => {
    const bar = open(
      <node pin="screen">
        <node name="bar" height={80} pin={{ left: 10, right: 10, top: 0 }} />
      </node>,
    ).need('bar');
    for (const [width, height] of [
      [960, 1280],
      [720, 1600],
      [720, 1500],
    ])
      stage.setSize(width, height);
    // Only the last size counts: 720 less 10 on either side is 700, and 1500 - 80 puts the low
    // edge at 1420. An error that added up over the resizes would show here.
    expect(bar.getBoundingBoxToWorld()).toEqual({ x: 10, y: 1420, width: 700, height: 80 });
  });

  it('keeps a pinned edge when its node gets a size later, as with a picture', () => {
    const late = open(
      <node size={[100, 100]}>
        <node name="late" pin={{ top: 10 }} />
      </node>,
    ).need('late');
    // No step follows, so the pin must react to the node's own size. The parent's top is at 50,
    // the pinned edge at 40, and half of the height below that is 20.
    late.height = 40;
    expect(late.y).toBe(20);
  });

  it('pins to the new parent after a move', () => {
    const bar = open(<node pin="parent" />);
    const holder = box('holder', 300, 200);
    bar.parent = holder;
    // The width shows that the pin follows the new parent's later changes, while the height of 200
    // can only come from the move itself.
    holder.width = 400;
    expect(bar.getContentSize()).toEqual({ width: 400, height: 200 });
  });
});

describe('scroll view', () => {
  // The content hangs by its top left corner from that of the view port, which makes the starting
  // offset zero on both axes.
  const scroller = (settings: Settings<ScrollView>, size: [number, number], inside?: Element, type = ScrollView) => (
    <node name="scroller" size={[200, 200]} with={[use(type, { content: at('view/content'), ...settings })]}>
      <node name="view" size={[200, 200]} with={[use(Mask)]}>
        <node name="content" size={size} anchor={[0, 1]} x={-100} y={100}>
          {inside}
        </node>
      </node>
    </node>
  );
  const from = { x: 360, y: 640 };

  // With a content of 1000, an offset of 300 is within range for both heights, as the taller port
  // still allows 500. Nothing may therefore shift it.
  it.each([
    ['its beginning', 0],
    ['what it has been scrolled to', 300],
  ])('goes on showing %s while its view port grows and shrinks', (_, y) => {
    const node = open(scroller({}, [200, 1000]));
    const view = node.need('', ScrollView);
    view.scrollToOffset({ x: 0, y });
    for (const height of [500, 200]) {
      node.need('view').height = height;
      stage.step();
      expect(view.getScrollOffset().y).toBe(y);
    }
  });

  it('jumps before the call returns, within range, with the offset signs that views rely on', () => {
    const view = open(scroller({ horizontal: true }, [500, 1000])).need('', ScrollView);
    const moved = vi.fn();
    view.content?.on('position-changed', moved);
    // The 5000 is cut to 1000 - 200 = 800, and x is reported with its sign turned. Both axes must
    // move in one go, or the position event would be heard twice.
    view.scrollToOffset({ x: 50, y: 5000 });
    expect([view.getScrollOffset(), view.getMaxScrollOffset()]).toEqual([
      { x: -50, y: 800 },
      { x: 300, y: 800 },
    ]);
    expect(moved).toHaveBeenCalledOnce();
    // A share of 1 means the top, so y returns to 0, and x must stay as it was.
    view.scrollToPercentVertical(1, 0.5);
    stage.advance(0.5);
    expect(view.getScrollOffset()).toEqual({ x: -50, y: 0 });
  });

  it('scrolls although a cell stops the touch, and turns that tap into a cancel', () => {
    const node = open(scroller({}, [200, 1000], <node name="cell" size={[200, 1000]} anchor={[0, 1]} />));
    const heard: string[] = [];
    const cell = node.need('view/content/cell');
    // The view has to learn of the touch in spite of this, or a list of such cells could not be
    // dragged.
    cell.on('touchstart', (event) => event.stopPropagation());
    for (const type of ['touchend', 'touchcancel'] as const) cell.on(type, () => heard.push(type));
    // A thumb rolls so far, and the list follows from there.
    swipe(from, { x: 360, y: 657 });
    // The swipe of 17 before this is still a tap and ends in "touchend". This one of 100 becomes a
    // scroll, so the cell hears "touchcancel" instead.
    swipe(from, { x: 360, y: 740 });
    stage.advance(1);
    expect([heard, node.$ScrollView?.getScrollOffset().y]).toEqual([['touchend', 'touchcancel'], 90]);
  });

  it('flings, springs back into a content that shrank meanwhile, and tells of the end once', () => {
    const view = open(scroller({}, [200, 5000])).need('', ScrollView);
    const ended = vi.fn();
    view.node.on('scroll-ended', ended);
    // The finger travels 260 without resting before it lifts, so an offset above 500 can only come
    // from the fling.
    swipe(from, { x: 360, y: 900 }, 0);
    stage.advance(0.4);
    expect(view.getScrollOffset().y).toBeGreaterThan(500);
    // The range shrinks to 300 - 200 = 100 while the offset is far beyond it, and the view must
    // settle at that new end.
    view.content!.height = 300;
    stage.advance(3);
    expect([view.getScrollOffset().y, ended.mock.calls.length]).toEqual([expect.closeTo(100), 1]);
  });

  it('lets go of a drag when the screen is resized under the finger', () => {
    const view = open(scroller({}, [200, 1000])).need('', ScrollView);
    touches.begin(from);
    touches.move({ x: 360, y: 690 });
    // The finger stays down, yet the later move must not count: the offset remains the 50 gained
    // before the resize.
    stage.setSize(720, 1600);
    touches.move({ x: 360, y: 862 });
    stage.advance(1);
    expect([view.getScrollOffset().y, view.isScrolling()]).toEqual([50, false]);
  });

  it('gives a drag to the innermost view of its direction', () => {
    const row = { ...scroller({ horizontal: true, vertical: false }, [900, 200]) };
    // The wrapping node cancels the corner offset of the outer content, so the inner view covers
    // the outer one and both swipes start inside both views. Direction alone decides who scrolls.
    const outer = open(
      scroller(
        {},
        [200, 1000],
        <node x={100} y={-100}>
          {row}
        </node>,
      ),
    );
    const offsets = () => outer.getComponentsInChildren(ScrollView).map((view) => view.getScrollOffset());
    swipe(from, { x: 260, y: 640 });
    swipe(from, { x: 360, y: 740 });
    expect(offsets()).toEqual([
      { x: 0, y: 90 },
      { x: -90, y: 0 },
    ]);
  });

  it('turns a page on a short flick, but not on a short slow drag', () => {
    const pages = open(scroller({}, [0, 200], undefined, PageView)).need('', PageView);
    for (const name of 'abc') pages.addPage(box(name, 200, 200, null));
    // The drag of 90 is less than half a page of 200, so distance alone does not turn it. The slow
    // drag goes first because it leaves the view on page 0 for the flick.
    const after = (restMs: number) => {
      swipe(from, { x: 270, y: 640 }, restMs);
      stage.advance(1);
      return [pages.getCurrentPageIndex(), pages.getScrollOffset().x];
    };
    expect([after(500), after(0)]).toEqual([
      [0, 0],
      [1, -200],
    ]);
  });
});

describe('controls', () => {
  it('tells of a toggle only on a change, also by code, and lets a listener refuse from inside', () => {
    const group = open(
      <node with={[use(ToggleContainer)]}>
        {[0, 1, 2].map((index) => (
          <node
            name={`${index}`}
            size={[50, 50]}
            x={index * 60}
            with={[use(Toggle, { isChecked: index === 0, checkMark: at('mark') })]}
          >
            <node name="mark" />
          </node>
        ))}
      </node>,
    );
    const [first, second, locked] = group.need('', ToggleContainer).toggleItems;
    const heard: string[] = [];
    for (const { node } of [first, second, locked]) node.on('toggle', () => heard.push(node.name));
    // Added after the recording listener, so "2" is noted before the refusal checks the second
    // toggle and adds another "1".
    locked.node.on('toggle', () => second.check());
    // Neither this nor the tap below is heard: the first toggle is already checked, and its group
    // does not let a tap switch it off.
    first.isChecked = true;
    touches.tap(first.node);
    second.isChecked = true;
    touches.tap(locked.node);
    expect(heard).toEqual(['1', '2', '1']);
    expect(group.children.map((child) => child.need('mark').active)).toEqual([false, true, false]);
  });

  it('gives a mirrored button its own scale back, also when it is hidden under the finger', () => {
    const node = open(<node size={[50, 50]} scaleX={-0.8} with={[use(Button)]} />);
    touches.begin({ x: 360, y: 640 });
    stage.advance(0.2);
    // The press multiplies the node's own scale, -0.8 by 0.94, and so keeps the mirroring.
    expect(node.scaleX).toBeCloseTo(-0.752);
    node.active = false;
    expect([node.scaleX, node.scaleY]).toEqual([-0.8, 1]);
  });

  it('keeps the scale that the handler of a tap gives its button', () => {
    const node = open(<node size={[50, 50]} with={[use(Button)]} />);
    // The handler runs as the button is let go, and the button's return to its former scale must
    // not overwrite the 1.2.
    node.on('touchend', () => node.setScale(1.2));
    touches.begin({ x: 360, y: 640 });
    stage.advance(0.2);
    touches.end({ x: 360, y: 640 });
    stage.advance(0.2);
    expect(node.scale).toBe(1.2);
  });

  it('moves a slider with the finger, within its track', () => {
    const slider = open(<node size={[200, 40]} with={[use(Slider)]} />).need('', Slider);
    // The track runs from 260 to 460, so 310 is 50 of 200 along it. The swipe then ends at a share
    // of 2.2, which is cut to 1, and its height off the track does not matter.
    touches.tap({ x: 310, y: 640 });
    expect(slider.progress).toBe(0.25);
    swipe({ x: 310, y: 640 }, { x: 700, y: 100 });
    expect(slider.progress).toBe(1);
  });

  it('cuts typed text by whole characters and tells only of real changes', () => {
    const field = open(<node with={[use(EditBox, { maxLength: 3 })]} />).need('', EditBox);
    const changed = vi.fn();
    field.node.on('text-changed', changed);
    // The emoji takes two UTF-16 units, so a cut after three units would split it. The second text
    // differs only in its fourth character, is cut to the same string and so raises no event.
    field.type('云游😀子');
    field.type('云游😀道');
    expect([field.string, changed.mock.calls.length]).toEqual(['云游😀', 1]);
  });
});

/*
 * Checks the virtual list by what a player would see. `make` builds an owner whose render callback
 * names each item after its entry and logs the entry in `filled`, `open` also puts it on the stage
 * and sets the count, and `seen` reads the names back from where the items stand. Items are 100
 * long and the view starts at 600, so six entries fill it.
 */
import { afterEach, describe, expect, it } from 'vitest';
import { centreOf, instantiate, Node, stage, touches } from '#engine';
import { prefabOf } from '#engine/markup';
import { VirtualList, type VirtualListProps, view } from '#kit';
import { CmpBse } from '#m/ui/CmpBse';
import type { List } from './List';

class Owner extends CmpBse {
  list!: List;
  filled: number[] = [];

  render(item: Node, id: number): void {
    item.name = String(id);
    this.filled.push(id);
  }
}

/** Room for six items of 100 along the list, and for three across. Not yet on the scene. */
function make(props: VirtualListProps = {}) {
  const size = props.horizontal ? ([600, 300] as const) : ([300, 600] as const);
  const layout = view(Owner, (self) => (
    <VirtualList
      ref={self.list}
      render={self.render}
      item={<node size={[100, 100]} />}
      {...{ size, gap: 0, padding: 0, ...props }}
    />
  ));
  return instantiate(prefabOf(layout)).need('', Owner);
}

function open(count: number, props?: VirtualListProps) {
  const owner = make(props);
  stage.canvas.addChild(owner.node);
  owner.list.numItems = count;
  return owner;
}

/** The entries that the player sees along the middle of the list, by where the items really stand. */
function seen({ node }: Owner): string {
  const { horizontal, content } = node.$ScrollView!;
  const length = horizontal ? node.width : node.height;
  const names: string[] = [];
  // Samples the middle of each slot of 100: for a length of 600 at -250, -150 and so on up to 250.
  // A slot without an item gives a dash.
  for (let along = 50 - length / 2; along < length / 2; along += 100) {
    const point = node.toWorld(horizontal ? { x: along, y: 0 } : { x: 0, y: -along });
    const covers = (item: Node) => Math.hypot(centreOf(item).x - point.x, centreOf(item).y - point.y) <= 50;
    names.push(content?.children.find(covers)?.name ?? '-');
  }
  return names.join(' ');
}

afterEach(() => stage.clear());

describe.each([{ horizontal: false }, { horizontal: true }])('a list with %j', (props) => {
  it('fills inside the write, clamps a jump, and holds only the items in view', () => {
    const owner = open(10_000, props);
    const { list } = owner;
    expect(seen(owner)).toBe('0 1 2 3 4 5');
    list.scrollTo(10_000, 0);
    expect(seen(owner)).toBe('9994 9995 9996 9997 9998 9999');
    expect([list.displayData[0].id, list.getItemByListId(5)]).toEqual([9994, null]);
    list.scrollTo(-1, 0);
    expect(list.content.children.map(({ name }) => name).join(' ')).toBe('0 1 2 3 4 5 6');
    // The list covers seven lines, one more than fit, but from 9994 only six entries are left. No
    // jump shares an entry with the one before, so every shown item is filled anew.
    expect(owner.filled).toHaveLength(7 + 6 + 7);
  });

  it('stays right when it is emptied, shortened, doubled or resized', () => {
    const owner = open(100, props);
    owner.list.scrollTo(50, 0);
    owner.list.numItems = 200;
    expect(seen(owner)).toBe('50 51 52 53 54 55');
    owner.node[props.horizontal ? 'width' : 'height'] = 800;
    expect(seen(owner)).toBe('50 51 52 53 54 55 56 57');
    // Three items are shorter than the view, so the old offset of 5000 lies past the end and the
    // list returns to its start.
    owner.list.numItems = 3;
    expect(seen(owner)).toBe('0 1 2 - - - - -');
    owner.list.numItems = 0;
    expect(owner.list.content.childrenCount).toBe(0);
  });
});

it('leaves no gap in any frame of a fast fling, and a redraw does not stop it', () => {
  const owner = open(10_000);
  touches.begin({ x: 360, y: 400 }, 0);
  for (let step = 1; step <= 4; step++) touches.move({ x: 360, y: 400 + step * 121 }, step * 16);
  touches.end({ x: 360, y: 884 }, 64);
  for (let frame = 0; frame < 90; frame++) {
    stage.step();
    if (frame === 2) owner.list.numItems = 10_000;
    // A dash becomes NaN, which breaks the run of consecutive ids.
    const ids = seen(owner).split(' ').map(Number);
    expect(ids).toEqual(ids.map((_, index) => ids[0] + index));
  }
  // The drag alone covers 484, less than five items, so only a fling that went on can get past
  // entry 20.
  expect(owner.list.displayData[0].id).toBeGreaterThan(20);
});

it('lets lines grow that leave room, as far as it may, and no others', () => {
  // Four items leave 200, which is 50 each, but a quarter of 100 caps the growth at 25. Five leave
  // 100, so each takes 20. A hundred leave nothing.
  const owner = open(4, { stretch: 0.25 });
  const heights = () => new Set(owner.list.content.children.map(({ height }) => height));
  expect([...heights()]).toEqual([125]);
  owner.list.numItems = 5;
  expect([...heights()]).toEqual([120]);
  owner.list.numItems = 100;
  owner.list.scrollTo(50, 0);
  expect([...heights()]).toEqual([100]);
});

it('lays a grid out line by line', () => {
  const owner = open(100, { lanes: 0 });
  owner.list.scrollTo(31, 0);
  expect(seen(owner)).toBe('31 34 37 40 43 46');
  expect(owner.list._calcItemPos(32)).toEqual({ x: 100, y: -1050 });
});

it('can be filled off the scene and before it has a template, which may be a bare node', () => {
  const owner = make({ item: undefined });
  // Without a template this write only records the count. `setTemplateItem` lays nothing out
  // either, so the count is written again after it.
  owner.list.numItems = 50;
  owner.list.setTemplateItem(Object.assign(new Node(), { width: 100, height: 100 }));
  owner.list.numItems = 50;
  stage.canvas.addChild(owner.node);
  stage.step();
  expect(seen(owner)).toBe('0 1 2 3 4 5');
  owner.filled = [];
  owner.list.updateItem([2, 30]);
  expect(owner.filled).toEqual([2]);
});

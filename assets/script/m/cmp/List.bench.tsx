/*
 * Measures whether the cost of a virtual list depends on its number of entries. It times opening a
 * long list against a short one, and counts the distinct cells that a scroll through 10,000
 * entries uses. Both go through `open`, which builds a fresh view from one shared prefab.
 */
import { instantiate, Label, type Node, stage } from '#engine';
import { prefabOf } from '#engine/markup';
import { Bar, BIG, Btn, Card, Cell, ROW_HEIGHT, Text, VirtualList, view } from '#kit';
import { CmpBse } from '#m/ui/CmpBse';
import { type Figure, ratio } from '#tools/bench/measure';
import type { List } from './List';

const GAP = 8;
/** Many short rounds: on a busy machine most of them run undisturbed. */
const ROUNDS = 301;

class Ranking extends CmpBse {
  list!: List;

  render(row: Node, index: number): void {
    row.need('name', Label).string = `第${index + 1}名`;
  }
}

const row = (
  <Card>
    <Cell />
    <Text name="name" />
    <Bar />
    <Btn text="前往" />
  </Card>
);

export default function lists(): Figure[] {
  const prefab = prefabOf(
    view(Ranking, (self) => (
      <VirtualList ref={self.list} render={self.render} item={row} gap={GAP} height={BIG.height} />
    )),
  );
  const open = (entries: number) => {
    const { node, list } = instantiate(prefab).need('', Ranking);
    stage.canvas.addChild(node);
    list.numItems = entries;
    stage.step();
    return list;
  };
  // Clearing is part of each round, so that views do not pile up on the stage from one round to
  // the next.
  const opening = (entries: number) => () => {
    open(entries);
    stage.clear();
  };

  const list = open(10_000);
  const cells = new Set<Node>();
  // Cells are collected before each step. The set counts a reused node once, so it grows only when
  // a node appears that was not shown before.
  for (list.scrollTo(10_000, 20); list.node.$ScrollView?.isAutoScrolling(); stage.step()) {
    for (const cell of list.content.children) cells.add(cell);
  }
  stage.clear();
  const fitting = Math.ceil(BIG.height / (ROW_HEIGHT + GAP));
  return [
    ratio('opening a list of 10,000 entries against one of 100', 1.1, opening(10_000), opening(100), ROUNDS),
    {
      what: 'cells ever made while scrolling through 10,000 entries',
      value: cells.size,
      unit: 'cells',
      limit: fitting + 2,
      note: `${fitting} fit in the view`,
    },
  ];
}

import type { Size } from '../core/geometry';
import type { Node } from '../scene/Node';

export interface LayoutRules {
  type: 'horizontal' | 'vertical' | 'grid';
  /** 'container': the node grows round its children (a grid only line by line). 'children': they share the node. */
  resizeMode: 'none' | 'container' | 'children';
  /** A row or column that grows round its children is never shorter than its parent. */
  fillsParent: boolean;
  spacingX: number;
  spacingY: number;
  paddingLeft: number;
  paddingRight: number;
  paddingTop: number;
  paddingBottom: number;
  horizontalDirection: 'leftToRight' | 'rightToLeft';
  verticalDirection: 'topToBottom' | 'bottomToTop';
  /** The way in which a grid fills its lines. */
  startAxis: 'horizontal' | 'vertical';
  /**
   * Across a line. 'keep' leaves the children of a row or column where they are, and centres those of a grid.
   * 'stretch' is for a grid of a size of its own: its lines share the room, and the children are as thick as their line.
   */
  align: 'keep' | 'start' | 'center' | 'end' | 'stretch';
  /** Along a line that is shorter than its room. */
  justify: 'start' | 'center' | 'end';
  /** Of the children of a grid whose resize mode is 'children'. */
  cellSize: Size;
  affectedByScale: boolean;
}

const SHARE = { keep: 0.5, start: 0, center: 0.5, end: 1, stretch: 0 };

/** One direction of a container, so that rows and columns are the same code. */
class Axis {
  readonly size: 'width' | 'height';
  readonly spacing: number;
  readonly padding: number;
  private readonly anchor: 'anchorX' | 'anchorY';
  private readonly scale: 'scaleX' | 'scaleY';
  private readonly rising: boolean;
  private readonly paddingBefore: number;

  constructor(
    private readonly place: 'x' | 'y',
    private readonly container: Node,
    private readonly rules: LayoutRules,
  ) {
    const isX = place === 'x';
    const [low, high] = isX ? [rules.paddingLeft, rules.paddingRight] : [rules.paddingBottom, rules.paddingTop];
    this.size = isX ? 'width' : 'height';
    this.anchor = isX ? 'anchorX' : 'anchorY';
    this.scale = isX ? 'scaleX' : 'scaleY';
    this.spacing = isX ? rules.spacingX : rules.spacingY;
    this.rising = isX ? rules.horizontalDirection === 'leftToRight' : rules.verticalDirection === 'bottomToTop';
    this.padding = low + high;
    this.paddingBefore = this.rising ? low : high;
  }

  get room(): number {
    return this.container[this.size] - this.padding;
  }

  lengthOf(child: Node): number {
    return child[this.size] * (this.rules.affectedByScale ? Math.abs(child[this.scale]) : 1);
  }

  /** Of things in a line, with the gaps between them. */
  sum(lengths: readonly number[]): number {
    return lengths.reduce((total, length) => total + length, 0) + Math.max(0, lengths.length - 1) * this.spacing;
  }

  /** Puts a child's near edge at a distance from where the room starts. */
  put(child: Node, offset: number): void {
    const { container } = this;
    const length = this.lengthOf(child);
    const whole = container[this.size];
    const fromStart = this.paddingBefore + offset;
    const lowEdge = (this.rising ? fromStart : whole - fromStart - length) - container[this.anchor] * whole;
    const anchor = child[this.scale] < 0 ? 1 - child[this.anchor] : child[this.anchor];
    child[this.place] = lowEdge + anchor * length;
  }
}

function lineUp(children: readonly Node[], along: Axis, rules: LayoutRules): void {
  let offset = (along.room - along.sum(children.map((child) => along.lengthOf(child)))) * SHARE[rules.justify];
  for (const child of children) {
    along.put(child, offset);
    offset += along.lengthOf(child) + along.spacing;
  }
}

function breakIntoLines(children: readonly Node[], along: Axis): Node[][] {
  const lines: Node[][] = [];
  let used = Number.POSITIVE_INFINITY;
  for (const child of children) {
    used += along.spacing + along.lengthOf(child);
    if (used > along.room + 0.01) {
      lines.push([]);
      used = along.lengthOf(child);
    }
    lines[lines.length - 1].push(child);
  }
  return lines;
}

function arrangeGrid(container: Node, children: Node[], along: Axis, across: Axis, rules: LayoutRules): void {
  if (rules.resizeMode === 'children') {
    for (const child of children) child.setContentSize(rules.cellSize.width, rules.cellSize.height);
  }
  const lines = breakIntoLines(children, along);
  const thicknesses = lines.map((line) => Math.max(...line.map((child) => across.lengthOf(child))));
  if (rules.resizeMode === 'container') container[across.size] = across.sum(thicknesses) + across.padding;
  if (rules.align === 'stretch') {
    const spare = (across.room - across.sum(thicknesses)) / lines.length;
    lines.forEach((line, index) => {
      thicknesses[index] += spare;
      for (const child of line) child[across.size] = thicknesses[index];
    });
  }
  let offset = 0;
  lines.forEach((line, index) => {
    lineUp(line, along, rules);
    for (const child of line)
      across.put(child, offset + (thicknesses[index] - across.lengthOf(child)) * SHARE[rules.align]);
    offset += thicknesses[index] + across.spacing;
  });
}

/** Places the active children of a container by the rules. */
export function arrange(container: Node, rules: LayoutRules): void {
  const children = container.children.filter((child) => child.active && !child.transient);
  const horizontal = (rules.type === 'grid' ? rules.startAxis : rules.type) === 'horizontal';
  const along = new Axis(horizontal ? 'x' : 'y', container, rules);
  const across = new Axis(horizontal ? 'y' : 'x', container, rules);
  if (rules.type === 'grid') {
    arrangeGrid(container, children, along, across, rules);
    return;
  }
  if (rules.resizeMode === 'container') {
    const length = along.sum(children.map((child) => along.lengthOf(child))) + along.padding;
    container[along.size] = Math.max(length, rules.fillsParent && container.parent ? container.parent[along.size] : 0);
  } else if (rules.resizeMode === 'children') {
    for (const child of children)
      child[along.size] = (along.room - (children.length - 1) * along.spacing) / children.length;
  }
  lineUp(children, along, rules);
  if (rules.align === 'keep') return;
  for (const child of children) across.put(child, (across.room - across.lengthOf(child)) * SHARE[rules.align]);
}

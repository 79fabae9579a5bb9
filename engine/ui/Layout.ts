import { guarded } from '../core/guard';
import { Component } from '../scene/Component';
import type { Node } from '../scene/Node';
import { arrange, type LayoutRules } from './arrange';

const DEFAULT_RULES: LayoutRules = {
  type: 'horizontal',
  resizeMode: 'container',
  fillsParent: false,
  spacingX: 0,
  spacingY: 0,
  paddingLeft: 0,
  paddingRight: 0,
  paddingTop: 0,
  paddingBottom: 0,
  horizontalDirection: 'leftToRight',
  verticalDirection: 'topToBottom',
  startAxis: 'horizontal',
  align: 'keep',
  justify: 'start',
  cellSize: { width: 40, height: 40 },
  affectedByScale: false,
};

/** Layouts that size each other without end are given up for this frame. */
const MOST_ROUNDS = 8;

const invalid = new Set<Layout>();

function depthOf(node: Node): number {
  return node.parent ? depthOf(node.parent) + 1 : 0;
}

/** Lines up the active children of its node: in a row, a column or a grid. See `LayoutRules` for the settings. */
export class Layout extends Component implements LayoutRules {
  static override readonly settings: readonly string[] = Object.keys(DEFAULT_RULES);

  declare type: LayoutRules['type'];
  declare resizeMode: LayoutRules['resizeMode'];
  declare fillsParent: LayoutRules['fillsParent'];
  declare spacingX: number;
  declare spacingY: number;
  declare paddingLeft: number;
  declare paddingRight: number;
  declare paddingTop: number;
  declare paddingBottom: number;
  declare horizontalDirection: LayoutRules['horizontalDirection'];
  declare verticalDirection: LayoutRules['verticalDirection'];
  declare startAxis: LayoutRules['startAxis'];
  declare align: LayoutRules['align'];
  declare justify: LayoutRules['justify'];
  declare cellSize: LayoutRules['cellSize'];
  declare affectedByScale: boolean;

  private readonly rules = { ...DEFAULT_RULES };

  static {
    // Every rule is a field whose change asks for a new pass.
    for (const name of Object.keys(DEFAULT_RULES)) {
      Object.defineProperty(Layout.prototype, name, {
        get(this: Layout) {
          return Reflect.get(this.rules, name);
        },
        set(this: Layout, value: unknown) {
          Reflect.set(this.rules, name, value);
          this.invalidate();
        },
      });
    }
  }

  /** The pass of a frame: every layout that something has changed for, the innermost first. */
  static updateAll(): void {
    for (let round = 0; round < MOST_ROUNDS && invalid.size > 0; round++) {
      const due = [...invalid].map((layout) => ({ layout, depth: depthOf(layout.node) }));
      for (const { layout } of due.sort((a, b) => b.depth - a.depth)) guarded('layout', () => layout.apply());
    }
  }

  /** Brings all layouts in a tree up to date now, from the inside out, on or off the scene. */
  static updateTree(node: Node): void {
    for (const child of node.children) if (child.active) Layout.updateTree(child);
    node.layout?.apply();
  }

  /** The forced pass: the container's size can be read on the next line. */
  updateLayout(): void {
    Layout.updateTree(this.node);
  }

  invalidate(): void {
    if (this.running) invalid.add(this);
  }

  override onAttach(): void {
    this.node.layout = this;
  }

  override onEnable(): void {
    this.invalidate();
  }

  override onDisable(): void {
    invalid.delete(this);
  }

  private apply(): void {
    try {
      if (this.enabled && this.isValid) arrange(this.node, this.rules);
    } finally {
      // What the pass itself changed needs no second one.
      invalid.delete(this);
    }
  }
}

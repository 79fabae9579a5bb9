import { instantiate, Label, type Node } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { UIMgr } from '#m/ui/UIMgr';
import { RedDot } from '#s/m/redDot/RedDot';

/** With `children` it folds, without it is a leaf. No two leaves of a tree share an id. */
export interface Twig {
  id: number;
  text: string;
  badge?: number;
  /** In place of `badge`, for a dot that the owner works out itself. */
  marked?: boolean;
  children?: readonly Twig[];
}

/** The ids from a root down. */
export type TwigPath = readonly number[];

function leafPaths(twigs: readonly Twig[], above: TwigPath = []): TwigPath[] {
  return twigs.flatMap(({ id, children }) => (children ? leafPaths(children, [...above, id]) : [[...above, id]]));
}

const leadsTo = (path: TwigPath, end: TwigPath) => path.every((id, depth) => end[depth] === id);

/** A column of branches that unfold one at a time, down to leaves of which one is chosen. */
export class FoldTree extends CmpBse {
  content!: Node;
  /** The templates. Each has the faces "on" and "off", and a face may have a "Label". */
  root!: Node;
  branch!: Node;
  leaf!: Node;

  /** The player has chosen a leaf, by a tap on it or by unfolding a branch. */
  onChoose: (leafId: number, path: TwigPath) => void = () => {};
  /** Which leaf to choose under a branch that unfolds; else the first. With null the choice stays as it is. */
  prefer?: (branch: TwigPath) => number | undefined | null;
  /** A branch that stays shut. It tells the player why. */
  refuses?: (branch: TwigPath) => boolean;
  /** A tap on what is open or chosen already does nothing. */
  staysOpen = false;
  /** Draws what a leaf has besides its text. */
  drawLeaf?: (row: Node, leafId: number) => void;

  chosen = 0;

  private roots: readonly Twig[] = [];
  private unfolded: TwigPath = [];
  private readonly rows = new Map<string, Node>();

  /** With a leaf it unfolds down to that one; without, folds and choice stay. It never calls `onChoose`. */
  show(roots: readonly Twig[], leafId?: number): void {
    this.roots = roots;
    if (leafId !== undefined) this.reveal(leafId);
    this.draw();
  }

  private reveal(leafId: number): TwigPath {
    const path = leafPaths(this.roots).find((each) => each.at(-1) === leafId) ?? [];
    this.chosen = leafId;
    this.unfolded = path.slice(0, -1);
    return path;
  }

  private tap(path: TwigPath, isLeaf: boolean): void {
    const isFolding = !isLeaf && leadsTo(path, this.unfolded);
    if (this.staysOpen && (isLeaf ? path.at(-1) === this.chosen : isFolding)) return;
    if (!isLeaf && !isFolding && this.refuses?.(path)) return;
    const first = leafPaths(this.roots).find((each) => leadsTo(path, each));
    const wanted = isLeaf ? undefined : this.prefer?.(path);
    const leafId = wanted || first?.at(-1);
    if (isFolding || wanted === null || leafId === undefined) this.unfolded = isFolding ? path.slice(0, -1) : path;
    else this.onChoose(leafId, this.reveal(leafId));
    this.draw();
  }

  private draw(): void {
    const shown = new Set<Node>();
    const place = (twigs: readonly Twig[], above: TwigPath) => {
      for (const { id, text, badge, marked, children } of twigs) {
        const path = [...above, id];
        const row = this.rowOf(path, !children);
        const isOn = children ? leadsTo(path, this.unfolded) : id === this.chosen;
        row.setSiblingIndex(shown.size);
        shown.add(row);
        for (const face of [row.need('on'), row.need('off')]) {
          const label = face.getChildByName('Label')?.getComponent(Label);
          if (label) label.string = text;
          face.active = isOn === (face.name === 'on');
        }
        if (badge) RedDot.Add(badge, row);
        else if (marked !== undefined) RedDot.add1(row, null, marked);
        if (!children) this.drawLeaf?.(row, id);
        else if (isOn) place(children, path);
      }
    };
    place(this.roots, []);
    for (const [key, row] of this.rows) {
      if (shown.has(row)) continue;
      row.destroy();
      this.rows.delete(key);
    }
  }

  private rowOf(path: TwigPath, isLeaf: boolean): Node {
    const key = path.join();
    const known = this.rows.get(key);
    if (known) return known;
    const template = isLeaf ? this.leaf : path.length > 1 ? this.branch : this.root;
    const row = Object.assign(instantiate(template), { name: template.name + path.at(-1), active: true });
    this.content.addChild(row);
    this.rows.set(key, row);
    UIMgr.I.clk(row, () => this.tap(path, isLeaf), this);
    return row;
  }
}

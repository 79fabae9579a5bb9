import { Component, type Node } from '#engine';
import { WinFrm } from './WinFrm';

/** The name of the empty nodes where the column of a page may widen. */
export const LOOSE = 'loose';

/** The root of a `BigPage`: it takes the height that a tall screen has beyond the design size. */
export class TallPage extends Component {
  static override readonly settings: readonly string[] = ['grows', 'limits'];

  /** The paths below the column of the nodes that share the extra height; every node on such a path grows. */
  grows: readonly string[] = [];
  /** The most that each of them takes. */
  limits: readonly number[] = [];

  private frame: WinFrm | null = null;
  private extra = 0;
  /** What each path has taken. */
  private taken: readonly number[] = [];

  override onEnable(): void {
    for (let node = this.node.parent; node && !this.frame; node = node.parent) this.frame = node.getComponent(WinFrm);
    this.frame?.pages.add(this);
    this.frame?.fitPages();
  }

  override onDisable(): void {
    this.frame?.pages.delete(this);
    this.frame = null;
  }

  /** Works by differences, so that a view may change the same heights for reasons of its own. */
  stretch(extra: number): void {
    if (extra === this.extra) return;
    const column = this.node.need('page');
    this.node.height += extra - this.extra;
    column.height += extra - this.extra;
    this.extra = extra;
    if (this.grows.length === 0) return;

    const shares = shareOut(extra, this.limits);
    for (const [index, path] of this.grows.entries()) growPath(column, path, shares[index] - (this.taken[index] ?? 0));
    this.taken = shares;
    widen(column, extra - shares.reduce((sum, share) => sum + share, 0));
  }
}

/** Makes every node on a path higher. */
export function growPath(column: Node, path: string, by: number): void {
  let node = column;
  for (const name of path.split('/')) {
    node = node.need(name);
    node.height += by;
  }
}

/** Equal shares, but none above its limit. */
export function shareOut(amount: number, limits: readonly number[]): number[] {
  const shares = limits.map(() => 0);
  const fromLowest = [...limits.keys()].toSorted((a, b) => limits[a] - limits[b]);
  for (const [index, one] of fromLowest.entries()) {
    shares[one] = Math.min(limits[one], amount / (limits.length - index));
    amount -= shares[one];
  }
  return shares;
}

/** Each loose place also brings one of the column's own gaps. */
function widen(column: Node, rest: number): void {
  const places = column.children.filter(({ name }) => name === LOOSE);
  const height = rest / Math.max(1, places.length) - (column.$Layout?.spacingY ?? 0);
  for (const place of places) {
    place.active = height > 0;
    place.height = Math.max(0, height);
  }
}

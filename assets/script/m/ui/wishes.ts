/** Windows stand in the order in which they were asked for, whatever loads first. */
import { type Node, touches } from '#engine';
import { GmMgr } from '#m/mgr/GmMgr';
import { isPopup } from './Veiled';

export interface Wish {
  readonly order: number;
  /** What the player has tapped for it, and all that it lay in. Empty for what comes by itself. */
  readonly tapped: readonly Node[];
}

declare module '#engine/scene/Node' {
  interface Node {
    /** Of a window: the order of the latest wish for it. */
    wished?: number;
    /** Of a window: a tap has led to it. */
    isTappedFor?: boolean;
  }
}

let latest = 0;
let calledOff = 0;
/** What is being fulfilled. */
let current: Wish | null = null;

/** The wish that is being fulfilled, else a new one. */
export function currentWish(): Wish {
  if (current) return current;
  latest++;
  return { order: latest, tapped: [...around(touches.heard?.currentTarget ?? null)] };
}

function* around(tapped: Node | null): Generator<Node> {
  for (let node = tapped; node; node = node.parent) yield node;
}

/** Whatever the work asks for belongs to the wish. */
export function fulfil<Result>(wish: Wish, work: () => Result): Result {
  const outer = current;
  current = wish;
  try {
    return work();
  } finally {
    current = outer;
  }
}

/** Goes on with what was asked for a while ago, such as when the server has answered. */
export function goOnWith<Result>({ tapped }: Wish, work: () => Result): Result {
  latest++;
  return fulfil({ order: latest, tapped }, work);
}

/** The screen has been cleared: windows that are still on their way would come too late. */
export function callOffWishes(): void {
  calledOff = latest;
  if (current) current = { ...current, order: ++latest };
}

export const isCalledOff = ({ order }: Wish) => order <= calledOff;

/** Puts a window on its layer, behind whatever has been asked for since. The popups in which it was asked for go under it. */
export function stand(node: Node, layer: Node, { order, tapped }: Wish = currentWish()): void {
  const { defaultUI, topUI } = GmMgr.I;
  const isBefore = (popup: Node) => isPopup(popup) && (popup.wished ?? 0) < order;
  if (layer === defaultUI && tapped.includes(topUI))
    for (const popup of topUI.children.filter(isBefore)) popup.parent = defaultUI;
  node.wished = Math.max(order, node.wished ?? 0);
  node.isTappedFor ||= tapped.length > 0;
  GmMgr.I.SetParent(node, layer);
  const own = node.wished;
  const later = layer.children.findIndex(({ wished = 0 }) => wished > own);
  if (later >= 0) node.setSiblingIndex(later);
}

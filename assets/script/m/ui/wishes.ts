/** Windows stand in the order in which they were asked for, whatever loads first. */
import { type Node, type TouchEvent, touches } from '#engine';
import { GmMgr } from '#m/mgr/GmMgr';

export interface Wish {
  readonly order: number;
  /** What was asked for up to here gives way: all that stood there when the player tapped. */
  readonly clears: number;
  /** What the player has tapped for it, and all that it lay in. */
  readonly from?: readonly Node[];
  /** The same, also for what goes on after an answer. */
  readonly tapped?: readonly Node[];
}

declare module '#engine/scene/Node' {
  interface Node {
    /** Of a window: the order of the latest wish for it. */
    wished?: number;
    /** Of a window: no tap has ever led to it. */
    cameUnasked?: boolean;
  }
}

let latest = 0;
let calledOff = 0;
/** What is being fulfilled. */
let current: Wish | null = null;
let tap: { event: TouchEvent | null; before: number } = { event: null, before: 0 };

/** The wish that is being fulfilled, else a new one. */
export function currentWish(): Wish {
  if (current) return current;
  const event = touches.heard;
  if (event && event !== tap.event) tap = { event, before: latest };
  latest++;
  const tapped = event ? [...around(event.currentTarget)] : [];
  return { order: latest, clears: event ? tap.before : 0, from: tapped, tapped };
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
export function goOnWith<Result>({ clears, tapped }: Wish, work: () => Result): Result {
  latest++;
  return fulfil({ order: latest, clears, tapped }, work);
}

/** The screen has been cleared: windows that are still on their way would come too late. */
export function callOffWishes(): void {
  calledOff = latest;
  if (current) current = { ...current, order: ++latest };
}

export const isCalledOff = ({ order }: Wish) => order <= calledOff;

/** Puts a window on its layer, behind whatever has been asked for since. */
export function stand(node: Node, layer: Node, { order, clears }: Wish = currentWish()): void {
  node.wished = Math.max(order, node.wished ?? 0);
  node.cameUnasked = clears === 0 && node.cameUnasked !== false;
  GmMgr.I.SetParent(node, layer);
  const own = node.wished;
  const later = layer.children.findIndex(({ wished = 0 }) => wished > own);
  if (later >= 0) node.setSiblingIndex(later);
}

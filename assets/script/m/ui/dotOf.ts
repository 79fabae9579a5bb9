import type { Node } from '#engine';

/** The name of the badge dot on a node: features put it there, and frames and scroll views look for it. */
export const DOT = 'RedDot';

export function dotOf(node: Node | null | undefined): Node | null {
  return node?.getChildByName(DOT) ?? null;
}

export function isDotted(node: Node | null | undefined): boolean {
  return Boolean(dotOf(node)?.active);
}

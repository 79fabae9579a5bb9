/** What the three kinds of list do alike. */
import { instantiate, Node, type Prefab } from '#engine';

/**
 * The template as a node that lives as long as the list. A node that stands elsewhere in the view is left there; any
 * other is kept, hidden, under the list's own node.
 */
export function keepTemplate(template: Prefab | Node, list: Node, content: Node): Node {
  const node = template instanceof Node ? template : instantiate(template);
  if (!node.parent || node.parent === content) {
    node.active = false;
    node.parent = list;
  }
  return node;
}

/** Puts the middle of an item's box on a point, whatever its anchor. */
export function centreAt(item: Node, x: number, y: number): { x: number; y: number } {
  return {
    x: x + (item.anchorX - 0.5) * item.width * item.scaleX,
    y: y + (item.anchorY - 0.5) * item.height * item.scaleY,
  };
}

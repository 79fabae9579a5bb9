import { act, type Component, instantiate, Label, LabelOutline, Mask, Node, RichText, Sprite } from '#engine';

const ENTER_SECONDS = 0.22;
const LEAVE_SECONDS = 0.14;
const POP_SCALE = 0.86;
const VISIBLE_PARTS = [Sprite, Label, RichText, LabelOutline, Mask];

export function fadeIn(node: Node): void {
  const { opacity } = node;
  node.opacity = 0;
  node.runAction(act.fadeTo(ENTER_SECONDS * 0.7, opacity, 'quadOut'));
}

export function popIn(node: Node): void {
  node.scale = POP_SCALE;
  node.runAction(act.scaleTo(ENTER_SECONDS, 1, 'backOut'));
}

/** Brings a node that stands at y = 0 to its place, from above or, with a negative distance, from below. */
export function slideIn(node: Node, distance: number): void {
  node.y = distance;
  node.runAction(act.moveTo(ENTER_SECONDS, node.x, 0, 'cubicOut'));
}

function isVisiblePart(part: Node | Component): boolean {
  return part instanceof Node ? part.active : VISIBLE_PARTS.some((type) => part instanceof type);
}

/**
 * Destroys a window now and lets a mere picture of it fade away. The window itself must not linger: its listeners
 * would still answer, and look-ups by name would still find it.
 */
export function destroyFading(frame: Node, shrinking?: Node): void {
  if (frame.activeInHierarchy && frame.opacity > 0) {
    const picture = instantiate(frame, isVisiblePart);
    picture.name = 'closing';
    frame.parent?.insertChild(picture, frame.getSiblingIndex());
    picture.runAction(act.sequence(act.fadeOut(LEAVE_SECONDS, 'quadOut'), act.destroySelf()));
    if (shrinking) picture.find(shrinking.name)?.runAction(act.scaleTo(LEAVE_SECONDS, POP_SCALE, 'quadIn'));
  }
  frame.destroy();
}

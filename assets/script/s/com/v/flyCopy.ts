import { act, instantiate, type Node } from '#engine';

const SHRINKING = 0.3;
const SMALL = 0.3;

/** Sends a copy of what a cell shows to a button. The layer lies above both. */
export function flyCopy(shown: Node, layer: Node, button: Node, seconds: number): void {
  const copy = instantiate(shown);
  const from = shown.toNode(layer);
  const to = button.toNode(layer);
  layer.addChild(copy);
  copy.active = true;
  copy.setPosition(from.x, from.y);
  const flight = act.parallel(act.moveTo(seconds, to.x, to.y), act.scaleTo(Math.max(seconds, SHRINKING), SMALL));
  copy.runAction(act.sequence(flight, act.destroySelf()));
}

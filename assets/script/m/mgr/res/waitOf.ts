import { Component, distance, isGone, Node, stage, UNSEEN } from '#engine';
import { GmMgr } from '#m/mgr/GmMgr';
import { Priority, type ResItem } from './ResItem';

/** More than from the middle of the screen to its corner, so that whatever it is added to comes after all on screen. */
const SCREEN = 1000;
/** Under a tile that is late lies the map's thumbnail; under a figure lies nothing. */
const LATER = { [Priority.map]: SCREEN, [Priority.img]: 0, [Priority.effect]: UNSEEN };

/**
 * How long a request can leave the line to others, by what the player looks at: windows and buttons can't wait; on the
 * map and in a fight, what stands nearest to the middle of the screen comes first.
 */
export function waitOf({ context, priority }: ResItem): number {
  const node = context instanceof Component ? context.node : context;
  if (isGone(node)) return 2 * UNSEEN;
  if (!(node instanceof Node) || !isInWorld(node)) return LATER[priority];
  if (!node.parent?.activeInHierarchy) return UNSEEN;
  const { x, y, width, height } = node.getBoundingBoxToWorld();
  const away = distance({ x: x + width / 2, y: y + height / 2 }, { x: stage.size.width / 2, y: stage.size.height / 2 });
  // A node without a sprite fetches ahead, and one with a picture only changes it.
  const isInvisible = node.$Sprite?.spriteFrame === null;
  return 1 + away + Math.max(LATER[priority], isInvisible ? 0 : SCREEN);
}

function isInWorld(node: Node): boolean {
  const { current } = GmMgr;
  return current !== null && [current.map, current.battle].some((layer) => node.isWithin(layer));
}
